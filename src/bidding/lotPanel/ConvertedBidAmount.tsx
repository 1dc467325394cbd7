import type { CurrencyRates } from '@/api/auction';
import { useObservable } from '@/core/stores/observable';
import { currencyForConversion, getConvertedAmountWithCurrency } from '@/localisation/currency';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';

type ConvertedBidAmountProps = {
  /** The currency of the amount. */
  currency: string;
  currencyRates?: CurrencyRates;
  bidAmount: number;
  size?: number;
};

/** An amount in the currency that the client has chosen, unless that is its own. */
export function ConvertedBidAmount({
  currency,
  currencyRates,
  bidAmount,
  size = 14,
}: ConvertedBidAmountProps) {
  const chosen = useObservable(currencyForConversion);
  const converted =
    chosen && bidAmount > 0
      ? getConvertedAmountWithCurrency(bidAmount, currencyRates, currency)
      : undefined;
  return converted === undefined ? null : (
    <AppText font="BentonSansRegular" size={size} color={color.grey70}>
      {converted}
    </AppText>
  );
}
