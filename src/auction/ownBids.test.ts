import { renderHook } from '@testing-library/react-native';
import type { Auction, Lot } from '@/api/auction';
import { signedOut } from '@/session/events';
import { auctionWith, lotWith } from './fixtures';
import { learnFromSale, learnOwnBids, useOwnBid, type OwnBid } from './ownBids';

const known = () => renderHook(() => useOwnBid('lot')).result.current;

const leader = { __typename: 'LotLeader', highBid: 900 };
const absenteeBid = { __typename: 'AbsenteeBid', absenteeBidAmount: 900 };
const bids = [
  {
    __typename: 'UserBids',
    lot: { __typename: 'Lot', lotId: 'lot', auctionId: 'sale' },
    bidWithYou: true,
  },
];

const hear = (lot: Partial<Lot>, at: number, sale: Partial<Auction> = {}) =>
  learnFromSale(auctionWith({ bids, lots: [lotWith({ bidPlaced: true, ...lot })], ...sale }), at);

beforeEach(() => void signedOut.emit());

test('what was asked for last counts, whichever answer comes first, and for this client alone', () => {
  learnOwnBids([['lot', { bidState: 'CurrentBid', amount: 900, currentBid: 500 }]], 1);
  hear({ currentBid: 950 }, 3);
  learnOwnBids([['lot', { bidState: 'CurrentBid', amount: 900, currentBid: 500 }]], 2);
  expect(known()).toMatchObject({ bidState: 'Outbid', amount: 900, currentBid: 950 });
  // Home tells no amounts, which go with the lead that they belong to.
  learnOwnBids([['lot', { bidState: 'Outbid' }]], 4);
  expect(known()).toMatchObject({ currentBid: 950 });
  learnOwnBids([['lot', { bidState: 'CurrentBid' }]], 5);
  const withdrawnState = { state: 'NotAffected' };
  expect(known()).toEqual({ bidState: 'CurrentBid', withdrawnState });
  void signedOut.emit();
  expect(known()).toBeUndefined();
});

const live = { auctionType: 'Live', state: 'Live' } as const;

test.each<[string | undefined, Partial<Lot>, Partial<Auction>]>([
  ['CurrentBid', { leader, reserveMet: true }, {}],
  ['ReserveNotMet', { leader }, {}],
  ['BidAheadOfYou', { currentBid: 500, myLatestBid: { amount: 500 } as Lot['myLatestBid'] }, {}],
  ['Won', { leader, state: 'Closed', sold: true }, {}],
  ['Lost', { state: 'Closed', sold: true }, {}],
  [undefined, { state: 'MissingLeader' }, live],
  // The auctioneer bids on for the client, whom no event calls the leader.
  ['Absentee', { state: 'Opened', absenteeBid }, live],
  [undefined, { state: 'Opened', unknown: ['absenteeBid'] }, live],
  [undefined, { unknown: ['leader'] }, {}],
])('a sale tells of a bid as the lists do: %s', (bidState, lot, sale) => {
  hear(lot, 1, sale);
  expect(known()?.bidState).toBe(bidState);
});

test('while a lot has no leader nobody is said to lead, until the sale or the hammer says so', () => {
  const ask = (bidState: string, at: number, bidding: OwnBid = {}) =>
    learnOwnBids([['lot', { bidState, ...bidding }]], at);
  hear({ leader, state: 'MissingLeader', currentBid: 500, numberOfBids: 2 }, 1, live);
  ask('CurrentBid', 2);
  ask('CurrentBid', 2, { currentBid: 500, numberOfBids: 2 });
  expect(known()?.bidState).toBeUndefined();
  // Whoever has left the room hears nothing more of the sale.
  ask('CurrentBid', 2, { currentBid: 600, numberOfBids: 3 });
  expect(known()?.bidState).toBe('CurrentBid');
  hear({ leader, state: 'Opened', reserveMet: true }, 3, live);
  expect(known()?.bidState).toBe('CurrentBid');
  hear({ leader, state: 'MissingLeader' }, 4, live);
  ask('Won', 5);
  expect(known()?.bidState).toBe('Won');
});

test('an irrevocable bid, of which no sale tells, stands until the lot is closed', () => {
  learnOwnBids([['lot', { bidState: 'IrrevocableBid' }]], 1);
  hear({ leader }, 2);
  expect(known()?.bidState).toBe('IrrevocableBid');
  hear({ leader, state: 'Closed', sold: true }, 3);
  expect(known()?.bidState).toBe('Won');
});
