/*
 * Follows a bid from the house's answer to its traces in the sale. The first tests feed answers
 * straight into the function that changes the auction; the rest send bids through a small sale
 * object and check the outcome, the analytics call, the error report, the refetch and the change
 * of the auction. Connection and session live in shared modules, so the tests that touch them
 * change them for the whole file.
 */
import * as analytics from '@/analytics/screenAnalytics';
import type { Lot } from '@/api/auction';
import type { PlaceBidResult } from '@/api/bidOperations';
import * as errorReporting from '@/core/errors/errorReporting';
import { failure, success } from '@/core/result';
import { checkInternetConnection } from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';
import { startNextSession } from '@/session/sessionCounter';
import {
  maybeMutateStoreAuctionLotAfterBidPlaced,
  placeAdvanceBid,
  placeBid,
  type BidOutcome,
} from './bidRequests';
import { auctionWith, lotWith } from './fixtures';
import type { Sale } from './sale';

const leader = (highBid: number) => ({ __typename: 'LotLeader', highBid });
const latest = (amount: number) => ({
  __typename: 'BidLog',
  amount,
  auctionId: 'sale',
  lotId: 'lot',
  paddleId: '12',
  bidDate: 'then',
});

// Each row gives the answer to a bid of 500, the lot before it and the fields expected after. A
// price of 600 has passed the bid, so it cannot lead; a lead of 800 is kept, as it is no lower
// than 500; a closed lot keeps its leader whatever the answer. An own latest bid gives way only if
// it is not higher: 300 becomes 500, but 800 stays.
test.each<[result: PlaceBidResult, before: Partial<Lot>, after: Partial<Lot>]>([
  ['BidWithYou', { currentBid: 400 }, { leader: leader(500), bidPlaced: true }],
  ['BidAgainstYou', { leader: leader(300) }, { leader: undefined, bidPlaced: true }],
  // The answer was late: the price has passed the bid, or a later bid leads.
  ['BidWithYou', { currentBid: 600 }, { leader: undefined, bidPlaced: true }],
  ['BidWithYou', { leader: leader(800), myLatestBid: latest(800) }, { leader: leader(800) }],
  ['BidAgainstYou', { leader: leader(800), myLatestBid: latest(800) }, { leader: leader(800) }],
  ['BidAgainstYou', { myLatestBid: latest(800) }, { myLatestBid: latest(800) }],
  ['BidWithYou', { state: 'Closed', leader: leader(450) }, { leader: leader(450) }],
  ['BidBelowHighBid', { myLatestBid: latest(300) }, { myLatestBid: latest(500) }],
])('a bid of 500 answered with %s on a lot with %j', (result, before, after) => {
  const auction = auctionWith({ lots: [lotWith(before)] });
  const changed = maybeMutateStoreAuctionLotAfterBidPlaced(auction, result, 'lot', 500);
  expect(changed.lots[0]).toMatchObject(after);
  // Whether the recorded bid is with the user must agree with the leader the row expects.
  expect(changed.bids).toMatchObject([{ bidWithYou: after.leader !== undefined }]);
});

test('a bid that was not taken changes nothing', () => {
  const auction = auctionWith();
  for (const result of ['BidOffIncrement', 'BidBelowCurrentBid', 'BidRequestSent'] as const) {
    // toBe asks for the very same object, not merely an equal one.
    expect(maybeMutateStoreAuctionLotAfterBidPlaced(auction, result, 'lot', 500)).toBe(auction);
  }
});

test('an absentee bid stands beside the bidding of a live sale, and within that of a timed one', () => {
  const after = (auctionType: 'Live' | 'Timed') =>
    maybeMutateStoreAuctionLotAfterBidPlaced(
      auctionWith({ auctionType }),
      'AbsenteeBidPlaced',
      'lot',
      500,
    ).lots[0];
  // In a live sale the absentee amount gets a field of its own and the latest bid stays untouched.
  // In a timed sale the same answer is handled like an ordinary bid, though without claiming the
  // lead.
  expect(after('Live')).toMatchObject({ absenteeBid: { absenteeBidAmount: 500 } });
  expect(after('Live')?.myLatestBid).toBeUndefined();
  expect(after('Timed')).toMatchObject({ myLatestBid: { amount: 500 }, leader: undefined });
});

describe('a bid that is sent', () => {
  // The spies last for the whole group. Clearing the mocks before each test empties their calls
  // but keeps the return values, so the real functions stay out of it.
  const told = jest.spyOn(analytics, 'bidPlacedHelper').mockReturnValue();
  const reported = jest.spyOn(errorReporting, 'captureException').mockReturnValue();
  beforeEach(() => jest.clearAllMocks());

  const bid = { lotId: 'lot', amount: 500 };
  // Holds the verdict under both names, so that one answer serves placeBid and placeAdvanceBid.
  const answered = (result: string) => success({ placeOnlineBid: result, placeAdvanceBid: result });

  // The state is one unchanging object. The lot is thus the same before and after the answer,
  // which tells sendBid that no event has brought the news yet.
  function saleThat(answer: unknown, type: Sale['type'] = 'Timed') {
    const state = {
      auction: auctionWith(),
      subscriptionConnected: true,
      hasSubscriptionError: false,
    };
    return {
      type,
      auctionId: 'sale',
      run: jest.fn().mockResolvedValue(answer),
      store: { getState: () => state },
      changeAuction: jest.fn(),
      refetch: jest.fn(),
      fetchAuction: jest.fn(),
    };
  }

  // A verdict outside the known ones counts as unknown, since the bid may have been taken. Of the
  // errors, the one that gives a reason about the lot is a refusal; an internal error or a lost
  // network leaves the matter open.
  test.each<[answer: unknown, kind: BidOutcome['kind'], label: string]>([
    [answered('BidWithYou'), 'taken', 'bid is with you'],
    [answered('BidAgainstYou'), 'taken', 'bid too low'],
    [answered('BidOffIncrement'), 'notTaken', 'bid too low'],
    [answered('SomethingNew'), 'unknown', 'connection error'],
    [failure(new Error('GraphQL error: Lot 3 is withdrawn')), 'refused', 'connection error'],
    [failure(new Error('GraphQL error: Internal server error')), 'unknown', 'connection error'],
    [failure(new Error('Network request failed')), 'unknown', 'connection error'],
  ])('and answered with %j is %s', async (answer, kind, label) => {
    const sale = saleThat(answer);
    expect(await placeBid(sale, bid)).toMatchObject({ kind });
    expect(told.mock.calls).toEqual([[expect.anything(), 'lot', 500, label, 'timed']]);
    const hasFailed = label === 'connection error';
    // A refusal is refetched and reported too, because the sale is then not as it was known.
    expect(sale.refetch).toHaveBeenCalledTimes(hasFailed ? 1 : 0);
    expect(reported).toHaveBeenCalledTimes(hasFailed ? 1 : 0);
  });

  test('without a connection has not left the device, unless that has come back', async () => {
    const lost = failure(new Error('Network request failed'));
    store.dispatch(checkInternetConnection(false));
    // "Unsent" needs all three: offline before sending, offline after it, and an error of a lost
    // connection.
    expect(await placeBid(saleThat(lost), bid)).toMatchObject({ kind: 'unsent' });
    // Devices can be wrong about it: what the house has answered has reached it.
    const answer = failure(new Error('GraphQL error: Internal server error'));
    expect(await placeBid(saleThat(answer), bid)).toMatchObject({ kind: 'unknown' });
    const sale = saleThat(lost);
    // The connection returns while the request is under way, so the bid may have gone out after
    // all. This also leaves the shared store online for the tests that follow.
    sale.run.mockImplementation(async () => {
      store.dispatch(checkInternetConnection(true));
      return lost;
    });
    expect(await placeBid(sale, bid)).toMatchObject({ kind: 'unknown' });
  });

  test('is none of the client’s who has signed in since', async () => {
    const sale = saleThat(answered('BidWithYou'));
    const answer = placeBid(sale, bid);
    // placeBid takes its session guard before its first await, so the session changes between
    // request and answer. The caller still gets the outcome, but nothing is told or entered.
    startNextSession();
    expect(await answer).toMatchObject({ kind: 'taken' });
    expect(told).not.toHaveBeenCalled();
    expect(sale.changeAuction).not.toHaveBeenCalled();
  });

  test('is entered in the sale, but in the room that is for the room’s own event', async () => {
    const timed = saleThat(answered('BidWithYou'));
    await placeBid(timed, bid);
    expect(timed.changeAuction).toHaveBeenCalled();
    const live = saleThat(answered('BidWithYou'), 'Live');
    await placeBid(live, bid);
    expect(live.changeAuction).not.toHaveBeenCalled();
    // An advance bid in the same live sale is entered, because its bid type is "open" and not
    // "live".
    await placeAdvanceBid(live, { ...bid, sessionId: 2, additionalLotsToBuy: 1 });
    expect(live.changeAuction).toHaveBeenCalled();
    expect(live.run).toHaveBeenLastCalledWith(
      expect.anything(),
      { auctionId: 'sale', lotId: 'lot', amount: 500, sessionId: 2, additionalLotsToBuy: 1 },
      expect.anything(),
    );
    // The fifth argument is the bid type, one for each of the three bids above.
    expect(told.mock.calls.map((call) => call[4])).toEqual(['timed', 'live', 'open']);
  });
});
