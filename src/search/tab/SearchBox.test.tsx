import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { searchInitiated } from '@/analytics/searchAnalytics';
import { SearchRoot } from '../SearchRoot';
import type { SearchState } from '../searchState';
import type { Search } from '../useSearch';
import { SearchBox } from './SearchBox';
import { useSearchHistory } from './searchHistory';

jest.mock('@/analytics/searchAnalytics', () => ({
  searchInitiated: jest.fn(),
  searchInputActivated: jest.fn(),
}));

let mockInView = true;
jest.mock('@/ui/layers/pageInView', () => ({ useIsInView: () => mockInView }));

let state: SearchState;
let choose: (query: string, refinementList?: SearchState['refinementList']) => void;
let history: string[];

function Page() {
  const [searchState, setSearchState] = useState<SearchState>({ query: '' });
  const terms = useSearchHistory();
  useEffect(() => {
    state = searchState;
    choose = (query, refinementList) => setSearchState({ query, refinementList });
    history = terms;
  });
  return (
    <SearchRoot search={{ searchState, setSearchState } as unknown as Search}>
      <SearchBox
        onFocus={() => undefined}
        onBlur={() => undefined}
        onCancelSearch={() => setSearchState({ query: '' })}
        showCancel
        cancelIsDismiss={false}
      />
    </SearchRoot>
  );
}

const type = (text: string) => fireEvent.changeText(screen.getByTestId('search'), text);
const wait = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));
const shown = () => screen.getByTestId('search').props.value;

let view: ReturnType<typeof render>;
beforeEach(async () => {
  jest.clearAllMocks();
  mockInView = true;
  jest.useFakeTimers();
  view = render(<Page />);
  await wait(0);
});
afterEach(() => jest.useRealTimers());

test('a search begins when the typing pauses, and is told once', async () => {
  type('l');
  await wait(199);
  expect(state.query).toBe('');
  await wait(1);
  expect(state.query).toBe('l');
  type('la');
  await wait(100);
  type('lamp');
  await wait(199);
  expect(state.query).toBe('l');
  await wait(1);
  expect(state.query).toBe('lamp');
  expect(searchInitiated).toHaveBeenCalledTimes(1);
  fireEvent(screen.getByTestId('search'), 'blur');
  expect(history).toEqual(['lamp']);
  type('lamps');
  fireEvent(screen.getByTestId('search'), 'submitEditing');
  expect(history).toEqual(['lamps', 'lamp']);
});

test('a search that waits is ended by cancelling, clearing, another query and leaving the screen', async () => {
  const ends: [() => void, string][] = [
    [() => fireEvent.press(screen.getByTestId('search-cancel')), ''],
    [() => fireEvent.press(screen.getByTestId('search-clear')), ''],
    [() => act(() => choose('vase')), 'vase'],
  ];
  for (const [end, query] of ends) {
    type('ring');
    await wait(100);
    end();
    expect(shown()).toBe(query);
    await wait(1000);
    expect([shown(), state.query]).toEqual([query, query]);
  }
  type('ring');
  mockInView = false;
  view.rerender(<Page />);
  await wait(1000);
  expect(state.query).toBe('vase');
  view.unmount();
  await wait(1000);
  expect(searchInitiated).not.toHaveBeenCalled();
});

test('a search without a word goes on with what is chosen, not with filters that were taken back', async () => {
  act(() => choose('clock', { type: [], departments: ['Clocks'] }));
  type('');
  await wait(200);
  expect(state).toMatchObject({ query: '', refinementList: { departments: ['Clocks'] } });
  expect(state.refinementList).not.toHaveProperty('type');
});
