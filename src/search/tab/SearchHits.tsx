import { useEffect, type Ref } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View, type FlatList } from 'react-native';
import { useNativeDriver } from '@/ui/layers/motion';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { SearchViewMode } from '../searchState';
import type { Search } from '../useSearch';
import { SearchHitCell, tileSize } from './SearchHitCell';
import type { SearchHit } from './searchHit';

export const getNumberOfColumns = (windowWidth: number, itemWidth: number): number =>
  Math.max(1, Math.floor(windowWidth / itemWidth));

type SearchHitsProps = {
  search: Search<SearchHit>;
  viewMode: SearchViewMode;
  onPressHit: (hit: SearchHit, index: number) => void;
  /** Room for the bar that lies over the list. */
  headerHeight: number;
  /** Follows the scroll offset. */
  scroll: Animated.Value;
  ref: Ref<FlatList<SearchHit>>;
};

/** All hits loaded so far; the next ones come as the end draws near. */
export function SearchHits({ ref, search, viewMode, headerHeight, ...props }: SearchHitsProps) {
  const { hits, error, isCurrent, hasMore, refresh, refineNext } = search;
  const { scroll, onPressHit } = props;
  const isTiles = viewMode === SearchViewMode.TILES;
  const columns = getNumberOfColumns(useWindowDimensions().width, tileSize.width);
  const identity = isTiles ? `tiles ${columns}` : 'rows';
  // Another layout is another list, which begins at its top without a word.
  useEffect(() => scroll.setValue(0), [scroll, identity]);

  const retry = error && <FailedToLoad error={error} onRetry={refresh} />;
  return (
    <Animated.FlatList
      key={identity}
      ref={ref}
      testID="search-hits"
      data={hits}
      numColumns={isTiles ? columns : 1}
      keyExtractor={({ objectID }) => objectID}
      renderItem={({ item, index }) => (
        <View style={isTiles && styles.cell}>
          <SearchHitCell hit={item} index={index} viewMode={viewMode} onPress={onPressHit} />
        </View>
      )}
      columnWrapperStyle={isTiles && columns > 1 ? styles.columns : undefined}
      // The hits stay while a new search fails; above them stands that they are not what was asked for.
      ListHeaderComponent={isCurrent ? undefined : retry}
      ListFooterComponent={isCurrent ? retry : undefined}
      contentContainerStyle={{ paddingTop: headerHeight, paddingBottom: 24 }}
      onEndReached={() => {
        if (hasMore && !error) refineNext();
      }}
      onEndReachedThreshold={1.5}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scroll } } }], {
        useNativeDriver,
      })}
      scrollEventThrottle={16}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
    />
  );
}

const styles = StyleSheet.create({
  columns: { marginHorizontal: 8 },
  cell: { flex: 1, alignItems: 'center' },
});
