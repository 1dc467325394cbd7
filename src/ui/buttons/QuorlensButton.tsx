import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GestureResponderEvent, StyleProp, TextStyle } from 'react-native';
import { hasSmallerScreen } from '@/core/devices';
import type { ValueOf } from '@/core/enumeration';
import { AppText } from '../AppText';
import { DotsLoader } from '../loading/DotsLoader';
import { QuorlensActivityIndicator } from '../loading/QuorlensActivityIndicator';
import { color } from '../theme';
import { Touchable } from '../Touchable';

export const QUORLENS_BUTTON_STYLES = {
  TRANSPARENT: 'transparent',
  PRIMARY: 'primary',
  SECONDARY: 'secondary',
  NONE: 'none',
  PLAIN: 'plain',
  BLUE: 'blue',
  BORDERLESS_BLUE: 'borderlessBlue',
  GOLD: 'gold',
} as const;

export type QuorlensButtonStyle = ValueOf<typeof QUORLENS_BUTTON_STYLES>;

type Colors = { background: string; border: string; title: string };

const { navy100, navy30, steel, transparent, white, black90, gold60 } = color;

const look = (
  enabled: [background: string, border: string, title: string],
  disabled: [background: string, border: string, title: string],
): Record<'enabled' | 'disabled', Colors> => {
  const named = ([background, border, title]: typeof enabled) => ({ background, border, title });
  return { enabled: named(enabled), disabled: named(disabled) };
};

const outlined = look([transparent, navy100, navy100], [steel, steel, navy100]);

const looks: Record<QuorlensButtonStyle, Record<'enabled' | 'disabled', Colors>> = {
  primary: look([navy100, navy100, white], [steel, steel, white]),
  secondary: look([transparent, navy100, navy100], [transparent, navy30, navy30]),
  transparent: look([transparent, white, white], [steel, steel, white]),
  none: outlined,
  plain: look([transparent, transparent, black90], [transparent, transparent, black90]),
  blue: outlined,
  borderlessBlue: outlined,
  gold: look([gold60, navy100, navy100], [steel, steel, navy100]),
};

export type QuorlensButtonProps = {
  title: string;
  onPress?: (event: GestureResponderEvent) => void;
  buttonStyle?: QuorlensButtonStyle;
  disabled?: boolean;
  /** A spinner in place of the title. */
  loading?: boolean;
  /** Three pulsing dots in place of the title. */
  dots?: boolean;
  small?: boolean;
  renderIcon?: () => ReactNode;
  renderIconOnLeft?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  /** Laid over the title, not over the box. */
  style?: StyleProp<TextStyle>;
};

/** The full-width button by which a screen or dialog asks for its main action. */
export function QuorlensButton(props: QuorlensButtonProps) {
  const { title, onPress, buttonStyle = 'none', disabled = false, small, loading } = props;
  const colors = looks[buttonStyle][disabled ? 'disabled' : 'enabled'];
  return (
    <Touchable
      onPress={onPress}
      // A second press while the first is at work must not ask for the same thing again.
      disabled={disabled || loading}
      accessibilityState={{ disabled, busy: loading }}
      testID={props.testID}
      accessibilityLabel={props.accessibilityLabel || title}
      touchLabel={title}
      style={[
        styles.box,
        small && styles.small,
        {
          backgroundColor: colors.background,
          borderColor: colors.border,
          borderWidth: buttonStyle === 'borderlessBlue' ? 0 : 1,
          opacity: disabled && buttonStyle === 'plain' ? 0.5 : 1,
        },
      ]}
    >
      <Content {...props} color={colors.title} />
    </Touchable>
  );
}

function Content(props: QuorlensButtonProps & { color: string }) {
  const { title, loading, dots, small, renderIcon, renderIconOnLeft, buttonStyle } = props;
  if (loading) return <QuorlensActivityIndicator size="small" color={props.color} />;
  if (dots) return <DotsLoader color={white} size={8} />;
  return (
    <View style={[styles.row, renderIconOnLeft && styles.reversed]}>
      <AppText
        size={small || hasSmallerScreen ? 12 : 14}
        font={buttonStyle === 'plain' ? 'BentonSansRegular' : 'BentonSansMedium'}
        color={props.color}
        style={[styles.title, props.style]}
      >
        {title.toUpperCase()}
      </AppText>
      {renderIcon && (
        <View style={renderIconOnLeft ? styles.iconOnLeft : styles.icon}>{renderIcon()}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: '100%',
    height: 48,
    paddingHorizontal: 12,
    borderRadius: 4,
    // What shows the focus: some bars cut off all that stands around their buttons.
    outlineOffset: -2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  small: { height: 40, borderRadius: 2 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  reversed: { flexDirection: 'row-reverse' },
  title: { flexShrink: 1, textAlign: 'center' },
  icon: { marginLeft: 8 },
  iconOnLeft: { marginRight: 8 },
});
