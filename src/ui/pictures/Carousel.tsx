import { useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { color } from '../theme';
import { endDrag } from '../dragging';
import { Touchable } from '../Touchable';
import { useInert } from '../useInert';

type CarouselProps = {
  /** The pages, each with a key. */
  children: ReactElement[];
  firstPage?: number;
  /** Called when the client has turned to another page. */
  onPageChange?: (page: number) => void;
  /** Keeps the page and leaves all dragging to it, as while it is enlarged. */
  isHeld?: boolean;
  /** The ring around each bullet, and how the one of the current page is filled. */
  bulletColors?: { ring: string; current: string };
};

const turning = { duration: 280, easing: Easing.out(Easing.cubic) };

/** How far a page lies from the place in sight, by the shorter way around. */
function distanceTo(page: number, place: number, count: number): number {
  'worklet';
  const half = count / 2;
  return ((((page - place + half) % count) + count) % count) - half;
}

/** The row of bullets below the pages. */
export const BULLETS_HEIGHT = 20;

/** Pages beside each other, the first one after the last. It is as high as its place allows. */
export function Carousel({
  children,
  firstPage = 0,
  onPageChange,
  isHeld = false,
  bulletColors = { ring: color.black, current: color.black },
}: CarouselProps) {
  const count = children.length;
  const [page, setPage] = useState(firstPage);
  const width = useSharedValue(1);
  /** In pages; it counts on beyond the last one, and below the first. */
  const place = useSharedValue(firstPage);
  const start = useSharedValue(0);

  const turnTo = (next: number) => {
    if (next === page) return;
    setPage(next);
    onPageChange?.(next);
  };
  const jumpTo = (next: number) => {
    const steps = distanceTo(next, page, count);
    const target = Math.round(place.get()) + steps;
    // What lies between is not drawn.
    place.set(Math.abs(steps) > 1 ? target : withTiming(target, turning));
    turnTo(next);
  };
  const drag = Gesture.Pan()
    .enabled(count > 1 && !isHeld)
    .maxPointers(1)
    .activeOffsetX([-8, 8])
    .failOffsetY([-12, 12])
    .onStart(() => start.set(place.get()))
    .onUpdate(({ translationX }) => place.set(start.get() - translationX / width.get()))
    .onEnd(({ velocityX }) => {
      const origin = Math.round(start.get());
      const aim = Math.round(place.get() - (velocityX * 0.2) / width.get());
      const target = Math.min(origin + 1, Math.max(origin - 1, aim));
      place.set(withTiming(target, turning));
      scheduleOnRN(endDrag);
      scheduleOnRN(turnTo, ((target % count) + count) % count);
    });

  return (
    <View style={styles.carousel}>
      <GestureDetector gesture={drag} touchAction="pan-y">
        <View
          style={styles.pages}
          onLayout={({ nativeEvent }) => width.set(nativeEvent.layout.width || 1)}
        >
          {children.map((child, index) => (
            <Page key={child.key} {...{ index, count, place }} isShown={index === page}>
              {Math.abs(distanceTo(index, page, count)) <= 1 ? child : null}
            </Page>
          ))}
        </View>
      </GestureDetector>
      {count > 1 && (
        <View style={styles.bullets}>
          {(isHeld ? [] : children).map((child, index) => (
            <Touchable
              key={child.key}
              hitSlop={{ top: 12, bottom: 12 }}
              accessibilityLabel={`${index + 1} / ${count}`}
              accessibilityState={{ selected: index === page }}
              onPress={() => jumpTo(index)}
              style={[
                styles.bullet,
                { borderColor: bulletColors.ring },
                index === page && {
                  borderColor: bulletColors.current,
                  backgroundColor: bulletColors.current,
                },
              ]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

type PageProps = {
  index: number;
  count: number;
  place: SharedValue<number>;
  isShown: boolean;
  children: ReactElement | null;
};

function Page({ index, count, place, isShown, children }: PageProps) {
  const view = useRef<View>(null);
  useInert(view, !isShown);
  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: `${100 * distanceTo(index, place.get(), count)}%` }],
  }));
  return (
    <Animated.View
      ref={view}
      aria-hidden={!isShown}
      importantForAccessibility={isShown ? 'auto' : 'no-hide-descendants'}
      style={[StyleSheet.absoluteFill, style]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  carousel: { flex: 1 },
  pages: { flex: 1, overflow: 'hidden' },
  bullets: {
    height: BULLETS_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  bullet: {
    width: 8,
    height: 8,
    marginHorizontal: 5,
    borderRadius: 4,
    borderWidth: 1,
  },
});
