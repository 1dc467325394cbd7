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
import { record } from './events';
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
  amount?: number;
  until?: number;
  minutes?: number;
  channel?: BidChannel;
  text?: string;
};

type Scene = { store: Store; auction: Auction; order: Order };
type LotScene = Scene & { lot: Lot };

const need = <Value>(value: Value | undefined, name: string): Value => {
  if (value === undefined) throw new Error(`Give ${name}`);
  return value;
};

const onLot =
  (run: (scene: LotScene) => unknown) =>
  (scene: Scene): unknown => {
    const { store, auction, order } = scene;
    const lotId = order.lotId ?? auction.currentLotId ?? openLots(auction)[0]?.id;
    return run({ ...scene, lot: findLot(store, auction.id, need(lotId, 'a lot')).lot });
  };

const onSession =
  (run: (store: Store, auction: Auction, session: Session) => void, usual: typeof nextSession) =>
  ({ store, auction, order }: Scene): void => {
    const session = auction.sessions.find(({ id }) => id === order.sessionId) ?? usual(auction);
    run(store, auction, need(session, 'a session'));
  };

/** One of the house's own bidders bids as any client would, through the same rules. */
function callRival({ store, auction, lot, order }: LotScene) {
  const holder = lot.bids.at(-1)?.clientId;
  const rivals = [...auction.registrations.keys()].filter((id) => store.clients.get(id)?.rival);
  const clientId = order.clientId ?? rivals.find((id) => id !== holder);
  const amount = order.amount ?? askOf(auction, lot);
  return placeOnlineBid(store, store.clients.get(need(clientId, 'a rival')), {
    auctionId: auction.id,
    lotId: lot.id,
    amount: need(amount, 'an amount'),
  });
}

/** Everything that the desk can do in a sale, by name. */
export const commands: Record<string, (scene: Scene) => unknown> = {
  openAuction: ({ store, auction }) => openAuction(store, auction),
  startAuction: ({ store, auction }) => startAuction(store, auction),
  closeAuction: ({ store, auction }) => closeAuction(store, auction),
  rewindAuction: ({ store, auction }) => rewindAuction(store, auction),
  extendAuction: ({ store, auction, order }) =>
    extendAuction(store, auction, need(order.minutes, 'minutes') * 60_000),
  openSession: onSession(openSession, nextSession),
  closeSession: onSession(closeSession, sessionUnderWay),
  rewindSession: onSession(rewindSession, sessionUnderWay),

  openLot: onLot(({ store, auction, lot }) => openLot(store, auction, lot)),
  bid: onLot(({ store, auction, lot, order }) =>
    takeRoomBid(store, auction, lot, order.channel ?? 'Floor', order.amount),
  ),
  rival: onLot(callRival),
  answer: onLot(
    ({ store, auction, lot }) =>
      takeAnswer(store, auction, lot) || takeBookBid(store, auction, lot),
  ),
  undo: onLot(({ store, auction, lot }) => undoLastBid(store, auction, lot)),
  fairWarning: onLot(({ store, auction, lot }) => giveFairWarning(store, auction, lot)),
  confirm: onLot(({ store, auction, lot }) => confirmResult(store, auction, lot)),
  close: onLot(({ store, auction, lot }) => closeLot(store, auction, lot)),
  reopen: onLot(({ store, auction, lot, order }) => {
    if (auction.type === 'Live') return makeReopenable(store, auction, lot);
    reopenTimedLot(store, auction, lot, store.now() + (order.minutes ?? 5) * 60_000);
  }),
  missingLeader: onLot(({ store, auction, lot }) => {
    lot.state = 'MissingLeader';
    record(store, auction, 'MissingLeader', lot);
  }),
  withdraw: onLot(({ store, auction, lot }) => setWithdrawn(store, auction, lot, true)),
  reinstate: onLot(({ store, auction, lot }) => setWithdrawn(store, auction, lot, false)),
  comment: onLot(({ store, auction, lot, order }) =>
    record(store, auction, 'CommentOnLot', lot, { comment: need(order.text, 'a text') }),
  ),
  notice: onLot(({ store, auction, lot, order }) =>
    tellNotice(store, auction, lot, need(order.text, 'a text')),
  ),

  setCurrentBid: onLot(({ store, auction, lot, order }) =>
    setCurrentBid(store, auction, lot, need(order.amount, 'an amount')),
  ),
  setAsk: onLot(({ store, auction, lot, order }) => setAsk(store, auction, lot, order.amount)),
  setIncrement: onLot(({ store, auction, lot, order }) =>
    setIncrement(store, auction, lot, need(order.amount, 'an amount'), order.until),
  ),
  setStartingBid: onLot(({ store, auction, lot, order }) =>
    setStartingBid(store, auction, lot, need(order.amount, 'an amount')),
  ),
  setReserve: onLot(({ store, auction, lot, order }) =>
    setReserve(store, auction, lot, order.amount),
  ),
  cancelBids: onLot(({ store, auction, lot, order }) =>
    cancelClientBids(store, auction, lot, need(order.clientId, 'a client')),
  ),
  setBidCap: ({ store, auction, order }) =>
    setBidCap(store, auction, need(order.clientId, 'a client'), order.amount),
  approve: ({ store, auction, order }) =>
    review(store, auction, need(order.clientId, 'a client'), true),
  deny: ({ store, auction, order }) =>
    review(store, auction, need(order.clientId, 'a client'), false),
};
