import { useEffect, useRef, useState } from 'react';
import { Animated, FlatList, type FlatListProps } from 'react-native';
import { isIOS } from '@/core/devices';
import { noteScroll } from '@/core/scrollRest';
import { RefreshControl } from '@/platform/RefreshControl';
import { useNativeDriver } from '../layers/motion';
import { useFlash } from '../useFlash';
import { useInset } from './useInset';

// Its own type refuses lists of anything.
const AnimatedList = Animated.FlatList as unknown as typeof FlatList;

type HeadedListProps<Item> = Omit<FlatListProps<Item>, 'onScroll' | 'refreshControl'> & {
  refreshing: boolean;
  /** Pulling the list down does that. */
  onRefresh: () => void;
  /** Takes the scroll offset, which the header follows. */
  scroll: Animated.Value;
  headerHeight: number;
  /** With each new one the list goes back to its top. */
  returns?: number;
};

/**
 * A list under a header that lies over it. On iOS the room for the header lies above the list's
 * beginning, so that a list that is pulled down shows there that it loads.
 */
export function HeadedList<Item>(props: HeadedListProps<Item>) {
  const { scroll, headerHeight, returns, refreshing, onRefresh, ...list } = props;
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scroll } } }], {
      useNativeDriver,
      listener: noteScroll,
    }),
  );
  const view = useRef<FlatList<Item>>(null);
  const inset = useInset(headerHeight);
  const top = isIOS ? inset.contentOffset.y : 0;
  useEffect(() => {
    view.current?.scrollToOffset({ offset: top, animated: false });
    scroll.setValue(top);
  }, [returns, scroll, top]);
  useFlash(view);
  return (
    <AnimatedList
      ref={view}
      onScroll={onScroll}
      scrollEventThrottle={16}
      {...(isIOS && inset)}
      refreshControl={
        <RefreshControl
          refreshing={refreshing}
          onRefresh={onRefresh}
          progressViewOffset={isIOS ? 0 : headerHeight}
        />
      }
      {...list}
      contentContainerStyle={[
        { paddingTop: isIOS ? 0 : headerHeight },
        props.contentContainerStyle,
      ]}
    />
  );
}
