/*
 * Draws the countdown against the real clock and checks its text for each state of the lot.
 */
import { render, screen } from '@testing-library/react-native';
import type { Lot } from '@/api/auction';
import { LotClosingCountdown } from './LotClosingCountdown';

// The seconds are matched loosely because time passes before drawing. An extended lot counts down
// even at 90 seconds, and an overdue one reads as closing until its state says closed.
test.each<[Lot['state'], number, string | RegExp]>([
  ['Published', 30, /^00:00:\d\d$/],
  ['Extended', 90, /^EXTENDED 00:01:\d\d$/],
  ['Published', -30, 'LOT CLOSING'],
  ['Closed', 30, 'CLOSED'],
  ['Closed', -30, 'CLOSED'],
])('a lot in state %s that is to close in %s seconds tells so', (lotState, seconds, text) => {
  const closingTime = new Date(Date.now() + seconds * 1000).toISOString();
  render(<LotClosingCountdown lotState={lotState} closingTime={closingTime} />);
  screen.getByText(text);
});

test('nothing is said of a lot that closes later, or at no known time', () => {
  const { rerender } = render(<LotClosingCountdown lotState="Published" />);
  expect(screen.toJSON()).toBeNull();
  // Two minutes are beyond the last-minute window.
  const later = new Date(Date.now() + 120_000).toISOString();
  rerender(<LotClosingCountdown lotState="Published" closingTime={later} />);
  expect(screen.toJSON()).toBeNull();
});
