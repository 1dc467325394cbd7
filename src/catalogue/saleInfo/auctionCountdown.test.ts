import type { Auction } from '@/api/auction';
import { getViewModel } from './auctionCountdown';

const now = Date.parse('2026-05-01T12:00:00Z');
const inMinutes = (minutes: number) => new Date(now + minutes * 60_000).toISOString();
const hours = 60;
const days = 24 * hours;

type Case = [
  type: Auction['auctionType'],
  state: Auction['state'],
  minutesAway: number,
  color?: string,
  text?: string,
  minutesLeft?: number,
];

const cases: Case[] = [
  ['Live', 'Opened', 36 * hours, 'Navy100', '2 Days Until Live Auction'],
  ['Live', 'Opened', 24 * hours, 'Navy100', '1 Day Until Live Auction'],
  ['Live', 'Opened', 23 * hours, 'Navy100', 'Until Live Auction', 23 * hours],
  ['Live', 'Opened', 59, 'Red60', 'Until Live Auction', 59],
  ['Live', 'Opened', -1, 'Navy100', 'Auction Opening'],
  ['Live', 'Opened', 8 * days, undefined],
  ['Timed', 'Opened', 59, 'Red60', 'Until Lots Begin Closing', 59],
  ['Timed', 'Opened', -1, 'Red60', 'Lots Are Closing'],
  ['Timed', 'Closing', 0, 'Red60', 'Lots Are Closing'],
  ['Live', 'Closing', 0, undefined],
  ['Timed', 'Live', 0, undefined],
  ['Timed', 'Published', 30, 'Navy100', 'Until Bidding Opens', 30],
  ['Live', 'Published', 8 * days, undefined],
  ['Timed', 'Closed', 0, 'Black80', 'Auction Closed'],
  ['Timed', 'Draft', 0, undefined],
];

test.each(cases.map((each) => [each.slice(0, 3).join(', '), each] as const))(
  'the timer of a sale: %s',
  (_, [type, state, minutes, color, text, left]) => {
    const date = inMinutes(minutes);
    const dates = { open: date, end: date, liveBidding: date };
    const shown = getViewModel(type, state, dates, undefined, undefined, now);
    const dateInMs = left === undefined ? undefined : left * 60_000;
    expect(shown).toEqual(color && { color, text, dateInMs });
  },
);

test('between its sessions a live sale counts down to the next, however far it is', () => {
  const view = (minutes: number, isInSession = false) => {
    const session = { sessionDate: inMinutes(minutes) };
    const current = isInSession ? session : undefined;
    return getViewModel('Live', 'Paused', {}, current, session, now)?.text;
  };
  expect(view(10 * days)).toBe('10 Days Until Next Session');
  expect(view(-1)).toBe('Session Opening');
  expect(view(10 * days, true)).toBe('Live Now');
  expect(getViewModel('Live', 'Live', {})?.text).toBe('Live Now');
});
