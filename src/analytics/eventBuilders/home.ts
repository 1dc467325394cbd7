import { FEED_TYPE } from '@/core/vocabulary/topicTypes';
import type {
  AuctionFilterTypes,
  ContactsInteractionType,
  FavoritesScreenTab,
  FeedInteractionItemType,
  FollowUnfollowSource,
  HasFeedType,
  HeroContentType,
  HeroDestinationType,
  PullToRefreshScreenTypes,
  TopicInteractionLocation,
  ViewedBrowseScreenSource,
} from '../enums';
import { HOME_ROUTES, ObjectFilterTypes } from '../enums';
import { type AnalyticsEvent, fixed, keyed, labelled, yesNo } from './event';

export const homeScreenTabSwitchEvent = (tab: HOME_ROUTES): AnalyticsEvent => ({
  name: 'Home Screen Tab Switch',
  payload: { 'Button name': labelled({ [HOME_ROUTES.FOR_YOU]: 'For You' }, tab) },
});

export const homeScreenEvent = (
  hasAuctions: boolean,
  hasFeed: HasFeedType,
  hasBids: boolean,
  hasRecommendations: boolean,
): AnalyticsEvent => ({
  name: 'Home',
  payload: {
    'Has auctions': yesNo(hasAuctions),
    'Has feed': hasFeed,
    'Has bids': yesNo(hasBids),
    'Has recommendations': hasRecommendations,
    page: 'Home',
  },
});

export const viewedBrowseScreenEvent = keyed<ViewedBrowseScreenSource>(
  'Viewed Browse Screen',
  'Source',
);
export const viewedForYouScreenEvent = fixed('Viewed For You Page Screen');
export const pullToRefreshEvent = keyed<PullToRefreshScreenTypes>('Pull to refresh', 'Source');

export const heroClickedEvent = (
  contentType: HeroContentType,
  position: number,
  title: string,
  destinationType: HeroDestinationType,
  url?: string,
): AnalyticsEvent => ({
  name: 'Hero Clicked',
  payload: {
    'Content type': contentType,
    'Hero Source': position,
    'Hero Title': title,
    'Destination type': destinationType,
    URL: url,
  },
});

export const closeSubmenuEvent = keyed<string>('Close Submenu', 'Topic name');
export const browseByTopicViewMoreEvent = keyed<string>(
  'Browse By Topic View more',
  'Topic header',
);
export const browseTopicInteractionEvent = (
  topicHeader: string,
  subTopicName: string,
  location: TopicInteractionLocation,
): AnalyticsEvent => ({
  name: 'Browse Topic Interaction',
  payload: { 'Sub-topic name': subTopicName, 'Topic header': topicHeader, Source: location },
});

const feedTypeLabels = {
  [FEED_TYPE.CREATOR]: 'Creator',
  [FEED_TYPE.DEPARTMENT]: 'Department',
  [FEED_TYPE.OBJECT_TYPE]: 'Object type',
};

export const followUnfollowEvent = (
  source: FollowUnfollowSource,
  follow: boolean,
  publisher: string,
  publisherId: string,
  feedType: string | undefined,
): AnalyticsEvent => ({
  name: 'Follow-Unfollow',
  payload: {
    Source: source,
    'Result Action': follow ? 'Follow' : 'Unfollow',
    Publisher: publisher,
    'Publisher ID': publisherId,
    Type: labelled<string>(feedTypeLabels, feedType),
  },
});

export const feedInteractionEvent = (
  itemType: FeedInteractionItemType,
  itemId: string,
  itemTitle: string,
  publisher: string,
  scrollDepth: number,
): AnalyticsEvent => ({
  name: 'Feed Interaction',
  payload: {
    'Item type': itemType,
    'Item Id': itemId,
    'Item title': itemTitle,
    Publisher: publisher,
    'Scroll depth': scrollDepth,
  },
});

export const viewedCollectionsScreenEvent = (
  isLoggedIn: boolean,
  hasObjects: boolean,
  hasAuctions: boolean,
  hasFollows: boolean,
  tab: FavoritesScreenTab,
): AnalyticsEvent => ({
  name: 'Viewed collections screen',
  payload: {
    'Logged in': yesNo(isLoggedIn),
    'Objects saved': yesNo(hasObjects),
    'Auctions saved': yesNo(hasAuctions),
    Follows: yesNo(hasFollows),
    Tab: tab,
  },
});

const collectionFilterEvent = (type: string | undefined, source: string): AnalyticsEvent => ({
  name: 'Collection Filter Applied',
  payload: { Source: source, Type: type },
});

export const pressAuctionFilterEvent = (filter: AuctionFilterTypes, source: string) =>
  collectionFilterEvent(filter.charAt(0).toUpperCase() + filter.slice(1), source);

/** English in every language: reports compare them. */
const objectFilterTitles = {
  [ObjectFilterTypes.All]: 'All',
  [ObjectFilterTypes.BuyNow]: 'Buy Now & Private Sale',
  [ObjectFilterTypes.Upcoming]: 'Upcoming Lots',
  [ObjectFilterTypes.Past]: 'Past Lots',
};

export const pressObjectFilterEvent = (filter: ObjectFilterTypes, source: string) =>
  collectionFilterEvent(objectFilterTitles[filter], source);

export const preferredViewedEvent = keyed<string>('Viewed Preferred Screen', 'Source');
export const preferredFullScreenViewedEvent = keyed<string>(
  'Viewed Preferred Card Full Screen',
  'Interaction type',
);
export const benefitsViewedEvent = fixed('Benefits Preferred Screen');
export const contactsViewedEvent = fixed('Contact Modal Viewed');
export const contactsInteractionEvent = keyed<ContactsInteractionType>(
  'Contact Modal Interaction',
  'Interaction type',
);
export const spotlightViewedEvent = (
  headerText: string,
  bodyText: string,
  spotlightType: string,
): AnalyticsEvent => ({
  name: 'Viewed Spotlight',
  payload: { 'Spotlight type': spotlightType, 'Header Text': headerText, 'Body Text': bodyText },
});
export const spotlightInteractionEvent = (
  interactionType: string,
  spotlightType: string,
): AnalyticsEvent => ({
  name: 'Spotlight Interaction',
  payload: { 'Spotlight type': spotlightType, 'Interaction type': interactionType },
});
