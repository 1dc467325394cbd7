import { act, renderHook } from '@testing-library/react-native';
import { logException, Section } from '@/core/errors/errorReporting';
import { failure, success, type Result } from '@/core/result';
import { onResume } from '@/core/onResume';
import { getStreamStore } from '@/session/activityFeed';
import { reactiveAuthState, reactiveTokenInfo } from '@/session/authService';
import { signedOut } from '@/session/events';
import { store } from '@/session/globalStore/globalStore';
import { runOperation } from '@/session/graphqlClient';
import { startNextSession } from '@/session/sessionCounter';
import { refreshFollows, setFollowing, useFollowedTopics } from './follows';

jest.mock('@/session/graphqlClient', () => ({ runOperation: jest.fn(), clientApiContext: {} }));
jest.mock('@/core/onResume', () => ({ onResume: jest.fn(() => () => {}) }));
const comeBack = jest.mocked(onResume).mock.lastCall![0];
jest.mock('@/core/errors/errorReporting', () => ({
  ...jest.requireActual<object>('@/core/errors/errorReporting'),
  logException: jest.fn(),
}));

type Asked = {
  name: string;
  variables: { id?: string; followableType?: string };
  answer: (result: Result<unknown>) => Promise<void>;
};
let asked: Asked[] = [];

const silver = { type: 'Department', id: 'silver' };
const clocks = { type: 'object_type', id: 'clocks' };
const lost = failure(new Error('Network request failed'));
const refused = failure(new Error('GraphQL error: No'));
const topics = (...codes: string[]) =>
  success({
    me: {
      followedTopics: {
        edges: codes.map((code) => ({ node: { __typename: 'Department', id: code, code } })),
      },
    },
  });

const signIn = (accessToken: string) => {
  reactiveAuthState.set('authenticated');
  reactiveTokenInfo.set({
    accessToken,
    idToken: '',
    tokenType: 'Bearer',
    expirationDate: new Date(Date.now() + 60_000),
  });
};

const open = async () => {
  const { result } = renderHook(() => useFollowedTopics());
  await act(async () => {});
  return {
    now: () => result.current,
    do: async (work: () => unknown) => {
      await act(async () => void work());
      // Stores tell components with a later frame.
      await act(() => jest.advanceTimersByTimeAsync(300));
    },
  };
};

afterEach(() => jest.useRealTimers());
beforeEach(async () => {
  // From its beginning, no try that the app makes by itself falls into a test.
  jest.useFakeTimers();
  asked = [];
  jest.mocked(logException).mockClear();
  jest.mocked(runOperation).mockImplementation(
    ({ name }, variables) =>
      new Promise((resolve) => {
        const answer = async (result: Result<unknown>) => resolve(result as never);
        asked.push({ name, variables: variables as Asked['variables'], answer });
      }),
  );
  startNextSession();
  await signedOut.emit();
  signIn('first');
});

test('after a failure all ask again together, and nothing shows before there is an answer', async () => {
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const [screen] = [renderHook(useFollowedTopics), renderHook(useFollowedTopics)];
  await wait(0);
  for (const tries of [1, 2]) {
    const error = new Error('Network request failed');
    await act(() => asked[tries - 1]!.answer(failure(error)));
    await wait(11_000);
    expect(asked).toHaveLength(tries + 1);
    expect(screen.result.current).toMatchObject({ isReading: false, error });
  }
  expect(logException).toHaveBeenCalledTimes(1);
  await act(() => asked[2]!.answer(topics('silver')));
  await wait(1000);
  expect(screen.result.current).toMatchObject({ hasFollows: true, error: undefined });
});

test('one reading serves all, and a press shows at once, whatever an older answer says', async () => {
  const screen = await open();
  const other = await open();
  expect(asked.map(({ name }) => name)).toEqual(['GetFollowedTopics']);
  await screen.do(() => setFollowing(clocks, true, Section.Feeds));
  expect(asked[1]).toMatchObject({
    name: 'Follow',
    variables: { id: 'clocks', followableType: 'ObjectType' },
  });
  await screen.do(() => asked[1]!.answer(success({})));
  await screen.do(() => asked[0]!.answer(topics('silver')));
  expect(other.now()).toMatchObject({ isKnown: true, hasFollows: true });
  expect([silver, clocks].map(other.now().isFollowing)).toEqual([true, true]);
  // Lists that leave out what is followed keep the new one until the next reading.
  expect([silver, clocks].map(other.now().wasFollowing)).toEqual([true, false]);
  // Another device has given it up meanwhile.
  await screen.do(() => refreshFollows());
  await screen.do(() => asked[2]!.answer(topics('silver')));
  expect(screen.now().isFollowing(clocks)).toBe(false);
});

test('a failed press is taken back, unless a newer one came', async () => {
  const screen = await open();
  /** Answers an order with an error, and the question after it with what the house has. */
  const refuse = async (order: number, ...codes: string[]) => {
    await screen.do(() => asked[order]!.answer(refused));
    await screen.do(() => asked[order + 1]!.answer(topics(...codes)));
  };
  await screen.do(() => asked[0]!.answer(topics()));
  await screen.do(() => setFollowing(silver, true, Section.Recommendation));
  await refuse(1);
  expect(screen.now().isFollowing(silver)).toBe(false);
  expect(logException).toHaveBeenCalledWith(
    expect.objectContaining({ errorMessage: 'Failed to follow item' }),
  );

  for (const isFollowing of [true, false, true]) {
    await screen.do(() => setFollowing(silver, isFollowing, Section.Feeds));
  }
  expect(asked).toHaveLength(4);
  await refuse(3);
  expect(screen.now().isFollowing(silver)).toBe(true);
  expect(asked[5]!.name).toBe('Follow');
  await screen.do(() => asked[5]!.answer(success({})));
  await screen.do(() => setFollowing(silver, false, Section.Feeds));
  await refuse(6, 'silver');
  expect(screen.now().isFollowing(silver)).toBe(true);
});

test('of a press whose answer got lost, the house tells what has come of it', async () => {
  const screen = await open();
  await screen.do(() => asked[0]!.answer(topics()));
  const latest = () => store.getState().alertBannerPayload.visibleAlerts.at(-1);
  const before = latest();
  await screen.do(() => setFollowing(silver, true, Section.Feeds));
  await screen.do(() => asked[1]!.answer(lost));
  await screen.do(() => asked[2]!.answer(topics('silver')));
  expect([screen.now().isFollowing(silver), latest() !== before]).toEqual([true, false]);

  await screen.do(() => setFollowing(silver, false, Section.Feeds));
  await screen.do(() => asked[3]!.answer(lost));
  await screen.do(() => asked[4]!.answer(topics('silver')));
  expect([screen.now().isFollowing(silver), latest() !== before]).toEqual([true, true]);

  // Meanwhile the client has unfollowed it on another device.
  await screen.do(comeBack);
  await screen.do(() => asked[5]!.answer(topics()));
  expect(screen.now().isFollowing(silver)).toBe(false);
});

test('the activity feed tells the follows, page by page, when the client API does not', async () => {
  const offsets: (string | null)[] = [];
  global.fetch = (async (address: string) => {
    const offset = new URL(address).searchParams.get('offset');
    offsets.push(offset);
    const count = offset === '200' ? 50 : 100;
    const results = Array.from({ length: count }, (_, index) => ({
      target_id: `creator:${Number(offset) + index}:more`,
    }));
    return { ok: true, json: async () => ({ results }) };
  }) as unknown as typeof fetch;
  getStreamStore.set({ id: 't1', token: 'feed' });
  const screen = await open();
  await screen.do(() => asked[0]!.answer(lost));
  expect(offsets).toEqual(['0', '100', '200']);
  expect(screen.now().isFollowing({ type: 'Creator', id: '249' })).toBe(true);
  expect(screen.now().topics).toHaveLength(250);
});

test('a failed reading is tried with each new token, and nothing stays of a client who leaves', async () => {
  const screen = await open();
  await screen.do(() => asked[0]!.answer(lost));
  expect(screen.now()).toMatchObject({ isKnown: false, isReading: false, error: lost.error });
  await screen.do(() => signIn('second'));
  await screen.do(() => asked[1]!.answer(topics('silver')));
  await screen.do(() => refreshFollows());
  await screen.do(() => {
    startNextSession();
    void signedOut.emit();
    signIn('next client');
  });
  expect(screen.now()).toMatchObject({ isKnown: false, hasFollows: false });
  await screen.do(() => asked[2]!.answer(topics('silver')));
  expect(screen.now().hasFollows).toBe(false);
  await screen.do(() => asked[3]!.answer(topics()));
  expect(screen.now().isKnown).toBe(true);
});
