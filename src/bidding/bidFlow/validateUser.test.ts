/*
 * Checks where a client is led when a gate is closed, and that the house is asked before anybody
 * is turned away. `meet` sets what is known now and what the next question brings, and `led`
 * gathers every modal, dialog and banner that followed. `validateUser` trusts an open gate,
 * whereas `explainRefusal` doubts it and asks again.
 */
import { failure, success } from '@/core/result';
import { StringConstants } from '@/localisation/stringConstants';
import * as banners from '@/navigation/alertBanners/showAlertBanner';
import * as AppNavigation from '@/navigation/commands';
import * as authService from '@/session/authService';
import * as UserStore from '@/session/user/userStore';
import { explainRefusal, validateUser } from './validateUser';

jest.mock('@/navigation/commands');
jest.spyOn(authService, 'isLoggedIn').mockReturnValue(true);
const said = jest.spyOn(banners, 'showAlertBanner').mockReturnValue();
const asked = jest.spyOn(UserStore, 'updateUserDetails');

type Status = NonNullable<UserStore.User['status']>;
const basic: Status = { __typename: 'BasicUserStatus', partyId: '1' };
const unavailable: Status = {
  __typename: 'DowngradedUserStatus',
  partyId: '1',
  reason: 'CoreUnavailable',
};
const maybid: Status = { __typename: 'TransactionalUserStatus', partyId: '1', activeAccounts: [] };

/**
 * Identification is present throughout, so that the cases differ by status alone.
 */
const know = (status?: Status) =>
  UserStore.InternalStore.update({
    ...UserStore.initialUser,
    status,
    contact: { __typename: 'Contact', hasIdentificationV2: true },
  });

/** What the house knew at the last question, and what it says to the next one. */
function meet(known?: Status, next?: Status) {
  know(known);
  // The new status reaches the store only when the question is asked, as `findGate` looks there
  // again afterwards. Without one the store stays as it was and the answer is a failure.
  asked.mockImplementation(async () => {
    if (next) know(next);
    return next ? (success({}) as never) : failure(new Error('No answer'));
  });
}

const openDialog = jest.fn();
const guide = {
  componentId: 'Component1',
  sale: { auctionId: 'sale' },
  openDialog,
  logIn: jest.fn(),
  registration: {},
};

// Clearing the calls leaves the answers in place, so `isStillAt` is set again after the test that
// makes it false.
beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(AppNavigation.isStillAt).mockReturnValue(true);
  jest.mocked(AppNavigation.whenInView).mockImplementation((_, show) => {
    show();
    return () => {};
  });
});

/**
 * Sorted by kind, not by time. Comparing the whole list also shows that nothing else was opened.
 */
const led = () => [
  ...jest.mocked(AppNavigation.navigateToModal).mock.calls.map(([name]) => name as string),
  ...openDialog.mock.calls.flat(),
  ...said.mock.calls.map(([message]) => message),
];

// For `unavailable` without an answer the first look gives `notAllowed`, but the failed question
// turns it into `unknown`: the client reads of a network error, not of a refusal.
test.each<[known: Status | undefined, next: Status | undefined, led: string[]]>([
  [unavailable, maybid, []],
  [basic, maybid, []],
  [undefined, maybid, []],
  [unavailable, basic, ['TransactionalRegistration']],
  [unavailable, unavailable, ['notAllowed']],
  [unavailable, undefined, [StringConstants.errorNetwork()]],
  [basic, undefined, [StringConstants.errorNetwork()]],
])('nobody is turned away by what the house said before: %j, then %j', async (known, next, to) => {
  meet(known, next);
  expect(await validateUser(guide)).toBe(next === maybid);
  expect(led()).toEqual(to);
});

test('who may bid waits for nothing, and who has left is led nowhere', async () => {
  meet(maybid);
  expect(await validateUser(guide)).toBe(true);
  expect(asked).not.toHaveBeenCalled();
  // The question is still asked here, but its answer comes to a screen that has been left, so
  // `lead` is not reached.
  meet(undefined, basic);
  jest.mocked(AppNavigation.isStillAt).mockReturnValue(false);
  expect(await validateUser(guide)).toBe(false);
  expect(led()).toEqual([]);
});

// False stands for an open gate and for no answer alike: in both cases the caller has to tell of
// the refusal itself.
test.each<[next: Status | undefined, led: string[]]>([
  [basic, ['TransactionalRegistration']],
  [unavailable, ['notAllowed']],
  [maybid, []],
  [undefined, []],
])('a failed registration is explained by what the house says now: %j', async (next, to) => {
  meet(maybid, next);
  expect(await explainRefusal(guide)).toBe(to.length > 0);
  expect(led()).toEqual(to);
});
