import type { Auction } from '@/api/auction';
import { isNotApproved } from '@/auction/bidding';
import {
  downgradedByIncompleteData,
  isAllowedToBid,
  isAllowedToUploadId,
  isBasicUser,
} from '@/session/user/userRules';
import type { User } from '@/session/user/userStore';

/** What a client has to pass before a bid can be confirmed. */
export type BidGate =
  | 'notApproved'
  | 'logIn'
  /** The house hasn't told yet what the client may do. */
  | 'unknown'
  | 'addInformation'
  | 'completeProfile'
  | 'uploadId'
  | 'notAllowed'
  | 'open';

type Client = {
  isLoggedIn: boolean;
  user: Pick<User, 'status' | 'contact'>;
};

/**
 * The first gate that is closed to a client; "open" once there is none. Who is approved for the sale
 * was let in before: what isn't known of them keeps them from nothing.
 */
export function nextBidGate(
  { enrollmentStatus, paddleId }: Pick<Auction, 'enrollmentStatus' | 'paddleId'>,
  { isLoggedIn, user: { status, contact } }: Client,
): BidGate {
  const isLetIn = paddleId !== undefined || enrollmentStatus === 'Approved';
  const unknown = isLetIn ? 'open' : 'unknown';
  if (isNotApproved(enrollmentStatus)) return 'notApproved';
  if (!isLoggedIn) return 'logIn';
  if (!status) return unknown;
  if (downgradedByIncompleteData(status)) return 'addInformation';
  if (isBasicUser(status)) return 'completeProfile';
  const hasDocument = contact?.hasIdentificationV2;
  if (hasDocument === false && isAllowedToUploadId(status)) return 'uploadId';
  if (!isAllowedToBid(status)) return 'notAllowed';
  return hasDocument ? 'open' : unknown;
}
