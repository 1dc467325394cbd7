import type { BidType } from '@/analytics/labels';
import { auctionRegistrationCompleted, bidPlacedHelper } from '@/analytics/screenAnalytics';
import type { Auction, Lot } from '@/api/auction';
import {
  EnrollUserForAuctionMutation,
  PlaceAdvanceBidMutation,
  PlaceBidMutation,
  type Enrollment,
  type PlaceBidResult,
} from '@/api/bidOperations';
import type { UnspecifiedFragment } from '@/api/codec';
import {
  captureException,
  captureExceptionWithErrorMessage,
  codeLocation,
  createTags,
  type ErrorTags,
} from '@/core/errors/errorReporting';
import type { AnyRecord } from '@/core/records';
import { failure, success, type Result } from '@/core/result';
import { sessionGuard } from '@/session/sessionCounter';
import { maybeHighBidToLeader } from './bidding';
import {
  createBidLog,
  currentTimeText,
  getLot,
  mutateStoreAuctionLot,
  recordUserBid,
} from './lotChanges';
import type { Sale, SaleState } from './sale';

/** The answers of the house with which it has taken a bid. */
const taken: readonly string[] = [
  'BidWithYou',
  'BidAgainstYou',
  'BidBelowHighBid',
  'AbsenteeBidPlaced',
] satisfies PlaceBidResult[];

/**
 * What a bid's answer tells of its lot. The answer may come after events that know more: the price
 * may have passed the bid, or a later bid of the user may have taken the lead.
 */
function lotAfterBid(
  auction: Auction,
  lot: Lot,
  result: PlaceBidResult,
  amount: number,
): Partial<Lot> {
  const { currentBid = 0, leader, myLatestBid, state } = lot;
  const isSettled = state === 'Closed' || (leader?.highBid ?? -1) >= amount;
  const isLeading = result === 'BidWithYou' && currentBid <= amount;
  const date = (result !== 'BidWithYou' && myLatestBid?.bidDate) || currentTimeText();
  return {
    bidPlaced: true,
    leader: isSettled ? leader : maybeHighBidToLeader(isLeading ? amount : undefined),
    myLatestBid:
      myLatestBid && myLatestBid.amount > amount
        ? myLatestBid
        : createBidLog(auction, lot.lotId, amount, date),
  };
}

/** The auction after the house has answered a bid. */
export function maybeMutateStoreAuctionLotAfterBidPlaced(
  auction: Auction,
  result: PlaceBidResult,
  lotId: string,
  amount: number,
): Auction {
  if (!taken.includes(result)) return auction;
  const isAbsentee = auction.auctionType === 'Live' && result === 'AbsenteeBidPlaced';
  const changed = mutateStoreAuctionLot(auction, lotId, (lot) =>
    isAbsentee
      ? {
          bidPlaced: true,
          absenteeBid: { __typename: 'AbsenteeBid', absenteeBidAmount: amount },
        }
      : lotAfterBid(auction, lot, result, amount),
  );
  return recordUserBid(changed, lotId);
}

/** What requests need of a sale, whatever else its store holds. */
type AskedSale = Pick<Sale, 'type' | 'auctionId' | 'run' | 'changeAuction' | 'refetch'> & {
  store: { getState: () => SaleState };
};

const reportOf = (
  { type }: AskedSale,
  method: string,
  alertLevel: 'high' | 'low' = 'high',
): ['error', ErrorTags, AnyRecord] => [
  'error',
  createTags(type === 'Timed' ? 'timed' : 'live', 'bidding', alertLevel),
  codeLocation(`${type}AuctionStore-Calvoro`, method),
];

/** Of any other failure one can't tell whether the house has done what it was asked for. */
const isRefusal = (error: Error) => error.message.startsWith('GraphQL error: ');

type Bid = { lotId: string; amount: number; bidType: BidType };

/** Tells analytics what came of a bid and enters it in the sale. */
async function settleBid(
  sale: AskedSale,
  { lotId, amount, bidType }: Bid,
  request: Promise<Result<PlaceBidResult>>,
  method: string,
  message: string,
): Promise<Result<PlaceBidResult>> {
  const sameSession = sessionGuard();
  const lotNow = () => {
    const { auction } = sale.store.getState();
    return auction && getLot(auction, lotId);
  };
  const lotBefore = lotNow();
  const result = await request;
  const { auction, subscriptionConnected } = sale.store.getState();
  // The room's own events tell of a lead, and perhaps of its end before this answer came.
  const isToldByRoom = subscriptionConnected && lotNow() !== lotBefore;
  const outcome = !result.ok
    ? 'connection error'
    : ['BidWithYou', 'AbsenteeBidPlaced'].includes(result.value)
      ? 'bid is with you'
      : 'bid too low';
  bidPlacedHelper(auction, lotId, amount, outcome, bidType);
  if (!result.ok) {
    captureException(result.error, message, ...reportOf(sale, method));
  } else if (sameSession() && !(isToldByRoom && result.value === 'BidWithYou')) {
    sale.changeAuction((current) =>
      maybeMutateStoreAuctionLotAfterBidPlaced(current, result.value, lotId, amount),
    );
  }
  if (result.ok ? !auction : !isRefusal(result.error)) sale.refetch();
  return result;
}

/** While a bid waits for its answer no other can be made, and the sale goes on. */
export const bidOptions = { context: { timeLimit: 10_000 } };

/** A bid on an open lot. */
export function placeOnlineBid(sale: AskedSale, bid: Bid): Promise<Result<PlaceBidResult>> {
  const { auctionId, run } = sale;
  const { lotId, amount } = bid;
  const request = run(PlaceBidMutation, { auctionId, lotId, amount }, bidOptions).then((result) =>
    result.ok ? success(result.value.placeOnlineBid) : result,
  );
  const message = 'Place bid query - Error when trying to place bid';
  return settleBid(sale, bid, request, 'placeBid', message);
}

/** A bid on a live sale's lot before it is offered. */
export function placeAdvanceBid(
  sale: AskedSale,
  bid: Bid & { sessionId?: number; additionalLotsToBuy?: number },
): Promise<Result<PlaceBidResult>> {
  const { auctionId, run } = sale;
  const { bidType: _, ...variables } = bid;
  const request = run(PlaceAdvanceBidMutation, { auctionId, ...variables }, bidOptions).then(
    (result) => (result.ok ? success(result.value.placeAdvanceBid) : result),
  );
  const message = 'Place advance bid query - Error when trying to place advance/absentee bid';
  return settleBid(sale, bid, request, 'placeAdvanceBid', message);
}

type EnrollmentResult = Exclude<Enrollment, UnspecifiedFragment>;

const unknownAnswer = {
  Timed: 'Unspecified fragment',
  Live: 'Something went wrong when trying to enroll you to the auction, please try again',
};

/** Asks for the right to bid in a sale, unless the house has already decided on it. */
export async function requestEnrollment(
  sale: AskedSale,
  accountId: string,
  isAgentBidder: boolean,
): Promise<Result<EnrollmentResult, string>> {
  const { auctionId, type } = sale;
  const { paddleId, enrollmentStatus } = sale.store.getState().auction ?? {};
  if (paddleId !== undefined) return success({ __typename: 'EnrollmentAccepted', paddleId });
  if (enrollmentStatus !== undefined) {
    return success({
      __typename: 'EnrollmentUpForReview',
      enrollmentStatus,
      enrollmentUpForReviewReason: 'Unknown',
    });
  }

  const sameSession = sessionGuard();
  const result = await sale.run(EnrollUserForAuctionMutation, {
    auctionId,
    accountId,
    registrationType: 'Online',
    isAgentBidder,
  });
  const report = reportOf(sale, 'enrollInAuction', result.ok ? 'low' : 'high');
  if (!result.ok) {
    const message = 'Enroll query - Error when trying to enroll user for auction';
    captureException(result.error, message, ...report);
    if (!isRefusal(result.error)) sale.refetch();
    return failure('Enroll query failed');
  }
  const enrollment = result.value.requestToEnroll;
  if (enrollment.__typename === 'UnspecifiedFragment') {
    if (type === 'Live') captureExceptionWithErrorMessage('UnspecifiedFragment', ...report);
    return failure(unknownAnswer[type]);
  }
  if (enrollment.__typename === 'EnrollmentAccepted') {
    auctionRegistrationCompleted(auctionId, accountId, type, enrollment.paddleId);
  }
  if (sameSession()) {
    sale.changeAuction((auction) =>
      enrollment.__typename === 'EnrollmentAccepted'
        ? { ...auction, enrollmentStatus: 'Approved', paddleId: enrollment.paddleId }
        : { ...auction, enrollmentStatus: enrollment.enrollmentStatus },
    );
    if (!sale.store.getState().auction) sale.refetch();
  }
  return success(enrollment);
}
