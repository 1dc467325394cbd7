import { Animated, Easing } from 'react-native';
import { useNativeDriver } from '@/ui/layers/motion';

/** Brings an opacity from one value to another; anything that runs on the value already stops. */
export const fade = (
  value: Animated.Value,
  {
    from = 0,
    to = 1,
    duration,
    delay = 0,
  }: { from?: number; to?: number; duration: number; delay?: number },
): void => {
  value.setValue(from);
  Animated.timing(value, {
    toValue: to,
    duration,
    delay,
    easing: Easing.ease,
    useNativeDriver,
  }).start();
};
