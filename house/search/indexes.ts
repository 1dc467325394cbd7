import { currentBid, isReserveMet } from '../saleRooms/book';
import type { Store } from '../store/store';
import type { Auction, Language, Lot } from '../store/types';
import { contentIndex, translatedTitles } from './content';
import { once, type Entry, type Facets, type Index } from './engine';
import { isOfContent } from './keys';
import { createLexicon } from './lexicon';
import { topicsByRank, topicsByTitle } from './topics';

const codes: Record<Language, string> = {
  french: 'fr',
  chinese_traditional: 'zh-Hant',
  chinese_simplified: 'zh-Hans',
};

/** A text in every language that has it, by the language's code. */
const localised = (
  english: string | undefined,
  translations: Partial<Record<Language, string | undefined>> = {},
) => ({
  en: english,
  ...Object.fromEntries(
    Object.entries(translations).map(([language, text]) => [codes[language as Language], text]),
  ),
});

/** What the lots of only some sales can be filtered by, under the names that clients read. */
export const attributesOf = ({ objects: [object], title, department }: Lot): Facets =>
  department.startsWith('Wine')
    ? { Vintage: /\b(?:18|19|20)\d\d\b/.exec(title)?.[0], 'Case type': object?.facts.period }
    : { Period: object?.facts.period, height: object?.size?.height };

function lotEntry(auction: Auction, lot: Lot): Entry {
  const { estimate, objects, translations = {}, designationLine } = lot;
  const creators = objects.flatMap((object) => object.creators.map(({ name }) => name));
  const facts = (name: string) => objects.flatMap((object) => object.facts[name] ?? []);
  const titles = Object.entries(translations);
  return {
    objectID: lot.id,
    text: [
      lot.nr,
      lot.title,
      lot.subtitle,
      ...creators,
      ...facts('type'),
      ...facts('material'),
    ].join(' '),
    translations: translatedTitles(lot).join(' '),
    facets: {
      auctionId: lot.auctionId,
      get withdrawn() {
        return lot.withdrawn;
      },
      get lotState() {
        return lot.state;
      },
      collection: designationLine,
      sessionName: auction.sessions.find(({ id }) => id === lot.sessionId)?.title,
      creators,
      objectTypes: facts('type'),
      departments: lot.department,
      lowEstimate: estimate.low,
      highEstimate: estimate.high,
      get price() {
        return currentBid(lot);
      },
      genres: facts('genre'),
      materials: facts('material'),
      get reserveMet() {
        return isReserveMet(lot);
      },
      ...attributesOf(lot),
    },
    record: () => ({
      lotNr: lot.nr,
      isHidden: lot.hidden,
      title: lot.title,
      titleLocalized: localised(
        lot.title,
        Object.fromEntries(titles.map(([language, text]) => [language, text.title])),
      ),
      subtitleLocalized: localised(
        lot.subtitle,
        Object.fromEntries(titles.map(([language, text]) => [language, text.subtitle])),
      ),
    }),
  };
}

const lotsOf = once((auction: Auction) => auction.lots.map((lot) => lotEntry(auction, lot)));

const seconds = (instant: number | undefined) => instant && Math.floor(instant / 1000);

const auctionEntry = once((auction: Auction): Entry => {
  const { location, timezone, dates } = auction;
  return {
    objectID: auction.id,
    text: [auction.title, auction.saleNumber, location, ...auction.departments].join(' '),
    translations: Object.values(auction.translations ?? {}).join(' '),
    facets: {
      get state() {
        return auction.state;
      },
      location,
      auctionType: auction.type,
      departments: auction.departments,
    },
    record: () => ({
      name: auction.title,
      auctionDates: {
        startDate: seconds(dates.liveBidding ?? dates.open),
        liveBiddingDate: seconds(dates.liveBidding),
        openDate: seconds(dates.open),
        endDate: seconds(dates.end),
        closeDate: seconds(dates.close),
      },
      displayLocation: { name: location, timezone },
    }),
  };
});

const unpublished = new Set(['Created', 'Draft', 'Deleted']);

const auctionsBy = (store: Store, rank: (auction: Auction) => number) =>
  [...store.auctions.values()]
    .filter(({ state }) => !unpublished.has(state))
    .sort((one, other) => rank(one) - rank(other))
    .map((auction) => auctionEntry(auction, store));

/** The indexes of each environment; all show the one store as it stands. */
const indexes: Record<string, (store: Store) => Entry[]> = {
  auctions: (store) => auctionsBy(store, ({ dates }) => dates.liveBidding ?? dates.end),
  auctions_closeDate_desc: (store) => auctionsBy(store, ({ dates }) => -dates.close),
  followable_topics: () => topicsByRank,
  followable_topics_rank_asc: () => topicsByRank,
  followable_topics_title_asc: () => topicsByTitle,
  onboarding_topics: () => topicsByRank,
  lots: (store) => [...store.auctions.values()].flatMap((auction) => lotsOf(auction, store)),
};

const lexiconOf = once((_store: Store) => createLexicon());

export function findIndex(store: Store, indexName: string): Index | undefined {
  const lexicon = lexiconOf(store, undefined);
  if (isOfContent(indexName)) return { ...contentIndex(store), lexicon };
  const [, name = ''] = /^(?:dev|staging|prod)_(\w+)$/.exec(indexName) ?? [];
  return Object.hasOwn(indexes, name) ? { entries: indexes[name]!(store), lexicon } : undefined;
}

/** Reads every record once, before anybody waits for it. */
export function prepareSearch(store: Store) {
  const lexicon = lexiconOf(store, undefined);
  lexicon.learn(contentIndex(store).entries);
  lexicon.learn(indexes.lots!(store));
}
