import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import * as AppEnvironment from '@/core/settings/environment';
import { StringConstants } from '@/localisation/stringConstants';
import * as AppNavigation from '@/navigation/commands';
import type { WebPageFrameProps } from '@/platform/WebPageFrame';
import * as authService from '@/session/authService';
import { loginFailed } from '@/session/events';
import { checkInternetConnection } from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';
import type { ArgumentsOf } from '@/navigation/screenArguments';
import * as UserContext from '@/session/user/userContext';
import { LoginScreen } from './LoginScreen';

let mockPage: WebPageFrameProps | undefined;
jest.mock('@/platform/WebPageFrame', () => {
  const { View } = jest.requireActual('react-native');
  const WebPageFrame = (props: WebPageFrameProps) => {
    mockPage = props;
    return <View testID="page" />;
  };
  return { WebPageFrame };
});
const mockOpened = jest.fn();
jest.mock('@/platform/links', () => ({
  ...jest.requireActual<object>('@/platform/links'),
  openAddress: async (url: string) => mockOpened(url),
}));
jest.mock('@/navigation/commands');
jest.spyOn(authService, 'getLoginUrl').mockImplementation(async () => {
  logins += 1;
  return `${AppEnvironment.getAuth0DomainUrl()}/authorize?login=${logins}`;
});

let logins = 0;
let steps: string[] = [];
const step = (name: string) => () => void steps.push(name);

const open = async (more: ArgumentsOf<'Login'> = {}) => {
  render(
    <UserContext.Provider>
      <LoginScreen
        componentId="Component1"
        componentName="Login"
        nextStep={step('next')}
        modalClosed={step('closed')}
        {...more}
      />
    </UserContext.Provider>,
  );
  await act(async () => {});
};

type Status = NonNullable<UserContext.UserContextValue['user']['status']>;
const signIn = (status?: Status) =>
  act(async () => {
    authService.reactiveTokenInfo.set({
      accessToken: 'access',
      idToken: '',
      tokenType: 'Bearer',
      expirationDate: new Date(Date.now() + 60_000),
    });
    UserContext.UserStore.update({ ...UserContext.initialUser, status });
  });

beforeEach(() => {
  [logins, steps, mockPage] = [0, [], undefined];
  mockOpened.mockClear();
  jest.mocked(AppNavigation.dismissModal).mockImplementation(async () => void steps.push('gone'));
  jest.mocked(AppNavigation.isStillAt).mockReturnValue(true);
  authService.reactiveAuthState.set('unauthenticated');
  authService.reactiveTokenInfo.set(undefined);
  store.dispatch(checkInternetConnection(true));
});

it('hands the code on once, says when it came to nothing and offers a fresh page', async () => {
  await open();
  const isLoading = () => screen.queryByLabelText(StringConstants.loading()) !== null;
  expect(isLoading()).toBe(false);
  // Another login, over this one or beneath it, has failed.
  act(() => void loginFailed.emit());
  expect(screen.queryByText(StringConstants.unknownError())).toBeNull();
  const redirect = 'quorlens://login?code=1';
  const state = { title: '', loading: true, canGoBack: false, canGoForward: false };
  act(() => {
    expect(mockPage?.shouldLoad?.(redirect)).toBe(false);
    mockPage?.onNavigationChange?.({ ...state, url: redirect });
  });
  expect(mockOpened.mock.calls).toEqual([[redirect]]);
  expect(isLoading()).toBe(true);
  // A link has covered the page since.
  jest.mocked(AppNavigation.isStillAt).mockReturnValue(false);
  act(() => void loginFailed.emit());
  expect(isLoading()).toBe(false);
  expect(screen.getByText(StringConstants.unknownError())).toBeOnTheScreen();
  const retry = () => act(async () => fireEvent.press(screen.getByText(StringConstants.retry())));
  await retry();
  expect(mockPage?.source.uri).toContain('login=2');
  const refusedConnection = { url: '', code: -6, description: '' };
  act(() => mockPage?.onError?.(refusedConnection));
  await retry();
  expect(mockPage?.source.uri).toContain('login=3');
});

it('after a plain login takes the next step and closes, whatever the client may do', async () => {
  await open();
  await signIn({ __typename: 'BasicUserStatus', partyId: '1' });
  expect(steps).toEqual(['next', 'gone']);
  expect(AppNavigation.resetStackRoot).not.toHaveBeenCalled();
});

it.each([false, true])(
  'leads nobody on who has signed in at another login, but closes (to bid: %s)',
  async (completeRegistration) => {
    await open({ completeRegistration });
    jest.mocked(AppNavigation.isStillAt).mockReturnValue(false);
    await signIn({ __typename: 'TransactionalUserStatus', partyId: '1', activeAccounts: [] });
    expect(steps).toEqual(['gone']);
    screen.unmount();
    expect(steps).toEqual(['gone', 'closed']);
  },
);

it('lets a client who wants to bid go on once it is known that they may', async () => {
  await open({ completeRegistration: true });
  await signIn();
  expect(steps).toEqual([]);
  act(() => UserContext.hasLoadFailed.set(true));
  expect(screen.getByText(StringConstants.retry())).toBeOnTheScreen();
  await signIn({ __typename: 'TransactionalUserStatus', partyId: '1', activeAccounts: [] });
  expect(steps).toEqual(['next', 'gone']);
});

it('leads a client who may not bid yet on to the registration', async () => {
  await open({ completeRegistration: true, origin: 'place-bid' });
  await signIn({ __typename: 'BasicUserStatus', partyId: '1' });
  expect(steps).toEqual([]);
  expect(AppNavigation.resetStackRoot).toHaveBeenCalledWith(
    'TransactionalRegistration',
    'Component1',
    expect.objectContaining({ origin: 'place-bid' }),
    false,
  );
});

it('opens a page outside the login in a screen of its own, one at a time', async () => {
  await open();
  const leave = () => act(() => expect(mockPage?.shouldLoad?.('https://a.example/')).toBe(false));
  leave();
  leave();
  const pushes = jest.mocked(AppNavigation.navigateToScreen).mock.calls;
  expect(pushes).toHaveLength(1);
  (pushes[0]![2] as { onBack: () => void }).onBack();
  leave();
  expect(pushes).toHaveLength(2);
  const consent = AppEnvironment.getTransactionalConsentUrl();
  await act(async () => void mockPage?.shouldLoad?.(`${consent}?a=1`));
  expect(mockPage?.source.uri).toBe(`${consent}?a=1&hideHeader`);
  expect(mockPage?.shouldLoad?.(`${consent}?a=1&hideHeader`)).toBe(true);
});

it('without a connection shows no page but says so, and shows it once there is one', async () => {
  const message = StringConstants.pleaseCheckYourConnectionAndTryAgainLater();
  const isCovered = () => screen.queryByText(message) !== null;
  const connect = async (isConnected: boolean) => {
    store.dispatch(checkInternetConnection(isConnected));
    await waitFor(() => expect(isCovered()).toBe(!isConnected));
  };
  store.dispatch(checkInternetConnection(false));
  await open();
  expect(mockPage).toBeUndefined();
  expect(isCovered()).toBe(true);

  await connect(true);
  act(() => mockPage?.onMessage?.('{"statusCode":-1001}'));
  expect(isCovered()).toBe(true);
  store.dispatch(checkInternetConnection(false));
  await waitFor(() => expect(screen.queryByTestId('page')).toBeNull());
  await connect(true);
});
