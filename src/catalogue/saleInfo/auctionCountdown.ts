import type { Auction, Session } from '@/api/auction';
import type { ColorName } from '@/core/colors';
import { houseNow } from '@/core/houseTime';
import { textsOf } from '@/localisation/translations';

/** What an auction's timer says: how long until the next thing happens, or what is happening now. */

const texts = textsOf('AuctionTimer');

export const {
  auctionOpening_string,
  untilLiveAuction_string,
  liveNow_string,
  sessionOpening_string,
  untilNextSession_string,
  lotsAreClosing_string,
  untilLotsBeginClosing_string,
  auctionClosed_string,
  biddingOpensSoon_string,
  untilBiddingOpens_string,
} = texts;
export const day_string = (day: number) => texts.day_string({ day });
export const days_string = (days: number) => texts.days_string({ days });

export const dayOrDaysString = (days: number): string =>
  days === 1 ? day_string(days) : days_string(days);

export const stringToEpochTime = (date: string): number => new Date(date).getTime();

export type Countdown =
  | { kind: 'Passed' }
  /** Whole seconds, less than a day of them. */
  | { kind: 'Milliseconds'; milliseconds: number }
  | { kind: 'Days'; days: number };

const hour = 3_600_000;
const day = 24 * hour;

const countdown =
  (wholeDays: (days: number) => number) =>
  (date: string, now = houseNow()): Countdown => {
    const left = stringToEpochTime(date) - now;
    if (left < 0) return { kind: 'Passed' };
    const days = left < day ? 0 : wholeDays(Math.floor(left / 1000) / (day / 1000));
    return days > 0
      ? { kind: 'Days', days }
      : { kind: 'Milliseconds', milliseconds: Math.floor(left / 1000) * 1000 };
  };

/** Counts 36 hours as two days. */
export const dateToCountdown = countdown(Math.round);
/** Counts 36 hours as one day. */
export const dateToCountdownOld = countdown(Math.floor);

export type TimerViewModel = {
  color: ColorName;
  text: string;
  /** The time left, while a countdown runs. */
  dateInMs?: number;
};

export const makeViewModel = (
  color: ColorName | undefined,
  text: string,
  dateInMs?: number,
): TimerViewModel => ({ color: color ?? 'Navy100', text, dateInMs });

type Until = {
  date: string | undefined;
  passed: TimerViewModel;
  label: string;
  isUrgent: (millisecondsLeft: number) => boolean;
  /** An event farther away is not counted down to. */
  daysShown: number;
};

const inItsLastHour = (left: number) => left < hour;
const aWeek = 7;

function until({ date, passed, label, isUrgent, daysShown }: Until, now?: number) {
  if (!date) return undefined;
  const left = dateToCountdown(date, now);
  if (left.kind === 'Passed') return passed;
  if (left.kind === 'Milliseconds') {
    const color = isUrgent(left.milliseconds) ? 'Red60' : undefined;
    return makeViewModel(color, label, left.milliseconds);
  }
  return left.days > daysShown
    ? undefined
    : makeViewModel(undefined, `${dayOrDaysString(left.days)} ${label}`);
}

export type TimerInputs = {
  auctionType: Auction['auctionType'];
  auctionState: Auction['state'];
  auctionDates: Pick<Auction['auctionDates'], 'open' | 'end' | 'liveBidding'>;
  currentSession?: Pick<Session, 'sessionDate'>;
  nextSession?: Pick<Session, 'sessionDate'>;
};

/** Nothing where there is nothing to tell. */
export function getViewModel(
  auctionType: Auction['auctionType'],
  auctionState: Auction['state'],
  { open, end, liveBidding }: TimerInputs['auctionDates'],
  currentSession?: TimerInputs['currentSession'],
  nextSession?: TimerInputs['nextSession'],
  now?: number,
): TimerViewModel | undefined {
  const isLive = auctionType === 'Live';
  switch (auctionState) {
    case 'Published':
      return until(
        {
          date: open,
          passed: makeViewModel(undefined, biddingOpensSoon_string()),
          label: untilBiddingOpens_string(),
          isUrgent: () => false,
          daysShown: aWeek,
        },
        now,
      );
    case 'Opened':
      return until(
        {
          date: isLive ? liveBidding : end,
          passed: isLive
            ? makeViewModel(undefined, auctionOpening_string())
            : makeViewModel('Red60', lotsAreClosing_string()),
          label: isLive ? untilLiveAuction_string() : untilLotsBeginClosing_string(),
          isUrgent: inItsLastHour,
          daysShown: aWeek,
        },
        now,
      );
    case 'Live':
    case 'Paused':
      if (!isLive) return undefined;
      if (currentSession || !nextSession) return makeViewModel('Red60', liveNow_string());
      return until(
        {
          date: nextSession.sessionDate,
          passed: makeViewModel('Red60', sessionOpening_string()),
          label: untilNextSession_string(),
          isUrgent: () => true,
          daysShown: Infinity,
        },
        now,
      );
    case 'Closing':
      return isLive ? undefined : makeViewModel('Red60', lotsAreClosing_string());
    case 'Closed':
      return makeViewModel('Black80', auctionClosed_string());
    default:
      return undefined;
  }
}
