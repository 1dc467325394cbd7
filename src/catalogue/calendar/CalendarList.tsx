import { useEffect, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View, type Animated, type FlatList } from 'react-native';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { SearchKeyError } from '@/search/algolia';
import type { Search } from '@/search/useSearch';
import { AuctionCardSkeleton } from '../auctionCards/AuctionCardSkeleton';
import { getNumColumns, type AuctionHit } from '../auctionCards/auctionDates';
import { AuctionCardList } from './AuctionCardList';
import type { CalendarTab } from './calendarTabs';
import { EmptyResponse, ErrorView } from './notices';
import { useBriefly } from './useBriefly';

type CalendarListProps = {
  tab: CalendarTab;
  search: Search<AuctionHit>;
  scrollAnim: Animated.Value;
  loading: boolean;
  clearFilters: () => void;
  ref: Ref<FlatList<AuctionHit>>;
};

/** The auctions of a tab, or why there are none. */
export function CalendarList({ ref, ...props }: CalendarListProps) {
  const { tab, search, loading } = props;
  const { error, hits, searching } = search;
  useEffect(() => {
    // A missing key has been reported by who asked for it.
    if (!error || error instanceof SearchKeyError) return;
    logException({
      error,
      errorMessage: tab.failure,
      metadata: { level: Severity.Error, tags: { section: Section.Auction } },
    });
  }, [error, tab]);

  const [isRetrying, startRetry] = useBriefly(5000);
  const retry = (
    <ErrorView
      isRetrying={isRetrying}
      onPress={() => {
        if (isRetrying) return;
        startRetry();
        search.refresh();
      }}
    />
  );
  // When only a further page or a refresh fails, the auctions stay.
  const isLost = !search.isCurrent && (error !== undefined || (isRetrying && searching));
  return (
    <AuctionCardList
      // A turned tablet gets a new list.
      key={getNumColumns(useWindowDimensions())}
      ref={ref}
      auctions={tab.sorted(hits)}
      source={tab.cardSource}
      scrollAnim={props.scrollAnim}
      loading={loading}
      onEndReached={() => {
        if (search.hasMore && !error) search.refineNext();
      }}
      empty={
        isLost ? (
          retry
        ) : loading ? (
          <Skeletons />
        ) : (
          <EmptyResponse clearFilters={props.clearFilters} />
        )
      }
      footer={error && !isLost ? retry : undefined}
    />
  );
}

function Skeletons() {
  const columns = getNumColumns(useWindowDimensions());
  return (
    <View style={styles.skeletons}>
      {Array.from({ length: 2 * columns }, (_, index) => (
        <AuctionCardSkeleton key={index} columns={columns} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  skeletons: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
});
