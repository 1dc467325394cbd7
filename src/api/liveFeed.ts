import { EffectOnUser } from './auction';
import {
  boolean,
  closed,
  envelope,
  from,
  integer,
  list,
  long,
  object,
  open,
  optional,
  query,
  spread,
  text,
  union,
  type DataOf,
} from './codec';
import { AdminBidType, type LiveAuctionFeedEvent } from './liveEvents';
import { ConsignorBidAhead, ReactiveBidAhead, WithdrawnStateChange } from './timedEvents';

/** The history knows the events of lots only, and keeps their sequence numbers beside them. */
const historyEvent = union({
  AdminBid: {
    auctionId: text,
    seqNr: optional(long),
    lotId: text,
    numberOfBids: integer,
    currentBid: optional(long),
    reserveMet: boolean,
    bidType: open(AdminBidType),
    effectOnUser: closed(EffectOnUser),
  },
  AdminUndoBid: {
    previousCurrentBid: optional(long),
    reserveMet: boolean,
    lotId: text,
    currentBid: optional(long),
    optionalPaddleId: from('paddleId', optional(integer)),
    numberOfBids: integer,
    effectOnUser: closed(EffectOnUser),
  },
  BidOnLot: {
    lotId: text,
    paddleId: integer,
    currentBid: optional(long),
    reserveMet: boolean,
    highBid: optional(long),
    isAdvance: boolean,
    myBid: boolean,
    timePlaced: optional(text),
    numberOfBids: integer,
    effectOnUser: closed(EffectOnUser),
  },
  ConsignorBid: {
    lotId: text,
    currentBid: optional(long),
    isAdvance: boolean,
    numberOfBids: integer,
    effectOnUser: closed(EffectOnUser),
    bidAhead: optional(open(ConsignorBidAhead)),
  },
  ClosedLot: {
    lotId: text,
    sold: boolean,
    premiums: optional(object({ finalPrice: optional(long) })),
  },
  CommentOnLot: { comment: text, lotId: text },
  FairWarningLot: { lotId: text },
  OpenedLot: { lotId: text, openDate: optional(text) },
  ReactiveBid: {
    lotId: text,
    numberOfBids: integer,
    paddleId: integer,
    currentBid: optional(long),
    isAdvance: boolean,
    highBid: optional(long),
    reserveMet: boolean,
    myBid: boolean,
    effectOnUser: closed(EffectOnUser),
    reactiveBidAhead: from('bidAhead', optional(open(ReactiveBidAhead))),
  },
  ReOpenableLot: { lotId: text },
  UpdatedLotSaleroomNotice: { lotId: text, notice: text },
  ConfirmLotSaleResult: {
    lotId: text,
    hammerPrice: long,
    optionalPaddleId: from('paddleId', optional(integer)),
  },
  StartingBidUpdated: { lotId: text, startingBid: long },
  AdjustBidAsk: { lotId: text, customBidAsk: long },
  AbsenteeBidAmountReached: { lotId: text, isLeader: boolean, bidAmount: long },
  LotWithdrawnStateChanged: { lotId: text, withdrawnStateChange: closed(WithdrawnStateChange) },
  AdjustBidIncrement: { lotId: text, customBidIncrement: long, until: optional(long) },
});

const historyItem = envelope({
  seqNr: optional(long),
  typeName: text,
  auctionId: text,
  fragment: spread(historyEvent),
});
export type LiveAuctionFeedHistoryItem = DataOf<typeof historyItem>;

/** What has happened to one lot of a live sale. */
export const LiveAuctionFeedQuery = query(
  'liveAuctionFeed',
  { auctionId: 'String!', lotId: 'String!' },
  {
    liveAuctionFeed: from(
      'liveAuctionFeed(auctionId: $auctionId, lotId: $lotId)',
      list(historyItem),
    ),
  },
);

/** The live event that a history item tells of; nothing for a kind that the history doesn't name. */
export function queryEventToSubscriptionEvent({
  fragment,
  seqNr,
}: LiveAuctionFeedHistoryItem): LiveAuctionFeedEvent | undefined {
  switch (fragment.__typename) {
    case 'UnspecifiedFragment':
      return undefined;
    case 'AdminBid': {
      const { auctionId: _, ...event } = fragment;
      return event;
    }
    case 'ClosedLot':
      // The history tells neither the winner nor the premiums inside the price.
      return {
        ...fragment,
        seqNr,
        isWinner: false,
        premiums: {
          __typename: 'Premiums',
          finalPrice: 0,
          currentBuyersPremium: 0,
          currentOverheadPremium: 0,
        },
      };
    default:
      return { ...fragment, seqNr };
  }
}
