import { askOf, stepAtLeast } from '../saleRooms/bidTable';
import { answerBid, enterBid } from '../saleRooms/book';
import type { Auction, Instant, Lot } from '../store/types';
import type { Random } from './random';

/** Somebody's interest in a lot: the most they would pay, as a share of the low estimate. */
export type Interest = { clientId: string; share: number };

/** Lets clients bid on a lot in turn, by maximum bids, as the sale rooms would have it. */
export function playBidding(
  auction: Auction,
  lot: Lot,
  interests: readonly Interest[],
  between: readonly [Instant, Instant],
) {
  const [from, to] = between;
  interests.forEach(({ clientId, share }, index) => {
    const paddle = auction.registrations.get(clientId)?.paddle;
    const ask = askOf(auction, lot) ?? Infinity;
    const amount = stepAtLeast(auction.bidTable, (lot.estimate.low ?? ask) * share) ?? 0;
    if (!paddle || amount < ask) return;
    const at = Math.round(from + ((to - from) * (index + 1)) / (interests.length + 1));
    enterBid(auction, lot, { amount, channel: 'Online', at, clientId, paddle });
    answerBid(auction, lot, at);
  });
}

/** What the room makes of it: telephones and paddles in the air beside the online bids. */
export function mixWithRoom(lot: Lot, isKnown: (clientId: string) => boolean, random: Random) {
  lot.bids = lot.bids.map((bid) => {
    if (bid.clientId && isKnown(bid.clientId)) return { ...bid, channel: 'Online' };
    const channel = random.pick(['Floor', 'Phone', 'Online'] as const);
    return channel === 'Online' ? { ...bid, channel } : { amount: bid.amount, at: bid.at, channel };
  });
}
