import { dateText } from '../dates';
import type { Store } from '../store/store';
import type { Auction, Lot } from '../store/types';
import { record } from './events';
import { closeAuction, closeLot, openAuction, setState } from './rostrum';
import { lastMinute } from './take';

const isOpen = ({ state, withdrawn }: Lot): boolean =>
  !withdrawn && (state === 'Published' || state === 'Extended');

/** Lots of a timed sale that still take bids, the next to close first. */
export const openLots = ({ lots }: Auction): Lot[] =>
  lots.filter(isOpen).sort((one, other) => (one.closingTime ?? 0) - (other.closingTime ?? 0));

/** Brings a timed sale up to the present moment. */
export function keepTime(store: Store, auction: Auction) {
  const now = store.now();
  if (auction.state === 'Published' && now >= auction.dates.open) openAuction(store, auction);
  if (auction.state !== 'Opened' && auction.state !== 'Closing') return;

  const open = openLots(auction);
  const isDue = ({ closingTime = Infinity }: Lot, ahead = 0) => closingTime <= now + ahead;
  // A lot that was reopened may close days before the others begin to.
  const isClosing =
    auction.dates.end <= now + lastMinute || (open[0] && isDue(open[0], lastMinute));
  const state = isClosing ? 'Closing' : 'Opened';
  if (auction.state !== state) setState(store, auction, state);
  for (const lot of open) {
    if (!isDue(lot)) return;
    closeLot(store, auction, lot);
  }
  if (open.length || now >= auction.dates.close) closeAuction(store, auction);
}

/** Takes bids on a closed lot again. */
export function reopenTimedLot(store: Store, auction: Auction, lot: Lot, closingTime: number) {
  lot.state = 'Published';
  lot.sold = false;
  lot.hammerPrice = undefined;
  lot.closingTime = closingTime;
  auction.dates.close = Math.max(auction.dates.close, closingTime);
  record(store, auction, 'LotReopenedEvent', lot, { newClosingTime: dateText(closingTime) });
  // A sale that had ended takes bids again.
  setState(store, auction, auction.state === 'Closed' ? 'Closing' : auction.state);
  store.announce({ kind: 'lot', auctionId: auction.id, lotId: lot.id });
}

/** Moves the end of a timed sale, and of every lot that is still open with it. */
export function extendAuction(store: Store, auction: Auction, milliseconds: number) {
  auction.dates.close += milliseconds;
  auction.dates.end += milliseconds;
  const lots = openLots(auction);
  for (const lot of lots) {
    lot.closingTime! += milliseconds;
    lot.state = 'Published';
  }
  auction.state = 'Opened';
  record(store, auction, 'AuctionExtendedEvent', undefined, {
    newAuctionClosingTime: dateText(auction.dates.end),
    auctionCloseDate: dateText(auction.dates.close),
    lotClosingTimes: lots.map(({ id, closingTime }) => ({
      lotId: id,
      newClosingTime: dateText(closingTime!),
    })),
  });
  store.announce({ kind: 'auction', auctionId: auction.id });
}
