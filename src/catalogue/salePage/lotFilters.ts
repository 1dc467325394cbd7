import { LotCardFilter } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';
import { Attributes } from '@/search/facets';

export const FilterEvents = {
  Opened: 'Open Lots',
  MySaved: 'Saved Lots',
  MyBids: 'My Bids',
} as const;

export type QuickFilter = {
  key: LotCardFilter;
  label: () => string;
  /** Said when no lot is left. */
  empty: () => string;
  /** The lot state that the search asks for. */
  facetValue?: string;
  event?: string;
};

/** In the order of their chips. */
export const FILTERS: readonly QuickFilter[] = [
  { key: LotCardFilter.All, label: StringConstants.all, empty: StringConstants.queryEmpty },
  {
    key: LotCardFilter.Opened,
    label: StringConstants.opened,
    empty: StringConstants.openedEmpty,
    facetValue: '-Closed',
    event: FilterEvents.Opened,
  },
  {
    key: LotCardFilter.MySaved,
    label: StringConstants.saved,
    empty: StringConstants.savedEmpty,
    event: FilterEvents.MySaved,
  },
  {
    key: LotCardFilter.MyBids,
    label: StringConstants.myBids,
    empty: StringConstants.bidsEmpty,
    event: FilterEvents.MyBids,
  },
];

export const ALL_FILTER_IDX = 0;
export const QUICK_FILTER_ALGOLIA_ATTRIBUTE = Attributes.LOT_STATE;

/** The quick filters that the search answers by itself. */
export const SHOULD_FILTER_ON_ALGOLIA: readonly LotCardFilter[] = [
  LotCardFilter.All,
  LotCardFilter.Opened,
];

/** What the lots of every auction can be filtered by. */
const AUCTION_FILTERS: readonly string[] = [
  Attributes.COLLECTION,
  Attributes.SESSION,
  Attributes.CREATORS,
  Attributes.BRANDS,
  Attributes.OBJECT_TYPES,
  Attributes.DEPARTMENT,
  Attributes.HIGH_ESTIMATE,
  Attributes.ESTIMATE,
  Attributes.PRICE,
  Attributes.GENRES,
  Attributes.MATERIALS,
  Attributes.RESERVE_MET,
];

/** Attributes that an auction may name, but that nobody filters by. */
const DISABLED_OPTIONAL_FILTERS: readonly string[] = [
  'height',
  'width',
  'depth',
  'sight width',
  'sight height',
  'frame width',
  'frame depth',
  'frame height',
];

const without = (attributes: readonly string[], refused: readonly string[]) => {
  const names = new Set(refused.map((name) => name.toLowerCase()));
  return attributes.filter((attribute) => !names.has(attribute.toLowerCase()));
};

/** Prices move too much to filter by where they are made in the room, and no more once it is over. */
export const offeredFilters = (
  auction: { state: string; absenteeBiddingEnabled: boolean },
  hideFilters: readonly string[] = [],
): string[] =>
  without(AUCTION_FILTERS, [
    ...hideFilters,
    ...(auction.state === 'Closed' || auction.absenteeBiddingEnabled ? [Attributes.PRICE] : []),
  ]);

export const optionalFilters = (attributes: readonly string[]): string[] =>
  without(attributes, DISABLED_OPTIONAL_FILTERS);
