import type {
  AccountAuctionsScreenSource,
  AuctionRoomScreenSource,
  AuctionsScreenSource,
  FeedScreenSource,
  LoginScreenSource,
  ManageInterestsScreenSource,
  OnlineBidsSource,
  TransactionalRegistrationScreenSource,
} from '../enums';
import { type AnalyticsEvent, copied, fixed, labelled, sourced, yesNo } from './event';

const auctionsSourceLabels: Record<AuctionsScreenSource, string> = {
  BOTTOM_NAVIGATION: 'Bottom nav',
  AUCTION_SNIPPET: 'Auction Snippet',
  AUCTION_SNIPPET_EMPTY_STATE: 'Auction empty state',
  COLLECTIONS_EMPTY_STATE: 'Collections',
  MY_BIDS_PAGE_ACTIVE_TAB_EMPTY_STATE: 'My Bids Page Active tab empty state',
  MY_BIDS_PAGE_WON_TAB_EMPTY_STATE: 'My Bids Page Won tab empty state',
  MY_BIDS_PAGE_LOST_TAB_EMPTY_STATE: 'My Bids Page Lost tab empty state',
};

export const mapAuctionsScreenSource = (source?: AuctionsScreenSource) =>
  labelled(auctionsSourceLabels, source);

export const auctionsScreenEvent = sourced('Auctions', auctionsSourceLabels);

export const accountAuctionsScreenEvent = sourced<AccountAuctionsScreenSource>('My Auctions', {
  MY_ACCOUNT: 'My Account',
  FOR_YOU_PAGE: 'FYP',
});

export const loginScreenEvent = sourced<LoginScreenSource>('Login', {
  LOBBY: 'Lobby',
  COLLECTIONS_EMPTY_STATE: 'Collections Empty State',
  MY_ACCOUNT: 'My Account',
  FOLLOW: 'Follow',
  FEED_SNIPPET_EMPTY_STATE: 'Feed Snippet Empty State',
  PUSH_NOTIFICATION: 'Push notification',
  AUCTION_DETAIL_PAGE: 'View Results on ADP',
  LOT_DETAIL_PAGE: 'View Results on LDP',
  VIEW_CONDITION_REPORT: 'View Condition Report',
});

export const feedScreenEvent = sourced<FeedScreenSource>('Feed', {
  FOR_YOU_PAGE: 'FYP',
  PUSH_NOTIFICATION: 'Push notification',
});

export const onlineBidsScreenEvent = sourced<OnlineBidsSource>('OnlineBids', {
  FOR_YOU_PAGE: 'FYP',
  MY_ACCOUNT: 'My Account',
});

export const manageInterestsScreenEvent = sourced<ManageInterestsScreenSource>('Manage Interests', {
  COLLECTIONS_EMPTY_STATE: 'Collections empty state',
  COLLECTIONS_NAV: 'Collections nav',
  COLLECTIONS_FOLLOWING_TAB_TOPIC_SNIPPET: 'Collections following tab topic snippet',
  COLLECTIONS_FOLLOWING_TAB_ARTIST_AND_MAKER_SNIPPET:
    'Collections following tab artist and maker snippet',
  FYP_RECOMMENDATION: 'FYP recommendation',
  FYP_TOPIC_SNIPPET: 'FYP topic snippet',
  FYP_ARTIST_AND_MAKER_SNIPPET: 'FYP artist and maker snippet',
  FEED_RECOMMENDATION: 'Feed recommendation',
  FEED_EMPTY_STATE: 'Feed empty state',
  MYFEED_SCREEN_TOPIC_SNIPPET: 'MyFeed screen topic snippet',
  MYFEED_SCREEN_ARTIST_AND_MAKER_SNIPPET: 'MyFeed screen artist and maker snippet',
});

export const auctionRoomScreenEvent = sourced<AuctionRoomScreenSource>('AuctionRoomScreen', {
  ADP: 'ADP',
  MY_BIDS_PAGE: 'My Bids Page',
  FYP_MY_BIDS: 'FYP My Bid',
});
export const auctionRoomScreenArgs = (source: AuctionRoomScreenSource) => ({ source });

export const transactionalRegistrationScreenEvent = sourced<TransactionalRegistrationScreenSource>(
  'TransactionalRegistration',
  { MY_ACCOUNT: 'My Account', MY_BIDS_PAGE: 'My Bids Page' },
);
export const transactionalRegistrationScreenArgs = (
  source: TransactionalRegistrationScreenSource,
) => ({ source });

export const searchScreenEvent = copied('Search', {
  Source: 'source',
  'Name of Category': 'categoryName',
  Type: 'searchType',
  'Topic header': 'topicHeader',
  'Hero Title': 'heroTitle',
  'Hero Location': 'heroLocation',
});

export const onboardingScreenEvent = fixed('Onboarding Promo');

export const onboardingNotificationsScreenEvent = ({
  isNotificationsTurnedOn,
  source,
}: {
  isNotificationsTurnedOn?: boolean;
  source?: string;
}): AnalyticsEvent => ({
  name: 'Notification Promo',
  payload: { 'Push already enabled': yesNo(isNotificationsTurnedOn), Source: source },
});

export const viewedFullscreenImageScreenEvent = copied('Viewed FullscreenImage Screen', {
  Source: 'source',
});
