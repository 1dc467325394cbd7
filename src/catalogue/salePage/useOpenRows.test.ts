import { act, renderHook } from '@testing-library/react-native';
import { lotWith } from '@/auction/fixtures';
import { useOpenRows } from './useOpenRows';

const lots = (closed: string) =>
  [...'abcde'].map((lotId) => ({
    ...lotWith({ lotId, state: closed.includes(lotId) ? 'Closed' : 'Opened' }),
    isHidden: false,
  }));

test('lots that close leave an open list without moving what is in view', () => {
  const { result, rerender } = renderHook(useOpenRows, { initialProps: lots('b') });
  /** Those that fold on their way out are in capitals. */
  const rows = () =>
    result.current.openRows
      .map(({ lotId, isLeaving }) => (isLeaving ? lotId.toUpperCase() : lotId))
      .join('');
  // A search that is behind the sale room.
  expect(rows()).toBe('acde');
  act(() => result.current.setView({ first: 1, last: 2 }));
  rerender(lots('abce'));
  expect(rows()).toBe('aCd');
  act(() => result.current.takeOut('c'));
  expect(rows()).toBe('ad');
  act(() => result.current.setView({ first: 0, last: 1 }));
  expect(rows()).toBe('Ad');
  // Reopened, it is back.
  rerender(lots('abde'));
  expect(rows()).toBe('Ac');
});
