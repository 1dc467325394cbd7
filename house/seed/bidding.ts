import type { Auction, Bid, Instant, Lot, Maximum } from '../store/types';
import { stepAtLeast } from './money';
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
  const table = auction.bidTable;
  const [from, to] = between;
  let leader: Maximum | undefined;
  let current = 0;

  const bid = ({ clientId, paddle, at }: Maximum, amount: number, channel: Bid['channel']) => {
    current = amount;
    lot.bids.push({ amount, channel, at, clientId, paddle });
  };

  interests.forEach(({ clientId, share }, index) => {
    const paddle = auction.registrations.get(clientId)?.paddle;
    const ask = current ? stepAtLeast(table, current + 1) : lot.startingBid;
    const amount = stepAtLeast(table, (lot.estimate.low ?? ask) * share);
    if (!paddle || amount < ask) return;
    const at = Math.round(from + ((to - from) * (index + 1)) / (interests.length + 1));
    const maximum: Maximum = { clientId, paddle, amount, at };
    lot.maxima.push(maximum);

    if (!leader || amount > leader.amount) {
      const needed = leader ? stepAtLeast(table, leader.amount + 1) : ask;
      const reserve = lot.reserve ?? 0;
      bid(maximum, amount >= reserve ? Math.max(needed, reserve) : amount, 'Online');
      leader = maximum;
    } else {
      bid(maximum, amount, 'Online');
      const answer = Math.min(leader.amount, stepAtLeast(table, amount + 1));
      bid({ ...leader, at }, answer, 'Reactive');
    }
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

/** The hammer falls: sold when the reserve was met. */
export function closeLot(lot: Lot) {
  const amount = lot.bids.at(-1)?.amount;
  lot.state = 'Closed';
  lot.sold = !lot.withdrawn && amount !== undefined && amount >= (lot.reserve ?? 0);
  lot.hammerPrice = lot.sold ? amount : undefined;
}
