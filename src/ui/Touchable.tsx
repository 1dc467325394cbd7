import type { ReactNode, Ref } from 'react';
import { Platform, Pressable, View } from 'react-native';
import type { Insets, PressableProps, StyleProp, ViewStyle } from 'react-native';
import { addTouchBreadcrumb } from '@/core/errors/errorReporting';
import { spoken } from '@/platform/spokenAmounts';
import { pressedByKey } from './pressedByKey';
import { tabIndexInBrowsers } from './tabIndexInBrowsers';
import { useFinger } from './useFinger';

export type TouchableProps = Omit<PressableProps, 'style' | 'children' | 'hitSlop'> & {
  children?: ReactNode;
  ref?: Ref<View>;
  /** How far beside it a touch still counts. */
  hitSlop?: number | Insets;
  style?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
  /** The name under which error reports remember a touch. */
  touchLabel?: string;
  /** Leaves a text field its focus, which a browser would take away as the mouse goes down. */
  keepsFocus?: boolean;
};

const dimmed = { opacity: 0.6 };

/** Browsers have no such margin, so an unseen view takes the touches beside the others. */
function Margin({ of }: { of: number | Insets }) {
  const { top = 0, bottom = 0, left = 0, right = 0 } = of as Insets;
  const place =
    typeof of === 'number'
      ? { inset: -of }
      : { top: -top, bottom: -bottom, left: -left, right: -right };
  return <View style={[{ position: 'absolute' }, place]} />;
}

/** iOS knows no tabs: without this it reads them like any text. */
const tabOnIOS = { role: 'button' } as const;

/** On phones the toolkit takes the release of any finger for a press, so this compares it with the first. */
function usePressOfOneFinger(onPress: PressableProps['onPress']): PressableProps | undefined {
  const finger = useFinger();
  if (!onPress || Platform.OS === 'web') return undefined;
  return {
    onStartShouldSetResponderCapture: (event) => {
      finger.begin(event);
      return false;
    },
    onPress: (event) => {
      // Keys and screen readers press without a touch.
      const hasTouch = event?.nativeEvent?.changedTouches?.length > 0;
      if (!hasTouch || finger.touchIn(event)) onPress(event);
    },
  };
}

const withoutFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() };

/** Anything that can be pressed and has no look of its own; it dims while pressed. */
export function Touchable({
  style,
  pressedStyle = dimmed,
  touchLabel,
  keepsFocus = false,
  accessibilityRole = 'button',
  accessibilityState: state,
  accessibilityLabel: label,
  onPressIn,
  hitSlop,
  children,
  ...props
}: TouchableProps) {
  const isWeb = Platform.OS === 'web';
  const role = props.role ?? accessibilityRole;
  // Browsers know no selected buttons, only pressed ones.
  const needsPressed = isWeb && role === 'button';
  const pressOfOneFinger = usePressOfOneFinger(props.onPress);
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      accessibilityLabel={label && spoken(label)}
      aria-checked={state?.checked}
      {...{ [needsPressed ? 'aria-pressed' : 'aria-selected']: state?.selected }}
      aria-expanded={state?.expanded}
      aria-busy={state?.busy}
      aria-disabled={state?.disabled}
      hitSlop={hitSlop}
      {...props}
      {...pressOfOneFinger}
      tabIndex={tabIndexInBrowsers(props.tabIndex)}
      {...(Platform.OS === 'ios' && role === 'tab' && tabOnIOS)}
      {...(!props.disabled && pressedByKey(role, props.onPress))}
      {...(isWeb && keepsFocus && withoutFocus)}
      onPressIn={(event) => {
        if (touchLabel) addTouchBreadcrumb(touchLabel);
        onPressIn?.(event);
      }}
      style={({ pressed }) => [style, pressed && pressedStyle]}
    >
      {isWeb && hitSlop ? <Margin of={hitSlop} /> : null}
      {children}
    </Pressable>
  );
}
