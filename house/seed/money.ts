import type { BidIncrement } from '../store/types';

/** What one US dollar is worth; the house's rates for the seed and the conversion table. */
export const rates: Record<string, number> = {
  AED: 3.67,
  ARS: 1010,
  AUD: 1.52,
  BRL: 5.4,
  CAD: 1.37,
  CHF: 0.88,
  CNY: 7.2,
  EUR: 0.92,
  GBP: 0.78,
  HKD: 7.8,
  IDR: 15_900,
  INR: 84,
  JPY: 151,
  KRW: 1370,
  MXN: 18.2,
  PHP: 57,
  QAR: 3.64,
  RUB: 92,
  SGD: 1.34,
  TWD: 32,
  USD: 1,
};

/** Rounds to what an auctioneer would say: 1, 1.2, 1.5, 1.8, 2, 2.5 … of each power of ten. */
export function roundAmount(amount: number): number {
  const steps = [1, 1.2, 1.5, 1.8, 2, 2.5, 3, 3.5, 4, 5, 6, 7, 8, 10];
  const power = 10 ** Math.floor(Math.log10(Math.max(amount, 10)));
  const step = steps.find((value) => value * power >= amount * 0.97) ?? 10;
  return Math.round(step * power);
}

/** Bidding rises by about a tenth, in round steps. */
export function bidTable(currency: string): BidIncrement[] {
  const unit = 10 ** Math.max(0, Math.round(Math.log10(rates[currency] ?? 1)));
  return [
    [0, 50],
    [1_000, 100],
    [2_000, 200],
    [5_000, 500],
    [10_000, 1_000],
    [20_000, 2_000],
    [50_000, 5_000],
    [100_000, 10_000],
    [200_000, 20_000],
    [500_000, 50_000],
    [1_000_000, 100_000],
  ].map(([from = 0, increment = 0]) => ({ from: from * unit, increment: increment * unit }));
}
