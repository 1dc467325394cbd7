import { useLayoutEffect } from 'react';
import type { ReactNode } from 'react';
import { Animated, Easing } from 'react-native';
import { useAnimatedNumber, useNativeDriver } from './layers/motion';

export type PushDownProps = {
  children: ReactNode;
  /** A change of it is a new arrival at the top. */
  count: number;
  /** About as high as what has arrived. */
  height: number;
};

/** Lowers a list into its place whenever something has been added at its top. */
export function PushDown({ children, count, height }: PushDownProps) {
  const raised = useAnimatedNumber(0);
  // Before the frame is drawn, or the new row would be seen at its place first.
  useLayoutEffect(() => {
    raised.setValue(1);
    const easing = Easing.out(Easing.ease);
    Animated.timing(raised, { toValue: 0, duration: 250, easing, useNativeDriver }).start();
  }, [count, raised]);
  const translateY = Animated.multiply(raised, -height);
  return <Animated.View style={{ transform: [{ translateY }] }}>{children}</Animated.View>;
}
