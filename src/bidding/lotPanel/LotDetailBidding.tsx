/*
 * Lays out the body of a lot's page: a scrolling part with pictures, price and text, a bid panel
 * beneath it, banner strips, an overlay for a won lot and dialogs. The sale, the lot and the
 * polled answer are combined into one banner, whose state then decides the winning flag, the room
 * kept for strips and the words that are announced. Price info and quick bids open their dialogs
 * through one shared state, so opening one of the two replaces the other.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LoginScreenSource } from '@/analytics/enums';
import { eventFactsOf, placeBidButtonJs } from '@/analytics/screenAnalytics';
import type { Auction, Lot } from '@/api/auction';
import { canDisplayBidPanelContentJs, isUserWinning, LotBidStateCode } from '@/auction/bidding';
import { warnIfStale } from '@/navigation/alertBanners/showAlertBanner';
import { useIsStillInView } from '@/navigation/useVisit';
import { RefreshControl } from '@/platform/RefreshControl';
import { useClientLeft } from '@/session/useClientLeft';
import { LotDetailPlaceholder } from '@/ui/loading/skeletons';
import { color } from '@/ui/theme';
import { usePullToRefresh } from '@/ui/usePullToRefresh';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { saleStores } from '../bidFlow/saleStores';
import { NotAllowedToBidModal } from '../dialogs/NotAllowedToBidModal';
import { PremiumLotAdvisoryModal } from '../dialogs/PremiumLotAdvisoryModal';
import {
  BidBanner,
  bannerHeight,
  bannerOf,
  getBidBannerLabelAndColor,
  hasBidBanner,
  IrrevocableBidBanner,
} from './BidBanner';
import { LoginToViewResults } from './LoginToViewResults';
import { LotBidPriceInfo } from './LotBidPriceInfo';
import { LotAnnouncer } from './LotAnnouncer';
import type { PolledBid } from './lotBidding';
import type { LotPageLot } from './lotPageLot';
import type { PageAnimation } from './pageAnimation';
import { bidQuickly } from './quickBid/bidQuickly';
import { BidPanelContainer } from './quickBid/BidPanelContainer';
import { QuickBidPanel } from './quickBid/QuickBidPanel';
import { useWonLot } from './useWonLot';
import { WonLotOverlay } from './WonLotOverlay';

/**
 * What the owner of the page has to supply. The body for timed sales takes the same props, passes
 * them on and adds its own.
 */
export type LotBiddingProps = {
  auction: Auction;
  lot: LotPageLot;
  /** Pictures and headline, above the price. */
  lotCell: ReactNode;
  /** What there is to read about the lot, below the price. */
  lotInfo?: ReactNode;
  onPlaceBidPressed: (lot: LotPageLot) => void;
  /** Loads the sale and the lot anew. */
  onRefresh: () => Promise<boolean>;
  pageAnimation?: PageAnimation;
};

/**
 * The additions come from a wrapper for one type of sale. The timed one fills in the polled answer
 * and the price, and hands over its withdrawal notice as children.
 */
type LotDetailBiddingProps = LotBiddingProps & {
  /** As the house was last asked, where it is: the sale's own record may lag behind. */
  polled?: PolledBid;
  price?: number;
  isBidCapReached?: boolean;
  /** Dialogs of one type of sale alone. */
  children?: ReactNode;
};

/** The body of a lot's page: it tells of the bidding, and takes part in it. */
export function LotDetailBidding(props: LotDetailBiddingProps) {
  const sides = useSideSpacing();
  const { auction, lot, polled, isBidCapReached = false, onRefresh } = props;
  const { auctionType, location = '', currency = '', metadata } = auction;
  const { bidPlaced, reserveMet } = lot;
  // The lot's own bid steps in only when the caller's price is undefined, so a price of 0 is kept.
  // It can still be undefined when neither source has one.
  const { price = lot.currentBid } = props;
  // The banner and the announcer take a plain number, so an unknown price becomes 0 for them. The
  // quick bid panel and the won overlay use price itself, where unknown and zero stay apart.
  const currentBid = price ?? 0;
  const [isLoggingIn, setLoggingIn] = useState(false);
  const [hasLoginBar, setHasLoginBar] = useState(false);
  // Undefined means that neither dialog is open. Both modals are always rendered below and merely
  // compare this value with their own name.
  const [dialog, setDialog] = useState<'notAllowed' | 'premiumLot'>();
  const isStillInView = useIsStillInView();
  const pull = usePullToRefresh(() => onRefresh().then(warnIfStale(isStillInView)));
  const hasWon = useWonLot(lot);
  const closeDialog = () => setDialog(undefined);
  useClientLeft(closeDialog);
  const isSaleCaughtUp = saleStores[auctionType].useIsCaughtUp(auction.auctionId);

  // This return has to stay below every hook, because React needs the same hooks in the same order
  // on each render. The placeholder takes the place of the whole page, dialogs included.
  if (isLoggingIn) return <LotDetailPlaceholder />;

  const banner = bannerOf(auction, lot, isSaleCaughtUp, polled, currentBid);
  const hasIrrevocableBid = banner.bidState === LotBidStateCode.IrrevocableBid;
  const isWinning = isUserWinning(banner.bidState, reserveMet, auctionType);
  // A withdrawn lot gets no bid banner, whatever state the banner has. The irrevocable strip does
  // not depend on this flag and may still be shown.
  const isBannerShown = !lot.withdrawn && hasBidBanner(banner);
  // Counts the strips so that the page can pad its top by their height: both give 2 times
  // bannerHeight, a withdrawn lot with an irrevocable bid gives 1, and no strip gives 0.
  const strips = Number(isBannerShown) + Number(hasIrrevocableBid);

  return (
    <View
      testID="timed-lot-detail-test-id"
      style={[styles.page, hasLoginBar && styles.aboveBar, { paddingTop: strips * bannerHeight }]}
    >
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={sides.padding}
        refreshControl={<RefreshControl {...pull} />}
      >
        {props.lotCell}
        <LotBidPriceInfo
          key={`bidPriceInfo-${lot.lotNr}`}
          auctionType={auctionType}
          auctionState={auction.state}
          auctionMetadata={metadata}
          auctionCurrencyRates={auction.currencyRates}
          showSalesResult={auction.showSalesResult}
          absenteeBiddingEnabled={auction.absenteeBiddingEnabled}
          lot={lot}
          isBidding={bidPlaced}
          currency={currency}
          isSaleCaughtUp={isSaleCaughtUp}
          pageAnimation={props.pageAnimation}
          onPremiumInfoViewPress={() => setDialog('premiumLot')}
        />
        {props.lotInfo}
      </ScrollView>
      <BidPanelContainer>
        {canDisplayBidPanelContentJs(auction.state, lot) && (
          <QuickBidPanel
            sale={auction}
            lot={{ ...lot, currentBid: price }}
            isWinning={isWinning}
            isBidCapReached={isBidCapReached}
            hasIrrevocableBid={hasIrrevocableBid}
            onBidPress={(ctaText) => {
              // The press is recorded before the owner's handler runs. Both get the lot as it came
              // in, while the panel itself works on a copy that carries the newer price.
              trackPressed(auction, lot, ctaText);
              props.onPlaceBidPressed(lot);
            }}
            onQuickBid={(amount) =>
              bidQuickly(auction, lot, amount, {
                isStillInView,
                // The refusal comes back through a callback because the dialog state lives in this
                // component.
                onNotAllowed: () => setDialog('notAllowed'),
              })
            }
          />
        )}
      </BidPanelContainer>
      {isBannerShown && <BidBanner {...banner} />}
      <LotAnnouncer
        standing={isBannerShown ? getBidBannerLabelAndColor(banner)[0] : ''}
        price={currentBid}
        currency={currency}
      />
      {hasIrrevocableBid && <IrrevocableBidBanner />}
      {hasWon && price !== undefined && (
        <WonLotOverlay opacity={0.99} amount={price} currency={currency} />
      )}
      <LoginToViewResults
        auctionState={auction.state}
        screenSource={LoginScreenSource.LOT_DETAIL_PAGE}
        setIsShowingLoginButton={setHasLoginBar}
        setIsLoading={setLoggingIn}
      />
      <NotAllowedToBidModal visible={dialog === 'notAllowed'} onClose={closeDialog} />
      <PremiumLotAdvisoryModal
        visible={dialog === 'premiumLot'}
        onClose={closeDialog}
        auctionLocation={location}
      />
      {props.children}
    </View>
  );
}

/**
 * Keys after the spread win over those from eventFactsOf, so restrictedDate is undefined here even
 * if the facts hold one. The restriction is sent only as a yes or no, not with its content.
 */
const trackPressed = (auction: Auction, lot: Lot, ctaText: string) =>
  placeBidButtonJs({
    ...eventFactsOf(auction, lot),
    ctaText,
    auctionRestriction: auction.auctionRestriction !== undefined,
    restrictedDate: undefined,
    enrollmentStatus: auction.enrollmentStatus,
  });

/**
 * The extra space at the bottom applies only while LoginToViewResults reports its button as shown,
 * through setHasLoginBar.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.white },
  aboveBar: { paddingBottom: 100 },
});
