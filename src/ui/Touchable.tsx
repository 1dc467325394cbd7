import { Platform, Pressable } from 'react-native';
import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import { addTouchBreadcrumb } from '@/core/errorReporting';

export type TouchableProps = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
  /** The name under which error reports remember a touch. */
  touchLabel?: string;
  /** Leaves a text field its focus, which a browser would take away as the mouse goes down. */
  keepsFocus?: boolean;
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

const withoutFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() };

/** Anything that can be pressed and has no look of its own; it dims while pressed. */
export function Touchable({
  style,
  pressedStyle = dimmed,
  touchLabel,
  keepsFocus = false,
  accessibilityRole = 'button',
  accessibilityState: state,
  onPressIn,
  ...props
}: TouchableProps) {
  const isWeb = Platform.OS === 'web';
  const needsSpace = isWeb && (props.role ?? accessibilityRole) !== 'button';
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      aria-checked={state?.checked}
      aria-selected={state?.selected}
      aria-expanded={state?.expanded}
      aria-busy={state?.busy}
      aria-disabled={state?.disabled}
      {...props}
      {...(needsSpace && !props.disabled && pressedBySpace(props.onPress))}
      {...(isWeb && keepsFocus && withoutFocus)}
      onPressIn={(event) => {
        if (touchLabel) addTouchBreadcrumb(touchLabel);
        onPressIn?.(event);
      }}
      style={({ pressed }) => [style, pressed && pressedStyle]}
    />
  );
}
