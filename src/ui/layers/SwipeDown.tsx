import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

type SwipeDownProps = { children: ReactNode; onSwipeDown?: () => void };

/** Reports a swipe down over its children. A list inside keeps its own scrolling. */
export function SwipeDown({ children, onSwipeDown }: SwipeDownProps) {
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .enabled(onSwipeDown !== undefined)
    .activeOffsetY(20)
    .failOffsetX([-20, 20])
    .onEnd(({ translationY, velocityY }) => {
      if (translationY > 80 || velocityY > 500) onSwipeDown?.();
    });
  return (
    <GestureDetector gesture={swipe} touchAction="pan-x">
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </GestureDetector>
  );
}
