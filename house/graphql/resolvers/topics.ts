import { dateText } from '../../dates';
import { activitiesFor, feedsOf, followedFeeds, type ActivityGroup } from '../../feed/activities';
import { categories, type Category } from '../../seed/categories';
import { kinds } from '../../seed/kinds';
import { pictureUrl, slugify } from '../../addresses';
import { feedGroups, findTopic, topics as allTopics, type Topic } from '../../seed/topics';
import { isPast } from '../../saleRooms/programme';
import type { Auction, Client, Creator, Lot, TopicType } from '../../store/types';
import { pageOf } from '../connections';
import type { Context, Resolvers } from '../endpoint';
import { clientOf } from '../viewer';
import { auctionCard, lotCard, nodeId, retailCard } from './cards';
import { changed } from './client';

const followed = ({ type, id, title }: Topic) => ({
  __typename: type,
  id: nodeId(type, id),
  libraryCreatorId: id,
  code: id,
  objectTypeId: id,
  displayName: title,
  title,
});

const named = (creators: Creator[]) => creators.map(({ id, name }) => ({ id: String(id), name }));
const departmentOf = (name: string) => ({ id: slugify(name), name });

const picture = (origin: string, asset: string, id: string) =>
  pictureUrl(origin, asset, id, 'medium');

/** A page of the feed shows a handful of a group's things; the count tells of the rest. */
const shownActivities = 10;

function activities({ feed, auction, lots, item }: ActivityGroup) {
  const common = { originFeed: feed };
  if (item) {
    const { id, slug, title, department, creators } = item;
    const objectTypes = item.object
      ? [{ id: slugify(item.object.typeName), name: item.object.typeName }]
      : [];
    return [
      {
        ...common,
        __typename: 'FeedRetailActivity',
        activityId: `${feed}-${id}`,
        type: 'retail',
        retailId: id,
        title,
        slug,
        department: departmentOf(department),
        creators: named(creators),
        objectTypes,
      },
    ];
  }
  if (!auction) return [];
  if (feed.startsWith(feedGroups.Department)) {
    return [
      {
        ...common,
        __typename: 'FeedAuctionActivity',
        activityId: `${feed}-${auction.id}`,
        type: 'auction',
        auctionId: auction.id,
        title: auction.title,
        status: auction.state,
        auctionType: auction.type,
        auction: auctionCard(auction),
        departments: auction.departments.map(departmentOf),
      },
    ];
  }
  return lots.slice(0, shownActivities).map((lot) => ({
    ...common,
    // No field of a lot names its kind: its department says whose post it is.
    ...(feed.startsWith(feedGroups.ObjectType) && {
      originFeed: `${feedGroups.Department}:${slugify(lot.department)}`,
    }),
    __typename: 'FeedLotActivity',
    activityId: `${feed}-${lot.id}`,
    type: 'lot',
    lotId: lot.id,
    title: lot.title,
    auctionType: auction.type,
    lot: lotCard(lot),
    department: departmentOf(lot.department),
    creators: named(lot.objects.flatMap(({ creators }) => creators)),
  }));
}

type FollowOrder = { id: string; followableType: TopicType };

function setFollow(context: Context, { id, followableType: type }: FollowOrder, follows: boolean) {
  const viewer = clientOf(context);
  const topic = findTopic(type, id);
  if (!topic) throw new Error(`There is no ${type} ${id}`);
  const others = viewer.follows.filter((one) => one.type !== type || one.id !== id);
  const now = context.house.store.now();
  viewer.follows = follows ? [{ type, id, at: now }, ...others] : others;
  changed(context, viewer);
  return followed(topic);
}

/** How many lots of coming sales a topic has. */
function countLots(auctions: Auction[]) {
  const counts = new Map<string, number>();
  for (const feed of auctions.flatMap(({ lots }) => lots.flatMap(feedsOf))) {
    counts.set(feed, (counts.get(feed) ?? 0) + 1);
  }
  return ({ type, id }: Topic) => counts.get(`${feedGroups[type]}:${id}`) ?? 0;
}

const coming = ({ house }: Context) =>
  [...house.store.auctions.values()].filter((auction) => !isPast(auction));

const objectTypesOf = (departments: readonly string[]) =>
  Object.values(kinds)
    .filter(({ department }) => departments.includes(department))
    .map(({ objectType }) => objectType);

function recommend(context: Context, type: TopicType, take: number, covered: string[] = []) {
  const count = countLots(coming(context));
  const group = feedGroups[type];
  return allTopics
    .filter((topic) => topic.type === type && count(topic) > 0 && !covered.includes(topic.title))
    .sort((one, other) => count(other) - count(one))
    .slice(0, take)
    .map((topic) => ({
      id: topic.id,
      headline: topic.title,
      tagline: `${count(topic)} ${count(topic) === 1 ? 'lot' : 'lots'} in upcoming sales`,
      image: picture(context.origin, type === 'ObjectType' ? 'itemtype' : group, topic.id),
      type: group,
    }));
}

/** What clients follow and what comes of it. */
export const topicResolvers: Resolvers = {
  Query: {
    recommendations: (_: unknown, __: unknown, context) => {
      const departments = recommend(context, 'Department', 5);
      // "Print" beside "Prints" would look like one topic twice.
      const covered = objectTypesOf(departments.map(({ headline }) => headline));
      return {
        topics: [...departments, ...recommend(context, 'ObjectType', 3, covered)],
        creators: recommend(context, 'LibraryCreator', 8),
      };
    },
    categories: () => categories,
    category: (_: unknown, { title }: { title: string }) =>
      categories.find((category) => category.title === title),
  },
  Mutation: {
    followTopic: (_: unknown, order: FollowOrder, context) => setFollow(context, order, true),
    unfollowTopic: (_: unknown, order: FollowOrder, context) => setFollow(context, order, false),
  },
  Category: {
    image: ({ picture: id }: Category, _: unknown, { origin }) =>
      id && picture(origin, 'itemtype', id),
    displayViewAll: () => true,
    subcategories: ({ subcategories }: Category) => subcategories ?? [],
  },
  User: {
    followedTopics: (viewer: Client, { take, before }: { take: number; before?: string }) => {
      const rows = viewer.follows.flatMap(({ type, id, at }) => {
        const topic = findTopic(type, id);
        return topic ? [{ rank: at, id: `${type} ${id}`, node: { topic, at } }] : [];
      });
      const { pageInfo, edges } = pageOf(rows, take, before);
      return {
        pageInfo,
        edges: edges.map(({ cursor, node }) => ({
          cursor,
          node: followed(node.topic),
          savedDate: dateText(node.at),
        })),
      };
    },
    aggregatedFeedActivities: (
      viewer: Client,
      { take, cursor }: { take: number; cursor?: string },
      { house },
    ) => {
      const rows = activitiesFor(house.store, viewer).map((group) => ({
        rank: group.updatedAt,
        id: group.id,
        node: group,
      }));
      // A group goes by its place in the feed, which leads on when the group itself has gone.
      return pageOf(rows, take, cursor).edges.map(({ cursor: id, node: group }) => ({
        id,
        updatedAt: dateText(group.updatedAt),
        activityCount: Math.max(1, group.lots.length),
        activities: activities(group),
      }));
    },
    upcomingFollowedAuctions: (viewer: Client, { take }: { take: number }, context) => {
      const feeds = followedFeeds(viewer);
      return coming(context)
        .filter(({ lots }) => lots.some((lot) => feedsOf(lot).some((feed) => feeds.has(feed))))
        .sort((one, other) => one.dates.end - other.dates.end)
        .slice(0, take)
        .map(auctionCard);
    },
    recommendedItems: (viewer: Client, _: unknown, { house: { store } }) => {
      const saved = viewer.saves.flatMap(({ id }) => store.lots.get(id) ?? []);
      const feeds = new Set([...followedFeeds(viewer), ...saved.flatMap(feedsOf)]);
      // The app calls these recommendations the fruit of what the client did before.
      if (feeds.size === 0) return [];
      const fits = (lot: Lot) => feedsOf(lot).some((feed) => feeds.has(feed));
      // Two from each sale, and some that can't be had: the app leaves these out.
      const lots = [...store.auctions.values()].flatMap((auction) =>
        auction.lots
          .filter(fits)
          .filter(({ hidden, withdrawn }, index) => index < 2 || hidden || withdrawn),
      );
      return [
        ...lots.slice(0, 36).map(lotCard),
        ...[...store.retailItems.values()].slice(0, 1).map(retailCard),
      ];
    },
  },
};
