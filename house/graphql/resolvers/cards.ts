import { optionalDate } from '../../dates';
import { imagesOf } from '../../media/renditions';
import { currentBid, isReserveMet } from '../../saleRooms/book';
import { ownBid } from '../../saleRooms/ownBids';
import { finalPrice } from '../../saleRooms/rostrum';
import { attributesOf } from '../../search/indexes';
import { isPast } from '../../saleRooms/programme';
import type { Auction, Client, Creator, Lot, RetailItem, SaveableType } from '../../store/types';
import type { Context, Resolvers } from '../endpoint';

/** Records of the store under the type names by which unions and interfaces tell them apart. */
type Typed<Name extends string, Item> = { __typename: Name; item: Item };
type LotCard = Typed<'LotCard', Lot>;
type AuctionCard = Typed<'AuctionCard', Auction>;
export type RetailCard = Typed<'RetailItem', RetailItem>;

export const lotCard = (item: Lot): LotCard => ({ __typename: 'LotCard', item });
export const auctionCard = (item: Auction): AuctionCard => ({ __typename: 'AuctionCard', item });
export const retailCard = (item: RetailItem): RetailCard => ({ __typename: 'RetailItem', item });

export const nodeId = (typeName: string, id: string) => btoa(`${typeName}_${id}`);

const amount = (value: number | undefined, currency: string) =>
  value === undefined ? undefined : { amount: String(value), currency };

export const isSaved = (viewer: Client | undefined, type: SaveableType, id: string): boolean =>
  viewer?.saves.some((save) => save.type === type && save.id === id) ?? false;

export const creatorsOf = (list: Creator[]) =>
  list.map(({ id, name }) => ({ creatorId: String(id), displayName: name }));

const lotFilters: Record<string, (lot: Lot, viewer?: Client) => boolean> = {
  ALL: () => true,
  OPENED: ({ state }) => state !== 'Closed',
  MY_SAVED: ({ id }, viewer) => isSaved(viewer, 'Lot', id),
  MY_BIDS: ({ maxima, absenteeBids }, viewer) =>
    [...maxima, ...absenteeBids].some(({ clientId }) => clientId === viewer?.id),
};

function node(_: unknown, { id }: { id: string }, { house: { store } }: Context) {
  let text: string;
  try {
    text = atob(id);
  } catch {
    return undefined;
  }
  const [, typeName = '', key = ''] = /^([A-Za-z]+)_(.+)$/.exec(text) ?? [];
  const { auctions, lots, retailItems } = store;
  const cards: Record<string, () => unknown> = {
    AuctionCard: () => auctions.has(key) && auctionCard(auctions.get(key)!),
    LotCard: () => lots.has(key) && lotCard(lots.get(key)!),
    RetailItem: () => retailItems.has(key) && retailCard(retailItems.get(key)!),
  };
  return (Object.hasOwn(cards, typeName) && cards[typeName]!()) || undefined;
}

type Bidding = { lot: Lot; auction: Auction };
type ImageSizes = { imageSizes?: string[] };

export const cardResolvers: Resolvers = {
  Query: {
    node,
    auction: (_: unknown, { id }: { id: string }, { house }) => house.store.auctions.get(id),
    lotV2: (_: unknown, { lotId }: { lotId: string }, { house }) => {
      const lot = house.store.lots.get(lotId);
      return lot && { __typename: lot.hidden ? 'HiddenLot' : 'LotV2', id: lotId, lot };
    },
    upcomingAuctions: (_: unknown, { take }: { take?: number }, { house }) =>
      [...house.store.auctions.values()]
        .filter((auction) => !isPast(auction))
        .sort((one, other) => startOf(one) - startOf(other))
        .slice(0, take ?? 50)
        .map(auctionCard),
  },
  Auction: {
    isSaved: ({ id }: Auction, _: unknown, { viewer }) => isSaved(viewer, 'Auction', id),
    lotCards: ({ lots }: Auction, { filter }: { filter: string }, { viewer }) =>
      lots.filter((lot) => !lot.hidden && lotFilters[filter]!(lot, viewer)).map(lotCard),
    attributeFilters: ({ lots }: Auction) => [
      ...new Set(
        lots.flatMap((lot) =>
          Object.entries(attributesOf(lot)).flatMap(([name, value]) => (value ? [name] : [])),
        ),
      ),
    ],
    agreements: ({ agreements }: Auction, _: unknown, { viewer }) =>
      agreements.map((id) => ({ agreementId: id, accepted: viewer?.agreements[id] ?? false })),
  },
  AuctionCard: {
    id: ({ item }: AuctionCard) => nodeId('AuctionCard', item.id),
    auctionId: ({ item }: AuctionCard) => item.id,
    title: ({ item }: AuctionCard) => item.title,
    type: ({ item }: AuctionCard) => item.type,
    state: ({ item }: AuctionCard) => item.state,
    currency: ({ item }: AuctionCard) => item.currency,
    useCreatorSplit: ({ item }: AuctionCard) => item.useCreatorSplit,
    locationV2: ({ item: { location: name, timezone } }: AuctionCard) => ({
      name,
      timezone,
      displayLocation: { name, timezone },
    }),
    dates: ({ item: { id, type, dates } }: AuctionCard) => ({
      __typename: `${type}AuctionDates`,
      id,
      auctionId: id,
      published: optionalDate(dates.publish),
      acceptsBids: optionalDate(dates.open),
      goesLive: optionalDate(dates.liveBidding),
      startsToClose: optionalDate(dates.end),
      closed: optionalDate(dates.close),
    }),
    media: ({ item }: AuctionCard, { imageSizes }: ImageSizes, { origin }) => ({
      images: imagesOf(origin, 'auction', item.imageId, 1, imageSizes),
    }),
  },
  LotCard: {
    id: ({ item }: LotCard) => nodeId('LotCard', item.id),
    lotId: ({ item }: LotCard) => item.id,
    title: ({ item }: LotCard) => item.title,
    subtitle: ({ item }: LotCard) => item.subtitle,
    creatorPrefix: ({ item }: LotCard) => item.creatorPrefix,
    creators: ({ item }: LotCard) => creatorsOf(item.objects.flatMap((object) => object.creators)),
    objects: ({ item }: LotCard) =>
      item.objects.map((object) => ({ creators: creatorsOf(object.creators) })),
    auction: ({ item }: LotCard, _: unknown, { house }) =>
      auctionCard(house.store.auctions.get(item.auctionId)!),
    isHidden: ({ item }: LotCard) => item.hidden,
    withdrawnState: ({ item }: LotCard) => ({
      state: item.withdrawn ? 'Withdrawn' : 'NotAffected',
    }),
    premiumLotState: ({ item }: LotCard) => ({ isPremium: item.premiumClients !== undefined }),
    estimate: ({ item: { estimate } }: LotCard) =>
      estimate.uponRequest
        ? { __typename: 'EstimateUponRequest', estimateUponRequest: true }
        : {
            __typename: 'LowHighEstimate',
            lowEstimate: estimate.low,
            highEstimate: estimate.high,
          },
    bidState: ({ item }: LotCard, _: unknown, { house }) => biddingOn(house, item),
    media: ({ item }: LotCard, { imageSizes }: ImageSizes, { origin }) => ({
      images: imagesOf(origin, 'lot', item.imageId, item.imageCount, imageSizes),
    }),
  },
  LotV2: {
    isSaved: ({ id }: { id: string }, _: unknown, { viewer }) => isSaved(viewer, 'Lot', id),
    bidState: ({ lot }: { lot: Lot }, _: unknown, { house }) => biddingOn(house, lot),
    latestBid: ({ lot }: { lot: Lot }, _: unknown, { house, viewer }) => {
      const bid = viewer && ownBid(house.store.auctions.get(lot.auctionId)!, lot, viewer.id);
      return bid && { bid };
    },
  },
  LotBidState: {
    currentBidV2: ({ lot, auction }: Bidding) => amount(currentBid(lot), auction.currency),
    startingBidV2: ({ lot, auction }: Bidding) => amount(lot.startingBid, auction.currency),
    numberOfBids: ({ lot }: Bidding) => lot.bids.length,
    reserveMet: ({ lot }: Bidding) => isReserveMet(lot),
    isClosed: ({ lot }: Bidding) => lot.state === 'Closed',
    sold: ({ lot, auction }: Bidding) => ({
      __typename: auction.showSalesResult ? 'ResultVisible' : 'ResultHidden',
      lotId: lot.id,
      isSold: lot.sold,
      premiums: { finalPriceV2: amount(finalPrice(lot)?.finalPrice, auction.currency) },
    }),
  },
};

const startOf = ({ dates }: Auction) => dates.liveBidding ?? dates.end;

const biddingOn = ({ store }: Context['house'], lot: Lot): Bidding => ({
  lot,
  auction: store.auctions.get(lot.auctionId)!,
});
