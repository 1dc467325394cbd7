import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { SearchRoot } from '../SearchRoot';
import type { SearchState } from '../searchState';
import type { Search } from '../useSearch';
import { SearchFilterModal } from './SearchFilterModal';

const facet = { name: 'location', data: { Paris: 1, London: 3 } };
const results = { nbHits: 4, query: '', disjunctiveFacets: [facet] };
const dismiss = jest.fn();
const applied = jest.fn();
const canceled = jest.fn();
let current: SearchState;

function Page() {
  const [searchState, setSearchState] = useState<SearchState>({ query: 'ring', page: 3 });
  const [visible, setVisible] = useState(true);
  useEffect(() => {
    current = searchState;
  });
  return (
    <SearchRoot search={{ searchState, setSearchState, results } as unknown as Search}>
      <SearchFilterModal
        visible={visible}
        dismiss={() => {
          dismiss();
          setVisible(false);
        }}
        clearFilters={() => setSearchState({ query: 'ring' })}
        filterAppliedEvent={applied}
        filterCanceledEvent={canceled}
      />
    </SearchRoot>
  );
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  render(<Page />);
  fireEvent.press(screen.getByText('London'));
  expect(current).toMatchObject({ refinementList: { location: ['London'] }, page: 1 });
});
afterEach(() => {
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

test('Cancel puts back what was in force, once', () => {
  const cancel = screen.getByText('Cancel');
  fireEvent.press(cancel);
  fireEvent.press(cancel);
  expect(current).toEqual({ query: 'ring', page: 3 });
  expect(dismiss).toHaveBeenCalledTimes(1);
  expect(canceled).toHaveBeenCalledTimes(1);
});

test('the button tells the number of results, and keeps the choice', () => {
  const apply = screen.getByText('Show 4 results');
  fireEvent.press(apply);
  fireEvent.press(apply);
  expect(applied.mock.calls).toEqual([[current]]);
  expect(current.refinementList).toEqual({ location: ['London'] });
});

test('everything can be cleared while there is something to clear', () => {
  fireEvent.press(screen.getByText('Clear all'));
  expect(current).toEqual({ query: 'ring' });
  expect(screen.queryByText('Clear all')).toBeNull();
});
