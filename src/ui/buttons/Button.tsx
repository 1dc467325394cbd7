import { StyleSheet, Text } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { fontFamily, largestScale } from '../theme';
import { Touchable } from '../Touchable';
import type { TouchableProps } from '../Touchable';

const { black, white, grey40 } = ColorPalette;

const paddings = { small: 6, regular: 10, large: 14 } as const;

const variants = {
  primary: (disabled: boolean) => ({
    box: { backgroundColor: disabled ? grey40 : black },
    text: { color: white },
  }),
  secondary: (disabled: boolean) => ({
    box: { backgroundColor: white, borderColor: grey40 },
    text: { color: disabled ? grey40 : black },
  }),
  tetriary: (disabled: boolean) => ({
    box: { backgroundColor: 'transparent' },
    text: { color: disabled ? grey40 : black },
  }),
} as const;

type Look = { size?: keyof typeof paddings; variant?: keyof typeof variants; disabled?: boolean };

export function getButtonStyles({
  size = 'regular',
  variant = 'primary',
  disabled = false,
}: Look): {
  box?: ViewStyle;
  text?: TextStyle;
} {
  const look = variants[variant]?.(disabled);
  return look ? { ...look, box: { ...look.box, paddingVertical: paddings[size] } } : {};
}

export type ButtonProps = Omit<TouchableProps, 'style' | 'disabled' | 'testID' | 'children'> &
  Look & {
    title?: string;
    style?: StyleProp<ViewStyle>;
    labelStyle?: StyleProp<TextStyle>;
  };

export function Button({
  title,
  variant,
  size,
  disabled,
  style,
  labelStyle,
  ...props
}: ButtonProps) {
  const { box, text } = getButtonStyles({ size, variant, disabled });
  return (
    <Touchable
      style={[styles.box, box, style]}
      {...props}
      disabled={disabled}
      testID="Button"
      touchLabel={title}
    >
      <Text maxFontSizeMultiplier={largestScale} style={[styles.label, text, labelStyle]}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    borderRadius: 4,
    borderWidth: 1,
    borderColor: 'transparent',
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: {
    fontFamily: fontFamily.bentonSansMedium,
    fontSize: 14,
    lineHeight: 20,
    letterSpacing: 0.25,
  },
});
