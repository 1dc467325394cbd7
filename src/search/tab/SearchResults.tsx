import { useEffect } from 'react';
import { Animated, StyleSheet, View, type FlatList } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { useComponentId, useFadeAnimation } from '@/navigation/screenLifecycle';
import { useScrollReference } from '@/navigation/scrollReference';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { LiveRegion } from '@/ui/LiveRegion';
import { color } from '@/ui/theme';
import { BodyRegular14, HeadlineMedium16 } from '@/ui/typography';
import { useListScroll } from '@/ui/useListScroll';
import { CollapsibleAnimatedHeader } from '../filters/CollapsibleAnimatedHeader';
import { hasRefinements } from '../filters/refinedFacets';
import type { Search } from '../useSearch';
import { barHeight, ResultsTopBar } from './ResultsTopBar';
import type { SearchHit } from './searchHit';
import { SearchHits, useColumns } from './SearchHits';
import { SearchSkeleton } from './SearchSkeleton';
import { useSearchViewMode } from './searchViewMode';

type SearchResultsProps = {
  search: Search<SearchHit>;
  openFilters: () => void;
  onPressHit: (hit: SearchHit, index: number) => void;
};

/** What a search has found. A turned device begins again at the first hit. */
export const SearchResults = (props: SearchResultsProps) => (
  <FoundHits key={useColumns()} {...props} />
);

/** The hits, under a bar that slides away as they are scrolled. */
function FoundHits({ search, openFilters, onPressHit }: SearchResultsProps) {
  const viewMode = useSearchViewMode();
  const { searchState, hits, searching, isCurrent, error, refresh, results } = search;
  const isRefined = hasRefinements(searchState);
  const headerHeight = barHeight(isRefined);
  const { scroll, onScroll } = useListScroll(0, headerHeight);
  const entrance = useFadeAnimation();

  // Whatever else is searched for, or in another layout, is looked at from its first hit on.
  const list = useScrollReference<FlatList<SearchHit>>(useComponentId());
  const { query, refinementList, timeframe } = searchState;
  const wanted = JSON.stringify([query, refinementList, timeframe, viewMode]);
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
    // A list that begins anew tells nothing of it.
    scroll.setValue(0);
  }, [wanted, list, scroll]);

  return (
    <View style={styles.page}>
      <CollapsibleAnimatedHeader animationEvent={scroll} style={styles.bar}>
        <Animated.View
          style={{
            opacity: entrance,
            transform: [
              { translateY: entrance.interpolate({ inputRange: [0, 1], outputRange: [-13, 0] }) },
            ],
          }}
        >
          <ResultsTopBar
            count={hits.length > 0 || isCurrent ? results?.nbHits : undefined}
            viewMode={viewMode}
            hasRefinements={isRefined}
            openFilters={openFilters}
          />
        </Animated.View>
      </CollapsibleAnimatedHeader>
      <Animated.View style={[styles.page, { opacity: entrance }]}>
        {hits.length > 0 ? (
          <SearchHits
            ref={list}
            search={search}
            viewMode={viewMode}
            onPressHit={onPressHit}
            headerHeight={headerHeight}
            onScroll={onScroll}
          />
        ) : (
          <View style={{ paddingTop: headerHeight }}>
            {error ? (
              <FailedToLoad error={error} onRetry={refresh} />
            ) : searching || !results ? (
              <SearchSkeleton viewMode={viewMode} />
            ) : (
              <NoResults />
            )}
          </View>
        )}
      </Animated.View>
    </View>
  );
}

const NoResults = () => (
  <LiveRegion
    role="status"
    text={`${StringConstants.noSearchResults()} ${StringConstants.noSearchResultsMessage()}`}
    style={styles.nothing}
  >
    <HeadlineMedium16>{StringConstants.noSearchResults()}</HeadlineMedium16>
    <BodyRegular14 style={styles.advice}>{StringConstants.noSearchResultsMessage()}</BodyRegular14>
  </LiveRegion>
);

const styles = StyleSheet.create({
  // The bar slides away behind the search box.
  page: { flex: 1, overflow: 'hidden' },
  bar: { position: 'absolute', top: 0, zIndex: 1 },
  nothing: { marginHorizontal: 16, marginTop: 16, gap: 8 },
  advice: { color: color.grey80 },
});
