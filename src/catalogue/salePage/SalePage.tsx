import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoginScreenSource, ProductViewedSource } from '@/analytics/enums';
import { productListViewedEventPayload } from '@/analytics/eventBuilders/sales';
import { productListViewed } from '@/analytics/screenAnalytics';
import type { Auction } from '@/api/auction';
import type { OpenSale } from '@/auction/saleStore';
import { LoginToViewResults } from '@/bidding/lotPanel/LoginToViewResults';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { saveAuctionView } from '@/lots/recentlyViewed';
import { navigateToLot } from '@/navigation/auctionNavigation';
import { navigateToModal } from '@/navigation/commands';
import { SearchRoot } from '@/search/SearchRoot';
import type { SearchState } from '@/search/searchState';
import type { ControlledSearch } from '@/search/useSearch';
import { useClientLeft, useClientsGone } from '@/session/useClientLeft';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { AuctionDetailsPlaceholder } from '@/ui/loading/skeletons';
import { AuctionOverviewPage } from '../saleInfo/AuctionOverviewPage';
import { TestAuctionBanner } from '../saleInfo/TestAuctionBanner';
import { AuctionLotsSearchList } from './AuctionLotsSearchList';
import { ALL_FILTER_IDX } from './lotFilters';
import { useLotSearch } from './useLotSearch';
import type { QuickFilterChoice } from './useQuickFilters';

type SalePageProps = {
  auctionId: string;
  componentId: string;
  /** Nothing until the sale has first been told. */
  auction?: Auction;
  sale: OpenSale;
  source?: string;
  /** Facets that this kind of sale does not offer. */
  hideFilters?: readonly string[];
  /** Stands at the foot of the lots. */
  children?: ReactNode;
};

/** The page of a sale: its lots or, before there are any, what is known of it. */
export function SalePage(props: SalePageProps) {
  const { auctionId, auction, sale, source } = props;
  // Kept here: a login takes the sale away for a moment, but not what the client was looking for.
  const [searchState, setSearchState] = useState<SearchState>({});
  const quickFilter = useState(ALL_FILTER_IDX);
  const [, chooseQuickFilter] = quickFilter;
  useClientLeft(() => {
    setSearchState({});
    chooseQuickFilter(ALL_FILTER_IDX);
  });
  useProductListViewed(auction, source);
  useEffect(() => saveAuctionView(auctionId), [auctionId]);
  const clients = useClientsGone();
  if (!auction) {
    return sale.error && !sale.isRefreshing ? (
      <FailedToLoad error={sale.error} onRetry={() => void sale.refresh()} />
    ) : (
      <AuctionDetailsPlaceholder />
    );
  }
  if (auction.lots.length === 0) return <AuctionOverviewPage auction={auction} />;
  // Which of the lots are the last client's is not for the next one.
  return (
    <Lots key={clients} {...props} {...{ auction, searchState, setSearchState, quickFilter }} />
  );
}

/** Tells once that the client has seen the lots of a sale. */
function useProductListViewed(auction: Auction | undefined, source?: string): void {
  const track = useEffectEvent(() => {
    if (!auction) return;
    const { name, auctionId, sapAuctionSaleNumber, state, lots } = auction;
    productListViewed({
      sapAuctionSaleNumber,
      departmentNames: auction.departmentNames,
      testRecord: auction.testRecord,
      additionalEventProperties: productListViewedEventPayload(
        name ?? (lots.length === 0 ? StringConstants.untitled() : undefined),
        auctionId,
        source,
      ),
      saleStatus: state,
    });
    addActionBreadcrumb('auction', entered[auction.auctionType], {
      name,
      auctionId,
      sapAuctionSaleNumber,
      state,
    });
  });
  // A login takes the sale away for a moment: what comes back is no further view.
  const isTold = useRef(false);
  const isKnown = auction !== undefined;
  useEffect(() => {
    if (!isKnown || isTold.current) return;
    isTold.current = true;
    track();
  }, [isKnown]);
}

const entered = { Live: 'Entered Live Auction', Timed: 'Entered timed auction' };

const searchPause = 5000;
const turns: Partial<Record<string, string>> = {
  Closing: 'Auction started to close',
  Closed: 'Auction has been closed',
};

type LotsProps = SalePageProps &
  ControlledSearch & { auction: Auction; quickFilter: QuickFilterChoice };

function Lots(props: LotsProps) {
  const { auction, sale, hideFilters, searchState, setSearchState } = props;
  const [isFilterModalOpen, setFilterModalOpen] = useState(false);
  const lotSearch = useLotSearch({
    auction,
    hideFilters,
    isFilterModalOpen,
    searchState,
    setSearchState,
  });

  // The search learns a little later than the sale room what has changed.
  const [refreshes, setRefreshes] = useState(0);
  const searchAgain = useEffectEvent(() => lotSearch.refresh());
  const isFirstSearch = useRef(true);
  useEffect(() => {
    const timer = isFirstSearch.current ? undefined : setTimeout(() => searchAgain(), searchPause);
    isFirstSearch.current = false;
    return () => clearTimeout(timer);
  }, [refreshes, auction.totalUnwithdrawnLots]);

  const lastState = useRef(auction.state);
  useEffect(() => {
    const turn = lastState.current === auction.state ? undefined : turns[auction.state];
    lastState.current = auction.state;
    if (turn) addActionBreadcrumb('auction', turn);
  }, [auction.state]);

  const refresh = () => {
    addActionBreadcrumb('auction', 'Refetched auction data');
    setRefreshes((count) => count + 1);
    return sale.refresh();
  };
  return (
    <View style={styles.page}>
      <SearchRoot search={lotSearch}>
        <TestAuctionBanner isTestAuction={auction.testRecord} />
        <View testID="timed-auction-test-id" style={styles.page}>
          <AuctionLotsSearchList
            auction={auction}
            lotSearch={lotSearch}
            quickFilter={props.quickFilter}
            isFilterModalOpen={isFilterModalOpen}
            setFilterModalOpen={setFilterModalOpen}
            refresh={refresh}
            onPressLot={(lotId) =>
              void navigateToLot({
                lotId,
                auctionId: auction.auctionId,
                auctionType: auction.auctionType,
                source: ProductViewedSource.ADP,
                auctionScreenComponentId: props.componentId,
              })
            }
            onPressAuctionInfo={() => void navigateToModal('AuctionInfoModal', { auction })}
          />
          <LoginToViewResults
            auctionState={auction.state}
            screenSource={LoginScreenSource.AUCTION_DETAIL_PAGE}
          />
        </View>
        {props.children}
      </SearchRoot>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
