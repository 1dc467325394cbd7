import type { LiteClient, SearchResponse } from 'algoliasearch/lite';
import { isObject, onceEach, range } from '@/core/records';
import { mergeFacets, type FacetResult, type SearchPlan } from './searchRequests';
import type { SearchState } from './searchState';

export type SearchRecord = { objectID: string };

export type SearchResults = {
  nbHits: number;
  /** The query that they answer. */
  query: string;
  disjunctiveFacets: FacetResult[];
};

export type FoundPages<Hit> = {
  hits: Hit[];
  hasMore: boolean;
  /** How many of the hits that the results count stand on the pages found so far. */
  counted: number;
  results?: SearchResults;
};

/** What is missing of a search: pages of hits, counted from 0, and the facets. */
type Missing = { pages: number[]; counts: boolean };

/** An index holds null where it knows nothing; lists count on what is missing being left out. */
function withoutNulls<Value>(value: Value): Value {
  if (!isObject(value)) return value;
  const known = Object.entries(value).filter(([, member]) => member !== null);
  return Object.fromEntries(known.map(([name, member]) => [name, withoutNulls(member)])) as Value;
}

const onceEachHit = <Hit extends SearchRecord>(hits: Hit[]) =>
  onceEach(hits, ({ objectID }) => objectID);

/**
 * Adds what was missing to what was found so far. An index that changes between two pages can give a
 * hit twice: it keeps its first place, with what was said of it last. Or it passes one over, since all
 * have moved up: then the earlier pages are asked for once more.
 */
export async function searchMissing<Hit extends SearchRecord>(
  client: LiteClient,
  plan: SearchPlan,
  state: SearchState,
  { pages, counts }: Missing,
  found: FoundPages<Hit>,
): Promise<FoundPages<Hit>> {
  const requests = [
    ...pages.map((page) => ({ ...plan.hits, page })),
    ...(counts ? plan.counts : []),
  ];
  const answers =
    requests.length > 0 ? (await client.searchForHits<Hit>({ requests })).results : [];
  const ofPages = answers.slice(0, pages.length);
  const last = ofPages.at(-1);
  const isFirst = pages[0] === 0;
  if (last && !isFirst && last.nbHits !== found.results?.nbHits) {
    const all = { pages: range(pages.at(-1)! + 1), counts };
    const anew = await searchMissing(client, plan, state, all, found);
    return { ...anew, hits: onceEachHit([...found.hits, ...anew.hits]) };
  }
  const news = ofPages.flatMap((answer) => answer.hits.map(withoutNulls));
  return {
    hits: onceEachHit([...(isFirst ? [] : found.hits), ...news]),
    counted: (isFirst ? 0 : found.counted) + news.length,
    hasMore: last ? pages.at(-1)! + 1 < (last.nbPages ?? 0) : found.hasMore,
    results: {
      nbHits: last?.nbHits ?? found.results?.nbHits ?? 0,
      query: plan.hits.query ?? '',
      disjunctiveFacets: counts
        ? mergeFacets(plan, state, answers.slice(pages.length) as SearchResponse[])
        : (found.results?.disjunctiveFacets ?? []),
    },
  };
}
