import { act, renderHook, waitFor } from '@testing-library/react-native';
import { object, query, text } from '@/api/codec';
import { reactiveAuthState, reactiveTokenInfo, startRefreshPromise } from './authService';
import { signedOut } from './events';
import { createGraphqlClient } from './graphqlClient';
import { usePersonalOperation } from './personalOperation';
import { startNextSession } from './sessionCounter';

jest.mock('./refreshTokenStore', () => ({
  ...jest.requireActual<object>('./refreshTokenStore'),
  readRefreshToken: async () => 'stored',
}));

const Name = query('Name', {}, { me: object({ userId: text, name: text }) });

let asked: string[] = [];
let isDown = false;

const setToken = (accessToken: string | undefined) => {
  reactiveAuthState.set(accessToken ? 'authenticated' : 'unauthenticated');
  const expirationDate = new Date(Date.now() + 60_000);
  reactiveTokenInfo.set(
    accessToken ? { accessToken, idToken: '', tokenType: 'Bearer', expirationDate } : undefined,
  );
};

beforeEach(async () => {
  asked = [];
  isDown = false;
  global.fetch = (async (_: string, { headers }: { headers: { authorization: string } }) => {
    const name = headers.authorization;
    asked.push(name);
    await new Promise((resolve) => setTimeout(resolve, 20));
    return {
      ok: !isDown,
      status: isDown ? 502 : 200,
      headers: new Headers({ 'content-type': 'application/json' }),
      text: async () =>
        JSON.stringify({ data: { me: { __typename: 'User', userId: name, name } } }),
    };
  }) as unknown as typeof fetch;
  await createGraphqlClient();
  setToken(undefined);
});

it('asks for a signed-in client only, and shows nothing of one client to the next', async () => {
  const { result } = renderHook(() => usePersonalOperation(Name, {}));
  expect(result.current.state).toBe('visitor');
  await act(async () => setToken('ann'));
  await waitFor(() =>
    expect(result.current).toMatchObject({ data: { me: { name: 'Bearer ann' } } }),
  );
  await act(async () => {
    startNextSession();
    void signedOut.emit();
    await Promise.resolve();
    setToken('bea');
  });
  expect(JSON.stringify(result.current)).not.toContain('ann');
  await waitFor(() =>
    expect(result.current).toMatchObject({ data: { me: { name: 'Bearer bea' } } }),
  );
  await act(async () => {
    setToken(undefined);
    startNextSession();
    void signedOut.emit();
  });
  expect(result.current.state).toBe('visitor');
  expect(asked).not.toContain(undefined);
});

it('asks once more for each new token after a failure', async () => {
  isDown = true;
  setToken('first');
  const { result } = renderHook(() => usePersonalOperation(Name, {}));
  await waitFor(() => expect(asked).toHaveLength(2));
  await waitFor(() => expect(result.current).toMatchObject({ state: 'failed', isLoading: false }));
  await act(async () => setToken('second'));
  await waitFor(() => expect(asked).toHaveLength(3));
  await waitFor(() => expect(result.current).toMatchObject({ state: 'failed', isLoading: false }));
  expect(asked).toHaveLength(3);
  isDown = false;
  await act(async () => setToken('third'));
  await waitFor(() => expect(result.current.state).toBe('ready'));
});

it('stands still while the token is tried to be renewed again and again', async () => {
  jest.useFakeTimers();
  const provider = jest.fn(async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    return { ok: false, status: 500, json: async () => ({}) };
  });
  global.fetch = provider as unknown as typeof fetch;
  const shown: string[] = [];
  renderHook(() => {
    const { state } = usePersonalOperation(Name, {});
    if (state !== shown.at(-1)) shown.push(state);
  });
  await act(async () => {
    void startRefreshPromise();
    await jest.advanceTimersByTimeAsync(1);
  });
  for (let second = 0; second < 30; second += 1) {
    await act(() => jest.advanceTimersByTimeAsync(1000));
  }
  jest.useRealTimers();
  expect(provider.mock.calls.length).toBeGreaterThan(3);
  expect(shown).toEqual(['visitor', 'loading', 'failed']);
});
