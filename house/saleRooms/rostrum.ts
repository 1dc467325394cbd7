import { dateText } from '../dates';
import type { Store } from '../store/store';
import type { Auction, AuctionState, BidChannel, Lot, Session } from '../store/types';
import { askOf } from './bidTable';
import { bookBid, takesBids } from './bidding';
import { currentBid, isReserveMet, lotOnBlock, settle } from './book';
import { tellCaps } from './caps';
import { askToLookAgain, record } from './events';
import { premiumsOn } from './premiums';
import { leaderOf, takeAnswer, takeBid } from './take';

/** What an auctioneer does in a sale. The script does these things by itself, the desk by hand. */

const announceLot = (store: Store, auction: Auction, lot: Lot) =>
  store.announce({ kind: 'lot', auctionId: auction.id, lotId: lot.id });

export function setState(store: Store, auction: Auction, state: AuctionState) {
  auction.state = state;
  if (auction.type === 'Timed') {
    record(store, auction, 'AuctionStateChangeEvent', undefined, { newState: state });
  }
  store.announce({ kind: 'auction', auctionId: auction.id });
}

export function openAuction(store: Store, auction: Auction) {
  setState(store, auction, 'Opened');
  if (auction.type === 'Live') record(store, auction, 'AuctionOpened');
}

/** How long a lot takes as a rule: later sessions are announced by it. */
const lotPace = 50_000;

export function startAuction(store: Store, auction: Auction) {
  for (const session of auction.sessions) {
    const first = auction.lots.findIndex(({ sessionId }) => sessionId === session.id);
    session.date = store.now() + Math.max(0, first) * lotPace;
  }
  setState(store, auction, 'Live');
  record(store, auction, 'AuctionStarted');
}

export function closeAuction(store: Store, auction: Auction) {
  auction.currentLotId = undefined;
  auction.dates.close = store.now();
  setState(store, auction, 'Closed');
  if (auction.type === 'Live') record(store, auction, 'AuctionClosed');
}

export const nextSession = ({ sessions }: Auction): Session | undefined =>
  sessions.find(({ state }) => state === 'PreOpen');

export const sessionUnderWay = ({ sessions, currentSessionId }: Auction): Session | undefined =>
  sessions.find(({ id }) => id === currentSessionId);

function changeSession(
  store: Store,
  auction: Auction,
  session: Session,
  sessionStateChange: 'SessionClosed' | 'SessionOpened' | 'SessionRewound',
) {
  const isOpen = sessionStateChange === 'SessionOpened';
  session.state = isOpen ? 'Open' : sessionStateChange === 'SessionRewound' ? 'PreOpen' : 'Closed';
  auction.currentSessionId = isOpen ? session.id : undefined;
  record(store, auction, 'SessionStateChanged', undefined, {
    sessionStateChange,
    sessionId: session.id,
    currentSessionId: auction.currentSessionId,
    nextSessionId: nextSession(auction)?.id,
  });
  store.announce({ kind: 'auction', auctionId: auction.id });
}

export const openSession = (store: Store, auction: Auction, session: Session) =>
  changeSession(store, auction, session, 'SessionOpened');
export const closeSession = (store: Store, auction: Auction, session: Session) =>
  changeSession(store, auction, session, 'SessionClosed');
export function rewindSession(store: Store, auction: Auction, session: Session) {
  changeSession(store, auction, session, 'SessionRewound');
  // To the app a session that is not open has ended.
  askToLookAgain(store, auction);
}

/** Puts a lot on the block, with the bids that were left for it. */
export function openLot(store: Store, auction: Auction, lot: Lot) {
  if (auction.state !== 'Live') throw new Error('The sale has not started');
  const onBlock = lotOnBlock(auction);
  if (onBlock?.withdrawn) closeLot(store, auction, onBlock);
  else if (onBlock) throw new Error(`Lot ${onBlock.nr} is on the block`);
  const requests = lot.bidRequests ?? [];
  lot.bidRequests = undefined;
  for (const request of requests) {
    const isStillGood = request.amount >= (askOf(auction, lot) ?? Infinity);
    if (isStillGood) bookBid(store, auction, lot, request);
  }
  lot.state = 'Opened';
  lot.sold = false;
  lot.hammerPrice = undefined;
  auction.currentLotId = lot.id;
  record(store, auction, 'OpenedLot', lot, { openDate: dateText(store.now()) });
  if (lot.saleroomNotice) tellNotice(store, auction, lot, lot.saleroomNotice);
  tellCaps(store, auction, lot);
  announceLot(store, auction, lot);
}

export function tellNotice(store: Store, auction: Auction, lot: Lot, notice: string) {
  lot.saleroomNotice = notice;
  record(store, auction, 'UpdatedLotSaleroomNotice', lot, { notice });
}

/** A bid that the auctioneer takes himself; without an amount it is the one asked for. */
export function takeRoomBid(
  store: Store,
  auction: Auction,
  lot: Lot,
  channel: BidChannel,
  amount = askOf(auction, lot),
) {
  if (!takesBids(auction, lot, store.now())) throw new Error(`Lot ${lot.nr} takes no bids now`);
  if (amount === undefined || amount <= (currentBid(lot) ?? 0)) {
    throw new Error(`${amount} is no bid on lot ${lot.nr}`);
  }
  takeBid(store, auction, lot, { amount, channel, at: store.now() });
}

/** Opens the bidding with the best bid of the book, as far as the others drive it. */
export function takeBookBid(store: Store, auction: Auction, lot: Lot): boolean {
  const best = lot.bids.length ? undefined : lot.absenteeBids[0];
  if (best) takeBid(store, auction, lot, { ...best, channel: 'Absentee', at: store.now() });
  return best !== undefined;
}

export function giveFairWarning(store: Store, auction: Auction, lot: Lot) {
  record(store, auction, 'FairWarningLot', lot);
}

/** The hammer is about to fall. Whoever has left a higher maximum is heard first. */
export function confirmResult(store: Store, auction: Auction, lot: Lot) {
  while (takeAnswer(store, auction, lot));
  const last = lot.bids.at(-1);
  if (!last || !isReserveMet(lot)) throw new Error(`Lot ${lot.nr} has not reached its reserve`);
  lot.state = 'ConfirmSaleResult';
  record(store, auction, 'ConfirmLotSaleResult', lot, {
    hammerPrice: last.amount,
    paddleId: last.paddle,
  });
  tellCaps(store, auction, lot);
  announceLot(store, auction, lot);
}

/** Ends a lot of either kind of sale: sold to the current bid, or passed below its reserve. */
export function closeLot(store: Store, auction: Auction, lot: Lot) {
  while (!lot.withdrawn && takeAnswer(store, auction, lot));
  const leader = leaderOf(auction, lot);
  settle(lot);
  if (auction.currentLotId === lot.id) auction.currentLotId = undefined;
  record(store, auction, auction.type === 'Timed' ? 'ClosedLotEvent' : 'ClosedLot', lot, {
    premiums: finalPrice(lot),
    sold: lot.sold,
    winner: lot.sold ? lot.bids.at(-1)?.clientId : undefined,
  });
  tellCaps(store, auction, lot, leader);
  if (auction.type === 'Live' && lot.sold) bidForParcel(store, auction, lot);
  announceLot(store, auction, lot);
}

/** Who wanted further lots of the parcel now bids the price of this one for each of them. */
function bidForParcel(store: Store, auction: Auction, { parcel, bids, maxima, absenteeBids }: Lot) {
  const { clientId, amount } = bids.at(-1)!;
  const order = [...maxima, ...absenteeBids].find(
    (maximum) => maximum.clientId === clientId && maximum.additionalLots !== undefined,
  );
  if (!order || !parcel) return;
  auction.lots
    .filter((lot) => lot.parcel?.id === parcel.id && lot.state === 'Published' && !lot.withdrawn)
    .slice(0, order.additionalLots)
    .filter((lot) => amount >= (askOf(auction, lot) ?? Infinity))
    .forEach((lot) => {
      bookBid(store, auction, lot, { ...order, amount, at: store.now(), additionalLots: 0 });
    });
}

/** The price of a sold lot with its premiums; of one that passed, the last bid alone. */
export function finalPrice(lot: Lot) {
  if (lot.state !== 'Closed') return undefined;
  if (lot.hammerPrice !== undefined) return premiumsOn(lot.hammerPrice);
  const last = currentBid(lot);
  return last === undefined ? undefined : { finalPrice: last };
}

export function makeReopenable(store: Store, auction: Auction, lot: Lot) {
  lot.state = 'ReOpenable';
  lot.sold = false;
  lot.hammerPrice = undefined;
  if (auction.currentLotId === lot.id) auction.currentLotId = undefined;
  record(store, auction, 'ReOpenableLot', lot);
  // Prices and leads are again what they were before the hammer fell.
  askToLookAgain(store, auction);
  announceLot(store, auction, lot);
}

export function setWithdrawn(store: Store, auction: Auction, lot: Lot, isWithdrawn: boolean) {
  lot.withdrawn = isWithdrawn;
  const isOfferedAgain = lot.state === 'Withdrawn';
  if (isOfferedAgain) lot.state = 'Published';
  const kind =
    auction.type === 'Timed' ? 'LotWithdrawnStateChangedEvent' : 'LotWithdrawnStateChanged';
  record(store, auction, kind, lot, {
    withdrawnStateChange: isWithdrawn ? 'Withdrawn' : 'UnWithdrawn',
  });
  // The event tells nothing of the lot's state.
  if (isOfferedAgain) askToLookAgain(store, auction);
  tellCaps(store, auction, lot, leaderOf(auction, lot));
  // Withdrawn under the hammer, a lot comes to the block again.
  const isToReturn = !isWithdrawn && auction.type === 'Live' && lot.state === 'Closed';
  if (isToReturn) makeReopenable(store, auction, lot);
  else announceLot(store, auction, lot);
}
