import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { Keyboard, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { StringConstants } from '@/localisation/stringConstants';
import { isScreenReaderEnabled } from '@/platform/accessibility';
import { color } from '../theme';
import { Touchable } from '../Touchable';
import { ZIndex } from '../zIndex';
import { useBottomBar } from './panel';
import { restingStop, stopsOf } from './sheetMotion';

type SheetProps = {
  children: ReactNode;
  isModalOpen: boolean;
  snapPoint: number;
  maxHeight: number;
  onClose: () => void;
  /** Called when the sheet has gone down and its backdrop with it. */
  onClosed: () => void;
  ref?: Ref<{ snapTo: (index: 0 | 1 | 2) => void }>;
};

const travel = { duration: 400, easing: Easing.out(Easing.cubic) };

/** In a browser the Tab key reaches what the sheet doesn't show yet. */
const isBelowEdge = (target: unknown) =>
  Platform.OS === 'web' &&
  (target as Element).getBoundingClientRect().bottom > document.documentElement.clientHeight;

/** The moving part of a bottom sheet: it follows the finger and comes to rest at its stops. */
export function Sheet({ children, isModalOpen, snapPoint, onClose, ...props }: SheetProps) {
  const window = useWindowDimensions();
  const maxHeight = Math.min(props.maxHeight, Math.floor(0.9 * window.height));
  const [contentHeight, setContentHeight] = useState<number>();
  const bottomBar = useBottomBar();
  const stops = stopsOf(snapPoint + bottomBar, maxHeight, contentHeight ?? 0);

  /** How many points of the content stand above the edge of the screen. */
  const height = useSharedValue(0);
  const heightAtTouch = useSharedValue(0);
  const shade = useSharedValue(0);
  const isRising = useSharedValue(true);
  const [stop, setStop] = useState<1 | 2>(1);
  const target = stops[stop];
  const [settledAt, setSettledAt] = useState<number>();
  const isMoving = !isModalOpen || settledAt !== target;

  const rise = useEffectEvent(() => {
    isRising.set(true);
    shade.set(withTiming(0.7, { duration: 400 }));
    height.set(
      withTiming(target, travel, (finished) => {
        if (!finished) return;
        isRising.set(false);
        scheduleOnRN(setSettledAt, target);
      }),
    );
  });
  const sink = useEffectEvent(() => {
    Keyboard.dismiss();
    isRising.set(false);
    height.set(withTiming(0, travel));
    shade.set(
      withTiming(0, { duration: 400 }, (finished) => {
        if (finished) scheduleOnRN(props.onClosed);
      }),
    );
  });

  // Phones read only what is in sight, and who hears a sheet can't pull it up.
  useEffect(() => {
    void isScreenReaderEnabled().then((isOn) => isOn && setStop(2));
  }, []);

  // Content or a snap point that changes while it is shown takes the sheet along.
  const isMeasured = contentHeight !== undefined;
  useEffect(() => {
    if (!isModalOpen) sink();
    else if (isMeasured) rise();
  }, [isModalOpen, isMeasured, target]);

  useAnimatedReaction(
    () => height.get(),
    (now, before) => {
      if (before === null || now === before || isRising.get()) return;
      if (now <= 0.1 * snapPoint) scheduleOnRN(onClose);
    },
  );

  useImperativeHandle(
    props.ref,
    () => ({
      snapTo: (index) => {
        if (index === 0) height.set(withTiming(0, travel));
        else setStop(index);
      },
    }),
    [height],
  );

  const drag = Gesture.Pan()
    .enabled(!isMoving)
    .activeOffsetY([-10, 10])
    .onStart(() => {
      isRising.set(false);
      heightAtTouch.set(height.get());
    })
    .onUpdate(({ translationY }) => {
      height.set(Math.min(stops[2], Math.max(0, heightAtTouch.get() - translationY)));
    })
    .onEnd(({ velocityY }) => {
      const rest = restingStop(stops, height.get(), -velocityY);
      if (rest === 0 || height.get() <= snapPoint / 2) scheduleOnRN(onClose);
      // An owner that keeps the sheet open finds it at its place again.
      const next = rest === 0 ? 1 : rest;
      height.set(withTiming(stops[next], travel));
      scheduleOnRN(setStop, next);
    });

  const lifted = useAnimatedStyle(() => ({ transform: [{ translateY: -height.get() }] }));
  const shaded = useAnimatedStyle(() => ({ opacity: shade.get() }));

  return (
    <View style={styles.layer} testID="common-modal" pointerEvents={isMoving ? 'none' : 'auto'}>
      <Animated.View style={[styles.backdrop, shaded]}>
        <Touchable
          style={StyleSheet.absoluteFill}
          onPress={onClose}
          onAccessibilityTap={onClose}
          accessibilityLabel={StringConstants.close()}
          tabIndex={-1}
        />
      </Animated.View>
      <GestureDetector gesture={drag} touchAction="pan-x">
        <Animated.View
          style={[styles.content, { top: window.height, maxHeight }, lifted]}
          onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
          {...{ onWheel: ({ deltaY }: WheelEvent) => setStop(deltaY > 0 ? 2 : 1) }}
          onFocus={(event) => {
            if (isBelowEdge(event.target)) setStop(2);
          }}
        >
          {children}
          <View style={{ height: bottomBar, backgroundColor: color.white }} />
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: color.black, zIndex: ZIndex.Backdrop },
  content: { position: 'absolute', left: 0, right: 0, zIndex: ZIndex.Modal },
});
