import { createStore, type Store } from '../store/store';
import type { Auction, Client, Lot, SaleEvent } from '../store/types';
import { placeAdvanceBid, placeOnlineBid } from './bidding';
import { eventFor } from './events';

/** Small sales for tests, at a clock that stands still until it is moved. */
export function openSale(
  sale: Partial<Auction> = {},
  lots: Partial<Lot>[] = [{}],
  bidders = ['ann', 'bob', 'cat'],
) {
  const store = createStore();
  let now = Date.parse('2030-05-01T12:00:00Z');
  store.now = () => now;
  const isLive = sale.type === 'Live';
  const auction = {
    id: 'sale',
    type: 'Timed',
    state: isLive ? 'Live' : 'Opened',
    title: 'Sale',
    saleNumber: 'S1',
    slug: { year: '2030', name: 'sale' },
    bidTypes: { online: true, phone: true, saleroom: true },
    bidAcceptance: 'AutomaticAdvanceReactiveBids',
    dates: { publish: now, open: now, close: now + 3_600_000, end: now + 3_600_000 },
    bidTable: [
      { from: 0, increment: 50 },
      { from: 1000, increment: 100 },
      { from: 5000, increment: 250 },
    ],
    closingInterval: 'OneMinute',
    metadata: [],
    sessions: [],
    registrations: new Map(
      bidders.map((clientId, index) => [
        clientId,
        { clientId, paddle: index + 1, status: 'Approved', source: 'Online', registeredAt: now },
      ]),
    ),
    events: [],
    ...sale,
    lots: lots.map((lot, index) => ({
      id: `lot${index + 1}`,
      auctionId: 'sale',
      nr: index + 1,
      state: isLive ? 'Opened' : 'Published',
      withdrawn: false,
      sold: false,
      startingBid: 100,
      estimate: { low: 400, high: 600, uponRequest: false },
      closingTime: isLive ? undefined : now + 3_600_000,
      bids: [],
      maxima: [],
      absenteeBids: [],
      ...lot,
    })),
  } as unknown as Auction;
  store.addAuction(auction);
  for (const id of bidders) {
    store.clients.set(id, { id, status: { kind: 'Transactional' } } as Client);
  }

  const lot = auction.lots[0]!;

  /** Places a bid and gives the house's answer, or the message of its refusal. */
  function ask<Bid>(
    place: (by: Store, client: Client | undefined, bid: Bid) => string,
    clientId: string,
    bid: Bid,
  ): string {
    now += 1;
    try {
      return place(store, store.clients.get(clientId), bid);
    } catch (error) {
      return (error as Error).message;
    }
  }

  return {
    store,
    auction,
    lot,
    bid: (clientId: string, amount: number, { id: lotId } = lot) =>
      ask(placeOnlineBid, clientId, { auctionId: auction.id, lotId, amount }),
    /** Bids on the first lot before it comes up. */
    advance: (clientId: string, amount: number, additionalLotsToBuy?: number) =>
      ask(placeAdvanceBid, clientId, {
        auctionId: auction.id,
        lotId: lot.id,
        amount,
        additionalLotsToBuy,
      }),
    wait(milliseconds: number) {
      now += milliseconds;
    },
  };
}

export const priceOf = ({ bids }: Lot) => bids.map(({ amount, clientId }) => [clientId, amount]);

/** What a viewer has heard, each event with the members asked for. */
export function heard(events: SaleEvent[], viewer: string | undefined, ...members: string[]) {
  return events.flatMap((event) => {
    const view = eventFor(event, viewer);
    return view ? [[event.kind, ...members.map((member) => view[member])]] : [];
  });
}

export type Sale = ReturnType<typeof openSale>;
export type { Store };
