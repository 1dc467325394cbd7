import { enumeration } from '@/core/enumeration';

import { EffectOnUser } from './auction';
import {
  boolean,
  closed,
  envelope,
  from,
  integer,
  long,
  open,
  optional,
  spread,
  subscription,
  text,
  union,
  type DataOf,
} from './codec';
import {
  closingPremiums,
  ConsignorBidAhead,
  eventLeader,
  ReactiveBidAhead,
  WithdrawnStateChange,
} from './timedEvents';

/** The channel of a bid that was entered in the sale room. */
export const AdminBidType = enumeration(
  'Absentee',
  'Adjusted',
  'Advance',
  'Consignor',
  'Floor',
  'Online',
  'Phone',
  'Reactive',
);

const SessionStateChange = enumeration('SessionClosed', 'SessionOpened', 'SessionRewound');

const seqNr = optional(long);
const bidCap = { maxAmount: long, amountInUse: long, isCapReached: boolean };

const liveAuctionFeedEvent = union({
  AuctionOpened: { seqNr, __typename: text },
  AuctionStarted: { seqNr },
  AuctionClosed: { seqNr },
  OpenedLot: { lotId: text, seqNr, openDate: optional(text) },
  ClosedLot: {
    lotId: text,
    seqNr,
    premiums: optional(closingPremiums),
    sold: boolean,
    isWinner: boolean,
  },
  MissingLeader: { lotId: text, seqNr },
  BidOnLot: {
    lotId: text,
    paddleId: integer,
    currentBid: optional(long),
    numberOfBids: integer,
    highBid: optional(long),
    reserveMet: boolean,
    myBid: boolean,
    timePlaced: optional(text),
    seqNr,
    isAdvance: boolean,
    effectOnUser: closed(EffectOnUser),
  },
  ReactiveBid: {
    lotId: text,
    paddleId: integer,
    currentBid: optional(long),
    numberOfBids: integer,
    highBid: optional(long),
    seqNr,
    reserveMet: boolean,
    myBid: boolean,
    isAdvance: boolean,
    effectOnUser: closed(EffectOnUser),
    reactiveBidAhead: from('bidAhead', optional(open(ReactiveBidAhead))),
  },
  AdminBid: {
    lotId: text,
    numberOfBids: integer,
    currentBid: optional(long),
    bidType: open(AdminBidType),
    seqNr,
    reserveMet: boolean,
    effectOnUser: closed(EffectOnUser),
  },
  AdminUndoBid: {
    lotId: text,
    numberOfBids: integer,
    previousCurrentBid: optional(long),
    currentBid: optional(long),
    optionalPaddleId: from('paddleId', optional(integer)),
    seqNr,
    reserveMet: boolean,
    effectOnUser: closed(EffectOnUser),
  },
  FairWarningLot: { lotId: text, seqNr },
  CommentOnLot: { lotId: text, seqNr, comment: text },
  AdjustCurrentBid: {
    lotId: text,
    seqNr,
    currentBid: optional(long),
    leader: optional(eventLeader),
    numberOfBids: integer,
    effectOnUser: closed(EffectOnUser),
  },
  ReOpenableLot: { lotId: text, seqNr },
  UpdatedLotSaleroomNotice: { lotId: text, seqNr, notice: text },
  ConsignorBid: {
    lotId: text,
    numberOfBids: integer,
    currentBid: optional(long),
    seqNr,
    isAdvance: boolean,
    effectOnUser: closed(EffectOnUser),
    bidAhead: optional(open(ConsignorBidAhead)),
  },
  ConfirmLotSaleResult: {
    lotId: text,
    hammerPrice: long,
    optionalPaddleId: from('paddleId', optional(integer)),
    seqNr,
  },
  AdjustBidAsk: { lotId: text, seqNr, customBidAsk: long },
  ClearAdjustedBidAsk: { lotId: text, seqNr },
  StartingBidUpdated: { lotId: text, seqNr, startingBid: long },
  CancelUserBidsForLot: { lotId: text, seqNr },
  AbsenteeBidAmountReached: { lotId: text, isLeader: boolean, bidAmount: long, seqNr },
  LotWithdrawnStateChanged: {
    lotId: text,
    withdrawnStateChange: closed(WithdrawnStateChange),
    seqNr,
  },
  SessionStateChanged: {
    sessionStateChange: closed(SessionStateChange),
    seqNr,
    sessionId: integer,
    currentSessionId: optional(integer),
    nextSessionId: optional(integer),
  },
  SetBidCap: { userId: text, ...bidCap, seqNr },
  RemovedBidCap: { userId: text, seqNr },
  UpdatedBidCap: { userId: text, seqNr, ...bidCap },
  AuctionRewound: { seqNr },
  CurrentBidLowered: { lotId: text, seqNr, newCurrentBid: long, myBid: boolean },
  AdjustBidIncrement: { lotId: text, seqNr, customBidIncrement: long, until: optional(long) },
});
export type LiveAuctionFeedEvent = DataOf<typeof liveAuctionFeedEvent>;

/** What happens in the room of a live sale. */
export const LiveAuctionFeedSubscription = subscription(
  'liveAuctionFeed',
  { auctionId: 'String!' },
  {
    liveAuctionFeed: from(
      'liveAuctionFeed(auctionId: $auctionId)',
      envelope({ auctionId: text, fragment: spread(liveAuctionFeedEvent) }),
    ),
  },
);
