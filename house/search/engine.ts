import type { Lexicon, Wording } from './lexicon';

/** Facets of an entry: what it can be filtered by, and what is counted. */
type Value = string | number | boolean;
export type Facets = Record<string, Value | Value[] | undefined>;

/** Made once for each record: what changes in it is read anew, by getters among the facets. */
export type Entry = Wording & {
  objectID: string;
  facets: Facets;
  /** What else a hit tells; `origin` is where the caller reached the house. */
  record: (origin: string) => Record<string, unknown>;
};

/** Entries in the order of their rank. */
export type Index = {
  entries: readonly Entry[];
  lexicon: Lexicon;
  /** Whoever searches for words gets the best hits first. */
  isRanked?: boolean;
  /** Hits are taken in turn from the values of this facet: the few aren't lost among the many. */
  inTurnsOf?: string;
};

/** Makes something of each record once: there are thousands of lots. */
export function once<Item extends object, Made extends object, Context>(
  make: (item: Item, context: Context) => Made,
) {
  const made = new WeakMap<Item, Made>();
  return (item: Item, context: Context): Made => {
    let known = made.get(item);
    if (!known) made.set(item, (known = make(item, context)));
    return known;
  };
}

type Filters = string | (string | string[])[];

/** One query as the search service takes it. */
export type Query = {
  indexName: string;
  query?: string;
  /** Counted from 0. */
  page?: number;
  hitsPerPage?: number;
  facets?: string[];
  maxValuesPerFacet?: number;
  /** Each member must hold; of a list inside, one of its members. */
  facetFilters?: Filters;
  numericFilters?: Filters;
  /** Terms joined by AND, each of them alternatives joined by OR. */
  filters?: string;
};

/** An entry as clients see it. */
export const hitOf = ({ objectID, facets, record }: Entry, origin: string) => ({
  ...facets,
  ...record(origin),
  objectID,
});

type Test = (entry: Entry) => boolean;

const none: Value[] = [];

function valuesOf({ facets }: Entry, name: string): Value[] {
  const value = facets[name];
  if (Array.isArray(value)) return value;
  return value === undefined ? none : [value];
}

const comparisons: Record<string, (one: number, other: number) => boolean> = {
  '<': (one, other) => one < other,
  '<=': (one, other) => one <= other,
  '=': (one, other) => one === other,
  '!=': (one, other) => one !== other,
  '>=': (one, other) => one >= other,
  '>': (one, other) => one > other,
};

const numeric = /^(.+?)\s*(<=|>=|!=|<|>|=)\s*(-?[\d.]+)$/;

/** "price >= 100" */
function numericTest(term: string): Test {
  const [, name = '', comparison = '', bound] = numeric.exec(term) ?? [];
  const compare = comparisons[comparison];
  return (entry) =>
    valuesOf(entry, name).some((value) => compare?.(Number(value), Number(bound)) ?? false);
}

/** "location:London", whatever the case; "lotState:-Closed" is true of all others. */
function facetTest(term: string): Test {
  const colon = term.indexOf(':');
  const name = term.slice(0, colon);
  const value = term
    .slice(colon + 1)
    .trim()
    .toLowerCase();
  const has = (entry: Entry, wanted: string) =>
    valuesOf(entry, name).some((each) => String(each).toLowerCase() === wanted);
  return value.startsWith('-')
    ? (entry) => !has(entry, value.slice(1))
    : (entry) => has(entry, value);
}

const anyTest = (term: string) => (term.includes(':') ? facetTest(term) : numericTest(term));

const testsOf = (filters: Filters, testOf: (term: string) => Test): Test[] =>
  [filters].flat().map((member) => {
    const tests = [member].flat().map(testOf);
    return (entry) => tests.some((test) => test(entry));
  });

/**
 * What answers the query, in the order of the entries, or the best first. Slips are forgiven only
 * when nothing is spelt that way.
 */
function answersTo(query: string, entries: Entry[], { lexicon, isRanked }: Index): Entry[] {
  lexicon.learn(entries);
  for (const forgives of [false, true]) {
    const score = lexicon.look(query, forgives);
    const found = entries.filter(score);
    if (found.length === 0) continue;
    return isRanked ? found.sort((one, other) => score(other)! - score(one)!) : found;
  }
  return [];
}

function countFacets(entries: Entry[], names: string[], limit: number) {
  const facets: Record<string, Record<string, number>> = {};
  const facets_stats: Record<string, { min: number; max: number; avg: number; sum: number }> = {};
  for (const name of names) {
    const counts = new Map<Value, number>();
    for (const entry of entries) {
      for (const value of valuesOf(entry, name)) counts.set(value, (counts.get(value) ?? 0) + 1);
    }
    if (counts.size === 0) continue;
    const byCount = [...counts].sort(([, one], [, other]) => other - one);
    facets[name] = Object.fromEntries(byCount.slice(0, limit));
    const numbers = [...counts.keys()].filter((value) => typeof value === 'number');
    if (numbers.length === 0) continue;
    const sum = numbers.reduce((total, value) => total + value * counts.get(value)!, 0);
    const number = numbers.reduce((total, value) => total + counts.get(value)!, 0);
    const [min, max] = [Math.min(...numbers), Math.max(...numbers)];
    facets_stats[name] = { min, max, avg: sum / number, sum };
  }
  return { facets, facets_stats };
}

/** The first entries when each value of the facet has its turn. */
function inTurns(entries: Entry[], name: string, count: number): Entry[] {
  const byValue = new Map<unknown, Entry[]>();
  for (const entry of entries) {
    const value = entry.facets[name];
    const known = byValue.get(value);
    if (known) known.push(entry);
    else byValue.set(value, [entry]);
  }
  const taken: Entry[] = [];
  for (let turn = 0; taken.length < Math.min(count, entries.length); turn += 1) {
    for (const of of byValue.values()) if (of[turn]) taken.push(of[turn]!);
  }
  return taken;
}

export function search(index: Index, request: Query, origin: string) {
  const { query = '', page = 0, hitsPerPage = 20, facets = [], maxValuesPerFacet = 100 } = request;
  const { facetFilters = [], numericFilters = [], filters } = request;
  const terms = filters ? filters.split(' AND ').map((member) => member.split(' OR ')) : [];
  const tests = [
    ...testsOf(facetFilters, facetTest),
    ...testsOf(numericFilters, numericTest),
    ...testsOf(terms, anyTest),
  ];
  const eligible = index.entries.filter((entry) => tests.every((test) => test(entry)));
  const found = query.trim() ? answersTo(query, eligible, index) : eligible;
  const end = (page + 1) * hitsPerPage;
  const ranked = index.inTurnsOf ? inTurns(found, index.inTurnsOf, end) : found;
  const names = facets.includes('*')
    ? [...new Set(found.flatMap((entry) => Object.keys(entry.facets)))]
    : facets;
  return {
    hits: ranked.slice(end - hitsPerPage, end).map((entry) => hitOf(entry, origin)),
    nbHits: found.length,
    page,
    nbPages: hitsPerPage > 0 ? Math.ceil(found.length / hitsPerPage) : 0,
    hitsPerPage,
    ...countFacets(found, names, maxValuesPerFacet),
    exhaustiveNbHits: true,
    exhaustiveFacetsCount: true,
    query,
    params: '',
    index: request.indexName,
    processingTimeMS: 1,
  };
}
