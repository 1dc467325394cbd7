import type { Auction, BidStep, Lot, Parcel } from '@/api/auction';
import { getActiveLiveLot, isAllowedToBidNextBid } from '@/auction/bidding';
import { isBidUnknown, isUnknown } from '@/auction/unknown';
import { getAskedAmount, getNextBids } from './nextBids';

type Offer = {
  /** The maxima that a client may choose, the lowest first. */
  steps: BidStep[];
  /** The one that is chosen before the client has done so. */
  preselected?: BidStep;
};

type OfferedLot = Pick<Lot, 'leader' | 'absenteeBid' | 'estimates'> &
  Parameters<typeof getAskedAmount>[1];

/** What a client may bid on a lot: more than the price, and than their own bid so far. */
export function offerMaximumBids(
  sale: Pick<Auction, 'biddingInfo' | 'absenteeBiddingEnabled'>,
  lot: OfferedLot,
): Offer {
  if (isBidUnknown({}, lot)) return { steps: [] };
  const { startingBid, currentBid = 0, leader, absenteeBid, estimates } = lot;
  const highest = Math.max(currentBid, leader?.highBid ?? 0, absenteeBid?.absenteeBidAmount ?? 0);
  // The house asks nothing of who leads but to go beyond their own maximum.
  const asked = leader ? 0 : getAskedAmount(sale, lot);
  const steps = getNextBids(startingBid, highest, sale.biddingInfo?.inOrder ?? []).filter(
    ({ bid }) => bid >= asked,
  );
  // Before anybody has bid, the estimate is the best guess at what the lot will take.
  const least = sale.absenteeBiddingEnabled && !absenteeBid ? (estimates.low ?? 0) : 0;
  return { steps, preselected: steps.find(({ bid }) => bid >= least) };
}

type LotParcel = Pick<Parcel, 'canSellAdditionalCount'> | undefined;

/** How many further lots of its parcel who wins a lot may take. */
export const countFurtherLots = (parcel: LotParcel) => parcel?.canSellAdditionalCount ?? 0;
export const canBuyParcelLots = (parcel: LotParcel) => countFurtherLots(parcel) > 0;

/**
 * What the client may have to pay for the lot that is being sold. Of what is in use the house leaves it
 * out once they have an absentee bid there.
 */
function leftOutOfUse(lot: Lot): number {
  const { absenteeBid, leader, currentBid = 0 } = lot;
  if (!absenteeBid || isUnknown(lot, 'currentBid')) return 0;
  const highest = Math.max(absenteeBid.absenteeBidAmount, leader?.highBid ?? 0);
  return highest >= currentBid ? highest : 0;
}

/** Whether a bid on the lot would go beyond the client's limit in the sale. */
export function checkIsBidCapReached(
  bid: number,
  sale: Pick<Auction, 'bidCap' | 'lots'>,
  lot: Pick<Lot, 'lotId' | 'myLatestBid' | 'absenteeBid' | 'leader' | 'state' | 'unknown'>,
): boolean {
  const active = getActiveLiveLot(sale);
  const elsewhere = active && active.lotId !== lot.lotId ? leftOutOfUse(active) : 0;
  return !isAllowedToBidNextBid(bid + elsewhere, sale.bidCap, lot, lot.state === 'Opened');
}
