import type { Auction, Lot } from '@/api/auction';
import { checkIsBidCapReached, offerMaximumBids } from '@/bidding/bidFlow/maximumBids';
import { StringConstants } from '@/localisation/stringConstants';

/** What the panel of a lot's page goes by. */
export type BidOffer = {
  sale: Pick<Auction, 'state' | 'currency'> &
    Parameters<typeof offerMaximumBids>[0] &
    Parameters<typeof checkIsBidCapReached>[1];
  lot: Pick<Lot, 'bidPlaced' | 'withdrawn'> &
    Parameters<typeof offerMaximumBids>[1] &
    Parameters<typeof checkIsBidCapReached>[2];
  isWinning: boolean;
  isBidCapReached?: boolean;
  hasIrrevocableBid?: boolean;
};

/** The least that the client could choose as a maximum; 0 when no step is left. */
export const getNextQuickBid = ({ sale, lot }: Pick<BidOffer, 'sale' | 'lot'>): number =>
  offerMaximumBids(sale, lot).steps[0]?.bid ?? 0;

const salesWithBids: Auction['state'][] = ['Opened', 'Live', 'Closing'];

/** Also on lots that were never called before their sale ended. */
export const isBiddingClosed = ({ sale, lot }: Pick<BidOffer, 'sale' | 'lot'>): boolean =>
  !salesWithBids.includes(sale.state) || lot.state === 'Closed';

/** Whoever has bid and is not winning may answer at once, within their limit in the sale. */
export const canBidQuickly = ({ sale, lot, ...own }: BidOffer): boolean =>
  lot.bidPlaced &&
  !own.isWinning &&
  !isBiddingClosed({ sale, lot }) &&
  lot.state !== 'Opened' &&
  sale.state !== 'Live' &&
  !sale.absenteeBiddingEnabled &&
  !isBarred({ sale, lot, ...own }) &&
  !checkIsBidCapReached(getNextQuickBid({ sale, lot }), sale, lot);

/** Nothing can be bid on the lot, or nothing more. */
export const isBarred = ({ lot, isBidCapReached, hasIrrevocableBid }: BidOffer): boolean =>
  lot.withdrawn || Boolean(isBidCapReached || hasIrrevocableBid);

export function placeBidTitle(offer: Pick<BidOffer, 'sale' | 'lot'>): string {
  if (isBiddingClosed(offer)) return StringConstants.biddingIsClosed();
  return offer.lot.bidPlaced ? StringConstants.increaseBid() : StringConstants.placeBid();
}
