import { executeSync } from 'graphql';

import { AuctionQuery, type Auction as Seen, type Lot as SeenLot } from '@/api/auction';
import { LiveAuctionFeedSubscription } from '@/api/liveEvents';
import { TimedAuctionSubscription } from '@/api/timedEvents';
import { handleLiveAuctionFeedEvent } from '@/auction/liveEventEffects';
import { handleTimedSubscriptionEvent } from '@/auction/timedEventEffects';

import { customerSchema as schema } from '../graphql/schemas';
import { createHouse } from '../house';
import { askOf, selectableSteps } from './bidTable';
import { placeOnlineBid, takesBids } from './bidding';
import { keepSale } from './clockwork';
import { runOverEvent } from './socket';

// The app's texts and screens have no part in what a sale comes to.
jest.mock('@/core/utilities', () => ({}));
jest.mock('@/localisation/stringConstants', () => ({ StringConstants: {} }));

const house = createHouse();
const { store } = house;
let now = store.now();
store.now = () => now;
jest.spyOn(Date, 'now').mockImplementation(() => now);

function look(auctionId: string, viewer: string | undefined): Seen {
  const { data } = executeSync({
    schema,
    document: AuctionQuery.query,
    variableValues: { auctionId },
    contextValue: { house, viewer: viewer && store.clients.get(viewer), origin: '' },
  });
  return AuctionQuery.parse(data).auction;
}

const money = (lot: SeenLot) => ({
  lotNr: lot.lotNr,
  state: lot.state,
  currentBid: lot.currentBid,
  numberOfBids: lot.numberOfBids,
  reserveMet: lot.reserveMet,
  sold: lot.sold,
  leader: lot.leader?.highBid,
  bidPlaced: lot.bidPlaced,
  effectOnUser: lot.effectOnUser,
  finalPrice: lot.premiums.finalPrice,
  closingTime: lot.closingTime,
});

type Follower = (seen: Seen, data: unknown) => Seen | 'refetch';

const followTimed: Follower = (seen, data) =>
  handleTimedSubscriptionEvent(seen, TimedAuctionSubscription.parse(data).auction.fragment);
const followLive: Follower = (auction, data) => {
  const event = LiveAuctionFeedSubscription.parse(data).liveAuctionFeed.fragment;
  const { state, refetch } = handleLiveAuctionFeedEvent({ auction, feed: [] }, event);
  return refetch ? 'refetch' : state.auction;
};

/** Numbers that jump about but are the same in every run. */
let seed = 1;
const draw = (upTo: number) => {
  seed = (seed * 48271) % 2147483647;
  return seed % upTo;
};

const kinds = {
  m10416: { document: TimedAuctionSubscription.query, field: 'auction', follow: followTimed },
  g10402: {
    document: LiveAuctionFeedSubscription.query,
    field: 'liveAuctionFeed',
    follow: followLive,
  },
};

test.each(['m10416', 'g10402'] as const)('%s: whoever hears the events knows the truth', (id) => {
  const { document, field, follow } = kinds[id];
  const auction = store.auctions.get(id)!;
  const bidders = ['arden', 'nodocument', 'collector', 'gold'];
  bidders.forEach((clientId, index) =>
    auction.registrations.set(clientId, {
      clientId,
      paddle: 5000 + index,
      status: 'Approved',
      source: 'Online',
      registeredAt: now,
    }),
  );
  // The first lots close within the next minutes.
  auction.lots.forEach((lot, index) => {
    if (lot.closingTime) lot.closingTime = now + (index + 2) * 60_000;
  });
  auction.dates.liveBidding &&= now;

  const viewers = [undefined, ...bidders];
  const seen = new Map(viewers.map((viewer) => [viewer, look(id, viewer)]));
  const stop = store.listen((change) => {
    if (change.kind !== 'saleEvent' || change.event.auctionId !== id) return;
    for (const [viewer, known] of seen) {
      const subscription = { document, field, auctionId: id };
      const frame = runOverEvent(schema, subscription, change.event, viewer);
      if (!frame) continue;
      const next = follow(known, frame.data);
      seen.set(viewer, next === 'refetch' ? look(id, viewer) : next);
    }
  });

  const answers: Record<string, number> = {};
  for (let second = 0; second < 600; second++) {
    now += 1000;
    keepSale(store, auction, new Set());
    for (let order = 0; order < 3; order++) {
      const open = auction.lots.filter((lot) => takesBids(auction, lot, now)).slice(0, 5);
      const lot = open[draw(open.length || 1)];
      const ask = lot && askOf(auction, lot);
      if (!ask || draw(3) || ask > 2 * (lot.estimate.low ?? 0)) continue;
      const steps = selectableSteps(auction).filter((step) => step >= ask);
      const amount = auction.type === 'Live' ? ask : (steps[draw(6)] ?? ask);
      let answer: string;
      try {
        const client = store.clients.get(bidders[draw(bidders.length)]!);
        answer = placeOnlineBid(store, client, { auctionId: id, lotId: lot.id, amount });
      } catch (error) {
        answer = (error as Error).message;
      }
      answers[answer] = (answers[answer] ?? 0) + 1;
    }
  }
  stop();
  expect(answers.BidWithYou).toBeGreaterThan(30);
  expect(auction.lots.filter(({ state }) => state === 'Closed').length).toBeGreaterThan(5);
  for (const [viewer, known] of seen) {
    expect([viewer, ...known.lots.map(money)]).toEqual([
      viewer,
      ...look(id, viewer).lots.map(money),
    ]);
  }
});
