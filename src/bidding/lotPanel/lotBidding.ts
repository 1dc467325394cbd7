import type { Auction, Lot } from '@/api/auction';
import type { LotV2BidState, LotV2LatestBid } from '@/api/lotBid';
import {
  getLotBidState,
  isBidAheadOfYou,
  isLeftForRoom,
  LotBidStateCode,
  type LotBidStateCode as Code,
  type Standing,
} from '@/auction/bidding';
import { isUnknown } from '@/auction/unknown';
import { StringConstants } from '@/localisation/stringConstants';

/** How a lot stands: as the poll has just told it, else as the sale's own record does. */

const codes: Partial<Record<string, Code>> = {
  CurrentBid: LotBidStateCode.CurrentBid,
  Outbid: LotBidStateCode.Outbid,
  Won: LotBidStateCode.Won,
  Lost: LotBidStateCode.Lost,
  IrrevocableBid: LotBidStateCode.IrrevocableBid,
};

/** The user's standing by their latest bid; nothing where that alone doesn't tell it. */
export const getNewBidState = (latestBid: LotV2LatestBid | undefined): Code | undefined =>
  latestBid && codes[latestBid.bidState];

export type PolledBid = {
  lotV2LatestBid?: LotV2LatestBid;
  lotV2BidState?: LotV2BidState;
  /** The house has just said that the user leads. */
  isLeadTold?: boolean;
};

/**
 * The user's standing on a lot. While the sale isn't caught up with, rivals may have bid unheard: then
 * nobody shall go on reading that the bid is theirs, unless the poll says so.
 */
export function standingOn(
  lot: Lot,
  { lotV2LatestBid, isLeadTold = false }: PolledBid,
  sale: Pick<Auction, 'state' | 'absenteeBiddingEnabled'>,
  isSaleCaughtUp: boolean,
): Standing {
  const code = getNewBidState(lotV2LatestBid) ?? getLotBidState(sale, lot);
  return {
    code,
    isBidAhead: isBidAheadOfYou(lot.myLatestBid?.amount ?? 0, lot.currentBid, code),
    isLeadDoubtful: !isSaleCaughtUp && !isLeadTold,
  };
}

const amountOf = (money: { amount: string } | undefined) => Number(money?.amount) || undefined;

export function lotFacts(lot: Lot, polled: LotV2BidState | undefined) {
  const result = polled?.sold.__typename === 'ResultVisible' ? polled.sold : undefined;
  const polledBid = amountOf(polled?.currentBidV2);
  const isToldByPoll = polledBid !== undefined || polled?.numberOfBids === 0;
  return {
    /** The house couldn't tell: somebody has bid, and nobody knows how much. */
    isPriceUnknown: !isToldByPoll && isUnknown(lot, 'currentBid'),
    currentBid: polledBid ?? lot.currentBid,
    startingBid: amountOf(polled?.startingBidV2) ?? lot.startingBid,
    isClosed: polled?.isClosed || lot.state === 'Closed',
    isSold: result?.isSold || lot.sold,
    finalPrice: amountOf(result?.premiums?.finalPriceV2) ?? lot.premiums.finalPrice,
    numberOfBids: polled?.numberOfBids || lot.numberOfBids,
    reserveMet: polled?.reserveMet || lot.reserveMet,
  };
}
type LotFacts = ReturnType<typeof lotFacts>;

type Price = { facts: LotFacts; lot: Lot } & Pick<
  Auction,
  'auctionType' | 'absenteeBiddingEnabled'
>;

/** What the price of a lot is called. */
export function priceLabel({ facts, lot, auctionType, absenteeBiddingEnabled }: Price): string {
  const isLive = auctionType === 'Live';
  const hasBid = facts.currentBid || facts.isPriceUnknown;
  if (facts.isClosed) {
    if (hasBid) {
      return facts.isSold ? StringConstants.lotSold() : StringConstants.finalBid();
    }
    if (facts.isSold) return '';
    return isLive ? StringConstants.bid() : StringConstants.startingBid();
  }
  if (!isLive) return hasBid ? StringConstants.currentBid() : StringConstants.startingBid();
  if (absenteeBiddingEnabled || isLeftForRoom(lot)) return StringConstants.yourBid();
  const isOnTheBlock = lot.state === 'Opened' || lot.state === 'ConfirmSaleResult';
  return isOnTheBlock ? StringConstants.lotIsLive() : StringConstants.bid();
}

/** Whether the amount beside the label is still to be loaded. */
export function isAmountLoading(price: Price): boolean {
  const { facts, lot, auctionType, absenteeBiddingEnabled } = price;
  if (facts.isClosed) return isUnknown(lot, 'premiums.finalPrice');
  const isOwnBid = absenteeBiddingEnabled || (auctionType === 'Live' && lot.state === 'Published');
  if (isOwnBid && isUnknown(lot, 'absenteeBid')) return true;
  return facts.isPriceUnknown || (!priceAmount(price) && isUnknown(lot, 'startingBid'));
}

/** The amount that stands beside the label, if there is one to show. */
export function priceAmount({ facts, lot, absenteeBiddingEnabled }: Price): number | undefined {
  const ownBid =
    absenteeBiddingEnabled || isLeftForRoom(lot) ? lot.absenteeBid?.absenteeBidAmount : undefined;
  if (ownBid !== undefined && !facts.isSold) return ownBid;
  return (
    (facts.isClosed ? facts.finalPrice : (ownBid ?? facts.currentBid ?? facts.startingBid)) ||
    undefined
  );
}
