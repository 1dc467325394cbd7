import { useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useWheel } from '../useWheel';

type ZoomableProps = {
  /** Told when the client begins to look closer, and when the whole can be seen again. */
  onEnlarge?: (isEnlarged: boolean) => void;
  children: ReactNode;
};
type Point = { x: number; y: number };

const largest = 6;
const closeUp = 2.5;

/** How far a side reaches beyond the edges is how far it can be moved. */
const within = (side: number, scale: number, value: number) => {
  'worklet';
  const limit = (side * (scale - 1)) / 2;
  return Math.min(limit, Math.max(-limit, value));
};

/**
 * Enlarges what it holds with two fingers, a double tap or the wheel, and lets it be moved about as
 * far as its edges.
 */
export function Zoomable({ onEnlarge, children }: ZoomableProps) {
  const [isEnlarged, setEnlarged] = useState(false);
  const size = useSharedValue({ width: 0, height: 0 });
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
    const { width, height } = size.get();
    return {
      scale: to,
      x: within(width, to, point.x - ((point.x - from.x) * to) / from.scale),
      y: within(height, to, point.y - ((point.y - from.y) * to) / from.scale),
    };
  };
  const fromMiddle = (point: Point): Point => {
    'worklet';
    const { width, height } = size.get();
    return { x: point.x - width / 2, y: point.y - height / 2 };
  };
  const show = (next: Point & { scale: number }) => {
    'worklet';
    scale.set(next.scale);
    x.set(next.x);
    y.set(next.y);
  };

  const tell = (next: boolean) => {
    setEnlarged(next);
    onEnlarge?.(next);
  };
  useAnimatedReaction(
    () => scale.get() > 1,
    (now, before) => {
      if (before !== null && now !== before) scheduleOnRN(tell, now);
    },
  );

  const pinch = Gesture.Pinch()
    .onStart(remember)
    .onUpdate(({ focalX, focalY, scale: by }) => {
      const from = start.get();
      show(enlargedAt(fromMiddle({ x: focalX, y: focalY }), from.scale * by, from));
    });
  const move = Gesture.Pan()
    // What is seen whole leaves the finger to what lies around it, as to a carousel.
    .enabled(isEnlarged)
    .maxPointers(1)
    .onStart(remember)
    .onUpdate(({ translationX, translationY }) => {
      const from = start.get();
      const { width, height } = size.get();
      x.set(within(width, scale.get(), from.x + translationX));
      y.set(within(height, scale.get(), from.y + translationY));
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
    return true;
  });

  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));
  return (
    <GestureDetector gesture={Gesture.Race(doubleTap, Gesture.Simultaneous(pinch, move))}>
      <View
        ref={view}
        style={{ flex: 1, overflow: 'hidden' }}
        onLayout={({ nativeEvent }) => size.set(nativeEvent.layout)}
      >
        <Animated.View style={[{ flex: 1 }, style]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}
