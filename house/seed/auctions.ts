import { atHour } from '../dates';
import { settle } from '../saleRooms/book';
import type { Auction, Instant, Lot, Session } from '../store/types';
import { mixWithRoom, playBidding, type Interest } from './bidding';
import { slugify } from '../addresses';
import { makeLot } from './lots';
import { bidTable } from './money';
import { places } from './places';
import { createRandom, type Random } from './random';
import type { Sale } from './sales';

const minute = 60_000;
const hour = 60 * minute;
/** Sales of this size keep the estimate of their dearest lot for who asks. */
const largeSale = 30;
/** How long a lot of a live sale takes. */
const lotPace = minute;

/** Who bids in a sale: the house's own bidders, and what clients did there. */
export type Crowd = {
  rivals: readonly string[];
  /** By lot number. */
  known: Partial<Record<number, readonly Interest[]>>;
  registered: readonly string[];
};

const conditions = (city: string) => `<h2>Conditions of Business</h2>
<p>These conditions apply to every sale that Quorlen’s holds in ${city}. By registering you accept them.</p>
<h3>1. Bidding</h3><p>Every bid is final once the house has accepted it. The auctioneer may refuse a bid, withdraw a lot and reopen one.</p>
<h3>2. What you pay</h3><p>The hammer price, the buyer’s premium of 20 per cent, the overhead premium of 1 per cent and the taxes that apply.</p>
<h3>3. Collection</h3><p>Lots are kept free of charge for thirty days after the sale.</p>
<h3>4. Bidding for others</h3><p>Who bids for somebody else says so before the first bid, and answers for the price together with them.</p>
<h3>5. Authenticity</h3><p>The house stands by the maker, the period and the origin that a lot’s heading names, for five years from the sale.</p>
<h3>6. Reserves and estimates</h3><p>A reserve is never above the low estimate. An estimate is an opinion, not a promise, and leaves out premiums and taxes.</p>
<h3>7. Export</h3><p>Some lots need a licence to leave the country. That a licence takes time, or is refused, does not undo a purchase.</p>`;

/** When a sale opens, starts and closes, and the moment at which it is looked at. */
function timesOf(sale: Sale, present: Instant) {
  const isLive = sale.type === 'Live';
  // What is near counts from the full minute: so many lots have closed, whatever the second.
  const at = (hours: number, usualHour: number) => {
    const instant = Math.floor(present / minute) * minute + Math.round(hours * 60) * minute;
    if (Math.abs(hours) >= 24) return atHour(instant, usualHour, places[sale.place].timezone);
    return Math.abs(hours) < 2 ? instant : Math.round(instant / hour) * hour;
  };
  const interval = sale.changes?.closingInterval === 'ThirtySeconds' ? minute / 2 : minute;
  const isInEvening = sale.title[0].includes('Evening');
  const [open, start] = [at(sale.opens, 9), at(sale.starts, isInEvening ? 19 : isLive ? 10 : 14)];
  const titles = isLive ? (sale.sessions ?? ['Session One']) : [];
  const sessionLength = Math.ceil(sale.lots / titles.length) * lotPace;
  /** Long sessions have a day each. */
  const sessionGap = sessionLength < 5 * hour ? 5 * hour : 24 * hour;
  const close =
    start + (isLive ? (titles.length - 1) * sessionGap + sessionLength : sale.lots * interval);
  const isUnderWay = isLive && present >= start && present < close;
  const now = isUnderWay ? start - 1 : present;
  return { isLive, interval, open, start, close, isUnderWay, now, titles, sessionGap };
}
type Times = ReturnType<typeof timesOf>;

const sessionsOf = ({ titles, start, close, now, sessionGap }: Times): Session[] =>
  titles.map((title, index) => {
    const date = start + index * sessionGap;
    return {
      // People count from one: the app shows the number after this.
      id: index,
      title,
      date,
      state: now >= close ? 'Closed' : 'PreOpen',
      advanceBids:
        now >= date - hour ? { kind: 'Disabled' } : { kind: 'Scheduled', cutoff: date - hour },
    };
  });

/** The sale's own record, without lots. */
function announce(sale: Sale, times: Times): Auction {
  const { isLive, open, start, close, now } = times;
  const { timezone, currency } = places[sale.place];
  const auction: Auction = {
    id: sale.number.toLowerCase(),
    saleNumber: sale.number,
    type: sale.type,
    state: now < open ? 'Published' : now < start ? 'Opened' : now >= close ? 'Closed' : 'Closing',
    title: sale.title[0],
    translations: {
      french: sale.title[1],
      chinese_traditional: sale.title[2],
      chinese_simplified: sale.title[3],
    },
    slug: { year: String(new Date(start).getUTCFullYear()), name: slugify(sale.title[0]) },
    imageId: '',
    departments: [],
    location: sale.place,
    timezone,
    currency,
    dates: {
      publish: open - 10 * 24 * hour,
      open,
      liveBidding: isLive ? start : undefined,
      end: isLive ? close : start,
      close,
    },
    bidTypes: { online: true, phone: isLive, saleroom: isLive },
    bidAcceptance: 'AutomaticAdvanceReactiveBids',
    bidTable: bidTable(currency),
    hasBuyersPremium: false,
    closingInterval: isLive ? 'Undefined' : 'OneMinute',
    exhibitions: [
      {
        location: sale.place,
        dates: [3, 2, 1].map((before) => {
          const day = start - before * 24 * hour;
          return { from: atHour(day, 10, timezone), to: atHour(day, 17, timezone) };
        }),
      },
    ],
    metadata: [{ key: 'consignorBidsEnabled', value: String(isLive) }],
    liveStream: isLive ? { streamId: sale.number, version: 4 } : undefined,
    conditionsOfSale: conditions(sale.place),
    overview: `<p>${sale.overview}</p>`,
    showSalesResult: true,
    hideLotNumbers: false,
    useCreatorSplit: sale.motifs.some((motif) => motif === 'abstract' || motif === 'landscape'),
    enrichedCatalogue: true,
    testRecord: false,
    autoCharge: false,
    agreements: [],
    sessions: sessionsOf(times),
    lots: [],
    registrations: new Map(),
    events: [],
    ...sale.changes,
  };
  if (auction.restricted) auction.restricted.date = open;
  return auction;
}

/** What was bid on a lot until now. */
function sell(auction: Auction, lot: Lot, times: Times, crowd: Crowd, random: Random): void {
  const { isLive, open, start, isUnderWay, now } = times;
  const end = isLive ? start + lot.nr * lotPace : lot.closingTime!;
  const known = crowd.known[lot.nr] ?? [];
  const biddingFrom = isLive ? start : open;
  if (!lot.withdrawn && now > biddingFrom && (!isLive || now > end)) {
    const visitors = Array.from({ length: Math.floor(random.next() ** 1.5 * 7) }, () => ({
      clientId: random.pick(crowd.rivals),
      share: 0.45 + random.next() * 1.1,
    }));
    // A low bid comes early and is outdone, a high one comes last.
    const early = known.filter(({ share }) => share < 1);
    const outdone = early.map(() => ({ clientId: random.pick(crowd.rivals), share: 1.2 }));
    const late = known.filter(({ share }) => share >= 1);
    const interests = [...early, ...outdone, ...visitors, ...late];
    playBidding(auction, lot, interests, [biddingFrom, Math.min(now, end)]);
    const knownIds = new Set(known.map(({ clientId }) => clientId));
    if (isLive) mixWithRoom(lot, (id) => knownIds.has(id), random);
  }
  // Bids from before a lot was withdrawn, or before the room opened.
  if (isUnderWay || (lot.withdrawn && !isLive)) playBidding(auction, lot, known, [open, now]);
  if (now >= end && !lot.withdrawn) settle(lot);
}

/**
 * A sale of the calendar as it stands at a moment, with all that has happened in it until then. A
 * live sale under way stands where it began: the auctioneer takes it on from there.
 */
export function makeAuction(sale: Sale, present: Instant, crowd: Crowd): Auction {
  const random = createRandom(sale.number);
  const times = timesOf(sale, present);
  const auction = announce(sale, times);

  [...crowd.rivals, ...crowd.registered].forEach((clientId, index) =>
    auction.registrations.set(clientId, {
      clientId,
      paddle: 1001 + index * 7,
      status: 'Approved',
      source: 'Online',
      registeredAt: times.open,
    }),
  );

  for (let nr = 1; nr <= sale.lots; nr++) {
    const lot = makeLot(auction, nr, random.pick(sale.motifs), random);
    Object.assign(lot, sale.eachLot?.(lot), sale.lotChanges?.[nr]);
    const session = Math.floor(((nr - 1) * times.titles.length) / sale.lots);
    lot.sessionId = auction.sessions[session]?.id;
    lot.closingTime = times.isLive ? undefined : times.start + (nr - 1) * times.interval;
    auction.lots.push(lot);
    sell(auction, lot, times, crowd, random);
  }

  auction.departments = [...new Set(auction.lots.map(({ department }) => department))];
  const byEstimate = auction.lots
    .filter(({ withdrawn }) => !withdrawn)
    .sort((one, other) => (other.estimate.high ?? 0) - (one.estimate.high ?? 0));
  const star = byEstimate.find(({ title }) => title.includes(sale.cover ?? ''));
  auction.imageId = star?.imageId ?? `${sale.motifs[0]}-${auction.id}`;
  if (sale.lots >= largeSale) byEstimate[0]!.estimate = { uponRequest: true };
  return auction;
}
