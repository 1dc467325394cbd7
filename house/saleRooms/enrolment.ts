import type { Store } from '../store/store';
import type { Account, Auction, Client, Registration } from '../store/types';
import { askToLookAgain } from './events';

/** Accounts in arrears ("Failed") may still bid. */
export const mayBidWith = ({ mayBid, status }: Account): boolean => mayBid && status !== 'Inactive';

function nextPaddle({ registrations }: Auction): number {
  const paddles = [...registrations.values()].map(({ paddle }) => paddle ?? 0);
  return Math.max(1000, ...paddles) + 1;
}

/**
 * Registers a client for a sale. Agents, and everybody in a restricted sale, wait for the house's
 * word. Who asks again gets the registration that they have.
 */
export function enrol(
  store: Store,
  client: Client | undefined,
  order: {
    auctionId: string;
    accountId: string;
    registrationType: Registration['source'];
    isAgentBidder?: boolean | null;
  },
): Registration {
  const { accountId, registrationType: source, isAgentBidder } = order;
  const auction = store.auctions.get(order.auctionId);
  if (!auction) throw new Error(`There is no auction ${order.auctionId}`);
  if (client?.status.kind !== 'Transactional') {
    throw new Error(`User is not allowed to bid in auction ${auction.id}`);
  }
  const held = auction.registrations.get(client.id);
  if (held && held.status !== 'None') return held;
  if (auction.state === 'Closed') throw new Error(`Auction ${auction.id} is closed`);
  const account = client.accounts.find(({ id }) => id === accountId);
  if (!account || !mayBidWith(account)) {
    throw new Error(`Account ${accountId} is not allowed to bid in auction ${auction.id}`);
  }

  const reviewReason = isAgentBidder
    ? 'IdAgentException'
    : auction.restricted && 'InRestrictedAuction';
  const registration: Registration = {
    bidCap: held?.bidCap,
    clientId: client.id,
    accountId,
    source,
    registeredAt: store.now(),
    ...(reviewReason
      ? { status: 'Pending', reviewReason }
      : { status: 'Approved', paddle: nextPaddle(auction) }),
  };
  auction.registrations.set(client.id, registration);
  store.announce({ kind: 'client', clientId: client.id });
  return registration;
}

/** The house's word on a registration, which it can take back. */
export function review(
  store: Store,
  auction: Auction,
  clientId: string,
  word: Pick<Registration, 'status' | 'hidesPaddle'>,
) {
  const registration = auction.registrations.get(clientId);
  if (!registration) throw new Error(`${clientId} is not registered for auction ${auction.id}`);
  Object.assign(registration, { hidesPaddle: false, ...word });
  if (word.status === 'Approved') registration.paddle ??= nextPaddle(auction);
  askToLookAgain(store, auction, clientId);
  store.announce({ kind: 'client', clientId });
}

/** The number that a sale tells a client: only who may bid has one. */
export const toldPaddle = (registration: Registration | undefined): number | undefined =>
  registration?.status === 'Approved' && !registration.hidesPaddle
    ? registration.paddle
    : undefined;
