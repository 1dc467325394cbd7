import { enumeration, known, type ValueOf } from '@/core/enumeration';
import { EnrollmentState, RegistrationType } from '@/core/vocabulary/apiEnums';
import { bidLog } from './auction';
import {
  anything,
  closed,
  from,
  IntOfString,
  list,
  mutation,
  object,
  open,
  query,
  union,
  variable,
  type Codec,
  type DataOf,
  type FutureAddedValue,
} from './codec';

export const PlaceBidResult = enumeration(
  'BidWithYou',
  'BidAgainstYou',
  'BidBelowHighBid',
  'AbsenteeBidPlaced',
  'BidOffIncrement',
  'BidBelowCurrentBid',
  'BidRequestSent',
);
export type PlaceBidResult = ValueOf<typeof PlaceBidResult> | FutureAddedValue;

/** A bid on an open lot. */
export const PlaceBidMutation = mutation(
  'placeOnlineBid',
  { auctionId: 'String!', lotId: 'String!', amount: 'Long!' },
  {
    placeOnlineBid: from(
      'placeOnlineBid(auctionId: $auctionId, lotId: $lotId, amount: $amount)',
      open(PlaceBidResult),
    ),
  },
);

/** A bid on a live sale's lot before it is offered. */
export const PlaceAdvanceBidMutation = mutation(
  'placeAdvanceBid',
  {
    auctionId: 'String!',
    lotId: 'String!',
    amount: 'Long!',
    sessionId: 'Int',
    additionalLotsToBuy: 'Int',
  },
  {
    placeAdvanceBid: from(
      'placeAdvanceBid(auctionId: $auctionId, lotId: $lotId, amount: $amount, sessionId: $sessionId, additionalLotsToBuy: $additionalLotsToBuy)',
      open(PlaceBidResult),
    ),
  },
);

/** How the user will take part in a sale, by the word that bids have for it. */
export const registrationTypeFromJs = (text: string): RegistrationType | undefined =>
  text === 'Saleroom' ? RegistrationType.SaleRoom : text === 'Online' ? text : undefined;

/** The kinds of bid of the sale room. */
export const BidType = enumeration('Consignor', 'Floor', 'Online', 'Phone', 'Reactive');
export type BidType = ValueOf<typeof BidType>;
export const bidTypeFromJs = (text: string) => known(BidType, text);

const enrollment = union({
  EnrollmentAccepted: { paddleId: IntOfString },
  EnrollmentUpForReview: {
    enrollmentStatus: open(EnrollmentState),
    enrollmentUpForReviewReason: open(
      enumeration('IdAgentException', 'InRestrictedAuction', 'Unknown'),
    ),
  },
});
export type Enrollment = DataOf<typeof enrollment>;

/** A request to bid in a sale with one of the user's bidding accounts. */
export const EnrollUserForAuctionMutation = mutation(
  'EnrollUserForAuctionMutation',
  {
    auctionId: 'String!',
    accountId: 'String!',
    registrationType: variable('RegistrationType!', closed(RegistrationType)),
    isAgentBidder: 'Boolean',
  },
  {
    requestToEnroll: from(
      'requestToEnroll(auctionId: $auctionId, accountId: $accountId, registrationType: $registrationType, isAgentBidder: $isAgentBidder)',
      enrollment,
    ),
  },
);

/** Which of the user's bids are asked for; members without a value are left out. */
export type UserBiddingActivityInput = {
  auctionId?: string;
  lotId?: string;
  state?: string;
  dateStart?: string;
  dateEnd?: string;
  lastEvaluatedKey?: string;
  limit?: number;
};

export const LatestUserBiddingActivityQuery = query(
  'latestUserBiddingActivity',
  { userKey: variable('UserBiddingActivityInput!', anything as Codec<UserBiddingActivityInput>) },
  {
    latestUserBiddingActivity: from(
      'latestUserBiddingActivity(userKey: $userKey)',
      object({ bidLogs: list(bidLog) }),
    ),
  },
);
