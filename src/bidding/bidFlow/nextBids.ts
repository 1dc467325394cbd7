import type { Auction, BidStep } from '@/api/auction';
import { getNextIncrement } from '@/auction/bidding';
import { isBidUnknown } from '@/auction/unknown';

/** The steps that a next bid may take, the lowest first. */
export const getNextBids = <Step extends Pick<BidStep, 'bid'>>(
  startingBid: number | undefined,
  currentBid: number | undefined,
  steps: readonly Step[],
): Step[] => steps.filter(({ bid }) => (currentBid ? bid > currentBid : bid >= (startingBid ?? 0)));

type PricedLot = Parameters<typeof getNextIncrement>[1];

/** What the house asks for, which may lie beyond the next step or between two of them. */
export const getAskedAmount = ({ biddingInfo }: Pick<Auction, 'biddingInfo'>, lot: PricedLot) =>
  getNextIncrement(biddingInfo?.bidTable.bidIncrements ?? [], lot) ?? 0;

/** The lowest step that the house would take; 0 when there is none. */
export function getNextBidAmount(sale: Pick<Auction, 'biddingInfo'>, lot: PricedLot): number {
  if (isBidUnknown({}, lot)) return 0;
  const asked = getAskedAmount(sale, lot);
  const steps = getNextBids(lot.startingBid, lot.currentBid, sale.biddingInfo?.inOrder ?? []);
  return steps.find(({ bid }) => bid >= asked)?.bid ?? 0;
}
