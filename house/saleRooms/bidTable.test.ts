import { getNextIncrement, isAllowedToBidNextBid } from '@/auction/bidding';

import { askOf, selectableSteps } from './bidTable';
import { isWithinCap, capOf } from './caps';
import { openSale } from './fixture';

// Texts and amounts on the screen have no part in the rules.
jest.mock('@/core/utilities', () => ({}));
jest.mock('@/localisation/stringConstants', () => ({ StringConstants: {} }));

/** Numbers that jump about but are the same in every run. */
const draw = (seed: number, upTo: number) =>
  Math.floor((Math.abs(Math.sin(seed * 99.7)) % 1) * upTo);

test('the house asks for the amount that the app offers', () => {
  const { auction, lot } = openSale({ type: 'Live' });
  for (let round = 0; round < 500; round++) {
    const pick = (nr: number, upTo: number) =>
      draw(round * 10 + nr, 3) ? draw(round * 10 + nr + 5, upTo) + 1 : undefined;
    const current = pick(1, 8000);
    const increment = pick(2, 900);
    const until = pick(3, 9000);
    lot.bids = current === undefined ? [] : [{ amount: current, channel: 'Floor', at: 0 }];
    lot.customAsk = draw(round, 8) ? undefined : 1234;
    lot.customIncrement = increment === undefined ? undefined : { increment, until };
    expect([round, askOf(auction, lot)]).toEqual([
      round,
      getNextIncrement(auction.bidTable, {
        currentBid: current,
        startingBid: lot.startingBid,
        customBidAsk: lot.customAsk,
        customBidIncrement: increment,
        customIncrementUntil: increment && until,
      }),
    ]);
  }
});

test('a price beyond all measure ends the steps, and the house goes on', () => {
  const { auction, lot, bid } = openSale({}, [{}, {}]);
  expect([bid('ann', 9e15), bid('bob', 9e15)]).toEqual(['BidOffIncrement', 'BidOffIncrement']);
  lot.bids = [{ amount: 9e15, channel: 'Adjusted', at: 0 }];
  expect(askOf(auction, lot)).toBeUndefined();
  expect(selectableSteps(auction).length).toBeLessThan(11_000);
});

test('the house accepts what the app lets a client with a bid cap offer', () => {
  const { auction, bid } = openSale({}, [{}, {}]);
  const [own, other] = auction.lots;
  auction.registrations.get('ann')!.bidCap = 1000;
  bid('ann', 400, own);
  bid('ann', 300, other);
  const cap = capOf(auction, 'ann');
  expect(cap).toEqual({ amount: 1000, amountInUse: 700, isCapReached: false });
  for (const amount of [450, 700, 750]) {
    const ownBids = { myLatestBid: { amount: 400 }, leader: { highBid: 400 } };
    const isAllowed = isAllowedToBidNextBid(amount, cap, ownBids, false);
    expect([amount, isWithinCap(auction, own!, 'ann', amount)]).toEqual([amount, isAllowed]);
  }
});
