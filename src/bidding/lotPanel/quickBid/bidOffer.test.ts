/*
 * Checks when a quick bid is offered, how much it would be and what the button for a maximum says.
 * The cases start from one client who has bid and was outbid at 700, and name just what differs
 * from that.
 */
import { auctionWith, lotWith } from '@/auction/fixtures';
import { canBidQuickly, getNextQuickBid, placeBidTitle, type BidOffer } from './bidOffer';

type Changes = Partial<Omit<BidOffer, 'sale' | 'lot'>> & {
  sale?: Partial<BidOffer['sale']>;
  lot?: Partial<BidOffer['lot']>;
};

const bidTable = { bidIncrements: [] };

/** Of a client who was outbid. */
const offer = ({ sale, lot, ...own }: Changes = {}): BidOffer => ({
  sale: auctionWith(sale),
  lot: lotWith({ bidPlaced: true, currentBid: 700, ...lot }),
  isWinning: false,
  ...own,
});

// The rows that expect false change a single field, so that field alone is enough to take the
// slide away.
test.each<[isOffered: boolean, changes: Changes]>([
  [true, {}],
  [true, { sale: { state: 'Closing' }, lot: { state: 'Extended' } }],
  [false, { lot: { bidPlaced: false } }],
  [false, { isWinning: true }],
  [false, { lot: { state: 'Opened' } }],
  [false, { lot: { state: 'Closed' } }],
  [false, { lot: { withdrawn: true } }],
  // A lot that was never called.
  [false, { sale: { state: 'Closed' } }],
  [false, { sale: { state: 'Live' } }],
  [false, { sale: { absenteeBiddingEnabled: true } }],
  [false, { isBidCapReached: true }],
  [false, { hasIrrevocableBid: true }],
])('a quick bid is offered: %s for %j', (isOffered, changes) => {
  expect(canBidQuickly(offer(changes))).toBe(isOffered);
});

// The limit may be used up exactly: 200 + 800 = 1000 still fits into 1000, but not into 999.
test.each([
  [1000, true],
  [999, false],
])('with 200 in use of a limit of %s, a next bid of 800 is offered: %s', (amount, isOffered) => {
  const bidCap = { __typename: 'BidCap', amount, amountInUse: 200, isCapReached: false };
  const biddingInfo = { inOrder: [{ bid: 800 }], bidTable } as never;
  expect(canBidQuickly(offer({ sale: { bidCap, biddingInfo } }))).toBe(isOffered);
});

test('the next quick bid outdoes the price, or the client’s own bid below the reserve', () => {
  const step = (bid: number) => ({ bid }) as never;
  // The next bid is the first step above what has to be outdone, so a price of 600 leads to 700.
  const biddingInfo = { inOrder: [500, 600, 700, 800].map(step), bidTable } as never;
  const next = (lot: Changes['lot']) => getNextQuickBid(offer({ sale: { biddingInfo }, lot }));
  expect(next({ currentBid: 600 })).toBe(700);
  // The client's own 700 counts here, not the price of 500: a bid of 600 or 700 would add nothing
  // to it.
  const leader = { __typename: 'LotLeader', highBid: 700 } as const;
  expect(next({ currentBid: 500, leader })).toBe(800);
  // The poll has told a rival's bid, and the sale still the client's lead.
  expect(next({ currentBid: 700, leader: { ...leader, highBid: 600 } })).toBe(800);
  // The price has reached the last step, so nothing is left to offer.
  expect(next({ currentBid: 800 })).toBe(0);
});

// Either the lot or the sale can close the bidding, and that goes before whether the client has
// bid.
test.each<[title: string, changes: Changes]>([
  ['increase your bid', {}],
  ['Place bid', { lot: { bidPlaced: false } }],
  ['Bidding is closed', { lot: { state: 'Closed' } }],
  ['Bidding is closed', { sale: { state: 'Published' } }],
])('the button reads "%s" for %j', (title, changes) => {
  expect(placeBidTitle(offer(changes))).toBe(title);
});
