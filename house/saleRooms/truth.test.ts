import { executeSync, parse } from 'graphql';

import { AuctionQuery, type Auction as Seen, type Lot as SeenLot } from '@/api/auction';
import { LiveAuctionFeedSubscription } from '@/api/liveEvents';
import { TimedAuctionSubscription } from '@/api/timedEvents';
import { handleLiveAuctionFeedEvent } from '@/auction/liveEventEffects';
import { handleTimedSubscriptionEvent } from '@/auction/timedEventEffects';

import { customerSchema as schema } from '../graphql/schemas';
import { createHouse } from '../house';
import { askOf, selectableSteps } from './bidTable';
import { placeAdvanceBid, placeOnlineBid, takesBids } from './bidding';
import { keepSale } from './clockwork';
import { commands } from './commands';
import { runOverEvent } from './socket';

// The app's texts and screens have no part in what a sale comes to.
jest.mock('@/core/utilities', () => ({}));
jest.mock('@/localisation/stringConstants', () => ({ StringConstants: {} }));

const bidders = ['arden', 'nodocument', 'collector', 'gold'];

const auctionDocument = parse(AuctionQuery.query);

const money = (lot: SeenLot) => ({
  lotNr: lot.lotNr,
  state: lot.state,
  withdrawn: lot.withdrawn,
  currentBid: lot.currentBid,
  customBidAsk: lot.customBidAsk,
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

const kinds = {
  m10416: {
    document: parse(TimedAuctionSubscription.query),
    field: 'auction',
    follow: followTimed,
  },
  g10402: {
    document: parse(LiveAuctionFeedSubscription.query),
    field: 'liveAuctionFeed',
    follow: followLive,
  },
};

/** What the house does by hand while everybody bids. Not all of it is for both kinds of sale. */
const corrections = [
  'cancelBids',
  'close',
  'reinstate',
  'reopen',
  'setAsk',
  'setCurrentBid',
  'setReserve',
  'undo',
  'withdraw',
];

const acceptances = [
  'AutomaticAdvanceReactiveBids',
  'ManualAdvanceReactiveBids',
  'AbsenteeBids',
] as const;

/** A sale of the house in which everybody may bid, and some who hear of it as the app does. */
function attend(id: keyof typeof kinds) {
  const house = createHouse();
  const { store } = house;
  let now = store.now();
  store.now = () => now;
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  const { document, field, follow } = kinds[id];
  const auction = store.auctions.get(id)!;
  auction.lots.splice(12);
  bidders.forEach((clientId, index) =>
    auction.registrations.set(clientId, {
      clientId,
      paddle: 5000 + index,
      status: 'Approved',
      source: 'Online',
      registeredAt: now,
      bidCap: index ? undefined : 1_000_000,
    }),
  );
  // The first lots close within the next minutes.
  auction.lots.forEach((lot, index) => {
    if (lot.closingTime) lot.closingTime = now + (index + 2) * 60_000;
  });
  auction.dates.liveBidding &&= now;

  function look(viewer: string | undefined): Seen {
    const { data } = executeSync({
      schema,
      document: auctionDocument,
      variableValues: { auctionId: id },
      contextValue: { house, viewer: viewer && store.clients.get(viewer), origin: '' },
    });
    return AuctionQuery.parse(data).auction;
  }
  const seen = new Map([undefined, ...bidders].map((viewer) => [viewer, look(viewer)]));
  const lookingAgain = new Set<string | undefined>();
  store.listen((change) => {
    if (change.kind !== 'saleEvent' || change.event.auctionId !== id) return;
    for (const [viewer, known] of seen) {
      const frame = runOverEvent(schema, { document, field, auctionId: id }, change.event, viewer);
      const next = frame && follow(known, frame.data);
      if (next === 'refetch') lookingAgain.add(viewer);
      else if (next) seen.set(viewer, next);
    }
  });

  return {
    store,
    auction,
    wait: (milliseconds: number) => (now += milliseconds),
    expectTruth() {
      for (const viewer of lookingAgain) seen.set(viewer, look(viewer));
      lookingAgain.clear();
      for (const [viewer, known] of seen) {
        const truth = look(viewer);
        expect([viewer, known.bidCap, ...known.lots.map(money)]).toEqual([
          viewer,
          truth.bidCap,
          ...truth.lots.map(money),
        ]);
      }
    },
  };
}

/** Numbers that jump about but are the same in every run. */
let seed = 1;
const draw = (upTo: number) => {
  seed = (seed * 48271) % 2147483647;
  return seed % upTo;
};

/** What is left for a lot that is still to come up meets the book and the consignor on the block. */
function bidAhead({ store, auction }: ReturnType<typeof attend>, round: number) {
  // Each way to take such bids has leads that begin and end in its own order.
  auction.bidAcceptance = acceptances[round % 3]!;
  const lot = auction.lots.find(({ state, withdrawn }) => state === 'Published' && !withdrawn);
  const step = lot && selectableSteps(auction).filter((amount) => amount >= askOf(auction, lot)!);
  const amount = step?.[draw(12)];
  if (!lot || !amount) return;
  const client = store.clients.get(bidders[draw(bidders.length)]!);
  try {
    placeAdvanceBid(store, client, { auctionId: auction.id, lotId: lot.id, amount });
  } catch {
    // Not every client may bid so much.
  }
}

function bidAtRandom({ store, auction }: ReturnType<typeof attend>): string | undefined {
  const open = auction.lots.filter((lot) => takesBids(auction, lot, store.now())).slice(0, 5);
  const lot = open[draw(open.length || 1)];
  const ask = lot && askOf(auction, lot);
  if (!ask || draw(3) || ask > 2 * (lot.estimate.low ?? 0)) return undefined;
  const steps = selectableSteps(auction).filter((step) => step >= ask);
  const amount = auction.type === 'Live' ? ask : (steps[draw(6)] ?? ask);
  try {
    const client = store.clients.get(bidders[draw(bidders.length)]!);
    return placeOnlineBid(store, client, { auctionId: auction.id, lotId: lot.id, amount });
  } catch (error) {
    return (error as Error).message;
  }
}

describe.each(['m10416', 'g10402'] as const)('%s: whoever hears the events knows', (id) => {
  test('how the bidding went', () => {
    const sale = attend(id);
    const answers: (string | undefined)[] = [];
    for (let second = 0; second < 600; second++) {
      sale.wait(1000);
      keepSale(sale.store, sale.auction, new Set());
      for (let order = 0; order < 3; order++) answers.push(bidAtRandom(sale));
    }
    expect(answers.filter((answer) => answer === 'BidWithYou').length).toBeGreaterThan(30);
    expect(sale.auction.lots.filter(({ state }) => state === 'Closed').length).toBeGreaterThan(5);
    sale.expectTruth();
  });

  test('what the house has corrected', () => {
    const sale = attend(id);
    const { store, auction, wait, expectTruth } = sale;
    let corrected = 0;
    for (let round = 0; round < 60; round++) {
      if (auction.type === 'Live') bidAhead(sale, round);
      for (let second = 0; second < 5; second++) {
        wait(1000);
        keepSale(store, auction, new Set());
        bidAtRandom(sale);
      }
      const lot = auction.lots[draw(4)]!;
      const amount = Math.max(100, (askOf(auction, lot) ?? 100) + 100 * (draw(9) - 4));
      const order = { lotId: lot.id, clientId: bidders[draw(4)], amount, minutes: 5 };
      try {
        commands[corrections[draw(corrections.length)]!]!({ store, auction, order });
        corrected += 1;
      } catch {
        // What can't be done to the lot must change nothing.
      }
      expectTruth();
    }
    expect(corrected).toBeGreaterThan(20);
  });
});
