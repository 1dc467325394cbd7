import { LiveAuctionFeedQuery, queryEventToSubscriptionEvent } from './liveFeed';
import { LiveAuctionFeedSubscription } from './liveEvents';
import { TimedAuctionSubscription } from './timedEvents';

const timed = (event: object) =>
  TimedAuctionSubscription.parse({ auction: { auctionId: 'a', ...event } }).auction.fragment;
const live = (event: object) =>
  LiveAuctionFeedSubscription.parse({ liveAuctionFeed: { auctionId: 'a', ...event } })
    .liveAuctionFeed.fragment;

const bid = {
  __typename: 'BidOnLotEvent',
  lotId: 'l',
  seqNr: 1,
  paddleId: '17',
  currentBid: 250,
  numberOfBids: 1,
  highBid: null,
  reserveMet: false,
  timePlaced: null,
  myBid: false,
  effectOnUser: 'NoEffect',
};
const adjusted = {
  __typename: 'AdjustCurrentBidEvent',
  lotId: 'l',
  currentBid: null,
  leader: { __typename: 'Leader', paddleId: '007', highBid: null },
  numberOfBids: 0,
  effectOnUser: 'NoEffect',
};
const sessionChange = {
  __typename: 'SessionStateChanged',
  sessionStateChange: 'SessionRewound',
  sessionId: 1,
};
const undo = {
  __typename: 'AdminUndoBid',
  previousCurrentBid: 900,
  currentBid: 800,
  reserveMet: true,
  lotId: 'l',
  optionalPaddleId: 12,
  numberOfBids: 3,
  effectOnUser: 'NoEffect',
};

test.each([
  [timed, { __typename: 'Fireworks', lotId: 5 }, { typeName: 'Fireworks' }],
  [timed, bid, { currentBid: 250, highBid: undefined, effectOnUser: 'NoEffect' }],
  [timed, { ...bid, effectOnUser: 'Joy' }, 'Expected one of'],
  [timed, { ...bid, currentBid: 250.5 }, 'Expected integer'],
  [timed, { ...bid, currentBid: '250' }, 'Expected number'],
  [timed, adjusted, { leader: { paddleId: 7, highBid: undefined } }],
  [timed, { ...adjusted, leader: { paddleId: '7a' } }, 'Expected'],
  [timed, { __typename: 'CurrentBidLoweredEvent', lotId: 'l', myBid: true }, 'Expected number'],
  [live, { __typename: 'AuctionOpened' }, { seqNr: undefined }],
  [live, { __typename: 'AuctionOpened', seqNr: 12.5 }, 'Expected integer'],
  [live, sessionChange, { currentSessionId: undefined, nextSessionId: undefined }],
  [live, { ...sessionChange, sessionStateChange: 'SessionEaten' }, 'Expected one of'],
  [live, { __typename: 'ConfirmLotSaleResult', lotId: 'l' }, 'Expected number'],
])('reading an event of the sale room, %#', (read, event, expected) => {
  if (typeof expected === 'string') expect(() => read(event)).toThrow(expected);
  else expect(read(event)).toMatchObject(expected);
});

test('an event is written back as it came, its paddle in plain decimals', () => {
  const raw = { auction: { auctionId: 'a', ...adjusted } };
  expect(TimedAuctionSubscription.serialize(TimedAuctionSubscription.parse(raw))).toEqual({
    auction: { ...raw.auction, leader: { ...adjusted.leader, paddleId: '7' } },
  });
});

test("a lot's history speaks in the words of live events", () => {
  const item = { auctionId: 'a', typeName: 'x', seqNr: 4 };
  const closed = { __typename: 'ClosedLot', lotId: 'l', sold: true, premiums: { finalPrice: 900 } };
  const floor = { ...undo, __typename: 'AdminBid', bidType: 'Floor' };
  const { liveAuctionFeed: items } = LiveAuctionFeedQuery.parse({
    liveAuctionFeed: [
      { ...item, ...undo },
      { ...item, ...floor },
      { ...item, ...closed, premiums: { __typename: 'Premiums', finalPrice: 900 } },
      { ...item, __typename: 'SessionStateChanged' },
    ],
  });
  expect(items.map(queryEventToSubscriptionEvent)).toEqual([
    live({ ...undo, seqNr: 4 }),
    live({ ...floor, seqNr: 4 }),
    {
      __typename: 'ClosedLot',
      lotId: 'l',
      seqNr: 4,
      sold: true,
      isWinner: false,
      premiums: {
        __typename: 'Premiums',
        finalPrice: 0,
        currentBuyersPremium: 0,
        currentOverheadPremium: 0,
      },
    },
    undefined,
  ]);
});
