import { StringConstants } from '@/localisation/stringConstants';
import { FACETS, facetLabel, FilterTypes } from '../facets';
import { chosenValues, refined, type SearchState, type Timeframe } from '../searchState';
import { refine } from './facetFilters';

/** A refinement in force, as a pill. */
export type RefinedFacet =
  | { type: typeof FilterTypes.DATE; value: string; label: string }
  | { type: typeof FilterTypes.LIST; attribute: string; value: string; label: string }
  | { type: typeof FilterTypes.RANGE; attribute: string; min?: number; max?: number };

const dateLabels = { Upcoming: StringConstants.upcoming, Past: StringConstants.past };

export const mapTimeframeToDateFilter = (
  timeframe: Timeframe | undefined,
): (keyof typeof dateLabels)[] =>
  timeframe === 'future' ? ['Upcoming'] : timeframe === 'past' ? ['Past'] : [];

/** The filters in force, as analytics tell them. */
export const getActiveFilters = (state: SearchState): string[] => [
  ...mapTimeframeToDateFilter(state.timeframe),
  ...Object.keys(state.refinementList ?? {}).flatMap((attribute) => chosenValues(state, attribute)),
];

/** The refinements in force, in the order of their pills. */
export function refinedFacets(
  state: SearchState,
  hideFacets: readonly string[] = [],
): RefinedFacet[] {
  const dates = mapTimeframeToDateFilter(state.timeframe);
  const lists = Object.keys(state.refinementList ?? {}).filter(
    (name) => !hideFacets.includes(name),
  );
  const ranges = Object.entries(state.range ?? {}).filter(([attribute, range]) => {
    const { min, max, initialMin = min, initialMax = max } = range;
    return (min !== initialMin || max !== initialMax) && !FACETS[attribute]?.hide;
  });
  return [
    ...dates.map((value) => ({ type: FilterTypes.DATE, value, label: dateLabels[value]() })),
    ...lists.flatMap((attribute) =>
      chosenValues(state, attribute).map((value) => ({
        type: FilterTypes.LIST,
        attribute,
        value,
        label: facetLabel(attribute, value),
      })),
    ),
    ...ranges.map(([attribute, { min, max }]) => ({
      type: FilterTypes.RANGE,
      attribute,
      min,
      max,
    })),
  ];
}

export const hasRefinements = (state: SearchState, hideFacets?: readonly string[]): boolean =>
  refinedFacets(state, hideFacets).length > 0;

export function withoutFacet(state: SearchState, facet: RefinedFacet): SearchState {
  if (facet.type === FilterTypes.DATE) return refined(state, { timeframe: 'all' });
  if (facet.type === FilterTypes.LIST) return refine(state, facet);
  return refine(state, { ...facet, value: {} });
}
