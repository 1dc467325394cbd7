import { act, renderHook } from '@testing-library/react-native';
import type { Page } from '@/core/pagedList';
import { failure, success, type Result } from '@/core/result';
import * as appState from '@/platform/appState';
import * as authService from './authService';
import { signedOut } from './events';
import { usePersonalPages, type PageRequest } from './personalPages';

type Question = { cursor?: string; answer: (page: Result<Page<string>>) => Promise<void> };
let questions: Question[] = [];

const read = ({ cursor }: Pick<PageRequest, 'cursor'>) =>
  new Promise<Result<Page<string>>>((resolve) =>
    questions.push({ cursor, answer: (page) => act(async () => resolve(page)) }),
  );

const setToken = (accessToken: string | undefined) =>
  act(async () => {
    authService.reactiveAuthState.set(accessToken ? 'authenticated' : 'unauthenticated');
    const expirationDate = new Date(Date.now() + 60_000);
    authService.reactiveTokenInfo.set(
      accessToken ? { accessToken, idToken: '', tokenType: 'Bearer', expirationDate } : undefined,
    );
  });

const open = () => renderHook(() => usePersonalPages(read, (id) => id)).result;

beforeEach(async () => {
  questions = [];
  await setToken(undefined);
});

it('asks once for each page, and nothing for visitors', async () => {
  const pages = open();
  expect(pages.current.isVisitor).toBe(true);
  expect(questions).toEqual([]);
  await setToken('ann');
  await questions[0]!.answer(success({ items: ['a', 'b'], next: 'b' }));
  await act(async () => {
    void pages.current.loadNext();
    void pages.current.loadNext();
  });
  expect(questions.map(({ cursor }) => cursor)).toEqual([undefined, 'b']);
  await questions[1]!.answer(success({ items: ['c'] }));
  expect(pages.current).toMatchObject({ items: ['a', 'b', 'c'], isKnown: true });
});

it('holds nothing of one client for the next, late answers included', async () => {
  const pages = open();
  await setToken('ann');
  await questions[0]!.answer(success({ items: ['a'], next: 'a' }));
  await act(async () => void pages.current.loadNext());
  await act(async () => void signedOut.emit());
  await setToken('bea');
  await questions[1]!.answer(success({ items: ['late'] }));
  expect(pages.current).toMatchObject({ items: [], isKnown: false });
  expect(questions.at(-1)!.cursor).toBeUndefined();
  await questions.at(-1)!.answer(success({ items: ['z'] }));
  expect(pages.current.items).toEqual(['z']);
});

it('asks for the failed page again, by itself with the next token', async () => {
  const pages = open();
  await setToken('ann');
  await questions[0]!.answer(failure(new Error('No connection')));
  expect(pages.current).toMatchObject({ isKnown: false, failed: { page: 'first' } });
  expect(questions).toHaveLength(1);
  await setToken('ann again');
  await questions[1]!.answer(success({ items: ['a'], next: 'a' }));
  await act(async () => void pages.current.loadNext());
  await questions[2]!.answer(failure(new Error('No connection')));
  await act(async () => void pages.current.retry());
  expect(questions[3]!.cursor).toBe('a');
  await questions[3]!.answer(success({ items: ['b'] }));
  expect(pages.current.items).toEqual(['a', 'b']);
});

it('goes on asking for what has failed, and says so until there is an answer', async () => {
  const pages = open();
  await setToken('ann');
  jest.useFakeTimers();
  const wait = () => act(() => jest.advanceTimersByTimeAsync(12_000));
  const lost = failure(new Error('No connection'));
  await questions[0]!.answer(lost);
  for (const asked of [2, 3]) {
    await wait();
    expect(questions).toHaveLength(asked);
    expect(pages.current).toMatchObject({ failed: { page: 'first' }, asking: undefined });
    if (asked === 2) await questions[1]!.answer(lost);
  }
  await questions[2]!.answer(success({ items: ['a'], next: 'a' }));
  expect(pages.current).toMatchObject({ items: ['a'], failed: undefined });

  await act(async () => void pages.current.loadNext());
  await questions[3]!.answer(lost);
  await wait();
  // Whoever asks for another try meanwhile sees that it is under way.
  await act(async () => void pages.current.retry());
  expect(pages.current).toMatchObject({ failed: undefined, asking: 'next' });
  expect(questions.slice(4).map(({ cursor }) => cursor)).toEqual(['a', 'a']);
  await questions[5]!.answer(success({ items: ['b'] }));
  expect(pages.current.items).toEqual(['a', 'b']);
  jest.useRealTimers();
});

it('renews as many items as the client looks at, and then goes on if they came to the end', async () => {
  const lengths: (number | undefined)[] = [];
  const pages = renderHook(() =>
    usePersonalPages(
      (request) => {
        lengths.push(request.atLeast);
        return read(request);
      },
      (id) => id,
    ),
  ).result;
  await setToken('ann');
  await questions[0]!.answer(success({ items: ['a', 'b'], next: 'b' }));
  await act(async () => void pages.current.renew());
  expect(pages.current.items).toEqual(['a', 'b']);
  expect(lengths).toEqual([undefined, 2]);

  await act(async () => void pages.current.loadNext());
  expect(questions).toHaveLength(2);
  await questions[1]!.answer(success({ items: ['a', 'b'], next: 'b' }));
  expect(questions[2]!.cursor).toBe('b');

  // So it is after a failure: who reads on meanwhile keeps their place.
  await act(async () => void pages.current.refresh());
  await questions[3]!.answer(failure(new Error('No connection')));
  await act(async () => void pages.current.retry());
  expect(lengths.slice(-2)).toEqual([undefined, 2]);
});

it('vouches for what it has read for 20 seconds, of which a sleep takes its part', async () => {
  let comeBack = () => {};
  const listened = jest.spyOn(appState, 'onAppStateChange').mockImplementation((listener) => {
    const others = comeBack;
    comeBack = () => [others, () => listener('active')].forEach((tell) => tell());
    return () => {};
  });
  jest.useFakeTimers();
  const pages = open();
  await setToken('ann');
  const arrive = () => questions.at(-1)!.answer(success({ items: ['a'], next: 'a' }));
  const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  await arrive();
  await wait(19);
  expect(pages.current.isStale).toBeFalsy();
  // Another page says nothing of this one.
  await act(async () => void pages.current.loadNext());
  await questions.at(-1)!.answer(success({ items: ['b'] }));
  await wait(1);
  expect(pages.current).toMatchObject({ items: ['a', 'b'], isStale: true });

  await act(async () => void pages.current.freshen());
  expect(pages.current.isStale).toBe(true);
  await arrive();
  expect(pages.current.isStale).toBeFalsy();
  jest.setSystemTime(Date.now() + 60_000);
  await act(async () => comeBack());
  expect(pages.current.isStale).toBe(true);
  // Nor does it take from that time how long the token is renewed.
  jest
    .spyOn(authService, 'getToken')
    .mockReturnValueOnce(new Promise((resolve) => setTimeout(() => resolve(undefined), 15_000)));
  await act(async () => void pages.current.freshen());
  await wait(15);
  await arrive();
  await wait(10);
  expect(pages.current.isStale).toBeFalsy();
  jest.useRealTimers();
  listened.mockRestore();
});

it('leaves to its own tries what has failed', async () => {
  const pages = open();
  await setToken('ann');
  await questions[0]!.answer(success({ items: ['a'] }));
  await act(async () => void pages.current.freshen());
  await questions[1]!.answer(failure(new Error('No connection')));
  await act(async () => void pages.current.freshen());
  expect(questions).toHaveLength(2);
});
