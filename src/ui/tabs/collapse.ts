import { Animated } from 'react-native';

type ScrollValue = Animated.Value | Animated.AnimatedInterpolation<number>;

/**
 * How far a header has gone: it follows the list in both directions, but never further than its
 * own range. It begins at 0, whatever offset the list starts with.
 */
export function collapseOf(scroll: ScrollValue, range: number, offset = 0) {
  const travelled = Animated.add(scroll, offset).interpolate({
    inputRange: [0, 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });
  return Animated.diffClamp(Animated.subtract(travelled, offset), 0, range);
}

/** A straight line between two points, level beyond them. */
export const mapped = (
  value: Animated.AnimatedInterpolation<number>,
  inputRange: [number, number],
  outputRange: [number, number],
) => value.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
