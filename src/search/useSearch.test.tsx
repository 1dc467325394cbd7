import { act, renderHook } from '@testing-library/react-native';
import type { LiteClient } from 'algoliasearch/lite';
import { useState } from 'react';
import { AppState } from 'react-native';
import { refined, type SearchState } from './searchState';
import { useSearch } from './useSearch';
import { VirtualRefinementList, VirtualSearch, VirtualTimeframe } from './widgets';

type Request = { query?: string; page?: number; hitsPerPage?: number };

/** A service whose answers come when the test lets them: three pages of one hit for every query. */
function setUp() {
  const asked: { requests: Request[]; answer: () => Promise<void>; fail: () => Promise<void> }[] =
    [];
  const renewals: (boolean | undefined)[] = [];
  const client = {
    searchForHits: ({ requests }: { requests: Request[] }) =>
      new Promise((resolve, reject) => {
        const results = requests.map(({ query = '', page = 0 }) => ({
          hits: [{ objectID: `${query}${page}`, auctionDates: null, location: { zone: null } }],
          nbHits: 3,
          nbPages: 3,
          facets: {},
        }));
        asked.push({
          requests,
          answer: () => act(async () => resolve({ results })),
          fail: () => act(async () => reject(new Error('offline'))),
        });
      }),
  } as unknown as LiteClient;
  const provider = async (renew?: boolean) => {
    renewals.push(renew);
    return client;
  };
  const { result, rerender } = renderHook(
    ({ isIdle, time = 0 }: { isIdle: boolean; time?: number }) => {
      const [searchState, setSearchState] = useState<SearchState>({});
      return useSearch({
        indexName: 'lots',
        widgets: [VirtualSearch(), VirtualRefinementList('location'), VirtualTimeframe(time)],
        searchState,
        setSearchState,
        client: provider,
        isIdle,
      });
    },
    { initialProps: { isIdle: false } },
  );
  return {
    rest: (isIdle: boolean) => act(async () => rerender({ isIdle })),
    renewTime: (time: number) => act(async () => rerender({ isIdle: false, time })),
    asked,
    renewals,
    now: () => result.current,
    ids: () => result.current.hits.map(({ objectID }) => objectID),
    change: (change: SearchState) =>
      act(async () => result.current.setSearchState((state) => refined(state, change))),
    call: (name: 'refineNext' | 'refresh') => act(async () => result.current[name]()),
  };
}

test('the newest choice wins, whatever order the answers come in', async () => {
  const { asked, now, ids, change } = setUp();
  await act(async () => {});
  await change({ query: 'ring' });
  await asked[1]!.answer();
  await asked[0]!.answer();
  expect(ids()).toEqual(['ring0']);
  expect(now().hits).toEqual([{ objectID: 'ring0', location: {} }]);
  expect(now()).toMatchObject({ searching: false, hasMore: true, results: { query: 'ring' } });
});

test('pages join, a refresh loads them all again, a new choice begins with the first', async () => {
  const { asked, ids, change, call, now } = setUp();
  await act(async () => {});
  await asked[0]!.answer();
  await call('refineNext');
  // A list can ask twice before the page is there.
  await call('refineNext');
  expect(asked).toHaveLength(2);
  await asked[1]!.answer();
  expect(ids()).toEqual(['0', '1']);

  await call('refresh');
  expect(asked[2]!.requests.map(({ page }) => page)).toEqual([0, 1]);
  // A list that reaches its end meanwhile doesn't ask again.
  await call('refineNext');
  expect(asked[3]!.requests.map(({ page }) => page)).toEqual([0, 1, 2]);
  await asked[3]!.answer();
  expect(ids()).toEqual(['0', '1', '2']);

  await change({ refinementList: { location: ['Paris'] } });
  expect(ids()).toEqual(['0', '1', '2']);
  expect(now().searching).toBe(true);
  // What other places would give is known from before.
  expect(asked[4]!.requests).toMatchObject([{ page: 0, facetFilters: [['location:Paris']] }]);
});

test('a failed search tells why, and is tried again with a new key', async () => {
  const { asked, renewals, ids, call, change, now } = setUp();
  await act(async () => {});
  await asked[0]!.fail();
  expect(now()).toMatchObject({ searching: false, error: { message: 'offline' }, hits: [] });
  await call('refresh');
  expect(now().error).toBeUndefined();
  await asked[1]!.answer();
  expect(renewals).toEqual([false, true]);

  await call('refineNext');
  await asked[2]!.fail();
  expect(ids()).toEqual(['0']);
  await call('refineNext');
  await asked[3]!.answer();
  expect(ids()).toEqual(['0', '1']);

  // What was found for something else is no answer, neither now nor while it is tried again.
  await change({ query: 'ring' });
  await asked[4]!.fail();
  expect(now()).toMatchObject({ hits: [], error: { message: 'offline' } });
  expect(now().results).toBeUndefined();
  await call('refresh');
  expect(ids()).toEqual([]);
  await asked[5]!.answer();
  expect(ids()).toEqual(['ring0']);
});

test('who comes back to the app does not wait for a search that may be lost', async () => {
  // Lists of the tests before hear of it, too, and must not ask later.
  jest.useFakeTimers();
  const { asked, ids } = setUp();
  await act(async () => {});
  const { calls } = jest.mocked(AppState.addEventListener).mock;
  await act(async () => calls.forEach(([, hear]) => hear('active')));
  expect(asked).toHaveLength(2);
  await asked[1]!.answer();
  expect(ids()).toEqual(['0']);
  jest.useRealTimers();
});

test('hits stay for who comes back to the app before the line is up', async () => {
  const { asked, change, renewTime, now } = setUp();
  await change({ timeframe: 'future' });
  await asked[1]!.answer();
  await renewTime(5000);
  await asked[2]!.fail();
  expect(now()).toMatchObject({ isCurrent: true, hits: [{ objectID: '0' }] });
  await change({ timeframe: 'past' });
  await asked[3]!.fail();
  expect(now()).toMatchObject({ isCurrent: false, hits: [] });
});

test('a failed search goes on by itself, and shows nothing of it before there is an answer', async () => {
  jest.useFakeTimers();
  const { asked, ids, now } = setUp();
  await act(async () => {});
  await asked[0]!.fail();
  const { error } = now();
  for (const tries of [2, 3]) {
    await act(() => jest.advanceTimersByTimeAsync(12_000));
    expect(asked).toHaveLength(tries);
    expect(now()).toMatchObject({ searching: false, error });
    if (tries === 2) await asked[1]!.fail();
  }
  expect(now().error).toBe(error);
  await asked[2]!.answer();
  expect(now().error).toBeUndefined();
  expect(ids()).toEqual(['0']);
  jest.useRealTimers();
});

test('an idle list asks for nothing, and begins anew with nothing found', async () => {
  const { asked, ids, rest, now } = setUp();
  await act(async () => {});
  await asked[0]!.answer();
  await rest(true);
  expect(ids()).toEqual([]);
  expect(now().searching).toBe(false);
  await rest(false);
  expect(asked).toHaveLength(2);
  expect(ids()).toEqual([]);
  await asked[1]!.answer();
  expect(ids()).toEqual(['0']);
});
