import type { BidResult, BidType } from '@/analytics/labels';
import { auctionRegistrationCompleted, bidPlacedHelper } from '@/analytics/screenAnalytics';
import type { Auction, EnrollmentStatus, Lot } from '@/api/auction';
import {
  EnrollUserForAuctionMutation,
  PlaceAdvanceBidMutation,
  PlaceBidMutation,
  type Enrollment,
  type PlaceBidResult,
} from '@/api/bidOperations';
import {
  captureException,
  captureExceptionWithErrorMessage,
  codeLocation,
  createTags,
  type ErrorTags,
} from '@/core/errors/errorReporting';
import type { AnyRecord } from '@/core/records';
import { failure, success, type Result } from '@/core/result';
import { isRefusal } from '@/session/graphqlLinks';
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
type AskedSale = Pick<
  Sale,
  'type' | 'auctionId' | 'run' | 'changeAuction' | 'refetch' | 'fetchAuction'
> & {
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

export type Bid = { lotId: string; amount: number };

/** A bid on a live sale's lot before it is offered; of a parcel it can ask for further lots. */
export type AdvanceBid = Bid & { sessionId?: number; additionalLotsToBuy?: number };

/** What came of a bid. */
export type BidOutcome =
  /** The house has judged the bid. "BidWithYou" alone means that the user leads. */
  | { kind: 'taken' | 'notTaken'; result: PlaceBidResult }
  /** The house would not judge it, and says why. */
  | { kind: 'refused'; error: Error }
  /** No answer came: the house may have taken the bid. It is being asked how the sale stands. */
  | { kind: 'unknown'; error: Error };

const outcomeOf = (answer: Result<PlaceBidResult>): BidOutcome =>
  answer.ok
    ? { kind: taken.includes(answer.value) ? 'taken' : 'notTaken', result: answer.value }
    : { kind: isRefusal(answer.error) ? 'refused' : 'unknown', error: answer.error };

function labelOf(outcome: BidOutcome): BidResult {
  if (!('result' in outcome)) return 'connection error';
  const isWithYou = ['BidWithYou', 'AbsenteeBidPlaced'].includes(outcome.result);
  return isWithYou ? 'bid is with you' : 'bid too low';
}

/** While a bid waits for its answer no other can be made, and the sale goes on. */
const bidOptions = { context: { timeLimit: 10_000 } };

type Road = {
  send: () => Promise<Result<PlaceBidResult>>;
  bidType: BidType;
  /** How a failure is reported, unless the caller does that. */
  report?: { method: string; message: string };
};

/** The one way of a bid to the house: also tells analytics of it and enters it in the sale. */
async function sendBid(
  sale: AskedSale,
  { lotId, amount }: Bid,
  { send, bidType, report }: Road,
): Promise<BidOutcome> {
  const sameSession = sessionGuard();
  const lotNow = () => {
    const { auction } = sale.store.getState();
    return auction && getLot(auction, lotId);
  };
  const lotBefore = lotNow();
  const outcome = outcomeOf(await send());
  const { auction, subscriptionConnected } = sale.store.getState();
  bidPlacedHelper(auction, lotId, amount, labelOf(outcome), bidType);
  if ('error' in outcome) {
    if (report) captureException(outcome.error, report.message, ...reportOf(sale, report.method));
    // Either the bid may have been taken, or the sale is not as it was known.
    sale.refetch();
    return outcome;
  }
  const { result } = outcome;
  // Events tell of a lead, and perhaps of its end before this answer came. In the room they tell all.
  const isToldByEvents =
    bidType === 'live' ||
    (result === 'BidWithYou' && subscriptionConnected && lotNow() !== lotBefore);
  if (sameSession() && !isToldByEvents) {
    sale.changeAuction((current) =>
      maybeMutateStoreAuctionLotAfterBidPlaced(current, result, lotId, amount),
    );
  }
  if (!auction) sale.refetch();
  return outcome;
}

const onlineReport = {
  method: 'placeBid',
  message: 'Place bid query - Error when trying to place bid',
};

/** A bid on an open lot. That of a live sale is made in its room, which reports failures itself. */
export const placeBid = (sale: AskedSale, bid: Bid): Promise<BidOutcome> =>
  sendBid(sale, bid, {
    async send() {
      const variables = { auctionId: sale.auctionId, ...bid };
      const answer = await sale.run(PlaceBidMutation, variables, bidOptions);
      return answer.ok ? success(answer.value.placeOnlineBid) : answer;
    },
    bidType: sale.type === 'Live' ? 'live' : 'timed',
    report: sale.type === 'Live' ? undefined : onlineReport,
  });

export const placeAdvanceBid = (sale: AskedSale, bid: AdvanceBid): Promise<BidOutcome> =>
  sendBid(sale, bid, {
    async send() {
      const variables = { auctionId: sale.auctionId, ...bid };
      const answer = await sale.run(PlaceAdvanceBidMutation, variables, bidOptions);
      return answer.ok ? success(answer.value.placeAdvanceBid) : answer;
    },
    bidType: sale.store.getState().auction?.absenteeBiddingEnabled ? 'absentee' : 'open',
    report: {
      method: 'placeAdvanceBid',
      message: 'Place advance bid query - Error when trying to place advance/absentee bid',
    },
  });

type ForReview = Extract<Enrollment, { enrollmentStatus: unknown }>;

/** What the house makes of the user's wish to bid in a sale. */
export type Registration = {
  status: EnrollmentStatus;
  paddleId?: number;
  /** Why it has to look at it first, as far as that is known. */
  reviewReason: ForReview['enrollmentUpForReviewReason'];
};

const registrationOf = (enrollment: ForReview | { paddleId: number }): Registration =>
  'paddleId' in enrollment
    ? { status: 'Approved', paddleId: enrollment.paddleId, reviewReason: 'Unknown' }
    : {
        status: enrollment.enrollmentStatus,
        reviewReason: enrollment.enrollmentUpForReviewReason,
      };

/** What the house has already decided, as far as the sale tells it. */
function knownRegistration({ paddleId, enrollmentStatus = 'None' }: Partial<Auction> = {}):
  Registration | undefined {
  if (paddleId === undefined && enrollmentStatus === 'None') return undefined;
  const status = paddleId === undefined ? enrollmentStatus : 'Approved';
  return { status, paddleId, reviewReason: 'Unknown' };
}

const unknownAnswer = {
  Timed: 'Unspecified fragment',
  Live: 'Something went wrong when trying to enroll you to the auction, please try again',
};

async function askAgain(sale: AskedSale): Promise<Registration | undefined> {
  sale.refetch();
  const latest = await sale.fetchAuction();
  return latest.ok ? knownRegistration(latest.value) : undefined;
}

/** Asks for the right to bid in a sale, unless the house has already decided on it. */
export async function requestEnrollment(
  sale: AskedSale,
  accountId: string,
  isAgentBidder: boolean,
): Promise<Result<Registration, string>> {
  const { auctionId, type } = sale;
  const known = knownRegistration(sale.store.getState().auction);
  if (known) return success(known);

  const sameSession = sessionGuard();
  const conclude = (registration: Registration) => {
    const { paddleId } = registration;
    if (paddleId !== undefined) auctionRegistrationCompleted(auctionId, accountId, type, paddleId);
    return success(registration);
  };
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
    // The answer alone may have been lost: then the sale tells it.
    const decided = isRefusal(result.error) ? undefined : await askAgain(sale);
    return decided && sameSession() ? conclude(decided) : failure('Enroll query failed');
  }
  const enrollment = result.value.requestToEnroll;
  if (enrollment.__typename === 'UnspecifiedFragment') {
    if (type === 'Live') captureExceptionWithErrorMessage('UnspecifiedFragment', ...report);
    return failure(unknownAnswer[type]);
  }
  const registration = registrationOf(enrollment);
  if (sameSession()) {
    const { status, paddleId: given } = registration;
    sale.changeAuction((auction) => ({
      ...auction,
      enrollmentStatus: status,
      paddleId: given ?? auction.paddleId,
    }));
    if (!sale.store.getState().auction) sale.refetch();
  }
  return conclude(registration);
}
