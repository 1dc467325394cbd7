import { Platform, Pressable } from 'react-native';
import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import { addTouchBreadcrumb } from '@/core/errorReporting';

export type TouchableProps = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
  /** The name under which error reports remember a touch. */
  touchLabel?: string;
};

const dimmed = { opacity: 0.6 };

/** In a browser the toolkit lets the space bar press buttons only, not tabs or checkboxes. */
const pressedBySpace = (press: PressableProps['onPress']) => ({
  onKeyDownCapture: (event: KeyboardEvent) => {
    if (event.key !== ' ' || event.target !== event.currentTarget) return;
    event.preventDefault();
    press?.(event as never);
  },
});

/** Anything that can be pressed and has no look of its own; it dims while pressed. */
export function Touchable({
  style,
  pressedStyle = dimmed,
  touchLabel,
  accessibilityRole = 'button',
  onPressIn,
  ...props
}: TouchableProps) {
  const needsSpace = Platform.OS === 'web' && (props.role ?? accessibilityRole) !== 'button';
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      {...props}
      {...(needsSpace && !props.disabled && pressedBySpace(props.onPress))}
      onPressIn={(event) => {
        if (touchLabel) addTouchBreadcrumb(touchLabel);
        onPressIn?.(event);
      }}
      style={({ pressed }) => [style, pressed && pressedStyle]}
    />
  );
}
