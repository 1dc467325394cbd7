import type { Auction, BidLog, Lot, UserBids } from '@/api/auction';
import { formatZonedDate, now } from '@/core/dates';

/**
 * Changes of single lots in a sale of thousands. Records are never changed in place, and what a
 * change doesn't touch stays the same object: a screen redraws only what is new.
 */

/** Where lots were last found, so that an event needs no search; checked before it is believed. */
const positions = { auction: new Map<string, number>(), session: new Map<string, number>() };

function positionOf(lots: Lot[], lotId: string, known: Map<string, number>): number {
  const position = known.get(lotId);
  if (position !== undefined && lots[position]?.lotId === lotId) return position;
  const found = lots.findIndex((lot) => lot.lotId === lotId);
  if (found >= 0) known.set(lotId, found);
  return found;
}

function replaceLot(lots: Lot[], position: number, next: Lot): Lot[] {
  const copy = lots.slice();
  copy[position] = next;
  return copy;
}

export const getLot = (auction: Auction, lotId: string): Lot | undefined =>
  auction.lots[positionOf(auction.lots, lotId, positions.auction)];

/** Fails when there is no such lot for the screens to go to. */
export function requireLot(auction: Auction | undefined, lotId: string): void {
  if (!auction) throw new Error('Can not change lot when auction is undefined');
  if (!getLot(auction, lotId)) throw new Error('LotId not found in current auction');
}

/** What a change tells is unknown no longer, also where it tells that there is nothing. */
const isUntoldBy = (change: Partial<Lot>) => (place: string) => !(place.split('.')[0]! in change);

/** Changes a lot in the sale's list and in that of its session. A change names only what it tells. */
export function mutateStoreAuctionLot(
  auction: Auction,
  lotId: string,
  change: (lot: Lot) => Partial<Lot>,
): Auction {
  const position = positionOf(auction.lots, lotId, positions.auction);
  const lot = auction.lots[position];
  if (!lot) return auction;
  const changes = change(lot);
  const next = { ...lot, unknown: lot.unknown?.filter(isUntoldBy(changes)), ...changes };
  const changed = {
    ...auction,
    lots: replaceLot(auction.lots, position, next),
    sessions: auction.sessions.map((session) => {
      // A lot need not tell its session.
      if (session.id !== (lot.sessionId ?? session.id)) return session;
      const place = positionOf(session.lots, lotId, positions.session);
      return place < 0 ? session : { ...session, lots: replaceLot(session.lots, place, next) };
    }),
  };
  const isLeadChanged = Boolean(lot.leader) !== Boolean(next.leader);
  return isLeadChanged && auction.bids.some((bid) => bid.lot.lotId === lotId)
    ? recordUserBid(changed, lotId)
    : changed;
}

export function mutateStoreAuctionLotAndTotalUnwithdrawnLots(
  ...change: Parameters<typeof mutateStoreAuctionLot>
): Auction {
  const auction = mutateStoreAuctionLot(...change);
  const totalUnwithdrawnLots = auction.lots.filter(({ withdrawn }) => !withdrawn).length;
  return { ...auction, totalUnwithdrawnLots };
}

/** Enters a lot among the user's bids, or corrects its entry: each lot has one. */
export function recordUserBid(auction: Auction, lotId: string): Auction {
  const entry: UserBids = {
    __typename: 'UserBids',
    lot: { __typename: 'Lot', lotId, auctionId: auction.auctionId },
    bidWithYou: getLot(auction, lotId)?.leader !== undefined,
  };
  const position = auction.bids.findIndex((bid) => bid.lot.lotId === lotId);
  const bids = auction.bids.slice();
  bids[position < 0 ? bids.length : position] = entry;
  return { ...auction, bids };
}

/** The time as the house writes it, with the offset of the device's zone. */
export const currentTimeText = (): string => formatZonedDate(now(), 'YYYY-MM-DD[T]HH:mm:ssZ');

export const createBidLog = (
  { auctionId, paddleId }: Auction,
  lotId: string,
  amount: number,
  bidDate: string,
): BidLog => ({
  __typename: 'BidLog',
  amount,
  auctionId,
  lotId,
  paddleId: String(paddleId ?? ''),
  bidDate,
});
