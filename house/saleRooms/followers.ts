import { executeSync, parse } from 'graphql';
import { AuctionQuery, type Auction } from '@/api/auction';
import { LiveAuctionFeedSubscription } from '@/api/liveEvents';
import { TimedAuctionSubscription } from '@/api/timedEvents';
import { handleLiveAuctionFeedEvent, type Room } from '@/auction/liveEventEffects';
import { handleTimedSubscriptionEvent } from '@/auction/timedEventEffects';
import { customerSchema as schema } from '../graphql/schemas';
import type { House } from '../house';
import type { Auction as Sale } from '../store/types';
import { runOverEvent } from './socket';

const saleDocument = parse(AuctionQuery.query);

/** What an event makes of a room; nothing when the sale has to be fetched again. */
type Follow = (room: Room, data: unknown) => Room | undefined;

const followLive: Follow = (room, data) => {
  const event = LiveAuctionFeedSubscription.parse(data).liveAuctionFeed.fragment;
  const { state, refetch } = handleLiveAuctionFeedEvent(room, event);
  return refetch ? undefined : state;
};
const followTimed: Follow = (room, data) => {
  const event = TimedAuctionSubscription.parse(data).auction.fragment;
  const auction = handleTimedSubscriptionEvent(room.auction, event);
  return auction === 'refetch' ? undefined : { ...room, auction };
};

const feeds = {
  Live: {
    subscription: {
      document: parse(LiveAuctionFeedSubscription.query),
      field: 'liveAuctionFeed',
    },
    follow: followLive,
  },
  Timed: {
    subscription: { document: parse(TimedAuctionSubscription.query), field: 'auction' },
    follow: followTimed,
  },
};

/** For tests: clients and visitors who hear of a sale as the app does, without a connection. */
export function followSale(house: House, sale: Sale, viewers: (string | undefined)[]) {
  const { store } = house;
  const { id: auctionId } = sale;
  const { subscription, follow } = feeds[sale.type];

  /** The sale as the house tells it now. */
  const look = (viewer: string | undefined): Auction =>
    AuctionQuery.parse(
      executeSync({
        schema,
        document: saleDocument,
        variableValues: { auctionId },
        contextValue: { house, viewer: viewer && store.clients.get(viewer), origin: '' },
      }).data,
    ).auction;

  const lotId = sale.lots[0]!.id;
  const rooms = new Map<string | undefined, Room>(
    viewers.map((viewer) => [viewer, { auction: look(viewer), lotId, feed: [] }]),
  );
  const lookingAgain = new Set<string | undefined>();
  store.listen((change) => {
    if (change.kind !== 'saleEvent' || change.event.auctionId !== auctionId) return;
    for (const [viewer, room] of rooms) {
      const frame = runOverEvent(schema, { ...subscription, auctionId }, change.event, viewer);
      const next = frame && follow(room, frame.data);
      if (next) rooms.set(viewer, next);
      else if (frame) lookingAgain.add(viewer);
    }
  });

  return {
    look,
    /** What everybody knows by now. */
    getRooms(): ReadonlyMap<string | undefined, Room> {
      for (const viewer of lookingAgain) {
        rooms.set(viewer, { ...rooms.get(viewer)!, auction: look(viewer) });
      }
      lookingAgain.clear();
      return rooms;
    },
  };
}
