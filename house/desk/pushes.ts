import type { Store } from '../store/store';

/** A push notification as the app's development channel takes it. */
type Push = {
  title: string;
  message: string;
  /** Whether the client pressed it, or it only arrived. */
  userInteraction: boolean;
  foreground: boolean;
  data: Record<string, unknown>;
  [key: string]: unknown;
};

const patience = 25_000;

/** Hands pushes to the devices that ask for them; each waits until there is one. */
export function createPushes() {
  const waiting = new Map<string, Push[]>();
  const listeners = new Map<string, () => void>();

  return {
    send(token: string, push: Push) {
      waiting.set(token, [...(waiting.get(token) ?? []), push]);
      listeners.get(token)?.();
    },
    /** The pushes for a device; an empty list when nothing came for a while. */
    async next(token: string, signal?: AbortSignal): Promise<Push[]> {
      if (!waiting.has(token)) {
        await new Promise<void>((resolve) => {
          const timer = setTimeout(resolve, patience);
          const wake = () => {
            clearTimeout(timer);
            resolve();
          };
          listeners.get(token)?.();
          listeners.set(token, wake);
          signal?.addEventListener('abort', wake);
        });
      }
      // A device that has gone leaves its pushes for its next question.
      if (signal?.aborted) return [];
      const pushes = waiting.get(token) ?? [];
      waiting.delete(token);
      return pushes;
    },
  };
}

type Subject = { store: Store; id: string };

const auctionOf = ({ store, id }: Subject) => {
  const auction = store.auctions.get(id) ?? store.auctions.get(store.lots.get(id)?.auctionId ?? '');
  if (!auction) throw new Error('Choose a sale or a lot');
  return auction;
};

const lotOf = ({ store, id }: Subject) => {
  const lot = store.lots.get(id) ?? store.auctions.get(id)?.lots[0];
  if (!lot) throw new Error('Choose a lot');
  return lot;
};

/** Of the feed, which writes types of sales in capitals. */
const feed = (feedNotificationType: string) => ({
  campaign: `Feed_Notification_${feedNotificationType}`,
  feedNotificationType,
});

/** The kinds of push that the house sends, and what they carry about their subject. */
export const pushKinds: Record<string, (subject: Subject) => Record<string, unknown>> = {
  lot: (subject) => {
    const lot = lotOf(subject);
    const auction = auctionOf(subject);
    return {
      ...feed('lot'),
      title: lot.title,
      externalId: lot.id,
      auctionId: auction.id,
      auctionType: auction.type.toUpperCase(),
    };
  },
  auction: (subject) => {
    const { id, type } = auctionOf(subject);
    return { ...feed('auction'), externalId: id, auctionType: type.toUpperCase() };
  },
  retail_item: ({ store, id }) => {
    const item = store.retailItems.get(id) ?? [...store.retailItems.values()][0]!;
    return { ...feed('retail_item'), title: item.title, externalId: item.id, slug: item.slug };
  },
  multi: () => ({ ...feed('multi'), navigateToScreen: 'MyFeed' }),
  /** Outbid, lot closing soon and the like, from the sale rooms themselves. */
  saleRoom: (subject) => {
    const { id, type } = auctionOf(subject);
    return { auctionId: id, auctionType: type, lotId: subject.store.lots.get(subject.id)?.id };
  },
  saleNumber: (subject) => ({ custom_json: { saleNumber: auctionOf(subject).saleNumber } }),
};
