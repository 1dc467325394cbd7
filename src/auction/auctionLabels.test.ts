/*
 * Checks the wording of sale labels against fixed tables: tags by type and state, bidding times by
 * state, the line of date and place, and the sale total. The zone is fixed, so that the expected
 * clock times hold on any machine.
 */
import type { Auction } from '@/api/auction';
import {
  getAuctionBiddingTimeState,
  getAuctionLocationDateString,
  getAuctionLocationDateStringWithoutTimeZone,
  getAuctionStateTag,
  getLiveAuctionBiddingTimeState,
  getSaleTotal,
} from './auctionLabels';

jest.mock('@/core/dates', () => ({
  ...jest.requireActual('@/core/dates'),
  // London changes its clocks, so the March date reads GMT and the July one BST, an hour ahead of
  // UTC.
  getTimeZone: () => 'Europe/London',
}));

const hours = (count: number) => new Date(Date.now() + count * 3_600_000);

type Tag = [Auction['auctionType'] | undefined, Auction['state'], number, string, string];

// Columns are type, state, hours left, label and colour. 23 and 25 stand on either side of the
// one-day limit, and -2 shows that a closing time already past still counts as soon.
test.each<Tag>([
  ['Timed', 'Opened', 23, 'CLOSING SOON', 'SquashYellow'],
  ['Timed', 'Opened', 25, 'ACCEPTING BIDS', 'PeaGreen'],
  ['Timed', 'Opened', -2, 'CLOSING SOON', 'SquashYellow'],
  ['Timed', 'Closing', 1, 'LOTS ARE CLOSING', 'RustyRed'],
  ['Timed', 'Published', 99, 'PREVIEW SALE', 'Black'],
  ['Live', 'Live', 1, 'LIVE', 'StrawberryTwo'],
  ['Live', 'Opened', 1, 'ACCEPTING BIDS', 'PeaGreen'],
  ['Live', 'Closing', 1, '', 'Transparent'],
  [undefined, 'Live', 1, 'LIVE', 'StrawberryTwo'],
  [undefined, 'Opened', 1, '', 'Transparent'],
])('a %s sale that is %s is tagged, %#', (type, state, left, label, tagColor) => {
  expect(getAuctionStateTag(type, state, hours(left))).toEqual({ label, tagColor });
});

/**
 * The empty close makes a closed sale fall back to its end: 14:05 UTC is told as 3:05 PM BST.
 */
const dates = {
  open: '2026-03-01T10:00:00Z',
  close: '',
  end: '2026-07-05T14:05:00Z',
  liveBidding: '2026-07-04T09:00:00Z',
};

type BiddingTime = [typeof getAuctionBiddingTimeState, Auction['state'], string, string];

test.each<BiddingTime>([
  [getAuctionBiddingTimeState, 'Published', 'ONLINE BIDDING OPENS', '01 MAR 2026 | 10:00 AM GMT'],
  [getAuctionBiddingTimeState, 'Closed', 'ONLINE BIDDING CLOSED', '05 JUL 2026 | 3:05 PM BST'],
  [getAuctionBiddingTimeState, 'Paused', '', ''],
  [getLiveAuctionBiddingTimeState, 'Opened', 'LIVE AUCTION BEGINS', '04 JUL 2026 | 10:00 AM BST'],
  [getLiveAuctionBiddingTimeState, 'Live', 'LIVE AUCTION HAPPENING NOW', ''],
])('the bidding time of a sale, %#', (tell, state, label, timeStamp) => {
  expect(tell(dates, state)).toEqual({ label, timeStamp });
  // Without dates there must be no time stamp, whichever state is asked for.
  expect(tell({}, state).timeStamp).toBe('');
});

test('date and place in one line', () => {
  const { open, end } = dates;
  const line = getAuctionLocationDateString;
  expect(line('London', open, undefined, end)).toBe('01 MAR - 05 JUL | 10:00 AM GMT | LONDON');
  // The long form adds the year, and a missing place leaves no trailing separator.
  expect(line(undefined, open, undefined, undefined, false)).toBe('01 MAR 2026 | 10:00 AM GMT');
  expect(line('London', undefined, end, undefined)).toBe('05 JUL | 3:05 PM BST | LONDON');
  expect(line(undefined, undefined, end, undefined)).toBe('');
  // In UTC this is already 04:30 on the 13th, yet the day written in the text, the 12th, has to
  // stay.
  const late = '2026-12-12T23:30:00-05:00';
  expect(getAuctionLocationDateStringWithoutTimeZone(late, 'Paris')).toBe('12 DEC 2026 | PARIS');
  expect(getAuctionLocationDateStringWithoutTimeZone(undefined, 'Paris')).toBe('PARIS');
});

test('a total that the house words itself comes first', () => {
  expect(getSaleTotal('12 million', { totalPrice: 1 }, 'GBP')).toBe('12 million');
  expect(getSaleTotal(undefined, { totalPrice: 1_234_567 }, 'GBP')).toBe('1,234,567 GBP');
  expect(getSaleTotal(undefined, undefined, 'GBP')).toBeUndefined();
});
