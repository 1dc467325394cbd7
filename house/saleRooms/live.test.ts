import type { Lot, SaleEvent, Session } from '../store/types';
import { conduct } from './auctioneer';
import { askOf } from './bidTable';
import { capOf, isWithinCap } from './caps';
import { heard, openSale, priceOf, type Sale } from './fixture';
import { ownBid } from './ownBids';
import { setCurrentBid, undoLastBid } from './corrections';
import { setWithdrawn } from './rostrum';
import { leadOf } from './take';

const minute = 60_000;

/** Lets the auctioneer work until something has happened, or for an hour. */
function runUntil({ store, auction, wait }: Sale, hasHappened: () => boolean) {
  const end = store.now() + 60 * minute;
  while (!hasHappened() && store.now() < end) {
    wait(250);
    conduct(store, auction);
  }
  expect(hasHappened()).toBe(true);
}

const session = (id: number) =>
  ({ id, state: 'PreOpen', advanceBids: { kind: 'Enabled' } }) as Session;

const isOfConsignor = ({ kind }: SaleEvent) => kind === 'ConsignorBid';

/** Lots that nobody in the room wants. */
const quiet = { estimate: { low: 0, high: 0, uponRequest: false } };

test('the auctioneer runs a sale of two sessions by himself, at a pace one can follow', () => {
  const sale = openSale({ type: 'Live', sessions: [session(1), session(2)] }, [
    { state: 'Published', sessionId: 1 },
    { state: 'Published', sessionId: 1, reserve: 5000 },
    { state: 'Published', sessionId: 1, withdrawn: true },
    { state: 'Published', sessionId: 2 },
  ]);
  const { auction } = sale;
  runUntil(sale, () => auction.state === 'Closed');
  expect(auction.lots.map(({ state, sold }) => [state, sold])).toEqual([
    ['Closed', true],
    ['Closed', false],
    ['Published', false],
    ['Closed', true],
  ]);
  const acts = auction.events.map(({ kind, facts }) => facts.sessionStateChange ?? kind);
  const runs = acts.filter((act, index) => act !== acts[index - 1]).join(' ');
  const sold = 'OpenedLot AdminBid FairWarningLot ConfirmLotSaleResult ClosedLot';
  const passed = 'OpenedLot AdminBid FairWarningLot ClosedLot';
  expect(runs).toBe(
    `SessionOpened ${sold} ${passed} SessionClosed SessionOpened ${sold} SessionClosed AuctionClosed`,
  );
  const gaps = auction.events.map(({ at }, index) => at - (auction.events[index - 1]?.at ?? 0));
  const bidGaps = gaps.filter((_, index) => auction.events[index]!.kind === 'AdminBid');
  expect(Math.min(...bidGaps)).toBeGreaterThan(2_500);
  expect(Math.max(...gaps.slice(1))).toBeLessThan(30_000);
});

test('a sale goes on when the desk has set the clock back', () => {
  const sale = openSale({ type: 'Live' }, [{ state: 'Published' }, { state: 'Published' }]);
  const { auction, wait } = sale;
  const [first, second] = auction.lots;
  runUntil(sale, () => first?.state === 'Opened');
  wait(-120 * minute);
  runUntil(sale, () => first?.state === 'Closed');
  wait(-120 * minute);
  runUntil(sale, () => second?.state === 'Opened');
});

test('a lot that is withdrawn under the hammer makes way for the next one, and comes back when reinstated', () => {
  const sessions = [{ ...session(1), state: 'Open' as const }, session(2)];
  const sale = openSale({ type: 'Live', sessions, currentSessionId: 1 }, [
    { sessionId: 1 },
    { state: 'Published', sessionId: 2 },
  ]);
  const { store, auction, lot, bid } = sale;
  auction.currentLotId = lot.id;
  bid('ann', 100);
  setWithdrawn(store, auction, lot, true);
  runUntil(sale, () => auction.lots[1]?.state === 'Closed');
  expect([lot.state, auction.state]).toEqual(['Closed', 'Live']);
  expect(lot.sold).toBe(false);
  setWithdrawn(store, auction, lot, false);
  runUntil(sale, () => lot.sold);
});

test('whoever holds a lot at a lowered price still does when the lowering is taken back', () => {
  const { store, auction, lot, advance } = openSale({ type: 'Live' }, [{ state: 'Published' }]);
  advance('ann', 800);
  setCurrentBid(store, auction, lot, 50);
  undoLastBid(store, auction, lot);
  expect([priceOf(lot), leadOf(auction, lot, 'ann')]).toEqual([[['ann', 100]], 800]);
  undoLastBid(store, auction, lot);
  expect([priceOf(lot), ownBid(auction, lot, 'ann')]).toEqual([[], undefined]);
});

test('in the room a client bids what is asked, and whoever is first has it', () => {
  const sale = openSale({ type: 'Live' }, [quiet]);
  const { auction, lot, bid } = sale;
  auction.currentLotId = lot.id;
  expect(bid('ann', 100)).toBe('BidWithYou');
  expect(bid('bob', 100)).toBe('BidBelowCurrentBid');
  expect(bid('bob', 250)).toBe('Bid does not match bid ask');
  expect(bid('bob', 160)).toBe('BidOffIncrement');
  // The answer was lost and the app asks again: one bid, not two.
  expect(bid('ann', 100)).toBe('BidWithYou');
  expect(bid('bob', 150)).toBe('BidWithYou');
  expect(bid('ann', 100)).toBe('BidBelowHighBid');
  runUntil(sale, () => lot.state === 'Closed');
  expect(['ann', 'bob', 'cat'].map((who) => bid(who, 150))).toEqual([
    'BidOnLot in state ClosedState',
    'BidWithYou',
    'BidOnLot in state ClosedState',
  ]);
  expect(priceOf(lot)).toEqual([
    ['ann', 100],
    ['bob', 150],
  ]);
  const isWinner = (viewer: string) => heard(auction.events, viewer, 'isWinner').at(-1);
  expect([isWinner('ann'), isWinner('bob')]).toEqual([
    ['ClosedLot', false],
    ['ClosedLot', true],
  ]);
});

describe('bids ahead of the lot', () => {
  test('proxies answer at once, or when the auctioneer calls them', () => {
    for (const bidAcceptance of [
      'AutomaticAdvanceReactiveBids',
      'ManualAdvanceReactiveBids',
    ] as const) {
      const sale = openSale({ type: 'Live', bidAcceptance }, [{ ...quiet, state: 'Published' }]);
      const { auction, lot, bid, advance } = sale;
      expect(['ann', 'ann'].map((who) => advance(who, 300))).toEqual(['BidWithYou', 'BidWithYou']);
      runUntil(sale, () => lot.state === 'Opened');
      expect(advance('cat', 500)).toContain('must be in opened state');
      expect(bid('bob', askOf(auction, lot)!)).toBe('BidBelowHighBid');
      const isManual = bidAcceptance === 'ManualAdvanceReactiveBids';
      const last = lot.bids.at(-1)!;
      expect(last.clientId).toBe(isManual ? 'bob' : 'ann');
      // Who bids the price that they hold is told how it stands, also when their proxy has bid it.
      expect(bid(last.clientId!, last.amount)).toBe(isManual ? 'BidBelowHighBid' : 'BidWithYou');
      expect(heard(auction.events, 'ann', 'highBid').at(-1)![1]).toBe(300);
      runUntil(sale, () => lot.state === 'Closed');
      expect(priceOf(lot)).toEqual([
        ['ann', 100],
        ['bob', 150],
        ['ann', 200],
      ]);
      expect(bid('ann', 300)).toBe('BidWithYou');
    }
  });

  test('a lead lasts until somebody has bid more, whatever they may still bid', () => {
    const sale = openSale(
      {
        type: 'Live',
        bidAcceptance: 'ManualAdvanceReactiveBids',
        metadata: [{ key: 'consignorBidsEnabled', value: 'true' }],
      },
      [{ ...quiet, state: 'Published', reserve: 400 }],
    );
    const { auction, lot, advance } = sale;
    advance('ann', 250);
    const isLeading = () => leadOf(auction, lot, 'ann') !== undefined;
    const course: [number, boolean][] = [];
    runUntil(sale, () => {
      const price = lot.bids.at(-1)!.amount;
      if (lot.state === 'Opened' && price !== course.at(-1)?.[0]) course.push([price, isLeading()]);
      return lot.state === 'Closed';
    });
    expect(course).toEqual([
      [100, true],
      [150, true],
      [200, true],
      [250, false],
    ]);
    // An event of the consignor's bid ends the lead in the app.
    const [after] = heard(
      auction.events.slice(auction.events.findIndex(isOfConsignor)),
      'ann',
    ).slice(1);
    expect(after).toEqual(['AuctionOpened']);
  });

  test('absentee bids rest in the book until the lot is on the block', () => {
    const sale = openSale({ type: 'Live', bidAcceptance: 'AbsenteeBids' }, [
      { ...quiet, state: 'Published' },
    ]);
    const { auction, lot, bid, advance } = sale;
    expect(['ann', 'bob', 'ann'].map((who) => advance(who, 300))).toEqual(
      Array(3).fill('AbsenteeBidPlaced'),
    );
    expect(advance('cat', 200)).toBe('AbsenteeBidPlaced');
    expect(advance('ann', 250)).toBe('BidBelowCurrentBid');
    expect(lot.bids).toEqual([]);

    // Of the two at 300 the first one is served, although she said it again later.
    runUntil(sale, () => lot.bids.length > 0);
    expect(priceOf(lot)).toEqual([['ann', 300]]);
    expect(advance('bob', 300)).toBe('AbsenteeBidPlaced');
    expect(advance('bob', 350)).toContain('must be in opened state');
    const standing = ['ann', 'bob', 'cat'].map((who) => ownBid(auction, lot, who)?.state);
    expect(standing).toEqual(['Absentee', 'BidAheadOfYou', 'Outbid']);
    const reached = (viewer: string) =>
      heard(auction.events, viewer, 'isLeader').filter(([kind]) => /Reached/.test(String(kind)));
    expect(reached('ann')).toEqual([['AbsenteeBidAmountReached', true]]);
    expect(reached('bob')).toEqual([['AbsenteeBidAmountReached', false]]);
    expect(reached('cat')).toEqual([]);
    expect(bid('cat', 350)).toBe('BidWithYou');
    runUntil(sale, () => lot.state === 'Closed');
    expect(lot.bids.at(-1)!.clientId).toBe('cat');
  });

  test('the limit that is told leaves room for the next bid on the open lot', () => {
    const sale = openSale({ type: 'Live', bidAcceptance: 'AbsenteeBids' }, [
      { ...quiet, state: 'Published' },
      { ...quiet, state: 'Published' },
    ]);
    const { auction, lot, advance } = sale;
    auction.registrations.get('ann')!.bidCap = 300;
    advance('ann', 300);
    expect(capOf(auction, 'ann')).toMatchObject({ amountInUse: 300, isCapReached: true });
    runUntil(sale, () => lot.state === 'Opened');
    expect(capOf(auction, 'ann')).toMatchObject({ amountInUse: 0, isCapReached: false });
    expect(heard(auction.events, 'ann', 'amountInUse').at(-1)).toEqual(['UpdatedBidCap', 0]);
    expect(isWithinCap(auction, auction.lots[1]!, 'ann', 100)).toBe(false);
    runUntil(sale, () => lot.state === 'ConfirmSaleResult');
    expect(heard(auction.events, 'ann', 'amountInUse').at(-1)).toEqual(['UpdatedBidCap', 300]);
  });

  test('of a parcel a client gets as many lots as they asked for last', () => {
    // A quick bid says nothing of further lots.
    for (const [last, lots] of [
      [undefined, 3],
      [1, 2],
      [0, 1],
    ] as const) {
      const parcel = { id: 'wine', canSellAdditional: 2 } as Lot['parcel'];
      const cases = Array.from({ length: 3 }, () => ({ ...quiet, state: 'Published', parcel }));
      const sale = openSale({ type: 'Live' }, cases as Partial<Lot>[]);
      sale.advance('ann', 300, 2);
      sale.advance('ann', 500, last);
      runUntil(sale, () => sale.auction.state === 'Closed');
      expect(sale.auction.lots.filter(({ bids }) => bids.length > 0)).toHaveLength(lots);
    }
  });

  test('a late bid goes to the house as a request and is heard when the lot opens', () => {
    const late = { ...session(1), advanceBids: { kind: 'Disabled' } } as Session;
    const sale = openSale({ type: 'Live', sessions: [late] }, [
      { ...quiet, state: 'Published', sessionId: 1 },
    ]);
    expect(sale.advance('ann', 300)).toBe('BidRequestSent');
    expect(sale.advance('ann', 300)).toBe('BidRequestSent');
    expect(sale.lot.bidRequests).toHaveLength(1);
    expect(sale.lot.bids).toEqual([]);
    runUntil(sale, () => sale.lot.state === 'Closed');
    expect(priceOf(sale.lot)).toEqual([['ann', 100]]);
  });
});
