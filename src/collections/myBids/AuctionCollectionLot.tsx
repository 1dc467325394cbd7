/*
 * Shows one lot with the client's bid: title, estimate, price, bidding and a label for how they
 * stand. The bid from the list is first merged with what the app has learnt since, and everything
 * below works on that merged bid. From it come two versions of the standing: the plain bidState,
 * which decides the price and the outbid and finished cases, and the shown one, which takes
 * withdrawal and stale data into account and feeds the label and the announcer. The small
 * functions at the end turn amounts and counts into text and leave out what is unknown.
 */
import { StyleSheet, View } from 'react-native';
import type { Money, MyBidsLot, MyBidsLotBid } from '@/api/myBids';
import { useOwnBid } from '@/auction/ownBids';
import { ColorPalette } from '@/core/colors';
import { ASSET_TYPE, getImageUrl, IMAGE_SIZE } from '@/core/imageUrls';
import { UserBidState, WithdrawnState } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';
import { Label } from '@/ui/Label';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular14, HeadlineMedium16, LabelMedium12 } from '@/ui/typography';
import { bidOrBids, formatAmount } from '@/utils';
import { BidLabel } from './BidLabel';
import { BidAnnouncer } from './BidAnnouncer';
import {
  getBidLabelText,
  getBidLabelTextStyles,
  getBidLotTitle,
  noBreak,
  shownBidState,
} from './bidLabels';

type AuctionCollectionLotProps = {
  bid: MyBidsLotBid;
  /**
   * Called with the lot's id, and not at all for a lot that is withdrawn or hidden.
   */
  onPress: (lotId: string) => void;
  /**
   * Adds the line with the number of bids and the reserve.
   */
  isAuctionTimed: boolean;
  isUsingCreatorsSplit?: boolean;
  /** Whether it says how the client stands. */
  showsState: boolean;
  /** The house could not be asked lately. */
  isStale?: boolean;
};

/** The bid with all that the app has learnt of it since the list was read. */
function useLatest(bid: MyBidsLotBid): MyBidsLotBid {
  const { lotCard, amountV2 } = bid;
  // Stands before the early return because hooks must run in the same order on each render; a bid
  // without a card is then handed back as it came.
  const known = useOwnBid(lotCard?.lotId ?? '');
  if (!known || !lotCard) return bid;
  // What remains in bidding is laid over the list's own bidding below, so learnt fields win and
  // the others stay.
  const { bidState = '', amount, currentBid, withdrawnState, ...bidding } = known;
  // Learnt amounts are bare numbers, so they borrow the currency of the client's bid: 60000
  // becomes the amount '60000' in USD. An unknown amount stays undefined, which lets the client's
  // bid fall back to the one from the list.
  const money = (value?: number): Money =>
    value === undefined ? undefined : { amount: String(value), currency: amountV2?.currency };
  // The list has read the price of a lot that is sold by now before it was sold.
  const sold = bidState === bid.bidState ? lotCard.bidState?.sold : undefined;
  // A new object is built, as the bid from the list belongs to the caller and must not be changed.
  return {
    ...bid,
    bidState: bidState as MyBidsLotBid['bidState'],
    amountV2: money(amount) ?? amountV2,
    lotCard: {
      ...lotCard,
      withdrawnState: (withdrawnState as MyBidsLot['withdrawnState']) ?? lotCard.withdrawnState,
      bidState: { ...lotCard.bidState, ...bidding, currentBidV2: money(currentBid), sold },
    },
  };
}

/** A lot on which the client has bid. One that was withdrawn or hidden has no page to open. */
export function AuctionCollectionLot(props: AuctionCollectionLotProps) {
  const { isAuctionTimed, isStale } = props;
  // Has to come before the return for a missing card, since it calls a hook.
  const bid = useLatest(props.bid);
  const { lotCard: lot } = bid;
  if (!lot) return null;
  // Governs both the fading and the press: a row that looks faded can't be opened.
  const isGone = lot.withdrawnState?.state === WithdrawnState.Withdrawn || lot.isHidden;
  const faded = isGone && styles.faded;
  const title = getBidLotTitle(lot, props.isUsingCreatorsSplit);
  // The lot's own bidState is an object about the bidding, so the client's standing must replace
  // it here. A stale MaxBid comes out as Unconfirmed, and a withdrawn lot as Withdrawn whatever
  // the bid.
  const shown = shownBidState({ ...lot, bidState: bid.bidState }, isStale);
  // The announcer stands outside the showsState condition, so changes are read out even in rows
  // without a label.
  return (
    <Touchable
      testID="AuctionCollectionLot"
      touchLabel={title}
      disabled={isGone}
      unstable_pressDelay={200}
      onPress={() => props.onPress(lot.lotId)}
      style={styles.row}
    >
      <View style={styles.side}>
        <View style={[styles.texts, faded]}>
          {lot.premiumLotState?.isPremium && (
            <LabelMedium12 style={styles.premium}>{StringConstants.premiumLot()}</LabelMedium12>
          )}
          <HeadlineMedium16 numberOfLines={2}>{title}</HeadlineMedium16>
          {lot.subtitle ? <Line numberOfLines={2}>{lot.subtitle}</Line> : null}
          {lot.estimate && <Line>{estimateOf(lot.estimate, bid.amountV2?.currency)}</Line>}
          <Line>{priceOf(bid, lot)}</Line>
          {isAuctionTimed && <Line lowercase>{biddingOn(lot)}</Line>}
        </View>
        <BidAnnouncer lot={lot} title={title} bidState={shown} />
        {props.showsState && <StateLabel bid={bid} lot={lot} shown={shown} isStale={isStale} />}
      </View>
      <ImageWithPlaceholder
        imageURI={getImageUrl(ASSET_TYPE.LOT, lot.lotId, IMAGE_SIZE.SMALL)}
        style={[styles.picture, faded]}
      />
    </Touchable>
  );
}

type LineProps = { children: string; numberOfLines?: number; lowercase?: boolean };

/**
 * Lowercase is a matter of style alone: the text itself stays '1 Bid', which is also what the
 * tests look for.
 */
const Line = ({ children, numberOfLines, lowercase }: LineProps) => (
  <BodyRegular14
    numberOfLines={numberOfLines}
    style={[styles.line, lowercase && { textTransform: 'lowercase' }]}
  >
    {children}
  </BodyRegular14>
);

/** An amount with its currency; nothing unless both are known. */
function moneyText({ amount, currency }: Money = {}, blank = ' '): string {
  // A missing amount becomes NaN, which counts as unknown just as 0 does. An amount of '60500'
  // with USD gives '60,500 USD'.
  const value = Number(amount);
  return value && currency ? `${formatAmount(value)}${blank}${currency}` : '';
}

function estimateOf(estimate: NonNullable<MyBidsLot['estimate']>, currency?: string): string {
  // Each kind of estimate other than a low and high pair is worded as given upon request.
  if (estimate.__typename !== 'LowHighEstimate') return StringConstants.estimateUponRequest();
  // The range needs both ends and a currency: 1000 and 2000 with USD give '1,000 - 2,000 USD'. If
  // one is missing, only the word and its colon remain.
  const { lowEstimate: low, highEstimate: high } = estimate;
  const range =
    low && high && currency
      ? `${formatAmount(low)} - ${formatAmount(high)}${noBreak}${currency}`
      : '';
  return `${StringConstants.estimate()}: ${range}`;
}

/** What the lot was sold for, where that concerns the client, else what they have bid. */
function priceOf({ bidState, amountV2 }: MyBidsLotBid, { bidState: lot }: MyBidsLot): string {
  // A win is enough by itself; a loss counts only once the reserve was met. So a client who lost
  // at 50,000 reads 60,500 with the reserve met, and their own 50,000 without.
  const isOver =
    bidState === UserBidState.Won || (bidState === UserBidState.Lost && lot?.reserveMet);
  // A lot that was withdrawn, or still to be called when its sale ended, may have met its reserve.
  return isOver && lot?.sold?.__typename === 'ResultVisible' && lot.sold.isSold !== false
    ? `${StringConstants.lotSold()} : ${moneyText(lot.sold.premiums?.finalPriceV2)}`
    : `${StringConstants.yourBid()} : ${moneyText(amountV2)}`;
}

function biddingOn({ bidState }: MyBidsLot): string {
  // Zero bids are still told; only an unknown number leaves the line blank.
  if (bidState?.numberOfBids === undefined) return '';
  const { numberOfBids: count, reserveMet } = bidState;
  const bids = `${count} ${bidOrBids(count)}`;
  // The house can't always tell.
  if (reserveMet === undefined) return bids;
  return `${bids}, ${reserveMet ? StringConstants.reserveMet() : StringConstants.reserveNotMet()}`;
}

/**
 * Carries both standings: bid holds the plain one, shown the one adjusted for withdrawal and stale
 * data.
 */
type StateLabelProps = { bid: MyBidsLotBid; lot: MyBidsLot; shown: string; isStale?: boolean };

function StateLabel({ bid, lot, shown, isStale }: StateLabelProps) {
  const { bidState } = bid;
  // Judged by the plain state, so a finished lot has no label even if it was withdrawn.
  if (bidState === UserBidState.Won || bidState === UserBidState.Lost) return null;
  if (bidState === UserBidState.Outbid) {
    // Empty when the highest bid is unknown, which drops the second line. With stale data a
    // no-break space takes the place of the amount, so that the label keeps its height without
    // claiming an old figure.
    const highest = moneyText(lot.bidState?.currentBidV2, noBreak);
    return (
      <Label
        labelText={getBidLabelText(bidState)}
        secondaryText={
          highest && (isStale ? noBreak : `${StringConstants.highestBid()} ${highest}`)
        }
        textStyles={{ paddingHorizontal: 12 }}
        containerStyles={[styles.label, styles.outbid, getBidLabelTextStyles(bidState)]}
      />
    );
  }
  // The shown state is passed on here, so a withdrawn lot says so and a lead in doubt keeps an
  // empty label. A state without words, such as Cancelled, gives none.
  return <BidLabel bidState={shown} style={styles.label} />;
}

/**
 * Only the texts and the picture fade; the label keeps its full colour on a lot that is gone.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 16,
    marginHorizontal: 16,
    paddingVertical: 24,
    borderTopWidth: 1,
    borderTopColor: ColorPalette.grey20,
  },
  side: { flex: 1 },
  texts: { gap: 4 },
  faded: { opacity: 0.6 },
  premium: { textTransform: 'uppercase' },
  line: { lineHeight: 20, color: ColorPalette.grey80 },
  picture: { width: 90, height: 90, borderRadius: 4 },
  label: { padding: 0, marginTop: 12 },
  outbid: { flexDirection: 'column', borderRadius: 2, paddingTop: 4 },
});
