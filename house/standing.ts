import { ownBid, type OwnBid } from './saleRooms/ownBids';
import type { Store } from './store/store';
import type { Auction, Client } from './store/types';

export const isPast = ({ state }: Auction): boolean => state === 'Closed' || state === 'Archived';

export type BidList = 'Active' | 'All' | 'Lost' | 'Won';

/** My Bids decides by the lot, not by the sale: a lot may be won while its sale goes on. */
const lists: Record<BidList, (bid: OwnBid) => boolean> = {
  All: () => true,
  Active: ({ auction, lot }) => lot.state !== 'Closed' && !isPast(auction),
  Won: ({ state }) => state === 'Won',
  Lost: ({ state }) => state === 'Lost',
};

/** A client's bids by sale. Sales in which they only have a paddle so far count as active. */
export function bidsOf(store: Store, { id: clientId }: Client, list: BidList) {
  return [...store.auctions.values()]
    .filter(({ registrations }) => registrations.has(clientId))
    .flatMap((auction) => {
      const all = auction.lots.flatMap((lot) => ownBid(auction, lot, clientId) ?? []);
      const bids = all.filter(lists[list]);
      const isUntried = list === 'Active' && !all.length && !isPast(auction);
      return bids.length || isUntried ? [{ auction, bids }] : [];
    });
}
