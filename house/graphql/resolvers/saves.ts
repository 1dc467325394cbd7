import { finalPrice } from '../../saleRooms/rostrum';
import { save, unsave } from '../../saves';
import { rates } from '../../seed/money';
import { bidsOf } from '../../saleRooms/ownBids';
import { isPast } from '../../saleRooms/programme';
import type { Store } from '../../store/store';
import type { Auction, Client, SaveableType } from '../../store/types';
import { pageOf, type Row } from '../connections';
import type { Resolvers } from '../endpoint';
import { clientOf } from '../viewer';
import { auctionCard, lotCard, retailCard } from './cards';

type Item = { id: string; saveableType: SaveableType };
type Filter = 'All' | 'Past' | 'Upcoming';

const collections = { Auction: 'auctions', Lot: 'lots', RetailItem: 'retailItems' } as const;

const filters: Record<Filter, (auction: Auction) => boolean> = {
  All: () => true,
  Past: isPast,
  Upcoming: (auction) => !isPast(auction),
};

/** What comes next first, then what is over, the latest first. */
const rankByClosing = (auction: Auction) =>
  isPast(auction) ? auction.dates.close : 1e15 - auction.dates.close;

/** Things that a client saved and that still exist, by when they did. */
function savedObjects(store: Store, { saves }: Client, types: SaveableType[]) {
  return saves
    .filter(({ type }) => types.includes(type))
    .flatMap(({ type, id, at }): Row<ReturnType<typeof lotCard | typeof retailCard>>[] => {
      const lot = type === 'Lot' && store.lots.get(id);
      const item = type === 'RetailItem' && store.retailItems.get(id);
      const node = (lot && lotCard(lot)) || (item && retailCard(item));
      return node ? [{ rank: at, id, node }] : [];
    });
}

function savedLots(store: Store, client: Client, filter: Filter) {
  return savedObjects(store, client, ['Lot']).flatMap(({ id, node }) => {
    const auction = store.auctions.get(store.lots.get(id)!.auctionId)!;
    return filters[filter](auction) ? [{ rank: rankByClosing(auction), id, node }] : [];
  });
}

/** Sales that the client saved or registered for: all by when they did, else by when they close. */
function chosenAuctions(store: Store, { id: clientId, saves }: Client, filter: Filter) {
  const savedAt = new Map(
    saves.filter(({ type }) => type === 'Auction').map(({ id, at }) => [id, at]),
  );
  const chosenAt = ({ id, registrations }: Auction) =>
    Math.max(savedAt.get(id) ?? 0, registrations.get(clientId)?.registeredAt ?? 0);
  return [...store.auctions.values()]
    .filter(chosenAt)
    .filter(filters[filter])
    .map((auction) => ({
      rank: filter === 'All' ? chosenAt(auction) : rankByClosing(auction),
      id: auction.id,
      node: {
        auction: auctionCard(auction),
        enrollmentStatus: auction.registrations.get(clientId)?.status,
      },
    }));
}

function analytic(client: Client, _: unknown, { house: { store } }: { house: { store: Store } }) {
  const count = (type: SaveableType) => client.saves.filter((save) => save.type === type).length;
  const bids = bidsOf(store, client, 'All').flatMap((sale) => sale.bids);
  const won = bids.filter(({ state }) => state === 'Won');
  const inDollars = ({ auction, lot }: (typeof won)[number]) =>
    (finalPrice(lot)?.finalPrice ?? 0) / (rates[auction.currency] ?? 1);
  const listed = (list: 'Active' | 'Lost') =>
    bidsOf(store, client, list).flatMap((sale) => sale.bids).length;
  return {
    purchaseCount: won.length,
    purchaseRevenue: won.reduce((sum, bid) => sum + inDollars(bid), 0),
    followsCount: client.follows.length,
    numberOfBids: bids.length,
    numberOfActiveBids: listed('Active'),
    numberOfBidsWon: won.length,
    numberOfLostBids: listed('Lost'),
    savedAuctionCount: count('Auction'),
    savedLotCount: count('Lot'),
    savedRetailItemCount: count('RetailItem'),
    numberOfSavedRetailItems: count('RetailItem'),
    numberOfSavedUpcomingLots: savedLots(store, client, 'Upcoming').length,
    numberOfSavedPastLots: savedLots(store, client, 'Past').length,
    numberOfSavedAndRegisteredUpcomingAuctions: chosenAuctions(store, client, 'Upcoming').length,
    numberOfSavedAndRegisteredPastAuctions: chosenAuctions(store, client, 'Past').length,
  };
}

/** What clients keep, and what that makes of their counters. */
export const saveResolvers: Resolvers = {
  Mutation: {
    save: (_: unknown, { id, saveableType: type }: Item, context) => {
      const viewer = clientOf(context);
      const { store } = context.house;
      if (!store[collections[type]].has(id)) throw new Error(`There is no ${type} ${id}`);
      save(store, viewer, type, id);
      return { isSaved: true };
    },
    unsave: (_: unknown, { id, saveableType: type }: Item, context) => {
      unsave(context.house.store, clientOf(context), type, id);
      return { isSaved: false };
    },
  },
  User: {
    analytic,
    savedLotsAndRetailItemsV2: (
      viewer: Client,
      { take, after }: { take: number; after?: string },
      { house },
    ) => pageOf(savedObjects(house.store, viewer, ['Lot', 'RetailItem']), take, after),
    savedLotsV2: (
      viewer: Client,
      { take, after, filter }: { take: number; after?: string; filter: Filter },
      { house },
    ) => pageOf(savedLots(house.store, viewer, filter), take, after),
    savedRetailItems: (
      viewer: Client,
      { last, before }: { last: number; before?: string },
      { house },
    ) => {
      const { pageInfo, edges } = pageOf(
        savedObjects(house.store, viewer, ['RetailItem']),
        last,
        before,
      );
      // Read backwards: the page before this one holds what was saved earlier.
      return {
        edges,
        pageInfo: {
          startCursor: pageInfo.endCursor,
          endCursor: pageInfo.startCursor,
          hasPreviousPage: pageInfo.hasNextPage,
          hasNextPage: pageInfo.hasPreviousPage,
        },
      };
    },
    registeredAndSavedAuctionsV3: (
      viewer: Client,
      { take, after, filter }: { take: number; after?: string; filter: Filter },
      { house },
    ) => pageOf(chosenAuctions(house.store, viewer, filter), take, after),
  },
};
