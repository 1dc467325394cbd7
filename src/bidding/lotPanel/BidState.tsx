/*
 * Shows the price block of a lot, small in lists and larger on the lot's page. The facts from the
 * lot and the polled bid state are worked out once, and label, amount and note all derive from
 * them, so the three agree. On the page the converted price and the client's own standing join in;
 * in a list of a closing sale the countdown may take that place. The block fetches nothing itself:
 * a caller that polls passes the answers in as props.
 */
import { StyleSheet, View } from 'react-native';
import type { Auction, CurrencyRates, Lot, Metadata } from '@/api/auction';
import { getBidStatusTextAndColorJs } from '@/auction/bidding';
import { noReserveTag } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { formatAmount, getNumberOfBidsAndReserveText } from '@/utils';
import { ConvertedBidAmount } from './ConvertedBidAmount';
import {
  isAmountLoading,
  lotFacts,
  priceAmount,
  priceLabel,
  standingOn,
  type PolledBid,
} from './lotBidding';
import { LotClosingCountdown } from './LotClosingCountdown';

export { getNewBidState } from './lotBidding';

export type BidStateProps = PolledBid & {
  auctionType: Auction['auctionType'];
  auctionState: Auction['state'];
  auctionMetadata: Pick<Metadata, 'key' | 'value'>[];
  auctionCurrencyRates?: CurrencyRates;
  lot: Lot;
  currency: string;
  /** On a lot's page it is larger, and tells the converted price and the user's standing. */
  isOnDetailPage?: boolean;
  /** In lists of a closing sale: the lot's last minute. */
  shouldRenderClosingBidInfo?: boolean;
  /**
   * Left out, it counts as false.
   */
  absenteeBiddingEnabled?: boolean;
  /**
   * Passed on to standingOn for the client's standing; the price doesn't depend on it.
   */
  isSaleCaughtUp: boolean;
};

/** The price of a lot, and what there is to say of the bidding on it. */
export function BidState(props: BidStateProps) {
  const { auctionType, auctionState, lot, currency, absenteeBiddingEnabled = false } = props;
  const { isOnDetailPage = false, lotV2BidState } = props;
  const facts = lotFacts(lot, lotV2BidState);
  const price = { facts, lot, auctionType, absenteeBiddingEnabled };
  const label = priceLabel(price);
  const isLoading = isAmountLoading(price);
  // Undefined has two meanings: still loading, which shows the loading text, or no price to tell,
  // which shows no amount at all. The note on bids and reserve is left out in both.
  const amount = isLoading ? undefined : priceAmount(price);
  const note =
    amount === undefined
      ? null
      : getNumberOfBidsAndReserveText(auctionType, facts, lot.lotTags.includes(noReserveTag));
  // With absentee bidding the standing waits until the lot is closed; otherwise it appears as soon
  // as the client has placed a bid.
  const hasStatus = absenteeBiddingEnabled ? lot.state === 'Closed' : lot.bidPlaced;

  // An unknown amount goes to ConvertedBidAmount as 0, for which it draws nothing.
  return (
    <View testID="Bid state">
      <View style={styles.row}>
        <AppText font="BentonSansMedium" size={isOnDetailPage ? 14 : 10}>
          {label && `${label.toUpperCase()}:`}
        </AppText>
        {(isLoading || amount !== undefined) && (
          <AppText font="BentonSansMedium" size={isOnDetailPage ? 14 : 12}>
            {amount === undefined
              ? StringConstants.loading()
              : `${formatAmount(amount)} ${currency}`}
          </AppText>
        )}
      </View>
      <View style={styles.row}>
        <AppText font="BentonSansRegular" size={isOnDetailPage ? 14 : 10} color={color.grey80}>
          {note}
        </AppText>
        {isOnDetailPage && lot.state !== 'Closed' && (
          <ConvertedBidAmount
            currency={currency}
            currencyRates={props.auctionCurrencyRates}
            bidAmount={amount ?? 0}
          />
        )}
        {!isOnDetailPage && auctionState === 'Closing' && props.shouldRenderClosingBidInfo && (
          <LotClosingCountdown closingTime={lot.closingTime} lotState={lot.state} />
        )}
      </View>
      {isOnDetailPage && hasStatus && <OwnStanding {...props} reserveMet={facts.reserveMet} />}
    </View>
  );
}

/**
 * Whatever isn't named in the parameters ends up in polled, and that is how the polled fields get
 * to standingOn. Naming one of them here would take it away from that call.
 */
function OwnStanding({
  lot,
  auctionType,
  auctionState,
  auctionMetadata,
  absenteeBiddingEnabled = false,
  isSaleCaughtUp,
  reserveMet,
  ...polled
}: BidStateProps & { reserveMet: boolean }) {
  const sale = { state: auctionState, absenteeBiddingEnabled };
  // Uses the same standingOn as the banner, so both start from one reading of the client's bid.
  const [text, textColor] = getBidStatusTextAndColorJs(
    standingOn(lot, polled, sale, isSaleCaughtUp),
    { auctionType, metadata: auctionMetadata },
    { state: lot.state, reserveMet },
  );
  return (
    <AppText smallText font="BentonSansRegular" color={textColor} style={styles.standing}>
      {text}
    </AppText>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  standing: { marginTop: 4, textAlign: 'right' },
});
