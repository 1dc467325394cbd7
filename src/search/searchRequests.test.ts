import type { SearchResponse } from 'algoliasearch/lite';
import { mergeFacets, planSearch } from './searchRequests';
import {
  DefaultHitsPerPage,
  DefaultRefinement,
  renderVirtualRefinements,
  VirtualRange,
  VirtualRefinementList,
  VirtualSearch,
} from './widgets';

const answer = (part: object) => part as SearchResponse;

test('only what the page declares narrows a search', () => {
  const widgets = [
    VirtualSearch(),
    DefaultHitsPerPage(300),
    DefaultRefinement('state', 'live'),
    DefaultRefinement('state', 'opened'),
    VirtualRefinementList('location'),
    VirtualRefinementList('lotState'),
  ];
  const { hits, counts } = planSearch('lots', widgets, {
    query: 'ring',
    refinementList: { location: ['Paris', 'London'], lotState: [''], brands: '', artists: ['Ada'] },
    range: { price: { min: 5 } },
  });
  expect(hits).toMatchObject({
    indexName: 'lots',
    query: 'ring',
    hitsPerPage: 300,
    facetFilters: [
      ['state:live', 'state:opened'],
      ['location:Paris', 'location:London'],
    ],
    numericFilters: [],
  });
  expect(counts).toEqual([
    { ...hits, hitsPerPage: 0, facets: ['lotState'] },
    {
      ...hits,
      hitsPerPage: 0,
      facets: ['location'],
      facetFilters: [['state:live', 'state:opened']],
    },
  ]);
});

test('the bounds of the estimate ignore its filter on both of its attributes', () => {
  const entry = { min: 100, max: 900 };
  const state = { range: { lowEstimate: entry, highEstimate: entry, price: { max: 50 } } };
  const plan = planSearch(
    'lots',
    renderVirtualRefinements(['highEstimate', 'lowEstimate', 'price', 'unknown'], ['Vintage']),
    state,
  );
  expect(plan.hits.numericFilters).toHaveLength(5);
  expect(plan.counts).toMatchObject([
    { facets: ['Vintage'] },
    { facets: ['highEstimate', 'lowEstimate'], numericFilters: ['price<=50'] },
    { facets: ['price'] },
  ]);
  const stats = (min: number, max: number) => ({ min, max, avg: 0, sum: 0 });
  const facets = mergeFacets(plan, state, [
    answer({ facets: { Vintage: { 1990: 2 } } }),
    answer({ facets_stats: { highEstimate: stats(9, 5000), lowEstimate: stats(1, 4000) } }),
    answer({ facets_stats: { price: stats(0, 70) } }),
  ]);
  expect(facets).toMatchObject([
    { name: 'highEstimate', stats: { max: 5000 } },
    { name: 'lowEstimate', stats: { min: 1 } },
    { name: 'price', stats: { max: 70 } },
    { name: 'Vintage', data: { 1990: 2 } },
  ]);
});

test('a side of a range that nobody moved lets prices rise past it', () => {
  const price = { min: 100, max: 900, initialMin: 20, initialMax: 900 };
  const { hits } = planSearch('lots', [VirtualRange('price')], { range: { price } });
  expect(hits.numericFilters).toEqual(['price>=100']);
});

test('a chosen value stays on offer when other filters leave no hit with it', () => {
  const state = { refinementList: { creators: ['Ada'], departments: ['Watches'] } };
  const plan = planSearch('lots', renderVirtualRefinements(['creators', 'departments']), state);
  const [creators] = mergeFacets(plan, state, [
    answer({ facets: { creators: { Bo: 3 } } }),
    answer({ facets: { departments: {} } }),
  ]);
  expect(creators?.data).toEqual({ Bo: 3, Ada: 0 });
});
