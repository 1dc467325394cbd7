/*
 * Derives display texts from a sale's state, dates, place and total. Tables keyed by state hold
 * the wording as functions, called only when a label is asked for, and a state without an entry
 * gives an empty label instead of an error. Two public functions for bidding times come from one
 * builder and differ only in their table. Clock times pass through one formatter that also sets
 * capitals.
 */
import type { Auction, Lot } from '@/api/auction';
import type { ColorName } from '@/core/colors';
import { dateByDiscardingTimeZone, type DateInput } from '@/core/dates';
import { formatDate } from '@/core/formatDate';
import { houseNow } from '@/core/houseTime';
import { toCapitals } from '@/core/textTools';
import { formatAmount } from '@/core/utilities';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';

/** Short labels that tell where a sale stands, in the language of the moment. */

const texts = textsOf('Utils');

export type AuctionStateTag = { label: string; tagColor: ColorName };

/**
 * In milliseconds: 24 × 60 × 60 × 1000.
 */
const day = 86_400_000;

const timedTags: Partial<Record<string, (closingTime: Date) => AuctionStateTag>> = {
  Closing: () => ({ label: texts.lotsAreClosing(), tagColor: 'RustyRed' }),
  // Measured by the house's clock. With 23 hours left the sale is closing soon, with exactly 24 it
  // is not yet, and a time already past gives a negative difference, which counts as soon.
  Opened: (closingTime) =>
    closingTime.getTime() - houseNow() < day
      ? { label: texts.closingSoon(), tagColor: 'SquashYellow' }
      : { label: texts.acceptingBids(), tagColor: 'PeaGreen' },
  Published: () => ({ label: texts.preview(), tagColor: 'Black' }),
};

export function getAuctionStateTag(
  auctionType: Auction['auctionType'] | undefined,
  auctionState: Auction['state'],
  closingTime: Date,
): AuctionStateTag {
  const none: AuctionStateTag = { label: '', tagColor: 'Transparent' };
  // Comes before the look at the type, so that a live sale is tagged even while its type is
  // unknown.
  if (auctionState === 'Live') return { label: texts.live(), tagColor: 'StrawberryTwo' };
  // Has to precede the next line, which would otherwise treat an unknown type as a timed sale.
  if (auctionType === undefined) return none;
  if (auctionType !== 'Live') return timedTags[auctionState]?.(closingTime) ?? none;
  return auctionState === 'Opened' ? { label: texts.acceptingBids(), tagColor: 'PeaGreen' } : none;
}

/** Shown as "label: time stamp", and only with a time stamp. */
export type BiddingTimeState = { label: string; timeStamp: string };

type AuctionDates = Partial<
  Pick<Auction['auctionDates'], 'open' | 'close' | 'end' | 'liveBidding'>
>;
/**
 * A pair of the text and the choice of its date. Leaving out the second keeps the time stamp
 * empty.
 */
type Wording = Partial<
  Record<string, [text: () => string, date?: (dates: AuctionDates) => string | undefined]>
>;

/**
 * `||` lets an empty close fall through to the end, which `??` would not do.
 */
const timedWording: Wording = {
  Published: [StringConstants.onlineBiddingOpens, ({ open }) => open],
  Opened: [StringConstants.onlineBiddingCloses, ({ end }) => end],
  Closing: [StringConstants.onlineBiddingCloses, ({ close, end }) => close || end],
  Closed: [StringConstants.onlineBiddingClosed, ({ close, end }) => close || end],
};

/**
 * The end is not used here: a closed sale without a close tells when its live bidding began.
 */
const liveWording: Wording = {
  Published: [texts.liveAuctionBegins, ({ liveBidding }) => liveBidding],
  Opened: [texts.liveAuctionBegins, ({ liveBidding }) => liveBidding],
  Live: [texts.liveAuctionHappeningNow],
  Closing: [texts.liveAuctionHappeningNow],
  Closed: [texts.liveAuctionClosed, ({ close, liveBidding }) => close || liveBidding],
};

export const formatLiveAuctionBiddingTime = (date?: string): string =>
  getDateWithFormat(date, 'DD MMM YYYY | h:mm a z');

const biddingTime =
  (wording: Wording) =>
  (
    dates: AuctionDates,
    auctionState: Auction['state'],
    format = formatLiveAuctionBiddingTime,
  ): BiddingTimeState => {
    // An unlisted state leaves both undefined, which gives an empty label and an empty time stamp.
    const [text, date] = wording[auctionState] ?? [];
    // The chosen date may be undefined, so a format passed in has to cope with that.
    return { label: text?.().toUpperCase() ?? '', timeStamp: date ? format(date(dates)) : '' };
  };

export const getAuctionBiddingTimeState = biddingTime(timedWording);
/** The dates can be given another form than that of the bidding times. */
export const getLiveAuctionBiddingTimeState = biddingTime(liveWording);

/** A date in capitals, but for accented letters; nothing for no date. */
export const getDateWithFormat = (date: DateInput, pattern: string): string =>
  toCapitals(formatDate(date, pattern));

/** The time is that of the beginning. A single date counts only together with its place. */
export function getAuctionLocationDateString(
  location: string | undefined,
  start: string | undefined,
  single: string | undefined,
  end: string | undefined,
  isShort = true,
): string {
  // A start wins over a single date. With neither, or a single date without its place, the whole
  // line is empty, even if an end is given.
  const first = start || (location && single);
  if (!first) return '';
  const dayOf = (date: string) => getDateWithFormat(date, isShort ? 'DD MMM' : 'DD MMM YYYY');
  // A range needs both start and end. An end beside a single date is ignored.
  const days = start && end ? `${dayOf(start)} - ${dayOf(end)}` : dayOf(first);
  const parts = [days, getDateWithFormat(first, 'h:mm a z'), location && toCapitals(location)];
  // Dropping empty parts keeps separators from standing beside nothing.
  return parts.filter(Boolean).join(' | ');
}

/** The day as the date's text names it, whatever the device's zone. */
export const getAuctionLocationDateStringWithoutTimeZone = (
  date: string | undefined,
  location: string | undefined,
): string =>
  [date && dateByDiscardingTimeZone(date), location && toCapitals(location)]
    .filter(Boolean)
    .join(' | ');

/** Lots that take bids come first. */
export const getMyBidsLotStateOrder = (lotState: Lot['state']): 1 | 2 =>
  lotState === 'Published' || lotState === 'Opened' ? 1 : 2;

/**
 * Only a missing text falls back to the sum, so an empty one is kept. 1234567 in GBP becomes
 * "1,234,567 GBP"; with neither source the result is undefined.
 */
export const getSaleTotal = (
  saleTotal: string | undefined,
  aggregated: Pick<Auction['aggregated'], 'totalPrice'> | undefined,
  currency: string,
): string | undefined =>
  saleTotal ?? (aggregated && `${formatAmount(aggregated.totalPrice)} ${currency}`);
