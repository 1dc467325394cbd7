import type { UserProfile, UserStatus } from '@/api/user';
import { enumeration, type ValueOf } from '@/core/enumeration';

type Status = UserStatus['status'] | undefined;
type IdentityDocumentSummary = NonNullable<UserProfile['identityDocumentSummary']>;
type IdentityDocumentCheck = IdentityDocumentSummary['summaries'][number];

// What a client may do follows from the status.

export const isAllowedToBid = (status: Status) => status?.__typename === 'TransactionalUserStatus';
export const isBasicUser = (status: Status) => status?.__typename === 'BasicUserStatus';
export const isDowngradedToBasic = (status: Status) =>
  status?.__typename === 'DowngradedUserStatus';
export const downgradedByIncompleteData = (status: Status) =>
  status?.__typename === 'DowngradedUserStatus' && status.reason === 'MissingInformation';
export const isAllowedToPay = (status: Status) =>
  isAllowedToBid(status) || isDowngradedToBasic(status);
export const isAllowedToUploadId = (status: Status) =>
  !isBasicUser(status) && !downgradedByIncompleteData(status);

// Identity documents

export const IdentityDocumentStatus = enumeration(
  'COMPLETED',
  'PENDING',
  'EXPIRED',
  'REJECTED',
  'NOID',
);
export type IdentityDocumentStatus = ValueOf<typeof IdentityDocumentStatus>;

const atVendor = (check: IdentityDocumentCheck) => check.source === 'REFINITIV';
const isPending = (check: IdentityDocumentCheck) =>
  atVendor(check) && check.verificationStatus === 'PENDING';

/** The first that holds for any check names the state of them all. */
const checkRules: [IdentityDocumentStatus, (check: IdentityDocumentCheck) => boolean][] = [
  ['COMPLETED', (check) => check.valid],
  ['PENDING', isPending],
  ['EXPIRED', (check) => atVendor(check) && check.daysUntilExpiration === -1],
  ['REJECTED', (check) => atVendor(check) && check.verificationStatus === 'REJECTED'],
];

export const mapSummariesVerificationStatus = (
  checks: IdentityDocumentCheck[],
): IdentityDocumentStatus => checkRules.find(([, holds]) => checks.some(holds))?.[0] ?? 'NOID';

export const checkIdentityDocumentStatus = (summary?: IdentityDocumentSummary) =>
  mapSummariesVerificationStatus(summary?.summaries ?? []);

export const checkPendingIdentityDocument = (summary?: IdentityDocumentSummary) =>
  summary !== undefined && !summary.uploadRequired && summary.summaries.some(isPending);
