import type { Lot } from '@/api/auction';
import { isPriceUnknown } from '@/auction/unknown';
import { StringConstants } from '@/localisation/stringConstants';
import { amountText } from './bidBar/BidOffer';

/** What is bid for a lot, or where its bidding starts. */
export const priceText = (
  lot: Pick<Lot, 'currentBid' | 'startingBid' | 'unknown'>,
  currency: string,
): string =>
  isPriceUnknown(lot)
    ? StringConstants.loading()
    : amountText(lot.currentBid ?? lot.startingBid ?? 0, currency);
