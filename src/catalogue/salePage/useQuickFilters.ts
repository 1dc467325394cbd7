import { useEffect, useEffectEvent, useState } from 'react';
import { adpFilterApplied } from '@/analytics/eventBuilders/sales';
import { trackEvent } from '@/analytics/tracker';
import { FilteredItemsDocument } from '@/api/search';
import type { LotCardFilter } from '@/core/vocabulary/apiEnums';
import { marksTaken } from '@/following/marks';
import { useVisit } from '@/navigation/useVisit';
import { useSearchRoot } from '@/search/SearchRoot';
import { refined, type SearchState } from '@/search/searchState';
import { clientApiContext, runOperation } from '@/session/graphqlClient';
import {
  FILTERS,
  QUICK_FILTER_ALGOLIA_ATTRIBUTE as lotState,
  SHOULD_FILTER_ON_ALGOLIA,
} from './lotFilters';

/** Place of the chosen filter in FILTERS, and how to set it. */
export type QuickFilterChoice = readonly [activeIdx: number, choose: (index: number) => void];

/** The lots that the quick filter above a list leaves, and how to change it. */
export type QuickFilters<Lot> = {
  /** Place of the filter in FILTERS. */
  activeIdx: number;
  changeFilter: (index: number) => void;
  /** In the order of the hits. */
  data: Lot[];
  loading: boolean;
  /** What is there so far can be shown; more is looked for on further pages. */
  isGrowing: boolean;
  /** Why the newest choice couldn't be answered; the lots of the one before may still be there. */
  error?: Error;
  retry: () => void;
  /** Takes back the query and the filters, but not the quick filter. */
  clearSearch: () => void;
};

type Answer = { request: string; key: LotCardFilter; ids?: ReadonlySet<string>; error?: Error };

/**
 * All and Open are the search's own work. Which lots a client has saved or bid on the house tells: it
 * is asked again whenever the client comes back to the list, since that may just have changed.
 */
export function useQuickFilters<Lot extends { lotId: string }>(
  auctionId: string,
  hits: Lot[],
  [activeIdx, choose]: QuickFilterChoice,
): QuickFilters<Lot> {
  const { hasMore, searching, ...search } = useSearchRoot();
  /** The hits are still those of another choice. */
  const [isStale, setStale] = useState(true);
  if (isStale && !searching) setStale(false);
  const [answer, setAnswer] = useState<Answer>();
  const [retries, setRetries] = useState(0);
  const visit = useVisit();

  const { key } = FILTERS[activeIdx]!;
  const isOwn = !SHOULD_FILTER_ON_ALGOLIA.includes(key);
  const request = isOwn ? [auctionId, key, visit, retries].join() : undefined;
  const ask = useEffectEvent(async (asked: string): Promise<Answer> => {
    await marksTaken();
    const found = await runOperation(
      FilteredItemsDocument,
      { auctionId, filter: key },
      {
        context: { ...clientApiContext, isPersonal: true },
        fetchPolicy: 'no-cache',
        errorPolicy: 'none',
      },
    );
    if (!found.ok) return { request: asked, key, error: found.error };
    const cards = found.value.auction?.lotCards ?? [];
    return { request: asked, key, ids: new Set(cards.map(({ lotId }) => lotId)) };
  });
  useEffect(() => {
    if (!request) return;
    let isNewest = true;
    void ask(request).then((next) => {
      // What could not be had anew stays as it was.
      if (isNewest) setAnswer((known) => (next.error && known?.ids ? known : next));
    });
    return () => {
      isNewest = false;
    };
  }, [request]);

  const ids = answer?.key === key ? answer.ids : undefined;
  const data = isOwn ? hits.filter(({ lotId }) => ids?.has(lotId)) : hits;
  // The client's lots may stand on pages that nobody has scrolled to.
  const isIncomplete = isOwn && data.length < (ids?.size ?? 0) && hasMore;
  const isGrowing = isIncomplete && !search.error;
  const loadNext = useEffectEvent(() => search.refineNext());
  useEffect(() => {
    if (isGrowing && !searching) loadNext();
  }, [isGrowing, searching]);
  // When only a further page or a refresh fails, the lots stay.
  const searchError = isIncomplete || !search.isCurrent ? search.error : undefined;

  // Whoever comes back finds the lots where they were, while the house is asked again.
  const isAnswered = !isOwn || ids !== undefined || answer?.request === request;
  const isAwaited = !isAnswered || (isStale && searching);
  const searchAnew = (change: SearchState) => {
    setStale(true);
    search.setSearchState((state) => refined(state, change));
  };
  const { refinementList = {} } = search.searchState;
  return {
    activeIdx,
    changeFilter: (index) => {
      const { event, facetValue = '' } = FILTERS[index]!;
      if (event) trackEvent(adpFilterApplied(event));
      choose(index);
      // Lots may have been saved since it was last asked for.
      setAnswer(undefined);
      searchAnew({ refinementList: { ...refinementList, [lotState]: [facetValue] } });
    },
    data,
    loading: isAwaited || isGrowing,
    isGrowing: isGrowing && !isAwaited,
    error: searchError ?? (isOwn && isAnswered ? answer?.error : undefined),
    retry: () => {
      if (search.error) search.refresh();
      setRetries(retries + 1);
    },
    clearSearch: () =>
      searchAnew({
        query: '',
        refinementList: { [lotState]: refinementList[lotState] ?? [] },
        range: {},
        menu: {},
      }),
  };
}
