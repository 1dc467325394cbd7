/*
 * Checks how a lot's facts become a price with its label, how a poll's answer is merged with the
 * sale's record, and how a bid's state is read. Small partial lots are combined by spreading and
 * completed by a fixture, so each case names only what matters to it.
 */
import type { Lot } from '@/api/auction';
import type { LotV2BidState } from '@/api/lotBid';
import { lotWith } from '@/auction/fixtures';
import { getNewBidState, lotFacts, priceAmount, priceLabel } from './lotBidding';

const closed: Partial<Lot> = { state: 'Closed' };
/**
 * Builds on the closed lot, so a sold one is closed as well; the final price differs from the bids
 * in the table to show which of them was used.
 */
const sold: Partial<Lot> = {
  ...closed,
  sold: true,
  premiums: { __typename: 'Premiums', finalPrice: 1250 },
};
const ownBid: Partial<Lot> = { absenteeBid: { __typename: 'AbsenteeBid', absenteeBidAmount: 900 } };

/**
 * By default the poll has answered but gives no price and no visible result, which is the case
 * where the record has to fill in.
 */
const polled = (facts: Partial<LotV2BidState> = {}): LotV2BidState => ({
  reserveMet: false,
  numberOfBids: 0,
  isClosed: false,
  sold: { __typename: 'UnspecifiedFragment', typeName: 'ResultHidden' },
  ...facts,
});

// A final price wins over a current bid: 1,250, not 1,000. A lot closed without a sale shows no
// amount even with a bid of 700, and a starting bid of 0 counts as none. An own absentee bid of
// 900 comes before the 700 of others until the lot is opened.
test.each([
  ['Timed', {}, 'Starting Bid', 500],
  ['Timed', { currentBid: 700 }, 'Current Bid', 700],
  ['Timed', sold, '', 1250],
  ['Timed', { ...sold, currentBid: 1000 }, 'Lot Sold', 1250],
  ['Timed', { ...closed, currentBid: 700 }, 'Final bid', undefined],
  ['Timed', closed, 'Starting Bid', undefined],
  ['Live', closed, 'Bid', undefined],
  ['Live', {}, 'Bid', 500],
  ['Live', { state: 'Opened' }, 'Lot Is Live', 500],
  ['Absentee', { ...ownBid, currentBid: 700 }, 'Your bid', 900],
  ['Live', ownBid, 'Your bid', 900],
  ['Live', { ...ownBid, state: 'Opened' }, 'Lot Is Live', 500],
  ['Absentee', { ...ownBid, ...closed }, 'Bid', 900],
  ['Absentee', { ...ownBid, ...sold }, '', 1250],
  ['Timed', { startingBid: 0 }, 'Starting Bid', undefined],
] satisfies ['Timed' | 'Live' | 'Absentee', Partial<Lot>, string, number | undefined][])(
  'the price of a lot in a %s sale, %#',
  (type, facts, label, amount) => {
    const lot = lotWith(facts);
    const absenteeBiddingEnabled = type === 'Absentee';
    // Absentee is a name used by this table only. Such a case runs as a live sale with absentee
    // bidding enabled.
    const auctionType = absenteeBiddingEnabled ? 'Live' : type;
    const price = { facts: lotFacts(lot, undefined), lot, auctionType, absenteeBiddingEnabled };
    expect([priceLabel(price), priceAmount(price)]).toEqual([label, amount]);
  },
);

test('what the poll tells comes first, and the record of the sale where it tells nothing', () => {
  const lot = lotWith({ currentBid: 700, numberOfBids: 4, reserveMet: true });
  expect(lotFacts(lot, polled())).toMatchObject({
    currentBid: 700,
    numberOfBids: 4,
    reserveMet: true,
    isClosed: false,
  });
  const untold = lotWith({ numberOfBids: 4, unknown: ['currentBid'] });
  const isUnknown = (numberOfBids: number) =>
    lotFacts(untold, polled({ numberOfBids })).isPriceUnknown;
  // With no price from either side, a poll that counts 0 bids settles the matter, whereas 4 bids
  // mean that a price exists but is not known.
  expect([0, 4].map(isUnknown)).toEqual([false, true]);
  const money = { amount: '1250.00', currency: 'GBP' };
  const result = { __typename: 'ResultVisible', lotId: 'lot', isSold: true } as const;
  const premiums = { __typename: 'Premiums', finalPriceV2: money };
  // Here the poll does tell a price and a result, so they replace the record's 700. The amounts
  // arrive as text, and 1250.00 has to come out as the number 1250.
  const end = polled({ isClosed: true, currentBidV2: money, sold: { ...result, premiums } });
  const facts = { isClosed: true, isSold: true, currentBid: 1250, finalPrice: 1250 };
  expect(lotFacts(lot, end)).toMatchObject(facts);
});

// MaxBid gives undefined, the same as no bid at all, so callers cannot tell the two apart by this
// result.
test('a maximum bid alone does not tell how its bidder stands', () => {
  expect(getNewBidState({ bidState: 'Outbid' })).toBe(1);
  expect(getNewBidState({ bidState: 'MaxBid' })).toBeUndefined();
  expect(getNewBidState(undefined)).toBeUndefined();
});
