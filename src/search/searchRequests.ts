import type { SearchParamsObject, SearchResponse } from 'algoliasearch/lite';
import { Attributes } from './facets';
import { chosenValues, narrowedTo, type SearchState } from './searchState';
import { timeframeFilter } from './timeframe';
import type { SearchWidget } from './widgets';

type SearchRequest = SearchParamsObject & { indexName: string };

/** The requests of one search. */
export type SearchPlan = {
  /** Asks for the hits, page by page. */
  hits: SearchRequest;
  /** The attributes whose values are asked for. */
  facets: string[];
  /** Ask for the values of the facets: for those of each one in use as if none had been chosen. */
  counts: (SearchRequest & { facets: string[] })[];
};

/** What is known of an attribute among the hits, whatever is chosen of it. */
export type FacetResult = {
  name: string;
  /** Number of hits by value; absent when no hit has the attribute. */
  data?: Record<string, number>;
  /** Of numeric attributes. */
  stats?: { min?: number; max?: number };
};

/** What one widget adds to a search in a given state. */
type Part = {
  attribute?: string;
  /** The values of the attribute are asked for. */
  counted?: boolean;
  /** Conditions of which one must hold, with those of the attribute's other widgets. */
  any?: string[];
  /** Conditions that must all hold. */
  all?: string[];
  parameters?: SearchParamsObject;
};

function partOf(widget: SearchWidget, state: SearchState): Part {
  switch (widget.kind) {
    case 'query':
      return { parameters: { query: state.query } };
    case 'hitsPerPage':
      return { parameters: { hitsPerPage: widget.defaultRefinement } };
    case 'timeframe':
      return { parameters: { filters: timeframeFilter(state.timeframe, widget.time) } };
    case 'range': {
      const { attribute } = widget;
      const { min, max } = narrowedTo(state.range?.[attribute] ?? {});
      const bounds = [min !== undefined && `>=${min}`, max !== undefined && `<=${max}`];
      const all = bounds.filter((bound) => bound !== false).map((bound) => attribute + bound);
      return { attribute, counted: true, all };
    }
    case 'menu': {
      const { attribute, defaultRefinement } = widget;
      return { attribute, any: [`${attribute}:${state.menu?.[attribute] ?? defaultRefinement}`] };
    }
    case 'refinementList': {
      const { attribute, limit, defaultRefinement = [] } = widget;
      const chosen = chosenValues(state, attribute);
      const values = chosen.length > 0 ? chosen : defaultRefinement;
      return {
        attribute,
        counted: true,
        any: values.map((value) => `${attribute}:${value}`),
        parameters: { maxValuesPerFacet: limit },
      };
    }
  }
}

/** The estimate is one facet over two attributes. */
const facetOf = (attribute = '') =>
  attribute === Attributes.HIGH_ESTIMATE ? Attributes.ESTIMATE : attribute;

export function planSearch(
  indexName: string,
  widgets: SearchWidget[],
  state: SearchState,
): SearchPlan {
  const parts = widgets.map((widget) => partOf(widget, state));
  const parameters = Object.assign({}, ...parts.map((part) => part.parameters));
  const attributesOf = (some: Part[]) => [...new Set(some.map(({ attribute = '' }) => attribute))];

  const request = (some: Part[]): SearchRequest => ({
    indexName,
    ...parameters,
    facetFilters: attributesOf(some)
      .map((name) => some.flatMap(({ attribute, any = [] }) => (attribute === name ? any : [])))
      .filter((alternatives) => alternatives.length > 0),
    numericFilters: some.flatMap(({ all = [] }) => all),
  });

  const counted = parts.filter((part) => part.counted);
  const inUse = counted.filter(({ any = [], all = [] }) => any.length + all.length > 0);
  const groups = [undefined, ...new Set(inUse.map(({ attribute }) => facetOf(attribute)))];
  const groupOf = ({ attribute }: Part) => {
    const facet = facetOf(attribute);
    return groups.includes(facet) ? facet : undefined;
  };
  return {
    hits: request(parts),
    facets: attributesOf(counted),
    counts: groups
      .map((group) => ({
        ...request(group ? parts.filter(({ attribute }) => facetOf(attribute) !== group) : parts),
        hitsPerPage: 0,
        facets: attributesOf(counted.filter((part) => groupOf(part) === group)),
      }))
      .filter(({ facets }) => facets.length > 0),
  };
}

/** The facets in the order of their declaration, from the answers to a plan's counts. */
export const mergeFacets = (
  { facets, counts }: SearchPlan,
  state: SearchState,
  answers: SearchResponse[],
): FacetResult[] =>
  facets.map((name) => {
    const answer = answers[counts.findIndex((request) => request.facets.includes(name))];
    const found = answer?.facets?.[name];
    // A chosen value stays on offer when other filters leave no hit with it.
    const lost = chosenValues(state, name).filter((value) => found?.[value] === undefined);
    const data = { ...found, ...Object.fromEntries(lost.map((value) => [value, 0])) };
    return {
      name,
      data: found || lost.length > 0 ? data : undefined,
      stats: answer?.facets_stats?.[name],
    };
  });
