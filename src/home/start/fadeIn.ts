import { Animated, Easing } from 'react-native';
import { useNativeDriver } from '@/ui/layers/motion';

/** Brings an opacity from nothing to all; anything that runs on the value already stops. */
export function fadeIn(value: Animated.Value, duration: number, delay = 0): void {
  value.setValue(0);
  Animated.timing(value, {
    toValue: 1,
    duration,
    delay,
    easing: Easing.ease,
    useNativeDriver,
  }).start();
}
