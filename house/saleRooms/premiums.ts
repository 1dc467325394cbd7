/** The buyer's premium falls with the price; each rate holds for the part up to its limit. */
const buyersPremium = [
  { upTo: 1_000_000, rate: 0.26 },
  { upTo: 5_000_000, rate: 0.2 },
  { upTo: Infinity, rate: 0.139 },
];
const overheadRate = 0.01;

/** What a buyer pays for a hammer price, in whole units of the currency. */
export function premiumsOn(hammerPrice: number) {
  let reached = 0;
  let premium = 0;
  for (const { upTo, rate } of buyersPremium) {
    premium += Math.max(0, Math.min(hammerPrice, upTo) - reached) * rate;
    reached = upTo;
  }
  const currentBuyersPremium = Math.round(premium);
  const currentOverheadPremium = Math.round(hammerPrice * overheadRate);
  return {
    currentBuyersPremium,
    currentOverheadPremium,
    finalPrice: hammerPrice + currentBuyersPremium + currentOverheadPremium,
  };
}
