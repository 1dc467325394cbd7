/*
 * Draws one tab of sales as a scrolling list whose header, empty part and footer are picked from
 * the state of the paging it is given. The list component keeps no data of its own: items,
 * failures and pending questions come from bidsData, and retrying, paging and refreshing go back
 * to it. A failure of the first page is told above the items, one of a next page below them.
 * Without items, placeholder cards stand in until it is known that there are none; then a hint
 * leads to the auctions tab.
 */
import { StyleSheet, useWindowDimensions, View, type Animated } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { navigateToAuctionsTab } from '@/navigation/auctionNavigation';
import { dismissAllModals } from '@/navigation/commands';
import { auctionsScreenArgs } from '@/navigation/tabArguments';
import { Button } from '@/ui/buttons/Button';
import { firstRows } from '@/ui/firstRows';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { HeadedList } from '@/ui/tabs/HeadedList';
import { BodyRegular15, HeadlineMedium16 } from '@/ui/typography';
import { usePullToRefresh } from '@/ui/usePullToRefresh';
import { AuctionCollectionItem } from './AuctionCollectionItem';
import type { MyBidsTab } from './myBidsTabs';
import type { MyBidsPaging } from './useMyBidsWithAuction';

type AuctionCollectionListProps = {
  tab: MyBidsTab;
  bidsData: MyBidsPaging;
  /** How many bids there are by now, as far as that is known. */
  count?: number;
  /**
   * Belongs to the screen, which moves the line with the count by the same value.
   */
  scroll: Animated.Value;
  /**
   * The screen gives 112 here: 64 for the title bar and 48 for the count line, with the tab bar
   * left out.
   */
  headerHeight: number;
};

/** The sales of a tab with the client's bids, or why there are none. */
export function AuctionCollectionList({
  tab,
  bidsData,
  count = 0,
  scroll,
  headerHeight,
}: AuctionCollectionListProps) {
  const { items, isKnown, isVisitor, failed, asking } = bidsData;
  // Built once for two places, header and footer; the page that failed decides which of them shows
  // it.
  const retry = failed && (
    <FailedToLoad error={failed.error} onRetry={() => void bidsData.retry()} />
  );
  const hasFailed = failed?.page === 'first';
  // Another list has told since of bids that belong here. This one is renewed when it is chosen.
  const isMoreToCome = !failed && count > (bidsData.facts?.[tab.count] ?? count);
  // With a count of 3 while this list's own facts tell of 2, more is to come: an empty list then
  // shows placeholders rather than the hint, and a filled one a single card at its end. A list
  // without facts compares the count with itself, so it expects nothing on that ground.
  return (
    <HeadedList
      scroll={scroll}
      headerHeight={headerHeight}
      testID="AuctionCollectionList"
      data={items}
      keyExtractor={({ auction }) => auction.auctionId}
      renderItem={({ item }) => (
        <AuctionCollectionItem
          group={item}
          isActiveTab={tab.key === 'active'}
          isStale={bidsData.isStale}
        />
      )}
      ItemSeparatorComponent={Band}
      ListHeaderComponent={hasFailed ? <View style={styles.notice}>{retry}</View> : undefined}
      ListEmptyComponent={
        hasFailed ? null : isVisitor || (isKnown && !isMoreToCome) ? (
          <MyBidsEmptyState tab={tab} />
        ) : (
          <SkeletonList />
        )
      }
      ListFooterComponent={
        failed?.page === 'next' ? (
          retry
        ) : asking === 'next' || (isMoreToCome && items.length > 0) ? (
          <>
            <Band />
            <SkeletonCard />
          </>
        ) : undefined
      }
      contentContainerStyle={styles.content}
      initialNumToRender={firstRows}
      onEndReached={() => {
        // Scrolling to the end does not repeat a question that failed; that is left to the client,
        // through the retry notice.
        if (!failed) void bidsData.loadNext();
      }}
      showsVerticalScrollIndicator={false}
      {...usePullToRefresh(bidsData.refresh)}
    />
  );
}

/**
 * Defined outside the list component so that its identity stays the same between renders; a new
 * function each time would mount all separators anew.
 */
const Band = () => <View style={styles.band} />;

const { bidRecommendation } = textsOf('EmptyOnlineBids');

function MyBidsEmptyState({ tab }: { tab: MyBidsTab }) {
  // Read through the hook so that the margin follows a change of the window: a height of 800 gives
  // a margin of 200.
  const { height } = useWindowDimensions();
  const viewAuctions = () => {
    // Not awaited: the tab is opened as soon as the closing of the modals has been asked for.
    void dismissAllModals();
    navigateToAuctionsTab(auctionsScreenArgs(tab.auctionTabSource));
  };
  return (
    <View testID="MyBidsEmptyState" style={[styles.empty, { marginTop: height / 4 }]}>
      <HeadlineMedium16 style={styles.centred}>{`${tab.empty()}.`}</HeadlineMedium16>
      <BodyRegular15 style={styles.centred}>{bidRecommendation()}</BodyRegular15>
      <Button title={StringConstants.myAuctionsNoDataViewAuctions()} onPress={viewAuctions} />
    </View>
  );
}

const SkeletonList = () => (
  <View testID="SkeletonList">
    {[1, 2, 3, 4].map((card) => (
      <SkeletonCard key={card} />
    ))}
  </View>
);

/**
 * Serves the first load, four at a time, and the foot of the list while more is expected. Its text
 * bars take their index as key because the width of 85% occurs twice.
 */
const SkeletonCard = () => (
  <View style={styles.skeleton}>
    <ShimmerBox style={[styles.bar, { height: 64 }]} />
    <ShimmerBox style={[styles.bar, { height: 32, width: '75%' }]} />
    <View style={styles.skeletonLot}>
      <View style={styles.skeletonTexts}>
        {(['50%', '85%', '85%', '40%'] as const).map((width, index) => (
          <ShimmerBox key={index} style={[styles.bar, { height: 20, width }]} />
        ))}
      </View>
      <ShimmerBox style={[styles.bar, { width: 74, height: 74 }]} />
    </View>
    <ShimmerBox style={{ height: 24 }} />
  </View>
);

/**
 * flexGrow lets the content fill the list's height even when there is little in it.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: 48 },
  notice: { paddingBottom: 32 },
  band: { height: 24, backgroundColor: ColorPalette.grey10 },
  empty: { alignItems: 'stretch', gap: 24, paddingHorizontal: 24 },
  centred: { textAlign: 'center' },
  skeleton: { gap: 8, marginTop: 24, paddingHorizontal: 16 },
  bar: { borderRadius: 4 },
  skeletonLot: {
    flexDirection: 'row',
    paddingVertical: 16,
    borderTopWidth: 1,
    borderTopColor: ColorPalette.grey20,
  },
  skeletonTexts: { flex: 1, gap: 8 },
});
