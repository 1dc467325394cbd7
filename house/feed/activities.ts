import { slugify } from '../addresses';
import { feedGroups } from '../seed/topics';
import type { Store } from '../store/store';
import type { Auction, Client, Instant, Lot, RetailItem } from '../store/types';

/** What happened around a topic that a client follows: a sale, lots of it, or something in the shop. */
export type ActivityGroup = {
  id: string;
  /** Feed group and id of the followed topic, joined by a colon. */
  feed: string;
  updatedAt: Instant;
  auction?: Auction;
  lots: Lot[];
  item?: RetailItem;
};

const { Department, LibraryCreator, ObjectType } = feedGroups;

const creatorFeeds = (creators: { id: number }[]) =>
  creators.map(({ id }) => `${LibraryCreator}:${id}`);

/** The feeds in which a lot appears. */
export const feedsOf = ({ department, objects }: Lot): string[] => [
  `${Department}:${slugify(department)}`,
  ...objects.flatMap(({ creators, facts }) => [
    ...creatorFeeds(creators),
    `${ObjectType}:${slugify(facts.type ?? '')}`,
  ]),
];

export const followedFeeds = ({ follows }: Client): Set<string> =>
  new Set(follows.map(({ type, id }) => `${feedGroups[type]}:${id}`));

/** The latest thing that a sale did: it was announced, opened for bids, or closed. */
function latestNews({ dates }: Auction, now: Instant): Instant | undefined {
  const past = [dates.publish, dates.open, dates.close].filter((moment) => moment <= now);
  return past.length ? Math.max(...past) : undefined;
}

/** Everything that a client's follows bring. */
export function activitiesFor(store: Store, client: Client): ActivityGroup[] {
  const followed = followedFeeds(client);
  const groups = new Map<string, ActivityGroup>();
  for (const auction of store.auctions.values()) {
    const updatedAt = latestNews(auction, store.now());
    if (updatedAt === undefined) continue;
    for (const lot of auction.lots) {
      if (lot.hidden || lot.withdrawn) continue;
      for (const feed of feedsOf(lot)) {
        if (!followed.has(feed)) continue;
        const id = `${feed}-${auction.id}`;
        const group = groups.get(id) ?? { id, feed, updatedAt, auction, lots: [] };
        groups.set(id, group);
        group.lots.push(lot);
      }
    }
  }
  for (const item of store.retailItems.values()) {
    const feeds = [`${Department}:${slugify(item.department)}`, ...creatorFeeds(item.creators)];
    const feed = feeds.find((one) => followed.has(one));
    if (feed) {
      const id = `${feed}-${item.id}`;
      groups.set(id, { id, feed, updatedAt: item.listedAt, item, lots: [] });
    }
  }
  return [...groups.values()];
}
