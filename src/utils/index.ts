/** An index of the helpers that screens share, whatever layer they come from. */
export * from '@/auction/lotHelpers';
export * from '@/core/devices';
export * as Devices from '@/core/devices';
export * from '@/core/formatDate';
export * from '@/core/legacyAuctions';
export * from '@/core/lotFacts';
export * from '@/core/records';
export * from '@/core/vocabulary/refineLists';
export * from '@/core/textTools';
export * from '@/core/urls';
export * from '@/core/utilities';
export * from '@/core/visibleComponent';
export { getActiveFilters, mapTimeframeToDateFilter } from '@/search/filters/refinedFacets';
export {
  getAuctionSlugFromUrl,
  getSearchItemSubtitle,
  getSearchItemTitle,
  isNonSlugTarnelAuctionUrl,
} from '@/search/tab/searchHit';
export * from './lotListLayout';
