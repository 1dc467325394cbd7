/** Facets of an entry: what it can be filtered by, and what is counted. */
export type Value = string | number | boolean;
export type Facets = Record<string, Value | Value[] | undefined>;

export type Entry = {
  objectID: string;
  facets: Facets;
  /** What a query is looked up in. */
  text: () => string;
  /** What else a hit tells. */
  record: () => Record<string, unknown>;
};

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
export const hitOf = ({ objectID, facets, record }: Entry) => ({
  ...facets,
  ...record(),
  objectID,
});

type Test = (entry: Entry) => boolean;

const valuesOf = ({ facets }: Entry, name: string): Value[] => [facets[name] ?? []].flat();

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

const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** Every word must begin a word of the text; in scripts without blanks it may stand anywhere. */
function matches(query: string): Test {
  const words = plain(query)
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);
  return (entry) => {
    const text = ` ${plain(entry.text()).replace(/[^\p{L}\p{N}]+/gu, ' ')}`;
    return words.every((word) => text.includes(/\p{Script=Han}/u.test(word) ? word : ` ${word}`));
  };
}

function countFacets(entries: Entry[], names: string[], limit: number) {
  const facets: Record<string, Record<string, number>> = {};
  const facets_stats: Record<string, { min: number; max: number; avg: number; sum: number }> = {};
  for (const name of names) {
    const values = entries.flatMap((entry) => valuesOf(entry, name));
    if (values.length === 0) continue;
    const counts = new Map<string, number>();
    for (const value of values) counts.set(String(value), (counts.get(String(value)) ?? 0) + 1);
    const byCount = [...counts].sort(([, one], [, other]) => other - one);
    facets[name] = Object.fromEntries(byCount.slice(0, limit));
    const numbers = values.filter((value) => typeof value === 'number');
    if (numbers.length === 0) continue;
    const sum = numbers.reduce((total, value) => total + value, 0);
    const [min, max] = [Math.min(...numbers), Math.max(...numbers)];
    facets_stats[name] = { min, max, avg: sum / numbers.length, sum };
  }
  return { facets, facets_stats };
}

/** The answer to a query over the entries of its index, which come in the order of their rank. */
export function search(entries: Entry[], request: Query) {
  const { query = '', page = 0, hitsPerPage = 20, facets = [], maxValuesPerFacet = 100 } = request;
  const { facetFilters = [], numericFilters = [], filters } = request;
  const terms = filters ? filters.split(' AND ').map((member) => member.split(' OR ')) : [];
  const tests = [
    ...testsOf(facetFilters, facetTest),
    ...testsOf(numericFilters, numericTest),
    ...testsOf(terms, anyTest),
    ...(query.trim() ? [matches(query)] : []),
  ];
  const found = entries.filter((entry) => tests.every((test) => test(entry)));
  const names = facets.includes('*')
    ? [...new Set(found.flatMap((entry) => Object.keys(entry.facets)))]
    : facets;
  return {
    hits: found.slice(page * hitsPerPage, (page + 1) * hitsPerPage).map(hitOf),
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
