import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { StringConstants } from '@/localisation/stringConstants';
import { restingStop } from '@/ui/layers/sheetMotion';
import { endDrag } from '@/ui/dragging';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useWheel } from '@/ui/useWheel';
import {
  bottomSnapPosition,
  carouselHeightBig,
  middleSnapPosition,
  positionBottom,
  positionMiddle,
  positionTop,
  snapPositions,
  topSnapPosition,
  useHandleStyle,
  useSheetShadowStyle,
  useSheetStyle,
  type SheetOffset,
  type SnapPosition,
} from './sheetMotion';

type AuctionRoomBottomSheetProps = {
  offset: SheetOffset;
  snapPosition: SnapPosition;
  onSnap: (position: SnapPosition) => void;
  /** What the sheet can always be drawn by. */
  header: ReactNode;
  /** Scrolls while the sheet is at the top, and moves with it otherwise. */
  children: ReactNode;
};

const travel = { duration: 300, easing: Easing.out(Easing.cubic) };
const stops = [-positionBottom, -positionMiddle, -positionTop] as const;

/** Follows the finger over the gallery and comes to rest at one of its three places. */
function useDrag(offset: SheetOffset, onSnap: (position: SnapPosition) => void) {
  const start = useSharedValue(0);
  return Gesture.Pan()
    .activeOffsetY([-10, 10])
    .failOffsetX([-20, 20])
    .onStart(() => start.set(offset.get()))
    .onUpdate(({ translationY }) => {
      const moved = start.get() + translationY;
      offset.set(Math.min(positionBottom, Math.max(positionTop, moved)));
    })
    .onEnd(({ velocityY }) => {
      const position = (2 - restingStop(stops, -offset.get(), -velocityY)) as SnapPosition;
      offset.set(withTiming(snapPositions[position], travel));
      scheduleOnRN(endDrag);
      scheduleOnRN(onSnap, position);
    });
}

/** So long a wheel rests between two turns, in milliseconds. Each, or a stroke on a trackpad, is many events. */
const restOfWheel = 200;

/** The same without a drag: up, and from the ends back, one place at a time. */
function useSteps(props: Pick<AuctionRoomBottomSheetProps, 'offset' | 'snapPosition' | 'onSnap'>) {
  const { offset, snapPosition, onSnap } = props;
  const [isRising, setRising] = useState(true);
  const wheel = useRef({ turnedAt: 0, isMovingSheet: false });
  const isUpNext =
    snapPosition === middleSnapPosition ? isRising : snapPosition === bottomSnapPosition;

  const step = (isUp: boolean) => {
    const last = isUp ? topSnapPosition : bottomSnapPosition;
    if (snapPosition === last) return;
    const next = snapPosition === middleSnapPosition ? last : middleSnapPosition;
    offset.set(withTiming(snapPositions[next], travel));
    setRising(isUp);
    onSnap(next);
  };
  /** What is left of a turn that has moved the sheet up doesn't run on through the bids. */
  const turn = (distance: number, canMoveSheet: boolean): boolean => {
    const now = performance.now();
    const isNew = now - wheel.current.turnedAt > restOfWheel;
    const isMovingSheet = isNew ? canMoveSheet && distance !== 0 : wheel.current.isMovingSheet;
    wheel.current = { turnedAt: now, isMovingSheet };
    if (isNew && isMovingSheet) step(distance > 0);
    return isMovingSheet;
  };
  return { isUpNext, step: () => step(isUpNext), turn };
}

/** Holds all that there is to read about the lot. It slides over the gallery. */
export function AuctionRoomBottomSheet(props: AuctionRoomBottomSheetProps) {
  const { offset, snapPosition, onSnap, header, children } = props;
  const isAtTop = snapPosition === topSnapPosition;
  const dragHeader = useDrag(offset, onSnap);
  const dragContent = useDrag(offset, onSnap).enabled(!isAtTop);
  const { isUpNext, step, turn } = useSteps(props);
  const top = useRef<View>(null);
  const content = useRef<View>(null);
  useWheel(top, ({ distance }) => turn(distance, true));
  useWheel(content, ({ distance }) => turn(distance, !isAtTop));
  return (
    <Animated.View style={[styles.sheet, useSheetStyle(offset)]}>
      <Animated.View style={[styles.shadow, useSheetShadowStyle(offset)]} />
      <GestureDetector gesture={dragHeader} touchAction="pan-x">
        <View ref={top} style={styles.header}>
          <Touchable
            testID="room-sheet-handle"
            accessibilityLabel={isUpNext ? StringConstants.showMore() : StringConstants.showLess()}
            hitSlop={{ top: 10, bottom: 18 }}
            style={styles.handle}
            onPress={step}
          >
            <Animated.View style={[styles.half, styles.left, useHandleStyle(offset, 1)]} />
            <Animated.View style={[styles.half, styles.right, useHandleStyle(offset, -1)]} />
          </Touchable>
          {header}
        </View>
      </GestureDetector>
      <GestureDetector gesture={dragContent} touchAction="pan-x">
        <View ref={content} style={styles.content}>
          {children}
        </View>
      </GestureDetector>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    top: carouselHeightBig,
    width: '100%',
    height: '100%',
    paddingVertical: 10,
    borderRadius: 20,
    backgroundColor: color.white,
  },
  shadow: {
    ...StyleSheet.absoluteFill,
    borderRadius: 20,
    backgroundColor: color.white,
    boxShadow: '0 -1px 5px rgba(0, 0, 0, 0.1)',
  },
  header: { zIndex: 1 },
  handle: {
    height: 16,
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    paddingHorizontal: 24,
    // Fingers reach it over the words below, too.
    zIndex: 1,
  },
  half: { width: 17, height: 4, backgroundColor: color.pinkishGrayThree },
  left: { borderTopLeftRadius: 8, borderBottomLeftRadius: 8, marginRight: -1 },
  right: { borderTopRightRadius: 8, borderBottomRightRadius: 8 },
  content: { flex: 1, overflow: 'hidden' },
});
