import type { Auction, BidStep, Lot } from '@/api/auction';
import type { DateInput } from '@/core/dates';
import { houseNow } from '@/core/houseTime';
import { formatAmount } from '@/core/utilities';
import type { AuctionType } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';

/** Small rules of lot pages, lot cells and pickers. */

export const isLotClosed = (lotState: Lot['state']): boolean => lotState === 'Closed';
export const isLotExtended = (lotState: Lot['state']): boolean => lotState === 'Extended';

const openSales: Auction['state'][] = ['Opened', 'Closing'];
const openLots: Lot['state'][] = ['Opened', 'Extended', 'Published'];

/** Whether bids are taken outside the sale room. */
export const isAcceptingBids = (auctionState: Auction['state'], lotState: Lot['state']): boolean =>
  openSales.includes(auctionState) && openLots.includes(lotState);

const minute = 60_000;

/** The milliseconds left; 0 once the time has passed, and without one. */
export const getClosingTimeDuration = (closingTime: DateInput, now = houseNow()): number =>
  closingTime ? Math.max(0, new Date(closingTime).getTime() - now) || 0 : 0;

export function isLotInClosingState(closingTime: DateInput, now = houseNow()): boolean {
  const duration = getClosingTimeDuration(closingTime, now);
  return duration > 0 && duration < minute;
}

type Leader = { highBid: number };

export const getHighBid = (leader?: Leader): number | null => leader?.highBid ?? null;
export const isLeading = (leader?: Leader): boolean => Boolean(leader?.highBid);

/** What a client who lost a lot sees is the client's own last bid. */
export const getBidAmount = (
  lotState: Lot['state'],
  isWinning: boolean,
  currentBid: number | undefined,
  latestBid?: { amount: number },
): number | undefined => (isLotClosed(lotState) && !isWinning && latestBid?.amount) || currentBid;

/** Whether the price of a lot is kept from the client; a poll may tell of their bid first. */
export function shouldHideBidState(
  sale: Pick<Auction, 'state' | 'showSalesResult' | 'absenteeBiddingEnabled'>,
  lot: Pick<Lot, 'state' | 'sold' | 'premium' | 'userIsPremiumLotWhitelisted'>,
  hasBid: boolean,
): boolean {
  if (lot.sold) return !sale.showSalesResult && !hasBid;
  if (lot.premium) return !(hasBid && lot.userIsPremiumLotWhitelisted);
  return !hasBid && (sale.absenteeBiddingEnabled || !isAcceptingBids(sale.state, lot.state));
}

/** The word that follows a number of bids. */
export const bidOrBids = (count: number): string =>
  count === 1 ? StringConstants.bid() : StringConstants.bids();

/** As "(3 bids, Reserve not met)"; the live room has no such note. */
export function getNumberOfBidsAndReserveText(
  auctionType: AuctionType,
  { numberOfBids, reserveMet }: Pick<Lot, 'numberOfBids' | 'reserveMet'>,
  noReserve: boolean,
): string | null {
  if (auctionType === 'Live') return null;
  const bids = `${numberOfBids} ${bidOrBids(numberOfBids).toLowerCase()}`;
  if (noReserve) return `(${bids})`;
  const reserve = reserveMet ? StringConstants.reserveMet() : StringConstants.reserveNotMet();
  return `(${bids}, ${reserve})`;
}

export const bidIncrementPickerItems = (steps: Pick<BidStep, 'bid'>[], currency: string) =>
  steps.map(({ bid }) => ({ value: bid, label: `${formatAmount(bid)} ${currency}` }));

export const accountIdPickerItems = (accountIds: string[]) =>
  accountIds.map((id) => ({ value: id, label: id }));

const isShowable = ({ withdrawn, bidPlaced }: Pick<Lot, 'withdrawn' | 'bidPlaced'>) =>
  !withdrawn || bidPlaced;

/** The nearest lot in the direction of the step that can be shown; -1 when there is none. */
export function findNextShowableLot(
  lots: Pick<Lot, 'withdrawn' | 'bidPlaced'>[],
  startIndex: number,
  step: number,
): number {
  const from = Math.min(Math.max(startIndex + step, 0), lots.length - 1);
  const found =
    step > 0
      ? lots.findIndex((lot, index) => index >= from && isShowable(lot))
      : lots.findLastIndex((lot, index) => index <= from && isShowable(lot));
  return found === startIndex ? -1 : found;
}

export const isAppEnteringFromBackground = (previous: string, next?: string): boolean =>
  next === 'active' && (previous === 'background' || previous === 'inactive');
