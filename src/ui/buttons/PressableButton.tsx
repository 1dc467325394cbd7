import type { ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SpinnerIcon } from '../loading/SpinnerIcon';
import { color, fontFamily, largestScale } from '../theme';
import { Touchable } from '../Touchable';

const sizes = {
  // Wider than high, however short its label is in some languages.
  large: { height: 48, minWidth: 120, paddingHorizontal: 16, paddingVertical: 12 },
  regular: { height: 40, paddingHorizontal: 8, paddingVertical: 8 },
  small: { height: 32, paddingHorizontal: 8, paddingVertical: 4 },
} as const;

type PressableButtonProps = {
  label?: string;
  icon?: ReactElement;
  iconPlacement?: 'left' | 'right';
  size?: keyof typeof sizes;
  /** A spinner in place of label and icon. */
  loading?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  /** The background of a pressed tertiary button. */
  pressColor?: string;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  buttonType?: 'primary' | 'tertiary';
};

function PressableButton(props: PressableButtonProps) {
  const { label, icon, size = 'regular', loading, buttonType, pressColor } = props;
  if (!label && !icon) return null;
  const isTertiary = buttonType === 'tertiary';
  const pressed = isTertiary
    ? { backgroundColor: pressColor ?? color.grey10 }
    : { backgroundColor: color.blue60, borderColor: color.blue60 };
  return (
    <Touchable
      accessibilityLabel={props.accessibilityLabel ?? label}
      accessibilityHint={props.accessibilityHint}
      accessibilityState={{ busy: loading }}
      testID={props.testID}
      disabled={props.disabled || loading}
      onPress={props.onPress}
      touchLabel={label}
      style={[
        styles.box,
        isTertiary ? styles.tertiary : styles.primary,
        sizes[size] ?? sizes.regular,
      ]}
      pressedStyle={pressed}
    >
      {loading ? (
        <View style={styles.centred}>
          <SpinnerIcon color={isTertiary ? color.black : color.white} />
        </View>
      ) : (
        <Content {...props} />
      )}
    </Touchable>
  );
}

function Content({ label, icon, iconPlacement = 'left', buttonType }: PressableButtonProps) {
  if (!label) return icon;
  const text = (
    <Text
      maxFontSizeMultiplier={largestScale}
      style={[styles.label, buttonType !== 'tertiary' && styles.onPrimary]}
    >
      {label}
    </Text>
  );
  if (!icon) return <View style={styles.centred}>{text}</View>;
  return (
    <View style={styles.ends}>
      {iconPlacement === 'left' && icon}
      {text}
      {iconPlacement === 'right' && icon}
    </View>
  );
}

/** The filled black button. */
export const PrimaryButton = (props: PressableButtonProps) => (
  <PressableButton buttonType="primary" {...props} />
);

/** The button without a border. */
export const TertiaryButton = (props: PressableButtonProps) => (
  <PressableButton buttonType="tertiary" {...props} />
);

const styles = StyleSheet.create({
  box: { justifyContent: 'center', borderWidth: 1, borderRadius: 4 },
  primary: { backgroundColor: color.black, borderColor: color.black },
  tertiary: { borderColor: color.transparent },
  centred: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: {
    fontFamily: fontFamily.bentonSansMedium,
    fontSize: 14,
    lineHeight: 20,
    letterSpacing: 0.25,
  },
  onPrimary: { color: color.white },
});
