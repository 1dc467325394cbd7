import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { searchInputActivated } from '@/analytics/searchAnalytics';
import type { Auction } from '@/api/auction';
import { saleStores } from '@/bidding/bidFlow/saleStores';
import { PremiumLotAdvisoryModal } from '@/bidding/dialogs/PremiumLotAdvisoryModal';
import { LotCardFilter } from '@/core/vocabulary/apiEnums';
import { getLanguage } from '@/localisation/translations';
import { warnIfStale } from '@/navigation/alertBanners/showAlertBanner';
import { useIsStillInView } from '@/navigation/useVisit';
import { RefreshControl } from '@/platform/RefreshControl';
import { useIsLoggedIn } from '@/session/auth';
import { FoldingRow } from '@/ui/FoldingRow';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { useListScroll } from '@/ui/useListScroll';
import { usePullToRefresh } from '@/ui/usePullToRefresh';
import { isLotClosed } from '@/utils';
import { OptionalAuctionTimer } from '../saleInfo/AuctionTimer';
import { AuctionTimerBar } from '../saleInfo/AuctionTimerBar';
import { AuctionFilters, expectedFiltersHeight } from './AuctionFilters';
import { AuctionLotFiltersModal } from './AuctionLotFiltersModal';
import { AuctionLotListHeader } from './AuctionLotListHeader';
import { AuctionLotListSkeleton } from './AuctionLotListSkeleton';
import { AuctionLotsEmptyView } from './AuctionLotsEmptyView';
import { LotCell } from './LotCell';
import { ALL_FILTER_IDX, FILTERS, SHOULD_FILTER_ON_ALGOLIA } from './lotFilters';
import { mergeLotsWithHits, type ListedLot } from './mergeLotsWithHits';
import { PinnedRowList } from './PinnedRowList';
import { TimedAuctionLot } from './TimedAuctionLot';
import type { LotSearch } from './useLotSearch';
import { useOpenRows, type LotRow } from './useOpenRows';
import { useQuickFilters, type QuickFilterChoice } from './useQuickFilters';

type AuctionLotsSearchListProps = {
  auction: Auction;
  lotSearch: LotSearch;
  quickFilter: QuickFilterChoice;
  isFilterModalOpen: boolean;
  setFilterModalOpen: (isOpen: boolean) => void;
  refresh: () => Promise<boolean>;
  onPressLot: (lotId: string) => void;
  onPressAuctionInfo: () => void;
};

/** The lots of a sale, under its head and a row that searches and filters them. */
export function AuctionLotsSearchList(props: AuctionLotsSearchListProps) {
  const { auction, lotSearch, setFilterModalOpen, refresh, onPressLot } = props;
  const lots = mergeLotsWithHits(lotSearch.hits, auction.lots, getLanguage());
  const quickFilters = useQuickFilters(auction.auctionId, lots, props.quickFilter);
  const { activeIdx, data, error } = quickFilters;
  // Another try after a failed first search has no lots to show meanwhile, either.
  const loading = quickFilters.loading || (lotSearch.searching && !lotSearch.results);
  const isShown = !error && (!loading || quickFilters.isGrowing);
  const listed = activeIdx === ALL_FILTER_IDX ? data.filter(({ isHidden }) => !isHidden) : data;
  const { key } = FILTERS[activeIdx]!;
  const isOwnFilter = !SHOULD_FILTER_ON_ALGOLIA.includes(key);
  const isOpenOnly = key === LotCardFilter.Opened;
  const shown = isShown ? listed : none;
  const { openRows, setView, takeOut } = useOpenRows(isOpenOnly ? shown : none);
  const rows: LotRow[] = isOpenOnly ? openRows : shown;
  const found = lotSearch.results?.nbHits ?? 0;
  // Which of the lots found so far are open, the sale knows better than the search.
  const open = data.filter(({ state }) => !isLotClosed(state)).length + found - lotSearch.counted;
  const count = isOpenOnly ? open : isOwnFilter ? data.length : found;

  const isLoggedIn = useIsLoggedIn();
  const sale = saleOfCell(auction, isLoggedIn);
  const isSaleCaughtUp = saleStores[auction.auctionType].useIsCaughtUp(auction.auctionId);
  const [isAdvisoryShown, setAdvisoryShown] = useState(false);
  const showAdvisory = () => setAdvisoryShown(true);

  // Rows ask for a refresh, too, which must not show: on iOS that moves the list.
  const isStillInView = useIsStillInView();
  const pull = usePullToRefresh(() => refresh().then(warnIfStale(isStillInView)));

  const list = useRef<FlashListRef<LotRow>>(null);
  const [listHeight, setListHeight] = useState(0);
  const [headerHeight, setHeaderHeight] = useState(0);
  const [filtersHeight, setFiltersHeight] = useState(expectedFiltersHeight);
  const { scroll, offset, isHeadGone, isAtTop, onScroll } = useListScroll(
    headerHeight,
    filtersHeight,
  );

  const hideHead = (animated: boolean) =>
    list.current?.scrollToOffset({ offset: headerHeight, animated });
  /** Other lots are looked at from the first one on. */
  const startAnew = () => {
    if (offset.current > headerHeight + 10) hideHead(false);
  };
  const changeFilter = (index: number) => {
    startAnew();
    quickFilters.changeFilter(index);
  };

  const hasTimerBar =
    isHeadGone && auction.auctionType === 'Timed' && auction.state !== 'Published';

  return (
    <View
      style={styles.page}
      onLayout={({ nativeEvent }) => setListHeight(nativeEvent.layout.height)}
    >
      <PinnedRowList
        ref={list}
        scroll={scroll}
        headHeight={headerHeight}
        head={
          <AuctionLotListHeader
            auction={auction}
            onPressAuctionInfo={props.onPressAuctionInfo}
            setHeaderHeight={setHeaderHeight}
          />
        }
        rowHeight={filtersHeight + 8}
        row={
          <>
            <AuctionTimerBar isShown={hasTimerBar}>
              <OptionalAuctionTimer
                auctionType={auction.auctionType}
                auctionState={auction.state}
                auctionDates={auction.auctionDates}
              />
            </AuctionTimerBar>
            <AuctionFilters
              auction={auction}
              quickFilters={{ ...quickFilters, changeFilter }}
              count={count}
              showFilterModal={() => setFilterModalOpen(true)}
              onSearchFocus={() => {
                hideHead(true);
                searchInputActivated({ pagename: 'Auction Detail Page' });
              }}
              scroll={scroll}
              headerHeight={headerHeight}
              setFiltersHeight={setFiltersHeight}
            />
          </>
        }
        data={rows}
        keyExtractor={({ lotId }) => lotId}
        renderItem={({ item }) => {
          const cell = {
            sale,
            lot: item,
            isSaleCaughtUp,
            onPress: onPressLot,
            displayPremiumLotAdvisoryModal: showAdvisory,
          };
          const row =
            auction.auctionType === 'Timed' ? (
              <TimedAuctionLot {...cell} refetch={refresh} />
            ) : (
              <LotCell {...cell} />
            );
          if (!item.isLeaving) return row;
          return (
            <FoldingRow key={item.lotId} onFolded={() => takeOut(item.lotId)}>
              {row}
            </FoldingRow>
          );
        }}
        onViewableItemsChanged={({ viewableItems }) => {
          if (!isOpenOnly) return;
          const places = viewableItems.flatMap(({ index }) => index ?? []);
          setView({ first: Math.min(...places), last: Math.max(...places) });
        }}
        ListEmptyComponent={
          error ? (
            <FailedToLoad error={error} onRetry={quickFilters.retry} />
          ) : loading ? (
            <AuctionLotListSkeleton items={10} />
          ) : (
            <AuctionLotsEmptyView quickFilters={{ ...quickFilters, changeFilter }} />
          )
        }
        contentContainerStyle={{
          minHeight: headerHeight + listHeight,
          // The last lot must not stay behind the bar that leads visitors to the results.
          paddingBottom: !isLoggedIn && auction.state === 'Closed' ? 106 : 8,
        }}
        maintainVisibleContentPosition={{ disabled: true }}
        ListFooterComponent={
          lotSearch.error && !error ? (
            <FailedToLoad error={lotSearch.error} onRetry={lotSearch.refresh} />
          ) : undefined
        }
        onEndReached={() => {
          // An empty list has always reached its end: it must neither try again nor read on by itself.
          if (lotSearch.hasMore && !lotSearch.error && !isOwnFilter) lotSearch.refineNext();
        }}
        onEndReachedThreshold={0.5}
        onScroll={onScroll}
        scrollEnabled={!loading || rows.length > 0}
        // On iOS, a list that cannot bounce cannot be pulled to refresh, either.
        bounces={isAtTop}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        refreshControl={
          <RefreshControl
            // In a browser it is a button, which would come to lie over the search row.
            enabled={isAtTop}
            {...pull}
          />
        }
      />
      <AuctionLotFiltersModal
        auction={auction}
        lotSearch={lotSearch}
        modalVisible={props.isFilterModalOpen}
        dismiss={() => setFilterModalOpen(false)}
        onApply={startAnew}
        customHits={count}
        extraLoading={loading}
      />
      <PremiumLotAdvisoryModal
        visible={isAdvisoryShown}
        onClose={() => setAdvisoryShown(false)}
        auctionLocation={auction.location}
      />
    </View>
  );
}

/** Only clients who are signed in see the results of a closed sale. */
const saleOfCell = (auction: Auction, isLoggedIn: boolean) => ({
  auctionType: auction.auctionType,
  state: auction.state,
  metadata: auction.metadata,
  currencyRates: auction.currencyRates,
  currency: auction.currency,
  absenteeBiddingEnabled: auction.absenteeBiddingEnabled,
  hideLotNumbers: auction.hideLotNumbers,
  useCreatorSplit: auction.useCreatorSplit,
  showSalesResult: auction.showSalesResult && (isLoggedIn || auction.state !== 'Closed'),
});

const none: ListedLot[] = [];

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
