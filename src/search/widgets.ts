import { FACETS, FilterTypes } from './facets';

/**
 * What a page declares for its searches, as data. Only what is declared takes part: a value that the
 * search state holds for any other attribute stays there and narrows nothing.
 */
export type SearchWidget =
  | { kind: 'refinementList'; attribute: string; limit: number; defaultRefinement?: string[] }
  | { kind: 'range'; attribute: string }
  | { kind: 'menu'; attribute: string; defaultRefinement: string }
  | { kind: 'query' }
  | { kind: 'hitsPerPage'; defaultRefinement: number }
  | { kind: 'timeframe'; time: number };

/** Asks for the values of an attribute, and filters by the chosen ones: any of them may match. */
export const VirtualRefinementList = (
  attribute: string,
  defaultRefinement?: string[],
): SearchWidget => ({ kind: 'refinementList', attribute, limit: 1000, defaultRefinement });

/** Asks for the bounds of a numeric attribute, and keeps to the chosen ones. */
export const VirtualRange = (attribute: string): SearchWidget => ({ kind: 'range', attribute });

/** Pins an attribute to a value; of several values pinned for one attribute any may match. */
export const DefaultRefinement = (attribute: string, defaultRefinement: string): SearchWidget => ({
  kind: 'menu',
  attribute,
  defaultRefinement,
});

/** Lets the search state's query take part. */
export const VirtualSearch = (): SearchWidget => ({ kind: 'query' });

/** Lets the search state's timeframe take part, compared with the time of `useComparedTime`. */
export const VirtualTimeframe = (time: number): SearchWidget => ({ kind: 'timeframe', time });

export const DefaultHitsPerPage = (defaultRefinement: number): SearchWidget => ({
  kind: 'hitsPerPage',
  defaultRefinement,
});

/** The facets of a lot list: those of `attributes` that can be presented, and all the extra ones. */
export const renderVirtualRefinements = (
  attributes: readonly string[],
  extraAttributes: readonly string[] = [],
): SearchWidget[] =>
  [...attributes.filter((attribute) => FACETS[attribute]), ...extraAttributes].map((attribute) =>
    FACETS[attribute]?.type === FilterTypes.RANGE
      ? VirtualRange(attribute)
      : VirtualRefinementList(attribute),
  );
