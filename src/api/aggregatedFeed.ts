import { auctionCard } from './auctionCards';
import {
  envelope,
  from,
  integer,
  list,
  object,
  optional,
  query,
  text,
  union,
  type DataOf,
} from './codec';

const topic = envelope({ id: text, name: optional(text) });
const topics = optional(list(topic));

const common = {
  activityId: text,
  /** The followed topic that led here: its feed group, a colon and its id. */
  originFeed: optional(text),
  title: optional(text),
  type: optional(text),
};

const activity = union({
  FeedAuctionActivity: {
    ...common,
    auctionId: text,
    status: optional(text),
    auctionType: optional(text),
    auction: optional(auctionCard),
    departments: topics,
  },
  FeedLotActivity: {
    ...common,
    lotId: text,
    auctionType: optional(text),
    lot: optional(envelope({ auction: envelope({ auctionId: text }) })),
    department: optional(topic),
    creators: topics,
  },
  FeedRetailActivity: {
    ...common,
    retailId: text,
    slug: optional(text),
    department: optional(topic),
    creators: topics,
    objectTypes: topics,
  },
});

const group = envelope({
  /** Where the page behind this group begins, too. */
  id: text,
  updatedAt: optional(text),
  /** How many activities it stands for: it need not hold all of them. */
  activityCount: integer,
  activities: list(activity),
});
type AnyGroup = DataOf<typeof group>;
type AnyActivity = AnyGroup['activities'][number];

/** Something that has happened around a topic that the client follows. */
export type FeedActivity = Exclude<AnyActivity, { __typename: 'UnspecifiedFragment' }>;
export type FeedAuctionActivity = Extract<FeedActivity, { __typename: 'FeedAuctionActivity' }>;
export type FeedItemActivity = Exclude<FeedActivity, FeedAuctionActivity>;
export type FeedActivityGroup = Omit<AnyGroup, 'activities'> & { activities: FeedActivity[] };

/** Asked of the client API. An empty cursor is the beginning. */
export const GetAggregatedFeedActivitiesDocument = query(
  'GetAggregatedFeedActivities',
  { take: 'Int!', cursor: 'String' },
  {
    me: object({
      aggregatedFeedActivities: from(
        'aggregatedFeedActivities(take: $take, cursor: $cursor)',
        list(group),
      ),
    }),
  },
);
