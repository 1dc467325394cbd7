import type { Auction, Lot } from '@/api/auction';
import { auctionWith, lotWith } from './fixtures';
import {
  findNextShowableLot,
  getNumberOfBidsAndReserveText,
  isLotInClosingState,
  shouldHideBidState,
} from './lotHelpers';

const now = Date.parse('2026-05-01T12:00:00Z');

test('a lot is about to close in its last minute only', () => {
  expect(isLotInClosingState('2026-05-01T12:00:30Z', now)).toBe(true);
  expect(isLotInClosingState('2026-05-01T12:01:00Z', now)).toBe(false);
  expect(isLotInClosingState('2026-05-01T11:59:59Z', now)).toBe(false);
  expect(isLotInClosingState(undefined, now)).toBe(false);
});

test('the bid state is hidden from those whom it does not concern', () => {
  const isHidden = (lot: Partial<Lot>, sale: Partial<Auction> = {}, hasBid = false) =>
    shouldHideBidState(auctionWith(sale), lotWith(lot), hasBid);
  expect(isHidden({ sold: true })).toBe(false);
  expect(isHidden({ sold: true }, { showSalesResult: false })).toBe(true);
  expect(isHidden({ sold: true }, { showSalesResult: false }, true)).toBe(false);
  expect(isHidden({ premium: true }, {}, true)).toBe(true);
  expect(isHidden({ premium: true, userIsPremiumLotWhitelisted: true }, {}, true)).toBe(false);
  expect(isHidden({}, { absenteeBiddingEnabled: true })).toBe(true);
  expect(isHidden({})).toBe(false);
  expect(isHidden({}, { state: 'Published' })).toBe(true);
  expect(isHidden({ state: 'Closed' })).toBe(true);
});

test('a timed lot tells its bids and whether its reserve is met', () => {
  const note = (numberOfBids: number, reserveMet: boolean, noReserve = false) =>
    getNumberOfBidsAndReserveText('Timed', { numberOfBids, reserveMet }, noReserve);
  expect(note(1, true)).toBe('(1 bid, reserve met)');
  expect(note(3, false)).toBe('(3 bids, Reserve not met)');
  expect(note(0, false, true)).toBe('(0 bids)');
  expect(getNumberOfBidsAndReserveText('Live', lotWith(), false)).toBeNull();
});

test('paging skips withdrawn lots, except those that the client bid on', () => {
  const shown = { withdrawn: false, bidPlaced: false };
  const gone = { withdrawn: true, bidPlaced: false };
  expect(findNextShowableLot([shown, gone, shown], 0, 1)).toBe(2);
  expect(findNextShowableLot([gone, gone, shown], 2, -1)).toBe(-1);
  expect(findNextShowableLot([{ withdrawn: true, bidPlaced: true }, shown], 1, -1)).toBe(0);
  expect(findNextShowableLot([shown, shown], 1, 1)).toBe(-1);
});
