import type { LiteClient, SearchResponse } from 'algoliasearch/lite';
import { mergeFacets, type FacetResult, type SearchPlan } from './searchRequests';
import type { SearchState } from './searchState';

export type SearchRecord = { objectID: string };

export type SearchResults = {
  nbHits: number;
  /** The query that they answer. */
  query: string;
  disjunctiveFacets: FacetResult[];
};

export type FoundPages<Hit> = { hits: Hit[]; hasMore: boolean; results?: SearchResults };

/**
 * Adds the pages from `start` to before `end` to what was found so far. An index that changes between
 * two pages can give a hit twice: it keeps its first place, with what was said of it last.
 */
export async function searchPages<Hit extends SearchRecord>(
  client: LiteClient,
  plan: SearchPlan,
  state: SearchState,
  [start, end]: [start: number, end: number],
  found: FoundPages<Hit>,
): Promise<FoundPages<Hit>> {
  const pages = Array.from({ length: end - start }, (_, index) => start + index);
  const { results } = await client.searchForHits<Hit>({
    requests: [
      ...pages.map((page) => ({ ...plan.hits, page })),
      ...(start === 0 ? plan.counts : []),
    ],
  });
  const answers = results as SearchResponse<Hit>[];
  const ofPages = answers.slice(0, pages.length);
  const { nbHits = 0, nbPages = 0 } = ofPages.at(-1) ?? {};
  const hits = [...(start === 0 ? [] : found.hits), ...ofPages.flatMap((answer) => answer.hits)];
  return {
    hits: [...new Map(hits.map((hit) => [hit.objectID, hit])).values()],
    hasMore: end < nbPages,
    results: {
      nbHits,
      query: plan.hits.query ?? '',
      disjunctiveFacets:
        start === 0
          ? mergeFacets(plan, state, answers[0], answers.slice(pages.length))
          : (found.results?.disjunctiveFacets ?? []),
    },
  };
}
