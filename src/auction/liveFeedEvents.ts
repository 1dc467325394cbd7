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

/** Now and then the house can't tell the amount of a bid as it is made. */
const lacksAmount = (event: LiveAuctionFeedEvent) =>
  'currentBid' in event && event.currentBid === undefined;

/**
 * Of an event that came both ways the live one stays, if it is whole: it alone tells the winner's
 * premiums.
 */
export function mergeFeeds(live: Feed, history: Feed): Feed {
  const kept = live.filter((event) => !(lacksAmount(event) && holds(history, event)));
  return [...kept, ...history.filter((event) => !holds(kept, event))].sort(
    (one, other) => (numberOf(other) ?? 0) - (numberOf(one) ?? 0),
  );
}
