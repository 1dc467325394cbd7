import { useEffect, useEffectEvent, useState, type SetStateAction } from 'react';
import { onResume } from '@/core/onResume';
import { useAutoRetry } from '@/ui/useAutoRetry';
import { asSearchError, getAlgoliaClient, type SearchClientProvider } from './algolia';
import { searchMissing, type FoundPages, type SearchRecord } from './searchPages';
import { planSearch } from './searchRequests';
import type { SearchState } from './searchState';
import type { SearchWidget } from './widgets';

export type ControlledSearch = {
  searchState: SearchState;
  setSearchState: (next: SetStateAction<SearchState>) => void;
};

/**
 * A list that searches: what is asked of it, and what has come of that. The results and the hits of
 * all pages loaded so far are those of the last search that succeeded; once another fails, there are none.
 */
export type Search<Hit = SearchRecord> = ControlledSearch &
  FoundPages<Hit> & {
    searching: boolean;
    /** Whether the hits answer the state as it is now; while a refresh runs, too. */
    isCurrent: boolean;
    /** Why the newest search failed. */
    error?: Error;
    /** Loads the next page of hits. */
    refineNext: () => void;
    /** Searches again for all pages loaded so far. */
    refresh: () => void;
  };

/** The state is the page's own; the widgets say what of it takes part. */
type Options = ControlledSearch & {
  indexName: string;
  widgets: SearchWidget[];
  client?: SearchClientProvider;
  /** Nothing is asked for, and what was found before is forgotten. */
  isIdle?: boolean;
};

type Answer<Hit> = {
  indexName: string;
  found: FoundPages<Hit>;
  /** What it answers, with which requests, and at which refresh. */
  question?: string;
  hits?: string;
  counts?: string;
  refreshes: number;
  pages: number;
  /** A search that has failed since. */
  failure?: { search: string; error: Error };
};

/** Runs the searches of one list. The newest choice wins, in whatever order the answers come in. */
export function useSearch<Hit extends SearchRecord>({
  indexName,
  widgets,
  searchState,
  setSearchState,
  client = getAlgoliaClient,
  isIdle = false,
}: Options): Search<Hit> {
  const [refreshes, setRefreshes] = useState(0);
  /** Tries after a failure that nobody has asked for. */
  const [tries, setTries] = useState(0);
  const found = { hits: [], hasMore: false, counted: 0 };
  const nothing: Answer<Hit> = { indexName, found, refreshes, pages: 0 };
  const [latest, setAnswer] = useState(nothing);
  // What another index held is no answer.
  const answer = latest.indexName === indexName && !isIdle ? latest : nothing;

  const plan = planSearch(indexName, widgets, searchState);
  const [hits, counts] = [JSON.stringify(plan.hits), JSON.stringify(plan.counts)];
  const { page = 1, timeframe } = searchState;
  // The time with which a timeframe is compared moves on without anybody asking for something else.
  const question = JSON.stringify({ ...plan.hits, filters: plan.hits.filters && timeframe });
  const isFresh = answer.refreshes === refreshes;
  const pages = answer.hits === hits ? Math.max(page, answer.pages) : page;
  const loaded = answer.hits === hits && isFresh ? answer.pages : 0;
  const missing = {
    pages: Array.from({ length: pages - loaded }, (_, index) => loaded + index),
    counts: answer.counts !== counts || !isFresh,
  };
  const isComplete = loaded === pages && !missing.counts;
  const wanted = JSON.stringify([isIdle, refreshes, pages, hits, counts]);
  const failure = answer.failure?.search === wanted ? answer.failure : undefined;
  const error = failure?.error;

  const load = useEffectEvent(async (): Promise<Answer<Hit>> => {
    if (isComplete || isIdle) return answer;
    try {
      // After a failure with a new key: it may have been the old one's fault.
      const source = await client(answer.failure !== undefined);
      const found = await searchMissing(source, plan, searchState, missing, answer.found);
      return { indexName, found, question, hits, counts, refreshes, pages };
    } catch (reason) {
      const latest = asSearchError(reason);
      // The same trouble as before is no news to anybody.
      const isSame = error?.message === latest.message;
      return { ...answer, failure: { search: wanted, error: isSame ? error : latest } };
    }
  });

  useEffect(() => {
    let isNewest = true;
    void load().then((next) => {
      if (isNewest) setAnswer(next);
    });
    return () => {
      isNewest = false;
    };
  }, [wanted, tries]);

  const searching = !isComplete && !error && !isIdle;
  const isCurrent = answer.question === question;
  // After a failure, what was found for something else would pass for what is asked for now.
  const isMisleading = answer.failure !== undefined && !isCurrent;
  const refresh = () => setRefreshes((count) => count + 1);
  const tryAgain = useEffectEvent(() => {
    if (error) refresh();
    // What is under way may wait on a line that has died.
    else if (searching) setTries((count) => count + 1);
  });
  useEffect(() => onResume(() => tryAgain()), []);
  useAutoRetry(failure, () => setTries((count) => count + 1));

  return {
    ...(isMisleading ? nothing.found : answer.found),
    searchState,
    setSearchState,
    searching,
    isCurrent,
    error,
    refresh,
    refineNext: () => {
      if (error) refresh();
      else if (isCurrent) setSearchState((state) => ({ ...state, page: answer.pages + 1 }));
    },
  };
}
