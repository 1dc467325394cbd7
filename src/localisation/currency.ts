import { capturePromiseException, codeLocation } from '@/core/errors/errorReporting';
import { currencyStorageKey } from '@/core/storageKeys';
import { observable } from '@/core/stores/observable';
import { formatAmount } from '@/core/utilities';
import { getItem, setItem } from '@/platform/keyValueStore';

/** The code of the currency into which the client wants prices converted, if any. */
export const currencyForConversion = observable<string | undefined>(undefined);

/** Restores the client's choice, and gives it. Never fails. */
export async function loadAndSetCurrency(): Promise<string | undefined> {
  try {
    const code = (await getItem(currencyStorageKey)) ?? undefined;
    if (code !== undefined) currencyForConversion.set(code);
    return code;
  } catch (error) {
    capturePromiseException(error, 'Error loading currency for conversion to async storage');
    return undefined;
  }
}

/** Keeps a choice for the next start, then converts into it. Never fails: see the report. */
export async function setAndSaveCurrency(currency: string): Promise<void> {
  try {
    await setItem(currencyStorageKey, currency);
    currencyForConversion.set(currency);
  } catch (error) {
    capturePromiseException(
      error,
      'Error setting currency for conversion to async storage',
      'error',
      undefined,
      codeLocation('CurrencyConversion-Calvoro', 'setAndSaveCurrency'),
    );
  }
}

/** What one unit of an auction's own currency is worth in others. */
type CurrencyRates = {
  readonly rates: readonly { readonly currency: string; readonly rate: number }[];
};
type Estimates = {
  readonly low?: number | undefined;
  readonly high?: number | undefined;
  readonly uponRequestOnly: boolean;
};

/** The amount in the client's currency, in whole units and cut off, not rounded. */
export function getConvertedAmount(amount: number, { rates }: CurrencyRates): number | undefined {
  const chosen = currencyForConversion.get();
  const rate = rates.find(({ currency }) => currency === chosen)?.rate;
  return rate === undefined ? undefined : Math.trunc(amount * rate);
}

export function getConvertedEstimates(
  { low = 0, high = 0 }: Estimates,
  rates: CurrencyRates,
): Estimates | undefined {
  const convertedLow = getConvertedAmount(low, rates);
  const convertedHigh = getConvertedAmount(high, rates);
  if (convertedLow === undefined || convertedHigh === undefined) return undefined;
  return { low: convertedLow, high: convertedHigh, uponRequestOnly: false };
}

/** The converted amount as a text, such as "12,837 USD"; nothing in the client's own currency. */
export function getConvertedAmountWithCurrency(
  amount: number,
  rates: CurrencyRates | undefined,
  auctionCurrency: string | undefined,
): string | undefined {
  const chosen = currencyForConversion.get();
  if (!rates || auctionCurrency === chosen) return undefined;
  const converted = getConvertedAmount(amount, rates);
  return converted === undefined ? undefined : `${formatAmount(converted)} ${chosen}`;
}
