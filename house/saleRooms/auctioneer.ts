import type { Store } from '../store/store';
import type { Auction, Lot, SaleEvent } from '../store/types';
import { isReserveMet, lotOnBlock } from './book';
import { chance, nextCaller } from './rivals';
import {
  closeAuction,
  closeLot,
  closeSession,
  confirmResult,
  giveFairWarning,
  makeReopenable,
  nextSession,
  openLot,
  openSession,
  sessionUnderWay,
  startAuction,
  takeBookBid,
  takeRoomBid,
} from './rostrum';
import { takeAnswer } from './take';

/** The time that people need to follow: to see a lot, think about a bid, hear a warning. */
const pace = {
  beforeLot: 5_000,
  beforeFirstBid: 5_000,
  betweenBids: 3_000,
  hesitation: 3_000,
  beforeWarning: 6_000,
  beforeHammer: 7_000,
  beforeClosing: 3_000,
  betweenSessions: 20_000,
};

/** For how long nothing has happened. The desk may have set the clock back since. */
const quietSince = (store: Store, act: SaleEvent | undefined) =>
  Math.abs(store.now() - (act?.at ?? 0));

/**
 * Carries a live sale on by one act, if it is time for one. Where the sale stands is read from the
 * sale itself, so the auctioneer goes on from wherever the desk left it.
 */
export function conduct(store: Store, auction: Auction) {
  if (auction.state === 'Published' || auction.state === 'Opened') {
    if (store.now() >= (auction.dates.liveBidding ?? Infinity)) startAuction(store, auction);
    return;
  }
  if (auction.state !== 'Live') return;
  const lot = lotOnBlock(auction);
  if (!lot) return moveOn(store, auction);

  const lastAct = auction.events.findLast(({ lotId }) => lotId === lot.id);
  const quiet = quietSince(store, lastAct);
  if (lot.withdrawn) {
    // Everybody has read by now that it was.
    if (quiet >= pace.beforeLot) closeLot(store, auction, lot);
    return;
  }
  if (lot.state === 'Opened') return callForBids(store, auction, lot, quiet, lastAct?.kind);
  if (lot.state === 'ConfirmSaleResult') {
    if (quiet >= pace.beforeClosing) closeLot(store, auction, lot);
  } else if (quiet >= pace.beforeLot) {
    makeReopenable(store, auction, lot);
  }
}

function callForBids(store: Store, auction: Auction, lot: Lot, quiet: number, lastAct?: string) {
  const last = lot.bids.at(-1);
  const thought = pace.hesitation * chance(`${lot.id} ${last?.amount}`);
  if (quiet < (last ? pace.betweenBids + thought : pace.beforeFirstBid)) return;
  if (takeAnswer(store, auction, lot) || takeBookBid(store, auction, lot)) return;
  const caller = nextCaller(auction, lot);
  if (caller) return takeRoomBid(store, auction, lot, caller);

  if (lastAct !== 'FairWarningLot') {
    if (quiet >= pace.beforeWarning) giveFairWarning(store, auction, lot);
  } else if (quiet >= pace.beforeHammer) {
    if (last && isReserveMet(lot)) confirmResult(store, auction, lot);
    else closeLot(store, auction, lot);
  }
}

/** The next lot of the session, the next session, or the end of the sale. */
function moveOn(store: Store, auction: Auction) {
  const lastAct = auction.events.findLast(({ kind }) => /^(Clos|ReOp|Sess|AuctionS)/.test(kind));
  const quiet = quietSince(store, lastAct);
  const session = sessionUnderWay(auction);
  const following = nextSession(auction);
  if (!session && following) {
    const isBreak = auction.sessions.some(({ state }) => state === 'Closed');
    if (!isBreak || quiet >= pace.betweenSessions) openSession(store, auction, following);
    return;
  }
  if (quiet < pace.beforeLot) return;
  // What came back after its session had ended is sold in this one.
  const isLater = (id?: number) =>
    auction.sessions.some((each) => each.id === id && each.state === 'PreOpen');
  const waiting = auction.lots.filter(
    ({ withdrawn, sessionId }) => !withdrawn && !isLater(sessionId),
  );
  const next =
    waiting.find(({ state }) => state === 'ReOpenable') ??
    waiting.find(({ state }) => state === 'Published');
  if (next) openLot(store, auction, next);
  else if (session) closeSession(store, auction, session);
  else closeAuction(store, auction);
}
