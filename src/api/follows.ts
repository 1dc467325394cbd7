import { FollowableTopicType } from '@/core/vocabulary/apiEnums';
import {
  closed,
  from,
  list,
  mutation,
  object,
  optional,
  query,
  text,
  union,
  variable,
  type DataOf,
} from './codec';

// All of it is asked of the client API.

const followedTopic = union({
  LibraryCreator: { id: text, libraryCreatorId: text },
  Department: { id: text, code: text, title: text },
  ObjectType: { id: text, objectTypeId: text },
});
export type FollowedTopic = DataOf<typeof followedTopic>;

const topic = {
  id: 'String!',
  followableType: variable('FollowableTopicType!', closed(FollowableTopicType)),
} as const;

export const FOLLOW_ACTION = mutation('Follow', topic, {
  topic: from(
    'followTopic(id: $id, followableType: $followableType)',
    optional(followedTopic),
    'followTopic',
  ),
});

export const UNFOLLOW_ACTION = mutation('Unfollow', topic, {
  topic: from(
    'unfollowTopic(id: $id, followableType: $followableType)',
    optional(followedTopic),
    'unfollowTopic',
  ),
});

export const GetFollowedTopicsDocument = query(
  'GetFollowedTopics',
  { take: 'Int!', before: variable('Cursor', text) },
  {
    me: object({
      followedTopics: from(
        'followedTopics(take: $take, before: $before)',
        object({ edges: list(object({ node: followedTopic, savedDate: optional(text) })) }),
      ),
    }),
  },
);

const recommendation = object({
  id: text,
  headline: text,
  tagline: optional(text),
  image: optional(text),
  type: text,
});
/** A topic that the house proposes to follow. */
export type RecommendationItem = DataOf<typeof recommendation>;

export const GetRecommendationsDocument = query(
  'GetRecommendations',
  {},
  {
    recommendations: optional(
      object({ topics: list(recommendation), creators: list(recommendation) }),
    ),
  },
);
