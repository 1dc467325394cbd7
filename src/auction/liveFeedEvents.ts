import type { LiveAuctionFeedEvent } from '@/api/liveEvents';

/** The events of the lot that the room is on, newest first; live ones and those of its history. */
export type Feed = LiveAuctionFeedEvent[];

const numberOf = (event: LiveAuctionFeedEvent) => ('seqNr' in event ? event.seqNr : undefined);

/** The sale numbers its events; without a number only their content can tell. */
const isSame = (one: LiveAuctionFeedEvent, other: LiveAuctionFeedEvent): boolean =>
  one.__typename === other.__typename &&
  numberOf(one) === numberOf(other) &&
  (numberOf(one) !== undefined || JSON.stringify(one) === JSON.stringify(other));

const holds = (feed: Feed, event: LiveAuctionFeedEvent) =>
  feed.some((known) => isSame(known, event));

export const addToFeed = (feed: Feed, event: LiveAuctionFeedEvent): Feed =>
  holds(feed, event) ? feed : [event, ...feed];

/** Of an event that came both ways the live one stays: it alone tells the winner's premiums. */
export const mergeFeeds = (live: Feed, history: Feed): Feed =>
  [...live, ...history.filter((event) => !holds(live, event))].sort(
    (one, other) => (numberOf(other) ?? 0) - (numberOf(one) ?? 0),
  );
