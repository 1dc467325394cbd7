/*
 * Tests how the registration page reacts to the site's addresses, the client's status and the
 * connection. The web page is replaced by a mock that keeps its properties, so the tests call
 * shouldLoad and the other handlers as a real page would. The mocks write their names into steps,
 * and most expectations compare that list, order included. Each test sets status, the answer the
 * mocked house gives, before it triggers anything.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { failure, success } from '@/core/result';
import * as Environment from '@/core/settings/environment';
import * as AppNavigation from '@/navigation/commands';
import type { WebPageFrameProps } from '@/platform/WebPageFrame';
import { checkInternetConnection } from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';
import * as UserStore from '@/session/user/userStore';
import { TransactionalRegistration } from './TransactionalRegistration';

/**
 * Holds the properties of the latest render. Jest hoists jest.mock above the imports and lets a
 * factory refer to outer variables only if their names begin with "mock", so the prefix here and
 * in mockRenew has to stay.
 */
let mockPage: WebPageFrameProps | undefined;
jest.mock('@/platform/WebPageFrame', () => ({
  WebPageFrame: (props: WebPageFrameProps) => {
    mockPage = props;
    return null;
  },
}));
/**
 * Gives back a thunk, so the step is noted when the store runs it, not when the action is created.
 */
const mockRenew = (name: string) => async () => void steps.push(name);
jest.mock('@/session/globalStore/thunks', () => ({
  refreshToken: () => mockRenew('token'),
  fetchProfile: () => mockRenew('profile'),
}));
jest.mock('@/navigation/commands');

let steps: string[];
let status: UserStore.User['status'];
// Puts the status into the real store as well, because the component reads its permissions from
// there and not from the returned result.
jest.spyOn(UserStore, 'updateUserStatus').mockImplementation(async () => {
  steps.push('status');
  UserStore.InternalStore.update({ ...UserStore.initialUser, status });
  return success(status!);
});
// Both are called when the page unmounts, and are silenced so that they neither do real work nor
// add steps.
jest.spyOn(UserStore, 'fetchUserProfileInfo').mockImplementation(async () => undefined as never);
jest.spyOn(UserStore, 'updateUserDetails').mockImplementation(async () => undefined as never);

const partyId = '42';
const basic = { __typename: 'BasicUserStatus', partyId } as const;
/**
 * Imitates the site's arrival at the exit address; act waits until the work this sets off has
 * settled.
 */
const exit = () =>
  act(async () => void mockPage!.shouldLoad!(Environment.getTransactionalExitUrl()));

// The store is cleared before rendering, so the page starts with a client who may not bid yet. The
// default status is one that allows bidding, and isStillAt reports the page as the one in view;
// tests that need otherwise override these.
beforeEach(() => {
  UserStore.clearStore();
  steps = [];
  status = { __typename: 'TransactionalUserStatus', partyId, activeAccounts: [] };
  jest.mocked(AppNavigation.isStillAt).mockReturnValue(true);
  jest.mocked(AppNavigation.dismissModal).mockImplementation(async () => void steps.push('gone'));
  jest
    .mocked(AppNavigation.navigateToModal)
    .mockImplementation(async (name) => void steps.push(name));
  render(
    <TransactionalRegistration
      componentId="Component1"
      componentName="TransactionalRegistration"
      origin="place-bid"
      showVerifyAccount={false}
      nextStep={() => steps.push('next')}
    />,
  );
});

it('goes on, once, when the site has let the client in', async () => {
  expect(mockPage!.source.uri).toMatch(
    /&showVerifyAccount=false&app=true&origin=place-bid&locale=en$/,
  );
  // An ordinary page of the form may load and leaves no step behind.
  expect(mockPage!.shouldLoad!('https://house.example/buy/register/2')).toBe(true);
  await exit();
  // The second exit finds the first already noted and is only refused, so no step appears twice.
  await exit();
  expect(steps).toEqual(['token', 'profile', 'status', 'gone', 'next']);
});

it('only closes when the client may still not bid', async () => {
  status = basic;
  await exit();
  expect(steps).toEqual(['token', 'profile', 'status', 'gone']);
});

it('asks for the new status until the house tells it', async () => {
  UserStore.clearStore();
  // This one answer replaces the mock's implementation, so it neither fills the store nor notes a
  // step. The permission expected below can therefore only come from a repeated question.
  jest.mocked(UserStore.updateUserStatus).mockResolvedValueOnce(failure(new Error('No answer')));
  await exit();
  expect(steps).toContain('gone');
  expect(UserStore.isAllowedToBid()).toBe(true);
});

// The client may bid by now, yet "next" is missing because the page is no longer in view. "gone"
// appears once: the effect that closes a covered page holds back after the exit was reached.
it('leads nobody on who has left the page before the house has answered', async () => {
  jest.mocked(AppNavigation.isStillAt).mockReturnValue(false);
  await exit();
  expect(steps).toEqual(['token', 'profile', 'status', 'gone']);
});

it('closes beneath other pages once the client may bid, since another form has let them in', async () => {
  jest.mocked(AppNavigation.isStillAt).mockReturnValue(false);
  // Only the status changes, without an exit, so neither token nor profile is renewed and nextStep
  // stays out.
  await UserStore.updateUserStatus();
  await waitFor(() => expect(steps).toEqual(['status', 'gone']));
});

it('gives way to the upload for those who may upload; others read about it over the form', async () => {
  const url = 'https://house.example/en/Help/HOW-TO-upload-id.html';
  const press = () => act(async () => expect(mockPage!.shouldLoad!(url)).toBe(false));
  status = basic;
  await press();
  await press();
  // Token and profile are renewed without being waited for, so their place among the steps is left
  // out of the comparison. The repeated pair shows that a client without permission to upload can
  // open the help again.
  expect(steps.filter((step) => step !== 'token' && step !== 'profile')).toEqual([
    ...['status', 'WebView'],
    ...['status', 'WebView'],
  ]);

  steps = [];
  status = { __typename: 'TransactionalUserStatus', partyId, activeAccounts: [] };
  await press();
  // The same address reported as a navigation adds nothing, because the upload is already under
  // way.
  await act(async () => mockPage!.onNavigationChange!({ url } as never));
  expect(steps).toEqual(['token', 'profile', 'status', 'gone', 'RefinitivIdUpload']);
});

it('goes on when the form ends while the house is asked about the upload', async () => {
  let answer!: (status: never) => void;
  // Keeps the first question open until the test calls answer; later calls use the usual mock
  // again.
  jest
    .mocked(UserStore.updateUserStatus)
    .mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await act(async () => void mockPage!.shouldLoad!('https://house.example/how-to-upload-id'));
  // Throws if the indicator is missing, so this line is itself the check that the page shows it is
  // waiting.
  screen.getByTestId('webview-loading-indicator-id');
  await exit();
  await act(async () => answer(success(basic) as never));
  // The late answer must not open the upload: by then the exit has been reached, and the list
  // still ends in "next".
  expect(steps.slice(-3)).toEqual(['status', 'gone', 'next']);
});

it('fetches a page that never came when the connection is back, and leaves a filled one alone', async () => {
  const reload = jest.fn();
  // The mocked frame never fills its ref, so the test puts a handle there for the component to
  // call.
  (mockPage!.ref as { current: unknown }).current = { reload };
  const connect = async (isOnline: boolean) => {
    store.dispatch(checkInternetConnection(isOnline));
    // Waiting for the notice to appear or go makes sure that the component has rendered the new
    // state before the connection changes again.
    await waitFor(() =>
      expect(screen.queryAllByText(/check your connection/)).toHaveLength(isOnline ? 0 : 1),
    );
  };
  await connect(false);
  await connect(true);
  expect(reload).toHaveBeenCalledTimes(1);
  // No code means that the page loaded without an error; from here on a returning connection must
  // not reload it, and the count stays at 1.
  act(() => mockPage!.onLoadEnd!({ url: '' }));
  await connect(false);
  await connect(true);
  expect(reload).toHaveBeenCalledTimes(1);
});
