import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import * as errorService from '@/core/errors/errorService';
import { failure, success } from '@/core/result';
import * as authService from '../authService';
import { duplicateAccountFound, marketingUserChanged, signedOut, userLoaded } from '../events';
import * as graphqlClient from '../graphqlClient';
import { startNextSession } from '../sessionCounter';
import { onResume } from '@/core/onResume';
import * as analyticsUser from './analyticsUser';
import * as UserContext from './userContext';
import * as UserStore from './userStore';

jest.mock('@/core/onResume', () => ({ onResume: jest.fn() }));
const comeBack = jest.mocked(onResume).mock.calls[0]![0];
const reports = jest.spyOn(errorService, 'captureException').mockImplementation(() => {});

type Status = NonNullable<UserStore.User['status']>;

const details = (name: string, status: Status, deduped = false) => ({
  me: {
    userId: `user-${name}`,
    tarnelId: `tarnel-${name}`,
    userProfile: {
      profile: { ...UserStore.initialUser.profile, firstName: name, deduped },
      contact: { hasIdentificationV2: true },
    },
    userStatus: { status },
  },
});
const interest = (auctionId: string) => ({
  user: { userAuctionInterest: { registeredAuctionsV2: [{ auctionId }] } },
});
const transactional: Status = {
  __typename: 'TransactionalUserStatus',
  partyId: '42',
  activeAccounts: [],
};

let answers: Record<string, unknown>;
const asked = jest.spyOn(graphqlClient, 'runOperation').mockImplementation(async ({ name }) => {
  const answer = await answers[name];
  return (answer ? success(answer) : failure(new Error('No answer'))) as never;
});

const sessionOf = (accessToken?: string) => {
  authService.reactiveAuthState.set(accessToken ? 'authenticated' : 'unauthenticated');
  authService.reactiveTokenInfo.set(
    accessToken === undefined
      ? undefined
      : { accessToken, idToken: '', tokenType: 'Bearer', expirationDate: new Date() },
  );
};
const signOut = async () => {
  sessionOf(undefined);
  startNextSession();
  await signedOut.emit();
};
const settled = () => act(() => new Promise<void>((resolve) => setImmediate(resolve)));

const heard: string[] = [];
marketingUserChanged.subscribe(({ tarnelId }) => heard.push(tarnelId));
userLoaded.subscribe(({ userId }) => heard.push(userId));
duplicateAccountFound.subscribe(() => heard.push('duplicate'));

beforeEach(async () => {
  await signOut();
  answers = {};
  asked.mockClear();
  heard.length = 0;
});

const wrapper = ({ children }: { children: ReactNode }) => (
  <UserContext.Provider>{children}</UserContext.Provider>
);

it('loads the client once for a sign-in, whoever watches, and tells analytics', async () => {
  const screens = [1, 2].map(() => renderHook(() => UserContext.useUserContext(), { wrapper }));
  answers = {
    UserDetailQuery: details('Ann', transactional),
    UserAuctionInterestDataQuery: interest('sale'),
  };
  act(() => sessionOf('first'));
  await settled();
  act(() => sessionOf('refreshed'));
  await settled();
  expect(asked).toHaveBeenCalledTimes(2);
  await waitFor(() =>
    expect(screens.map(({ result }) => result.current.user.profile.firstName)).toEqual([
      'Ann',
      'Ann',
    ]),
  );
  expect(heard).toEqual(['tarnel-Ann', 'user-Ann']);
  expect(analyticsUser.getCustomerId()).toBe(42);
  expect(UserStore.isUserRegisteredToAuction('sale')).toBe(true);
});

it('shows the next client nothing of the last one, however late an answer comes', async () => {
  let answerLate = (_: unknown) => {};
  answers = { UserDetailQuery: new Promise((resolve) => (answerLate = resolve)) };
  sessionOf('ann');
  await signOut();
  const basic: Status = { __typename: 'BasicUserStatus', partyId: '7' };
  answers = { UserDetailQuery: details('Bea', basic) };
  sessionOf('bea');
  await settled();
  answerLate(details('Ann', transactional));
  await settled();
  expect(UserStore.getUserProfile().firstName).toBe('Bea');
  expect(analyticsUser.getPartyId()).toBeUndefined();
  expect(heard).toEqual(['loggedOutUser', 'user-Bea']);
});

it('reports no failure of what a client has asked who has left meanwhile', async () => {
  let answerLate = (_: unknown) => {};
  answers = {
    UserDetailQuery: new Promise((resolve) => (answerLate = resolve)),
    UserAuctionInterestDataQuery: interest('a1'),
  };
  sessionOf('ann');
  await settled();
  reports.mockClear();
  await signOut();
  answerLate(undefined);
  await settled();
  expect(reports).not.toHaveBeenCalled();
});

it('tries a failed first load again by itself, and when the connection returns', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  sessionOf('ann');
  await settled();
  reports.mockClear();
  jest.advanceTimersByTime(0);
  await settled();
  expect(asked).toHaveBeenCalledTimes(4);
  expect(reports).not.toHaveBeenCalled();
  expect(UserStore.getUserStatus()).toBeUndefined();
  answers = { UserDetailQuery: details('Ann', transactional, true) };
  comeBack();
  await settled();
  expect(UserStore.isAllowedToBid()).toBe(true);
  expect(heard).toContain('duplicate');
  comeBack();
  jest.advanceTimersByTime(60_000);
  await settled();
  expect(asked).toHaveBeenCalledTimes(6);
  jest.useRealTimers();
});

it('keeps what a refresh does not ask about', async () => {
  answers = {
    UserDetailQuery: details('Ann', transactional),
    UserAuctionInterestDataQuery: interest('sale'),
  };
  sessionOf('ann');
  await settled();
  const seen = jest.fn();
  UserStore.register('screen', ({ user }) => seen(user.status?.__typename));
  answers = {
    UserStatusQuery: { me: { userStatus: { status: { __typename: 'BasicUserStatus' } } } },
  };
  await UserStore.updateUserStatus();
  expect(seen.mock.calls).toEqual([['TransactionalUserStatus'], ['BasicUserStatus']]);
  expect(UserStore.getUser()).toMatchObject({ id: 'user-Ann', registeredAuctionsV2: [{}] });
  // The service of identity documents is out of order.
  UserStore.InternalStore.asyncUpdate((user) => ({
    ...user,
    identityDocumentSummary: {} as never,
  }));
  answers = { UserDetailQuery: details('Anna', transactional) };
  await UserStore.updateUserDetails();
  expect(UserStore.getUser()).toMatchObject({
    identityDocumentSummary: {},
    profile: { firstName: 'Anna' },
  });
  asked.mockImplementationOnce(async (_operation, _variables, options) => {
    const { me } = details('Anna', transactional);
    options?.fillGaps?.({}, [['me', 'contact', 'hasIdentificationV2']]);
    return success({ me: { ...me, userProfile: { ...me.userProfile, contact: {} } } }) as never;
  });
  await UserStore.updateUserDetails();
  expect(UserStore.hasIdentification()).toBe(true);
  answers = {};
  expect((await UserStore.updateUserDetails()).ok).toBe(false);
  expect(UserStore.getUserProfile().firstName).toBe('Anna');
});

const downgraded = (reason?: 'MissingInformation' | 'NotAllowedToBid'): Status => ({
  __typename: 'DowngradedUserStatus',
  partyId: '1',
  reason,
});
it.each<[string, Status | undefined, bid: boolean, pay: boolean, upload: boolean]>([
  ['nobody', undefined, false, false, true],
  ['basic', { __typename: 'BasicUserStatus', partyId: '1' }, false, false, false],
  ['transactional', transactional, true, true, true],
  ['missing information', downgraded('MissingInformation'), false, true, false],
  ['not allowed to bid', downgraded('NotAllowedToBid'), false, true, true],
  ['downgraded for no reason', downgraded(), false, true, true],
])('knows what a client may do: %s', (_, status, bid, pay, upload) => {
  expect(UserContext.Utils.isAllowedToBid(status)).toBe(bid);
  expect(UserContext.Utils.isAllowedToPay(status)).toBe(pay);
  expect(UserContext.Utils.isAllowedToUploadId(status)).toBe(upload);
});

it('sums up the checks of identity documents', () => {
  const check = (verificationStatus: 'PENDING' | 'REJECTED', more: object = {}) =>
    ({ source: 'REFINITIV', verificationStatus, valid: false, ...more }) as never;
  const sumUp = UserContext.Utils.mapSummariesVerificationStatus;
  expect(sumUp([])).toBe('NOID');
  expect(sumUp([check('REJECTED'), check('REJECTED', { valid: true })])).toBe('COMPLETED');
  expect(sumUp([check('REJECTED'), check('PENDING')])).toBe('PENDING');
  expect(sumUp([check('REJECTED', { daysUntilExpiration: -1 })])).toBe('EXPIRED');
  expect(sumUp([check('REJECTED')])).toBe('REJECTED');
  expect(sumUp([check('REJECTED', { source: 'CORE', daysUntilExpiration: -1 })])).toBe('NOID');
});
