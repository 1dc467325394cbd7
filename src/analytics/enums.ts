import { enumeration, type ValueOf } from '@/core/enumeration';
import { isObject } from '@/core/records';

/**
 * Where a screen was opened from, which button was pressed, which tab or filter is active. The texts
 * are what the analytics services know: they are kept as they are, slips of the pen included.
 */

/** Filter pills of saved auctions. */
export const AuctionFilterTypes = { All: 'all', Upcoming: 'upcoming', Past: 'past' } as const;
export type AuctionFilterTypes = ValueOf<typeof AuctionFilterTypes>;

/** Filter pills of saved objects. */
export const ObjectFilterTypes = {
  All: 'all',
  BuyNow: 'buyNow',
  Upcoming: 'upcoming',
  Past: 'past',
} as const;
export type ObjectFilterTypes = ValueOf<typeof ObjectFilterTypes>;

/** Which row of filter pills the collections screen shows. */
export const CollectionsPillTypes = {
  Objects: 'objects',
  Auctions: 'auctions',
  Following: 'following',
  Hide: 'hide',
  Loading: 'loading',
} as const;
export type CollectionsPillTypes = ValueOf<typeof CollectionsPillTypes>;

/** Tabs of the collections screen. */
export const FavoritesScreenTab = {
  OBJECTS: 'Objects',
  AUCTIONS: 'Auctions',
  FOLLOWING: 'Following',
} as const;
export type FavoritesScreenTab = ValueOf<typeof FavoritesScreenTab>;

/** The two home tabs. */
export const HOME_ROUTES = { BROWSE: 'Browse', FOR_YOU: 'For you' } as const;
export type HOME_ROUTES = ValueOf<typeof HOME_ROUTES>;

/** State of the user's feed on the home screen. */
export const HasFeedType = {
  YES: 'yes',
  NOT_ONBOARDED: 'not onboarded',
  NO_UPDATES: 'no updates',
} as const;
export type HasFeedType = ValueOf<typeof HasFeedType>;

/** Part of a hero block that was tapped. */
export const HeroContentType = { IMAGE: 'Hero image', RELATED_CONTENT: 'Related content' } as const;
export type HeroContentType = ValueOf<typeof HeroContentType>;

/** Where a hero tap leads. */
export const HeroDestinationType = {
  URL: 'URL',
  ADP: 'ADP',
  LDP: 'LDP',
  SEARCH: 'Search',
} as const;
export type HeroDestinationType = ValueOf<typeof HeroDestinationType>;

/** Where a browse topic was tapped. */
export const TopicInteractionLocation = {
  BROWSE: 'browse',
  BROWSE_SUBMENU: 'browse submenu',
  SEARCH_EMPTY_STATE: 'search empty state',
} as const;
export type TopicInteractionLocation = ValueOf<typeof TopicInteractionLocation>;

/** How the Browse tab was reached. */
export const ViewedBrowseScreenSource = {
  HOME: 'home',
  COLLECTIONS_EMPTY_STATE: 'collections empty state',
} as const;
export type ViewedBrowseScreenSource = ValueOf<typeof ViewedBrowseScreenSource>;

/** Lists of the For You page. */
export const FYPSource = {
  MY_FEED: 'FYP: My Feed',
  BIDS: 'FYP: Bids',
  RECENTLY_VIEWED: 'FYP: Recently Viewed',
  YOU_MAY_LIKE: 'FYP: You May Like',
} as const;
export type FYPSource = ValueOf<typeof FYPSource>;

/** How the Auctions tab was reached. */
export const AuctionsScreenSource = enumeration(
  'BOTTOM_NAVIGATION',
  'AUCTION_SNIPPET',
  'AUCTION_SNIPPET_EMPTY_STATE',
  'COLLECTIONS_EMPTY_STATE',
  'MY_BIDS_PAGE_ACTIVE_TAB_EMPTY_STATE',
  'MY_BIDS_PAGE_WON_TAB_EMPTY_STATE',
  'MY_BIDS_PAGE_LOST_TAB_EMPTY_STATE',
);
export type AuctionsScreenSource = ValueOf<typeof AuctionsScreenSource>;

/** Where an auction page was opened from. */
export const AuctionScreenSource = {
  MY_AUCTIONS_FYP: 'MY_AUCTIONS_FYP',
  AUCTIONS_JUST_FOR_YOU: 'Auctions Just For You',
  HERO: 'HERO',
  MY_ACCOUNT: 'MY_ACCOUNT',
  UPCOMING_AUCTIONS: 'UPCOMING_AUCTIONS',
  RESULTS: 'RESULTS',
  FEED: 'FEED',
  FEED_SNIPPET: 'FEED_SNIPPET',
  SAVED: 'SAVED',
  SEARCH: 'SEARCH',
  AUCTION_CALENDAR: 'AUCTION_CALENDAR',
  TRENDING: 'TRENDING',
  PUSH_NOTIFICATION: 'PUSH_NOTIFICATION',
  RECENTLY_VIEWED: 'Recently Viewed',
} as const;
export type AuctionScreenSource = ValueOf<typeof AuctionScreenSource>;

export const AccountAuctionsScreenSource = enumeration('MY_ACCOUNT', 'FOR_YOU_PAGE');
export type AccountAuctionsScreenSource = ValueOf<typeof AccountAuctionsScreenSource>;

export const AuctionRoomScreenSource = enumeration('ADP', 'MY_BIDS_PAGE', 'FYP_MY_BIDS');
export type AuctionRoomScreenSource = ValueOf<typeof AuctionRoomScreenSource>;

export const FeedScreenSource = enumeration('FOR_YOU_PAGE', 'PUSH_NOTIFICATION');
export type FeedScreenSource = ValueOf<typeof FeedScreenSource>;

/** Where the Login screen was opened from. */
export const LoginScreenSource = enumeration(
  'LOBBY',
  'COLLECTIONS_EMPTY_STATE',
  'MY_ACCOUNT',
  'FOLLOW',
  'FEED_SNIPPET_EMPTY_STATE',
  'PUSH_NOTIFICATION',
  'COLLECTIONS_NAV',
  'COLLECTIONS_FOLLOWING_TAB_TOPIC_SNIPPET',
  'COLLECTIONS_FOLLOWING_TAB_ARTIST_AND_MAKER_SNIPPET',
  'FYP_TOPIC_SNIPPET',
  'FYP_ARTIST_AND_MAKER_SNIPPET',
  'MYFEED_SCREEN_TOPIC_SNIPPET',
  'MYFEED_SCREEN_ARTIST_AND_MAKER_SNIPPET',
  'PRODUCT_DETAIL_PAGE',
  'AUCTION_DETAIL_PAGE',
  'LOT_DETAIL_PAGE',
  'VIEW_CONDITION_REPORT',
);
export type LoginScreenSource = ValueOf<typeof LoginScreenSource>;

/** Where Manage Interests was opened from. */
export const ManageInterestsScreenSource = enumeration(
  'COLLECTIONS_EMPTY_STATE',
  'COLLECTIONS_NAV',
  'COLLECTIONS_FOLLOWING_TAB_TOPIC_SNIPPET',
  'COLLECTIONS_FOLLOWING_TAB_ARTIST_AND_MAKER_SNIPPET',
  'FYP_RECOMMENDATION',
  'FYP_TOPIC_SNIPPET',
  'FYP_ARTIST_AND_MAKER_SNIPPET',
  'FEED_RECOMMENDATION',
  'FEED_EMPTY_STATE',
  'MYFEED_SCREEN_HEADER',
  'MYFEED_SCREEN_TOPIC_SNIPPET',
  'MYFEED_SCREEN_ARTIST_AND_MAKER_SNIPPET',
);
export type ManageInterestsScreenSource = ValueOf<typeof ManageInterestsScreenSource>;

/** Where My Bids was opened from. */
export const OnlineBidsSource = enumeration('FOR_YOU_PAGE', 'MY_ACCOUNT');
export type OnlineBidsSource = ValueOf<typeof OnlineBidsSource>;

export const TransactionalRegistrationScreenSource = enumeration('MY_BIDS_PAGE', 'MY_ACCOUNT');
export type TransactionalRegistrationScreenSource = ValueOf<
  typeof TransactionalRegistrationScreenSource
>;

/** Where the Search screen was opened from. */
export const SearchScreenSource = {
  BOTTOM_NAV: 'Bottom nav',
  BROWSE_BY_TOPIC: 'Browse by topic',
  BROWSE_BY_TOPIC_SUBMENU: 'Browse by topic submenu',
  HERO: 'Hero',
  HERO_RELATED_CONTENT: 'Hero related content',
} as const;
export type SearchScreenSource = ValueOf<typeof SearchScreenSource>;

/** Where a lot or retail-item page was opened from. */
export const ProductViewedSource = {
  FYP_MY_BIDS: 'FYP My Bids',
  MY_BIDS_PAGE: 'My Bids Page',
  FEED_SNIPPET: 'Feed Snippet',
  TRENDING: 'Trending',
  FEED: 'Feed',
  HERO: 'Hero',
  SEARCH: 'Search',
  SAVED: 'Saved',
  ADP: 'ADP',
  PUSH_NOTIFICATION: 'Push notification',
  RECOMMENDED_LOTS: 'Recommended Lots',
  RECENTLY_VIEWED: 'Recently Viewed',
  SIMILAR_LOT_ITEM: 'Similar lot-item',
} as const;
export type ProductViewedSource = ValueOf<typeof ProductViewedSource>;

/** How the notification set-up screen was reached. */
export const NotificationsPromoScreenTypes = {
  NEXT: 'Next',
  SKIP: 'Skip',
  SKIP_ONBOARDING_PROMO: 'Skip (Onboarding Promo)',
} as const;
export type NotificationsPromoScreenTypes = ValueOf<typeof NotificationsPromoScreenTypes>;

/** Screen that was refreshed. */
export const PullToRefreshScreenTypes = {
  FOR_YOU: 'For You Page',
  MY_FEED: 'My Feed',
  COLLECTIONS_OBJECTS: 'Collections Objects',
  COLLECTIONS_AUCTIONS: 'Collections Auctions',
  COLLECTIONS_FOLLOWING: 'Collections Following',
  AUCTION_CALENDAR: 'Auction Calendar',
} as const;
export type PullToRefreshScreenTypes = ValueOf<typeof PullToRefreshScreenTypes>;

/** Screen that shared an item. */
export const ShareEventScreenTypes = { PDP: 'PDP' } as const;
export type ShareEventScreenTypes = ValueOf<typeof ShareEventScreenTypes>;

/** Screen that opened the full-screen gallery. */
export const GalleryFullScreenScreenTypes = { PDP: 'PDP', LDP: 'LDP' } as const;
export type GalleryFullScreenScreenTypes = ValueOf<typeof GalleryFullScreenScreenTypes>;

/** How a search was started. */
export const SearchInitiationSource = { search_bar: 'search bar', history: 'history' } as const;
export type SearchInitiationSource = ValueOf<typeof SearchInitiationSource>;

/** Where a topic was followed or unfollowed. */
export const FollowUnfollowSource = {
  ONBOARDING_TOPICS: 'Onboarding - Topics',
  ONBOARDING_ARTISTS_AND_MAKERS: 'Onboarding - Artists&Makers',
  FYP_RECOMMENDATION: 'FYP Recommendation',
  FEED_RECOMMENDATION: 'Feed Recommendation',
  COLLECTIONS_RECOMMENDATION: 'Collections Recommendation',
  COLLECTIONS_FOLLOWING_TAB: 'Collections following tab',
  MANAGE_INTERESTS_ALL: 'Manage interests - All',
  MANAGE_INTERESTS_ARTISTS_AND_MAKERS: 'Manage interests - Artists&Makers',
  MANAGE_INTERESTS_TOPICS: 'Manage interests - Topics',
} as const;
export type FollowUnfollowSource = ValueOf<typeof FollowUnfollowSource>;

/** Actions on the intro slides. */
export const BoomerangInteractionType = {
  SKIP: 'skip',
  NEXT: 'next',
  SWIPE_FORWARD: 'swipe forward',
  SWIPE_BACK: 'swipe back',
  FINISH: 'finish',
} as const;
export type BoomerangInteractionType = ValueOf<typeof BoomerangInteractionType>;

/** Actions in the contact modal. */
export const ContactsInteractionType = {
  EMAIL: 'Email',
  US_NUMBER: 'Phone number (US)',
  UK_NUMBER_DOMESTIC: 'Phone number (UK domestic)',
  UK_NUMBER_INTERNATIONAL: 'Phone number (UK international)',
  HK_NUMBER: 'Phone number (Hong Kong)',
  CLOSE: 'Close',
} as const;
export type ContactsInteractionType = ValueOf<typeof ContactsInteractionType>;

/** Lobby buttons. */
export const LobbyInteractionType = {
  JOIN: 'join',
  LOGIN: 'login',
  START_BROWSING: 'start browsing',
} as const;
export type LobbyInteractionType = ValueOf<typeof LobbyInteractionType>;

/** Onboarding promo buttons. */
export const OnboardingPromoInteractionType = { GET_STARTED: 'get started', SKIP: 'skip' } as const;
export type OnboardingPromoInteractionType = ValueOf<typeof OnboardingPromoInteractionType>;

/** Actions in the onboarding flow. */
export const OnboardingInteractionType = {
  SEARCH: 'search',
  NEXT: 'next',
  BACK: 'back',
  SKIP: 'skip',
  SWIPE_FORWARD: 'swipe forward',
  SWIPE_BACK: 'swipe back',
} as const;
export type OnboardingInteractionType = ValueOf<typeof OnboardingInteractionType>;

/** Pages of the onboarding flow. */
export const OnboardingPage = enumeration('TOPICS', 'ARTISTS_MAKERS');
export type OnboardingPage = ValueOf<typeof OnboardingPage>;

/** Buttons of the notification promo. */
export const NotificationPromoInteractionType = {
  DONE: 'Done',
  NOTIFY_ME: 'Notify me',
  NOT_NOW: 'Not now',
  SKIP: 'Skip',
} as const;
export type NotificationPromoInteractionType = ValueOf<typeof NotificationPromoInteractionType>;

/** Kind of feed item tapped. */
export const FeedInteractionItemType = {
  AUCTION: 'auction',
  LOT: 'lot',
  RETAIL_ITEM: 'retail item',
} as const;
export type FeedInteractionItemType = ValueOf<typeof FeedInteractionItemType>;

/** Kind of product in the product properties. */
export const ProductType = { LOT: 'Lot', RETAIL_ITEM: 'Buy Now' } as const;
export type ProductType = ValueOf<typeof ProductType>;

/** The grade chosen in the review modal. */
export const ReviewEngagementInteractionType = {
  POSITIVE: 'Positive',
  NEUTRAL: 'Neutral',
  SAD: 'Sad',
} as const;
export type ReviewEngagementInteractionType = ValueOf<typeof ReviewEngagementInteractionType>;

/** Steps of the review modal; the values are the steps' analytics labels. */
export const ModalSteps = {
  GradeExperienceStep: 'First Engagement Modal',
  PositiveExperienceStep: 'Review Request Modal',
  NegativeExperienceStep: 'Feedback Request Modal',
  FeedbackStep: 'Submit Feedback Form',
  FeedbackRecievedStep: 'Feedback Recieved Modal',
} as const;
export type ModalSteps = ValueOf<typeof ModalSteps>;

/** Topics of the feedback form. */
export const Topic = {
  GENERAL: 'General comment',
  ISSUE: 'Issue',
  SUGGESTION: 'Suggestion',
} as const;
export type Topic = ValueOf<typeof Topic>;

/** Tabs of the manage-interests screen. */
export const ManageInterestScreenTab = {
  ALL: 'all',
  TOPICS: 'topics',
  ARTISTS_AND_MAKERS: 'artistsAndMakers',
} as const;
export type ManageInterestScreenTab = ValueOf<typeof ManageInterestScreenTab>;

/** The arguments with which My Bids is opened. */
export const onlineBidsScreenArgs = (source: OnlineBidsSource) => ({ source });

/** Whether a value is the status of a client, which always carries a party id. */
export const isUserStatus = (value: unknown): boolean =>
  isObject(value) && value.partyId !== undefined;
