import { timeZone } from './deviceClock';
import { houseNow } from './houseTime';
import { moment } from './moment';
import { texts } from './ports';
import { AuctionState, AuctionType } from './vocabulary/apiEnums';

/** Patterns of the date library. The comments show 5 March 2021 at 14:07. */
export const DateFormats = {
  /** 5 Mar 2021 */
  DEFAULT_DATE_FORMAT_STRING: 'D MMM YYYY',
  /** 5 Mar 2021 • 2:07 PM */
  DEFAULT_DATE_TIME_FORMAT_STRING: 'D MMM YYYY • h:mm A',
  /** 5 Mar 2021 */
  AUCTIONCARD_DATE_FORMAT_STRING: 'D MMM YYYY',
  /** 5 March 2021 */
  AUCTION_CARD_DATE_FULL_MONTH_FORMAT_STRING: 'D MMMM YYYY',
  /** 14:07:00 */
  TIME_FORMAT_STRING: 'HH:mm:ss',
  /** 2:07 PM */
  AUCTION_CARD_TIME_FORMAT: 'h:mm A',
  /** 05 MAR 2021 | 02:07 PM GMT */
  computerLocalDate: 'DD MMM YYYY | hh:mm A z',
} as const;

export const SECONDS_IN_MINUTE = 60;
export const SECONDS_IN_HOUR = 3600;
export const SECONDS_IN_DAY = 86_400;
export const SECONDS_IN_WEEK = 604_800;
export const SECONDS_IN_MONTH = 2_592_000;

export type DateInput = Date | string | number | null | undefined;

/** What can be no date gives an invalid one, which formats as an empty text. */
const parse = (date: DateInput) =>
  typeof date === 'string'
    ? moment.tz(date, moment.ISO_8601, getTimeZone())
    : moment.tz(date ?? NaN, getTimeZone());

/** A text without a zone of its own counts as a time of the device's. */
export const formatIn = (zone: string, date: DateInput, pattern: string): string => {
  const parsed = parse(date);
  return parsed.isValid() ? parsed.tz(zone).format(pattern) : '';
};

/** By the house's clock. */
export const now = (): Date => new Date(houseNow());
export const timestampToISOString = (time: number): string => new Date(time).toISOString();

/** The device's zone, as a name such as "Asia/Singapore". */
export function getTimeZone(): string {
  const name = moment.tz.guess(timeZone.mayHaveChanged);
  timeZone.mayHaveChanged = false;
  return name;
}

export const formatZonedDate = (date: DateInput, pattern: string): string =>
  formatIn(getTimeZone(), date, pattern);

export const getFormattedDateTime = (time: number): string =>
  formatZonedDate(time, DateFormats.DEFAULT_DATE_FORMAT_STRING);

/** Zones without letters of their own are told by the zone data as an offset: "+08", "+0530". */
export function fallbackToGMTWhenMissingAbbreviation(abbreviation: string): string {
  if (!/[+\d]/.test(abbreviation)) return abbreviation;
  if (abbreviation.length > 4) {
    const hours = Math.floor(abbreviation.length / 2) + 1;
    return `GMT${abbreviation.slice(0, hours)}:${abbreviation.slice(hours)}`;
  }
  const offset = Number(abbreviation);
  if (offset === 0) return 'GMT';
  return offset > 0 ? `GMT+${offset}` : `GMT${offset}`;
}

const zoneAbbreviations: Partial<Record<string, string>> = { 'Asia/Singapore': 'SGT' };

export const getTimezoneAbbreviation = (date: DateInput, zone = getTimeZone()): string =>
  zoneAbbreviations[zone] ?? fallbackToGMTWhenMissingAbbreviation(formatIn(zone, date, 'z'));

export type LocalAuctionDate = {
  userTimezoneAbbr: string;
  auctionTimezoneAbbr: string;
  formatedAuctionDate: string;
  formatedUserDate: string;
  formatedAuctionTime: string;
  formatedUserTime: string;
  formattedAuctionDateLong: string;
};

/** A moment of a sale, as the client's clock and the clock of the sale tell it. */
export function localAuctionDate(
  date: DateInput,
  auctionZone?: string,
  userZone = getTimeZone(),
): LocalAuctionDate {
  const isKnown = parse(date).isValid();
  const at = (zone: string | undefined, pattern: string) =>
    zone ? formatIn(zone, date, pattern) : '';
  const abbreviation = (zone: string | undefined) =>
    isKnown && zone ? getTimezoneAbbreviation(date, zone) : '';
  const { AUCTIONCARD_DATE_FORMAT_STRING: day, AUCTION_CARD_TIME_FORMAT: time } = DateFormats;
  return {
    userTimezoneAbbr: abbreviation(userZone),
    auctionTimezoneAbbr: abbreviation(auctionZone),
    formatedAuctionDate: at(auctionZone, day),
    formatedUserDate: at(userZone, day),
    formatedAuctionTime: at(auctionZone, time),
    formatedUserTime: at(userZone, time),
    formattedAuctionDateLong: at(
      auctionZone,
      DateFormats.AUCTION_CARD_DATE_FULL_MONTH_FORMAT_STRING,
    ),
  };
}

/** The letters of a zone alone don't tell: CST is the time of Chicago and of Shanghai. */
export const isOnUserClock = (date: LocalAuctionDate): boolean =>
  date.userTimezoneAbbr === date.auctionTimezoneAbbr &&
  date.formatedUserTime === date.formatedAuctionTime;

const secondsUntil = (time: DateInput, from: DateInput = now()) =>
  parse(time).diff(parse(from), 'seconds');

/** Hours run to 23: a longer time starts again. */
const asClock = (seconds: number) =>
  moment.utc(seconds * 1000).format(DateFormats.TIME_FORMAT_STRING);

export const getUntilFormattedTime = (time: DateInput): string => asClock(secondsUntil(time));

export function getAuctionCountdownString(
  time: DateInput,
  auctionType: string,
  auctionState: string,
  from: DateInput = now(),
): string | undefined {
  const say = texts.get();
  const isLive = auctionType === AuctionType.Live;
  const isTimed = auctionType === AuctionType.Timed;
  if (isLive && auctionState === AuctionState.Live) {
    return `${say.liveAuctionInProgress()}. ${say.joinAuctionNow()}.`;
  }
  if (isTimed && auctionState === AuctionState.Closing) {
    return `${say.lotsAreClosing()}. ${say.placeFinalBidsNow()}.`;
  }
  const seconds = secondsUntil(time, from);
  if (!(seconds >= 0)) return undefined;
  const days = Math.round(seconds / SECONDS_IN_DAY);
  const left =
    seconds < SECONDS_IN_DAY
      ? asClock(seconds)
      : days === 1
        ? say.day_string({ day: days })
        : say.days_string({ days });
  return `${left} ${isLive ? say.untilLiveAuction_string() : say.untilLotsBeginClosing_string()}`;
}

const agoSteps = [
  [SECONDS_IN_MONTH, 'months_ago'],
  [SECONDS_IN_WEEK, 'weeks_ago'],
  [SECONDS_IN_DAY, 'days_ago'],
  [SECONDS_IN_HOUR, 'hours_ago'],
  [SECONDS_IN_MINUTE, 'minutes_ago'],
] as const;

/** Nothing for this very second and for what is no date; a date to come counts as now. */
export function getTimeAgoString(date: DateInput, from: DateInput = now()): string | undefined {
  const seconds = -secondsUntil(date, from);
  if (!seconds) return undefined;
  const step = agoSteps.find(([length]) => seconds >= length);
  if (!step) return texts.get().now();
  const [length, text] = step;
  return texts.get()[text]({ number: Math.floor(seconds / length) });
}

/** Whole hours from the second date to the first. */
export const getDifferenceInHours = (first: DateInput, second: DateInput): number =>
  parse(first).diff(parse(second), 'hours');

export const isDifferenceMoreEqualsOneDay = (
  first: DateInput,
  second: DateInput = now(),
): boolean => Math.abs(getDifferenceInHours(first, second)) >= 24;

export function getAuctionLocationAndDateString(
  showTime: boolean | undefined,
  location: string,
  date: DateInput,
): string {
  const day = formatZonedDate(date, DateFormats.AUCTION_CARD_DATE_FULL_MONTH_FORMAT_STRING);
  const time = showTime === false ? [] : [formatZonedDate(date, 'hh:mm A z')];
  return [day, location, ...time].join(' | ');
}

/** For list sorts, in whole units; a missing date counts as earlier than every other. */
export function sortDate(
  first: DateInput,
  second: DateInput,
  unit: moment.unitOfTime.Diff,
  earlierFirst: boolean,
): number {
  const direction = earlierFirst ? 1 : -1;
  if (first && second) return direction * parse(first).diff(parse(second), unit);
  return direction * (Number(Boolean(first)) - Number(Boolean(second)));
}

export const fromNow = (date: DateInput): string => parse(date).from(now());

/** True once the date has passed. */
export const isDateAfterNow = (date: DateInput): boolean => parse(date).isBefore(now());

/** The day that an ISO text names, whatever its zone and the device's. */
export const dateByDiscardingTimeZone = (text: string): string =>
  formatZonedDate(text.split('T')[0], 'DD MMM YYYY').toUpperCase();

export const parseZone = (date: DateInput): moment.Moment => parse(date);
export const parseZone2 = (date: string, zone: string): moment.Moment => moment.tz(date, zone);
export const local = (date: moment.Moment): moment.Moment => addTz(date, getTimeZone());
export const addTz = (date: moment.Moment, zone: string): moment.Moment => date.clone().tz(zone);
export { getTimeZone as guess, getTimeZone as userTimeZone };
