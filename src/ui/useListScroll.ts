import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { noteScroll } from '@/core/scrollRest';
import { useAnimatedNumber, useNativeDriver } from './layers/motion';

/** How far beyond its head a list is scrolled when the head counts as gone. */
const threshold = 33;
const between = (value: number, highest: number) => Math.min(Math.max(value, 0), highest);

/** Follows a list under a head and a row that hides as the client scrolls on. */
export function useListScroll(headerHeight: number, rowHeight: number) {
  const offset = useRef(0);
  const [isHeadGone, setHeadGone] = useState(false);
  const [isAtTop, setAtTop] = useState(true);
  const follow = (to: number) => {
    noteScroll();
    offset.current = to;
    setHeadGone(to > headerHeight + threshold);
    setAtTop(to < 100);
  };

  /** The scroll offset, as far as it moves the head and the row. */
  const scroll = useAnimatedNumber(0);
  const onMoved = useEffectEvent(follow);
  useEffect(() => {
    if (!useNativeDriver) return;
    const id = scroll.addListener(({ value }) => onMoved(value));
    return () => scroll.removeListener(id);
  }, [scroll]);
  const [animatedEvent] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scroll } } }], { useNativeDriver }),
  );

  // Without an animation thread every new value draws the row again: it is told what moves it only.
  const hidden = useRef(0);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const to = nativeEvent.contentOffset.y;
    const [before, after] = [offset.current, to].map((y) => Math.max(0, y - headerHeight));
    const next = between(hidden.current + after! - before!, rowHeight);
    if (next !== hidden.current) scroll.setValue(headerHeight + next);
    hidden.current = next;
    follow(to);
  };

  return {
    scroll,
    offset,
    isHeadGone,
    isAtTop,
    onScroll: useNativeDriver ? animatedEvent : onScroll,
  };
}
