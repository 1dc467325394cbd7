import { useState } from 'react';
import type { FacetFilter } from './facetFilters';

const same = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * Keeps the last good list while there is no new one, or while the new one lacks every optional filter
 * (a first list may); an equal list doesn't take its place.
 */
export function useStableFacets(
  liveFacets: FacetFilter[] | undefined,
  optionalFilters: readonly string[] = [],
): FacetFilter[] {
  const [facets, setFacets] = useState(liveFacets ?? []);
  const isGood =
    facets.length === 0 ||
    optionalFilters.length === 0 ||
    liveFacets?.some(({ attribute }) => optionalFilters.includes(attribute));
  if (!liveFacets || !isGood || same(liveFacets, facets)) return facets;
  setFacets(liveFacets);
  return liveFacets;
}
