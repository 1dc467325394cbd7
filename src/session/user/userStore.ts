import type { UserAuctionInterest, UserDetail, UserProfile, UserStatus } from '@/api/user';
import { captureException, codeLocation } from '@/core/errors/errorReporting';
import type { Result } from '@/core/result';
import { lobbyScreenSeen } from '@/core/storageKeys';
import { MakeStore } from '@/core/stores/makeStore';
import { removeItem } from '@/platform/keyValueStore';
import * as Auth from '../auth';
import { signedOut } from '../events';
import { sessionGuard } from '../sessionCounter';
import { createUserQueries } from './userQueries';
import * as rules from './userRules';

export type User = {
  id?: string;
  /** Present exactly while the details of a signed-in client are known. */
  status?: UserStatus['status'];
  profile: UserProfile['profile'];
  registeredAuctionsV2: UserAuctionInterest['registeredAuctionsV2'];
  isAssignedToFactSheets: boolean;
  contact?: UserProfile['contact'];
  identityDocumentSummary?: UserProfile['identityDocumentSummary'];
};

export const initialUser: User = {
  profile: {
    __typename: 'Profile',
    email: '',
    firstName: '',
    fullName: '',
    lastName: '',
    preferred: false,
    preferredTier: undefined,
    title: '',
    deduped: false,
  },
  registeredAuctionsV2: [],
  isAssignedToFactSheets: false,
};

export const InternalStore = MakeStore({ initialState: initialUser });

// Reading

export const getUser = () => InternalStore.getState();
export const getUserStatus = () => getUser().status;
export const getUserProfile = () => getUser().profile;
export const getPreferredTier = () => getUserProfile().preferredTier;
export const getRegisteredAuctions = () => getUser().registeredAuctionsV2;
export const isUserRegisteredToAuction = (auctionId: string) =>
  getRegisteredAuctions().some((auction) => auction.auctionId === auctionId);
export const hasIdentification = () => getUser().contact?.hasIdentificationV2 ?? false;

export const isAllowedToBid = () => rules.isAllowedToBid(getUserStatus());
export const isAllowedToPay = () => rules.isAllowedToPay(getUserStatus());
export const isBasicUser = () => rules.isBasicUser(getUserStatus());
export const isDowngradedToBasic = () => rules.isDowngradedToBasic(getUserStatus());
export const downgradedByIncompleteData = () => rules.downgradedByIncompleteData(getUserStatus());
export const isAllowedToUploadId = () => rules.isAllowedToUploadId(getUserStatus());

export const getIdentityDocumentStatus = () =>
  rules.checkIdentityDocumentStatus(getUser().identityDocumentSummary);
export const hasPendingIdentityDocument = () =>
  rules.checkPendingIdentityDocument(getUser().identityDocumentSummary);

export {
  checkIdentityDocumentStatus,
  checkPendingIdentityDocument,
  IdentityDocumentStatus,
  mapSummariesVerificationStatus,
} from './userRules';

// Refreshing

const queries = createUserQueries('UserStore-Calvoro');

/** The client with what an answer tells. What the house could not tell stays as it was known. */
export const withFields = (user: User, fields: Partial<User>): User => ({
  ...user,
  ...Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)),
});

/** Asks the house and merges the answer into what the store holds when it arrives. */
export function refreshing<Part>(
  ask: () => Promise<Result<Part>>,
  fieldsOf: (part: Part) => Partial<User>,
) {
  return async (): Promise<Result<Part>> => {
    const sameSession = sessionGuard();
    const result = await ask();
    if (result.ok && sameSession()) {
      InternalStore.asyncUpdate((user) => withFields(user, fieldsOf(result.value)));
    }
    return result;
  };
}

export const detailFields = ({ userId, userProfile, userStatus }: UserDetail): Partial<User> => ({
  id: userId,
  status: userStatus.status,
  profile: userProfile.profile,
  contact: userProfile.contact,
  identityDocumentSummary: userProfile.identityDocumentSummary,
});
export const interestFields = (interest: UserAuctionInterest): Partial<User> => ({
  registeredAuctionsV2: interest.registeredAuctionsV2,
  isAssignedToFactSheets: interest.isAssignedToFactSheets,
});

export const updateUserDetails = refreshing(queries.updateUserDetails, detailFields);
export const updateUserStatus = refreshing(queries.updateUserStatus, (status) => ({ status }));
export const getUserAuctionInterestData = refreshing(
  queries.getUserAuctionInterestData,
  interestFields,
);
export const fetchUserProfileInfo = refreshing(
  queries.fetchUserProfileInfo,
  ({ profile, contact }) => ({ profile, contact }),
);

// Following

export type UserListenerView = { user: Omit<User, 'identityDocumentSummary'> };

export const register = (id: string, callback: (view: UserListenerView) => void) =>
  InternalStore.register({
    id,
    callback: ({ identityDocumentSummary, ...user }) => callback({ user }),
  });
export const unregister = (id: string) => InternalStore.unregister({ id });

// Signing out

export const clearStore = () => InternalStore.update(initialUser);

/** The full log-out: also forgets that the first screens were seen. It always succeeds here. */
export async function logout(): Promise<void> {
  try {
    await Auth.logout();
  } catch (error) {
    const contexts = codeLocation('UserStore-Calvoro', 'logout');
    captureException(error, 'GraphQL Logout - Logout failure', 'warning', undefined, contexts);
  }
  removeItem(lobbyScreenSeen).catch(() => {});
}

signedOut.subscribe(clearStore);
