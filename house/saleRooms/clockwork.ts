import type { Store } from '../store/store';
import type { Auction } from '../store/types';
import { conduct } from './auctioneer';
import { takesBids } from './bidding';
import { continueProgramme } from './programme';
import { chance, nextMaximum } from './rivals';
import { takeBid } from './take';
import { keepTime, openLots } from './timed';

const beat = 250;

/** Sales that go on by themselves only as far as the desk lets them. */
type Held = ReadonlySet<string>;

/** Brings one sale up to the present moment. */
export function keepSale(store: Store, auction: Auction, held: Held) {
  if (auction.type === 'Timed') keepTime(store, auction);
  if (held.has(auction.id)) return;
  if (auction.type === 'Live') conduct(store, auction);
  else if (store.now() % 1000 < beat) callRivals(store, auction);
}

/** Now and then somebody bids on one of the lots that close next. */
function callRivals(store: Store, auction: Auction) {
  const at = store.now();
  const dice = chance(`${auction.id} ${Math.floor(at / 1000)}`);
  if (dice > 0.12) return;
  const lots = openLots(auction).slice(0, 12);
  const lot = lots[Math.floor((dice / 0.12) * lots.length)];
  if (!lot || !takesBids(auction, lot, at)) return;
  const rival = nextMaximum(store, auction, lot);
  if (rival) takeBid(store, auction, lot, { ...rival, channel: 'Online', at });
}

/** Takes a sale that began earlier through all that has happened in it until now. */
export function catchUp(store: Store, auction: Auction) {
  const missed = store.now() - (auction.dates.liveBidding ?? store.now());
  if (missed <= 0) return;
  store.shiftClock(-missed);
  for (let passed = 0; passed < missed; passed += beat) {
    keepSale(store, auction, new Set());
    store.shiftClock(Math.min(beat, missed - passed));
  }
}

export function startClock(store: Store, held: Held): () => void {
  const guarded = (work: () => void) => {
    try {
      work();
    } catch (error) {
      // One sale's trouble must not stop the clock for the others.
      console.error(error);
    }
  };
  const timer = setInterval(() => {
    for (const auction of [...store.auctions.values()]) {
      guarded(() => keepSale(store, auction, held));
    }
    guarded(() => continueProgramme(store));
  }, beat);
  return () => clearInterval(timer);
}
