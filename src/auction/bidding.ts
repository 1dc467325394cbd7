import type {
  Auction,
  BidCap,
  BidIncrement,
  BidLog,
  Estimates,
  Lot,
  LotLeader,
  Metadata,
  Session,
} from '@/api/auction';
import { colorToText, type ColorName } from '@/core/colors';
import { isDateAfterNow } from '@/core/dates';
import type { ValueOf } from '@/core/enumeration';
import { formatAmount } from '@/core/utilities';
import { StringConstants } from '@/localisation/stringConstants';

/**
 * The rules of bidding, on whole amounts of the sale's currency. States, types and statuses are the
 * house's own texts, so that records of any of its services can be asked about.
 */

/** How the user stands on a lot. The house alone knows of irrevocable bids. */
export const LotBidStateCode = {
  CurrentBid: 0,
  Outbid: 1,
  Absentee: 2,
  NoBid: 3,
  Won: 4,
  Lost: 5,
  IrrevocableBid: 6,
} as const;
export type LotBidStateCode = ValueOf<typeof LotBidStateCode>;

export { getLot } from './lotChanges';

export const getActiveLiveLot = (auction: Auction): Lot | undefined =>
  auction.lots.find((lot) => lot.state === 'Opened');

export const isActiveLot = (auction: Auction, lotId: string): boolean =>
  getActiveLiveLot(auction)?.lotId === lotId;

export const maybeHighBidToLeader = (highBid?: number): LotLeader | undefined =>
  highBid === undefined ? undefined : { __typename: 'LotLeader', highBid };

export const isAcceptingBids = (auctionState: string, lotState: string): boolean =>
  ['Live', 'Opened', 'Closing'].includes(auctionState) &&
  ['Extended', 'ConfirmSaleResult', 'Published', 'Opened'].includes(lotState);

export const consignorBidsEnabled = (metadata: Pick<Metadata, 'key' | 'value'>[]): boolean =>
  metadata.some(({ key, value }) => key === 'consignorBidsEnabled' && value === 'true');

export function getLotBidState(
  auctionState: string,
  lotState: string,
  bidPlaced: boolean,
  leader: Pick<LotLeader, 'highBid'> | undefined,
  sold: boolean,
  absenteeBidding: boolean,
): LotBidStateCode {
  if (!bidPlaced) return LotBidStateCode.NoBid;
  if (!isAcceptingBids(auctionState, lotState)) {
    return leader && sold ? LotBidStateCode.Won : LotBidStateCode.Lost;
  }
  if (absenteeBidding) return LotBidStateCode.Absentee;
  return leader ? LotBidStateCode.CurrentBid : LotBidStateCode.Outbid;
}

/** While a live lot is on the block, the room itself tells who leads. */
const isOnTheBlock = (auctionType: string, lotState: string) =>
  auctionType === 'Live' && (lotState === 'ConfirmSaleResult' || lotState === 'Opened');

const settledColors = {
  [LotBidStateCode.Absentee]: 'Turq60',
  [LotBidStateCode.NoBid]: 'Black90',
  [LotBidStateCode.Won]: 'DarkTan',
  [LotBidStateCode.Lost]: 'RustyRed',
  [LotBidStateCode.IrrevocableBid]: 'Turq60',
} as const;

const settledTexts = {
  [LotBidStateCode.Absentee]: StringConstants.bidStatusTextYourAbsenteeBid,
  [LotBidStateCode.NoBid]: () => '',
  [LotBidStateCode.Won]: StringConstants.bidStatusTextYouHaveWonLot,
  [LotBidStateCode.Lost]: StringConstants.bidStatusTextYouHaveLostLot,
  [LotBidStateCode.IrrevocableBid]: StringConstants.bidStatusTextYourIrrevocableBid,
};

export function getBidStatusTextAndColor(
  code: LotBidStateCode,
  reserveMet: boolean,
  auctionType: string,
  metadata: Pick<Metadata, 'key' | 'value'>[],
  isBidAhead: boolean,
  lotState: string,
): [text: string, color: ColorName] {
  if (code !== LotBidStateCode.CurrentBid && code !== LotBidStateCode.Outbid) {
    return [settledTexts[code](), settledColors[code]];
  }
  if (isOnTheBlock(auctionType, lotState)) return ['', 'Black90'];
  if (code === LotBidStateCode.Outbid) {
    const text = isBidAhead
      ? StringConstants.bidStatusTextBidAheadOfYours
      : StringConstants.bidBannerOutbid;
    return [text(), 'SquashYellow'];
  }
  return auctionType === 'Timed' && !reserveMet && !consignorBidsEnabled(metadata)
    ? [StringConstants.bidStatusTextReserveNotMet(), 'SquashYellow']
    : [StringConstants.bidStatusTextBidIsWithYou(), 'PeaGreen'];
}

export function getBidStatusTextAndColorJs(
  ...lot: Parameters<typeof getBidStatusTextAndColor>
): [text: string, color: string] {
  const [text, color] = getBidStatusTextAndColor(...lot);
  return [text, colorToText(color)];
}

/** The colour of the amount itself, in which consignor bids play no part. */
export function getBidAmountColor(
  code: LotBidStateCode,
  reserveMet: boolean,
  auctionType: string,
  lotState: string,
): ColorName {
  if (code !== LotBidStateCode.CurrentBid && code !== LotBidStateCode.Outbid) {
    return settledColors[code];
  }
  if (isOnTheBlock(auctionType, lotState)) return 'Black90';
  if (code === LotBidStateCode.Outbid) return 'SquashYellow';
  if (auctionType === 'Timed') return reserveMet ? 'PeaGreen' : 'SquashYellow';
  return auctionType === 'Live' ? 'PeaGreen' : 'Black90';
}

export const getBidAmountColorJs = (...lot: Parameters<typeof getBidAmountColor>): string =>
  colorToText(getBidAmountColor(...lot));

export const isUserWinning = (
  code: LotBidStateCode,
  reserveMet: boolean,
  auctionType: string,
): boolean =>
  code === LotBidStateCode.Won ||
  (code === LotBidStateCode.CurrentBid && (auctionType === 'Live' || reserveMet));

/** Another bidder's bid of the same amount was taken first. */
export const isBidAheadOfYou = (
  latestBidAmount: number | undefined,
  currentBid: number | undefined,
  code: LotBidStateCode,
): boolean => code === LotBidStateCode.Outbid && latestBidAmount === currentBid;

export const getLotEstimate = (
  { low = 0, high = 0 }: Pick<Estimates, 'low' | 'high'>,
  currency: string,
): string => `${formatAmount(low)} - ${formatAmount(high)} ${currency}`;

type BidTable = Pick<BidIncrement, 'from' | 'increment'>[];

/** The next step of the table's grid, or nothing when the table has no step for the amount. */
export function getNextIncrementFromBidTable(
  currentBid: number | undefined,
  bidTable: BidTable,
): number | undefined {
  const amount = currentBid ?? 0;
  const band = bidTable.filter(({ from }) => from <= amount).at(-1);
  if (!band || band.increment <= 0) return undefined;
  return amount - ((amount - band.from) % band.increment) + band.increment;
}

/** The amount that a bid must have now; nothing when the sale doesn't tell one. */
export function getNextIncrement(
  bidTable: BidTable,
  currentBid: number | undefined,
  startingBid: number | undefined,
  customBidAsk: number | undefined,
  customBidIncrement: number | undefined,
  customIncrementUntil: number | undefined,
): number | undefined {
  if (customBidAsk) return customBidAsk;
  if (currentBid === undefined && startingBid) return startingBid;
  const amount = currentBid ?? 0;
  const until = customIncrementUntil ?? Infinity;
  if (customBidIncrement === undefined || amount >= until) {
    return getNextIncrementFromBidTable(currentBid, bidTable);
  }
  return customBidIncrement > 0 ? Math.min(amount + customBidIncrement, until) : undefined;
}

/** Whether a bid of `nextBid` fits the user's limit in the sale. */
export function isAllowedToBidNextBid(
  latestBid: Pick<BidLog, 'amount'> | undefined,
  absenteeBid: Pick<NonNullable<Lot['absenteeBid']>, 'absenteeBidAmount'> | undefined,
  nextBid: number,
  bidCap: Pick<BidCap, 'amount' | 'amountInUse' | 'isCapReached'> | undefined,
  leader: Pick<LotLeader, 'highBid'> | undefined,
  isAuctionLive: boolean,
): boolean {
  if (!bidCap) return true;
  if (bidCap.isCapReached) return false;
  // What the user has already committed to this lot is part of the amount in use.
  const isCommitted = absenteeBid ? !isAuctionLive : leader !== undefined;
  const committed = isCommitted ? (latestBid?.amount ?? absenteeBid?.absenteeBidAmount ?? 0) : 0;
  return nextBid - committed + bidCap.amountInUse <= bidCap.amount;
}

export type BrowseLotsLabel =
  | { kind: 'Withdrawn' | 'PremiumLot' | 'Won' | 'Lost' | 'NoLabel' }
  | { kind: 'AbsenteeBid'; amount: number };

export function getAuctionRoomBrowseLotsLabel(
  hasLeader: boolean,
  lotState: string,
  sold: boolean,
  bidPlaced: boolean,
  absenteeBid: Pick<NonNullable<Lot['absenteeBid']>, 'absenteeBidAmount'> | undefined,
  currentBid: number | undefined,
  startingBid: number | undefined,
  withdrawn: boolean,
  premium: boolean,
): BrowseLotsLabel {
  if (withdrawn) return { kind: 'Withdrawn' };
  if (lotState === 'Closed' && hasLeader && sold) return { kind: 'Won' };
  if (lotState === 'Closed' && bidPlaced) return { kind: 'Lost' };
  if (premium) return { kind: 'PremiumLot' };
  const amount = absenteeBid?.absenteeBidAmount;
  if (amount === undefined) return { kind: 'NoLabel' };
  const isPassed = currentBid === undefined ? (startingBid ?? 0) > amount : currentBid >= amount;
  return isPassed ? { kind: 'NoLabel' } : { kind: 'AbsenteeBid', amount };
}

export const canDisplayBidPanelContentJs = (
  auctionState: string,
  lotState: string,
  premium: boolean,
  isPremiumLotWhitelisted: boolean,
): boolean =>
  (!premium || isPremiumLotWhitelisted) && lotState !== 'Closed' && auctionState !== 'Published';

/** Whether a live sale takes no bids in advance for the session of a lot. */
export function isAdvanceAbsenteeBidTypeDisabledJS(
  sessions: Pick<Session, 'id' | 'bidTypeAvailability'>[],
  sessionId: number | undefined,
  auctionType: string,
): boolean {
  if (auctionType !== 'Live') return false;
  const session = sessions.length > 1 ? sessions.find(({ id }) => id === sessionId) : sessions[0];
  if (!session) return false;
  const { isAvailable, availabilityStatus } = session.bidTypeAvailability.advance;
  return availabilityStatus.__typename === 'Scheduled' && availabilityStatus.cutoffTime
    ? isDateAfterNow(availabilityStatus.cutoffTime)
    : !isAvailable;
}
