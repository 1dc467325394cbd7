import {
  getAuctionDateString,
  getAuctionDisplayDateAlgolia,
  getAuctionDisplayState,
  sortUpcomingAuctions,
  type AuctionHit,
} from './auctionDates';

const now = Date.parse('2024-06-03T12:00:00Z');
const hours = (count: number) => now / 1000 + count * 3600;

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

const hit = (
  objectID: string,
  auctionType: string,
  state: string,
  auctionDates?: AuctionHit['auctionDates'],
): AuctionHit => ({ objectID, name: objectID, auctionType, state, auctionDates });

test.each([
  ['Timed', 24, 'AcceptingBids'],
  ['Timed', 23.99, 'ClosingSoon'],
  // However long ago its end has passed.
  ['Timed', -30, 'ClosingSoon'],
  ['Timed', undefined, 'ClosingSoon'],
  ['Live', -30, 'AcceptingBids'],
])('an opened %s auction that ends in %s hours is %s', (type, end, expected) => {
  const endDate = end && hours(end) * 1000;
  expect(getAuctionDisplayState('Opened', endDate, type)).toBe(expected);
});

test('upcoming auctions go by what they count as, then by their next date', () => {
  const order = ['Live', 'Closing', 'ClosingSoon', 'AcceptingBids', 'Published', 'Closed'];
  const auctions = [
    hit('undated preview', 'Timed', 'Published'),
    hit('preview', 'Live', 'Published', { startDate: hours(90) }),
    hit('ends in three days', 'Timed', 'Opened', { endDate: hours(72) }),
    hit('begins in two days', 'Live', 'Opened', { startDate: hours(48), endDate: hours(50) }),
    hit('closes soon', 'Timed', 'Opened', { endDate: hours(5) }),
    hit('live', 'Live', 'Live', { liveBiddingDate: hours(-1) }),
    hit('paused', 'Live', 'Paused'),
  ];
  expect(sortUpcomingAuctions(auctions, order).map(({ name }) => name)).toEqual([
    'paused',
    'live',
    'closes soon',
    'begins in two days',
    'ends in three days',
    'preview',
    'undated preview',
  ]);
  expect(auctions[0]!.name).toBe('undated preview');
});

test('dates are told on the clock of the sale', () => {
  const date = getAuctionDisplayDateAlgolia(
    hit('', 'Live', 'Opened', { liveBiddingDate: 0, startDate: hours(0) }),
  );
  expect(getAuctionDateString(date, 'Asia/Hong_Kong')).toBe('3 Jun 2024 • 8:00 PM HKT');
  expect(getAuctionDateString(date, 'Europe/London', true)).toBe('3 June 2024 • 1:00 PM BST');
  expect(getAuctionDateString(date, '')).toBe('');
});
