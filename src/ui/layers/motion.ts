import { useState } from 'react';
import { Animated, Platform } from 'react-native';

/** Browsers have no animation thread of the toolkit's; asking for it there only warns. */
export const useNativeDriver = Platform.OS !== 'web';

export const useAnimatedNumber = (initial: number) =>
  useState(() => new Animated.Value(initial))[0];

/** For a view of the animation library: turns it round and round, once in so many milliseconds. */
export const turning = (duration: number) =>
  ({
    animationName: {
      from: { transform: [{ rotate: '0deg' }] },
      to: { transform: [{ rotate: '360deg' }] },
    },
    animationDuration: duration,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  }) as const;
