import { enumeration } from '@/core/enumeration';
import {
  DowngradedReasonType,
  EnrollmentState,
  IdentityDocumentSource,
  VerificationStatus,
} from '@/core/vocabulary/apiEnums';
import {
  anything,
  boolean,
  closed,
  fragment,
  from,
  integer,
  list,
  object,
  open,
  optional,
  query,
  spread,
  text,
  union,
  type Codec,
  type DataOf,
} from './codec';

// Bidding accounts

const account = object({
  holderName: text,
  id: from('accountId', text),
  bidStatus: boolean,
  accountStatus: text,
});
export type UserAccount = DataOf<typeof account>;

const userWithAccounts = {
  user: from('me', object({ id: from('userId', text), accounts: list(account) })),
};

export const UserAccountsQuery = query('user', {}, userWithAccounts);
/** The same, asked on the way to a bid. */
export const GetUserAccountsQuery = query('GetUserAccounts', {}, userWithAccounts);

// Sales that the user is registered for

const registeredAuction = object({
  auctionId: text,
  accountId: optional(text),
  paddleId: optional(anything),
  currency: text,
  auctionLocation: optional(text),
  auctionName: optional(text),
  auctionType: closed(enumeration('Live', 'Timed', 'Unknown')),
  endDate: optional(text),
  openDate: optional(text),
  startDate: optional(text),
  registrationSource: optional(text),
  enrollmentStatus: optional(open(EnrollmentState)),
});

const userAuctionInterest = fragment('UserAuctionInterest', 'user', {
  id: text,
  registeredAuctionsV2: list(registeredAuction),
  isAssignedToFactSheets: boolean,
});
export type UserAuctionInterest = DataOf<typeof userAuctionInterest>;

export const UserAuctionInterestDataQuery = query(
  'UserAuctionInterestDataQuery',
  {},
  { user: object({ userAuctionInterest: spread(userAuctionInterest) }) },
);

// Profile, identity documents and status as a bidder

const userProfile = fragment('UserProfile', 'User', {
  userId: text,
  profile: object({
    email: text,
    firstName: text,
    fullName: text,
    lastName: text,
    title: text,
    preferred: boolean,
    preferredTier: optional(text),
    deduped: boolean,
  }),
  contact: optional(object({ hasIdentificationV2: optional(boolean) })),
  identityDocumentSummary: optional(
    object({
      numValidDocuments: integer,
      uploadRequired: boolean,
      summaries: list(
        object({
          daysUntilExpiration: optional(integer),
          source: optional(open(IdentityDocumentSource)),
          verificationStatus: optional(open(VerificationStatus)),
          valid: boolean,
        }),
      ),
    }),
  ),
});
export type UserProfile = DataOf<typeof userProfile>;

const knownStatus = union({
  BasicUserStatus: { partyId: text },
  TransactionalUserStatus: { activeAccounts: list(anything), partyId: text },
  DowngradedUserStatus: { partyId: text, reason: optional(closed(DowngradedReasonType)) },
});
type KnownStatus = Exclude<DataOf<typeof knownStatus>, { __typename: 'UnspecifiedFragment' }>;

/** A new kind of status is kept whole, so that storing and reading it again loses nothing. */
const status: Codec<KnownStatus | { __typename: 'FutureAddedValue'; received: unknown }> = {
  selection: knownStatus.selection,
  decode: (json) => {
    const value = knownStatus.decode(json);
    if (value.__typename !== 'UnspecifiedFragment') return value;
    return { __typename: 'FutureAddedValue', received: json };
  },
  encode: (value) =>
    value.__typename === 'FutureAddedValue' ? value.received : knownStatus.encode(value),
};

const userStatus = fragment('UserStatus', 'User', { status });
export type UserStatus = DataOf<typeof userStatus>;

export const UserProfileQuery = query(
  'UserProfileQuery',
  {},
  { me: object({ userProfile: spread(userProfile) }) },
);

export const UserStatusQuery = query(
  'UserStatusQuery',
  {},
  { me: object({ userId: text, userStatus: spread(userStatus) }) },
);

const userDetail = object({
  userId: text,
  tarnelId: text,
  userProfile: spread(userProfile),
  userStatus: spread(userStatus),
});
export type UserDetail = DataOf<typeof userDetail>;

export const UserDetailQuery = query('UserDetailQuery', {}, { me: userDetail });
