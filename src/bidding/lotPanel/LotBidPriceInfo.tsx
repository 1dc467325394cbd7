/*
 * Lays out what a lot's page says about price, from the tags and the estimate down to the running
 * bids. The outer component decides from the sale, the lot and the login which blocks appear;
 * LotFacts and Price then draw from the same props. A withdrawn lot keeps nothing but a closing
 * rule. The price itself comes from a poller, so it can change without new props from the page.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { isUnknown } from '@/auction/unknown';
import { EstimateRange } from '@/lots/EstimateRange';
import { LotSymbols } from '@/lots/LotSymbols';
import { LotTags, tagsOfLot } from '@/lots/LotTags';
import { useIsLoggedIn } from '@/session/auth';
import { color } from '@/ui/theme';
import { isAcceptingBids, isLotClosed, shouldHideBidState } from '@/utils';
import type { BidStateProps } from './BidState';
import { LotBidStatePoller } from './LotBidStatePoller';
import { LotClosingInfo } from './LotClosingInfo';
import { entranceOf, type PageAnimation } from './pageAnimation';
import { PremiumLotInfoView } from './PremiumLotInfoView';

/**
 * Picked from BidStateProps so that Price can hand them on by spreading. The polled fields are
 * absent because the poller adds them.
 */
type LotBidPriceInfoProps = Pick<
  BidStateProps,
  | 'auctionType'
  | 'auctionState'
  | 'auctionMetadata'
  | 'auctionCurrencyRates'
  | 'lot'
  | 'currency'
  | 'absenteeBiddingEnabled'
  | 'isSaleCaughtUp'
> & {
  /** Whether the sale tells its results. */
  showSalesResult: boolean;
  /** Whether the client has bid on the lot. */
  isBidding: boolean;
  pageAnimation?: PageAnimation;
  onPremiumInfoViewPress: () => void;
};

/** What a lot's page tells of its price: tags, estimate, and the bidding as it goes on. */
export function LotBidPriceInfo(props: LotBidPriceInfoProps) {
  const { lot, auctionState, absenteeBiddingEnabled = false } = props;
  const isLoggedIn = useIsLoggedIn();
  // Once the sale is closed, results also need a login. Before that, the sale's own setting is
  // enough.
  const showSalesResult = props.showSalesResult && (auctionState !== 'Closed' || isLoggedIn);
  // The premium notice depends on this, so it goes away when bidding is over.
  const acceptsBids = isAcceptingBids(auctionState, lot.state);
  const sale = { state: auctionState, showSalesResult, absenteeBiddingEnabled };
  // Hides the whole price block, the closing time included; a spacer and a single rule take its
  // place.
  const isHidden = shouldHideBidState(sale, lot, props.isBidding);
  // A final price of 0 on a sold lot is not shown as a price. Only the price block goes; tags and
  // estimate stay.
  const isSoldForNothing = lot.sold && lot.premiums.finalPrice === 0;
  return (
    <Animated.View style={[{ marginTop: 8 }, entranceOf(props.pageAnimation)]}>
      {!lot.withdrawn && (
        <>
          <LotFacts {...props} />
          {isHidden && <View style={{ height: 16 }} />}
          {lot.premium && acceptsBids && (
            <>
              <PremiumLotInfoView
                onPress={props.onPremiumInfoViewPress}
                isAllowedToBidOnPremiumLot={lot.userIsPremiumLotWhitelisted}
              />
              <View style={styles.premiumRule} />
            </>
          )}
          {!isHidden && !isSoldForNothing && <Price {...props} />}
        </>
      )}
      {isHidden || lot.withdrawn ? <View style={styles.rule} /> : <View style={{ height: 16 }} />}
    </Animated.View>
  );
}

/**
 * For a closed lot the rates are withheld, which leaves the estimate without a conversion. The
 * symbols are children of the estimate and are left out when the list is empty.
 */
const LotFacts = ({ lot, currency, auctionCurrencyRates }: LotBidPriceInfoProps) => (
  <>
    <LotTags lotTags={tagsOfLot(lot)} />
    <EstimateRange
      estimates={lot.estimates}
      currency={currency}
      currencyRates={isLotClosed(lot.state) ? undefined : auctionCurrencyRates}
      showEstimatePrefix
    >
      {lot.lotSymbols.length > 0 && <LotSymbols lotSymbols={lot.lotSymbols} />}
    </EstimateRange>
  </>
);

/**
 * The rest of the props goes to the poller unchanged, while lot and auctionType are taken out
 * because the closing line needs them too. That line is for timed lots that are still open. A
 * closing time marked as unknown shows as loading, so it isn't mistaken for a lot without one.
 */
const Price = ({ lot, auctionType, ...sale }: LotBidPriceInfoProps) => (
  <>
    <View style={styles.rule} />
    <View style={{ marginVertical: 8 }}>
      <LotBidStatePoller {...sale} lot={lot} auctionType={auctionType} isOnDetailPage />
    </View>
    {auctionType === 'Timed' && !isLotClosed(lot.state) && (
      <LotClosingInfo
        date={lot.closingTime}
        isExtended={lot.state === 'Extended'}
        isLoading={isUnknown(lot, 'closingTime')}
      />
    )}
    <View style={styles.rule} />
  </>
);

const styles = StyleSheet.create({
  rule: { height: 1, marginTop: 16, marginBottom: 8, backgroundColor: color.black50 },
  premiumRule: { height: 2, backgroundColor: color.lighterTan },
});
