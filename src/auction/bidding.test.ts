import {
  getAuctionRoomBrowseLotsLabel,
  getBidAmountColor,
  getBidStatusTextAndColor,
  getBidStatusTextAndColorJs,
  getLotBidState,
  getLotEstimate,
  getNextIncrement,
  isAdvanceAbsenteeBidTypeDisabledJS,
  isAllowedToBidNextBid,
  isBidAheadOfYou,
  isUserWinning,
} from './bidding';

const leader = { highBid: 500 };

test.each([
  // auction, lot, placed, leader, sold, absentee -> code
  ['Opened', 'Published', false, leader, true, true, 3],
  ['Opened', 'Published', true, leader, false, false, 0],
  ['Closing', 'Extended', true, undefined, false, false, 1],
  ['Live', 'ConfirmSaleResult', true, leader, false, true, 2],
  ['Closed', 'Closed', true, leader, true, false, 4],
  ['Closed', 'Closed', true, leader, false, false, 5],
  ['Closed', 'Closed', true, undefined, true, false, 5],
  ['Published', 'Opened', true, leader, false, false, 5],
  ['Live', 'ReOpenable', true, undefined, false, true, 5],
])('in a sale %s, on a lot %s, the user stands at a code', (sale, lot, placed, lead, ...rest) => {
  const [sold, absentee, code] = rest as [boolean, boolean, number];
  expect(getLotBidState(sale, lot, placed, lead, sold, absentee)).toBe(code);
});

const consignor = [{ key: 'consignorBidsEnabled', value: 'true' }];
const shouting = [{ key: 'consignorBidsEnabled', value: 'True' }];

test.each([
  // code, reserve met, type, metadata, ahead, lot -> text, its colour, the amount's colour
  [0, true, 'Timed', [], false, 'Published', 'THE CURRENT BID IS WITH YOU', 'PeaGreen', 'PeaGreen'],
  [
    0,
    false,
    'Timed',
    shouting,
    false,
    'Published',
    'RESERVE NOT MET',
    'SquashYellow',
    'SquashYellow',
  ],
  [
    0,
    false,
    'Timed',
    consignor,
    false,
    'Published',
    'THE CURRENT BID IS WITH YOU',
    'PeaGreen',
    'SquashYellow',
  ],
  [0, false, 'Live', [], false, 'Opened', '', 'Black90', 'Black90'],
  [0, false, 'Live', [], false, 'Published', 'THE CURRENT BID IS WITH YOU', 'PeaGreen', 'PeaGreen'],
  [1, false, 'Live', [], true, 'ConfirmSaleResult', '', 'Black90', 'Black90'],
  [1, true, 'Timed', [], true, 'Published', 'BID AHEAD OF YOURS', 'SquashYellow', 'SquashYellow'],
  [
    1,
    true,
    'Timed',
    [],
    false,
    'Published',
    'YOU HAVE BEEN OUTBID',
    'SquashYellow',
    'SquashYellow',
  ],
  [4, true, 'Live', [], false, 'Closed', 'YOU HAVE WON THIS LOT', 'DarkTan', 'DarkTan'],
] as const)('the status of code %s, %#', (code, met, type, metadata, ahead, lot, ...expected) => {
  const [text, color, amountColor] = expected;
  const status = getBidStatusTextAndColor(code, met, type, [...metadata], ahead, lot);
  expect(status).toEqual([text, color]);
  expect(getBidAmountColor(code, met, type, lot)).toBe(amountColor);
});

test('plain screens get the value of a colour', () => {
  expect(getBidStatusTextAndColorJs(4, true, 'Live', [], false, 'Closed')[1]).toBe('#a78a44');
});

test('who wins, and whose equal bid came first', () => {
  expect([0, 1, 2, 3, 4, 5, 6].map((code) => isUserWinning(code as 0, false, 'Timed'))).toEqual([
    false,
    false,
    false,
    false,
    true,
    false,
    false,
  ]);
  expect(isUserWinning(0, false, 'Live')).toBe(true);
  expect(isBidAheadOfYou(500, 500, 1)).toBe(true);
  expect(isBidAheadOfYou(500, 500, 0)).toBe(false);
  expect(isBidAheadOfYou(400, 500, 1)).toBe(false);
});

const table = [
  { from: 0, increment: 50 },
  { from: 1000, increment: 100 },
  { from: 5000, increment: 250 },
];
const no = undefined;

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
  const next = amounts.pop();
  const [current, starting, ask, step, until] = amounts;
  expect(getNextIncrement(table, current, starting, ask, step, until)).toBe(next);
});

test('a table without a step for the amount tells no next bid', () => {
  expect(getNextIncrement([], 100, no, no, no, no)).toBeUndefined();
  expect(getNextIncrement([{ from: 500, increment: 50 }], 100, no, no, no, no)).toBeUndefined();
  expect(getNextIncrement([{ from: 0, increment: 0 }], 100, no, no, no, no)).toBeUndefined();
});

const cap = { amount: 100_000, amountInUse: 60_000, isCapReached: false };
const latest = { amount: 20_000 };
const absentee = { absenteeBidAmount: 20_000 };

test.each([
  [no, no, 40_000, cap, no, true, true],
  [no, no, 40_001, cap, no, true, false],
  [latest, no, 45_000, cap, leader, true, true],
  [latest, no, 65_000, cap, leader, true, false],
  [latest, no, 45_000, cap, no, true, false],
  [no, absentee, 45_000, cap, no, true, false],
  [no, absentee, 45_000, cap, no, false, true],
  [no, no, 1, { ...cap, isCapReached: true }, no, false, false],
  [no, no, 9e9, no, no, true, true],
])('a limit of bidding, %#', (last, advance, next, limit, lead, live, allowed) => {
  expect(isAllowedToBidNextBid(last, advance, next, limit, lead, live)).toBe(allowed);
});

test.each([
  // leader, state, sold, placed, absentee, current, starting, withdrawn, premium -> label
  [true, 'Closed', true, true, absentee, no, no, true, true, { kind: 'Withdrawn' }],
  [true, 'Closed', true, true, absentee, no, no, false, true, { kind: 'Won' }],
  [true, 'Closed', false, true, absentee, no, no, false, true, { kind: 'Lost' }],
  [false, 'Opened', false, true, absentee, no, no, false, true, { kind: 'PremiumLot' }],
  [false, 'Opened', false, true, no, no, no, false, false, { kind: 'NoLabel' }],
  [false, 'Opened', false, true, absentee, 20_000, no, false, false, { kind: 'NoLabel' }],
  [false, 'Opened', false, true, absentee, no, 20_001, false, false, { kind: 'NoLabel' }],
  [
    false,
    'Opened',
    false,
    true,
    absentee,
    no,
    20_000,
    false,
    false,
    { kind: 'AbsenteeBid', amount: 20_000 },
  ],
] as const)('the label of a lot in the list of the room, %#', (...row) => {
  const [lead, state, sold, placed, bid, current, starting, withdrawn, premium, label] = row;
  expect(
    getAuctionRoomBrowseLotsLabel(
      lead,
      state,
      sold,
      placed,
      bid && { ...bid },
      current,
      starting,
      withdrawn,
      premium,
    ),
  ).toEqual(label);
});

test('advance bids follow the session of the lot, and its cutoff before its flag', () => {
  const session = (id: number, isAvailable: boolean, cutoffTime?: string) =>
    ({
      id,
      bidTypeAvailability: {
        advance: { isAvailable, availabilityStatus: { __typename: 'Scheduled', cutoffTime } },
      },
    }) as Parameters<typeof isAdvanceAbsenteeBidTypeDisabledJS>[0][number];
  const past = '2020-01-01T00:00:00Z';
  const isDisabled = isAdvanceAbsenteeBidTypeDisabledJS;
  expect(isDisabled([session(1, false)], 1, 'Timed')).toBe(false);
  expect(isDisabled([session(1, false)], 7, 'Live')).toBe(true);
  expect(isDisabled([session(1, false), session(2, true)], 2, 'Live')).toBe(false);
  expect(isDisabled([session(1, true, past)], 1, 'Live')).toBe(true);
  expect(isDisabled([session(1, false, '2999-01-01T00:00:00Z')], 1, 'Live')).toBe(false);
  expect(isDisabled([], 1, 'Live')).toBe(false);
});

test('an estimate reads as a range', () => {
  expect(getLotEstimate({ low: 10_000, high: 15_000 }, 'USD')).toBe('10,000 - 15,000 USD');
});
