import { act, renderHook } from '@testing-library/react-native';
import { useState, type ReactNode } from 'react';
import { success, failure, type Result } from '@/core/result';
import { SearchRoot } from '@/search/SearchRoot';
import type { SearchState } from '@/search/searchState';
import type { Search } from '@/search/useSearch';
import { useQuickFilters } from './useQuickFilters';

const [ALL, OPEN, SAVED] = [0, 1, 2];
const asked: ((answer: Result<unknown>) => void)[] = [];

jest.mock('@/session/graphqlClient', () => ({
  runOperation: () => new Promise((resolve) => asked.push(resolve)),
}));
jest.mock('@/analytics/tracker', () => ({ trackEvent: jest.fn() }));
let mockVisit = 1;
jest.mock('@/navigation/useVisit', () => ({ useVisit: () => mockVisit }));

const answer = (index: number, ids?: string[]) =>
  act(async () => {
    const lotCards = ids?.map((lotId) => ({ lotId }));
    asked[index]!(ids ? success({ auction: { lotCards } }) : failure(new Error('offline')));
  });

/** A sale whose lots come in pages of two. */
function setUp() {
  asked.length = 0;
  const lots = ['a', 'b', 'c', 'd'].map((lotId) => ({ lotId }));
  const state: { searchState?: SearchState; searching: boolean; pages: number; error?: Error } = {
    searching: false,
    pages: 1,
  };
  const refineNext = jest.fn(() => {
    state.pages += 1;
  });
  const Page = ({ children }: { children: ReactNode }) => {
    const [searchState, setSearchState] = useState<SearchState>({
      query: 'x',
      range: { price: {} },
    });
    state.searchState = searchState;
    const search = {
      searchState,
      setSearchState,
      searching: state.searching,
      hasMore: state.pages < 2,
      refineNext,
      error: state.error,
      isCurrent: true,
    };
    return <SearchRoot search={search as unknown as Search}>{children}</SearchRoot>;
  };
  const { result, rerender } = renderHook(
    () => useQuickFilters('n1', lots.slice(0, 2 * state.pages), useState(ALL)),
    { wrapper: Page },
  );
  const choose = (index: number) => act(async () => result.current.changeFilter(index));
  const ids = () => result.current.data.map(({ lotId }) => lotId);
  return { state, result, rerender, choose, ids, refineNext };
}

test('saved lots are looked for on further pages, but not for ever', async () => {
  const { result, choose, ids, refineNext, rerender } = setUp();
  await choose(SAVED);
  expect(result.current.loading).toBe(true);
  // One of them is not in the sale's list any more.
  await answer(0, ['b', 'd', 'gone']);
  expect(refineNext).toHaveBeenCalledTimes(1);
  // Meanwhile the others are shown.
  expect(result.current).toMatchObject({ data: [{ lotId: 'b' }], isGrowing: true });
  rerender({});
  expect(ids()).toEqual(['b', 'd']);
  expect(result.current).toMatchObject({ loading: false, isGrowing: false });
});

test('an answer that comes after another choice changes nothing', async () => {
  const { result, choose, ids } = setUp();
  await choose(SAVED);
  await choose(ALL);
  await answer(0, []);
  expect(ids()).toEqual(['a', 'b']);
  expect(result.current.loading).toBe(false);
});

test('a choice that is made again waits for what has been saved since', async () => {
  const { result, choose, ids } = setUp();
  await choose(SAVED);
  await answer(0, []);
  expect(result.current.loading).toBe(false);
  await choose(ALL);
  await choose(SAVED);
  expect(result.current.loading).toBe(true);
  await answer(1, ['a']);
  expect(ids()).toEqual(['a']);
});

test('who comes back finds the lots where they were, until the house has answered anew', async () => {
  const { result, choose, ids, rerender } = setUp();
  const comeBack = () =>
    act(async () => {
      mockVisit += 1;
      rerender({});
    });
  await choose(SAVED);
  await answer(0, ['a']);
  await comeBack();
  expect(result.current).toMatchObject({ loading: false, data: [{ lotId: 'a' }] });
  await answer(1);
  expect(result.current).toMatchObject({ error: undefined, data: [{ lotId: 'a' }] });
  await comeBack();
  await answer(2, ['b']);
  expect(ids()).toEqual(['b']);
});

test('a failure is told as one, and asked again', async () => {
  const { result, choose, ids } = setUp();
  await choose(SAVED);
  await answer(0);
  expect(result.current).toMatchObject({ loading: false, error: { message: 'offline' } });
  await act(async () => result.current.retry());
  expect(result.current).toMatchObject({ loading: true, error: undefined });
  await answer(1, ['a']);
  expect(ids()).toEqual(['a']);
});

test('lots stay when more of them cannot be had, unless those of the client may be among these', async () => {
  const { state, result, choose, ids, refineNext, rerender } = setUp();
  state.error = new Error('offline');
  rerender({});
  expect(result.current).toMatchObject({ loading: false, error: undefined });
  expect(ids()).toEqual(['a', 'b']);
  await choose(SAVED);
  await answer(0, ['d']);
  expect(result.current).toMatchObject({ loading: false, error: { message: 'offline' } });
  expect(refineNext).not.toHaveBeenCalled();
});

test('clearing the search keeps the quick filter', async () => {
  const { state, result, choose } = setUp();
  await choose(OPEN);
  await act(async () => result.current.clearSearch());
  expect(state.searchState).toMatchObject({
    query: '',
    refinementList: { lotState: ['-Closed'] },
    range: {},
  });
});
