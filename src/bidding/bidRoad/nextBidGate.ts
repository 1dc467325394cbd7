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
  /** Nobody knows yet what the client may do. */
  | 'loading'
  | 'addInformation'
  | 'completeProfile'
  | 'uploadId'
  | 'notAllowed'
  | 'open';

type Client = {
  isLoggedIn: boolean;
  user: Pick<User, 'status' | 'contact'>;
};

/** The first gate that is closed to a client; "open" once there is none. */
export function nextBidGate(
  { enrollmentStatus }: Pick<Auction, 'enrollmentStatus'>,
  { isLoggedIn, user: { status, contact } }: Client,
): BidGate {
  if (isNotApproved(enrollmentStatus)) return 'notApproved';
  if (!isLoggedIn) return 'logIn';
  if (!status) return 'loading';
  if (downgradedByIncompleteData(status)) return 'addInformation';
  if (isBasicUser(status)) return 'completeProfile';
  if (!contact?.hasIdentificationV2 && isAllowedToUploadId(status)) return 'uploadId';
  return isAllowedToBid(status) ? 'open' : 'notAllowed';
}
