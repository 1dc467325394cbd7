import type {
  AuctionScreenSource,
  ProductType,
  ProductViewedSource,
  ShareEventScreenTypes,
} from '../enums';
import { type AnalyticsEvent, copied, keyed, labelled } from './event';

const auctionSourceLabels: Partial<Record<AuctionScreenSource, string>> = {
  MY_AUCTIONS_FYP: 'My Auctions FYP',
  HERO: 'Hero',
  MY_ACCOUNT: 'My Account',
  UPCOMING_AUCTIONS: 'Upcoming auctions',
  RESULTS: 'Results',
  FEED: 'Feed',
  FEED_SNIPPET: 'Feed Snippet',
  SAVED: 'Collections saved',
  SEARCH: 'Search',
  AUCTION_CALENDAR: 'Auction Calendar',
  TRENDING: 'Trending',
  PUSH_NOTIFICATION: 'Push notification',
};

/** What "Product List Viewed" tells besides its own properties. */
export const productListViewedEventPayload = (
  auctionName: string | undefined,
  auctionId: string | undefined,
  source: string | undefined,
) => ({
  'Auction name': auctionName,
  'Auction ID': auctionId,
  Source: labelled<string>(auctionSourceLabels, source),
});

/** What "Product Viewed" tells besides its own properties. */
export const productViewedEventPayload = (
  productName: string | undefined,
  productId: string | undefined,
  productType: ProductType,
  source: ProductViewedSource | undefined,
) => ({
  'Product Name': productName,
  'Product ID': productId,
  'Product Type': productType,
  Source: source,
});

export const adpFilterApplied = keyed<string>('ADP Filter Applied', 'Filter Name');
export const shareEvent = keyed<ShareEventScreenTypes>('Share Item', 'Source');

export const bidsPageTabSwitchEvent = (
  buttonName: string,
  numberOfBids: number,
): AnalyticsEvent => ({
  name: 'My Bids Page Tab Switch',
  payload: { 'Button name': buttonName, 'Number of bids': numberOfBids },
});

export const pendingRegistrationAlertInteractionEvent = copied(
  'Pending Registration Alert Interaction',
  { Source: 'source', 'Auction ID': 'auctionId', 'Auction name': 'auctionName' },
);

export const actionNeededToBidModalInteractionEvent = copied(
  'Action Needed To Bid Modal Interaction',
  {
    Source: 'source',
    'Auction ID': 'auctionId',
    'Auction name': 'auctionName',
    'Auction location': 'auctionLocation',
    'Interaction type': 'interactionType',
  },
);
