import type { Auction, Lot } from '@/api/auction';
import { lotWith } from '@/auction/fixtures';
import { saleWith } from './fixture';
import { chooseBar, getRoomView, isBarCovered, isLiveOnlineBiddingAvailable } from './roomFacts';

const leader = { __typename: 'LotLeader', highBid: 5 } as const;
const sessions = [
  { id: 0, state: 'Open' },
  { id: 1, state: 'PreOpen' },
] as Auction['sessions'];
const closedOnline = { online: { isAvailable: false } } as Auction['bidTypeAvailability'];
const live = lotWith({ lotId: 'live', state: 'Opened', sessionId: 0 });
const premium = { ...live, premium: true };

type Case = [
  bar: ReturnType<typeof chooseBar>,
  shown: Partial<Lot>,
  sale?: Partial<Auction>,
  isVisitor?: boolean,
];

it.each<Case>([
  [undefined, { state: 'Closed', withdrawn: true, bidPlaced: true }],
  ['WonThisLotLabel', { state: 'Closed', leader, sold: true, bidPlaced: true }],
  ['LostThisLotLabel', { state: 'Closed', leader, sold: false, bidPlaced: true }],
  [undefined, { state: 'Closed' }],
  ['ConfirmingResultsLabel', { state: 'ConfirmSaleResult' }],
  ['accountButton', {}, { enrollmentStatus: undefined }],
  ['accountButton', {}, { enrollmentStatus: undefined }, true],
  ['loading', {}, { enrollmentStatus: undefined, unknown: ['enrollmentStatus'] }],
  ['loading', { state: 'Closed', sold: true, bidPlaced: true, unknown: ['leader'] }],
  [undefined, live, {}, true],
  ['advanceBid', { sessionId: 1 }],
  [undefined, { sessionId: 1, withdrawn: true }],
  [undefined, {}, { lots: [] }],
  [undefined, live, { bidTypeAvailability: closedOnline }],
  ['PremiumLotLabel', live, { lots: [premium] }],
  ['liveBid', live, { lots: [{ ...premium, userIsPremiumLotWhitelisted: true }] }],
  [undefined, {}],
  [undefined, { ...live, withdrawn: true }],
  ['liveBid', live],
  ['liveBid', live, { enrollmentStatus: 'Pending' }],
])('puts %s at the foot of the room for %j', (bar, shown, sale = {}, isVisitor = false) => {
  const auction = saleWith({ sessions, lots: [live], ...sale });
  expect(chooseBar(auction, lotWith(shown), !isVisitor)).toBe(bar);
});

it('leads to the lot that is being sold, unless it was withdrawn meanwhile', () => {
  const isShown = (lot: Lot) =>
    getRoomView({ auction: saleWith({ lots: [lot] }), lot: lotWith() }, true).hasCard;
  expect([live, { ...live, withdrawn: true }].map(isShown)).toEqual([true, false]);
});

it('blames missing online bids on the session under way alone', () => {
  const auction = saleWith({ sessions, bidTypeAvailability: closedOnline });
  expect(isLiveOnlineBiddingAvailable(auction, lotWith({ sessionId: 0 }))).toBe(false);
  expect(isLiveOnlineBiddingAvailable(auction, lotWith({ sessionId: 1 }))).toBe(true);
  expect(isLiveOnlineBiddingAvailable({ ...auction, sessions: [] }, lotWith())).toBe(false);
});

const absenteeBid = { __typename: 'AbsenteeBid', absenteeBidAmount: 900 } as const;

it.each<[isCovered: boolean, lot: Partial<Lot>, isConnected?: boolean, isCaughtUp?: boolean]>([
  [true, {}, false],
  [false, {}],
  [true, { leader }],
  [false, { leader }, true, true],
  [true, { effectOnUser: 'CurrentBidWithYou' }],
  [true, { absenteeBid, currentBid: 800 }],
  [false, { absenteeBid, currentBid: 1000 }],
  [true, { state: 'Closed', sold: true, leader }],
])(
  'after a gap the bar is covered: %s, with %j',
  (isCovered, facts, subscriptionConnected = true, isCaughtUp = false) => {
    const lot = { ...live, ...facts };
    const state = { auction: saleWith({ lots: [lot] }), lotId: lot.lotId, feed: [] };
    const line = { subscriptionConnected, isCaughtUp, hasSubscriptionError: false };
    expect(isBarCovered({ ...state, ...line })).toBe(isCovered);
  },
);
