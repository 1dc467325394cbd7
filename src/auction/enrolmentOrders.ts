import { signedOut } from '@/session/events';

/** With which account somebody wants to bid in a sale, and whether for somebody else. */
export type EnrolmentOrder = { accountId: string; isAgentBidder: boolean };

/**
 * What the client has ordered for each sale and the house may have carried out. It keeps to the first
 * order that reaches it, whatever is ordered later, and never tells for whom that one is to bid.
 */
const orders = new Map<string, EnrolmentOrder[]>();
signedOut.subscribe(() => orders.clear());

export const ordersFor = (auctionId: string): EnrolmentOrder[] => orders.get(auctionId) ?? [];

/** Gives what takes it back, once it is sure that nothing has come of it. */
export function rememberOrder(auctionId: string, order: EnrolmentOrder): () => void {
  orders.set(auctionId, [...ordersFor(auctionId), order]);
  return () =>
    orders.set(
      auctionId,
      ordersFor(auctionId).filter((other) => other !== order),
    );
}
