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
  const isHidden = (facts: Partial<Record<string, boolean>>) =>
    shouldHideBidState(
      facts.results ?? true,
      facts.sold ?? false,
      facts.hasBid ?? false,
      facts.isOpen ?? false,
      facts.absentee ?? false,
      facts.premium ?? false,
      facts.cleared ?? false,
    );
  expect(isHidden({ sold: true })).toBe(false);
  expect(isHidden({ sold: true, results: false })).toBe(true);
  expect(isHidden({ sold: true, results: false, hasBid: true })).toBe(false);
  expect(isHidden({ premium: true, isOpen: true, hasBid: true })).toBe(true);
  expect(isHidden({ premium: true, hasBid: true, cleared: true })).toBe(false);
  expect(isHidden({ absentee: true, isOpen: true })).toBe(true);
  expect(isHidden({ isOpen: true })).toBe(false);
  expect(isHidden({})).toBe(true);
});

test('a timed lot tells its bids and whether its reserve is met', () => {
  expect(getNumberOfBidsAndReserveText('Timed', 1, true, false)).toBe('(1 bid, reserve met)');
  expect(getNumberOfBidsAndReserveText('Timed', 3, false, false)).toBe('(3 bids, Reserve not met)');
  expect(getNumberOfBidsAndReserveText('Timed', 0, false, true)).toBe('(0 bids)');
  expect(getNumberOfBidsAndReserveText('Live', 3, true, false)).toBeNull();
});

test('paging skips withdrawn lots, except those that the client bid on', () => {
  const shown = { withdrawn: false, bidPlaced: false };
  const gone = { withdrawn: true, bidPlaced: false };
  expect(findNextShowableLot([shown, gone, shown], 0, 1)).toBe(2);
  expect(findNextShowableLot([gone, gone, shown], 2, -1)).toBe(-1);
  expect(findNextShowableLot([{ withdrawn: true, bidPlaced: true }, shown], 1, -1)).toBe(0);
  expect(findNextShowableLot([shown, shown], 1, 1)).toBe(-1);
});
