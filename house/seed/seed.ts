import { bookBid } from '../saleRooms/bidding';
import { stepAtLeast } from '../saleRooms/bidTable';
import { catchUp } from '../saleRooms/clockwork';
import { enrol } from '../saleRooms/enrolment';
import type { Store } from '../store/store';
import type { SaveableType } from '../store/types';
import { makeAuction, type Crowd } from './auctions';
import type { Interest } from './bidding';
import { makeOlderSales } from './olderSales';
import { makePages } from './pages';
import { makeRetailItems } from './retail';
import {
  advanceBids,
  bidCaps,
  makeClients,
  pastBids,
  registrations,
  waitingRegistrations,
} from './clients';
import { sales, type Sale } from './sales';
import { topics, type Topic } from './topics';

/** Fills the house. It is the same at every start, with its times relative to now. */
export function seed(store: Store) {
  for (const client of makeClients()) store.clients.set(client.id, client);
  for (const item of makeRetailItems(store.now())) store.retailItems.set(item.id, item);
  for (const page of makePages(store.now())) store.pages.set(page.path, page);
  for (const sale of sales) openSale(store, sale);
  for (const auction of makeOlderSales((saleNumber) => crowdOf(store, saleNumber))) {
    store.olderAuctions.set(auction.saleNumber, auction);
  }
  addAdvanceBids(store);
  for (const [clientId, auctionId, accountId] of waitingRegistrations) {
    const order = { auctionId, accountId, registrationType: 'Online' } as const;
    enrol(store, store.clients.get(clientId), order);
  }
  for (const [clientId, auctionId, cap] of bidCaps) {
    store.auctions.get(auctionId)!.registrations.get(clientId)!.bidCap = cap;
  }
  addSaves(store);
  addFollows(store);
}

/** Puts a sale of the calendar into the store as it stands now, in place of an earlier run of it. */
function openSale(store: Store, sale: Sale) {
  const auction = makeAuction(sale, store.now(), crowdOf(store, sale.number));
  store.addAuction(auction);
  if (auction.type === 'Live' && auction.state === 'Opened') catchUp(store, auction);
}

function crowdOf(store: Store, saleNumber: string): Crowd {
  const known: Record<number, Interest[]> = {};
  const registered = new Set<string>();
  for (const [clientId, bids] of Object.entries(pastBids)) {
    for (const [sale, nr, share] of bids) {
      if (sale !== saleNumber) continue;
      registered.add(clientId);
      (known[nr] ??= []).push({ clientId, share });
    }
  }
  for (const [clientId, saleNumbers] of Object.entries(registrations)) {
    if (saleNumbers.includes(saleNumber)) registered.add(clientId);
  }
  const rivals = [...store.clients.values()].filter(({ rival }) => rival).map(({ id }) => id);
  return { rivals, known, registered: [...registered] };
}

function addAdvanceBids(store: Store) {
  for (const [clientId, lotId, share] of advanceBids) {
    const lot = store.lots.get(lotId)!;
    const auction = store.auctions.get(lot.auctionId)!;
    const { paddle } = auction.registrations.get(clientId)!;
    const amount = stepAtLeast(auction.bidTable, lot.estimate.low! * share)!;
    bookBid(store, auction, lot, { clientId, paddle: paddle!, amount, at: store.now() });
  }
}

function addSaves(store: Store) {
  const keep = (clientId: string, type: SaveableType, ids: string[], hoursAgo: number, pace = 1) =>
    store.clients.get(clientId)!.saves.push(
      ...ids.map((id, index) => ({
        type,
        id,
        at: store.now() - (hoursAgo + index * pace) * 3_600_000,
      })),
    );
  keep('arden', 'Lot', ['n10414-3', 'n10401-15', 'l10415-12', 'g10403-1', 'l10409-7'], 1, 9);
  keep('arden', 'Auction', ['n10414', 'l10406'], 60);

  // Of every sale a few lots, and the whole shop.
  const auctions = [...store.auctions.values()];
  const lots = [0, 2, 4].flatMap((place) => auctions.flatMap(({ lots }) => lots[place] ?? []));
  const items = [...store.retailItems.keys()];
  const most = 45 - items.length;
  keep('collector', 'Lot', lots.slice(0, most).map(idOf), 2, 8);
  keep('collector', 'RetailItem', items, 5, 21);
  keep('collector', 'Auction', auctions.map(idOf).slice(0, 24), 12, 15);
}

const idOf = ({ id }: { id: string }) => id;

function addFollows(store: Store) {
  const follow = (clientId: string, followed: readonly Topic[]) =>
    (store.clients.get(clientId)!.follows = followed.map(({ type, id }, index) => ({
      type,
      id,
      at: store.now() - index * 3_600_000,
    })));
  follow('arden', [...topics.slice(0, 4), ...topics.filter(isCreator).slice(0, 6)]);
  // The archive's artists have nothing for sale.
  follow('blue', topics.slice(-3));
  follow(
    'collector',
    [...topics.filter((topic) => !isCreator(topic)), ...topics.filter(isCreator)].slice(0, 250),
  );
}

const isCreator = ({ type }: Topic) => type === 'LibraryCreator';
