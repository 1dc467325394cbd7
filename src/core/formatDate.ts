import { formatIn, getTimeZone, localAuctionDate, type DateInput } from './dates';

export const formatDate = (date: DateInput, pattern: string, zone = getTimeZone()): string =>
  formatIn(zone, date, pattern);

export const formatAuctionDate = (
  date: DateInput,
  auctionZone = getTimeZone(),
  userZone?: string,
) => localAuctionDate(date, auctionZone, userZone);
