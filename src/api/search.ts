import { LotCardFilter } from '@/core/vocabulary/apiEnums';
import { closed, envelope, from, list, optional, query, text, variable } from './codec';

/** A key to search with, and the date and time until which it holds. */
export const searchKey = envelope({ key: text, timeToLive: text });

export const AlgoliaSearchKeyQuery = query(
  'AlgoliaSearchKeyQuery',
  {},
  { algoliaSearchKey: searchKey },
);

export const FilteredItemsDocument = query(
  'FilteredItems',
  { auctionId: 'String!', filter: variable('LotCardFilter!', closed(LotCardFilter)) },
  {
    auction: from(
      'auction(id: $auctionId)',
      optional(
        envelope({
          lotCards: from('lotCards(filter: $filter)', optional(list(envelope({ lotId: text })))),
        }),
      ),
    ),
  },
);

export const GetOptionalFiltersDocument = query(
  'getOptionalFilters',
  { auctionId: 'String!' },
  {
    auction: from(
      'auction(id: $auctionId)',
      optional(envelope({ attributeFilters: optional(list(text)) })),
    ),
  },
);
