import type { Auction, Incomplete, Lot } from '@/api/auction';

/**
 * What the house couldn't tell. When a service behind it fails for a moment, an answer has an error,
 * and the first null on the way to its place is a hole: neither a value nor the lack of one. What was
 * known before goes on standing there for as long as it is worth something (`holes.ts`). Where nothing
 * is, the field is empty, and its record names it under `unknown`: whoever reads an empty field that
 * matters asks here first, claims nothing of it and doesn't reckon with it.
 */
export const isUnknown = <Known extends Incomplete>(
  record: Known,
  ...places: (keyof Known | 'premiums.finalPrice')[]
): boolean => places.some((place) => isUnknownAt(record, String(place)));

/** The same for a place that an answer names. */
export const isUnknownAt = (record: Incomplete, place: string): boolean =>
  record.unknown !== undefined && record.unknown.includes(place) && isEmpty(record, place);

/** What has been learnt since is no longer unknown, whoever has entered it. */
const isEmpty = (record: unknown, place: string): boolean =>
  place
    .split('.')
    .reduce((value, step) => (value as Record<string, unknown> | undefined)?.[step], record) ===
  undefined;

/** No price can be told of the lot: neither what is bid for it nor where it starts. */
export const isPriceUnknown = (lot: Pick<Lot, 'currentBid' | 'startingBid' | 'unknown'>): boolean =>
  isUnknown(lot, 'currentBid') || (lot.currentBid === undefined && isUnknown(lot, 'startingBid'));

/** The next bid on the lot can't be reckoned, nor what the client has bid on it so far. */
export const isBidUnknown = (
  sale: Pick<Auction, 'biddingInfo' | 'unknown'>,
  lot: Parameters<typeof isPriceUnknown>[0] &
    Pick<Lot, 'leader' | 'absenteeBid' | (typeof ownSteps)[number]>,
): boolean =>
  isUnknown(sale, 'biddingInfo') ||
  isPriceUnknown(lot) ||
  isUnknown(lot, 'leader', 'absenteeBid', ...ownSteps);

/** Steps that the room has set for one lot. */
export const ownSteps = ['customBidAsk', 'customBidIncrement', 'customIncrementUntil'] as const;
