import type { Lot as SeenLot } from '@/api/auction';

import { createHouse } from '../house';
import { askOf, selectableSteps } from './bidTable';
import { placeAdvanceBid, placeOnlineBid, takesBids } from './bidding';
import { keepSale } from './clockwork';
import { commands } from './commands';
import { followSale } from './followers';

// The app's texts and screens have no part in what a sale comes to.
jest.mock('@/core/utilities', () => ({}));
jest.mock('@/localisation/stringConstants', () => ({ StringConstants: {} }));

const bidders = ['arden', 'nodocument', 'collector', 'gold'];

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
function attend(id: string) {
  const house = createHouse();
  const { store } = house;
  let now = store.now();
  store.now = () => now;
  jest.spyOn(Date, 'now').mockImplementation(() => now);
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

  const { look, getRooms } = followSale(house, auction, [undefined, ...bidders]);

  return {
    store,
    auction,
    wait: (milliseconds: number) => (now += milliseconds),
    expectTruth() {
      for (const [viewer, { auction: known }] of getRooms()) {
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
