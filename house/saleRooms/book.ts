import type { Auction, Bid, Lot, Maximum } from '../store/types';
import { amountAfter, askOf, stepAtLeast, stepAtMost } from './bidTable';

/**
 * The bidding on one lot. Maxima are hidden: they show only as far as rivals drive them. Of equal
 * maxima the earlier one wins, so its holder may take the price over at the very same amount.
 */

/** A maximum that the house bids for, and in whose name. */
type Proxy = { amount: number; at: number; clientId?: string; paddle?: number } & {
  channel: 'Absentee' | 'Consignor' | 'Reactive';
};

/** A step of the bidding; `ahead` is the equal bid before it, which it displaces. */
export type Step = { bid: Bid; ahead?: Bid };

/** The lot of a live sale that is under the hammer. */
export const lotOnBlock = ({ lots, currentLotId }: Auction): Lot | undefined =>
  lots.find(({ id }) => id === currentLotId);

export const currentBid = (lot: Lot): number | undefined => lot.bids.at(-1)?.amount;

export const isReserveMet = (lot: Lot): boolean => (currentBid(lot) ?? -1) >= (lot.reserve ?? 0);

const hasConsignorBids = ({ metadata }: Auction): boolean =>
  metadata.some(({ key, value }) => key === 'consignorBidsEnabled' && value === 'true');

/** Keeps a list of maxima in the order in which they win. */
export function fileMaximum(maxima: Maximum[], maximum: Maximum) {
  const place = maxima.findIndex(
    ({ amount, at }) => amount < maximum.amount || (amount === maximum.amount && at > maximum.at),
  );
  maxima.splice(place === -1 ? maxima.length : place, 0, maximum);
}

/** The seller may bid up to the reserve, never the reserve itself. */
function consignorProxy(auction: Auction, lot: Lot): Proxy | undefined {
  if (!lot.reserve || !hasConsignorBids(auction)) return undefined;
  const amount = stepAtMost(auction.bidTable, lot.reserve - 1);
  return amount === undefined || amount < lot.startingBid
    ? undefined
    : { amount, at: -Infinity, channel: 'Consignor' };
}

/** The best of each kind; on request without those of one client. */
function proxiesOn(auction: Auction, lot: Lot, except?: string): Proxy[] {
  const best = (maxima: Maximum[], channel: Proxy['channel']): Proxy[] => {
    const maximum = maxima.find(({ clientId }) => clientId !== except);
    return maximum ? [{ ...maximum, channel }] : [];
  };
  const reactive = best(lot.maxima, 'Reactive');
  // The auctioneer's book stays closed, and the consignor silent, until the lot is on the block.
  if (auction.type === 'Live' && lot.state === 'Published') return reactive;
  const consignor = consignorProxy(auction, lot) ?? [];
  return reactive.concat(consignor, best(lot.absenteeBids, 'Absentee'));
}

const strongestOf = (proxies: Proxy[]): Proxy | undefined =>
  proxies.reduce<Proxy | undefined>(
    (strongest, proxy) => (strongest && !outranks(proxy, strongest) ? strongest : proxy),
    undefined,
  );

/** The proxy that beats all others; on request without those of one client. */
export const strongestProxy = (auction: Auction, lot: Lot, except?: string): Proxy | undefined =>
  strongestOf(proxiesOn(auction, lot, except));

const outranks = (one: Proxy, other: Proxy): boolean =>
  one.amount > other.amount || (one.amount === other.amount && one.at < other.at);

/** What the auctioneer has called so far for the book or the consignor: nobody has bid the rest. */
function calledFor(lot: Lot, proxy: Proxy): Proxy[] {
  const called = lot.bids.findLast((bid) => bid.channel !== 'Online' && holds(proxy, bid));
  return called ? [{ ...proxy, amount: Math.min(proxy.amount, called.amount) }] : [];
}

/**
 * Who leads the lot: nobody before the first bid, or when the price has passed all maxima. In a room
 * the lead ends when somebody has bid more, or the same before; what the book and the consignor may
 * still bid decides only who answers.
 */
export function highBidder(auction: Auction, lot: Lot): Proxy | undefined {
  const proxies = proxiesOn(auction, lot);
  const heard =
    auction.type === 'Timed'
      ? proxies
      : proxies.flatMap((proxy) => (proxy.channel === 'Reactive' ? proxy : calledFor(lot, proxy)));
  return reaches(lot, strongestOf(heard));
}

const reaches = (lot: Lot, proxy: Proxy | undefined): Proxy | undefined =>
  proxy && proxy.amount >= (currentBid(lot) ?? Infinity) ? proxy : undefined;

/** Whether the current bid is a client's and nobody's maximum stands against it. */
export const leads = (auction: Auction, lot: Lot, clientId: string | undefined): boolean =>
  clientId !== undefined &&
  lot.bids.at(-1)?.clientId === clientId &&
  highBidder(auction, lot)?.clientId === clientId;

const holds = (proxy: Proxy, bid: Bid): boolean =>
  proxy.clientId === undefined ? bid.channel === 'Consignor' : proxy.clientId === bid.clientId;

/** Who answers the current bid: its leader, if it is another's, else whoever may still bid more. */
export function answerOf(auction: Auction, lot: Lot): Proxy | undefined {
  const last = lot.bids.at(-1);
  const proxies = [highBidder(auction, lot), reaches(lot, strongestProxy(auction, lot))];
  return last && proxies.find((proxy) => proxy && !holds(proxy, last));
}

export function answerBid(auction: Auction, lot: Lot, at: number): Step | undefined {
  const proxy = answerOf(auction, lot);
  const last = lot.bids.at(-1);
  if (!proxy || !last) return undefined;
  const amount = Math.min(proxy.amount, askOf(auction, lot) ?? last.amount);
  const { clientId, paddle, channel } = proxy;
  const bid: Bid = { amount, channel, at, clientId, paddle };
  lot.bids.push(bid);
  return amount === last.amount ? { bid, ahead: last } : { bid };
}

/**
 * Enters a bid. A client's amount is a maximum: the price rises only as far as rivals and reserve
 * demand. The caller has made sure that it is at least the asking amount, or raises the client's
 * own leading maximum; such a raise moves the price only when it meets the reserve, and is no step
 * of the bidding otherwise.
 */
export function enterBid(auction: Auction, lot: Lot, bid: Bid): Step | undefined {
  const { channel, ...maximum } = bid;
  const last = lot.bids.at(-1);
  const isRaise = last && leads(auction, lot, bid.clientId);
  if (maximum.clientId !== undefined && channel !== 'Absentee') {
    fileMaximum(lot.maxima, maximum as Maximum);
  }
  const asked = isRaise ? last.amount : priceAgainstRivals(auction, lot, bid);
  const price = Math.min(reserveWithin(auction, lot, bid, asked), bid.amount);
  if (isRaise && price === last.amount) return undefined;
  const step = { ...bid, amount: price };
  lot.bids.push(step);
  return { bid: step };
}

function priceAgainstRivals(auction: Auction, lot: Lot, { clientId, amount }: Bid): number {
  // A bidder in the room names the price, not a maximum.
  if (clientId === undefined) return amount;
  const ask = askOf(auction, lot) ?? amount;
  const rival = strongestProxy(auction, lot, clientId)?.amount ?? 0;
  return rival >= ask ? (amountAfter(auction, lot, rival) ?? amount) : ask;
}

/** Whoever is ready to pay the reserve bids it at once. */
function reserveWithin(auction: Auction, lot: Lot, { clientId, amount }: Bid, price: number) {
  const reserve = lot.reserve && stepAtLeast(auction.bidTable, lot.reserve);
  return clientId !== undefined && reserve && amount >= reserve ? Math.max(price, reserve) : price;
}

/** The hammer falls: sold when the reserve was met. */
export function settle(lot: Lot) {
  lot.state = 'Closed';
  lot.sold = !lot.withdrawn && lot.bids.length > 0 && isReserveMet(lot);
  lot.hammerPrice = lot.sold ? currentBid(lot) : undefined;
}

/**
 * Takes the last bid back, and the maximum that it was with its raises, but none that was left
 * before. What the house has answered or set by hand was no bid of its own.
 */
export function undoBid(lot: Lot): Bid | undefined {
  const undone = lot.bids.pop();
  if (undone && undone.channel !== 'Reactive' && undone.channel !== 'Adjusted') {
    lot.maxima = lot.maxima.filter(
      ({ clientId, at }) => clientId !== undone.clientId || at < undone.at,
    );
  }
  return undone;
}

/** Sets the price. Whoever held the lot keeps it, but never above what they were ready to pay. */
export function adjustBid(auction: Auction, lot: Lot, amount: number, at: number) {
  const last = lot.bids.at(-1);
  const high = reaches(lot, strongestProxy(auction, lot));
  const limit = high && last && holds(high, last) ? high.amount : (last?.amount ?? 0);
  lot.bids = lot.bids.filter((bid) => bid.amount < amount);
  lot.bids.push({
    ...(amount <= limit ? last : undefined),
    amount,
    at,
    channel: 'Adjusted',
  });
}

/** Strikes out everything that a client bid and lets the others bid again as they had. */
export function cancelBids(auction: Auction, lot: Lot, cancelled?: string) {
  const isOthers = ({ clientId }: { clientId?: string }) =>
    cancelled === undefined || clientId !== cancelled;
  const entries: Bid[] = [
    ...lot.bids.filter(({ clientId, channel }) => !clientId && channel !== 'Consignor'),
    ...lot.maxima.filter(isOthers).map((maximum) => ({ ...maximum, channel: 'Online' as const })),
  ].sort((one, other) => one.at - other.at);
  lot.absenteeBids = lot.absenteeBids.filter(isOthers);
  lot.maxima = [];
  lot.bids = [];
  lot.customAsk = undefined;
  for (const entry of entries) {
    // What the consignor has answered by now, or was lowered by hand, moves the price no more.
    if (entry.amount <= (currentBid(lot) ?? 0)) {
      if (entry.clientId) fileMaximum(lot.maxima, entry as Maximum);
      continue;
    }
    enterBid(auction, lot, entry);
    answerBid(auction, lot, entry.at);
  }
}
