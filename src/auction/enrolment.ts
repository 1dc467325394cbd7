import { auctionRegistrationCompleted } from '@/analytics/screenAnalytics';
import type { Auction, EnrollmentStatus } from '@/api/auction';
import { EnrollUserForAuctionMutation, type Enrollment } from '@/api/bidOperations';
import { captureException, captureExceptionWithErrorMessage } from '@/core/errors/errorReporting';
import { isConnectionLost } from '@/core/connectionLost';
import { isSameRecord } from '@/core/records';
import { failure, success, type Result } from '@/core/result';
import { signedOut } from '@/session/events';
import { sessionGuard } from '@/session/sessionCounter';
import { orderOptions, reportOf, type AskedSale } from './bidRequests';
import { lookUpOrder } from './hasArrived';
import { ordersFor, rememberOrder } from './enrolmentOrders';
import { getRefusal } from './houseRefusal';

type ForReview = Extract<Enrollment, { enrollmentStatus: unknown }>;

/** What the house makes of the user's wish to bid in a sale. */
export type Registration = {
  status: EnrollmentStatus;
  paddleId?: number;
  /** Why it has to look at it first, as far as that is known. */
  reviewReason: ForReview['enrollmentUpForReviewReason'];
};

/** Where nobody has answered, the house hasn't turned the client down, either. */
export type RegistrationResult = Result<Registration, string> & { isUnanswered?: boolean };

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

/** Sales of which analytics know that the client is registered. */
const told = new Set<string>();
signedOut.subscribe(() => told.clear());

/** Asks for the right to bid in a sale, unless the house has already decided on it. */
export async function requestEnrollment(
  sale: AskedSale,
  accountId: string,
  isAgentBidder: boolean,
): Promise<RegistrationResult> {
  const { auctionId, type } = sale;
  const sameSession = sessionGuard();
  const order = { accountId, isAgentBidder };
  const findKnown = () => knownRegistration(sale.store.getState().auction);
  // Another order may have arrived late: then the sale tells it, and nothing more is ordered.
  const isChanged = ordersFor(auctionId).some((earlier) => !isSameRecord(earlier, order));
  if (isChanged && !findKnown()) await sale.fetchAuction();
  const known = findKnown();
  if (known) return success(known);
  // Whoever is signed in by now has ordered nothing.
  if (!sameSession()) return failure('Enroll query failed');

  const conclude = (registration: Registration) => {
    const { paddleId } = registration;
    if (paddleId !== undefined && sameSession() && !told.has(auctionId)) {
      told.add(auctionId);
      // Of several orders the house carries out the first, and answers all alike.
      const [first = order] = ordersFor(auctionId);
      auctionRegistrationCompleted(auctionId, first.accountId, type, paddleId);
    }
    return success(registration);
  };
  const sentAt = performance.now();
  const forgetOrder = rememberOrder(auctionId, order);
  const result = await sale.run(
    EnrollUserForAuctionMutation,
    { auctionId, registrationType: 'Online', ...order },
    orderOptions,
  );
  const report = reportOf(sale, 'enrollInAuction', result.ok ? 'low' : 'high');
  if (!result.ok) {
    const message = 'Enroll query - Error when trying to enroll user for auction';
    captureException(result.error, message, ...report);
    sale.refetch();
    const { getState } = sale.store;
    let isTurnedDown = getRefusal(result.error) !== undefined;
    const fetchAuction = async () => {
      const answer = await sale.fetchAuction();
      // An order that nobody has answered may still be on its way.
      isTurnedDown = !isConnectionLost(result.error) && answer.ok && getState().lacks !== 'orders';
      return answer;
    };
    // The house may have registered the client all the same: then the sale tells it.
    const decided =
      isTurnedDown || !sameSession()
        ? undefined
        : await lookUpOrder({ getState, fetchAuction }, sentAt, knownRegistration);
    if (isTurnedDown && !decided) forgetOrder();
    if (decided && sameSession()) return conclude(decided);
    return { ...failure('Enroll query failed'), isUnanswered: isConnectionLost(result.error) };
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
