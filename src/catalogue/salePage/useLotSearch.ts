import { useState } from 'react';
import type { Auction } from '@/api/auction';
import { GetOptionalFiltersDocument } from '@/api/search';
import * as AppEnvironment from '@/core/settings/environment';
import type { MissingFilters } from '@/search/filters/SearchFilterModal';
import { hasRefinements } from '@/search/filters/refinedFacets';
import type { SearchRecord } from '@/search/searchPages';
import { useSearch, type ControlledSearch, type Search } from '@/search/useSearch';
import {
  DefaultHitsPerPage,
  DefaultRefinement,
  renderVirtualRefinements,
  VirtualRefinementList,
  VirtualSearch,
} from '@/search/widgets';
import { clientApiContext, useOperation } from '@/session/graphqlClient';
import { offeredFilters, optionalFilters, QUICK_FILTER_ALGOLIA_ATTRIBUTE } from './lotFilters';

/** A lot as the search knows it. Texts stand under the codes of their languages. */
export type LotHit = SearchRecord & {
  isHidden?: boolean;
  titleLocalized?: Partial<Record<string, string | null>>;
  subtitleLocalized?: Partial<Record<string, string | null>>;
};

export type LotSearch = Search<LotHit> & {
  /** What only this auction's lots can be filtered by; absent until it is known. */
  optionalFilters?: string[];
  /** They could not be had. */
  missingFilters?: MissingFilters;
};

type Options = ControlledSearch & {
  auction: Pick<Auction, 'auctionId' | 'state' | 'absenteeBiddingEnabled'>;
  /** Attributes that are not offered as filters. */
  hideFilters?: readonly string[];
  isFilterModalOpen: boolean;
};

/** The search of an auction page. Filters take part from when they are first looked at, or chosen. */
export function useLotSearch(options: Options): LotSearch {
  const { auction, hideFilters, isFilterModalOpen, searchState, setSearchState } = options;
  const { auctionId } = auction;
  const [offersFilters, setOffersFilters] = useState(isFilterModalOpen);
  const isFiltered = hasRefinements(searchState, [QUICK_FILTER_ALGOLIA_ATTRIBUTE]);
  if ((isFilterModalOpen || isFiltered) && !offersFilters) setOffersFilters(true);

  const own = useOperation(
    GetOptionalFiltersDocument,
    { auctionId },
    { context: clientApiContext, skip: !offersFilters },
  );
  const knowsFilters = own.state !== 'loading';
  const attributes = own.state === 'ready' ? (own.data.auction?.attributeFilters ?? []) : [];
  const search = useSearch<LotHit>({
    indexName: AppEnvironment.getAlgoliaLotsIndex(),
    widgets: [
      DefaultHitsPerPage(300),
      DefaultRefinement('auctionId', auctionId),
      DefaultRefinement('withdrawn', 'false'),
      VirtualSearch(),
      VirtualRefinementList(QUICK_FILTER_ALGOLIA_ATTRIBUTE),
      ...(knowsFilters || isFiltered
        ? renderVirtualRefinements(offeredFilters(auction, hideFilters), attributes)
        : []),
    ],
    searchState,
    setSearchState,
  });
  return {
    ...search,
    optionalFilters: knowsFilters ? optionalFilters(attributes) : undefined,
    missingFilters:
      own.state === 'failed' && !own.isLoading
        ? { error: own.error, onRetry: () => void own.reload() }
        : undefined,
  };
}
