import { useRef } from 'react';
import { StringConstants } from '@/localisation/stringConstants';
import { insist } from '@/platform/accessibility';
import { mentionLatest } from '@/platform/latestNews';
import { useNews } from '@/platform/useNews';
import { useIsInView } from '@/ui/layers/pageInView';
import { formatAmount } from '@/utils';

type LotNewsProps = {
  /** Where the client's bid stands, in the words of the page; empty without one. */
  standing: string;
  price: number;
  currency: string;
};

/** Reads out what changes in the bidding: at once, or when the lot's page has come back into view. */
export function LotNews({ standing, price, currency }: LotNewsProps): null {
  const last = useRef({ standing, price });
  useNews(`${standing} ${price}`, useIsInView(), () => {
    const before = last.current;
    last.current = { standing, price };
    if (standing && standing !== before.standing) insist(standing);
    const amount = formatAmount(price);
    if (price && price !== before.price && !standing.includes(amount)) {
      mentionLatest('bid', `${StringConstants.currentBid()}: ${amount} ${currency}`);
    }
  });
  return null;
}
