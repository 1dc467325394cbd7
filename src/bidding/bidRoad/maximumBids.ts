import type { Auction, BidStep, Lot, Parcel } from '@/api/auction';
import { isAllowedToBidNextBid } from '@/auction/bidding';
import { getNextBids } from './nextBids';

type Offer = {
  /** The maxima that a client may choose, the lowest first. */
  steps: BidStep[];
  /** The one that is chosen before the client has done so. */
  preselected?: BidStep;
};

/** What a client may bid on a lot: more than the price, and than their own bid so far. */
export function offerMaximumBids(
  { biddingInfo, absenteeBiddingEnabled }: Pick<Auction, 'biddingInfo' | 'absenteeBiddingEnabled'>,
  {
    startingBid,
    currentBid = 0,
    leader,
    absenteeBid,
    estimates,
  }: Pick<Lot, 'startingBid' | 'currentBid' | 'leader' | 'absenteeBid' | 'estimates'>,
): Offer {
  const highest = Math.max(currentBid, leader?.highBid ?? 0, absenteeBid?.absenteeBidAmount ?? 0);
  const steps = getNextBids(startingBid, highest, biddingInfo?.inOrder ?? []);
  // Before anybody has bid, the estimate is the best guess at what the lot will take.
  const least = absenteeBiddingEnabled && !absenteeBid ? (estimates.low ?? 0) : 0;
  return { steps, preselected: steps.find(({ bid }) => bid >= least) };
}

/** Whether who wins a lot may take further ones of its parcel. */
export const canBuyParcelLots = (parcel: Pick<Parcel, 'canSellAdditionalCount'> | undefined) =>
  (parcel?.canSellAdditionalCount ?? 0) > 0;

/** Whether a bid on the lot would go beyond the client's limit in the sale. */
export const checkIsBidCapReached = (
  bid: number,
  { bidCap, state }: Pick<Auction, 'bidCap' | 'state'>,
  lot: Pick<Lot, 'myLatestBid' | 'absenteeBid' | 'leader'>,
): boolean => !isAllowedToBidNextBid(bid, bidCap, lot, state === 'Live');
