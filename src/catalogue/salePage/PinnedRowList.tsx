import { AnimatedFlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { ReactNode, Ref } from 'react';
import { Animated, Keyboard, StyleSheet, View } from 'react-native';
import { useScreenReader } from '@/platform/accessibility';
import { ListCell } from '@/ui/ListCell';
import { ZIndex } from '@/ui/zIndex';

export type PinnedRowListProps<Item> = FlashListProps<Item> & {
  ref: Ref<FlashListRef<Item>>;
  /** Goes up with the items. */
  head: ReactNode;
  headHeight: number;
  /** Stands under the head, and stays in sight when that has gone. */
  row: ReactNode;
  rowHeight: number;
  /** Follows the list's offset. */
  scroll: Animated.Value;
};

/**
 * A list with a row that stays in sight. It lies over the list: as a part of it, it would go up too. Screen
 * readers would come to it after the last item, so for them it stands in its place.
 */
export function PinnedRowList<Item>(props: PinnedRowListProps<Item>) {
  const { ref, head, headHeight, row, rowHeight, scroll, ...list } = props;
  const isReadOut = useScreenReader();
  const translateY = scroll.interpolate({
    inputRange: [0, Math.max(1, headHeight)],
    outputRange: [headHeight, 0],
    // On iOS it goes down with a list that is pulled.
    extrapolateRight: 'clamp',
  });
  return (
    <>
      <AnimatedFlashList
        {...list}
        ref={ref as Ref<never>}
        CellRendererComponent={ListCell}
        ListHeaderComponent={
          <>
            {head}
            <View style={{ height: rowHeight }}>{isReadOut && row}</View>
          </>
        }
        scrollEventThrottle={16}
        onScrollBeginDrag={Keyboard.dismiss}
      />
      {isReadOut ? null : (
        <Animated.View style={[styles.row, { transform: [{ translateY }] }]}>{row}</Animated.View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: ZIndex.Header,
    pointerEvents: 'box-none',
  },
});
