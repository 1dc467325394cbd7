import type { Store } from '../store/store';
import type { Auction, Lot } from '../store/types';
import { openLots } from './timed';

/**
 * The house never stands still: when the last running sale of a kind has ended, its successor is
 * put together from the same catalogue, so that there is always something to follow. The ended
 * sale stays as it is, with its results.
 */

export const isPast = ({ state }: Auction): boolean => state === 'Closed' || state === 'Archived';

const interval = 60_000;
const soon = 5 * 60_000;
/** From the announcement of a successor to its first lot. */
const notice = { Live: 45_000, Timed: 3 * 60_000 };

const isRunning = (auction: Auction, now: number): boolean =>
  auction.type === 'Live'
    ? auction.state === 'Live' ||
      (auction.state === 'Opened' && (auction.dates.liveBidding ?? Infinity) <= now + soon)
    : (openLots(auction)[0]?.closingTime ?? Infinity) <= now + soon &&
      /^(Opened|Closing)$/.test(auction.state);

export function continueProgramme(store: Store) {
  const now = store.now();
  for (const type of ['Live', 'Timed'] as const) {
    const sales = [...store.auctions.values()].filter((auction) => auction.type === type);
    if (sales.some((auction) => isRunning(auction, now))) continue;
    const [latest, earlier = latest] = sales
      .filter(({ state, lots, restricted }) => state === 'Closed' && lots.length && !restricted)
      .filter(({ id }) => !store.auctions.has(next(id, '-r')))
      .sort((one, other) => other.dates.close - one.dates.close);
    // Two lines of sales take turns.
    if (!earlier) continue;
    const auction = successorOf(earlier, now);
    store.addAuction(auction);
    store.announce({ kind: 'auction', auctionId: auction.id });
  }
}

/** The same text for the next round: "sale" becomes "sale-2", and that "sale-3". */
function next(text: string, separator: string): string {
  const [, base = text, round = '1'] = text.match(new RegExp(`^(.*)${separator}(\\d+)$`)) ?? [];
  return `${base}${separator}${Number(round) + 1}`;
}

function successorOf(ended: Auction, now: number): Auction {
  const id = next(ended.id, '-r');
  const start = now + notice[ended.type];
  const closingOf = (index: number) => start + index * interval;
  const end = closingOf(ended.lots.length);
  return {
    ...ended,
    id,
    saleNumber: next(ended.saleNumber, '-'),
    title: next(ended.title, ', Part '),
    translations: undefined,
    slug: { ...ended.slug, name: next(ended.slug.name, '-part-') },
    state: 'Opened',
    dates: {
      publish: now,
      open: now,
      liveBidding: ended.type === 'Live' ? start : undefined,
      close: end,
      end: ended.type === 'Live' ? end : start,
    },
    currentLotId: undefined,
    currentSessionId: undefined,
    sessions: ended.sessions.map((session) => ({
      ...session,
      state: 'PreOpen',
      date: start,
      advanceBids: { kind: 'Enabled' },
    })),
    registrations: new Map(
      [...ended.registrations].map(([clientId, registration]) => [clientId, { ...registration }]),
    ),
    events: [],
    lots: ended.lots.map((lot, index): Lot => ({
      ...lot,
      id: next(lot.id, '-r'),
      auctionId: id,
      state: 'Published',
      sold: false,
      hammerPrice: undefined,
      closingTime: ended.type === 'Timed' ? closingOf(index) : undefined,
      bids: [],
      maxima: [],
      absenteeBids: [],
      irrevocableBidder: undefined,
      bidRequests: undefined,
      customAsk: undefined,
      customIncrement: undefined,
    })),
  };
}
