/*
 * A price of 0 counts as no price, so the starting bid itself stays open; a real price must be
 * exceeded.
 */
import { getNextBids } from './nextBids';

const steps = [100, 200, 300].map((bid) => ({ bid }));

test.each([
  [200, undefined, [200, 300]],
  [200, 0, [200, 300]],
  [100, 200, [300]],
  [undefined, undefined, [100, 200, 300]],
  [100, 300, []],
])('from a start of %s and a price of %s', (startingBid, currentBid, next) => {
  expect(getNextBids(startingBid, currentBid, steps).map(({ bid }) => bid)).toEqual(next);
});
