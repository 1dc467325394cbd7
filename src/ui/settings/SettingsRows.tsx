/** The rows of settings and menus: `import * as SettingsRows from '@/ui/settings/SettingsRows'`. */
import type { ReactNode } from 'react';
import { Image, Platform, StyleSheet, Switch as Toggle, TextInput, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { addTouchBreadcrumb } from '@/core/errors/errorReporting';
import { AppText } from '../AppText';
import { images } from '../images';
import { color, fontFamily, largestScale } from '../theme';
import { Touchable } from '../Touchable';

type RowProps = {
  title: string;
  /** A row that is not active leaves no gap. */
  active?: boolean;
};

type NavigationProps = RowProps & {
  onPress: () => void;
  icon?: ImageSourcePropType;
  disabled?: boolean;
};

/** Leads to another page, or does something at once. */
export function Navigation(props: NavigationProps) {
  const { title, onPress, icon, disabled = false, active = true } = props;
  if (!active) return null;
  return (
    <Touchable
      onPress={onPress}
      disabled={disabled}
      accessibilityState={{ disabled }}
      touchLabel={title}
      style={[settingsLine, disabled && styles.disabled]}
    >
      <Icon source={icon} size={18} />
      <Title text={title} textColor={color.navyBlue} />
      <Image source={images.nextArrow} style={styles.arrow} resizeMode="contain" />
    </Touchable>
  );
}

type SwitchProps = RowProps & {
  value: boolean;
  onValueChange: (value: boolean) => void;
  icon?: ImageSourcePropType;
  disabled?: boolean;
};

const track = { false: color.grey50, true: color.navyBlue };

export function Switch(props: SwitchProps) {
  const { title, value, onValueChange, icon, disabled, active = true } = props;
  if (!active) return null;
  return (
    <View style={settingsLine}>
      <Icon source={icon} size={16} />
      <Title text={title} textColor={color.black80} />
      <Toggle
        accessibilityLabel={title}
        value={value}
        disabled={disabled}
        onValueChange={(next) => {
          addTouchBreadcrumb(`Switch - ${title}`);
          onValueChange(next);
        }}
        trackColor={track}
        thumbColor={color.white}
        // A browser has a colour of its own for a switch that is on.
        {...{ activeThumbColor: color.white }}
      />
    </View>
  );
}

type KeyValueProps = RowProps & { value: string; editable: boolean };

export function KeyValue({ title, value, editable, active = true }: KeyValueProps) {
  if (!active) return null;
  return (
    <View style={settingsLine}>
      <View style={styles.key}>
        <Title text={title} textColor={color.navyBlue} />
      </View>
      <TextInput
        maxFontSizeMultiplier={largestScale}
        accessibilityLabel={title}
        value={value}
        editable={editable}
        underlineColorAndroid={color.transparent}
        style={styles.value}
      />
    </View>
  );
}

const Icon = ({ source, size }: { source?: ImageSourcePropType; size: number }): ReactNode =>
  source && (
    <View style={styles.iconSlot}>
      <Image
        source={source}
        style={{ width: size, height: size, tintColor: color.navyBlue }}
        resizeMode="contain"
      />
    </View>
  );

const Title = ({ text, textColor }: { text: string; textColor: string }) => (
  <AppText
    size={16}
    font="BentonSansRegular"
    color={textColor}
    numberOfLines={1}
    style={styles.title}
  >
    {text}
  </AppText>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: color.black30,
  },
  disabled: { opacity: 0.5 },
  iconSlot: { width: 32 },
  // Letters of other scripts are higher, the rows are not.
  title: { flex: 1, marginRight: 8, lineHeight: 20 },
  arrow: { width: Platform.OS === 'android' ? 17 : 8, height: 16 },
  key: { flexDirection: 'row', flexShrink: 1, maxWidth: '50%' },
  value: {
    flex: 1,
    padding: 0,
    fontFamily: fontFamily.bentonSansRegular,
    fontSize: 16,
    color: color.black80,
    textAlign: 'right',
  },
});

/** The full-width line that rows and the heads of sections share. */
export const settingsLine = styles.line;
