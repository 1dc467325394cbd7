import type { Store } from '../store/store';
import type { Auction, Lot } from '../store/types';
import { highBidder } from './book';
import { askToLookAgain, record } from './events';

/** What a client may have to pay for a lot as things stand. */
function commitment(auction: Auction, lot: Lot, clientId: string): number {
  if (lot.withdrawn) return 0;
  if (lot.state === 'Closed') {
    return lot.sold && lot.bids.at(-1)?.clientId === clientId ? (lot.hammerPrice ?? 0) : 0;
  }
  const high = highBidder(auction, lot);
  const absentee = lot.absenteeBids.find((bid) => bid.clientId === clientId);
  const isAhead = absentee && absentee.amount >= (lot.bids.at(-1)?.amount ?? 0);
  return Math.max(high?.clientId === clientId ? high.amount : 0, isAhead ? absentee.amount : 0);
}

const sum = (auction: Auction, lots: Lot[], clientId: string): number =>
  lots.reduce((total, lot) => total + commitment(auction, lot, clientId), 0);

/**
 * With an absentee bid on the lot that is being sold, the app itself adds to what is in use: there the
 * next bid in full, on other lots what the client has standing there.
 */
const isLeftToApp = ({ state, absenteeBids }: Lot, clientId: string): boolean =>
  state === 'Opened' && absenteeBids.some((bid) => bid.clientId === clientId);

/** A client's bid cap in a sale, as it is told; none for those who may bid without limit. */
export function capOf(auction: Auction, clientId: string | undefined) {
  if (clientId === undefined) return undefined;
  const amount = auction.registrations.get(clientId)?.bidCap;
  if (amount === undefined) return undefined;
  const told = auction.lots.filter((lot) => !isLeftToApp(lot, clientId));
  const amountInUse = sum(auction, told, clientId);
  return { amount, amountInUse, isCapReached: amountInUse >= amount };
}

/** Whether a bid stays within the client's cap, together with all their other lots. */
export function isWithinCap(auction: Auction, lot: Lot, clientId: string, amount: number) {
  const cap = auction.registrations.get(clientId)?.bidCap;
  if (cap === undefined) return true;
  const others = auction.lots.filter((other) => other !== lot);
  return sum(auction, others, clientId) + amount <= cap;
}

/**
 * Tells clients with a cap how much of it is in use now: those who have left an absentee bid on the
 * lot, and those who have won or lost its lead.
 */
export function tellCaps(
  store: Store,
  auction: Auction,
  { absenteeBids }: Lot,
  ...leaders: ({ clientId?: string } | undefined)[]
) {
  for (const clientId of new Set([...absenteeBids, ...leaders].map((bid) => bid?.clientId))) {
    const cap = capOf(auction, clientId);
    if (!cap) continue;
    if (auction.type === 'Timed') {
      askToLookAgain(store, auction, clientId);
      continue;
    }
    const { amount: maxAmount, ...rest } = cap;
    record(store, auction, 'UpdatedBidCap', undefined, {
      userId: clientId,
      audience: clientId,
      maxAmount,
      ...rest,
    });
  }
}
