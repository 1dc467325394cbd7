import type { Store } from '../store/store';
import type { Auction, Client, Lot, Maximum, Registration } from '../store/types';
import { askOf, isOnIncrement } from './bidTable';
import { currentBid, fileMaximum, leads, strongestProxy } from './book';
import { isWithinCap, tellCaps } from './caps';
import { leaderOf, takeBid } from './take';

type PlaceBidResult =
  | 'AbsenteeBidPlaced'
  | 'BidAgainstYou'
  | 'BidBelowCurrentBid'
  | 'BidBelowHighBid'
  | 'BidOffIncrement'
  | 'BidRequestSent'
  | 'BidWithYou';

type Order = { auctionId: string; lotId: string; amount: number };

/** The app tells its users what went wrong by fragments of these messages. */
const refuse = (message: string): never => {
  throw new Error(message);
};

export function findLot(store: Store, auctionId: string, lotId: string) {
  const lot = store.lots.get(lotId);
  const auction = store.auctions.get(auctionId);
  if (!auction || lot?.auctionId !== auctionId) {
    throw new Error(`There is no lot ${lotId} in auction ${auctionId}`);
  }
  return { auction, lot };
}

/** The registration with which a client may bid on a lot. */
function admit(
  auction: Auction,
  lot: Lot,
  client: Client | undefined,
  kind: 'advance' | 'online',
): Registration & { paddle: number } {
  const registration = client && auction.registrations.get(client.id);
  if (
    client?.status.kind !== 'Transactional' ||
    registration?.status !== 'Approved' ||
    registration.paddle === undefined ||
    !auction.bidTypes.online
  ) {
    throw new Error(`User is not allowed to ${kind} bid in auction ${auction.id}`);
  }
  if (lot.premiumClients && !lot.premiumClients.has(client.id)) {
    refuse(`User is not allowed to ${kind} bid on lot ${lot.id}`);
  }
  if (lot.withdrawn) refuse(`Lot ${lot.nr} is withdrawn`);
  return { ...registration, paddle: registration.paddle };
}

/** What became of a maximum once rivals and proxies have had their say. */
function outcome(auction: Auction, lot: Lot, clientId: string, amount: number): PlaceBidResult {
  const high = strongestProxy(auction, lot);
  if (high?.clientId === clientId) return 'BidWithYou';
  return high && high.amount > amount ? 'BidBelowHighBid' : 'BidAgainstYou';
}

/** Judges a maximum; no answer means that it may be entered. */
function judgeMaximum(
  auction: Auction,
  lot: Lot,
  clientId: string,
  amount: number,
): PlaceBidResult | undefined {
  const current = currentBid(lot);
  const leader = leaderOf(auction, lot);
  const own = leader?.clientId === clientId ? leader.amount : undefined;
  // The same bid again: its answer was lost on the way.
  if (amount === own) return 'BidWithYou';
  if (own !== undefined && amount < own) refuse('Bid amount must be higher than the high bid');
  if (amount === current) refuse('Bid amount must be higher than current bid');
  if (amount < (current ?? lot.startingBid)) return 'BidBelowCurrentBid';
  const ask = askOf(auction, lot);
  const isEnough = ask !== undefined && (own !== undefined || amount >= ask);
  return isEnough && isOnIncrement(auction, lot, amount) ? undefined : 'BidOffIncrement';
}

/** In the room a client bids exactly what is asked. */
function judgeRoomBid(
  auction: Auction,
  lot: Lot,
  clientId: string,
  amount: number,
): PlaceBidResult | undefined {
  const last = lot.bids.at(-1);
  if (last && leads(auction, lot, clientId)) {
    // Nobody is asked to outbid themselves; the same bid again only missed its answer.
    return amount === last.amount ? 'BidWithYou' : refuse('Bid does not match bid ask');
  }
  if (last && amount <= last.amount) return 'BidBelowCurrentBid';
  if (amount === askOf(auction, lot)) return undefined;
  if (!isOnIncrement(auction, lot, amount)) return 'BidOffIncrement';
  return refuse('Bid does not match bid ask');
}

export const takesBids = (auction: Auction, lot: Lot, now: number): boolean =>
  auction.type === 'Live'
    ? auction.state === 'Live' && lot.state === 'Opened'
    : (auction.state === 'Opened' || auction.state === 'Closing') &&
      (lot.state === 'Published' || lot.state === 'Extended') &&
      now < (lot.closingTime ?? Infinity);

export function placeOnlineBid(
  store: Store,
  client: Client | undefined,
  { auctionId, lotId, amount }: Order,
): PlaceBidResult {
  const { auction, lot } = findLot(store, auctionId, lotId);
  const { clientId, paddle } = admit(auction, lot, client, 'online');
  const at = store.now();
  if (!takesBids(auction, lot, at)) {
    const isClosed = lot.state === 'Closed' || at >= (lot.closingTime ?? Infinity);
    refuse(isClosed ? 'BidOnLot in state ClosedState' : `Lot ${lot.nr} must be in opened state`);
  }
  const judge = auction.type === 'Live' ? judgeRoomBid : judgeMaximum;
  const verdict = judge(auction, lot, clientId, amount);
  if (verdict) return verdict;
  if (!isWithinCap(auction, lot, clientId, amount)) {
    refuse(`User is not allowed to online bid on lot ${lot.id}: the bid cap is reached`);
  }
  takeBid(store, auction, lot, { amount, channel: 'Online', at, clientId, paddle });
  return outcome(auction, lot, clientId, amount);
}

function takesAdvanceBids(auction: Auction, lot: Lot, now: number): boolean {
  const { advanceBids } = auction.sessions.find(({ id }) => id === lot.sessionId) ??
    auction.sessions[0] ?? { advanceBids: { kind: 'Enabled' as const } };
  return advanceBids.kind === 'Scheduled'
    ? now <= advanceBids.cutoff
    : advanceBids.kind === 'Enabled';
}

/** A bid ahead of the lot of a live sale. */
export function placeAdvanceBid(
  store: Store,
  client: Client | undefined,
  {
    auctionId,
    lotId,
    amount,
    additionalLotsToBuy,
  }: Order & { additionalLotsToBuy?: number | null },
): PlaceBidResult {
  const { auction, lot } = findLot(store, auctionId, lotId);
  const { clientId, paddle } = admit(auction, lot, client, 'advance');
  if (auction.type !== 'Live') refuse(`User is not allowed to advance bid in auction ${auctionId}`);
  if (lot.state === 'Closed') refuse('BidOnLot in state ClosedState');
  const isAhead = lot.state === 'Published' && /^(Opened|Live)$/.test(auction.state);
  if (!isAhead) refuse(`Lot ${lot.nr} must be in opened state`);
  const additionalLots = additionalLotsToBuy ?? 0;
  if (additionalLots < 0 || additionalLots > (lot.parcel?.canSellAdditional ?? 0)) {
    refuse(`Lot ${lot.nr} has no ${additionalLots} further lots in its parcel`);
  }

  const at = store.now();
  const isAbsentee = auction.bidAcceptance === 'AbsenteeBids';
  const earlier = lot.absenteeBids.find((bid) => bid.clientId === clientId);
  if (isAbsentee && earlier && amount < earlier.amount) return 'BidBelowCurrentBid';
  const verdict = judgeMaximum(auction, lot, clientId, amount);
  if (verdict) return verdict;
  if (!isWithinCap(auction, lot, clientId, amount)) {
    refuse(`User is not allowed to advance bid on lot ${lot.id}: the bid cap is reached`);
  }

  const maximum = { clientId, paddle, amount, at, additionalLots };
  if (!takesAdvanceBids(auction, lot, at)) {
    lot.bidRequests = [...(lot.bidRequests ?? []), maximum];
    return 'BidRequestSent';
  }
  return bookBid(store, auction, lot, maximum);
}

/** Files a bid ahead of the lot: in the auctioneer's book, or as a proxy that others meet at once. */
export function bookBid(
  store: Store,
  auction: Auction,
  lot: Lot,
  maximum: Maximum,
): PlaceBidResult {
  const { clientId, amount } = maximum;
  if (auction.bidAcceptance === 'AbsenteeBids') {
    const earlier = lot.absenteeBids.find((bid) => bid.clientId === clientId);
    // Said again, a bid keeps its place before equal ones.
    const at = amount === earlier?.amount ? earlier.at : maximum.at;
    lot.absenteeBids = lot.absenteeBids.filter((bid) => bid !== earlier);
    fileMaximum(lot.absenteeBids, { ...maximum, at });
    tellCaps(store, auction, lot);
    store.announce({ kind: 'lot', auctionId: auction.id, lotId: lot.id });
    return 'AbsenteeBidPlaced';
  }
  takeBid(store, auction, lot, { ...maximum, channel: 'Advance' });
  return outcome(auction, lot, clientId, amount);
}
