/*
 * Plays timed sales through by moving the store's time with `wait` and then calling `keepTime`,
 * which does the closing. Time alone changes no state, so each test decides at which moments the
 * sale is brought up to date. Covered are closing in turn, extension by late bids, reopening, and
 * the sale that follows an ended one.
 */
import { heard, openSale } from './fixture';
import { continueProgramme } from './programme';
import { keepTime, reopenTimedLot } from './timed';

const minute = 60_000;

test('lots close one by one, sold only where the reserve was met, and then the sale', () => {
  const { store, auction, bid, wait } = openSale({}, [{}, { reserve: 900 }, {}]);
  const [sold, passed, unloved] = auction.lots;
  // The lots end at minutes 2, 3 and 4. The sale is therefore closing from minute 1, when the
  // first lot has just a minute left, and closes in the same pass as its last lot.
  auction.lots.forEach((lot, index) => (lot.closingTime = store.now() + (index + 2) * minute));
  bid('ann', 500, sold);
  bid('ann', 500, passed);

  const states: string[] = [];
  for (let minutes = 0; minutes < 5; minutes++) {
    keepTime(store, auction);
    states.push([auction.state, ...auction.lots.map(({ state }) => state)].join(' '));
    wait(minute);
  }
  expect(states).toEqual([
    'Opened Published Published Published',
    'Closing Published Published Published',
    'Closing Closed Published Published',
    'Closing Closed Closed Published',
    'Closed Closed Closed Closed',
  ]);
  // Ann's 500 is a maximum: unopposed, she pays 100. On the second lot even 500 falls short of the
  // reserve of 900.
  expect([sold, passed, unloved].map((lot) => [lot!.sold, lot!.hammerPrice])).toEqual([
    [true, 100],
    [false, undefined],
    [false, undefined],
  ]);
  const closings = auction.events.filter(({ kind }) => kind === 'ClosedLotEvent');
  expect(heard(closings, 'ann', 'isWinner').flat()).toEqual(
    [true, false, false].flatMap((isWinner) => ['ClosedLotEvent', isWinner]),
  );
  expect(heard(closings, 'bob', 'isWinner')[0]).toEqual(['ClosedLotEvent', false]);
});

test('a bid in the last minute keeps the lot open for two minutes from the bid, and no other', () => {
  const { store, auction, lot, bid, wait } = openSale({}, [{}, {}]);
  const [, other] = auction.lots;
  lot.closingTime = other!.closingTime = store.now() + 2 * minute;
  bid('ann', 500);
  expect(lot.state).toBe('Published');
  // Half a minute is left, so a bid that counts as late would now move the end.
  wait(1.5 * minute);
  // A secret raise is no bid that others could answer.
  expect(bid('ann', 700)).toBe('BidWithYou');
  expect(lot.state).toBe('Published');
  // Bob loses to Ann's 700, yet his bid extends the lot: its end moves from minute 2 to minute
  // 3.5.
  expect(bid('bob', 600)).toBe('BidBelowHighBid');
  expect([lot.state, lot.closingTime]).toEqual(['Extended', store.now() + 2 * minute]);
  wait(minute);
  keepTime(store, auction);
  expect([lot.state, other!.state]).toEqual(['Extended', 'Closed']);
  wait(minute + 1);
  // The clock has not closed the lot yet, but its time is over.
  expect(bid('bob', 900)).toBe('BidOnLot in state ClosedState');
});

test('a sale is closing while a reopened lot is, and then open again until its own end', () => {
  const { store, auction, lot, wait } = openSale({}, [{ state: 'Closed' }, {}]);
  reopenTimedLot(store, auction, lot, store.now() + minute);
  const states: string[] = [];
  for (let half = 0; half < 4; half++) {
    keepTime(store, auction);
    states.push(`${auction.state} ${lot.state}`);
    wait(minute / 2);
  }
  // The passes come at 0, 30, 60 and 90 seconds. The third sets the sale's state before it closes
  // the lot, so only the fourth finds the sale open again.
  expect(states).toEqual([
    'Closing Published',
    'Closing Published',
    'Closing Closed',
    'Opened Closed',
  ]);
});

test('a sale that ends is followed by another, and keeps its own results', () => {
  const { store, auction, lot, bid, wait } = openSale({}, [{ irrevocableBidder: 'ann' }]);
  bid('ann', 500);
  wait(2 * 60 * minute);
  keepTime(store, auction);
  continueProgramme(store);
  // The second call must add nothing, as the empty `more` shows.
  continueProgramme(store);
  const [, next, ...more] = store.auctions.values();
  expect(more).toEqual([]);
  expect([lot.sold, next!.id, next!.lots[0]!.bids]).toEqual([true, 'sale-r2', []]);
  expect(next!.lots[0]!.irrevocableBidder).toBeUndefined();
  expect(next!.lots[0]!.closingTime! - store.now()).toBeLessThan(5 * minute);
  // The store's index must hold the very lot of the new sale, not a copy that would miss its
  // changes.
  expect(store.lots.get('lot1-r2')).toBe(next!.lots[0]);
});
