/*
 * Checks what one event of a live sale makes of a room, which is the sale, the lot it is on and
 * the feed of that lot. The handler takes a state and an event and gives the next state, with
 * `moveOnFrom` when the room should leave a lot and `refetch` when the sale has to be asked again.
 * Cases that need a history feed the state from one event into the next. Shared events are spread
 * and altered, so their amounts matter to many cases at once.
 */
import type { Lot, Session } from '@/api/auction';
import type { LiveAuctionFeedEvent } from '@/api/liveEvents';
import { auctionWith, lotWith } from './fixtures';
import { handleLiveAuctionFeedEvent, type Room } from './liveEventEffects';
import { mergeFeeds } from './liveFeedEvents';

const leader = (highBid: number) => ({ __typename: 'LotLeader', highBid });
const session = (id: number, lots: Lot[] = []) =>
  ({ __typename: 'Session', id, state: 'PreOpen', lots }) as unknown as Session;

/**
 * The lead of 4000 lies above the 3000 of the shared bid, so that events can fall below, meet or
 * pass it.
 */
const current = lotWith({ sessionId: 1, leader: leader(4000), customBidAsk: 9000 });
const later = lotWith({ lotId: 'later', sessionId: 2 });
/**
 * Each lot is given to the sale's list and to its session, since a change has to reach both. Facts
 * passed in replace whole fields.
 */
const room = (facts: Partial<Room> = {}): Room => ({
  auction: auctionWith({
    auctionType: 'Live',
    lots: [current, later],
    totalUnwithdrawnLots: 2,
    sessions: [session(1, [current]), session(2, [later])],
  }),
  lotId: 'lot',
  feed: [],
  ...facts,
});

const bid = {
  __typename: 'BidOnLot',
  lotId: 'lot',
  seqNr: 8,
  paddleId: 12,
  currentBid: 3000,
  numberOfBids: 2,
  reserveMet: true,
  myBid: true,
  isAdvance: false,
  effectOnUser: 'CurrentBidWithYou',
} as const;
const admin = { ...bid, __typename: 'AdminBid', bidType: 'Floor' } as const;
const undo = { ...bid, __typename: 'AdminUndoBid' } as const;
/**
 * The winner's lead is the final price without both premiums: 1250 - 200 - 50 = 1000.
 */
const premiums = {
  __typename: 'Premiums',
  finalPrice: 1250,
  currentBuyersPremium: 200,
  currentOverheadPremium: 50,
};
const closed = { __typename: 'ClosedLot', lotId: 'lot', seqNr: 9, sold: true } as const;

// Each row gives an event and the fields it must leave on the lot; other fields aren't compared. A
// room bid that equals the lead of 4000 leaves it, one of 5000 ends it. An undone bid gives the
// lead back at 3000 for paddle 12, but not for 13. A win without premiums counts as a lead of 0.
test.each<[event: LiveAuctionFeedEvent, change: Partial<Lot>]>([
  [bid, { myLatestBid: expect.objectContaining({ amount: 3000 }), leader: undefined }],
  [
    { ...admin, currentBid: 4000 },
    { leader: leader(4000), currentBid: 4000 },
  ],
  [{ ...admin, currentBid: 5000 }, { leader: undefined }],
  [{ ...undo, optionalPaddleId: 12 }, { leader: leader(3000) }],
  [{ ...undo, optionalPaddleId: 13 }, { leader: undefined }],
  [
    { ...closed, isWinner: true, premiums },
    { state: 'Closed', leader: leader(1000) },
  ],
  [
    { ...closed, isWinner: true },
    { leader: leader(0), premiums: { __typename: 'Premiums' } },
  ],
  [
    { ...closed, isWinner: false },
    { sold: true, leader: undefined },
  ],
  [
    { ...bid, __typename: 'ConsignorBid', currentBid: 4100 },
    { leader: undefined, currentBid: 4100 },
  ],
  [{ __typename: 'ClearAdjustedBidAsk', lotId: 'lot' }, { customBidAsk: undefined }],
  [
    { __typename: 'AdjustBidIncrement', lotId: 'lot', customBidIncrement: 200 },
    { customBidIncrement: 200, customIncrementUntil: undefined },
  ],
])('what %j changes on its lot, in the sale and in its session', (event, change) => {
  // Kept for the comparison below: another call of `room` would make new sessions, which `toBe`
  // would tell apart.
  const before = room();
  const { auction, feed } = handleLiveAuctionFeedEvent(before, event).state;
  expect(auction.lots[0]).toMatchObject(change);
  // Identity, not mere equality: the list and the session must share one changed lot, and the
  // other session must stay the very same object.
  expect(auction.sessions[0]?.lots[0]).toBe(auction.lots[0]);
  expect(auction.sessions[1]).toBe(before.auction.sessions[1]);
  expect(feed).toEqual([event]);
});

test('the list of lots follows a lot that tells no session', () => {
  const lot = lotWith();
  const before = room();
  // The lot can be found by its place in the second session alone, where the new price has to
  // arrive too.
  const sessions = [session(1), session(2, [later, lot])];
  const auction = { ...before.auction, lots: [later, lot], sessions };
  const after = handleLiveAuctionFeedEvent({ ...before, auction }, bid).state.auction;
  expect(after.sessions[1]?.lots).toEqual(after.lots);
  expect(after.lots[1]?.currentBid).toBe(3000);
});

test('the feed holds the events of the current lot, each once', () => {
  const once = handleLiveAuctionFeedEvent(room(), bid).state;
  // The same event can come twice, so the second leaves the feed as it was; a bid on another lot
  // never enters it.
  expect(handleLiveAuctionFeedEvent(once, bid).state.feed).toEqual([bid]);
  expect(handleLiveAuctionFeedEvent(once, { ...bid, lotId: 'later' }).state.feed).toEqual([bid]);
  // The history can bring what the house couldn't tell at once.
  expect(mergeFeeds([{ ...bid, currentBid: undefined }], [bid])).toEqual([bid]);
});

test('the room goes on after its own lot only, and back to a lot that is reopened', () => {
  // `moveOnFrom` names the lot to leave, not the one to go to.
  const next = (event: LiveAuctionFeedEvent, before = room()) =>
    handleLiveAuctionFeedEvent(before, event).moveOnFrom;
  expect(next({ ...closed, isWinner: false })).toBe('lot');
  expect(next({ ...closed, isWinner: false, lotId: 'later' })).toBeUndefined();
  // The event is about `later`, yet the room is told to leave its own lot.
  expect(next({ __typename: 'ReOpenableLot', lotId: 'later' })).toBe('lot');
  const withdrawn = {
    __typename: 'LotWithdrawnStateChanged',
    lotId: 'lot',
    withdrawnStateChange: 'Withdrawn',
  } as const;
  expect(next(withdrawn)).toBe('lot');
  expect(next({ ...withdrawn, withdrawnStateChange: 'UnWithdrawn' })).toBeUndefined();
  // Who has gone on from it comes back for a lot that is reopened as well.
  const after = handleLiveAuctionFeedEvent(room(), withdrawn).state;
  // The reopened lot isn't among the two of this sale. The lot to leave is now `later`, the one
  // that remains after the withdrawal.
  expect(next({ __typename: 'ReOpenableLot', lotId: 'sold' }, after)).toBe('later');
  // It was the last lot until a withdrawn one is sold after all.
  const last = handleLiveAuctionFeedEvent(room(), { ...closed, isWinner: false }).state;
  // An opened lot draws the room along if its own lot is over and `autoAdvance` is on; the three
  // cases below drop one condition at a time.
  const openedLater = { __typename: 'OpenedLot', lotId: 'later' } as const;
  expect(next(openedLater, { ...last, autoAdvance: true })).toBe('lot');
  expect(next(openedLater, { ...last, autoAdvance: false })).toBeUndefined();
  expect(next(openedLater, { ...room(), autoAdvance: true })).toBeUndefined();
  // On the block it is still to be closed.
  const opened = handleLiveAuctionFeedEvent(room(), { __typename: 'OpenedLot', lotId: 'lot' });
  // The same withdrawal moved the room on above, when its lot hadn't been opened.
  expect(next(withdrawn, opened.state)).toBeUndefined();
});

test('what concerns the whole sale', () => {
  const after = (event: LiveAuctionFeedEvent) => handleLiveAuctionFeedEvent(room(), event);
  const cap = { userId: 'u', maxAmount: 9, amountInUse: 4, isCapReached: false };
  // The event's `maxAmount` becomes the `amount` of the cap, and the feed stays empty as no lot is
  // concerned.
  expect(after({ __typename: 'SetBidCap', ...cap }).state).toMatchObject({
    auction: { bidCap: { amount: 9, amountInUse: 4 } },
    feed: [],
  });
  const capped = after({ __typename: 'UpdatedBidCap', ...cap, isCapReached: true }).state;
  expect(capped.auction.bidCap).toMatchObject({ isCapReached: true });
  // Starts from the capped state, so that there is a cap to remove.
  const lifted = handleLiveAuctionFeedEvent(capped, { __typename: 'RemovedBidCap', userId: 'u' });
  expect(lifted.state.auction.bidCap).toBeUndefined();
  const change = { __typename: 'SessionStateChanged', sessionId: 1, nextSessionId: 2 } as const;
  // The session that was rewound ends up `Closed`, and `nextSession` is the sale's own session
  // found by the id 2 in the event.
  const rewound = after({ ...change, sessionStateChange: 'SessionRewound' }).state.auction;
  expect(rewound).toMatchObject({
    sessionStatus: 'NoSessionHappening',
    currentSession: undefined,
    nextSession: { id: 2 },
    sessions: [{ state: 'Closed' }, { state: 'PreOpen' }],
  });
  expect(after({ __typename: 'AuctionRewound' })).toMatchObject({ refetch: true });
  const cancelled = { __typename: 'CancelUserBidsForLot', lotId: 'lot' } as const;
  expect(after(cancelled)).toMatchObject({ refetch: true });
  const withdrawn = { lotId: 'lot', withdrawnStateChange: 'Withdrawn' } as const;
  // One of the two lots is withdrawn, so the count goes from 2 to 1.
  expect(
    after({ __typename: 'LotWithdrawnStateChanged', ...withdrawn }).state.auction,
  ).toMatchObject({ totalUnwithdrawnLots: 1 });
});
