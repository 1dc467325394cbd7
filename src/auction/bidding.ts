import type {
  Auction,
  BidAcceptanceConfig,
  BidCap,
  BidIncrement,
  BidLog,
  EffectOnUser,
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
import type { AuctionType } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';
import { isPriceUnknown, isUnknown, ownSteps } from './unknown';

/** The rules of bidding, on whole amounts of the sale's currency. */

/** How the user stands on a lot. The house alone knows of irrevocable bids. */
export const LotBidStateCode = {
  CurrentBid: 0,
  Outbid: 1,
  Absentee: 2,
  NoBid: 3,
  Won: 4,
  Lost: 5,
  IrrevocableBid: 6,
  /** The house couldn't tell: nothing is claimed. */
  Unknown: 7,
} as const;
export type LotBidStateCode = ValueOf<typeof LotBidStateCode>;

export { getLot } from './lotChanges';

/** The lot that is being sold. One that was withdrawn on the block only waits to be closed. */
export const getActiveLiveLot = ({ lots }: Pick<Auction, 'lots'>): Lot | undefined =>
  lots.find((lot) => lot.state === 'Opened' && !lot.withdrawn);

export const isActiveLot = (auction: Auction, lotId: string): boolean =>
  getActiveLiveLot(auction)?.lotId === lotId;

export const maybeHighBidToLeader = (highBid?: number): LotLeader | undefined =>
  highBid === undefined ? undefined : { __typename: 'LotLeader', highBid };

type Flags = Pick<Metadata, 'key' | 'value'>[];

export const consignorBidsEnabled = (metadata: Flags): boolean =>
  metadata.some(({ key, value }) => key === 'consignorBidsEnabled' && value === 'true');

/** In any other state, also in one that the house has added since, a lot is still to be won. */
const pastSales: Auction['state'][] = ['Closed', 'Archived', 'Deleted'];
const pastLots: Lot['state'][] = ['Closed', 'Withdrawn', 'Deleted'];

/** What was left for the auctioneer stands until the lot comes up, also once the sale has begun. */
export const isLeftForRoom = ({ state, absenteeBid }: Pick<Lot, 'state'> & OwnBids): boolean =>
  state === 'Published' && absenteeBid !== undefined;

/** Whether the auctioneer may still bid for the user, or has called their absentee bid last. */
export function isAbsenteeBidStanding({
  absenteeBid,
  currentBid = 0,
  effectOnUser,
}: Pick<Lot, 'currentBid' | 'effectOnUser'> & OwnBids): boolean {
  const amount = absenteeBid?.absenteeBidAmount ?? 0;
  const isCalled = amount === currentBid && effectOnUser === 'HighBidAndCurrentBidWithYou';
  return amount > currentBid || (amount > 0 && isCalled);
}

/** Whether the user's absentee bid lies beyond the bidding. */
export function isAbsenteeBidAhead(
  lot: Pick<Lot, 'currentBid' | 'startingBid' | 'unknown'> & Pick<OwnBids, 'absenteeBid'>,
): boolean {
  const { absenteeBid, currentBid, startingBid = 0 } = lot;
  if (!absenteeBid || isUnknown(lot, 'currentBid')) return false;
  const amount = absenteeBid.absenteeBidAmount;
  return currentBid === undefined ? startingBid <= amount : currentBid < amount;
}

export function getLotBidState(
  sale: Pick<Auction, 'state' | 'absenteeBiddingEnabled'>,
  lot: Pick<Lot, 'state' | 'bidPlaced' | 'sold' | 'currentBid' | 'effectOnUser' | 'unknown'> &
    OwnBids,
): LotBidStateCode {
  if (!lot.bidPlaced) return LotBidStateCode.NoBid;
  if (pastSales.includes(sale.state) || pastLots.includes(lot.state)) {
    if (lot.sold && isUnknown(lot, 'leader')) return LotBidStateCode.Unknown;
    return lot.leader && lot.sold ? LotBidStateCode.Won : LotBidStateCode.Lost;
  }
  const canBeAbsentee =
    sale.absenteeBiddingEnabled || (sale.state === 'Live' && lot.state === 'Published');
  if (canBeAbsentee && isUnknown(lot, 'absenteeBid')) return LotBidStateCode.Unknown;
  if (sale.absenteeBiddingEnabled || isLeftForRoom(lot)) return LotBidStateCode.Absentee;
  if (isUnknown(lot, 'leader')) return LotBidStateCode.Unknown;
  if (lot.leader) return LotBidStateCode.CurrentBid;
  // On the block the room tells who leads; a lot that comes back to it stands as the hammer left it.
  if (lot.state !== 'ReOpenable') return LotBidStateCode.Outbid;
  if (isUnknown(lot, 'absenteeBid', 'currentBid')) return LotBidStateCode.Unknown;
  return isAbsenteeBidStanding(lot) ? LotBidStateCode.Absentee : LotBidStateCode.Outbid;
}

/** Whether the room's button shows the bid as the user's, or as on its way, and takes no further one. */
export function isCurrentBidWithYou(
  effectOnUser: EffectOnUser,
  bidAcceptanceConfig: BidAcceptanceConfig,
  isSendingBid: boolean,
): boolean {
  if (isSendingBid) return true;
  if (effectOnUser === 'NoEffect') return false;
  // There the price alone may be the user's, with somebody else's maximum above it.
  return !(
    effectOnUser === 'CurrentBidWithYou' && bidAcceptanceConfig === 'AutomaticAdvanceReactiveBids'
  );
}

/**
 * Nothing is claimed of who leads: while a live lot is on the block, the room itself tells it, and
 * sometimes the house doesn't know.
 */
export const isLeadUntold = (auctionType: AuctionType, lotState: Lot['state']): boolean =>
  lotState === 'MissingLeader' ||
  (auctionType === 'Live' && (lotState === 'ConfirmSaleResult' || lotState === 'Opened'));

const settledColors = {
  [LotBidStateCode.Absentee]: 'Turq60',
  [LotBidStateCode.NoBid]: 'Black90',
  [LotBidStateCode.Won]: 'DarkTan',
  [LotBidStateCode.Lost]: 'RustyRed',
  [LotBidStateCode.IrrevocableBid]: 'Turq60',
  [LotBidStateCode.Unknown]: 'Black90',
} as const;

const settledTexts = {
  [LotBidStateCode.Absentee]: StringConstants.bidStatusTextYourAbsenteeBid,
  [LotBidStateCode.NoBid]: () => '',
  [LotBidStateCode.Won]: StringConstants.bidStatusTextYouHaveWonLot,
  [LotBidStateCode.Lost]: StringConstants.bidStatusTextYouHaveLostLot,
  [LotBidStateCode.IrrevocableBid]: StringConstants.bidStatusTextYourIrrevocableBid,
  [LotBidStateCode.Unknown]: StringConstants.loading,
};

/** How the user stands on a lot; `isBidAhead` as `isBidAheadOfYou` tells it. */
export type Standing = {
  code: LotBidStateCode;
  isBidAhead: boolean;
  /** Nobody knows whether the user still leads. */
  isLeadDoubtful?: boolean;
};

function getBidStatusTextAndColor(
  { code, isBidAhead, isLeadDoubtful }: Standing,
  { auctionType, metadata }: { auctionType: AuctionType; metadata: Flags },
  lot: Pick<Lot, 'state' | 'reserveMet'>,
): [text: string, color: ColorName] {
  if (code !== LotBidStateCode.CurrentBid && code !== LotBidStateCode.Outbid) {
    return [settledTexts[code](), settledColors[code]];
  }
  if (isLeadUntold(auctionType, lot.state)) return ['', 'Black90'];
  if (code === LotBidStateCode.Outbid) {
    const text = isBidAhead
      ? StringConstants.bidStatusTextBidAheadOfYours
      : StringConstants.bidBannerOutbid;
    return [text(), 'SquashYellow'];
  }
  if (isLeadDoubtful) return ['', 'Black90'];
  return auctionType === 'Timed' && !lot.reserveMet && !consignorBidsEnabled(metadata)
    ? [StringConstants.bidStatusTextReserveNotMet(), 'SquashYellow']
    : [StringConstants.bidStatusTextBidIsWithYou(), 'PeaGreen'];
}

export function getBidStatusTextAndColorJs(
  ...facts: Parameters<typeof getBidStatusTextAndColor>
): [text: string, color: string] {
  const [text, color] = getBidStatusTextAndColor(...facts);
  return [text, colorToText(color)];
}

/** The colour of the amount itself, in which consignor bids play no part. */
export function getBidAmountColor(
  code: LotBidStateCode,
  auctionType: AuctionType,
  lot: Pick<Lot, 'state' | 'reserveMet'>,
): ColorName {
  if (code !== LotBidStateCode.CurrentBid && code !== LotBidStateCode.Outbid) {
    return settledColors[code];
  }
  if (isLeadUntold(auctionType, lot.state)) return 'Black90';
  if (code === LotBidStateCode.Outbid) return 'SquashYellow';
  return auctionType === 'Live' || lot.reserveMet ? 'PeaGreen' : 'SquashYellow';
}

export const isUserWinning = (
  code: LotBidStateCode,
  reserveMet: boolean,
  auctionType: AuctionType,
): boolean =>
  code === LotBidStateCode.Won ||
  (code === LotBidStateCode.CurrentBid && (auctionType === 'Live' || reserveMet));

/** Another bidder's bid of the same amount was taken first, if the amount is known. */
export const isBidAheadOfYou = (
  latestBidAmount: number | undefined,
  currentBid: number | undefined,
  code: LotBidStateCode,
): boolean =>
  code === LotBidStateCode.Outbid && Boolean(currentBid) && latestBidAmount === currentBid;

/** Half an estimate tells nothing. */
export const isEstimateTold = ({ low, high }: Pick<Estimates, 'low' | 'high'>): boolean =>
  low !== undefined && high !== undefined;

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
  lot: Pick<Lot, 'currentBid' | 'startingBid' | (typeof ownSteps)[number] | 'unknown'>,
): number | undefined {
  const { currentBid, startingBid, customBidAsk, customBidIncrement } = lot;
  if (customBidAsk) return customBidAsk;
  if (isPriceUnknown(lot) || isUnknown(lot, ...ownSteps)) return undefined;
  if (currentBid === undefined && startingBid) return startingBid;
  const amount = currentBid ?? 0;
  const until = lot.customIncrementUntil ?? Infinity;
  if (customBidIncrement === undefined || amount >= until) {
    return getNextIncrementFromBidTable(currentBid, bidTable);
  }
  return customBidIncrement > 0 ? Math.min(amount + customBidIncrement, until) : undefined;
}

/** The user has registered for the sale, and may not bid in it yet or at all. */
export const isNotApproved = (enrollmentStatus: string | undefined): boolean =>
  enrollmentStatus === 'Denied' || enrollmentStatus === 'Pending';

/** What the user has bid on a lot so far. */
type OwnBids = {
  myLatestBid?: Pick<BidLog, 'amount'>;
  absenteeBid?: Pick<NonNullable<Lot['absenteeBid']>, 'absenteeBidAmount'>;
  leader?: Pick<LotLeader, 'highBid'>;
};

export const ownAmounts = ({ leader, myLatestBid, absenteeBid }: OwnBids): number[] =>
  [leader?.highBid, myLatestBid?.amount, absenteeBid?.absenteeBidAmount].filter(
    (amount) => amount !== undefined,
  );

/**
 * Whether the house has a bid of the user's on a lot that is at least as high. Of `earlier` ones, which
 * stood there before the bid was sent, only one of the same amount can be it.
 */
export function holdsBid(
  lot: (Pick<Lot, 'state' | 'currentBid'> & OwnBids) | undefined,
  { amount, earlier }: { amount: number; earlier?: number[] },
): boolean {
  if (!lot) return false;
  const { leader, absenteeBid, state, currentBid = 0 } = lot;
  // Above the price of an open lot it would lead: it dates from before the price was lowered.
  const isPast = !leader && currentBid < amount && state !== 'Closed';
  return ownAmounts(isPast ? { absenteeBid } : lot).some(
    (held) => held === amount || (held > amount && earlier?.includes(held) === false),
  );
}

/** Whether a bid of `nextBid` fits the user's limit in the sale. What isn't known bars nobody. */
export function isAllowedToBidNextBid(
  nextBid: number,
  bidCap: Pick<BidCap, 'amount' | 'amountInUse' | 'isCapReached'> | undefined,
  lot: OwnBids & Pick<Lot, 'unknown'>,
  isAuctionLive: boolean,
): boolean {
  if (!bidCap) return true;
  if (bidCap.isCapReached) return false;
  if (isUnknown(lot, 'leader', 'myLatestBid', 'absenteeBid')) return true;
  const { myLatestBid, absenteeBid, leader } = lot;
  // What the user has already committed to this lot is part of the amount in use.
  const isCommitted = absenteeBid ? !isAuctionLive : leader !== undefined;
  const committed = isCommitted ? (myLatestBid?.amount ?? absenteeBid?.absenteeBidAmount ?? 0) : 0;
  return nextBid - committed + bidCap.amountInUse <= bidCap.amount;
}

export type BrowseLotsLabel =
  | { kind: 'Withdrawn' | 'PremiumLot' | 'Won' | 'Lost' | 'NoLabel' }
  | { kind: 'AbsenteeBid'; amount: number };

export function getAuctionRoomBrowseLotsLabel(
  saleState: Auction['state'],
  lot: Pick<
    Lot,
    | 'state'
    | 'sold'
    | 'bidPlaced'
    | 'currentBid'
    | 'startingBid'
    | 'withdrawn'
    | 'premium'
    | 'unknown'
  > &
    Pick<OwnBids, 'absenteeBid' | 'leader'>,
): BrowseLotsLabel {
  // Some lots are never called before their sale ends.
  const isOver = lot.state === 'Closed' || pastSales.includes(saleState);
  if (lot.withdrawn) return { kind: 'Withdrawn' };
  if (isOver && lot.sold && isUnknown(lot, 'leader')) return { kind: 'NoLabel' };
  if (isOver && lot.leader && lot.sold) return { kind: 'Won' };
  if (isOver && lot.bidPlaced) return { kind: 'Lost' };
  if (lot.premium) return { kind: 'PremiumLot' };
  return lot.absenteeBid && isAbsenteeBidAhead(lot)
    ? { kind: 'AbsenteeBid', amount: lot.absenteeBid.absenteeBidAmount }
    : { kind: 'NoLabel' };
}

export const canDisplayBidPanelContentJs = (
  auctionState: Auction['state'],
  lot: Pick<Lot, 'state' | 'premium' | 'userIsPremiumLotWhitelisted'>,
): boolean =>
  (!lot.premium || lot.userIsPremiumLotWhitelisted) &&
  lot.state !== 'Closed' &&
  auctionState !== 'Published';

/** Whether a live sale takes no bids in advance for the session of a lot. */
export function isAdvanceAbsenteeBidTypeDisabledJS(
  sessions: Pick<Session, 'id' | 'bidTypeAvailability'>[],
  sessionId: number | undefined,
  auctionType: AuctionType,
): boolean {
  if (auctionType !== 'Live') return false;
  const session = sessions.length > 1 ? sessions.find(({ id }) => id === sessionId) : sessions[0];
  if (!session) return false;
  const { isAvailable, availabilityStatus } = session.bidTypeAvailability.advance;
  return availabilityStatus.__typename === 'Scheduled' && availabilityStatus.cutoffTime
    ? isDateAfterNow(availabilityStatus.cutoffTime)
    : !isAvailable;
}
