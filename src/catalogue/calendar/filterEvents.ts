import { auctionFilterApplied, auctionFilterCanceled } from '@/analytics/searchAnalytics';
import type { SearchState } from '@/search/searchState';
import { getActiveFilters } from '@/utils';

/** What analytics hear of the filters of a tab. */
export const useAuctionFilterOptions = (source: string) => ({
  filterAppliedEvent: (state: SearchState) => {
    if (!state.refinementList) return;
    const searchFilters = getActiveFilters(state);
    auctionFilterApplied({
      searchFilters,
      filterTypes: Object.keys(state.refinementList),
      numSearchFilters: searchFilters.length,
      source,
    });
  },
  filterCanceledEvent: () => auctionFilterCanceled({ source }),
});
