import type { Auction, Lot } from '@/api/auction';
import { pastSales } from '@/auction/bidding';
import { checkIsBidCapReached, offerMaximumBids } from '@/bidding/bidRoad/maximumBids';
import { StringConstants } from '@/localisation/stringConstants';

/** What the panel of a lot's page goes by. */
export type BidOffer = {
  sale: Pick<Auction, 'state' | 'absenteeBiddingEnabled' | 'currency' | 'biddingInfo' | 'bidCap'>;
  lot: Pick<Lot, 'state' | 'bidPlaced' | 'withdrawn' | 'myLatestBid'> &
    Parameters<typeof offerMaximumBids>[1];
  isWinning: boolean;
  isBidCapReached?: boolean;
  hasIrrevocableBid?: boolean;
};

/** The least that the client could choose as a maximum; 0 when no step is left. */
export const getNextQuickBid = ({ sale, lot }: Pick<BidOffer, 'sale' | 'lot'>): number =>
  offerMaximumBids(sale, lot).steps[0]?.bid ?? 0;

/** Whoever has bid and is not winning may answer at once, within their limit in the sale. */
export const canBidQuickly = ({ sale, lot, ...own }: BidOffer): boolean =>
  lot.bidPlaced &&
  !own.isWinning &&
  lot.state !== 'Closed' &&
  lot.state !== 'Opened' &&
  sale.state !== 'Live' &&
  !pastSales.includes(sale.state) &&
  !sale.absenteeBiddingEnabled &&
  !isBarred({ sale, lot, ...own }) &&
  !checkIsBidCapReached(getNextQuickBid({ sale, lot }), sale, lot);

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
