/*
 * Pins down the rules of bidding as tables of cases: the code of a user's standing on a lot, the
 * text and colours drawn from that code, the next amount, the limit, and what a lot shows in lists
 * and panels. The codes link the first tables: the one checked as a result in the first is the
 * input of the next. Many rows differ from a neighbour in a single field, so that a failure points
 * to the rule that broke.
 */
import type { Auction, Lot } from '@/api/auction';
import { colorToText, type ColorName } from '@/core/colors';
import {
  canDisplayBidPanelContentJs,
  getAuctionRoomBrowseLotsLabel,
  getBidAmountColor,
  getBidStatusTextAndColorJs,
  getLotBidState,
  getLotEstimate,
  getNextIncrement,
  isAdvanceAbsenteeBidTypeDisabledJS,
  isAllowedToBidNextBid,
  isBidAheadOfYou,
  isUserWinning,
  type LotBidStateCode,
} from './bidding';
import { lotWith } from './fixtures';

const leader = { __typename: 'LotLeader', highBid: 500 };
const absenteeBid = { __typename: 'AbsenteeBid', absenteeBidAmount: 20_000 };
const sold = true;
/**
 * The absentee amount equals the price here. That alone gives code 1; an effect that names the
 * user turns it into 2, and so does a price of 15,000, which is below their 20,000.
 */
const called: Partial<Lot> = { state: 'ReOpenable', absenteeBid, currentBid: 20_000 };

// In the first row the lot has a leader and is sold, yet without a bid placed the code is 3. A
// closed lot needs both leader and sale for code 4; either alone gives 5.
test.each<[Auction['state'], boolean, Partial<Lot>, LotBidStateCode]>([
  // sale, takes absentee bids, lot -> code
  ['Opened', true, { state: 'Published', bidPlaced: false, leader, sold }, 3],
  ['Opened', false, { state: 'Published', leader }, 0],
  ['Closing', false, { state: 'Extended' }, 1],
  ['Live', true, { state: 'ConfirmSaleResult', leader }, 2],
  ['Live', false, { state: 'Published', absenteeBid }, 2],
  ['Live', false, { state: 'Opened', absenteeBid }, 1],
  ['Closed', false, { state: 'Closed', leader, sold }, 4],
  ['Closed', false, { state: 'Closed', leader }, 5],
  ['Closed', false, { state: 'Closed', sold }, 5],
  // Only what is over is lost.
  ['Published', false, { state: 'Opened', leader }, 0],
  ['Paused', false, { state: 'Published', leader }, 0],
  ['Suspended' as Auction['state'], false, { state: 'Published' }, 1],
  ['Live', false, { state: 'Closed' }, 5],
  ['Live', false, { state: 'ReOpenable', leader }, 0],
  ['Live', false, { state: 'MissingLeader' }, 1],
  // The hammer left it to an absentee, to another of the same amount, or below their bid.
  ['Live', false, { ...called, effectOnUser: 'HighBidAndCurrentBidWithYou' }, 2],
  ['Live', false, called, 1],
  ['Live', false, { ...called, currentBid: 15_000 }, 2],
])('a user in a sale %s (%s), on a lot %j', (state, absenteeBiddingEnabled, lot, code) => {
  const sale = { state, absenteeBiddingEnabled };
  // bidPlaced comes first, so that a row can override it.
  expect(getLotBidState(sale, lotWith({ bidPlaced: true, ...lot }))).toBe(code);
});

const consignor = [{ key: 'consignorBidsEnabled', value: 'true' }];
/**
 * The value is compared exactly: with "True" the reserve text still appears, as if consignor bids
 * were not enabled.
 */
const shouting = [{ key: 'consignorBidsEnabled', value: 'True' }];
const withYou = 'THE CURRENT BID IS WITH YOU';

type Status = [
  code: LotBidStateCode,
  isBidAhead: boolean,
  auctionType: Auction['auctionType'],
  metadata: { key: string; value: string }[],
  state: Lot['state'],
  reserveMet: boolean,
  text: string,
  color: ColorName,
  amountColor?: ColorName,
];

// Code 0 with an unmet reserve shows the differences: a timed sale says so in yellow, one with
// consignor bids says the bid is with the user, and an opened live lot says nothing.
test.each<Status>([
  // code, bid ahead, type, metadata, lot, reserve met -> text, its colour, the amount's if another
  [0, false, 'Timed', [], 'Published', true, withYou, 'PeaGreen'],
  [0, false, 'Timed', shouting, 'Published', false, 'RESERVE NOT MET', 'SquashYellow'],
  [0, false, 'Timed', consignor, 'Published', false, withYou, 'PeaGreen', 'SquashYellow'],
  [0, false, 'Live', [], 'Opened', false, '', 'Black90'],
  [0, false, 'Live', [], 'Published', false, withYou, 'PeaGreen'],
  [1, true, 'Live', [], 'ConfirmSaleResult', false, '', 'Black90'],
  [1, false, 'Timed', [], 'MissingLeader', false, '', 'Black90'],
  [1, true, 'Timed', [], 'Published', true, 'BID AHEAD OF YOURS', 'SquashYellow'],
  [1, false, 'Timed', [], 'Published', true, 'YOU HAVE BEEN OUTBID', 'SquashYellow'],
  [4, false, 'Live', [], 'Closed', true, 'YOU HAVE WON THIS LOT', 'DarkTan'],
])('the status of code %s, %#', (code, isBidAhead, auctionType, metadata, ...rest) => {
  // The amount takes the colour of the text unless the row names another.
  const [state, reserveMet, text, color, amountColor = color] = rest;
  const lot = { state, reserveMet };
  const sale = { auctionType, metadata };
  const status = getBidStatusTextAndColorJs({ code, isBidAhead }, sale, lot);
  expect(status).toEqual([text, colorToText(color)]);
  // The metadata is not passed here, so the amount stays yellow in the consignor row although its
  // text is green.
  expect(getBidAmountColor(code, auctionType, lot)).toBe(amountColor);
});

test('who wins, and whose equal bid came first', () => {
  const codes = [0, 1, 2, 3, 4, 5, 6] as const;
  // Leading a timed sale is not yet winning it: code 0 passes only in the live case below.
  expect(codes.filter((code) => isUserWinning(code, false, 'Timed'))).toEqual([4]);
  expect(isUserWinning(0, false, 'Live')).toBe(true);
  // Equal amounts are ahead with a third argument of 1 but not of 0, and a lower amount is not
  // ahead even with 1.
  expect(isBidAheadOfYou(500, 500, 1)).toBe(true);
  expect(isBidAheadOfYou(500, 500, 0)).toBe(false);
  expect(isBidAheadOfYou(400, 500, 1)).toBe(false);
});

/**
 * Each step holds from its own amount up to the next entry's.
 */
const table = [
  { from: 0, increment: 50 },
  { from: 1000, increment: 100 },
  { from: 5000, increment: 250 },
];
const no = undefined;

// From the table, the next bid is the next full step and not simply the sum: 990 goes to 1000
// rather than 1040, and 5100 to 5250. A custom ask beats all else. A custom step is added as it
// is, 1000 to 1200, but stops at its limit: 1450 plus 200 would be 1650 and becomes 1500. From
// 1500 on the table rules again, giving 1600. A custom step of 0 yields no next bid.
test.each([
  // current, starting, ask, increment, until -> next
  [no, no, no, no, no, 50],
  [950, no, no, no, no, 1000],
  [990, no, no, no, no, 1000],
  [1000, no, no, no, no, 1100],
  [1050, no, no, no, no, 1100],
  [4990, no, no, no, no, 5000],
  [5100, no, no, no, no, 5250],
  [5100, 9000, 1234, 200, no, 1234],
  [no, 300, no, 200, no, 300],
  [no, no, no, 200, no, 200],
  [1000, no, no, 200, no, 1200],
  [1300, no, no, 200, 1500, 1500],
  [1450, no, no, 200, 1500, 1500],
  [1500, no, no, 200, 1500, 1600],
  [1600, no, no, 200, 1500, 1700],
  [1000, no, no, 0, no, undefined],
])('after a bid of %s (start %s, ask %s, step %s until %s) comes %s', (...amounts) => {
  // Takes the expected amount off the end, which leaves the five inputs in the order they are
  // unpacked. Every row therefore has to fill all six places.
  const next = amounts.pop();
  const [currentBid, startingBid, customBidAsk, customBidIncrement, customIncrementUntil] = amounts;
  const custom = { customBidAsk, customBidIncrement, customIncrementUntil };
  expect(getNextIncrement(table, { currentBid, startingBid, ...custom })).toBe(next);
});

test('a table without a step for the amount tells no next bid', () => {
  const lot = { currentBid: 100 };
  expect(getNextIncrement([], lot)).toBeUndefined();
  // The only step starts at 500, above the current 100.
  expect(getNextIncrement([{ from: 500, increment: 50 }], lot)).toBeUndefined();
  expect(getNextIncrement([{ from: 0, increment: 0 }], lot)).toBeUndefined();
});

/**
 * Leaves 100,000 − 60,000 = 40,000 to spend.
 */
const cap = { amount: 100_000, amountInUse: 60_000, isCapReached: false };
const myLatestBid = { amount: 20_000 };

// A leading bid of 20,000 is already part of the amount in use, so 45,000 needs only 25,000 more
// and passes, while 65,000 needs 45,000 and fails. A latest bid that does not lead earns no such
// credit, and an absentee bid earns it only outside a live sale. A cap marked as reached refuses
// even 1; without a limit anything passes.
test.each([
  // next bid, limit, own bids, live -> allowed
  [40_000, cap, {}, true, true],
  [40_001, cap, {}, true, false],
  [45_000, cap, { myLatestBid, leader }, true, true],
  [65_000, cap, { myLatestBid, leader }, true, false],
  [45_000, cap, { myLatestBid }, true, false],
  [45_000, cap, { absenteeBid }, true, false],
  [45_000, cap, { absenteeBid }, false, true],
  [1, { ...cap, isCapReached: true }, {}, false, false],
  [9e9, no, {}, true, true],
])('a limit of bidding, %#', (next, limit, ownBids, isLive, isAllowed) => {
  expect(isAllowedToBidNextBid(next, limit, ownBids, isLive)).toBe(isAllowed);
});

/**
 * Fits several labels at once, so the rows show which goes first: withdrawn before won, and won
 * before premium or absentee.
 */
const won = { state: 'Closed', leader, sold, bidPlaced: true, absenteeBid, premium: true } as const;
/**
 * The start equals the absentee bid, the highest at which the label still appears. At 20,001, or
 * once there is a current bid, it is gone.
 */
const offered = { state: 'Opened', startingBid: 20_000, absenteeBid } as const;

test.each([
  [{ ...won, withdrawn: true }, { kind: 'Withdrawn' }],
  [won, { kind: 'Won' }],
  [{ ...won, sold: false }, { kind: 'Lost' }],
  [{ ...offered, premium: true }, { kind: 'PremiumLot' }],
  [{ ...offered, absenteeBid: no }, { kind: 'NoLabel' }],
  [{ ...offered, currentBid: 20_000 }, { kind: 'NoLabel' }],
  [{ ...offered, startingBid: 20_001 }, { kind: 'NoLabel' }],
  [offered, { kind: 'AbsenteeBid', amount: 20_000 }],
])('the label of a lot in the list of the room, %#', (lot, label) => {
  expect(getAuctionRoomBrowseLotsLabel('Live', lotWith(lot))).toEqual(label);
});

// Sale and lot both have to be open, and a premium lot also needs a user who is whitelisted for
// it.
test.each([
  [{}, 'Opened', true],
  [{}, 'Published', false],
  [{ state: 'Closed' }, 'Opened', false],
  [{ premium: true }, 'Opened', false],
  [{ premium: true, userIsPremiumLotWhitelisted: true }, 'Opened', true],
] as const)('the bid panel of a lot, %#', (lot, sale, isShown) => {
  expect(canDisplayBidPanelContentJs(sale, lotWith(lot))).toBe(isShown);
});

test('advance bids follow the session of the lot, and its cutoff before its flag', () => {
  const session = (id: number, isAvailable: boolean, cutoffTime?: string) =>
    ({
      id,
      bidTypeAvailability: {
        advance: { isAvailable, availabilityStatus: { __typename: 'Scheduled', cutoffTime } },
      },
    }) as Parameters<typeof isAdvanceAbsenteeBidTypeDisabledJS>[0][number];
  // Far from the present, like the year 2999 below, so that the results do not depend on the day
  // of the run.
  const past = '2020-01-01T00:00:00Z';
  const isDisabled = isAdvanceAbsenteeBidTypeDisabledJS;
  expect(isDisabled([session(1, false)], 1, 'Timed')).toBe(false);
  // No session has the id 7, yet the listed one, which is unavailable, still disables the bid. An
  // empty list does not.
  expect(isDisabled([session(1, false)], 7, 'Live')).toBe(true);
  expect(isDisabled([session(1, false), session(2, true)], 2, 'Live')).toBe(false);
  // The cutoff decides against the flag both ways: past it an available session is disabled, and
  // before it an unavailable one is not.
  expect(isDisabled([session(1, true, past)], 1, 'Live')).toBe(true);
  expect(isDisabled([session(1, false, '2999-01-01T00:00:00Z')], 1, 'Live')).toBe(false);
  expect(isDisabled([], 1, 'Live')).toBe(false);
});

test('an estimate reads as a range', () => {
  // The currency stands once, after the upper amount.
  expect(getLotEstimate({ low: 10_000, high: 15_000 }, 'USD')).toBe('10,000 - 15,000 USD');
});
