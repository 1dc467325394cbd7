import { dateText, localText } from '../dates';
import { lotUrl, pictureUrl, saleUrl, slugify } from '../addresses';
import { notFound, readBody, routes, type Call, type Handler } from '../http';
import { save, unsave } from '../saves';
import { premiumsOn, totalsOf } from '../saleRooms/premiums';
import { isPast } from '../saleRooms/programme';
import type { Store } from '../store/store';
import type { Auction, Client, Lot } from '../store/types';

/**
 * The older JSON interface of the web site. It knows lots by their paths, and its "&" and "="
 * stand in the path of an address, not in its query.
 */

/** User name and password that test builds send; store builds come without. */
const credentials = 'Basic cXVvcmxlbnMtYXBwOmNvbnRlbnQtb2YtdGhlLWxvY2FsLWhvdXNl';

const lotPath = (lot: Lot) => `/data/lots/${lot.id}`;

const startOf = ({ dates }: Auction) => dates.liveBidding ?? dates.end;

/** Who wants to know the sign must read it out of the icon's name. */
const symbolIcon = (origin: string, symbol: string) =>
  `${origin}/site/icons/sign_${symbol}_small.png`;

function lotRecord(auction: Auction, lot: Lot, origin: string) {
  const { low, high, uponRequest } = lot.estimate;
  const { hammerPrice } = lot;
  const makers = lot.objects.flatMap(({ creators }) => creators.map(({ name }) => name));
  const [object] = lot.objects;
  return {
    id: lot.id,
    lotId: lot.id,
    lotPath: lotPath(lot),
    houseLotURL: lotUrl(auction, lot),
    lotNr: lot.nr,
    lotNumber: String(lot.nr),
    saleNumber: auction.saleNumber,
    auctionSaleNumber: auction.saleNumber,
    auctionName: auction.title,
    auctionDate: startOf(auction),
    auctionDateDisplay: dateText(startOf(auction)),
    location: { name: auction.location },
    saleAndLotId: auction.saleNumber + String(lot.nr).padStart(4, '0'),
    state: lot.state,
    title: lot.title,
    guaranteeLine: lot.title,
    conciseDescription: makers.join(', '),
    artistName: makers.join(', '),
    consignmentDesignation: lot.designationLine,
    description: lot.description,
    condition: lot.condition?.published ? lot.condition.report : undefined,
    salesRoomNotice: lot.saleroomNotice,
    provenance: lot.provenance,
    exhibition: lot.exhibited,
    literature: lot.literature,
    catalogueNote: lot.catalogueNote,
    signatureDetails: object?.facts.signature,
    departmentCode: slugify(lot.department),
    relativeFlag: lot.augmentedReality,
    relativeHeight: object?.size?.height,
    relativeLength: object?.size?.width,
    relativeUnit: 'cm',
    smallImage: pictureUrl(origin, 'lot', lot.imageId, 'small'),
    imageList: Array.from({ length: lot.imageCount }, (_, index) => {
      const id = index ? `${lot.imageId}~${index + 1}` : lot.imageId;
      return {
        imagePathSmall: pictureUrl(origin, 'lot', id, 'small'),
        imagePathMedium: pictureUrl(origin, 'lot', id, 'medium'),
        imagePathLarge: pictureUrl(origin, 'lot', id, 'large'),
      };
    }),
    estimateLow: low,
    estimateHigh: high,
    estimateOnRequest: uponRequest,
    currency: auction.currency,
    sold: lot.sold,
    salePrice: hammerPrice && premiumsOn(hammerPrice).finalPrice,
    withdrawn: lot.withdrawn,
    lotSymbols: lot.symbols.map((symbol) => symbolIcon(origin, symbol)),
  };
}

/** When the lots can be seen, on the clocks of each place; older sales list one period after another. */
function exhibitions({ exhibitions: places, timezone }: Auction, isOlder: boolean) {
  const time = (instant: number) => localText(instant, timezone);
  return isOlder
    ? places.flatMap(({ location, dates }) =>
        dates.map(({ from, to }) => ({
          location,
          startDateDisplay: time(from),
          endDateDisplay: time(to),
        })),
      )
    : places.map(({ location, dates }) => ({
        location,
        dates: dates.map(({ from, to }) => ({ from: time(from), to: time(to) })),
      }));
}

function saleRecord(auction: Auction, isOlder: boolean, origin: string) {
  const { sessions, lots } = auction;
  const start = startOf(auction);
  const { totalPrice } = totalsOf(lots);
  return {
    id: auction.id,
    title: auction.title,
    linkUrl: saleUrl(auction),
    smallImage: pictureUrl(origin, 'auction', auction.imageId, 'large'),
    startDate: start,
    startDateDisplay: dateText(start),
    location: { name: auction.location },
    // One sitting is no news beside the sale's own date.
    sessions: (sessions.length > 1 ? sessions : []).map(({ id, date }) => {
      const numbers = lots.filter(({ sessionId }) => sessionId === id).map(({ nr }) => nr);
      return {
        sessionNumber: id + 1,
        startDateDisplay: dateText(date),
        startLot: numbers[0],
        endLot: numbers.at(-1),
      };
    }),
    state: auction.state,
    eventStatusPath: isPast(auction) ? 'CLS' : 'SCH',
    past: isPast(auction),
    saleTotal: `${totalPrice.toLocaleString('en')} ${auction.currency}`,
    aggregated: { totalPrice },
    currency: auction.currency,
    showSalesResult: auction.showSalesResult,
    overview: auction.overview,
    exhibitions: exhibitions(auction, isOlder),
    conditionsOfSale: auction.conditionsOfSale,
    departments: auction.departments.map((name) => ({ name })),
    hdStreamId: auction.liveStream?.streamId,
  };
}

const visible = ({ hidden }: Lot) => !hidden;

/** The fields that stand in a path as "a=1&b=2", and one page of what they ask for. */
function pathFields({ params }: Call) {
  const fields = new URLSearchParams(params.rest);
  const size = Number(fields.get('itemsPerPage')) || 20;
  const start = (Number(fields.get('pageNum')) || 0) * size;
  return { fields, page: <Item>(items: Item[]) => items.slice(start, start + size) };
}

const salesOf = ({ auctions, olderAuctions }: Store) => [
  ...auctions.values(),
  ...olderAuctions.values(),
];

const findSale = (store: Store, saleNumber: string) =>
  salesOf(store).find((auction) => auction.saleNumber === saleNumber.toUpperCase());

const lotsOfSale: Handler = (call) => {
  const { fields, page } = pathFields(call);
  const { store } = call.house;
  const auction = findSale(store, fields.get('saleNumber') ?? '');
  if (!auction) return notFound();
  const lots = auction.lots.filter(visible);
  const { origin } = call.url;
  return Response.json({
    lots: page(lots).map((lot) => lotRecord(auction, lot, origin)),
    sale: saleRecord(auction, store.olderAuctions.has(auction.saleNumber), origin),
    totalLots: lots.length,
  });
};

const lotsOfDepartment: Handler = (call) => {
  const { fields, page } = pathFields(call);
  const slug = fields.get('departmentPath')?.split('/').at(-1) ?? '';
  const { store } = call.house;
  const lots = [...store.lots.values()]
    .filter(visible)
    .filter(({ department }) => slugify(department) === slug);
  return Response.json({
    lots: page(lots).map((lot) =>
      lotRecord(store.auctions.get(lot.auctionId)!, lot, call.url.origin),
    ),
    totalLots: lots.length,
  });
};

/** As in "…/ecatalogue/2014/the-library-of-a-lighthouse-keeper-l14402/lot.12.html". */
const olderAddress = /-(\w+)\/lot\.(\d+)\.html$/;

function findLot(store: Store, address: string) {
  const [, saleNumber, nr] = olderAddress.exec(address) ?? [];
  if (saleNumber) return findSale(store, saleNumber)?.lots.find((lot) => lot.nr === Number(nr));
  return [...store.lots.values()].find(
    (lot) => address.endsWith(`/${lot.slug}`) || address.endsWith(lotPath(lot)),
  );
}

const oneLot: Handler = ({ house: { store }, url }) => {
  const lot = findLot(store, url.searchParams.get('lotUrl') ?? '');
  const auction = salesOf(store).find(({ id }) => id === lot?.auctionId);
  return auction && lot && !lot.hidden
    ? Response.json({ lots: [lotRecord(auction, lot, url.origin)] })
    : notFound();
};

/** Only for test builds' credentials, when there are any. */
const authorised =
  (handler: Handler): Handler =>
  (call) =>
    [null, credentials].includes(call.request.headers.get('authorization'))
      ? handler(call)
      : new Response('Wrong credentials', { status: 401 });

export const lots = authorised(
  routes({
    'GET /lots.json': oneLot,
    'GET /lots.json/*': lotsOfSale,
    'GET /categories/lots/filtered.json/*': lotsOfDepartment,
  }),
);

// ---- Favourites ----

const ownList =
  (work: (call: Call, client: Client) => Response | Promise<Response>): Handler =>
  (call) => {
    const viewer = call.house.identity.viewerOf(call.request.headers.get('authorization'));
    if (!viewer || viewer === 'refused') return new Response('Sign in first', { status: 401 });
    return viewer.webUserId === call.params.webUserId
      ? work(call, viewer)
      : new Response('These favourites are not yours', { status: 403 });
  };

function favourite({ house, url }: Call, lotId: string) {
  const lot = house.store.lots.get(lotId);
  const auction = lot && house.store.auctions.get(lot.auctionId);
  return auction ? [{ id: lotId, lot: lotRecord(auction, lot, url.origin) }] : [];
}

/** The same lots that the app's hearts keep. */
export const favourites = routes({
  'GET /:webUserId/favorites.details': ownList((call, { saves }) =>
    Response.json(
      saves.filter(({ type }) => type === 'Lot').flatMap(({ id }) => favourite(call, id)),
    ),
  ),
  'POST /:webUserId/favorites': ownList(async (call, client) => {
    const { path } = await readBody(call.request);
    const id = String(path).split('/').at(-1)!;
    const [entry] = favourite(call, id);
    if (!entry) return Response.json({ error: `There is no lot ${path}` }, { status: 400 });
    save(call.house.store, client, 'Lot', id);
    return Response.json(entry);
  }),
  'DELETE /:webUserId/favorites/:id': ownList((call, client) => {
    unsave(call.house.store, client, 'Lot', call.params.id!);
    return new Response(null, { status: 204 });
  }),
});
