import { known, type ValueOf } from '../enumeration';
import type { FollowableTopicType } from './apiEnums';

/** Kinds of topic that clients follow, as the API and the search index name them. */
export const TOPIC_TYPES = {
  OBJECT_TYPE: 'ObjectType',
  DEPARTMENT: 'Department',
  CREATOR: 'Creator',
  LIBRARY_CREATOR: 'LibraryCreator',
} as const;
export type TopicType = ValueOf<typeof TOPIC_TYPES>;

/** The activity feed's groups of topics. */
export const FEED_TYPE = {
  CREATOR: 'creator',
  DEPARTMENT: 'department',
  OBJECT_TYPE: 'object_type',
} as const;
export type FeedType = ValueOf<typeof FEED_TYPE>;

const feedTypes = new Map<string, FeedType>([
  [TOPIC_TYPES.OBJECT_TYPE, FEED_TYPE.OBJECT_TYPE],
  [TOPIC_TYPES.DEPARTMENT, FEED_TYPE.DEPARTMENT],
  [TOPIC_TYPES.CREATOR, FEED_TYPE.CREATOR],
]);

/** Only the topics that have a feed: library creators have none. */
export const valueToTopicType = (text: string): TopicType | undefined =>
  feedTypes.has(text) ? (text as TopicType) : undefined;

export const topicTypeToFeedType = (type: string): FeedType | undefined => feedTypes.get(type);

export const valueToFeedType = (text: string): FeedType | undefined => known(FEED_TYPE, text);

/** The search index and the recommendations name the types of topics in ways of their own. */
export const feedTypeOf = (type: string): FeedType | undefined =>
  topicTypeToFeedType(type) ?? valueToFeedType(type);

const followableTypes: Record<FeedType, FollowableTopicType> = {
  creator: 'LibraryCreator',
  department: 'Department',
  object_type: 'ObjectType',
};

/** What the house calls a type of topic; an empty text for one that cannot be followed. */
export function convertToGraphQlTypes(type: string): FollowableTopicType | '' {
  const feedType = feedTypeOf(type);
  return feedType ? followableTypes[feedType] : '';
}
