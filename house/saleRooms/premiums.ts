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
