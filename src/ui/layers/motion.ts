import { useState } from 'react';
import { Animated, Platform } from 'react-native';

/** Browsers have no animation thread of the toolkit's; asking for it there only warns. */
export const useNativeDriver = Platform.OS !== 'web';

export const useAnimatedNumber = (initial: number) =>
  useState(() => new Animated.Value(initial))[0];
