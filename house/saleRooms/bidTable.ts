import type { Auction, BidIncrement, Lot } from '../store/types';

/** Far above what anything ever cost. Without an end, a mistyped price would be followed by steps for ever. */
const stepsInBand = 10_000;

/** The band of a bid table in which an amount lies; none when the table has no answer. */
function bandOf(table: BidIncrement[], amount: number): BidIncrement | undefined {
  const band = table.findLast(({ from }) => from <= amount);
  return band && amount - band.from < band.increment * stepsInBand ? band : undefined;
}

/** The highest step of the table that is not above the amount. */
export function stepAtMost(table: BidIncrement[], amount: number): number | undefined {
  const band = bandOf(table, amount);
  return band && amount - ((amount - band.from) % band.increment);
}

function stepAbove(table: BidIncrement[], amount: number): number | undefined {
  const band = bandOf(table, amount);
  return band && stepAtMost(table, amount)! + band.increment;
}

export const stepAtLeast = (table: BidIncrement[], amount: number): number | undefined =>
  stepAbove(table, Math.ceil(amount) - 1);

/** The asking amount that follows a price, with the increment that the auctioneer may have set. */
export function amountAfter(auction: Auction, lot: Lot, price: number): number | undefined {
  const { increment, until = Infinity } = lot.customIncrement ?? { increment: 0, until: 0 };
  return price < until ? Math.min(price + increment, until) : stepAbove(auction.bidTable, price);
}

/** What the next bid on a lot must be; none when the bid table has no answer. */
export function askOf(auction: Auction, lot: Lot): number | undefined {
  if (lot.customAsk !== undefined) return lot.customAsk;
  const price = lot.bids.at(-1)?.amount;
  if (price === undefined && lot.startingBid) return lot.startingBid;
  return amountAfter(auction, lot, price ?? 0);
}

/** Whether an amount may be bid at all: a step of the table, or exactly what is asked. */
export const isOnIncrement = (auction: Auction, lot: Lot, amount: number): boolean =>
  Number.isSafeInteger(amount) &&
  amount > 0 &&
  (amount === askOf(auction, lot) || stepAtLeast(auction.bidTable, amount) === amount);

/** Every maximum that the app offers for choice: all steps up to far above the dearest lot. */
export function selectableSteps(auction: Auction): number[] {
  const dearest = auction.lots.reduce(
    (most, { estimate, startingBid, bids }) =>
      Math.max(most, estimate.high ?? 0, startingBid, bids.at(-1)?.amount ?? 0),
    0,
  );
  const steps: number[] = [];
  for (
    let step = stepAbove(auction.bidTable, 0);
    step !== undefined && step <= dearest * 5;
    step = stepAbove(auction.bidTable, step)
  ) {
    steps.push(step);
  }
  return steps;
}
