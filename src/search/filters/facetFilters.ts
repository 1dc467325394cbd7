import { FACETS, facetLabel, FilterTypes } from '../facets';
import type { SearchResults } from '../searchPages';
import { chosenValues, refined, type RangeEntry, type SearchState } from '../searchState';

export type FacetItem = { value: string; label: string; hits: number };

/** One filter of the filter modal. */
export type FacetFilter = { attribute: string; title: string } & (
  | { type: typeof FilterTypes.LIST; items: FacetItem[] }
  | { type: typeof FilterTypes.RANGE; min?: number; max?: number }
);

/**
 * The filters that the results offer; none while they load. Optional filters are shown even without an
 * entry in FACETS, as long as they would narrow the hits.
 */
export function getProvidedProps(
  results: SearchResults | undefined,
  optionalFilters: readonly string[] = [],
  isLoading = false,
): FacetFilter[] | undefined {
  const { nbHits = 0, disjunctiveFacets = [] } = results ?? {};
  if (disjunctiveFacets.length === 0 || isLoading) return undefined;

  return disjunctiveFacets.flatMap(({ name: attribute, data, stats }): FacetFilter[] => {
    const facet = FACETS[attribute];
    const counts = Object.entries(data ?? {});
    const offered = counts.filter(([value]) => !facet?.excludedLabels?.includes(value));
    const isOptional =
      optionalFilters.includes(attribute) &&
      nbHits > 0 &&
      counts.some(([, count]) => count !== nbHits);
    const isUsual = data && facet && !facet.hide && (facet.type || offered.length > 1);
    if (!isOptional && !isUsual) return [];

    const title = facet?.title?.() ?? attribute;
    if (facet?.type === FilterTypes.RANGE) {
      const upper = disjunctiveFacets.find(({ name }) => name === facet.secondAttribute);
      const { max } = (facet.secondAttribute ? upper?.stats : stats) ?? {};
      return [{ attribute, title, type: FilterTypes.RANGE, min: stats?.min, max }];
    }
    const items = offered.map(([value, hits]) => ({
      value,
      label: facetLabel(attribute, value),
      hits,
    }));
    return [{ attribute, title, type: FilterTypes.LIST, items }];
  });
}

export type FacetEdit = { attribute: string } & (
  | { type: typeof FilterTypes.LIST; value: string }
  | { type: typeof FilterTypes.RANGE; value: RangeEntry }
);

/**
 * Chooses a value or takes it back, or sets bounds; those that bound nothing are taken out. Both
 * attributes of a facet that has two get the same bounds.
 */
export function refine(state: SearchState, edit: FacetEdit): SearchState {
  const { attribute } = edit;
  if (edit.type === FilterTypes.LIST) {
    const { value } = edit;
    const chosen = chosenValues(state, attribute);
    const next = chosen.includes(value)
      ? chosen.filter((each) => each !== value)
      : [...chosen, value];
    return refined(state, { refinementList: { ...state.refinementList, [attribute]: next } });
  }
  const { initialMin, initialMax } = edit.value;
  const min = edit.value.min || initialMin;
  const max = edit.value.max || initialMax;
  const range = { ...state.range };
  for (const each of [attribute, FACETS[attribute]?.secondAttribute ?? attribute]) {
    if (min === initialMin && max === initialMax) delete range[each];
    else range[each] = { min, max, initialMin, initialMax };
  }
  return refined(state, { range });
}
