/*
 * Draws a thin bar that empties as a lot's closing time comes near. An effect turns the time left
 * into a share of the whole span and animates one value towards 1, while rendering maps that value
 * to a sideways shift of the bar inside a track that clips it.
 */
import { useEffect } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import Reanimated from 'react-native-reanimated';
import { aheadOfDevice } from '@/core/houseTime';
import { useObservable } from '@/core/stores/observable';
import { useAnimatedNumber, useNativeDriver } from '@/ui/layers/motion';
import { color, highlightedColor } from '@/ui/theme';
import { getClosingTimeDuration } from '@/utils';

const width = 80;
const minute = 60_000;

const fadingIn = {
  animationName: { from: { opacity: 0 } },
  animationDuration: 500,
  animationTimingFunction: 'ease-out',
} as const;

type LotClosingProgressBarProps = { closingTime: string; isBiddingExtended: boolean };

/** The share of a lot's last minutes that is left. One animation for each closing time. */
export function LotClosingProgressBar({
  closingTime,
  isBiddingExtended,
}: LotClosingProgressBarProps) {
  const progress = useAnimatedNumber(0);
  // The effect does not read this value but depends on it, so a change stops the running sequence
  // and starts one from a newly measured time left.
  const ahead = useObservable(aheadOfDevice);
  useEffect(() => {
    const length = isBiddingExtended ? 5 * minute : minute;
    const timeLeft = getClosingTimeDuration(closingTime);
    const moveTo = (toValue: number, duration: number) =>
      Animated.timing(progress, {
        toValue,
        duration,
        easing: Easing.out(Easing.ease),
        useNativeDriver,
      });
    // The first second catches up with the time already gone, the second movement uses up the
    // rest. With 120,000 ms left of an extended 300,000, the value goes to 0.6 (a shift of 48 out
    // of 80) and then to 1 within 119,000 ms.
    const running = Animated.sequence([
      moveTo(1 - timeLeft / length, 1000),
      moveTo(1, Math.max(0, timeLeft - 1000)),
    ]);
    running.start();
    return () => running.stop();
  }, [closingTime, isBiddingExtended, progress, ahead]);

  // More time left than the span gives a negative share: 90,000 ms of 60,000 is -0.5. Clamping
  // keeps the bar full then, instead of shifting it to the left.
  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [0, width],
    extrapolate: 'clamp',
  });
  return (
    <Reanimated.View style={[styles.track, fadingIn]}>
      <Animated.View style={[styles.bar, { transform: [{ translateX }] }]} />
    </Reanimated.View>
  );
}

const styles = StyleSheet.create({
  track: {
    width,
    height: 4,
    marginTop: 5,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: highlightedColor.rustyRed,
  },
  bar: { width, height: 4, borderRadius: 8, backgroundColor: color.rustyRed },
});
