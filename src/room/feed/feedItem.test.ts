/*
 * Pins down the wording and the listing rules of the feed. The table sends each event through
 * `say`, which flattens a row to one string so that message and undo flag are checked together.
 * The other tests cover a user without a paddle, the filtering of the feed with its waiting entry,
 * and the keys of entries.
 */
import type { LiveAuctionFeedEvent } from '@/api/liveEvents';
import { feedKeyExtractor, getFeedItem, getShownFeed } from './feedItem';

/**
 * Two events made without facts share the amount 5000, so they count as equal bids unless a test
 * overrides `currentBid`. The facts are spread last and win over these defaults.
 */
const event = (__typename: string, facts: object = {}) =>
  ({ __typename, lotId: 'lot', seqNr: 9, currentBid: 5000, ...facts }) as LiveAuctionFeedEvent;

/**
 * Matches the default `paddleId` of `say`, which makes these bids the user's own.
 */
const own = { paddleId: 7 };
const others = { paddleId: 8 };

/**
 * The lot number 12 and GBP recur in the expected texts. An event that isn't told gives undefined,
 * not a string.
 */
const say = (each: LiveAuctionFeedEvent, previous?: LiveAuctionFeedEvent, paddleId = 7) => {
  const row = getFeedItem(each, previous, 12, paddleId, 'GBP');
  return row && `${row.message}${row.showUndoLastBid ? ' / undone' : ''}`;
};

// Each case holds the expected text, the event and, where it matters, the event before it. A
// reactive bid of 5000 after a room bid of 4500 displaces nothing, so it reads as a plain own bid.
it.each([
  ['Sold!', event('ClosedLot', { sold: true })],
  ['Lot closed', event('ClosedLot', { sold: false })],
  ['Bid, Ahead of You / undone', event('ConsignorBid'), event('BidOnLot', own)],
  ['Bid, Ahead of Last / undone', event('ConsignorBid'), event('BidOnLot', others)],
  ['Bid', event('ConsignorBid'), event('AdminBid')],
  ['Your bid', event('BidOnLot', own)],
  ['Advance Bid', event('BidOnLot', { ...others, isAdvance: true })],
  ['Online', event('BidOnLot', others)],
  ['Bid, Ahead of You / undone', event('ReactiveBid', others), event('BidOnLot', own)],
  ['Your Bid, Ahead of Last / undone', event('ReactiveBid', own), event('AdminBid')],
  ['Bid, Ahead of Last / undone', event('ReactiveBid', others), event('AdminBid')],
  ['Your bid', event('ReactiveBid', own), event('AdminBid', { currentBid: 4500 })],
  // Of two amounts that the house couldn't tell nobody knows that they are equal.
  [
    'Bid',
    event('ReactiveBid', { ...others, currentBid: undefined }),
    event('BidOnLot', { ...own, currentBid: undefined }),
  ],
  ['Phone', event('AdminBid', { bidType: 'Phone' })],
  ['Room', event('AdminBid', { bidType: 'Floor' })],
  [
    'An equal bid of 6,000 GBP was placed ahead of yours.',
    event('AbsenteeBidAmountReached', { bidAmount: 6000 }),
  ],
  ['Lot 12 is now open for bidding', event('OpenedLot')],
  ['Lot is reopened for bidding', event('OpenedLot'), event('ConfirmLotSaleResult')],
  ['Next Bid: 7,000 GBP', event('AdjustBidAsk', { customBidAsk: 7000 })],
  [
    'Lot 12 has been withdrawn',
    event('LotWithdrawnStateChanged', { withdrawnStateChange: 'Withdrawn' }),
  ],
  [undefined, event('AbsenteeBidAmountReached', { isLeader: true })],
  [undefined, event('MissingLeader')],
])('says "%s"', (text, ...[each, previous]: LiveAuctionFeedEvent[]) => {
  expect(say(each!, previous)).toBe(text);
});

it('calls no bid the user’s before there is a paddle', () => {
  // Both paddle numbers are undefined here, so a bare comparison would call them equal and claim
  // the bid for the user.
  expect(
    getFeedItem(event('BidOnLot', { paddleId: undefined }), undefined, 1, undefined, ''),
  ).toMatchObject({ message: 'Online', amount: 5000 });
});

it('lists what has something to say, with the latest notice alone', () => {
  // Notice B gets number 5 and A gets 4, so B is the newer one and comes first, as in a real feed.
  const notices = ['B', 'A'].map((notice, index) =>
    event('UpdatedLotSaleroomNotice', { notice, seqNr: 5 - index }),
  );
  // The lowered bid has no description and drops out, and the older notice at index 3 gives way to
  // the one at index 1.
  const feed = [event('CurrentBidLowered'), notices[0]!, event('OpenedLot'), notices[1]!];
  expect(getShownFeed(feed, 'Opened')).toEqual([feed[1], feed[2]]);
  const waiting = expect.objectContaining({ comment: 'Waiting for lot to open' });
  expect(getShownFeed([], 'ReOpenable')).toEqual([waiting]);
  expect(getShownFeed([], 'Opened')).toEqual([]);
  expect(getShownFeed(feed, 'Published')).toEqual([waiting, feed[1], feed[2]]);
});

it('knows an entry again when others come before it', () => {
  // The first two share number 9 and differ only in kind; the third has no number, so its content
  // serves as key.
  const entries = [
    event('BidOnLot'),
    event('ClosedLot'),
    event('CommentOnLot', { seqNr: undefined }),
  ];
  expect(new Set(entries.map(feedKeyExtractor)).size).toBe(3);
});
