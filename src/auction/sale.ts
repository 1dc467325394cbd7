import { AuctionQuery, type Auction } from '@/api/auction';
import type { Path } from '@/api/findHoles';
import { isConnectionLost } from '@/core/connectionLost';
import { Section } from '@/core/errors/errorReporting';
import { failure, success, type Result } from '@/core/result';
import { createEvent } from '@/core/stores/event';
import { MakeStore, type Store } from '@/core/stores/makeStore';
import { getContentTranslationLanguage } from '@/localisation/language';
import { getAppState, onAppStateChange } from '@/platform/appState';
import type { runOperation } from '@/session/graphqlClient';
import { shortLimit, withTimeLimit } from '@/core/timeLimit';
import { onReconnect } from '@/core/onResume';
import { createSaleLink, type SaleLinkServices } from './saleLink';
import { createBackoff } from './backoff';
import { fillAfterEvent, fillHoles, placesHangingOn, type Lack } from './holes';
import type { SaleSubscription } from './socketClient';
import { retryUntilDone } from './retryUntilDone';

/** The connections of one user to the house. */
export type SaleServices = SaleLinkServices & {
  run: typeof runOperation;
  /** Hears of the sale whenever it has changed, and when the house was asked for that. */
  learn?: (auction: Auction, askedAt: number) => void;
};

export type SaleState = {
  /** Nothing until the house has first told it. */
  auction?: Auction;
  /** What the last answer left out. */
  lacks?: Lack;
  subscriptionConnected: boolean;
  /**
   * The room stands, and since it was last cut off the house has told what has happened meanwhile.
   * Before, rivals may have bid unheard: whoever claims that the client leads asks here first.
   */
  isCaughtUp?: boolean;
  hasSubscriptionError: boolean;
  /** The lot that the screens are on. */
  lotId?: string;
  /** That lot was still to be sold when the room turned to it: once it is closed, the room goes on. */
  autoAdvance?: boolean;
};

type Held<State> = State & { auction: Auction };

export type Sale<State extends SaleState = SaleState> = {
  type: 'Timed' | 'Live';
  auctionId: string;
  run: SaleServices['run'];
  store: Store<State>;
  /** Changes the auction, as soon as there is one. */
  changeAuction: (change: (auction: Auction) => Auction) => void;
  /**
   * Tells the auction as the house has it now. All who ask at the same time share one query, and are
   * told of a failure when it stays silent; an answer that comes later still changes the store.
   */
  fetchAuction: () => Promise<Result<Auction>>;
  /** Fetches the auction until that succeeds: something has changed that isn't known here. */
  refetch: () => void;
  open: () => void;
  close: () => void;
  isOpen: () => boolean;
  /** Forgets what it knows, since that was another user's view, and asks again if it is open. */
  forget: () => void;
  /** Opens a new socket if it is open, and asks for the sale again. */
  reconnect: () => void;
};

export type SaleKind<State extends SaleState, Data> = {
  type: 'Timed' | 'Live';
  initialState: State;
  subscription: SaleSubscription<Data>;
  /** What an event makes of the state, and what is to follow it. An event may be applied twice. */
  effectOf: (
    state: Held<State>,
    data: Data,
  ) => { state: Held<State>; refetch?: boolean; moveOnFrom?: string };
  /** After so many failures in a row the connection counts as broken. */
  patience: number;
  restsInBackground: boolean;
  /** After its last listener has left, the store still holds the sale and the lot it was on. */
  isKept: boolean;
  /** Asks for what the sale's own query doesn't tell. */
  fetchMore?: (sale: Sale<State>) => void;
  /** Tells, like an event, from which lot the room is to go on. */
  onAnswer?: (sale: Sale<State>) => string | undefined;
  moveOn?: (sale: Sale<State>, lotId: string) => void;
  /** A screen opens on a lot of its own. */
  turnToLot?: (sale: Sale<State>, lotId: string) => void;
};

/** A sale that was followed is so no longer: what was asked of the house before may be over. */
export const gapBegan = createEvent(Section.Socket);

const pauseBeforeNextLot = 1000;

/** Without a confirmed subscription for so long, the house is asked all the same. */
const patienceForConfirmation = 1000;

/** One sale as one user sees it, kept current from its sale room while it is open. */
export function createSale<State extends SaleState, Data>(
  auctionId: string,
  kind: SaleKind<State, Data>,
  services: SaleServices,
): Sale<State> {
  const store = MakeStore({ initialState: kind.initialState });
  const { getState, update } = store;
  const patch = (change: Partial<SaleState>) => update({ ...getState(), ...change });
  function cutOff(change: Partial<SaleState> = {}) {
    if (getState().isCaughtUp) gapBegan.emit();
    patch({ subscriptionConnected: false, isCaughtUp: false, ...change });
  }

  function hold(state: Held<State>, askedAt = performance.now()) {
    update(state);
    services.learn?.(state.auction, askedAt);
  }

  type Change = (state: Held<State>) => Held<State>;

  let queries = 0;
  /** Answers of queries up to this number come too late to tell anything. */
  let answered = 0;
  /**
   * What has changed since each of the queries under way was sent. Their answers may be older than
   * that, so it is done to them once more.
   */
  const meanwhile = new Set<Change[]>();

  /** The last query that went out before the room was connected. */
  let askedBefore = 0;

  /** The last query that went out before the room couldn't tell all of an event. */
  let untoldSince = 0;

  async function sendQuery(): Promise<Result<Auction>> {
    queries += 1;
    const query = queries;
    const askedAt = performance.now();
    const changes: Change[] = [];
    meanwhile.add(changes);
    const translationLanguage = getContentTranslationLanguage();
    const { paddleId, enrollmentStatus } = getState().auction ?? {};
    const isPersonal = paddleId !== undefined || enrollmentStatus !== undefined;
    let holes: Path[] = [];
    const result = await services.run(
      AuctionQuery,
      { auctionId, translationLanguage },
      {
        // A cache of thousands of lots would cost more than the query, and nobody reads it.
        fetchPolicy: 'no-cache',
        // An answer for a visitor would take the paddle or bids from a sale that is known already.
        context: { isPersonal },
        // What an answer with holes does tell must not be kept back: the price, above all.
        fillGaps: (data, gaps) => {
          holes = gaps;
          return data;
        },
      },
    );
    meanwhile.delete(changes);
    if (!result.ok) return result;
    const { auction } = result.value;
    const isOlder = query <= untoldSince;
    const lacks = fillHoles(auction, holes, getState().auction) ?? (isOlder ? 'orders' : undefined);
    if (query > answered) {
      answered = query;
      completeLater(lacks);
      const { subscriptionConnected, isCaughtUp } = getState();
      const told: Held<State> = {
        ...getState(),
        auction,
        lacks,
        isCaughtUp: isCaughtUp || (subscriptionConnected && query > askedBefore),
      };
      hold(
        changes.reduce((state, change) => change(state), told),
        askedAt,
      );
      moveOnSoon(kind.onAnswer?.(sale));
    }
    return success(auction);
  }

  function moveOnSoon(lotId: string | undefined) {
    if (lotId) setTimeout(() => kind.moveOn?.(sale, lotId), pauseBeforeNextLot);
  }

  /** The query that was sent last, until its answer is there. */
  let underWay: Promise<Result<Auction>> | undefined;
  let sentAt = 0;

  function startQuery(): Promise<Result<Auction>> {
    const query = sendQuery().finally(() => {
      if (underWay === query) underWay = undefined;
    });
    underWay = query;
    sentAt = performance.now();
    return query;
  }

  /**
   * Set while the sale is being connected. What has happened before the subscription is confirmed is
   * told by no event, so a query sent earlier would have to be sent again.
   */
  let connecting: { isOver: Promise<void>; end: () => void } | undefined;

  async function fetchAuction(): Promise<Result<Auction>> {
    while (connecting) await connecting.isOver;
    // Nobody begins to wait for what has been silent for so long.
    if (performance.now() - sentAt >= shortLimit) underWay = undefined;
    const query = underWay ?? startQuery();
    return withTimeLimit(shortLimit, () => query).catch((cause) => {
      if (underWay === query) underWay = undefined;
      return failure(new Error('Network request failed', { cause }));
    });
  }

  const remember = (change: Change) => {
    for (const changes of meanwhile) changes.push(change);
  };

  const fetchUntilDone = () =>
    retryUntilDone(async () => {
      const answer = await startQuery();
      if (answer.ok) return true;
      const isLost = isConnectionLost(answer.error);
      // The house is there, and can't tell the sale just now.
      if (!isLost) completeLater('orders');
      return !isLost;
    });
  let refetching = fetchUntilDone();

  /** Asks for what the house couldn't tell until the sale is whole. */
  const complete = () => {
    refetching.start();
    kind.fetchMore?.(sale);
  };
  const completing: Record<Lack, ReturnType<typeof createBackoff>> = {
    orders: createBackoff(complete, 30_000),
    terms: createBackoff(complete, 30_000),
    texts: createBackoff(complete, 300_000),
  };
  const stopCompleting = () => Object.values(completing).forEach(({ stop }) => stop());
  function completeLater(lacks: Lack | undefined) {
    if (!lacks) stopCompleting();
    else if (stopWatching) completing[lacks].schedule();
  }

  /** What the room couldn't tell is in no answer that was asked for before. */
  function makeUpForEvent() {
    untoldSince = queries;
    completeLater('orders');
  }

  const link = createSaleLink(kind.type, auctionId, kind.subscription, services, {
    onConfirmed: () => {
      askedBefore = queries;
      patch({ subscriptionConnected: true, hasSubscriptionError: false });
      // What was asked before may have been lost with the last connection, without anybody knowing.
      refetching.stop();
      refetching = fetchUntilDone();
      refetching.start();
      connecting?.end();
      kind.fetchMore?.(sale);
    },
    onFailed: (failures) => cutOff({ hasSubscriptionError: failures >= kind.patience }),
    onEvent: (data, holes) => {
      // The house knows of something that it couldn't tell at all.
      if (!data) return makeUpForEvent();
      const missing = placesHangingOn(holes);
      const effectOn = (state: Held<State>) => {
        const effect = kind.effectOf(state, data);
        if (missing.length === 0) return { ...effect, lacks: undefined };
        const { auction, lacks } = fillAfterEvent(state.auction, effect.state.auction, missing);
        return { ...effect, state: { ...effect.state, auction }, lacks };
      };
      remember((state) => effectOn(state).state);
      const state = getState();
      // Without an auction one is being fetched since the subscription was confirmed.
      if (!isHeld(state)) return missing.length > 0 ? makeUpForEvent() : undefined;
      const { state: next, refetch, moveOnFrom, lacks } = effectOn(state);
      if (lacks) makeUpForEvent();
      // Before the sale is caught up with, an event makes nothing new of a lead from before.
      if (next !== state) (next.isCaughtUp ? hold : update)(next);
      if (refetch) refetching.start();
      moveOnSoon(moveOnFrom);
    },
  });

  function startConnecting() {
    let settle = () => {};
    const isOver = new Promise<void>((resolve) => (settle = resolve));
    const end = () => {
      clearTimeout(timer);
      connecting = undefined;
      settle();
    };
    const timer = setTimeout(() => {
      if (!getState().auction) refetching.start();
      end();
    }, patienceForConfirmation);
    return { isOver, end };
  }

  let stopWatching: (() => void) | undefined;
  const isResting = () => kind.restsInBackground && getAppState() === 'background';
  const connectSocket = () => {
    if (!stopWatching || isResting()) return;
    connecting?.end();
    connecting = startConnecting();
    cutOff();
    link.connect();
  };
  const disconnectSocket = () => {
    link.close();
    refetching.stop();
    stopCompleting();
    connecting?.end();
    cutOff({ hasSubscriptionError: false });
  };

  const sale: Sale<State> = {
    type: kind.type,
    auctionId,
    run: services.run,
    store,
    changeAuction: (change) => {
      const apply = (state: Held<State>) => ({ ...state, auction: change(state.auction) });
      remember(apply);
      const state = getState();
      if (isHeld(state)) hold(apply(state));
    },
    fetchAuction,
    refetch: () => {
      // Nobody who asks from now on is to be told what was asked before.
      underWay = undefined;
      if (stopWatching) refetching.start();
      else void startQuery();
    },
    open: () => {
      if (stopWatching) return;
      const stops = [
        onAppStateChange((state) => {
          if (state === 'active' && !link.isConnected()) connectSocket();
          else if (isResting()) disconnectSocket();
        }),
        // What was opened over another network can be dead without telling.
        onReconnect(connectSocket),
      ];
      stopWatching = () => stops.forEach((stop) => stop());
      connectSocket();
    },
    close: () => {
      stopWatching?.();
      stopWatching = undefined;
      disconnectSocket();
    },
    isOpen: () => stopWatching !== undefined,
    forget: () => {
      answered = queries;
      underWay = undefined;
      const { lotId, autoAdvance } = getState();
      update({ ...kind.initialState, ...(stopWatching && { lotId, autoAdvance }) });
      connectSocket();
    },
    reconnect: connectSocket,
  };
  return sale;
}

const isHeld = <State extends SaleState>(state: State): state is Held<State> =>
  state.auction !== undefined;
