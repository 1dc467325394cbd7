import type { Auction, Lot } from '@/api/auction';
import { getNextBids } from '@/bidding/bidRoad/nextBids';
import { StringConstants } from '@/localisation/stringConstants';
import { isLeading } from '@/utils';

/** What the panel of a lot's page goes by. */
export type BidOffer = {
  sale: Pick<Auction, 'state' | 'absenteeBiddingEnabled' | 'currency' | 'biddingInfo'>;
  lot: Pick<Lot, 'state' | 'bidPlaced' | 'withdrawn' | 'leader' | 'currentBid' | 'startingBid'>;
  isWinning: boolean;
  isBidCapReached?: boolean;
  hasIrrevocableBid?: boolean;
};

/** The next step above what the client holds, or above the price; 0 when none is left. */
export function getNextQuickBid({ sale, lot }: Pick<BidOffer, 'sale' | 'lot'>): number {
  const base = isLeading(lot.leader) ? lot.leader?.highBid : lot.currentBid;
  return getNextBids(lot.startingBid, base, sale.biddingInfo?.inOrder ?? [])[0]?.bid ?? 0;
}

/** Whoever has bid and is not winning may answer at once. */
export const canBidQuickly = ({ sale, lot, ...own }: BidOffer): boolean =>
  lot.bidPlaced &&
  !own.isWinning &&
  lot.state !== 'Closed' &&
  lot.state !== 'Opened' &&
  sale.state !== 'Live' &&
  !sale.absenteeBiddingEnabled &&
  !isBarred({ sale, lot, ...own });

/** Nothing can be bid on the lot, or nothing more. */
export const isBarred = ({ lot, isBidCapReached, hasIrrevocableBid }: BidOffer): boolean =>
  lot.withdrawn || Boolean(isBidCapReached || hasIrrevocableBid);

const salesWithBids: Auction['state'][] = ['Opened', 'Live', 'Closing'];

export function placeBidTitle({ sale, lot }: Pick<BidOffer, 'sale' | 'lot'>): string {
  if (!salesWithBids.includes(sale.state) || lot.state === 'Closed') {
    return StringConstants.biddingIsClosed();
  }
  return lot.bidPlaced ? StringConstants.increaseBid() : StringConstants.placeBid();
}
