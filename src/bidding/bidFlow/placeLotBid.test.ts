/*
 * Follows a bid from the store's answer to what the client is shown. Both sale stores are mocked,
 * while the reading of refusals and the choice of texts run for real, so the wording of the errors
 * matters. Most tests hand one outcome to placed; where the code looks at the sale again, the
 * mocked store also supplies the auction it finds. The last test changes the session at different
 * moments of the same path.
 */
import type { Lot } from '@/api/auction';
import type { BidOutcome } from '@/auction/bidRequests';
import { auctionWith, lotWith } from '@/auction/fixtures';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import * as TimedAuctionStore from '@/auction/timedAuctionStore';
import { success } from '@/core/result';
import * as authService from '@/session/authService';
import { startNextSession } from '@/session/sessionCounter';
import { placeLotBid } from './placeLotBid';

jest.mock('@/auction/liveAuctionStore');
jest.mock('@/auction/timedAuctionStore');
const timed = jest.mocked(TimedAuctionStore);
// An automatic mock would return undefined here, and reading the connection from that would throw.
timed.getState.mockReturnValue({ subscriptionConnected: false, hasSubscriptionError: false });

const bid = { lotId: 'lot', amount: 500 };
/**
 * Both stores get the same outcome, so the type of the auction alone decides which of them is
 * asked.
 */
const placed = (outcome: BidOutcome, auction = auctionWith()) => {
  timed.placeBid.mockResolvedValue(outcome);
  jest.mocked(LiveAuctionStore).placeAdvanceBid.mockResolvedValue(outcome);
  return placeLotBid(auction, bid);
};
const judged = (kind: 'taken' | 'notTaken', result: string) =>
  ({ kind, result }) as Extract<BidOutcome, { result: unknown }>;
const refused = (message: string): BidOutcome => ({
  kind: 'refused',
  error: new Error(`GraphQL error: ${message}`),
});

// For a taken bid only the kind counts, so even one below the high bid is "placed". The refusal
// over the bid cap stays "notAllowed" here because the store holds no auction yet, and without one
// the limit can't be checked.
test.each([
  [judged('taken', 'BidWithYou'), 'placed'],
  [judged('taken', 'BidAgainstYou'), 'placed'],
  [judged('taken', 'BidBelowHighBid'), 'placed'],
  [judged('notTaken', 'BidRequestSent'), 'requested'],
  [judged('notTaken', 'BidBelowCurrentBid'), 'wrongAmount'],
  [judged('notTaken', 'BidOffIncrement'), 'wrongAmount'],
  [refused('User is not allowed to online bid in auction n1'), 'notAllowed'],
  [refused('User is not allowed to advance bid on lot 7: the bid cap is reached'), 'notAllowed'],
  [refused('Lot 7 is withdrawn'), 'withdrawn'],
  [refused('Bid amount must be higher than current bid'), 'wrongAmount'],
  [refused('BidOnLot in state ClosedState'), 'closed'],
])('%j is shown as %s', async (outcome, kind) => {
  expect(await placed(outcome)).toMatchObject({ kind });
});

// The sale says that bids in advance are disabled, yet a taken bid returns before anything looks
// at the sale.
test('a bid that the house has taken stands, whatever the device knows of cutoffs', async () => {
  const advance = { isAvailable: false, availabilityStatus: { __typename: 'Disabled' } };
  const sessions = [{ id: 0, bidTypeAvailability: { advance } }] as never;
  const auction = auctionWith({ auctionType: 'Live', sessions });
  expect(await placed(judged('taken', 'AbsenteeBidPlaced'), auction)).toEqual({ kind: 'placed' });
});

// The refusal is the same in both rows; the state of the lot picks the text. "Opened" means that
// the lot is up in the room, so the client is asked to join; otherwise the text is made from the
// error.
test.each([
  ['Opened', 'Live auction in progress. Join auction now.'],
  ['Closed', 'The bid placed has not been accepted because the lot has closed.'],
] as const)('a lot that takes no more bids in advance is %s', async (state, message) => {
  const live = jest.mocked(LiveAuctionStore);
  const now = auctionWith({ auctionType: 'Live', lots: [lotWith({ state })] });
  live.fetchAuction.mockResolvedValue(success(now));
  // The lot is read from the store after the fetch, not from the fetched result, so both have to
  // be mocked.
  live.getAuction.mockReturnValue(now);
  const answer = refused('Lot 7 must be in opened state');
  expect(await placed(answer, auctionWith({ auctionType: 'Live' }))).toEqual({
    kind: 'closed',
    message,
  });
});

// The limit is 1000 and the bid 500. With 600 in use the bid would bring it to 1100, so another
// amount is needed; with 500 in use it comes to exactly 1000, which still fits, and the refusal
// stands as "notAllowed".
test('a bid beyond the limit, which other lots have used up meanwhile, needs another amount', async () => {
  const bidCap = { __typename: 'BidCap', amount: 1000, amountInUse: 600, isCapReached: false };
  const refusal = refused('User is not allowed to online bid on lot 7: the bid cap is reached');
  const noticeAt = (amountInUse: number) => {
    const lots = [lotWith()];
    timed.getAuction.mockReturnValue(auctionWith({ lots, bidCap: { ...bidCap, amountInUse } }));
    return placed(refusal);
  };
  expect(await noticeAt(600)).toEqual({
    kind: 'wrongAmount',
    message: 'Bid limit has been reached.',
  });
  expect(await noticeAt(500)).toEqual({ kind: 'notAllowed' });
});

const held = (facts: Partial<Lot>) => success(auctionWith({ lots: [lotWith(facts)] }));
/**
 * The high bid decides whether the unanswered bid of 500 counts as arrived: 500 shows it in the
 * sale, 400 doesn't.
 */
const leader = (highBid: number) => ({ __typename: 'LotLeader', highBid }) as const;
const sent = { ...bid, sentAt: 0, earlier: [] };
const unanswered = { kind: 'unknown', error: new Error('Network request failed'), sent } as const;

test('a bid without an answer is looked up in the sale, and may be tried again', async () => {
  // The first look finds the bid, later ones don't, so the same unanswered outcome ends once as
  // placed and then as failed.
  timed.fetchAuction
    .mockResolvedValueOnce(held({ leader: leader(500) }))
    .mockResolvedValue(held({ leader: leader(400) }));
  expect(await placed(unanswered)).toEqual({ kind: 'placed' });
  expect(await placed(unanswered)).toEqual({
    kind: 'failed',
    message: 'Network connection error. Please try again.',
  });
  const error = new Error('GraphQL error: Internal server error');
  expect(await placed({ ...unanswered, error })).toEqual({
    kind: 'failed',
    message: 'There was an unknown error, we are very sorry for the inconvenience.',
  });
  // A bid that was never sent isn't looked up; it fails at once with a text of its own.
  expect(await placed({ ...unanswered, kind: 'unsent' })).toEqual({
    kind: 'failed',
    message: 'Your bid cannot be placed due to a network connection error.',
  });
});

test('whoever is signed out by then is told that, whatever has become of the bid, and the next client nothing', async () => {
  // The session ends during the lookup, so it is the second check, after the feedback is worked
  // out, that drops the result.
  timed.fetchAuction.mockImplementation(async () => {
    startNextSession();
    return held({});
  });
  jest.spyOn(authService, 'isLoggedIn').mockReturnValue(false);
  const toldToLogIn = { kind: 'sessionOver', message: expect.stringContaining('please log in') };
  expect(await placed(unanswered)).toEqual(toldToLogIn);

  // The call isn't awaited yet: the guard is taken as it starts, and the session changes before
  // the store's answer is handled. This reaches the first check.
  const answer = placed(judged('taken', 'BidWithYou'));
  startNextSession();
  expect(await answer).toEqual(toldToLogIn);

  // Somebody is logged in again, so the message is undefined, which toEqual treats like a missing
  // one.
  jest.spyOn(authService, 'isLoggedIn').mockReturnValue(true);
  expect(await placed(unanswered)).toEqual({ kind: 'sessionOver' });
});
