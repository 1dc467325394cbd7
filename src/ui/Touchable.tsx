import { Pressable } from 'react-native';
import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import { addTouchBreadcrumb } from '@/core/errorReporting';

export type TouchableProps = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
  /** The name under which error reports remember a touch. */
  touchLabel?: string;
};

const dimmed = { opacity: 0.6 };

/** Anything that can be pressed and has no look of its own; it dims while pressed. */
export function Touchable({
  style,
  pressedStyle = dimmed,
  touchLabel,
  onPressIn,
  ...props
}: TouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      onPressIn={(event) => {
        if (touchLabel) addTouchBreadcrumb(touchLabel);
        onPressIn?.(event);
      }}
      style={({ pressed }) => [style, pressed && pressedStyle]}
    />
  );
}
