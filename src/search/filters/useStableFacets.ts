import { useState } from 'react';
import { isSame } from '@/core/stores/isSame';
import type { FacetFilter } from './facetFilters';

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
  if (!liveFacets || !isGood || isSame(liveFacets, facets)) return facets;
  setFacets(liveFacets);
  return liveFacets;
}
