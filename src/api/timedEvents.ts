import { enumeration } from '@/core/enumeration';

import { EffectOnUser } from './auction';
import {
  anything,
  boolean,
  closed,
  envelope,
  from,
  integer,
  IntOfString,
  list,
  long,
  object,
  open,
  optional,
  spread,
  subscription,
  text,
  union,
  type DataOf,
} from './codec';

export const ConsignorBidAhead = enumeration('ConsignorBidAheadOfLast', 'ConsignorBidAheadOfYou');
export const ReactiveBidAhead = enumeration(
  'ReactiveBidAheadOfLast',
  'ReactiveBidAheadOfYou',
  'YourReactiveBidAheadOfLast',
);
export const WithdrawnStateChange = enumeration('UnWithdrawn', 'Withdrawn');
const TimedAuctionState = enumeration(
  'Archived',
  'Closed',
  'Closing',
  'Deleted',
  'Opened',
  'Published',
);

/** What a closed lot cost, and the premiums in that price. */
export const closingPremiums = object({
  finalPrice: optional(long),
  currentBuyersPremium: optional(long),
  currentOverheadPremium: optional(long),
});
export type ClosingPremiums = DataOf<typeof closingPremiums>;

/** `highBid` is the user's maximum: it is there only when the lead is the user's. */
export const eventLeader = object({ paddleId: IntOfString, highBid: optional(long) });
export type EventLeader = DataOf<typeof eventLeader>;

const timedAuctionEvent = union({
  BidOnLotEvent: {
    lotId: text,
    seqNr: optional(long),
    paddleId: anything,
    currentBid: optional(long),
    numberOfBids: integer,
    highBid: optional(long),
    reserveMet: boolean,
    timePlaced: optional(text),
    myBid: boolean,
    effectOnUser: closed(EffectOnUser),
  },
  ConsignorBidEvent: {
    lotId: text,
    currentBid: optional(long),
    numberOfBids: integer,
    effectOnUser: closed(EffectOnUser),
    bidAhead: optional(open(ConsignorBidAhead)),
  },
  ClosedLotEvent: { lotId: text, premiums: optional(closingPremiums), isWinner: boolean },
  LotExtendedEvent: { lotId: text, newClosingTime: text },
  AuctionStateChangeEvent: { newState: open(TimedAuctionState) },
  AdjustCurrentBidEvent: {
    lotId: text,
    currentBid: optional(long),
    leader: optional(eventLeader),
    numberOfBids: integer,
    effectOnUser: closed(EffectOnUser),
  },
  ReactiveBidEvent: {
    lotId: text,
    currentBid: optional(long),
    numberOfBids: integer,
    highBid: optional(long),
    reserveMet: boolean,
    myBid: boolean,
    reactiveBidAhead: from('bidAhead', optional(open(ReactiveBidAhead))),
    effectOnUser: closed(EffectOnUser),
  },
  ReserveUpdatedEvent: { lotId: text, reserveMet: boolean },
  CancelUserBidsForLotEventV2: { lotId: text },
  LotWithdrawnStateChangedEvent: {
    lotId: text,
    withdrawnStateChange: closed(WithdrawnStateChange),
  },
  AuctionExtendedEvent: {
    newAuctionClosingTime: text,
    auctionCloseDate: optional(text),
    lotClosingTimes: list(object({ lotId: text, newClosingTime: text })),
  },
  CurrentBidLoweredEvent: { lotId: text, newCurrentBid: long, myBid: boolean },
  LotReopenedEvent: { newClosingTime: text, lotId: text },
});
export type TimedAuctionEvent = DataOf<typeof timedAuctionEvent>;

/** What happens in a timed sale. */
export const TimedAuctionSubscription = subscription(
  'auction',
  { auctionId: 'String!' },
  {
    auction: from(
      'auction(auctionId: $auctionId)',
      envelope({ auctionId: text, fragment: spread(timedAuctionEvent) }),
    ),
  },
);
