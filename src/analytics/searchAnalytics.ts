/*
 * Gives each search, calendar filter and collection action one function that fixes the event's
 * name and translates camelCase arguments into the keys sent. Most go through `sendEvent`; those
 * that go through `sendUserEvent` discard its result with `void`, so callers have nothing to wait
 * for. No state is kept here, so callers supply every value, counts and positions included.
 */
import { sendEvent, sendUserEvent } from './eventService';
import type { AppSearchViewSelected, ViewType } from './labels';

/** What clients do in search, in the auction calendar and in collections of the house's site. */

export const searchInputActivated = (press: { pagename: string; tabname?: string }): void =>
  sendEvent('Search Input Activated', press);

/**
 * The object is passed on as it is, so its property names are the keys sent: renaming one here
 * renames it in the event.
 */
export const searchInitiated = (search: {
  pagename: string;
  tabname?: string;
  source: string;
}): void => sendEvent('Search Initiated', search);

/**
 * The first result of a list is sent as position 1, so a caller holding an array index of 0 must
 * add one.
 */
export const searchResultClick = (click: {
  searchKeyword: string;
  searchResultTitle: string;
  /** Counted from 1. */
  searchResultPosition: number;
  searchFilters?: string[];
  searchViewType: string;
  searchResultCategory: string;
}): void =>
  sendEvent('Search Result Click', {
    search_keyword: click.searchKeyword,
    search_result_title: click.searchResultTitle,
    search_result_position: click.searchResultPosition,
    search_filters: click.searchFilters,
    search_view_type: click.searchViewType,
    search_result_category: click.searchResultCategory,
  });

/**
 * The two values travel apart: `viewType` is a property of this event, while
 * `appSearchViewSelected` goes as a trait of the user.
 */
export const searchResultViewSwitched = (view: {
  viewType: ViewType;
  appSearchViewSelected: AppSearchViewSelected;
}): void =>
  void sendUserEvent(
    'Search Result View Switched',
    { view_type: view.viewType },
    { traits: { app_search_view_selected: view.appSearchViewSelected } },
  );

export const searchFilterOpened = ({ searchKeyword }: { searchKeyword: string }): void =>
  sendEvent('Search Filter Opened', { search_keyword: searchKeyword });
export const searchFilterCanceled = (): void => sendEvent('Search Filter Canceled');
/**
 * `numSearchFilters` is sent as given and not compared with the length of `searchFilters`, which
 * may be missing.
 */
export const searchFilterApplied = (filters: {
  searchFilters?: string[];
  numSearchFilters: number;
}): void =>
  sendEvent('Search Filter Applied', {
    search_filters: filters.searchFilters,
    num_search_filters: filters.numSearchFilters,
  });

export const auctionFilterOpened = ({ source }: { source: string }): void =>
  sendEvent('Auction Calendar Filter Opened', { Source: source });
export const auctionFilterCanceled = ({ source }: { source: string }): void =>
  sendEvent('Auction Calendar Filter Canceled', { Source: source });
/**
 * The calendar events spell `Source` with a capital, unlike their other keys; changing the case
 * would send a different key.
 */
export const auctionFilterApplied = (filters: {
  searchFilters?: string[];
  filterTypes?: string[];
  numSearchFilters: number;
  source: string;
}): void =>
  sendEvent('Auction Calendar Filter Applied', {
    Source: filters.source,
    search_filters: filters.searchFilters,
    filter_types: filters.filterTypes,
    num_search_filters: filters.numSearchFilters,
  });

export const collectionViewed = (collection: {
  collectionName?: string;
  collectionUrl?: string;
  subCollectionName?: string;
  subCollectionUrl?: string;
}): void =>
  void sendUserEvent('Collection Viewed', {
    collection_name: collection.collectionName,
    sub_collection_name: collection.subCollectionName,
    collection_url: collection.collectionUrl,
    sub_collection_url: collection.subCollectionUrl,
  });
