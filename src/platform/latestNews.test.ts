import { AccessibilityInfo } from 'react-native';
import { announceLatest } from './announceLatest';

it('tells only the latest of a topic, after what has come before that', () => {
  jest.useFakeTimers();
  const said = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  announceLatest('lot', 'LIVE: Lot 9');
  announceLatest('end', 'Sold!');
  announceLatest('lot', 'Lot 9');
  jest.advanceTimersByTime(1000);
  // The other way round, lot 9 would be heard to be sold.
  expect(said.mock.calls.map(([words]) => words)).toEqual(['Sold!', 'Lot 9']);
});
