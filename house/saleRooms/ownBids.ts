import type { Store } from '../store/store';
import type { Auction, Client, Lot, Maximum } from '../store/types';
import { currentBid, isReserveMet, leads } from './book';
import { isPast } from './programme';
import { leadOf } from './take';

type OwnBidState =
  | 'Absentee'
  | 'BidAheadOfYou'
  | 'CurrentBid'
  | 'IrrevocableBid'
  | 'Lost'
  | 'Outbid'
  | 'ReserveNotMet'
  | 'Won';

export type OwnBid = { auction: Auction; lot: Lot; bid: Maximum; state: OwnBidState };

/** The lot is still to come up, or the auctioneer may bid on, or has called this bid last. */
const isStanding = (auction: Auction, lot: Lot, { amount, clientId }: Maximum): boolean =>
  lot.state === 'Published' ||
  amount > (currentBid(lot) ?? 0) ||
  (amount === currentBid(lot) && leads(auction, lot, clientId));

/** Unless the house answers by itself, the last bid holds the lot until a higher one is called. */
const isHeldForNow = (auction: Auction, lot: Lot, { clientId }: Maximum): boolean =>
  auction.bidAcceptance !== 'AutomaticAdvanceReactiveBids' &&
  lot.state === 'Opened' &&
  lot.bids.at(-1)?.clientId === clientId;

function stateOf(auction: Auction, lot: Lot, bid: Maximum, absentee?: Maximum): OwnBidState {
  const isLeading = leadOf(auction, lot, bid.clientId) !== undefined;
  if (lot.state === 'Closed' || isPast(auction)) return isLeading && lot.sold ? 'Won' : 'Lost';
  if (lot.irrevocableBidder === bid.clientId) return 'IrrevocableBid';
  if (!isLeading && absentee && isStanding(auction, lot, absentee)) return 'Absentee';
  if (isLeading || isHeldForNow(auction, lot, bid)) {
    return isReserveMet(lot) ? 'CurrentBid' : 'ReserveNotMet';
  }
  return bid.amount === currentBid(lot) ? 'BidAheadOfYou' : 'Outbid';
}

/** The highest bid of a client on a lot, and where it stands now. */
export function ownBid(auction: Auction, lot: Lot, clientId: string): OwnBid | undefined {
  const isOwn = (maximum: Maximum) => maximum.clientId === clientId;
  const maximum = lot.maxima.find(isOwn);
  const absentee = lot.absenteeBids.find(isOwn);
  const bid = maximum && maximum.amount >= (absentee?.amount ?? 0) ? maximum : absentee;
  return bid && { auction, lot, bid, state: stateOf(auction, lot, bid, absentee) };
}

/** Every lot that a client has bid on, the latest bid first. */
export function ownBids(store: Store, clientId: string): OwnBid[] {
  return [...store.auctions.values()]
    .filter(({ registrations }) => registrations.has(clientId))
    .flatMap((auction) => auction.lots.flatMap((lot) => ownBid(auction, lot, clientId) ?? []))
    .sort((one, other) => other.bid.at - one.bid.at);
}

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
