/*
 * Pins that only a sale in state Closed is left out, from about 48 hours after closing, and stays
 * when its date is missing or unreadable.
 */
import { shouldFilterAuction } from './useRegisteredAndSavedAuctions';

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();

it.each([
  ['Closed', hoursAgo(47.9), false],
  ['Closed', hoursAgo(48.1), true],
  ['Closed', undefined, false],
  ['Closed', 'some day', false],
  ['Closing', hoursAgo(99), false],
])('a sale in state %s that closed at %s is left out: %s', (state, closed, expected) =>
  expect(shouldFilterAuction({ state, dates: { closed } })).toBe(expected),
);
