import type { Auction, Lot } from '@/api/auction';
import type { FutureAddedValue } from '@/api/codec';
import type { TimedAuctionEvent } from '@/api/timedEvents';
import { auctionWith, lotWith } from './fixtures';
import { handleTimedSubscriptionEvent } from './timedEventEffects';

const leader = { __typename: 'LotLeader', highBid: 700 };
const log = (amount: number, bidDate = '') => ({
  __typename: 'BidLog',
  amount,
  auctionId: 'sale',
  lotId: 'lot',
  paddleId: '12',
  bidDate,
});
const latest = log(700, 'then');
const before = lotWith({ leader, myLatestBid: latest, reserveMet: true });

const bid = {
  __typename: 'BidOnLotEvent',
  lotId: 'lot',
  paddleId: '12',
  currentBid: 800,
  numberOfBids: 4,
  reserveMet: true,
  myBid: true,
  highBid: 900,
  timePlaced: 'now',
  effectOnUser: 'HighBidWithYou',
} as const;
const consignor = {
  __typename: 'ConsignorBidEvent',
  lotId: 'lot',
  currentBid: 800,
  numberOfBids: 4,
  effectOnUser: 'NoEffect',
} as const;
const reactive = { ...bid, __typename: 'ReactiveBidEvent', myBid: false } as const;
const premiums = {
  __typename: 'Premiums',
  finalPrice: 1250,
  currentBuyersPremium: 200,
  currentOverheadPremium: 50,
};
const closed = { __typename: 'ClosedLotEvent', lotId: 'lot', isWinner: true } as const;

const unknown = 'ConsignorBidAheadOfMoon' as FutureAddedValue;

test.each<[event: TimedAuctionEvent, change: Partial<Lot>]>([
  [bid, { currentBid: 800, numberOfBids: 4, leader: { ...leader, highBid: 900 }, bidPlaced: true }],
  [bid, { myLatestBid: log(900, 'now') }],
  [
    { ...bid, highBid: undefined },
    { leader: undefined, myLatestBid: latest },
  ],
  [{ ...bid, timePlaced: undefined }, { myLatestBid: undefined }],
  [{ ...consignor, bidAhead: 'ConsignorBidAheadOfYou' }, { myLatestBid: log(800) }],
  [{ ...consignor, bidAhead: 'ConsignorBidAheadOfLast' }, { myLatestBid: latest }],
  [
    { ...consignor, bidAhead: unknown },
    { myLatestBid: undefined, leader: undefined },
  ],
  [
    { ...reactive, reactiveBidAhead: 'ReactiveBidAheadOfYou' },
    { myLatestBid: log(800), leader },
  ],
  [reactive, { myLatestBid: latest, bidPlaced: false, currentBid: 800 }],
  [
    { ...closed, premiums },
    { state: 'Closed', sold: true, leader: { ...leader, highBid: 1000 } },
  ],
  [closed, { leader: { ...leader, highBid: 0 }, premiums: before.premiums }],
  [
    { ...closed, isWinner: false },
    { sold: true, leader: undefined },
  ],
  [
    { ...consignor, __typename: 'AdjustCurrentBidEvent', currentBid: 600 },
    { leader: undefined, currentBid: 600 },
  ],
  [
    { __typename: 'LotExtendedEvent', lotId: 'lot', newClosingTime: 't' },
    { state: 'Extended', closingTime: 't' },
  ],
  [{ __typename: 'LotReopenedEvent', lotId: 'lot', newClosingTime: 't' }, { closingTime: 't' }],
])('what %j changes on its lot', (event, change) => {
  const auction = auctionWith({ lots: [lotWith({ lotId: 'other' }), before] });
  const after = handleTimedSubscriptionEvent(auction, event);
  expect(after).toMatchObject({ lots: [auction.lots[0], { ...change }] });
});

test('a lot has one entry among the bids of the user, which knows who leads', () => {
  const first = handleTimedSubscriptionEvent(auctionWith(), bid);
  const second = handleTimedSubscriptionEvent(first as ReturnType<typeof auctionWith>, bid);
  expect(second).toMatchObject({ bids: [{ lot: { lotId: 'lot' }, bidWithYou: true }] });
  const rival = { ...bid, myBid: false, highBid: undefined };
  expect(
    handleTimedSubscriptionEvent(second as ReturnType<typeof auctionWith>, rival),
  ).toMatchObject({ bids: [{ bidWithYou: false }] });
});

test('a proxy that answers the consignor gives the user the lead back', () => {
  const after = (auction: Auction, event: TimedAuctionEvent) =>
    handleTimedSubscriptionEvent(auction, event) as Auction;
  const outbid = after(auctionWith({ lots: [before] }), consignor);
  expect(outbid.lots[0]?.leader).toBeUndefined();
  expect(after(outbid, reactive).lots[0]).toMatchObject({ leader: { highBid: 900 } });
});

test('an extension moves the end of the sale only when that is near', () => {
  const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  const extended = {
    __typename: 'LotExtendedEvent',
    lotId: 'lot',
    newClosingTime: 'later',
  } as const;
  const closeAfter = (close?: string) =>
    handleTimedSubscriptionEvent(
      auctionWith({ auctionDates: { __typename: 'AuctionDates', close } }),
      extended,
    );
  expect(closeAfter(inMinutes(4.98))).toMatchObject({ auctionDates: { close: 'later' } });
  expect(closeAfter(undefined)).toMatchObject({ auctionDates: { close: 'later' } });
  const far = inMinutes(5.1);
  expect(closeAfter(far)).toMatchObject({ auctionDates: { close: far } });
});

test('what an event alone does not tell is asked for', () => {
  const cancelled = { __typename: 'CancelUserBidsForLotEventV2', lotId: 'lot' } as const;
  expect(handleTimedSubscriptionEvent(auctionWith(), cancelled)).toBe('refetch');
});
