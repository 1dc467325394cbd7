import type { Auction, BidStep, Lot } from '@/api/auction';

/** The steps that a next bid may take, the lowest first. */
export const getNextBids = <Step extends Pick<BidStep, 'bid'>>(
  startingBid: number | undefined,
  currentBid: number | undefined,
  steps: readonly Step[],
): Step[] => steps.filter(({ bid }) => (currentBid ? bid > currentBid : bid >= (startingBid ?? 0)));

/** The lowest of them; 0 when there is none. */
export const getNextBidAmount = (
  { biddingInfo }: Pick<Auction, 'biddingInfo'>,
  { startingBid, currentBid }: Pick<Lot, 'startingBid' | 'currentBid'>,
): number => getNextBids(startingBid, currentBid, biddingInfo?.inOrder ?? [])[0]?.bid ?? 0;
