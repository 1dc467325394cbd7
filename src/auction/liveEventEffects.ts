import type { Auction, Lot, Session } from '@/api/auction';
import type { LiveAuctionFeedEvent } from '@/api/liveEvents';
import { maybeHighBidToLeader } from './bidding';
import { addToFeed, type Feed } from './liveFeedEvents';
import {
  createBidLog,
  currentTimeText,
  getLot,
  mutateStoreAuctionLot,
  mutateStoreAuctionLotAndTotalUnwithdrawnLots,
  recordUserBid,
} from './lotChanges';
import { finalPriceOnly, isYoursInvolved, winnerAsLeader } from './timedEventEffects';

type EventOf<Kind> = Extract<LiveAuctionFeedEvent, { __typename: Kind }>;
type LotEvent = Extract<LiveAuctionFeedEvent, { lotId: string }>;

export const getNextPublishedLot = ({ lots }: Auction): Lot | undefined =>
  lots.find(({ state, withdrawn }) => state === 'Published' && !withdrawn);

export const getLastClosedLot = ({ lots }: Auction): Lot | undefined =>
  lots.filter(({ state }) => state === 'Closed').at(-1);

const statesOnBlock: Lot['state'][] = ['Opened', 'ConfirmSaleResult', 'MissingLeader'];

/** Whether the room is done with a lot. One that is withdrawn on the block is still to be closed. */
export function isOver(auction: Auction | undefined, lotId: string): boolean {
  const lot = auction && getLot(auction, lotId);
  if (!lot) return false;
  return lot.state === 'Closed' || (lot.withdrawn && !statesOnBlock.includes(lot.state));
}

type BidEvent = EventOf<'BidOnLot' | 'ReactiveBid' | 'AdminBid' | 'AdminUndoBid'>;

const standing = ({ effectOnUser, numberOfBids, currentBid, reserveMet }: BidEvent) => ({
  effectOnUser,
  numberOfBids,
  currentBid,
  reserveMet,
});

/** What an event changes on its lot. Kinds without an entry are only told in the feed. */
const lotEffects: {
  [Kind in LotEvent['__typename']]?: (
    event: EventOf<Kind>,
    lot: Lot,
    auction: Auction,
  ) => Partial<Lot>;
} = {
  OpenedLot: () => ({ state: 'Opened' }),
  ClosedLot: ({ sold, isWinner, premiums }) => ({
    sold,
    state: 'Closed',
    leader: winnerAsLeader(isWinner, premiums),
    premiums: finalPriceOnly(premiums),
  }),
  ReOpenableLot: () => ({ sold: false, state: 'ReOpenable' }),
  ConfirmLotSaleResult: () => ({ sold: false, state: 'ConfirmSaleResult' }),
  LotWithdrawnStateChanged: ({ withdrawnStateChange }) => ({
    withdrawn: withdrawnStateChange === 'Withdrawn',
  }),
  BidOnLot: (event, lot, auction) => {
    const { lotId, highBid, currentBid, timePlaced, myBid } = event;
    const amount = highBid ?? currentBid ?? 0;
    return {
      ...standing(event),
      leader: maybeHighBidToLeader(highBid),
      bidPlaced: myBid || lot.bidPlaced,
      ...(myBid && {
        myLatestBid: createBidLog(auction, lotId, amount, timePlaced ?? currentTimeText()),
      }),
    };
  },
  ReactiveBid: (event, lot, auction) => ({
    ...standing(event),
    leader: maybeHighBidToLeader(event.highBid),
    bidPlaced: event.myBid || lot.bidPlaced,
    ...(isYoursInvolved(event.reactiveBidAhead) && {
      myLatestBid: createBidLog(auction, event.lotId, event.currentBid ?? 0, ''),
    }),
  }),
  AdminBid: (event, { leader }) => ({
    ...standing(event),
    ...(leader && { leader: leader.highBid >= (event.currentBid ?? 0) ? leader : undefined }),
  }),
  AdminUndoBid: (event, _lot, { paddleId }) => ({
    ...standing(event),
    leader: maybeHighBidToLeader(
      paddleId !== undefined && paddleId === event.optionalPaddleId ? event.currentBid : undefined,
    ),
  }),
  ConsignorBid: ({ effectOnUser, numberOfBids, currentBid }) => ({
    effectOnUser,
    numberOfBids,
    currentBid,
    leader: undefined,
  }),
  CurrentBidLowered: ({ newCurrentBid }) => ({ currentBid: newCurrentBid }),
  StartingBidUpdated: ({ startingBid }) => ({ startingBid }),
  AdjustBidAsk: ({ customBidAsk }) => ({ customBidAsk }),
  ClearAdjustedBidAsk: () => ({ customBidAsk: undefined }),
  AdjustBidIncrement: ({ customBidIncrement, until }) => ({
    customBidIncrement,
    customIncrementUntil: until,
  }),
};

function changeSessions(auction: Auction, event: EventOf<'SessionStateChanged'>): Auction {
  const isOpened = event.sessionStateChange === 'SessionOpened';
  const withState = (session: Session): Session => ({
    ...session,
    state: isOpened ? 'Open' : 'Closed',
  });
  const current = auction.sessions.find(({ id }) => id === event.currentSessionId);
  return {
    ...auction,
    sessionStatus: isOpened ? 'InSession' : 'NoSessionHappening',
    nextSession: auction.sessions.find(({ id }) => id === event.nextSessionId),
    currentSession: current && withState(current),
    sessions: auction.sessions.map((session) =>
      session.id === event.sessionId ? withState(session) : session,
    ),
  };
}

export type Room = {
  auction: Auction;
  lotId?: string;
  /** The lot was still to be sold when the room turned to it. */
  autoAdvance?: boolean;
  feed: Feed;
};

/** The lot that a room is to leave after an event, if it is still there a moment later. */
function lotToLeave(
  { auction, lotId, autoAdvance }: Room,
  changed: Auction,
  event: LotEvent,
): string | undefined {
  const kind = event.__typename;
  if (kind === 'ReOpenableLot') {
    return (getNextPublishedLot(auction) ?? getLastClosedLot(auction))?.lotId;
  }
  if (lotId === undefined || !isOver(changed, lotId)) return undefined;
  const isDue =
    event.lotId === lotId
      ? kind === 'ClosedLot' || kind === 'LotWithdrawnStateChanged'
      : // Nothing was left to go on to, and now there is something all the same.
        kind === 'OpenedLot' && autoAdvance;
  return isDue ? lotId : undefined;
}

type LiveEffect<State extends Room> = {
  state: State;
  /** The event alone doesn't tell enough: the auction must be fetched again. */
  refetch?: boolean;
  /** A moment later the room goes on to the next lot, if this one is still the current one. */
  moveOnFrom?: string;
};

/** What an event of a live sale makes of the room, and what is to follow it. */
export function handleLiveAuctionFeedEvent<State extends Room>(
  state: State,
  event: LiveAuctionFeedEvent,
): LiveEffect<State> {
  const { auction, lotId: currentLot, feed } = state;
  const withAuction = (changed: Auction) => ({ state: { ...state, auction: changed } });

  switch (event.__typename) {
    case 'AuctionOpened':
    case 'AuctionStarted':
    case 'AuctionClosed':
    case 'AuctionRewound':
    case 'CancelUserBidsForLot':
      return { state, refetch: true };
    // The house also tells an adjusted price as an `AdminBid`.
    case 'AdjustCurrentBid':
    case 'MissingLeader':
    case 'UnspecifiedFragment':
      return { state };
    case 'SetBidCap':
    case 'UpdatedBidCap': {
      const { maxAmount: amount, amountInUse, isCapReached } = event;
      return withAuction({
        ...auction,
        bidCap: { __typename: 'BidCap', amount, amountInUse, isCapReached },
      });
    }
    case 'RemovedBidCap':
      return withAuction({ ...auction, bidCap: undefined });
    case 'SessionStateChanged':
      return withAuction(changeSessions(auction, event));
  }

  const { lotId } = event;
  const effect = lotEffects[event.__typename] as
    ((event: LotEvent, lot: Lot, auction: Auction) => Partial<Lot>) | undefined;
  const mutate =
    event.__typename === 'LotWithdrawnStateChanged'
      ? mutateStoreAuctionLotAndTotalUnwithdrawnLots
      : mutateStoreAuctionLot;
  const changed = effect ? mutate(auction, lotId, (lot) => effect(event, lot, auction)) : auction;
  const isOwnBid = event.__typename === 'BidOnLot' && event.myBid;
  return {
    state: {
      ...state,
      auction: isOwnBid ? recordUserBid(changed, lotId) : changed,
      feed: lotId === currentLot ? addToFeed(feed, event) : feed,
    },
    moveOnFrom: lotToLeave(state, changed, event),
  };
}
