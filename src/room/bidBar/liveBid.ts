import type { Auction, Lot } from '@/api/auction';
import { getNextIncrement, isAbsenteeBidAhead, isAllowedToBidNextBid } from '@/auction/bidding';
import { isBidUnknown, isUnknown } from '@/auction/unknown';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import type { SaleLot } from '../saleLot';
import { amountText } from './BidOffer';

/** What the bars of the room offer and say, as functions of the lot. */

const texts = textsOf('AuctionRoomPlaceBidButtonContainer');

type Sale = Pick<Auction, 'biddingInfo' | 'bidCap'>;

/** The amount that a next bid must have; nothing when the sale has no step for it. */
export const getNextBid = ({ biddingInfo }: Pick<Sale, 'biddingInfo'>, lot: Lot) =>
  getNextIncrement(biddingInfo?.bidTable.bidIncrements ?? [], lot);

/** What the live bar offers: the bid that the user holds, else the next one. */
export function calculateBidAmount(sale: Pick<Sale, 'biddingInfo'>, lot: Lot) {
  // Nobody is to bid against themselves.
  if (isUnknown(lot, 'leader', 'absenteeBid')) return undefined;
  return lot.leader && lot.currentBid !== undefined ? lot.currentBid : getNextBid(sale, lot);
}

/** The amount beside a bar's button. */
export const offerText = ({ auction, lot }: SaleLot, amount: number | undefined): string =>
  amount === undefined && isBidUnknown(auction, lot)
    ? StringConstants.loading()
    : amountText(amount, auction.currency ?? '');

/** Whether the user's absentee bid still stands above the bidding. */
export const checkIfAbsenteeBid = (
  lot: Pick<Lot, 'state'> & Parameters<typeof isAbsenteeBidAhead>[0],
): boolean => lot.state !== 'Closed' && isAbsenteeBidAhead(lot);

/** Whether the next bid would go beyond the user's limit in the sale. */
export function isBidCapReached(sale: Sale, lot: Lot): boolean {
  const amount = calculateBidAmount(sale, lot) ?? 0;
  return !isAllowedToBidNextBid(amount, sale.bidCap, lot, true);
}

export function getButtonSideMessageAndAmount(
  lot: Pick<Lot, 'absenteeBid' | 'currentBid' | 'startingBid' | 'state' | 'leader' | 'unknown'>,
  bidAmount: number | undefined,
  /** The price is the user's. Below the reserve nobody leads the lot all the same. */
  isWithYou: boolean,
): [message: string, amount: number | undefined] {
  const { absenteeBid, leader } = lot;
  if (checkIfAbsenteeBid(lot)) {
    return [texts.yourAbsenteeBid_string(), absenteeBid?.absenteeBidAmount];
  }
  if (leader && leader.highBid !== bidAmount) {
    return [texts.yourMaximumBid_string(), leader.highBid];
  }
  if (leader || isWithYou) return [texts.haveBidFor_string(), bidAmount];
  return [isUnknown(lot, 'leader', 'absenteeBid') ? '' : texts.placeBidFor_string(), bidAmount];
}
