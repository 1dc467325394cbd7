import type { Store } from '../store/store';
import type { Auction, Lot } from '../store/types';
import { adjustBid, cancelBids, currentBid, isReserveMet, undoBid } from './book';
import { capOf, tellCaps } from './caps';
import { askToLookAgain, record, type Facts } from './events';
import { rewindSession } from './rostrum';
import { clearAsk, leaderOf, standing, takeAnswer, takeBid } from './take';

/** What the house sets right by hand. */

function tell(store: Store, auction: Auction, lot: Lot, kind: string, facts?: Facts) {
  record(store, auction, kind, lot, facts);
  store.announce({ kind: 'lot', auctionId: auction.id, lotId: lot.id });
}

export function undoLastBid(store: Store, auction: Auction, lot: Lot) {
  const undone = undoBid(lot);
  if (!undone) throw new Error(`Lot ${lot.nr} has no bid to take back`);
  clearAsk(store, auction, lot);
  // It was a lowered price that had taken the place of all others: they are bid again.
  if (!lot.bids.length) cancelBids(auction, lot);
  const leader = leaderOf(auction, lot);
  tell(store, auction, lot, 'AdminUndoBid', {
    ...standing(auction, lot),
    previousCurrentBid: undone.amount,
    paddleId: leader?.paddle,
  });
  // The event tells neither how much more the leader would pay nor who has no bid on the lot now.
  for (const clientId of new Set([leader?.clientId, undone.clientId])) {
    if (clientId !== undefined) askToLookAgain(store, auction, clientId);
  }
}

export function setCurrentBid(store: Store, auction: Auction, lot: Lot, amount: number) {
  const isLowered = amount < (currentBid(lot) ?? 0);
  adjustBid(auction, lot, amount, store.now());
  clearAsk(store, auction, lot);
  const facts = standing(auction, lot);
  const isLive = auction.type === 'Live';
  if (isLowered) {
    tell(store, auction, lot, isLive ? 'CurrentBidLowered' : 'CurrentBidLoweredEvent', {
      ...facts,
      newCurrentBid: amount,
      by: lot.bids.at(-1)?.clientId,
    });
  } else {
    tell(store, auction, lot, isLive ? 'AdjustCurrentBid' : 'AdjustCurrentBidEvent', facts);
    // Rooms pass the adjustment over and take the price from the auctioneer's bid that goes with it.
    if (isLive) tell(store, auction, lot, 'AdminBid', { ...facts, bidType: 'Adjusted' });
  }
  askToLookAgain(store, auction);
}

export function cancelClientBids(store: Store, auction: Auction, lot: Lot, clientId: string) {
  cancelBids(auction, lot, clientId);
  const isLive = auction.type === 'Live';
  tell(store, auction, lot, isLive ? 'CancelUserBidsForLot' : 'CancelUserBidsForLotEventV2');
}

export function setAsk(store: Store, auction: Auction, lot: Lot, amount: number | undefined) {
  if (amount === undefined) return clearAsk(store, auction, lot);
  if (amount <= (currentBid(lot) ?? 0)) throw new Error(`${amount} is no bid on lot ${lot.nr}`);
  lot.customAsk = amount;
  tell(store, auction, lot, 'AdjustBidAsk', { customBidAsk: amount });
}

export function setIncrement(
  store: Store,
  auction: Auction,
  lot: Lot,
  increment: number,
  until: number | undefined,
) {
  lot.customIncrement = { increment, until };
  tell(store, auction, lot, 'AdjustBidIncrement', { customBidIncrement: increment, until });
}

export function setStartingBid(store: Store, auction: Auction, lot: Lot, amount: number) {
  lot.startingBid = amount;
  tell(store, auction, lot, 'StartingBidUpdated', { startingBid: amount });
}

/** With another reserve the leader's maximum may be enough, or the consignor may answer it. */
export function setReserve(store: Store, auction: Auction, lot: Lot, amount: number | undefined) {
  const before = leaderOf(auction, lot);
  lot.reserve = amount;
  tell(store, auction, lot, 'ReserveUpdatedEvent', { reserveMet: isReserveMet(lot) });
  const leader = leaderOf(auction, lot);
  if (leader) takeBid(store, auction, lot, { ...leader, channel: 'Online' });
  else takeAnswer(store, auction, lot);
  tellCaps(store, auction, lot, before);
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
  if (auction.type === 'Timed') return askToLookAgain(store, auction, clientId);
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
