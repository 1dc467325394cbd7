import { dateText } from '../dates';
import type { Store } from '../store/store';
import type { Auction, Bid, BidChannel, Lot, Maximum } from '../store/types';
import {
  answerBid,
  answerOf,
  currentBid,
  enterBid,
  highBidder,
  isReserveMet,
  type Step,
} from './book';
import { tellCaps } from './caps';
import { askToLookAgain, record, type Facts } from './events';

/** The room's own kinds of bid are told as an entry of the auctioneer's. */
const liveKinds: Partial<Record<BidChannel, string>> = {
  Online: 'BidOnLot',
  Advance: 'BidOnLot',
  Reactive: 'ReactiveBid',
  Consignor: 'ConsignorBid',
};

const timedKinds: Partial<Record<BidChannel, string>> = {
  Reactive: 'ReactiveBidEvent',
  Consignor: 'ConsignorBidEvent',
};

/** A bid in the last minute moves the end of the lot to two minutes from the bid. */
export const lastMinute = 60_000;
const extension = 120_000;

/** The client who leads a lot, with their maximum; nobody while the house bids for the seller. */
export function leaderOf(auction: Auction, lot: Lot): Maximum | undefined {
  const high = highBidder(auction, lot);
  return high?.channel === 'Reactive' ? (high as Maximum & typeof high) : undefined;
}

/** A client's lead: their maximum while bids are taken, the hammer price once they have won. */
export function leadOf(auction: Auction, lot: Lot, clientId: string | undefined) {
  if (clientId === undefined || !lot.bids.length) return undefined;
  if (lot.state === 'Closed') {
    return lot.sold && lot.bids.at(-1)?.clientId === clientId ? lot.hammerPrice : undefined;
  }
  const leader = leaderOf(auction, lot);
  return leader?.clientId === clientId ? leader.amount : undefined;
}

/** Who stands where after a bid, as every event of the bidding tells it. */
export function standing(auction: Auction, lot: Lot): Facts {
  return {
    currentBid: currentBid(lot),
    numberOfBids: lot.bids.length,
    reserveMet: isReserveMet(lot),
    holder: lot.bids.at(-1)?.clientId,
    high: highBidder(auction, lot)?.clientId,
    leader: leaderOf(auction, lot),
  };
}

function tellStep(store: Store, auction: Auction, lot: Lot, { bid, ahead }: Step, nr: number) {
  const { channel, clientId, amount } = bid;
  const kind =
    auction.type === 'Timed'
      ? (timedKinds[channel] ?? 'BidOnLotEvent')
      : (liveKinds[channel] ?? 'AdminBid');
  record(store, auction, kind, lot, {
    ...standing(auction, lot),
    currentBid: amount,
    numberOfBids: nr,
    reserveMet: amount >= (lot.reserve ?? 0),
    holder: clientId,
    by: clientId,
    ahead: ahead && (ahead.clientId ?? null),
    paddleId: bid.paddle ?? 0,
    timePlaced: dateText(bid.at),
    isAdvance: channel === 'Advance' || channel === 'Reactive',
    bidType: channel,
  });
}

/** Whether a proxy bids by itself. In a room the auctioneer calls the book and the consignor. */
const answersAtOnce = (auction: Auction, lot: Lot): boolean =>
  auction.type === 'Timed' ||
  (auction.bidAcceptance !== 'ManualAdvanceReactiveBids' &&
    answerOf(auction, lot)?.channel === 'Reactive');

/** What the app hears of such a bid doesn't tell the leader whether they still lead. */
const isLeadUntold = ({ channel }: Bid) => channel === 'Absentee' || channel === 'Consignor';

/**
 * Lets proxies answer a step of the bidding where they do so at once, and tells the sale room of both
 * and of all that follows from them.
 */
function tell(
  store: Store,
  auction: Auction,
  lot: Lot,
  step: Step,
  { before, at }: { before: Maximum | undefined; at: number },
) {
  clearAsk(store, auction, lot);
  const answer = answersAtOnce(auction, lot) ? answerBid(auction, lot, at) : undefined;
  const steps = answer ? [step, answer] : [step];
  const first = lot.bids.length - steps.length + 1;
  steps.forEach((each, index) => tellStep(store, auction, lot, each, first + index));
  const { bid: last } = answer ?? step;
  if (auction.type === 'Live' && before && before.amount >= last.amount && isLeadUntold(last)) {
    askToLookAgain(store, auction, before.clientId);
  }
  if (auction.type === 'Timed') extendIfLate(store, auction, lot);
  else tellAbsentees(store, auction, lot, answer ? undefined : step.ahead);
  const leader = leaderOf(auction, lot);
  const isLeadChanged = leader?.clientId !== before?.clientId || leader?.amount !== before?.amount;
  tellCaps(store, auction, lot, ...(isLeadChanged ? [before, leader] : []));
  store.announce({ kind: 'lot', auctionId: auction.id, lotId: lot.id });
}

/**
 * Tells absentee bidders that the bidding has come to their amount, and whether they have the lot for
 * it. Where an equal bid was displaced, all but its maker have heard that before.
 */
function tellAbsentees(store: Store, auction: Auction, lot: Lot, displaced?: Bid) {
  const holders = [highBidder(auction, lot), answerOf(auction, lot)];
  for (const { clientId, amount } of lot.state === 'Published' ? [] : lot.absenteeBids) {
    if (amount !== currentBid(lot) || (displaced && displaced.clientId !== clientId)) continue;
    record(store, auction, 'AbsenteeBidAmountReached', lot, {
      audience: clientId,
      isLeader: holders.some((holder) => holder?.clientId === clientId),
      bidAmount: amount,
    });
  }
}

/** Enters a bid that the rules allow, lets proxies answer it and tells the sale room. */
export function takeBid(store: Store, auction: Auction, lot: Lot, bid: Bid) {
  const before = leaderOf(auction, lot);
  const entered = enterBid(auction, lot, bid);
  if (!entered) return tellRaise(store, auction, lot, bid);
  tell(store, auction, lot, entered, { before, at: bid.at });
}

/** Has the auctioneer bid for the strongest proxy, where that is not done at once. */
export function takeAnswer(store: Store, auction: Auction, lot: Lot): boolean {
  const before = leaderOf(auction, lot);
  const at = store.now();
  const answer = answerBid(auction, lot, at);
  if (!answer) return false;
  tell(store, auction, lot, answer, { before, at });
  return true;
}

/** An amount that the auctioneer asked for is asked for once. */
export function clearAsk(store: Store, auction: Auction, lot: Lot) {
  if (lot.customAsk === undefined) return;
  lot.customAsk = undefined;
  record(store, auction, 'ClearAdjustedBidAsk', lot);
}

/** A higher maximum of the leader is nobody else's business. */
function tellRaise(store: Store, auction: Auction, lot: Lot, bid: Bid) {
  const { clientId, paddle, at } = bid;
  record(store, auction, auction.type === 'Timed' ? 'BidOnLotEvent' : 'BidOnLot', lot, {
    ...standing(auction, lot),
    audience: clientId,
    by: clientId,
    paddleId: paddle,
    timePlaced: dateText(at),
    isAdvance: true,
  });
  tellCaps(store, auction, lot, bid);
  store.announce({ kind: 'lot', auctionId: auction.id, lotId: lot.id });
}

function extendIfLate(store: Store, auction: Auction, lot: Lot) {
  const now = store.now();
  if (lot.closingTime === undefined || lot.closingTime - now >= lastMinute) return;
  lot.closingTime = now + extension;
  lot.state = 'Extended';
  auction.dates.close = Math.max(auction.dates.close, lot.closingTime);
  record(store, auction, 'LotExtendedEvent', lot, { newClosingTime: dateText(lot.closingTime) });
}
