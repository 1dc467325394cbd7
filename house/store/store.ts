import type {
  Auction,
  Client,
  DeviceToken,
  Lot,
  MarketingFlag,
  RetailItem,
  SaleEvent,
  SitePage,
} from './types';

/** What has just changed. Listeners read the new truth from the store itself. */
type Change =
  | { kind: 'auction'; auctionId: string }
  | { kind: 'lot'; auctionId: string; lotId: string }
  | { kind: 'saleEvent'; event: SaleEvent }
  | { kind: 'client'; clientId: string };

export type Store = ReturnType<typeof createStore>;

/** The one state behind all of the house's services. */
export function createStore() {
  const listeners = new Set<(change: Change) => void>();
  let clockShift = 0;

  return {
    auctions: new Map<string, Auction>(),
    /** Every lot of every auction, by its id. */
    lots: new Map<string, Lot>(),
    /** Sales before the time of the app, by their numbers: only the older interface tells of them. */
    olderAuctions: new Map<string, Auction>(),
    retailItems: new Map<string, RetailItem>(),
    /** By their paths. */
    pages: new Map<string, SitePage>(),
    clients: new Map<string, Client>(),
    deviceTokens: new Map<string, DeviceToken>(),
    /** By their names. */
    marketingFlags: new Map<string, MarketingFlag>([
      ['app_banner', { enabled: false, properties: {} }],
    ]),

    /** The house's clock. Timers ask it again and again rather than wait for a moment. */
    now: () => Date.now() + clockShift,
    shiftClock(milliseconds: number) {
      clockShift += milliseconds;
    },

    addAuction(auction: Auction) {
      this.auctions.set(auction.id, auction);
      for (const lot of auction.lots) this.lots.set(lot.id, lot);
    },

    announce(change: Change) {
      for (const listener of [...listeners]) listener(change);
    },

    /** Numbers an event of a sale, keeps it and announces it. */
    record(event: Omit<SaleEvent, 'seqNr' | 'at'>): SaleEvent {
      const { events } = this.auctions.get(event.auctionId)!;
      const recorded = { ...event, seqNr: events.length + 1, at: this.now() };
      events.push(recorded);
      this.announce({ kind: 'saleEvent', event: recorded });
      return recorded;
    },

    listen(listener: (change: Change) => void): () => void {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}
