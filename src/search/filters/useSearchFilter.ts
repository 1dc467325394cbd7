import { useState } from 'react';
import {
  searchFilterApplied,
  searchFilterCanceled,
  searchFilterOpened,
} from '@/analytics/searchAnalytics';
import { StringConstants } from '@/localisation/stringConstants';
import { initialSearchState, type SearchState } from '../searchState';
import { getActiveFilters } from './refinedFacets';
import type { DateItem } from './TimeframeFilter';

/** The search state of a screen, which may begin with a preset, and whether its filter modal is open. */
export function useSearchFilter(preset = initialSearchState) {
  const [searchState, setSearchState] = useState(preset);
  const [filtersVisible, setFiltersVisibility] = useState(false);
  const { query = '' } = searchState;
  return {
    searchState,
    setSearchState,
    filtersVisible,
    setFiltersVisibility,
    toggleFilterModal: () => {
      if (!filtersVisible) searchFilterOpened({ searchKeyword: query });
      setFiltersVisibility(!filtersVisible);
    },
    clearFilters: () => {
      // A search that has neither query nor attributes is over. One that a category began goes on: its
      // cleared attributes keep their keys.
      const cleared = Object.keys(preset.refinementList ?? {}).map((name) => [name, []]);
      setSearchState({ query, refinementList: Object.fromEntries(cleared), timeframe: 'all' });
    },
  };
}

/** What the filter modal of the Search screen offers and tells beside the filters themselves. */
export const useSearchFilterOptions = () => ({
  dateItems: [
    { label: StringConstants.all(), value: 'all' },
    { label: StringConstants.upcoming(), value: 'future' },
    { label: StringConstants.past(), value: 'past' },
  ] satisfies DateItem[],
  filterAppliedEvent: (state: SearchState) => {
    const searchFilters = getActiveFilters(state);
    searchFilterApplied({ searchFilters, numSearchFilters: searchFilters.length });
  },
  filterCanceledEvent: () => searchFilterCanceled(),
});
