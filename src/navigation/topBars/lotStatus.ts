import type { Auction } from '@/api/auction';
import { houseNow } from '@/core/houseTime';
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

/** Whole days as words. Once the time has passed, the countdown shows its fallback. */
function timeLeft(to: string, now: number, label: string, fallback: string): LotStatus {
  const daysLeft = moment(to).diff(now, 'days', true);
  if (daysLeft < 1) return { kind: 'countdown', to: moment(to), label, fallback };
  const days = Math.round(daysLeft);
  const first = days === 1 ? day_string({ day: days }) : days_string({ days });
  return { kind: 'text', first, second: StringConstants.leftToBid() };
}

const closingLabels: Partial<Record<string, () => string>> = {
  Published: lotClosesIn_string,
  Extended: StringConstants.biddingExtended,
};

export function lotStatus(
  { state, auctionDates: { end } }: Sale,
  lot?: Lot,
  now = houseNow(),
): LotStatus | undefined {
  if (state === 'Closed') return { kind: 'text', first: StringConstants.auctionClosed() };
  // Whatever time its sale has left, nobody can bid on it.
  if (lot?.withdrawn || lot?.state === 'Closed') return undefined;
  const closes = lot?.closingTime;
  // A lot that was reopened may close before the others begin to.
  const isFirst = closes && end && new Date(closes) < new Date(end);
  if (state === 'Closing' || (state === 'Opened' && isFirst)) {
    const label = lot && closingLabels[lot.state]?.();
    return label && closes
      ? timeLeft(closes, now, label, StringConstants.lotIsClosing())
      : undefined;
  }
  return state === 'Opened' && end
    ? timeLeft(end, now, StringConstants.lotsBeginClosingIn(), StringConstants.auctionClosing())
    : undefined;
}
