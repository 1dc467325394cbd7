import { act, renderHook, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { from, integer, mutation, object, optional, query, text } from '@/api/codec';
import * as errorService from '@/core/errors/errorService';
import { success } from '@/core/result';
import * as AppEnvironment from '@/core/settings/environment';
import * as authService from './authService';
import { signedOut, tokenRefreshed } from './events';
import {
  clientApiContext,
  createGraphqlClient,
  runOperation,
  updateCached,
  useOperation,
} from './graphqlClient';
import { startNextSession } from './sessionCounter';

type Sent = { address: string; headers: Record<string, string>; operation: string };
type Answer = { status?: number; data?: object | null; errors?: { message: string }[] };

let sent: Sent[] = [];
let answer: (request: Sent) => Answer | Promise<Answer>;

async function server(address: string, init: RequestInit): Promise<Response> {
  const { operationName } = JSON.parse(String(init.body)) as { operationName: string };
  const request = {
    address,
    headers: init.headers as Record<string, string>,
    operation: operationName,
  };
  sent.push(request);
  const { status = 200, ...body } = await answer(request);
  return {
    ok: status === 200,
    status,
    headers: new Headers({ 'content-type': 'application/json', 'uber-trace-id': 'trace-1' }),
    text: async () => JSON.stringify(body),
  } as Response;
}

const tokens = (accessToken: string) => ({
  accessToken,
  idToken: 'id',
  tokenType: 'Bearer',
  expirationDate: new Date(Date.now() + 60_000),
});

const report = jest.spyOn(errorService, 'captureException').mockImplementation(() => {});
const Name = query('Name', {}, { me: object({ userId: text, name: text }) });
const Age = query('Age', {}, { me: object({ userId: text, age: integer }) });
const Rename = mutation('Rename', { to: 'String!' }, { rename: from('rename(to: $to)', text) });
const ann = { me: { __typename: 'User', userId: '1', name: 'Ann' } };

beforeEach(async () => {
  global.fetch = server as typeof fetch;
  sent = [];
  answer = () => ({ data: ann });
  report.mockClear();
  await createGraphqlClient();
  authService.reactiveAuthState.set('unauthenticated');
  authService.reactiveTokenInfo.set(undefined);
});

it('sends an operation to the endpoint that its context names, with the client’s token', async () => {
  await runOperation(Name, {}, { fetchPolicy: 'no-cache' });
  authService.reactiveAuthState.set('authenticated');
  authService.reactiveTokenInfo.set(tokens('access'));
  await runOperation(Name, {}, { context: clientApiContext, fetchPolicy: 'no-cache' });
  const context = { uri: 'https://elsewhere.example/graphql', headers: { 'x-own': 'kept' } };
  await runOperation(Name, {}, { context, fetchPolicy: 'no-cache' });

  expect(sent.map(({ address }) => address)).toEqual([
    AppEnvironment.getPelquinURL(),
    AppEnvironment.getClientApiURL(),
    'https://elsewhere.example/graphql',
  ]);
  expect(sent.map(({ headers }) => headers.authorization)).toEqual([
    undefined,
    'Bearer access',
    'Bearer access',
  ]);
  expect(sent[2]!.headers['x-own']).toBe('kept');
});

it('words failures in one way, reports them with their trace, and gives no half records', async () => {
  answer = () => ({ data: { me: null }, errors: [{ message: 'Lot hidden' }, { message: 'B' }] });
  const refused = await runOperation(Name, {}, { context: clientApiContext });
  expect(refused).toMatchObject({
    ok: false,
    error: { message: 'GraphQL error: Lot hidden\nGraphQL error: B' },
  });
  expect(report).toHaveBeenCalledTimes(1);
  expect(report.mock.calls[0]![1]).toMatchObject({
    extra: { 'error message': 'GraphQL Error' },
    contexts: { 'Request Tracing': { traceId: 'trace-1' } },
  });

  answer = () => Promise.reject(new TypeError('Load failed'));
  const lost = await runOperation(Rename, { to: 'Bea' });
  expect(lost).toMatchObject({ ok: false, error: { message: 'Network request failed' } });
  expect(report.mock.calls[1]![1]).toMatchObject({
    extra: { 'error message': 'GraphQL Network Error' },
    contexts: { 'Request Tracing': { traceId: null } },
  });

  answer = () => ({ data: { me: { __typename: 'User', userId: 1, name: 'Ann' } } });
  expect(await runOperation(Name, {})).toMatchObject({ ok: false });
});

it('reports an outage once, however often it is met', async () => {
  const ask = (operation = Name) => runOperation(operation, {}, { fetchPolicy: 'no-cache' });
  const reports = async (asked: Promise<unknown>[]) => {
    report.mockClear();
    await Promise.all(asked);
    return report.mock.calls.length;
  };
  await ask();
  answer = () => Promise.reject(new TypeError('Load failed'));
  expect(await reports([ask(), ask(Age as never), ask()])).toBe(1);
  answer = ({ operation }) => (operation === 'Name' ? { data: ann } : { status: 502 });
  expect(await reports([ask(), ask(Age as never)])).toBe(1);
  // Others are answered, but this one still isn't.
  expect(await reports([ask(), ask(Age as never)])).toBe(0);
  answer = async ({ operation }) => {
    if (operation === 'Name') throw new TypeError('Load failed');
    return { data: ann };
  };
  expect(await reports([ask()])).toBe(1);
  await ask(Age as never);
  expect(await reports([ask()])).toBe(0);
  answer = () => ({ errors: [{ message: 'Out of order' }] });
  expect(await reports([ask(), ask()])).toBe(1);
  answer = () => ({ errors: [{ message: 'Still closed' }] });
  expect(await reports([ask(), ask()])).toBe(1);
});

it('uses what could be read, reports the errors, and asks again for the rest', async () => {
  const Both = query('Both', {}, { me: object({ userId: text, name: optional(text) }) });
  const errors = [{ message: 'The name is missing', path: ['me', 'name'] }];
  answer = () => ({ data: { me: { ...ann.me, name: null } }, errors });
  expect(await runOperation(Both, {})).toMatchObject({ ok: true, value: { me: { userId: '1' } } });
  expect(report).toHaveBeenCalledTimes(1);
  expect((await runOperation(Both, {}, { errorPolicy: 'none' })).ok).toBe(false);
  const fillGaps = (data: unknown, gaps: object) => ({ me: { ...ann.me, name: gaps.toString() } });
  expect(await runOperation(Both, {}, { fillGaps })).toMatchObject({
    value: { me: { name: 'me,name' } },
  });
  const followed = renderHook(() => useOperation(Both, {}, { errorPolicy: 'all' })).result;
  await waitFor(() => expect(followed.current).toMatchObject({ data: { me: { userId: '1' } } }));
  answer = () => ({ data: ann });
  expect(await runOperation(Both, {})).toMatchObject({ value: { me: { name: 'Ann' } } });
  // Of an order the result says more than what failed beside it.
  answer = () => ({ data: { rename: 'Ben' }, errors: [{ message: 'Out of order' }] });
  expect(await runOperation(Rename, { to: 'Ben' })).toEqual(success({ rename: 'Ben' }));
});

it('asks once more when a line breaks, but orders nothing twice', async () => {
  const breakOnce = () => {
    answer = () => {
      answer = () => ({ data: { ...ann, rename: 'Ben' } });
      return Promise.reject(new TypeError('The network connection was lost'));
    };
  };
  breakOnce();
  expect((await runOperation(Name, {}, { fetchPolicy: 'no-cache' })).ok).toBe(true);
  authService.reactiveAuthState.set('authenticated');
  authService.reactiveTokenInfo.set(tokens('access'));
  breakOnce();
  expect((await runOperation(Rename, { to: 'Ben' })).ok).toBe(false);
  expect(sent.map(({ operation }) => operation)).toEqual(['Name', 'Name', 'Rename']);
});

it('gives up an answer that never comes', async () => {
  jest.useFakeTimers();
  answer = () => new Promise(() => {});
  const asked = runOperation(Name, {});
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  expect(await asked).toMatchObject({ ok: false, error: { message: 'Network request failed' } });
});

it('renews a token that a server refuses, once for all requests', async () => {
  authService.reactiveAuthState.set('authenticated');
  authService.reactiveTokenInfo.set(tokens('old'));
  const refresh = jest.fn();
  jest.spyOn(authService, 'replaceToken').mockImplementation(async () => {
    refresh();
    authService.reactiveTokenInfo.set(tokens('new'));
    return tokens('new');
  });
  answer = ({ headers }) =>
    headers.authorization === 'Bearer old' ? { status: 401 } : { data: ann };
  expect((await runOperation(Name, {})).ok).toBe(true);
  expect(sent.map(({ headers }) => headers.authorization)).toEqual(['Bearer old', 'Bearer new']);
  expect(refresh).toHaveBeenCalledTimes(1);
});

it('keeps what several queries know of one object, until the client leaves', async () => {
  await runOperation(Name, {});
  answer = () => ({ data: { me: { __typename: 'User', userId: '1', age: 50 } } });
  await runOperation(Age, {});
  expect(await runOperation(Name, {})).toMatchObject({ value: { me: { name: 'Ann' } } });
  expect(sent).toHaveLength(2);
  await signedOut.emit();
  answer = () => ({ data: ann });
  await runOperation(Name, {});
  expect(sent).toHaveLength(3);
});

it('asks again for the client of now when another one has left meanwhile', async () => {
  answer = async () => {
    startNextSession();
    void signedOut.emit();
    answer = () => ({ data: { me: { ...ann.me, name: 'Bea' } } });
    return { data: ann };
  };
  expect(await runOperation(Name, {})).toMatchObject({ value: { me: { name: 'Bea' } } });
});

it('asks anew when the cache is passed by, since an answer under way may be older', async () => {
  const options = { fetchPolicy: 'no-cache' } as const;
  await Promise.all([runOperation(Name, {}, options), runOperation(Name, {}, options)]);
  expect(sent).toHaveLength(2);
});

it('sends what a client orders in that client’s name or not at all', async () => {
  answer = () => ({ data: { rename: 'Bea' } });
  const token = jest.spyOn(authService, 'getToken').mockImplementation(async () => {
    startNextSession();
    return tokens('next client');
  });
  expect((await runOperation(Rename, { to: 'Bea' })).ok).toBe(false);

  const owed = jest.spyOn(authService, 'isRefreshPending').mockReturnValue(true);
  token.mockResolvedValue(undefined);
  expect((await runOperation(Rename, { to: 'Bea' })).ok).toBe(false);
  // The order itself has the token renewed, and needn't wait for the next try.
  const renew = jest.spyOn(authService, 'renewQuietly').mockResolvedValue(tokens('renewed'));
  expect((await runOperation(Rename, { to: 'Bea' })).ok).toBe(true);
  expect(sent.splice(0)[0]?.headers.authorization).toBe('Bearer renewed');
  renew.mockRestore();
  owed.mockRestore();

  // The last words of a client who has left are still their own.
  const options = { context: { timeLimit: 10 } };
  const farewell = { context: { accessToken: 'last' } };
  expect((await runOperation(Rename, { to: 'Bea' }, farewell)).ok).toBe(true);
  expect(sent.splice(0)[0]?.headers.authorization).toBe('Bearer last');

  // Given up while it waits for the token, it isn't sent when the token comes.
  token.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 50));
    return tokens('late');
  });
  expect((await runOperation(Rename, { to: 'Bea' }, options)).ok).toBe(false);
  await token.mock.results.at(-1)!.value;
  await new Promise((resolve) => setTimeout(resolve));
  expect(sent).toEqual([]);
  token.mockRestore();
  expect((await runOperation(Rename, { to: 'Bea' }, options)).ok).toBe(true);
});

it('asks nothing about a client who has no token at the moment, and keeps what is shown', async () => {
  const followed = renderHook(() => useOperation(Name, {}, { fetchPolicy: 'no-cache' })).result;
  await waitFor(() => expect(followed.current.state).toBe('ready'));
  answer = () => ({ data: { me: null } });
  const owed = jest.spyOn(authService, 'isRefreshPending').mockReturnValue(true);
  expect(await act(() => followed.current.reload())).toBe(false);
  expect(followed.current).toMatchObject({ data: { me: { name: 'Ann' } } });
  expect(sent).toHaveLength(1);
  owed.mockRestore();
});

it('forgets what a visitor was told once the client’s tokens are back', async () => {
  await runOperation(Name, {});
  answer = () => ({ data: { me: { ...ann.me, age: 1 } } });
  await runOperation(Age, {});
  const { result } = renderHook(() => useOperation(Name, {}));
  answer = ({ headers }) => ({ data: { me: { ...ann.me, name: headers.authorization, age: 2 } } });
  authService.reactiveAuthState.set('authenticated');
  authService.reactiveTokenInfo.set(tokens('access'));
  await act(async () => {
    const underWay = runOperation(Name, {}, { fetchPolicy: 'network-only' });
    tokenRefreshed.emit({ wasVisitor: true });
    expect((await underWay).ok).toBe(true);
  });
  await waitFor(() =>
    expect(result.current).toMatchObject({ data: { me: { name: 'Bearer access' } } }),
  );
  // So is what was asked by pages that are closed by now.
  expect(await runOperation(Age, {})).toMatchObject({ value: { me: { age: 2 } } });
  // The next tokens change nothing.
  const asked = sent.length;
  tokenRefreshed.emit({ wasVisitor: false });
  await act(async () => {});
  expect(sent).toHaveLength(asked);
});

it('takes it for no failure when a page is left that a change of clients renews', async () => {
  const { result, unmount } = renderHook(() => useOperation(Name, {}));
  await waitFor(() => expect(result.current.state).toBe('ready'));
  answer = () => new Promise(() => {});
  const renewed = signedOut.emit();
  await waitFor(() => expect(sent).toHaveLength(2));
  unmount();
  await renewed;
  expect(report).not.toHaveBeenCalled();
});

it('goes on asking where a page wants that, and shows nothing of it before there is an answer', async () => {
  jest.useFakeTimers();
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const late = () => new Promise((resolve) => setTimeout(resolve, 1000));
  answer = () => late().then(() => Promise.reject(new TypeError('Load failed')));
  const seen: string[] = [];
  const { result } = renderHook(() => {
    const followed = useOperation(Name, {}, { autoRetry: true });
    seen.push(followed.isLoading ? 'loading' : followed.state);
    return followed;
  });
  await wait(3000);
  expect(seen.splice(0).at(-1)).toBe('failed');
  const { length } = sent;
  await wait(25_000);
  expect(sent.length).toBeGreaterThan(length + 1);
  // Some refusals stand: by and by it asks less often.
  const asked: number[] = [];
  for (let minute = 0; minute < 3; minute += 1) {
    const { length: before } = sent;
    for (let step = 0; step < 20; step += 1) await wait(3000);
    asked.push(sent.length - before);
  }
  expect(asked[2]! * 2).toBeLessThan(asked[0]!);
  expect([...new Set(seen)]).toEqual(['failed']);
  // Whoever asks for another try sees that it is under way.
  answer = () => late().then(() => ({ data: ann }));
  act(() => void result.current.reload());
  await wait(500);
  expect(result.current.state).toBe('loading');
  await wait(1000);
  expect(result.current).toMatchObject({ data: { me: { name: 'Ann' } } });
  jest.useRealTimers();
});

it('asks anew for another try, and on the client’s return, whatever an older one still waits for', async () => {
  jest.useFakeTimers();
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  answer = () => Promise.reject(new TypeError('Load failed'));
  const { result } = renderHook(() => useOperation(Name, {}, { autoRetry: true }));
  await wait(1000);
  expect(result.current.state).toBe('failed');
  // Nobody sees the next try, and on a line that is dead by then it gets no answer.
  answer = () => new Promise(() => {});
  const { length } = sent;
  await wait(12_000);
  expect(sent).toHaveLength(length + 1);
  answer = () => ({ data: ann });
  act(() => void result.current.reload());
  await wait(100);
  expect(result.current).toMatchObject({ data: { me: { name: 'Ann' } } });
  await wait(60_000);
  expect(result.current).toMatchObject({ data: { me: { name: 'Ann' } } });

  answer = () => new Promise(() => {});
  const asked = [Name, Rename].map((operation) =>
    runOperation(operation as typeof Name, { to: 'Bea' }, { fetchPolicy: 'no-cache' }),
  );
  await wait(2000);
  answer = () => ({ data: ann });
  sent = [];
  for (const [, hear] of jest.mocked(AppState.addEventListener).mock.calls) hear('active');
  await wait(0);
  expect(await asked[0]).toMatchObject({ value: { me: { name: 'Ann' } } });
  // Nobody can tell whether an order has arrived.
  expect(sent.map(({ operation }) => operation)).toEqual(['Name']);
  jest.useRealTimers();
});

it('follows a query through loading, failure and another try', async () => {
  // An answer that is none must not pass for one that is still awaited.
  answer = () => ({ data: null });
  const { result } = renderHook(() => useOperation(Name, {}));
  expect(result.current.state).toBe('loading');
  await waitFor(() => expect(result.current.state).toBe('failed'));
  answer = () => ({ errors: [{ message: 'No' }] });
  expect(await act(() => result.current.reload())).toBe(false);
  expect(result.current.state).toBe('failed');
  answer = () => ({ data: ann });
  await act(() => result.current.reload());
  expect(result.current).toMatchObject({ data: { me: { name: 'Ann' } } });
  // What is shown stays when it cannot be renewed.
  answer = () => Promise.reject(new TypeError('Load failed'));
  await act(() => result.current.reload());
  expect(result.current).toMatchObject({ data: { me: { name: 'Ann' } } });
  answer = () => ({ data: null });
  expect(await act(() => result.current.reload())).toBe(false);
  expect(result.current).toMatchObject({ data: { me: { name: 'Ann' } } });
  act(() => updateCached(Name, {}, ({ me }) => ({ me: { ...me, name: 'Bea' } })));
  await waitFor(() => expect(result.current).toMatchObject({ data: { me: { name: 'Bea' } } }));
});
