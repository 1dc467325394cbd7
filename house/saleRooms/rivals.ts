import type { Store } from '../store/store';
import type { Auction, BidChannel, Lot } from '../store/types';
import { askOf, stepAtMost } from './bidTable';

/** A number from 0 to 1 that belongs to a text: the same at every start. */
export function chance(text: string): number {
  let hash = 2166136261;
  for (let index = 0; index < text.length; index++) {
    hash = Math.imul(hash ^ text.charCodeAt(index), 16777619);
  }
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}

/** Bidders who come with the house: two in the room, two on the telephone. */
const callers: { name: string; channel: BidChannel }[] = [
  { name: 'aisle', channel: 'Floor' },
  { name: 'telephone 1', channel: 'Phone' },
  { name: 'back row', channel: 'Floor' },
  { name: 'telephone 2', channel: 'Phone' },
];

/** What a rival would pay for a lot: from well below its estimate to somewhat above. */
function limitOf(auction: Auction, lot: Lot, name: string): number {
  const worth = lot.estimate.low ?? lot.startingBid * 1.5;
  const limit = worth * (0.75 + 0.85 * chance(`${lot.id} ${name}`));
  return stepAtMost(auction.bidTable, limit) ?? 0;
}

/** The channel of a rival who would bid next; none against their own bid. */
export function nextCaller(auction: Auction, lot: Lot): BidChannel | undefined {
  const last = lot.bids.at(-1);
  const ask = askOf(auction, lot) ?? Infinity;
  const willing = callers.filter(
    ({ name, channel }) => channel !== last?.channel && limitOf(auction, lot, name) >= ask,
  );
  return willing[Math.floor(chance(`${lot.id} ${ask}`) * willing.length)]?.channel;
}

/** A maximum that one of the house's own bidders would leave on a timed lot now. */
export function nextMaximum(store: Store, auction: Auction, lot: Lot) {
  const last = lot.bids.at(-1);
  const ask = askOf(auction, lot) ?? Infinity;
  const willing = [...auction.registrations.values()].flatMap(({ clientId, paddle }) => {
    if (!store.clients.get(clientId)?.rival || clientId === last?.clientId) return [];
    const amount = limitOf(auction, lot, clientId);
    return amount >= ask ? [{ clientId, paddle, amount }] : [];
  });
  return willing[Math.floor(chance(`${lot.id} ${ask}`) * willing.length)];
}
