import { timeZone } from './deviceClock';
import { moment } from './moment';
import {
  dateByDiscardingTimeZone,
  fallbackToGMTWhenMissingAbbreviation,
  getAuctionCountdownString,
  getAuctionLocationAndDateString,
  getTimeAgoString,
  getTimeZone,
  getTimezoneAbbreviation,
  isOnUserClock,
  isDateAfterNow,
  isDifferenceMoreEqualsOneDay,
  localAuctionDate,
  sortDate,
} from './dates';
import { texts, type Texts } from './ports';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;
const start = Date.parse('2021-03-05T14:07:00Z');
const at = (distance: number) => new Date(start + distance);

beforeEach(() => {
  jest.useFakeTimers({ now: start });
  jest.spyOn(moment.tz, 'guess').mockReturnValue('Europe/London');
  // Each text gives its own name and its number.
  const say = (name: string) => (values?: Record<string, number>) =>
    [name, ...Object.values(values ?? {})].join(' ');
  texts.fill(new Proxy({}, { get: (_, name: string) => say(name) }) as Texts);
});

it('names zones by letters or by their distance from Greenwich', () => {
  const cases = { CET: 'CET', '+08': 'GMT+8', '-03': 'GMT-3', '+00': 'GMT', '+0530': 'GMT+05:30' };
  for (const [given, shown] of Object.entries(cases)) {
    expect(fallbackToGMTWhenMissingAbbreviation(given)).toBe(shown);
  }
  const summer = '2021-07-01T12:00:00Z';
  const zones = ['Europe/London', 'Asia/Hong_Kong', 'Asia/Singapore', 'Asia/Dubai'];
  expect(zones.map((zone) => getTimezoneAbbreviation(summer, zone))).toEqual([
    'BST',
    'HKT',
    'SGT',
    'GMT+4',
  ]);
});

it('tells a moment of a sale by both clocks', () => {
  expect(localAuctionDate('2021-03-05T23:30:00Z', 'Asia/Hong_Kong')).toEqual({
    userTimezoneAbbr: 'GMT',
    auctionTimezoneAbbr: 'HKT',
    formatedAuctionDate: '6 Mar 2021',
    formatedUserDate: '5 Mar 2021',
    formatedAuctionTime: '7:30 AM',
    formatedUserTime: '11:30 PM',
    formattedAuctionDateLong: '6 March 2021',
  });
  expect(localAuctionDate(at(0)).formattedAuctionDateLong).toBe('');
  for (const none of [undefined, '', 'soon']) {
    expect(new Set(Object.values(localAuctionDate(none, 'Asia/Hong_Kong')))).toEqual(new Set(['']));
  }
  // Both are CST.
  jest.mocked(moment.tz.guess).mockReturnValue('America/Chicago');
  expect(isOnUserClock(localAuctionDate(at(0), 'Asia/Shanghai'))).toBe(false);
});

it.each([
  [day, 'Timed', 'Opened', 'day_string 1 untilLotsBeginClosing_string'],
  [day - 1000, 'Live', 'Published', '23:59:59 untilLiveAuction_string'],
  [3 * day, 'Live', 'Closing', 'days_string 3 untilLiveAuction_string'],
  [2 * day - minute, 'Timed', 'Opened', 'days_string 2 untilLotsBeginClosing_string'],
  [-hour, 'Live', 'Live', 'liveAuctionInProgress. joinAuctionNow.'],
  [-hour, 'Timed', 'Closing', 'lotsAreClosing. placeFinalBidsNow.'],
  [-hour, 'Timed', 'Live', undefined],
])('counts down %d ms to a sale (%s, %s): %s', (distance, type, state, text) => {
  expect(getAuctionCountdownString(at(distance), type, state)).toBe(text);
});

it.each([
  [0, undefined],
  [-59_000, 'now'],
  [minute, 'now'],
  [-minute, 'minutes_ago 1'],
  [-29 * day, 'weeks_ago 4'],
  [-30 * day, 'months_ago 1'],
])('tells how long ago something %d ms away was: %s', (distance, text) => {
  expect(getTimeAgoString(at(distance))).toBe(text);
  expect(getTimeAgoString('')).toBeUndefined();
});

it('compares and sorts dates', () => {
  const dates = [at(0), at(-2 * day), at(day)];
  const sorted = (earlierFirst: boolean) =>
    [...dates].sort((a, b) => sortDate(a, b, 'days', earlierFirst));
  expect(sorted(true)).toEqual([at(-2 * day), at(0), at(day)]);
  expect(sorted(false)).toEqual([at(day), at(0), at(-2 * day)]);
  expect(sortDate(at(0), undefined, 'days', true)).toBe(1);
  expect(sortDate(undefined, at(0), 'days', false)).toBe(1);
  expect(isDifferenceMoreEqualsOneDay(at(-day))).toBe(true);
  expect(isDifferenceMoreEqualsOneDay(at(day - 1000))).toBe(false);
  expect(isDateAfterNow(at(-day))).toBe(true);
});

it('writes the day and place of a sale', () => {
  const summer = '2021-07-05T23:30:00Z';
  expect(dateByDiscardingTimeZone(summer)).toBe('05 JUL 2021');
  expect(getAuctionLocationAndDateString(undefined, 'Paris', summer)).toBe(
    '6 July 2021 | Paris | 12:30 AM BST',
  );
  expect(getAuctionLocationAndDateString(false, 'Paris', summer)).toBe('6 July 2021 | Paris');
});

it('follows a client who has travelled', () => {
  jest.mocked(moment.tz.guess).mockRestore();
  const place = jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions');
  for (const name of ['Europe/Paris', 'Asia/Hong_Kong']) {
    place.mockReturnValue({ timeZone: name } as Intl.ResolvedDateTimeFormatOptions);
    timeZone.mayHaveChanged = true;
    expect(getTimeZone()).toBe(name);
  }
});
