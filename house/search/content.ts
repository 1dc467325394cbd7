import { lotUrl, pictureUrl, saleUrl, slugify } from '../addresses';
import { isPast } from '../saleRooms/programme';
import type { Store } from '../store/store';
import type { Auction, Instant, Lot, RetailItem, SitePage } from '../store/types';
import { once, type Entry, type Index } from './engine';

/** What can be found on the whole web site. */
type Content = {
  id: string;
  type: string;
  title: string;
  departments: string[];
  makers: string[];
  places: string[];
  /** Its address within the site. */
  path: string;
  image: [asset: string, id: string];
  /** Further texts by which it is found. */
  texts?: unknown[];
  translations?: unknown[];
  /** Whatever else a hit of its type tells. */
  more: Record<string, unknown>;
  ends?: () => Instant | undefined;
  isRestricted?: () => boolean;
};

function contentEntry(store: Store, content: Content): Entry {
  const { id, type, title, departments, makers, places, texts = [], translations = [] } = content;
  const { ends, isRestricted } = content;
  return {
    objectID: id,
    title,
    text: [...departments, ...makers, ...places, ...texts].join(' '),
    translations: translations.join(' '),
    facets: {
      type,
      departments,
      brands: makers,
      artists: makers.filter((name) => store.pages.has(`artists/${slugify(name)}`)),
      locations: places,
      get endDate() {
        return ends?.();
      },
      get unrestricted() {
        return String(!isRestricted?.());
      },
    },
    record: (origin) => ({
      title,
      url: `${origin}/site/en/${content.path}`,
      image: pictureUrl(origin, ...content.image, 'small'),
      ...content.more,
    }),
  };
}

const auctionTypes = { Live: 'Main Sales', Timed: 'Online Auctions' };

const date = (instant: Instant, timeZone: string) =>
  new Date(instant).toLocaleDateString('en-GB', { dateStyle: 'long', timeZone });

/** Under the names of both kinds of environments: builds for clients call catalogues digital. */
const catalogue = 'digital-catalogues/catalogue';

function pathOfSale(auction: Auction): string {
  if (auction.lots.length === 0) return `${catalogue}/${auction.id}`;
  return auction.id.length === 36 ? `buy/${auction.id}` : saleUrl(auction).slice('/en/'.length);
}

const saleEntry = once((auction: Auction, store: Store) => {
  const { id, title, saleNumber, departments, location, dates, type, timezone } = auction;
  return contentEntry(store, {
    id: `auction-${id}`,
    type: 'Auction',
    title,
    departments,
    makers: [],
    places: [location],
    path: pathOfSale(auction),
    image: ['auction', auction.imageId],
    texts: [saleNumber, auction.overview],
    translations: Object.values(auction.translations ?? {}),
    more: {
      auctionDetails: `${date(dates.liveBidding ?? dates.end, timezone)} | ${location}`,
      auctionType: auctionTypes[type],
      saleNumber,
    },
    ends: () => dates.close,
  });
});

const amounts = ({ estimate: { low, high, uponRequest } }: Lot, currency: string) =>
  uponRequest
    ? 'Estimate upon request'
    : `Estimate: ${low?.toLocaleString('en')} – ${high?.toLocaleString('en')} ${currency}`;

/** What a lot is called elsewhere: clients look for the words that they read in their language. */
export const translatedTitles = ({ translations = {} }: Lot) =>
  Object.values(translations).flatMap((text) => [text.title, text.subtitle]);

function lotEntry(store: Store, auction: Auction, lot: Lot) {
  const facts = lot.objects.flatMap((object) => Object.values(object.facts));
  return contentEntry(store, {
    id: `lot-${lot.id}`,
    type: 'Lot',
    title: lot.title,
    departments: [lot.department],
    makers: lot.objects.flatMap(({ creators }) => creators.map(({ name }) => name)),
    places: [auction.location],
    path: lotUrl(auction, lot).slice('/en/'.length),
    image: ['lot', lot.imageId],
    texts: [lot.subtitle, ...facts],
    translations: translatedTitles(lot),
    more: {
      details: `<p>${amounts(lot, auction.currency)}</p>`,
      auctionType: auctionTypes[auction.type],
      saleNumber: auction.saleNumber,
      lotNumber: String(lot.nr),
    },
    ends: () => lot.closingTime ?? auction.dates.end,
    isRestricted: () => lot.hidden || lot.withdrawn,
  });
}

const lotsOf = once((auction: Auction, store: Store) =>
  auction.lots.map((lot) => lotEntry(store, auction, lot)),
);

const itemEntry = once((item: RetailItem, store: Store) =>
  contentEntry(store, {
    id: item.id,
    type: item.isPrivateSale ? 'Private Sale' : 'Buy Now',
    title: item.title,
    departments: [item.department],
    makers: item.creators.map(({ name }) => name),
    places: [item.shipping.from.city],
    path: `buy/_${item.slug}`,
    image: ['item', item.imageId],
    texts: [item.object?.typeName],
    more: { listPrice: item.price, currency: item.currency },
  }),
);

const pageEntry = once((page: SitePage, store: Store) => {
  const { kind, title, line, dates, phone, saleNumber, lotNumber, makers } = page;
  const isSale = kind === 'Auction';
  return contentEntry(store, {
    ...page,
    id: page.path,
    type: kind,
    image: ['lot', page.imageId],
    texts: [line, page.text],
    more: {
      // People and makers are listed by this line, not by their title.
      details: kind === 'Brand' || kind === 'Team Member' ? `<b>${title}</b>, ${line}` : line,
      ...(isSale && { auctionDetails: line, auctionType: auctionTypes.Live }),
      // Whoever only appears in a page is not its author.
      artists: kind === 'Artist' ? makers : [],
      startDate: dates?.from,
      phoneNumber: phone,
      saleNumber,
      lotNumber,
    },
    // What is left of a sale from before the app is over as long as that.
    ends: () => dates?.to ?? store.olderAuctions.get(saleNumber ?? '')?.dates.close,
    isRestricted: () => page.isInternal,
  });
});

/** Sales and lots that can still be had come first. */
export function contentIndex(store: Store): Omit<Index, 'lexicon'> {
  const rank = (auction: Auction) => (isPast(auction) ? 1e15 : 0) + auction.dates.end;
  const sales = [...store.auctions.values()].sort((one, other) => rank(one) - rank(other));
  return {
    entries: [
      ...sales.map((sale) => saleEntry(sale, store)),
      ...sales.flatMap((sale) => lotsOf(sale, store)),
      ...[...store.retailItems.values()].map((item) => itemEntry(item, store)),
      ...[...store.pages.values()].map((page) => pageEntry(page, store)),
    ],
    isRanked: true,
    inTurnsOf: 'type',
  };
}
