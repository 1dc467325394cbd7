import { useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useWheel } from './useWheel';

type ZoomableProps = { width: number; height: number; children: ReactNode };
type Point = { x: number; y: number };

const largest = 6;
const closeUp = 2.5;

const clamp = (value: number, limit: number) => {
  'worklet';
  return Math.min(limit, Math.max(-limit, value));
};

/**
 * Enlarges what it holds with two fingers, a double tap or the wheel, and lets it be moved about as
 * far as its edges.
 */
export function Zoomable({ width, height, children }: ZoomableProps) {
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const start = useSharedValue({ scale: 1, x: 0, y: 0 });
  const view = useRef<View>(null);

  const remember = () => {
    'worklet';
    start.set({ scale: scale.get(), x: x.get(), y: y.get() });
  };
  /** Changes the scale while a point, seen from the middle, stays where it is. */
  const enlargedAt = (point: Point, next: number, from: Point & { scale: number }) => {
    'worklet';
    const to = Math.min(largest, Math.max(1, next));
    return {
      scale: to,
      x: clamp(point.x - ((point.x - from.x) * to) / from.scale, (width * (to - 1)) / 2),
      y: clamp(point.y - ((point.y - from.y) * to) / from.scale, (height * (to - 1)) / 2),
    };
  };
  const fromMiddle = (point: Point): Point => {
    'worklet';
    return { x: point.x - width / 2, y: point.y - height / 2 };
  };
  const show = (next: Point & { scale: number }) => {
    'worklet';
    scale.set(next.scale);
    x.set(next.x);
    y.set(next.y);
  };

  const pinch = Gesture.Pinch()
    .onStart(remember)
    .onUpdate(({ focalX, focalY, scale: by }) => {
      const from = start.get();
      show(enlargedAt(fromMiddle({ x: focalX, y: focalY }), from.scale * by, from));
    });
  const move = Gesture.Pan()
    .maxPointers(1)
    .onStart(remember)
    .onUpdate(({ translationX, translationY }) => {
      const from = start.get();
      x.set(clamp(from.x + translationX, (width * (scale.get() - 1)) / 2));
      y.set(clamp(from.y + translationY, (height * (scale.get() - 1)) / 2));
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd((tap) => {
      remember();
      const next = enlargedAt(fromMiddle(tap), scale.get() > 1 ? 1 : closeUp, start.get());
      scale.set(withTiming(next.scale));
      x.set(withTiming(next.x));
      y.set(withTiming(next.y));
    });
  useWheel(view, ({ distance, ...point }) => {
    remember();
    show(enlargedAt(point, scale.get() * Math.exp(-distance / 400), start.get()));
  });

  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));
  return (
    <GestureDetector gesture={Gesture.Race(doubleTap, Gesture.Simultaneous(pinch, move))}>
      <View ref={view} style={{ width, height, overflow: 'hidden' }}>
        <Animated.View style={[{ width, height }, style]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}
