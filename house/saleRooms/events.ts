import { dateText } from '../dates';
import type { Store } from '../store/store';
import type { Auction, Lot, Maximum, SaleEvent } from '../store/types';

/** What an event keeps of the bidding, to be told to each viewer in their own way. */
export type Facts = Record<string, unknown> & {
  /** Who made the bid, held the price after it and has the leading maximum: ids of clients. */
  by?: string;
  holder?: string;
  high?: string;
  leader?: Maximum;
  /** The maker of the equal bid that this one stands ahead of; null for a bidder in the room. */
  ahead?: string | null;
  winner?: string;
  /** The only client who hears of it. */
  audience?: string;
};

export function record(
  store: Store,
  auction: Auction,
  kind: string,
  lot?: Lot,
  facts: Facts = {},
): SaleEvent {
  return store.record({ auctionId: auction.id, kind, lotId: lot?.id, facts });
}

/**
 * Some changes have no event that tells them in full, as a bid cap in a timed sale. On this one the
 * app asks for the whole sale again: everybody's, or that of one client.
 */
export function askToLookAgain(store: Store, auction: Auction, audience?: string) {
  const kind = auction.type === 'Timed' ? 'AuctionStateChangeEvent' : 'AuctionOpened';
  record(store, auction, kind, undefined, { newState: auction.state, audience });
}

export function effectOn(viewer: string | undefined, { holder, high }: Facts): string {
  if (viewer === undefined) return 'NoEffect';
  if (high === viewer) {
    return holder === viewer ? 'HighBidAndCurrentBidWithYou' : 'HighBidWithYou';
  }
  return holder === viewer ? 'CurrentBidWithYou' : 'NoEffect';
}

/** The equal bid that a bid of the house's book or of the consignor displaced, if it did. */
function bidAhead(viewer: string | undefined, kind: string, { by, ahead }: Facts) {
  if (ahead === undefined) return undefined;
  const isYours = (clientId: unknown) => viewer !== undefined && clientId === viewer;
  const name = kind.startsWith('Consignor') ? 'ConsignorBid' : 'ReactiveBid';
  if (isYours(by)) return `Your${name}AheadOfLast`;
  return `${name}${isYours(ahead) ? 'AheadOfYou' : 'AheadOfLast'}`;
}

/** Whether a viewer's version of an event may differ from the one that everybody gets. */
export const concerns = (viewer: string, { facts }: SaleEvent): boolean => {
  const { by, holder, high, ahead, winner, leader, audience } = facts as Facts;
  return [by, holder, high, ahead, winner, leader?.clientId, audience].includes(viewer);
};

/** An event as one viewer is to see it; nothing when it is meant for somebody else. */
export function eventFor(event: SaleEvent, viewer?: string): Record<string, unknown> | undefined {
  const { kind, auctionId, lotId, seqNr } = event;
  const { by, holder, high, leader, ahead, winner, audience, ...told } = event.facts as Facts;
  if (audience !== undefined && audience !== viewer) return undefined;
  const isViewer = (clientId?: string) => viewer !== undefined && clientId === viewer;
  const highBid = leader && isViewer(leader.clientId) ? leader.amount : undefined;
  return {
    ...told,
    __typename: kind,
    typeName: kind,
    auctionId,
    lotId,
    seqNr,
    highBid,
    // The leader keeps the time at which their own maximum was placed.
    timePlaced: highBid === undefined ? told.timePlaced : dateText(leader!.at),
    myBid: isViewer(by),
    isWinner: isViewer(winner),
    effectOnUser: effectOn(viewer, { holder, high }),
    bidAhead: bidAhead(viewer, kind, { by, ahead }),
    leader: leader && { paddleId: String(leader.paddle), highBid },
  };
}
