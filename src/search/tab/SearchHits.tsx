import { useEffect, useEffectEvent, type Ref } from 'react';
import {
  Animated,
  Keyboard,
  Platform,
  StyleSheet,
  useWindowDimensions,
  View,
  type FlatList,
  type ScrollViewProps,
} from 'react-native';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { useSearchRoot } from '../SearchRoot';
import type { Search } from '../useSearch';
import { rowSize, SearchHitCell, tileSize } from './SearchHitCell';
import type { SearchHit } from './searchHit';
import { SearchViewMode } from './searchViewMode';

/** How many tiles stand side by side. */
export const useColumns = (): number =>
  Math.max(1, Math.floor(useWindowDimensions().width / tileSize.width));

const isWeb = Platform.OS === 'web';

/**
 * Asks for the next hits once it is drawn with the last one. In browsers `onEndReached` is lost when a
 * list of rows with known heights is flung past those drawn so far.
 */
function ReadOn() {
  const { results, hasMore, error, refineNext } = useSearchRoot();
  const readOn = useEffectEvent(() => {
    if (hasMore && !error) refineNext();
  });
  useEffect(() => readOn(), [results]);
  return null;
}

type SearchHitsProps = {
  search: Search<SearchHit>;
  viewMode: SearchViewMode;
  onPressHit: (hit: SearchHit, index: number) => void;
  /** Room for the bar that lies over the list. */
  headerHeight: number;
  onScroll: ScrollViewProps['onScroll'];
  ref: Ref<FlatList<SearchHit>>;
};

/** All hits loaded so far; the next ones come as the end draws near. */
export function SearchHits({ ref, search, viewMode, headerHeight, ...props }: SearchHitsProps) {
  const { hits, error, refresh } = search;
  const isTiles = viewMode === SearchViewMode.TILES;
  const columns = useColumns();
  const rowHeight = isTiles ? tileSize.height : rowSize;
  return (
    <Animated.FlatList
      // Another layout is another list, which begins at its top.
      key={viewMode}
      ref={ref}
      testID="search-hits"
      data={hits}
      numColumns={isTiles ? columns : 1}
      keyExtractor={({ objectID }: SearchHit) => objectID}
      renderItem={({ item, index }: { item: SearchHit; index: number }) => (
        <View style={isTiles && [styles.cell, { width: `${100 / columns}%` }]}>
          <SearchHitCell hit={item} index={index} viewMode={viewMode} onPress={props.onPressHit} />
          {index === hits.length - 1 && <ReadOn />}
        </View>
      )}
      ListFooterComponent={error && <FailedToLoad error={error} onRetry={refresh} />}
      contentContainerStyle={{
        paddingTop: headerHeight,
        paddingBottom: 24,
        paddingHorizontal: isTiles && columns > 1 ? 8 : 0,
      }}
      getItemLayout={(_, index) => ({
        length: rowHeight,
        offset: headerHeight + rowHeight * index,
        index,
      })}
      initialNumToRender={isTiles ? 4 : 12}
      maxToRenderPerBatch={isTiles ? 3 : 10}
      windowSize={5}
      onScroll={props.onScroll}
      // In browsers the list looks for new rows at each event, which must not be in every frame.
      scrollEventThrottle={isWeb ? 45 : 16}
      onScrollBeginDrag={Keyboard.dismiss}
      // Browsers don't tell when a drag begins.
      onTouchMove={isWeb ? Keyboard.dismiss : undefined}
      keyboardShouldPersistTaps="handled"
    />
  );
}

const styles = StyleSheet.create({
  cell: { alignItems: 'center' },
});
