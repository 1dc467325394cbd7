import { act, render } from '@testing-library/react-native';
import { AuctionsSnippet } from './AuctionsSnippet';

test('a sale that begins while the client looks at its card is asked for anew', () => {
  jest.useFakeTimers({ now: new Date('2027-01-02T03:34:30Z') });
  const refresh = jest.fn();
  const dates = { goesLive: '2027-01-02T03:36:00Z' };
  const auction = { id: 'a', auctionId: 'a', type: 'Live', state: 'Opened', dates };
  const row = { title: 'Upcoming', source: 'BROWSE', refresh } as const;
  const { rerender } = render(<AuctionsSnippet {...row} auctions={[auction]} />);
  act(() => jest.advanceTimersByTime(60_000));
  expect(refresh).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(60_000));
  expect(refresh).toHaveBeenCalledTimes(1);
  rerender(<AuctionsSnippet {...row} auctions={[{ ...auction, state: 'Live' }]} />);
  act(() => jest.advanceTimersByTime(120_000));
  expect(refresh).toHaveBeenCalledTimes(1);
});
