import { useEffect, useEffectEvent, useState } from 'react';
import type { Auction } from '@/api/auction';
import { captureException, codeLocation, createTags } from '@/core/errors/errorReporting';
import type { Result } from '@/core/result';
import { useStore } from '@/core/stores/useStore';
import { signedIn, signedOut, tokenRefreshed } from '@/session/events';
import { placeBid, type Bid } from './bidRequests';
import { requestEnrollment } from './enrolment';
import { createSale, type Sale, type SaleKind, type SaleServices, type SaleState } from './sale';

/** The sale that a page keeps open, as far as it can be had. */
export type OpenSale = {
  /** Tells whether the house has answered. */
  refresh: () => Promise<boolean>;
  isRefreshing: boolean;
  /** Why the last refresh has failed. */
  error?: Error;
};

type OpenSaleOptions = {
  /** Only where the screen begins. */
  lotId?: string;
  onFailed?: (error: Error) => void;
};

/**
 * The sales of one type that screens are showing, each with its own state and its own socket.
 * Whoever names no sale means the one that was last registered for or fetched.
 */
export function createSaleStore<State extends SaleState, Data>(
  kind: SaleKind<State, Data>,
  services: SaleServices,
) {
  const sales = new Map<string, Sale<State>>();
  const salesByListener = new Map<string, Sale<State>>();
  let latest = '';

  /** The sale as it is known; empty while nobody has asked for it. */
  function saleOf(auctionId = latest): Sale<State> {
    const sale = sales.get(auctionId) ?? createSale(auctionId, kind, services);
    sales.set(auctionId, sale);
    return sale;
  }

  function turnTo(auctionId: string): Sale<State> {
    if (auctionId !== latest) {
      const shown = new Set(salesByListener.values());
      for (const sale of sales.values()) if (!shown.has(sale)) sale.forget();
      latest = auctionId;
    }
    return saleOf(auctionId);
  }

  signedOut.subscribe(() => sales.forEach((sale) => sale.forget()));
  signedIn.subscribe(() => sales.forEach((sale) => sale.forget()));
  tokenRefreshed.subscribe(({ wasVisitor }) => {
    if (wasVisitor) sales.forEach((sale) => sale.reconnect());
  });

  /** Calls the listener at once and after every change. A sale with listeners stays connected. */
  function register(
    auctionId: string,
    lotId: string | undefined,
    listenerId: string,
    callback: (state: State) => unknown = () => {},
  ): void {
    if (salesByListener.get(listenerId)?.auctionId !== auctionId) unregister(listenerId);
    const sale = turnTo(auctionId);
    salesByListener.set(listenerId, sale);
    if (lotId !== undefined) kind.turnToLot?.(sale, lotId);
    const state = sale.store.getState();
    sale.store.register({
      id: listenerId,
      callback,
      newState: { ...state, lotId: lotId ?? (kind.isKept ? state.lotId : undefined) },
    });
    sale.open();
  }

  function unregister(listenerId: string): void {
    const sale = salesByListener.get(listenerId);
    salesByListener.delete(listenerId);
    sale?.store.unregister({
      id: listenerId,
      onLastListener: () => {
        sale.close();
        if (!kind.isKept) sale.forget();
      },
    });
  }

  /** Asks the house for the sale. The store has the answer before the caller does. */
  async function fetchAuction(auctionId: string): Promise<Result<Auction>> {
    const result = await turnTo(auctionId).fetchAuction();
    if (!result.ok && kind.type === 'Timed') {
      captureException(
        result.error,
        'Fetch auction query failed',
        'info',
        createTags('timed'),
        codeLocation('TimedAuctionStore-Calvoro', 'fetchAuction'),
      );
    }
    return result;
  }

  return {
    saleOf,
    register,
    unregister,
    fetchAuction,

    getState: (auctionId?: string): State => saleOf(auctionId).store.getState(),
    getAuction: (auctionId?: string): Auction | undefined =>
      saleOf(auctionId).store.getState().auction,

    /** To be asked for when the sale room says less than it should. */
    reconnect: (auctionId: string): void => saleOf(auctionId).reconnect(),

    enrollInAuction: (auctionId: string, accountId: string, isAgentBidder: boolean) =>
      requestEnrollment(saleOf(auctionId), accountId, isAgentBidder),

    placeBid: (auctionId: string, bid: Bid) => placeBid(saleOf(auctionId), bid),

    /** What a component draws of a sale: it draws again when that changes, once a frame at most. */
    useSale: <Selected>(
      auctionId: string,
      select: (state: State) => Selected,
      isEqual?: (known: Selected, next: Selected) => boolean,
    ): Selected => useStore(saleOf(auctionId).store, select, isEqual),

    /** Whether what is known of the sale is how it stands now: see `isCaughtUp` of its state. */
    useIsCaughtUp: (auctionId: string): boolean =>
      useStore(saleOf(auctionId).store, ({ isCaughtUp }) => isCaughtUp === true),

    /**
     * Keeps a sale open and current while a component is mounted. What another one keeps current is
     * not asked for again.
     */
    useOpenSale(
      auctionId: string,
      componentId: string,
      { lotId, onFailed }: OpenSaleOptions = {},
    ): OpenSale {
      const [isRefreshing, setRefreshing] = useState(false);
      const [error, setError] = useState<Error>();
      const isKnown = useStore(saleOf(auctionId).store, ({ auction }) => auction !== undefined);

      async function refresh(): Promise<boolean> {
        setRefreshing(true);
        const answer = await fetchAuction(auctionId);
        if (!answer.ok) onFailed?.(answer.error);
        setError(answer.ok ? undefined : answer.error);
        setRefreshing(false);
        return answer.ok;
      }

      const open = useEffectEvent(() => {
        register(auctionId, lotId, componentId);
        const { subscriptionConnected } = saleOf(auctionId).store.getState();
        if (isKnown && !subscriptionConnected) void refresh();
      });
      useEffect(() => {
        open();
        return () => unregister(componentId);
      }, [auctionId, componentId]);

      // At a login the sale is forgotten: whether it can be had anew is for the page to tell.
      const load = useEffectEvent(() => void refresh());
      useEffect(() => {
        if (!isKnown) load();
      }, [auctionId, isKnown]);

      return { refresh, isRefreshing, error };
    },
  };
}
