import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AuctionLabel } from './AuctionLabel';
import { AuctionsCard } from './AuctionsCard';

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

test.each([
  ['Timed', 'Opened', 25, 'Accepting bids', '#D3E7D4'],
  ['Timed', 'Opened', 23, 'Closing soon', '#FCE4BF'],
  ['Timed', 'Opened', -48, 'Closing soon', '#FCE4BF'],
  ['Live', 'Opened', 1, 'Accepting bids', '#D3E7D4'],
  ['Live', 'Live', 1, '• Live', '#DD2415'],
  ['Timed', 'Closing', 0, 'Closing', '#F7C9C6'],
  ['Live', 'Closing', 0, '', undefined],
])(
  'a %s sale in state %s that closes in %s hours is labelled "%s"',
  (type, state, hours, text, look) => {
    render(<AuctionLabel auctionType={type} auctionState={state} startsToClose={inHours(hours)} />);
    expect(screen.getByText(text)).toHaveStyle({ backgroundColor: look });
  },
);

test('a sale that is left on the screen begins to close soon by itself', () => {
  jest.useFakeTimers();
  render(<AuctionLabel auctionType="Timed" auctionState="Opened" startsToClose={inHours(24.01)} />);
  screen.getByText('Accepting bids');
  act(() => jest.advanceTimersByTime(120_000));
  screen.getByText('Closing soon');
  jest.useRealTimers();
});

test('a card tells when its sale is, unless it is on now', () => {
  const sale = {
    name: 'Watches',
    auctionType: 'Live',
    location: 'Geneva',
    timezone: 'Europe/Zurich',
  };
  const date = '2024-06-03T12:00:00Z';
  const { rerender } = render(
    <AuctionsCard {...sale} auctionState="Opened" statusLine="Live auction begins:" date={date} />,
  );
  screen.getByText('3 Jun 2024 • 2:00 PM CEST • Geneva');
  rerender(<AuctionsCard {...sale} auctionState="Live" statusLine="On now" date={date} />);
  screen.getByText('On now • Geneva');
  expect(screen.queryByText(/2024/)).toBeNull();
});

test('an incomplete registration is explained, not taken for the sale itself', () => {
  const [onPress, onLearnMorePress] = [jest.fn(), jest.fn()];
  const presses = { onPress, onLearnMorePress };
  render(<AuctionsCard auctionId="n1" name="Jewels" enrollmentStatus="Pending" {...presses} />);
  fireEvent.press(screen.getByText('Registration incomplete'));
  expect(onLearnMorePress).toHaveBeenCalledWith({ id: 'n1', name: 'Jewels', location: undefined });
  expect(onPress).not.toHaveBeenCalled();
});
