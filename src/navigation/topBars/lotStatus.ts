import type { Auction } from '@/api/auction';
import { moment, type Moment } from '@/core/moment';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';

const { lotClosesIn_string } = textsOf('TimedLotDetailNavigationHeader');
const { day_string, days_string } = textsOf('AuctionTimer');

/** What a timed sale says under the title of its lots: words, or the time that is left. */
export type LotStatus =
  | { kind: 'text'; first: string; second?: string }
  | { kind: 'countdown'; to: Moment; label: string; fallback: string };

type Sale = Pick<Auction, 'state' | 'auctionDates'>;
type Lot = Pick<Auction['lots'][number], 'state' | 'closingTime' | 'withdrawn'>;

const countdown = (to: string, label: string, fallback: string): LotStatus => ({
  kind: 'countdown',
  to: moment(to),
  label,
  fallback,
});

const closingLabels: Partial<Record<string, () => string>> = {
  Published: lotClosesIn_string,
  Extended: StringConstants.biddingExtended,
};

export function lotStatus(
  { state, auctionDates }: Sale,
  lot?: Lot,
  now = Date.now(),
): LotStatus | undefined {
  if (state === 'Closed') return { kind: 'text', first: StringConstants.auctionClosed() };
  // Whatever time its sale has left, nobody can bid on it.
  if (lot?.withdrawn || lot?.state === 'Closed') return undefined;
  if (state === 'Closing') {
    const label = lot && closingLabels[lot.state]?.();
    if (!label || !lot.closingTime) return undefined;
    return countdown(lot.closingTime, label, StringConstants.lotIsClosing());
  }
  const end = auctionDates.end;
  if (state !== 'Opened' || !end) return undefined;
  // Once the end has passed, the countdown shows its fallback.
  const daysLeft = moment(end).diff(now, 'days', true);
  if (daysLeft >= 1) {
    const days = Math.round(daysLeft);
    const first = days === 1 ? day_string({ day: days }) : days_string({ days });
    return { kind: 'text', first, second: StringConstants.leftToBid() };
  }
  return countdown(end, StringConstants.lotsBeginClosingIn(), StringConstants.auctionClosing());
}
