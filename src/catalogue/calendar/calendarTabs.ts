import { AuctionScreenSource } from '@/analytics/enums';
import * as AppEnvironment from '@/core/settings/environment';
import { AuctionDisplayState, AuctionState, TimedBidPhase } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';
import type { TabRoute } from '@/ui/tabs/TabView';
import { sortUpcomingAuctions, type AuctionHit } from '../auctionCards/auctionDates';

export type CalendarTab = TabRoute & {
  label: () => string;
  indexName: () => string;
  /** States of the auctions that it lists. */
  states: string[];
  /** What the index leaves to the tab. */
  sorted: (auctions: AuctionHit[]) => AuctionHit[];
  /** Where an auction was opened, and where a filter was used, as analytics tell it. */
  cardSource: AuctionScreenSource;
  filterSource: string;
  failure: string;
};

export const UPCOMING_TAB = 0;

const upcomingOrder = [
  AuctionState.Live,
  AuctionState.Closing,
  AuctionDisplayState.ClosingSoon,
  TimedBidPhase.AcceptingBids,
  AuctionState.Published,
  AuctionState.Closed,
];

/** The place of a tab is its index. */
export const calendarTabs: readonly [CalendarTab, CalendarTab] = [
  {
    key: 'upcoming',
    title: 'Upcoming',
    translatebleTitle: StringConstants.upcoming,
    label: StringConstants.upcomingAuctions,
    testID: 'upcoming-tab',
    indexName: AppEnvironment.getAlgoliaAuctionsIndex,
    states: ['live', 'opened', 'created', 'published', 'closing', 'draft'],
    sorted: (auctions) => sortUpcomingAuctions(auctions, upcomingOrder),
    cardSource: AuctionScreenSource.UPCOMING_AUCTIONS,
    filterSource: 'Upcoming',
    failure: 'Failed to fetch upcoming auctions',
  },
  {
    key: 'results',
    title: 'Results',
    translatebleTitle: StringConstants.results,
    label: StringConstants.auctionResults,
    testID: 'results-tab',
    indexName: AppEnvironment.getAlgoliaAuctionsCloseDateDescReplica,
    states: ['closed'],
    sorted: (auctions) => auctions,
    cardSource: AuctionScreenSource.RESULTS,
    filterSource: 'Results',
    failure: 'Failed to fetch result auctions',
  },
];
