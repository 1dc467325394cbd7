/*
 * Checks two things: which maxima offerMaximumBids lets a client choose and which it preselects,
 * and when checkIsBidCapReached finds the client's limit exceeded. The rows share one ladder of
 * steps from 500 to 900, and each changes only the facts of the lot or sale that matter to it.
 */
import type { Auction, Lot } from '@/api/auction';
import { auctionWith, lotWith } from '@/auction/fixtures';
import { checkIsBidCapReached, offerMaximumBids } from './maximumBids';

const stepOf = (bid: number) => ({
  __typename: 'BidStep',
  bid,
  premiums: { __typename: 'Premiums' },
});
const biddingInfo = {
  __typename: 'BiddingInfo',
  inOrder: [500, 600, 700, 800, 900].map(stepOf),
  bidTable: { __typename: 'BidTable', hasBuyersPremium: true, bidIncrements: [] },
} satisfies Auction['biddingInfo'];

const absentee = { absenteeBid: { __typename: 'AbsenteeBid', absenteeBidAmount: 700 } };
const leader = { leader: { __typename: 'LotLeader', highBid: 800 } };
const estimates = (low: number) => ({
  estimates: { __typename: 'Estimates', low, uponRequestOnly: false },
});

/**
 * The same ladder as in biddingInfo, so the two have to be changed together.
 */
const all = [500, 600, 700, 800, 900];
const absenteeSale = { absenteeBiddingEnabled: true };

// An amount between two steps leads to the next one up: an ask of 640 makes 700 the lowest offer.
// The estimate only moves the preselection, so 650 preselects 700 while 500 and 600 stay on offer,
// and 5000 preselects nothing.
test.each<[what: string, lot: Partial<Lot>, offer: object, sale?: Partial<Auction>]>([
  ['from the starting bid on', { startingBid: 600 }, { steps: all.slice(1), preselected: 600 }],
  ['above the price', { currentBid: 600 }, { steps: [700, 800, 900], preselected: 700 }],
  ['above the own maximum', { currentBid: 600, ...leader }, { steps: [900], preselected: 900 }],
  ['what the house asks', { customBidAsk: 640 }, { steps: [700, 800, 900], preselected: 700 }],
  [
    'more than their maximum, whatever is asked of others',
    { currentBid: 500, customBidAsk: 900, leader: { ...leader.leader, highBid: 700 } },
    { steps: [800, 900], preselected: 800 },
  ],
  ['above the own absentee bid', absentee, { steps: [800, 900], preselected: 800 }],
  [
    'above what has passed it',
    { ...absentee, currentBid: 800 },
    { steps: [900], preselected: 900 },
  ],
  ['nothing above the last step', { currentBid: 900 }, { steps: [] }],
  [
    'first what reaches the estimate',
    estimates(650),
    { steps: all, preselected: 700 },
    absenteeSale,
  ],
  ['no choice beyond the last step', estimates(5000), { steps: all }, absenteeSale],
])('a client is offered %s', (_, lot, offer, sale = {}) => {
  const { steps, preselected } = offerMaximumBids(
    auctionWith({ biddingInfo, ...sale }),
    lotWith(lot),
  );
  // toEqual disregards undefined properties, so rows without a preselected amount match when none
  // was found.
  expect({ steps: steps.map(({ bid }) => bid), preselected: preselected?.bid }).toEqual(offer);
});

// Of a limit of 1000, 700 is in use. A bid of 800 fits only while the client's 700 on this same
// lot can give way to it, which ends when the lot is opened.
test('an absentee bid makes room for a higher one until the lot is being sold', () => {
  const bidCap = { __typename: 'BidCap', amount: 1000, amountInUse: 700, isCapReached: false };
  const isReached = (lot: Partial<Lot>) =>
    checkIsBidCapReached(800, auctionWith({ state: 'Live', bidCap }), lotWith(lot));
  expect(isReached({ ...absentee, state: 'Published' })).toBe(false);
  expect(isReached({ ...absentee, state: 'Opened' })).toBe(true);
  expect(isReached({ state: 'Published' })).toBe(true);
});

// The bid is 400 on another lot. An absentee bid of 700 on the block brings it to 1100, over the
// limit of 1000; a price of 750 has passed that bid, so nothing is added. Leading at 800 counts
// again and makes 1200.
test.each<[isReached: boolean, onBlock: Partial<Lot>]>([
  [true, absentee],
  [false, { ...absentee, currentBid: 750 }],
  [true, { ...absentee, ...leader, currentBid: 750 }],
  [false, { ...absentee, withdrawn: true }],
  [false, { ...absentee, unknown: ['currentBid'] }],
  // The house has counted it.
  [false, leader],
])(
  'elsewhere the limit is reached: %s, with %j on the lot that is being sold',
  (isReached, lot) => {
    const bidCap = { __typename: 'BidCap', amount: 1000, amountInUse: 0, isCapReached: false };
    // The first lot needs an id of its own, as the sum is only added for a lot other than the one
    // bid on.
    const lots = [lotWith({ lotId: 'on the block', state: 'Opened', ...lot }), lotWith()];
    expect(checkIsBidCapReached(400, auctionWith({ bidCap, lots }), lots[1]!)).toBe(isReached);
  },
);
