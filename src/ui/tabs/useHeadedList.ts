import { useState } from 'react';
import { Animated } from 'react-native';
import { isIOS } from '@/core/devices';
import { noteScroll } from '@/core/scrollRest';
import { useNativeDriver } from '../layers/motion';

/**
 * For a list under a header that follows it: leaves room for the header, and writes the scroll offset
 * into `scroll`. On iOS the room lies above the list's beginning, so that a pulled list shows there
 * that it loads.
 */
export function useHeadedList(scroll: Animated.Value, headerHeight: number) {
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scroll } } }], {
      useNativeDriver,
      listener: noteScroll,
    }),
  );
  return {
    onScroll,
    scrollEventThrottle: 16,
    ...(isIOS && {
      contentInset: { top: headerHeight },
      contentOffset: { x: 0, y: -headerHeight },
    }),
    contentContainerStyle: { paddingTop: isIOS ? 0 : headerHeight },
  };
}
