import type { Lot } from '../store/types';

const buyersPremium = 0.2;
const overheadPremium = 0.01;

/** What a buyer pays for a hammer price, in whole units of the currency. */
export function premiumsOn(hammerPrice: number) {
  const currentBuyersPremium = Math.round(hammerPrice * buyersPremium);
  const currentOverheadPremium = Math.round(hammerPrice * overheadPremium);
  return {
    currentBuyersPremium,
    currentOverheadPremium,
    finalPrice: hammerPrice + currentBuyersPremium + currentOverheadPremium,
  };
}

/** What the lots of a sale have brought; those that passed add nothing. */
export function totalsOf(lots: readonly Lot[]) {
  const sold = lots.flatMap((lot) => lot.hammerPrice ?? []);
  const sum = (prices: number[]) => prices.reduce((total, price) => total + price, 0);
  const hammerPrice = sum(sold);
  const totalPrice = sum(sold.map((price) => premiumsOn(price).finalPrice));
  return { hammerPrice, totalPrice, buyersPremium: totalPrice - hammerPrice };
}
