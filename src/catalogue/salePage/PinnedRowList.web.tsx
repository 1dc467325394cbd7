import { AnimatedFlashList } from '@shopify/flash-list';
import type { Ref } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { ListCell } from '@/ui/ListCell';
import { ZIndex } from '@/ui/zIndex';
import { browserScrollPause } from './AuctionFilters';
import type { PinnedRowListProps } from './PinnedRowList';

/** The browser itself keeps the row in sight. */
export function PinnedRowList<Item>(props: PinnedRowListProps<Item>) {
  const { ref, head, headHeight: _, row, rowHeight, scroll: __, ...list } = props;
  return (
    <AnimatedFlashList
      {...list}
      ref={ref as Ref<never>}
      CellRendererComponent={ListCell}
      // A box of its own would take the row along when it has gone.
      ListHeaderComponentStyle={styles.noBox}
      ListHeaderComponent={
        <>
          {head}
          <View style={styles.row}>{row}</View>
          <View style={{ height: rowHeight }} />
        </>
      }
      // The list looks for new items at each event, which must not be in every frame.
      scrollEventThrottle={browserScrollPause}
      // Browsers don't tell when a drag begins.
      onTouchMove={Keyboard.dismiss}
    />
  );
}

const styles = StyleSheet.create({
  noBox: { display: 'contents' },
  row: {
    position: 'sticky' as 'relative',
    top: 0,
    height: 0,
    zIndex: ZIndex.Header,
    pointerEvents: 'box-none',
  },
});
