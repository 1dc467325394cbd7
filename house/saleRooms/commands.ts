/*
 * Holds the desk's acts on a sale by name, and runs each with a scene of store, sale and order.
 * Wrappers around an act find the lot, session or client that it works on, and throw where the
 * state of the lot or the kind of sale rules it out. The lot wrappers build on one another, so a
 * lot for sale has first been found, then checked as still on offer. The work itself is done by
 * the functions that the acts call.
 */
import type { Store } from '../store/store';
import type { Auction, BidChannel, Lot, Session } from '../store/types';
import { askOf } from './bidTable';
import { findLot, placeOnlineBid } from './bidding';
import {
  cancelClientBids,
  rewindAuction,
  setAsk,
  setBidCap,
  setCurrentBid,
  setIncrement,
  setReserve,
  setStartingBid,
  undoLastBid,
} from './corrections';
import { review } from './enrolment';
import { askToLookAgain, record } from './events';
import {
  closeAuction,
  closeLot,
  closeSession,
  confirmResult,
  giveFairWarning,
  makeReopenable,
  nextSession,
  openAuction,
  openLot,
  openSession,
  rewindSession,
  sessionUnderWay,
  setWithdrawn,
  startAuction,
  takeBookBid,
  takeRoomBid,
  tellNotice,
} from './rostrum';
import { takeAnswer } from './take';
import { extendAuction, openLots, reopenTimedLot } from './timed';

/** What a command may be told besides the sale; each reads the few that it needs. */
export type Order = {
  lotId?: string;
  sessionId?: number;
  clientId?: string;
  /**
   * Some acts insist on it, others do without: a rival then bids the asking amount, while a room
   * bid, an ask, a reserve or a cap hands the gap on.
   */
  amount?: number;
  until?: number;
  /**
   * Counted in whole or part minutes here and turned into milliseconds by the acts that read it.
   */
  minutes?: number;
  channel?: BidChannel;
  text?: string;
};

type Scene = { store: Store; auction: Auction; order: Order };
/**
 * Acts should read `lot`, not `order.lotId`, which stays undefined when the lot was chosen by
 * default.
 */
type LotScene = Scene & { lot: Lot };

const need = <Value>(value: Value | undefined, name: string): Value => {
  // Only undefined counts as not given: an amount of 0 passes and is left to the act to judge.
  if (value === undefined) throw new Error(`Give ${name}`);
  return value;
};

type Command = (scene: Scene) => unknown;

const onLot =
  (run: (scene: LotScene) => unknown): Command =>
  (scene) => {
    const { store, auction, order } = scene;
    // A lot named in the order comes first, then the one on the block, then the first open one.
    const lotId = order.lotId ?? auction.currentLotId ?? openLots(auction)[0]?.id;
    // The lot must belong to this sale, or findLot throws; an order can't reach into another sale.
    return run({ ...scene, lot: findLot(store, auction.id, need(lotId, 'a lot')).lot });
  };

/** Once the hammer has fallen nothing about the bidding changes, unless the lot is reopened. */
const onOfferedLot = (run: (scene: LotScene) => unknown): Command =>
  onLot((scene) => {
    const { nr, state, withdrawn } = scene.lot;
    // Comes before the check for closed, so a lot that is both is reported as withdrawn.
    if (withdrawn) throw new Error(`Lot ${nr} is withdrawn`);
    if (state === 'Closed') throw new Error(`Lot ${nr} is closed`);
    return run(scene);
  });

/** The hammer falls only on a lot that is being sold. */
const onLotForSale = (run: (scene: LotScene) => unknown): Command =>
  onOfferedLot((scene) => {
    const { auction, lot } = scene;
    // A timed sale has no such condition: there any lot that is neither withdrawn nor closed will
    // do.
    if (auction.type === 'Live' && auction.currentLotId !== lot.id) {
      throw new Error(`Lot ${lot.nr} is not on the block`);
    }
    return run(scene);
  });

const onSession =
  (
    run: (store: Store, auction: Auction, session: Session) => void,
    usual: typeof nextSession,
  ): Command =>
  ({ store, auction, order }) => {
    // An id that the sale doesn't have is treated like none at all: the usual session is taken.
    const session = auction.sessions.find(({ id }) => id === order.sessionId) ?? usual(auction);
    run(store, auction, need(session, 'a session'));
  };

const onRegistration =
  (word: Parameters<typeof review>[3]): Command =>
  ({ store, auction, order }) =>
    review(store, auction, need(order.clientId, 'a client'), word);

/** One of the house's own bidders bids as any client would, through the same rules. */
function callRival({ store, auction, lot, order }: LotScene) {
  const holder = lot.bids.at(-1)?.clientId;
  const rivals = [...auction.registrations.keys()].filter((id) => store.clients.get(id)?.rival);
  // The first rival who doesn't hold the last bid. With rivals A and B, B answers A's bid and A
  // answers B's. If the only rival holds it, nobody is found and `need` throws.
  const clientId = order.clientId ?? rivals.find((id) => id !== holder);
  const amount = order.amount ?? askOf(auction, lot);
  // The lot comes here from onLot without a check of its state, since placeOnlineBid itself turns
  // away bids on withdrawn or closed lots, and those above the rival's cap.
  return placeOnlineBid(store, store.clients.get(need(clientId, 'a rival')), {
    auctionId: auction.id,
    lotId: lot.id,
    amount: need(amount, 'an amount'),
  });
}

/** Acts for which the other kind of sale has neither a use nor an event. */
const onlyIn = (type: Auction['type'], acts: Record<string, Command>): Record<string, Command> =>
  Object.fromEntries(
    Object.entries(acts).map(([name, act]) => [
      name,
      (scene) => {
        const { type: own } = scene.auction;
        // Runs before the wrappers inside the act, so the wrong kind of sale is reported even if
        // the lot is missing too.
        if (own !== type) throw new Error(`Not in a ${own.toLowerCase()} sale`);
        return act(scene);
      },
    ]),
  );

/** Everything that the desk can do in a sale, by name. */
export const commands: Record<string, Command> = {
  openAuction: ({ store, auction }) => openAuction(store, auction),
  closeAuction: ({ store, auction }) => {
    const isOnBlock = ({ id }: Lot) => id === auction.currentLotId;
    // Chosen before anything closes. In a live sale that is at most the lot on the block; the
    // others stay as they are.
    const offered = auction.type === 'Timed' ? openLots(auction) : auction.lots.filter(isOnBlock);
    for (const lot of offered) closeLot(store, auction, lot);
    closeAuction(store, auction);
  },

  bid: onOfferedLot(({ store, auction, lot, order }) =>
    takeRoomBid(store, auction, lot, order.channel ?? 'Floor', order.amount),
  ),
  rival: onLot(callRival),
  answer: onLotForSale(
    ({ store, auction, lot }) =>
      takeAnswer(store, auction, lot) || takeBookBid(store, auction, lot),
  ),
  close: onLotForSale(({ store, auction, lot }) => closeLot(store, auction, lot)),
  reopen: onLot(({ store, auction, lot, order }) => {
    // Reopening goes through onLot because a closed lot is just what it is for, and onOfferedLot
    // would refuse it.
    if (auction.type === 'Live') return makeReopenable(store, auction, lot);
    // The third argument is a moment, not a length: 2 minutes give now plus 120,000 ms. Zero is
    // kept, as only a missing value becomes 5.
    reopenTimedLot(store, auction, lot, store.now() + (order.minutes ?? 5) * 60_000);
  }),
  withdraw: onLot(({ store, auction, lot }) => setWithdrawn(store, auction, lot, true)),
  reinstate: onLot(({ store, auction, lot }) => setWithdrawn(store, auction, lot, false)),
  notice: onLot(({ store, auction, lot, order }) =>
    tellNotice(store, auction, lot, need(order.text, 'a text')),
  ),

  setCurrentBid: onOfferedLot(({ store, auction, lot, order }) =>
    setCurrentBid(store, auction, lot, need(order.amount, 'an amount')),
  ),
  cancelBids: onOfferedLot(({ store, auction, lot, order }) =>
    cancelClientBids(store, auction, lot, need(order.clientId, 'a client')),
  ),
  setBidCap: ({ store, auction, order }) =>
    setBidCap(store, auction, need(order.clientId, 'a client'), order.amount),
  approve: onRegistration({ status: 'Approved' }),
  approveWithoutNumber: onRegistration({ status: 'Approved', hidesPaddle: true }),
  lookInto: onRegistration({ status: 'InReview' }),
  deny: onRegistration({ status: 'Denied' }),

  ...onlyIn('Live', {
    startAuction: ({ store, auction }) => startAuction(store, auction),
    rewindAuction: ({ store, auction }) => rewindAuction(store, auction),
    openSession: onSession(openSession, nextSession),
    closeSession: onSession(closeSession, sessionUnderWay),
    rewindSession: onSession(rewindSession, sessionUnderWay),

    openLot: onOfferedLot(({ store, auction, lot }) => openLot(store, auction, lot)),
    undo: onOfferedLot(({ store, auction, lot }) => undoLastBid(store, auction, lot)),
    fairWarning: onLotForSale(({ store, auction, lot }) => giveFairWarning(store, auction, lot)),
    confirm: onLotForSale(({ store, auction, lot }) => confirmResult(store, auction, lot)),
    missingLeader: onLotForSale(({ store, auction, lot }) => {
      // In this state takesBids is false for a live sale, so online bids are refused, while acts
      // for a lot on sale still pass.
      lot.state = 'MissingLeader';
      record(store, auction, 'MissingLeader', lot);
      askToLookAgain(store, auction);
    }),
    comment: onLot(({ store, auction, lot, order }) =>
      record(store, auction, 'CommentOnLot', lot, { comment: need(order.text, 'a text') }),
    ),

    setAsk: onOfferedLot(({ store, auction, lot, order }) =>
      setAsk(store, auction, lot, order.amount),
    ),
    setIncrement: onOfferedLot(({ store, auction, lot, order }) =>
      setIncrement(store, auction, lot, need(order.amount, 'an amount'), order.until),
    ),
    setStartingBid: onOfferedLot(({ store, auction, lot, order }) =>
      setStartingBid(store, auction, lot, need(order.amount, 'an amount')),
    ),
  }),

  ...onlyIn('Timed', {
    // Takes a length, unlike the reopening of a lot, and has no default: 3 minutes are handed on
    // as 180,000 ms.
    extendAuction: ({ store, auction, order }) =>
      extendAuction(store, auction, need(order.minutes, 'minutes') * 60_000),
    setReserve: onOfferedLot(({ store, auction, lot, order }) =>
      setReserve(store, auction, lot, order.amount),
    ),
  }),
};
