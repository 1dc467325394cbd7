import type { Store } from '../store/store';
import type { Auction, Lot } from '../store/types';
import { adjustBid, cancelBids, currentBid, isReserveMet, undoBid } from './book';
import { capOf } from './caps';
import { record, type Facts } from './events';
import { rewindSession } from './rostrum';
import { standing } from './take';

/** What the house sets right by hand. The two kinds of sale have their own names for some of it. */

function tell(
  store: Store,
  auction: Auction,
  lot: Lot,
  kinds: { Live?: string; Timed?: string },
  facts?: Facts,
) {
  const kind = kinds[auction.type];
  if (!kind) throw new Error(`Not in a ${auction.type.toLowerCase()} sale`);
  record(store, auction, kind, lot, facts);
  store.announce({ kind: 'lot', auctionId: auction.id, lotId: lot.id });
}

export function undoLastBid(store: Store, auction: Auction, lot: Lot) {
  const undone = undoBid(lot);
  if (!undone) throw new Error(`Lot ${lot.nr} has no bid to take back`);
  tell(
    store,
    auction,
    lot,
    { Live: 'AdminUndoBid' },
    {
      ...standing(auction, lot),
      previousCurrentBid: undone.amount,
      paddleId: lot.bids.at(-1)?.paddle,
    },
  );
}

export function setCurrentBid(store: Store, auction: Auction, lot: Lot, amount: number) {
  const isLowered = amount < (currentBid(lot) ?? 0);
  adjustBid(auction, lot, amount, store.now());
  const facts = standing(auction, lot);
  if (isLowered) {
    const kinds = { Live: 'CurrentBidLowered', Timed: 'CurrentBidLoweredEvent' };
    return tell(store, auction, lot, kinds, {
      ...facts,
      newCurrentBid: amount,
      by: lot.bids.at(-1)?.clientId,
    });
  }
  tell(store, auction, lot, { Live: 'AdjustCurrentBid', Timed: 'AdjustCurrentBidEvent' }, facts);
  // Rooms pass the adjustment over and take the price from the auctioneer's bid that goes with it.
  if (auction.type === 'Live') {
    tell(store, auction, lot, { Live: 'AdminBid' }, { ...facts, bidType: 'Adjusted' });
  }
}

export function cancelClientBids(store: Store, auction: Auction, lot: Lot, clientId: string) {
  cancelBids(auction, lot, clientId);
  const kinds = { Live: 'CancelUserBidsForLot', Timed: 'CancelUserBidsForLotEventV2' };
  tell(store, auction, lot, kinds);
}

export function setAsk(store: Store, auction: Auction, lot: Lot, amount: number | undefined) {
  lot.customAsk = amount;
  if (amount === undefined) tell(store, auction, lot, { Live: 'ClearAdjustedBidAsk' });
  else tell(store, auction, lot, { Live: 'AdjustBidAsk' }, { customBidAsk: amount });
}

export function setIncrement(
  store: Store,
  auction: Auction,
  lot: Lot,
  increment: number,
  until: number | undefined,
) {
  lot.customIncrement = { increment, until };
  const facts = { customBidIncrement: increment, until };
  tell(store, auction, lot, { Live: 'AdjustBidIncrement' }, facts);
}

export function setStartingBid(store: Store, auction: Auction, lot: Lot, amount: number) {
  lot.startingBid = amount;
  tell(store, auction, lot, { Live: 'StartingBidUpdated' }, { startingBid: amount });
}

export function setReserve(store: Store, auction: Auction, lot: Lot, amount: number | undefined) {
  lot.reserve = amount;
  const facts = { reserveMet: isReserveMet(lot) };
  tell(store, auction, lot, { Timed: 'ReserveUpdatedEvent' }, facts);
}

export function setBidCap(
  store: Store,
  auction: Auction,
  clientId: string,
  amount: number | undefined,
) {
  const registration = auction.registrations.get(clientId);
  if (!registration) throw new Error(`${clientId} is not registered for auction ${auction.id}`);
  registration.bidCap = amount;
  const cap = capOf(auction, clientId);
  const facts = { userId: clientId, audience: clientId };
  if (auction.type === 'Timed') return;
  if (!cap) return void record(store, auction, 'RemovedBidCap', undefined, facts);
  const { amount: maxAmount, ...rest } = cap;
  record(store, auction, 'SetBidCap', undefined, { ...facts, maxAmount, ...rest });
}

/** Begins a live sale again: what happened in the room is void, earlier bids stay. */
export function rewindAuction(store: Store, auction: Auction) {
  const start = auction.dates.liveBidding ?? store.now();
  for (const lot of auction.lots) {
    lot.state = 'Published';
    lot.sold = false;
    lot.hammerPrice = undefined;
    lot.bids = [];
    lot.maxima = lot.maxima.filter(({ at }) => at < start);
    cancelBids(auction, lot);
  }
  auction.currentLotId = undefined;
  for (const session of auction.sessions) {
    if (session.state !== 'PreOpen') rewindSession(store, auction, session);
  }
  record(store, auction, 'AuctionRewound');
  store.announce({ kind: 'auction', auctionId: auction.id });
}
