import type { Store } from '../store/store';
import type { Auction, Client, Lot, Maximum, Registration } from '../store/types';
import { askOf, isOnIncrement } from './bidTable';
import { currentBid, fileMaximum, highBidder, leads } from './book';
import { isWithinCap, tellCaps } from './caps';
import { askToLookAgain } from './events';
import { leaderOf, leadOf, takeBid } from './take';

type PlaceBidResult =
  | 'AbsenteeBidPlaced'
  | 'BidAgainstYou'
  | 'BidBelowCurrentBid'
  | 'BidBelowHighBid'
  | 'BidOffIncrement'
  | 'BidRequestSent'
  | 'BidWithYou';

type Request = { auctionId: string; lotId: string; amount: number };

/** What a client bids on a lot. */
type Order = Pick<Maximum, 'clientId' | 'amount' | 'additionalLots'>;

type BidKind = 'advance' | 'online';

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
  kind: BidKind,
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
function outcome(auction: Auction, lot: Lot, { clientId, amount }: Order): PlaceBidResult {
  const high = highBidder(auction, lot);
  const isLeading =
    lot.state === 'Closed'
      ? leadOf(auction, lot, clientId) !== undefined
      : high?.clientId === clientId;
  if (isLeading) return 'BidWithYou';
  return high && high.amount > amount ? 'BidBelowHighBid' : 'BidAgainstYou';
}

/** What a bid is told that can't be taken: an answer, or the words of a refusal. */
type Verdict = PlaceBidResult | Error;

/**
 * A bid that can't be taken may be in the lot's book already, since browsers send a request again when
 * its connection breaks, and clients confirm the same bid in two windows. Then it is told how it
 * stands. What can be taken is a new bid: the price may have been lowered to amounts of before.
 */
function turnDown(verdict: Verdict, held: PlaceBidResult | undefined): PlaceBidResult {
  if (held) return held;
  if (verdict instanceof Error) throw verdict;
  return verdict;
}

const isSameBid = (one: Order, other: Order): boolean =>
  one.clientId === other.clientId &&
  one.amount === other.amount &&
  (one.additionalLots ?? 0) === (other.additionalLots ?? 0);

/** How a client's maximum stands now, if the lot has it. */
const standingOf = (auction: Auction, lot: Lot, order: Order): PlaceBidResult | undefined =>
  lot.maxima.some((maximum) => isSameBid(maximum, order))
    ? outcome(auction, lot, order)
    : undefined;

const judgeCap = (auction: Auction, lot: Lot, { clientId, amount }: Order, kind: BidKind) =>
  isWithinCap(auction, lot, clientId, amount)
    ? undefined
    : new Error(`User is not allowed to ${kind} bid on lot ${lot.id}: the bid cap is reached`);

/** Judges a maximum; no answer means that it may be entered. */
function judgeMaximum(
  auction: Auction,
  lot: Lot,
  { clientId, amount }: Order,
): Verdict | undefined {
  const current = currentBid(lot);
  const leader = leaderOf(auction, lot);
  const own = leader?.clientId === clientId ? leader.amount : undefined;
  if (own !== undefined && amount <= own) {
    return new Error('Bid amount must be higher than the high bid');
  }
  if (amount === current) return new Error('Bid amount must be higher than current bid');
  if (amount < (current ?? lot.startingBid)) return 'BidBelowCurrentBid';
  const ask = askOf(auction, lot);
  const isEnough = ask !== undefined && (own !== undefined || amount >= ask);
  return isEnough && isOnIncrement(auction, lot, amount) ? undefined : 'BidOffIncrement';
}

/** In the room a client bids exactly what is asked. */
function judgeRoomBid(
  auction: Auction,
  lot: Lot,
  { clientId, amount }: Order,
): Verdict | undefined {
  const last = lot.bids.at(-1);
  const isLeading = last && leads(auction, lot, clientId);
  // Nobody is asked to outbid themselves: a proxy has bid the amount for the client.
  if (isLeading && amount === last.amount) return 'BidWithYou';
  if (!isLeading) {
    if (last && amount <= last.amount) return 'BidBelowCurrentBid';
    if (amount === askOf(auction, lot)) return undefined;
    if (!isOnIncrement(auction, lot, amount)) return 'BidOffIncrement';
  }
  return new Error('Bid does not match bid ask');
}

export const takesBids = (auction: Auction, lot: Lot, now: number): boolean =>
  auction.type === 'Live'
    ? auction.state === 'Live' && lot.state === 'Opened'
    : (auction.state === 'Opened' || auction.state === 'Closing') &&
      (lot.state === 'Published' || lot.state === 'Extended') &&
      now < (lot.closingTime ?? Infinity);

function judgeOnlineBid(auction: Auction, lot: Lot, order: Order, at: number): Verdict | undefined {
  if (!takesBids(auction, lot, at)) {
    const isClosed = lot.state === 'Closed' || at >= (lot.closingTime ?? Infinity);
    return new Error(
      isClosed ? 'BidOnLot in state ClosedState' : `Lot ${lot.nr} must be in opened state`,
    );
  }
  const judge = auction.type === 'Live' ? judgeRoomBid : judgeMaximum;
  return judge(auction, lot, order) ?? judgeCap(auction, lot, order, 'online');
}

export function placeOnlineBid(
  store: Store,
  client: Client | undefined,
  { auctionId, lotId, amount }: Request,
): PlaceBidResult {
  const { auction, lot } = findLot(store, auctionId, lotId);
  const { clientId, paddle } = admit(auction, lot, client, 'online');
  const at = store.now();
  const order = { clientId, amount };
  const verdict = judgeOnlineBid(auction, lot, order, at);
  if (verdict) return turnDown(verdict, standingOf(auction, lot, order));
  takeBid(store, auction, lot, { ...order, channel: 'Online', at, paddle });
  return outcome(auction, lot, order);
}

function takesAdvanceBids(auction: Auction, lot: Lot, now: number): boolean {
  const { advanceBids } = auction.sessions.find(({ id }) => id === lot.sessionId) ??
    auction.sessions[0] ?? { advanceBids: { kind: 'Enabled' as const } };
  return advanceBids.kind === 'Scheduled'
    ? now <= advanceBids.cutoff
    : advanceBids.kind === 'Enabled';
}

function judgeAdvanceBid(auction: Auction, lot: Lot, order: Order): Verdict | undefined {
  if (lot.state === 'Closed') return new Error('BidOnLot in state ClosedState');
  const isAhead = lot.state === 'Published' && /^(Opened|Live)$/.test(auction.state);
  if (!isAhead) return new Error(`Lot ${lot.nr} must be in opened state`);
  const isAbsentee = auction.bidAcceptance === 'AbsenteeBids';
  const earlier = lot.absenteeBids.find(({ clientId }) => clientId === order.clientId);
  if (isAbsentee && earlier && order.amount < earlier.amount) return 'BidBelowCurrentBid';
  return judgeMaximum(auction, lot, order) ?? judgeCap(auction, lot, order, 'advance');
}

/** How a bid ahead of the lot stands now, if it was left with the house. */
function advanceStandingOf(auction: Auction, lot: Lot, order: Order): PlaceBidResult | undefined {
  const isSame = (maximum: Maximum) => isSameBid(maximum, order);
  if (lot.absenteeBids.some(isSame)) return 'AbsenteeBidPlaced';
  if (lot.bidRequests?.some(isSame)) return 'BidRequestSent';
  return standingOf(auction, lot, order);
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
  }: Request & { additionalLotsToBuy?: number | null },
): PlaceBidResult {
  const { auction, lot } = findLot(store, auctionId, lotId);
  const { clientId, paddle } = admit(auction, lot, client, 'advance');
  if (auction.type !== 'Live') refuse(`User is not allowed to advance bid in auction ${auctionId}`);
  // A quick bid says nothing of further lots: then those count that were asked for before.
  const additionalLots = additionalLotsToBuy ?? undefined;
  const most = lot.parcel?.canSellAdditional ?? 0;
  if (additionalLots !== undefined && (additionalLots < 0 || additionalLots > most)) {
    refuse(`Lot ${lot.nr} has no ${additionalLots} further lots in its parcel`);
  }

  const at = store.now();
  const maximum = { clientId, paddle, amount, at, additionalLots };
  const held = advanceStandingOf(auction, lot, maximum);
  const verdict = judgeAdvanceBid(auction, lot, maximum);
  if (verdict) return turnDown(verdict, held);
  if (takesAdvanceBids(auction, lot, at)) return bookBid(store, auction, lot, maximum);
  if (!held) lot.bidRequests = [...(lot.bidRequests ?? []), maximum];
  return held ?? 'BidRequestSent';
}

/** Files a bid ahead of the lot: in the auctioneer's book, or as a proxy that others meet at once. */
export function bookBid(
  store: Store,
  auction: Auction,
  lot: Lot,
  maximum: Maximum,
): PlaceBidResult {
  if (auction.bidAcceptance === 'AbsenteeBids') {
    const earlier = lot.absenteeBids.find(({ clientId }) => clientId === maximum.clientId);
    // Said again, a bid keeps its place before equal ones.
    const at = maximum.amount === earlier?.amount ? earlier.at : maximum.at;
    lot.absenteeBids = lot.absenteeBids.filter((bid) => bid !== earlier);
    fileMaximum(lot.absenteeBids, { ...maximum, at });
    tellCaps(store, auction, lot);
    // No event tells of it, and the client may have another device at hand.
    askToLookAgain(store, auction, maximum.clientId);
    store.announce({ kind: 'lot', auctionId: auction.id, lotId: lot.id });
    return 'AbsenteeBidPlaced';
  }
  takeBid(store, auction, lot, { ...maximum, channel: 'Advance' });
  return outcome(auction, lot, maximum);
}
