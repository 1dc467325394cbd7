import { formatDate } from '@/core/formatDate';
import { tarnelAuctionRegex } from '@/core/urls';
import { formatAmount } from '@/core/utilities';
import { removeHtmlTags } from '@/core/textTools';
import { SEARCH_RESULTS_HIT } from '@/core/vocabulary/appConstants';

/** Anything that can be found on the house's web site. Times are milliseconds since 1970. */
export type SearchHit = {
  objectID: string;
  /** One of `SEARCH_RESULTS_HIT.TYPE`; the house may add others. */
  type: string;
  title?: string;
  /** With markup. */
  details?: string;
  auctionDetails?: string;
  listPrice?: number;
  currency?: string;
  startDate?: number;
  endDate?: number;
  locations?: string[];
  phoneNumber?: string;
  artists?: string[];
  image?: string;
  url?: string;
  /** As the content platform calls it. */
  auctionType?: string;
  saleNumber?: string;
  lotNumber?: string;
  departments?: string[];
};

const { TYPE, IMAGE_ROUND_TYPE } = SEARCH_RESULTS_HIT;

/** People and makers, whose pictures are round, are named by their details. */
export const getSearchItemTitle = ({ type, title, details }: SearchHit): string | undefined =>
  IMAGE_ROUND_TYPE.has(type) ? removeHtmlTags(details) : title;

const details = (hit: SearchHit) =>
  removeHtmlTags(hit.details)?.replaceAll('Estimate: ', '') || undefined;

function datesAndPlace({ startDate, endDate, locations = [] }: SearchHit): string | undefined {
  if (!startDate || !endDate) return locations[0];
  const [first, last] = [formatDate(startDate, 'DD MMM'), formatDate(endDate, 'DD MMM YYYY')];
  return `${first.toUpperCase()}-${last.toUpperCase()}, ${locations[0] ?? ''}`;
}

const subtitles: Partial<Record<string, (hit: SearchHit) => string | undefined>> = {
  [TYPE.LOT]: details,
  [TYPE.MUSEUM]: details,
  [TYPE.TEAM_MEMBER]: details,
  [TYPE.AUCTION]: ({ auctionDetails = '' }) => auctionDetails,
  [TYPE.BUY_NOW]: ({ listPrice, currency = '' }) =>
    listPrice ? `${formatAmount(listPrice)} ${currency}` : undefined,
  [TYPE.EXHIBITION]: datesAndPlace,
  [TYPE.TRAVELLING_EXHIBITION]: datesAndPlace,
  [TYPE.VENUE_LOCATION]: ({ phoneNumber }) => phoneNumber,
};

export const getSearchItemSubtitle = (hit: SearchHit): string | undefined =>
  subtitles[hit.type]?.(hit);

/** What a hit says under its picture. */
export function linesOf(hit: SearchHit): (string | undefined)[] {
  const [title, subtitle] = [getSearchItemTitle(hit), getSearchItemSubtitle(hit)];
  // Both are the same text for the house's own people.
  const lines = [title, subtitle === title ? undefined : subtitle];
  const { artists = [] } = hit;
  return artists.length > 0 ? [artists.join(', '), ...lines] : lines;
}

/** Whether an address names a sale by its id. */
export const isNonSlugTarnelAuctionUrl = (url: string): boolean => tarnelAuctionRegex.test(url);

export function getAuctionSlugFromUrl(url: string): { year: string; name: string } {
  const [year = '', name = ''] = url.split('/').slice(-2);
  return { year, name };
}
