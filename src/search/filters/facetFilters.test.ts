import type { SearchResults } from '../searchPages';
import type { SearchState } from '../searchState';
import { getProvidedProps, refine, type FacetEdit } from './facetFilters';
import { getActiveFilters, hasRefinements, refinedFacets, withoutFacet } from './refinedFacets';

const stats = (min: number, max: number) => ({ min, max });

test('a filter is offered when choosing from it would narrow the hits', () => {
  const results: SearchResults = {
    nbHits: 8,
    query: '',
    disjunctiveFacets: [
      { name: 'departments', data: { Marketing: 3, Watches: 5 } },
      { name: 'auctionType', data: { Timed: 5, Live: 3 } },
      { name: 'highEstimate', data: { 900: 8 }, stats: stats(100, 900) },
      { name: 'lowEstimate', data: { 50: 8 }, stats: stats(50, 700) },
      { name: 'price' },
      { name: 'lotState', data: { Opened: 4, Closed: 4 } },
      { name: 'period', data: { 1950: 8 } },
      { name: 'Signed', data: { true: 3 } },
    ],
  };
  expect(getProvidedProps(results, ['period', 'Signed'])).toEqual([
    {
      attribute: 'auctionType',
      title: 'Types',
      type: 'LIST',
      items: [
        { value: 'Timed', label: 'Online Only', hits: 5 },
        { value: 'Live', label: 'Live', hits: 3 },
      ],
    },
    { attribute: 'lowEstimate', title: 'Estimate', type: 'RANGE', min: 50, max: 900 },
    {
      attribute: 'Signed',
      title: 'Signed',
      type: 'LIST',
      items: [{ value: 'true', label: 'true', hits: 3 }],
    },
  ]);
  expect(getProvidedProps(results, [], true)).toBeUndefined();
});

const bounds = (min?: number, max?: number): FacetEdit => ({
  type: 'RANGE',
  attribute: 'lowEstimate',
  value: { min, max, initialMin: 50, initialMax: 900 },
});

test('bounds count as a filter until both are back where they were', () => {
  const narrowed = refine({ page: 4 }, bounds(0, 300));
  const entry = { min: 50, max: 300, initialMin: 50, initialMax: 900 };
  expect(narrowed).toEqual({ page: 1, range: { lowEstimate: entry, highEstimate: entry } });
  expect(refinedFacets(narrowed)).toEqual([
    { type: 'RANGE', attribute: 'lowEstimate', min: 50, max: 300 },
  ]);
  const [pill] = refinedFacets(narrowed);
  expect(withoutFacet(narrowed, pill!).range).toEqual({});
  const back = refine(narrowed, bounds(undefined, 900));
  expect(back.range).toEqual({});
  expect(hasRefinements(back)).toBe(false);
});

test('every refinement in force has a pill that takes it back', () => {
  let state: SearchState = {
    timeframe: 'future',
    refinementList: { brands: '', lotState: ['-Closed'] },
  };
  for (const value of ['Jewellery', 'Watches', 'Prints', 'Prints']) {
    state = refine(state, { type: 'LIST', attribute: 'departments', value });
  }
  const pills = refinedFacets(state, ['lotState']);
  expect(pills.map((pill) => 'label' in pill && pill.label)).toEqual([
    'Upcoming',
    'Jewellery',
    'Watches',
  ]);
  expect(getActiveFilters(state)).toEqual(['Upcoming', '-Closed', 'Jewellery', 'Watches']);
  const left = pills.reduce(withoutFacet, state);
  expect(left).toMatchObject({ timeframe: 'all', refinementList: { departments: [] } });
  expect(hasRefinements(left, ['lotState'])).toBe(false);
});
