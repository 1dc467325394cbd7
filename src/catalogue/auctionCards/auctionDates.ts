import {
  DateFormats,
  formatIn,
  getDifferenceInHours,
  getTimeZone,
  getTimezoneAbbreviation,
  now,
  parseZone,
  type DateInput,
} from '@/core/dates';
import {
  AuctionDisplayState,
  AuctionState,
  AuctionType,
  TimedBidPhase,
} from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';
import { isWide } from '@/ui/useSideSpacing';

/** What lists of auctions tell of an auction's state and of its next date. */

const { Live, Timed } = AuctionType;

/** Whatever is no live auction follows the rules of timed ones. */
const kindOf = (auctionType: string | undefined) => (auctionType === Live ? Live : Timed);

type ByState<Value> = Partial<Record<string, Value>>;

const statusLines: Record<AuctionType, ByState<() => string>> = {
  Live: {
    [AuctionState.Published]: StringConstants.auctionStatuStringLiveAuctionBegins,
    [AuctionState.Opened]: StringConstants.auctionStatuStringLiveAuctionBegins,
    [AuctionState.Live]: StringConstants.auctionStatuStringLiveAuctionHappeningNow,
    [AuctionState.Closed]: StringConstants.auctionStatuStringAuctionClosed,
  },
  Timed: {
    [AuctionState.Published]: StringConstants.auctionStatuStringOnlineBiddingOpens,
    [AuctionState.Opened]: StringConstants.auctionStatuStringOnlineBiddingCloses,
    [AuctionState.Closing]: () => `${StringConstants.lotsAreClosing()}:`,
    [AuctionState.Closed]: StringConstants.auctionStatuStringOnlineBiddingClosed,
  },
};

export const getAuctionStatusLine = (
  auctionType: string | undefined,
  state: string,
): string | undefined => statusLines[kindOf(auctionType)][state]?.();

/** An auction as the client API tells of it. */
export type DatedAuction = {
  type?: string;
  state: string;
  dates?: {
    __typename?: string;
    acceptsBids?: string;
    goesLive?: string;
    startsToClose?: string;
    closed?: string;
  };
};
type DateName = Exclude<keyof NonNullable<DatedAuction['dates']>, '__typename'>;

const displayDates: Record<AuctionType, ByState<DateName>> = {
  Live: { Published: 'goesLive', Opened: 'goesLive', Closed: 'closed' },
  Timed: {
    Published: 'acceptsBids',
    Opened: 'startsToClose',
    Closing: 'startsToClose',
    Closed: 'closed',
  },
};

export function getAuctionDisplayDate({ type, state, dates }: DatedAuction): string | undefined {
  const name = displayDates[kindOf(type)][state];
  return name && dates?.[name];
}

/** Whether what is told to come next in an auction has come by now. */
export function isOvertaken(auction: DatedAuction, time: number): boolean {
  const { Published, Opened } = AuctionState;
  const date = getAuctionDisplayDate(auction);
  const isToCome = auction.state === Published || auction.state === Opened;
  return isToCome && date !== undefined && Date.parse(date) <= time;
}

/** A client who bids in a live auction goes on seeing when it began. */
export const getMyBidsAuctionDisplayDate = (auction: DatedAuction): string | undefined =>
  auction.type === Live && auction.state === AuctionState.Live
    ? auction.dates?.goesLive
    : getAuctionDisplayDate(auction);

export const getAuctionCountdownDate = ({ type, dates }: DatedAuction): string =>
  (type === Live ? dates?.goesLive : dates?.startsToClose) ?? '';

/** An auction as the search tells of it; its dates are seconds since 1970. */
export type AuctionHit = {
  objectID: string;
  name: string;
  auctionType: string;
  state: string;
  auctionDates?: Partial<
    Record<'startDate' | 'liveBiddingDate' | 'openDate' | 'endDate' | 'closeDate', number>
  >;
  displayLocation?: { name?: string; timezone?: string };
};
type HitDate = keyof NonNullable<AuctionHit['auctionDates']>;

/** The first date that the auction has counts. */
const hitDates: Record<AuctionType, ByState<HitDate[]>> = {
  Live: {
    Published: ['startDate'],
    Opened: ['liveBiddingDate', 'startDate'],
    Live: ['liveBiddingDate'],
    Closed: ['closeDate'],
  },
  Timed: {
    Published: ['openDate'],
    Opened: ['endDate'],
    Closing: ['endDate'],
    Closed: ['closeDate'],
  },
};

const displaySeconds = ({ auctionType, state, auctionDates = {} }: AuctionHit): number =>
  hitDates[kindOf(auctionType)][state]?.map((name) => auctionDates[name]).find(Boolean) ?? 0;

export function getAuctionDisplayDateAlgolia(auction: AuctionHit): string | undefined {
  const seconds = displaySeconds(auction);
  return seconds ? new Date(seconds * 1000).toISOString() : undefined;
}

export const isDateValid = (date: DateInput): boolean => parseZone(date).isValid();

/** "5 Mar 2021 • 2:07 PM GMT", on the clock of the zone. */
export function getAuctionDateString(
  date: DateInput,
  timezone: string = getTimeZone(),
  isFullMonth = false,
): string {
  if (!date || !timezone) return '';
  const day = isFullMonth
    ? DateFormats.AUCTION_CARD_DATE_FULL_MONTH_FORMAT_STRING
    : DateFormats.AUCTIONCARD_DATE_FORMAT_STRING;
  const pattern = `${day} • ${DateFormats.AUCTION_CARD_TIME_FORMAT}`;
  return `${formatIn(timezone, date, pattern)} ${getTimezoneAbbreviation(date, timezone)}`;
}

export const attachLocationToString = (text: string, location: string): string =>
  `${text} • ${location}`;

export const isAuctionLiveNow = (state?: string, auctionType?: string): boolean =>
  state === AuctionState.Live && auctionType === Live;

/** Whether a timed auction still has a day or more; one whose end is unknown or past has not. */
export const hasDayLeft = (endDate: DateInput, time: DateInput = now()): boolean =>
  getDifferenceInHours(endDate, time) >= 24;

/** What an auction counts as where auctions are ordered. */
export function getAuctionDisplayState(
  state: string,
  endDate: DateInput,
  auctionType?: string,
): string {
  if (state !== AuctionState.Opened) return state;
  return auctionType === Live || hasDayLeft(endDate)
    ? TimedBidPhase.AcceptingBids
    : AuctionDisplayState.ClosingSoon;
}

/** By the place of the display state in `order`, unlisted ones first; then the next date first. */
export function sortUpcomingAuctions<Hit extends AuctionHit>(
  auctions: readonly Hit[],
  order: readonly string[],
): Hit[] {
  const keyed = auctions.map((auction) => {
    const { state, auctionDates, auctionType } = auction;
    const endDate = auctionDates?.endDate && auctionDates.endDate * 1000;
    return {
      auction,
      place: order.indexOf(getAuctionDisplayState(state, endDate, auctionType)),
      date: displaySeconds(auction) || Infinity,
    };
  });
  return keyed
    .sort(
      (one, other) =>
        one.place - other.place || (one.date < other.date ? -1 : Number(one.date > other.date)),
    )
    .map(({ auction }) => auction);
}

/** How many cards stand side by side. */
export const getNumColumns = (window: { width: number; height: number }): number =>
  isWide(window.width) ? (window.height >= window.width ? 2 : 3) : 1;
