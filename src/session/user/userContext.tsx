import { createContext, useContext, type ReactNode } from 'react';
import type { UserDetail } from '@/api/user';
import { clearUser, setUser } from '@/core/errors/errorReporting';
import { retryDelay } from '@/core/retryDelay';
import { observable } from '@/core/stores/observable';
import { useStore } from '@/core/stores/useStore';
import { onResume } from '@/core/onResume';
import { useToken, reactiveTokenInfo } from '../authService';
import { duplicateAccountFound, marketingUserChanged, signedOut, userLoaded } from '../events';
import { sessionGuard } from '../sessionCounter';
import * as analyticsUser from './analyticsUser';
import { createUserQueries } from './userQueries';
import * as rules from './userRules';
import {
  clearStore,
  detailFields,
  initialUser,
  interestFields,
  InternalStore as UserStore,
  refreshing,
  withFields,
  type User,
} from './userStore';

export { initialUser, UserStore };

export const Queries = createUserQueries('UserContext-Calvoro');

/** The rules of the user store for a status at hand. */
export const Utils = rules;

/** Attributes what follows to the client with this id at the marketing service. */
export const changeUser = (tarnelId: string) => marketingUserChanged.emit({ tarnelId });
export const changeBrazeUser = changeUser;

export const Analytics = {
  resetUser: analyticsUser.clearStore,
  trackUserOnLogin({ userId, tarnelId, userProfile, userStatus: { status } }: UserDetail) {
    analyticsUser.setPreferred(userProfile.profile.preferred);
    analyticsUser.setUserId(userId);
    if (
      status.__typename === 'TransactionalUserStatus' ||
      status.__typename === 'DowngradedUserStatus'
    ) {
      analyticsUser.setPartyId(status.partyId);
      changeUser(tarnelId);
      setUser(userId);
    }
    userLoaded.emit({ userId });
  },
};

// Loading the client who signs in

/** The access token for which the client was last loaded. */
let tokenInUse: string | undefined;

function followToken(token: string | undefined) {
  const isNew = token !== undefined && tokenInUse === undefined;
  const isGone = token === undefined && tokenInUse !== undefined;
  tokenInUse = token;
  if (isNew) void loadUser();
  if (isGone) reset();
}

/** Nobody knows yet who has signed in: `loadUser` tries again. */
export const hasLoadFailed = observable(false);
let failures = 0;
let retryTimer: ReturnType<typeof setTimeout> | undefined;

function retryToLoad() {
  if (hasLoadFailed.get() && tokenInUse !== undefined) void loadUser();
}

export async function loadUser(): Promise<void> {
  hasLoadFailed.set(false);
  const sameSession = sessionGuard();
  const [details, interest] = await Promise.all([
    Queries.updateUserDetails(),
    Queries.getUserAuctionInterestData(),
  ]);
  if (!sameSession()) return;
  hasLoadFailed.set(!details.ok);
  failures = details.ok ? 0 : failures + 1;
  clearTimeout(retryTimer);
  if (!details.ok) {
    retryTimer = setTimeout(retryToLoad, retryDelay(failures));
    return;
  }
  Analytics.trackUserOnLogin(details.value);
  UserStore.asyncUpdate((user) =>
    withFields(user, {
      ...detailFields(details.value),
      ...(interest.ok && interestFields(interest.value)),
    }),
  );
  if (details.value.userProfile.profile.deduped) duplicateAccountFound.emit();
}

export function reset() {
  clearStore();
  Analytics.resetUser();
  tokenInUse = undefined;
}

reactiveTokenInfo.subscribe((tokens) => followToken(tokens?.accessToken));

onResume(retryToLoad);

signedOut.subscribe(() => {
  reset();
  clearUser();
  changeUser('loggedOutUser');
});

// For screens

const actions = {
  updateUserDetails: refreshing(Queries.updateUserDetails, detailFields),
  updateUserStatus: refreshing(Queries.updateUserStatus, (status) => ({ status })),
  getUserAuctionInterestData: refreshing(Queries.getUserAuctionInterestData, interestFields),
  fetchUserProfileInfo: refreshing(
    Queries.fetchUserProfileInfo,
    ({ profile, contact, identityDocumentSummary }) => ({
      profile,
      contact,
      identityDocumentSummary,
    }),
  ),
  reset,
};

export type UserContextValue = { user: User } & typeof actions;

const context = createContext<UserContextValue | undefined>(undefined);

/** Gives the current client to the screen within, and starts the restoring of an earlier session. */
export function Provider({ children }: { children: ReactNode }) {
  useToken();
  const user = useStore(UserStore, (state) => state);
  return <context.Provider value={{ user, ...actions }}>{children}</context.Provider>;
}

/**
 * Its name must begin like a hook's and go on: the compiler takes a plain `use` of a module for an
 * ordinary function and calls it once, so that nobody would hear of a new client.
 */
export function useUserContext(): UserContextValue {
  const value = useContext(context);
  if (!value) {
    throw new Error(
      'Components using UserContext should have <UserContext.Provider> in the render tree',
    );
  }
  return value;
}

/** Whether the details of a signed-in client are known. */
export const useIsLoggedIn = (): boolean => useUserContext().user.status !== undefined;
