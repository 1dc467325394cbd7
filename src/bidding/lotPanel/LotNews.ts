import { useEffect, useEffectEvent, useRef } from 'react';
import { StringConstants } from '@/localisation/stringConstants';
import { useAppeared } from '@/navigation/screenLifecycle';
import { announce } from '@/platform/accessibility';
import { mentionLatest } from '@/platform/latestNews';
import { formatAmount } from '@/utils';

type LotNewsProps = {
  /** Where the client's bid stands, in the words of the page; empty without one. */
  standing: string;
  price: number;
  currency: string;
};

/** Reads out what changes in the bidding: at once, or when the lot's page comes back into view. */
export function LotNews({ standing, price, currency }: LotNewsProps): null {
  const isInView = useAppeared();
  const last = useRef({ standing, price });
  const tell = useEffectEvent(() => {
    if (!isInView) return;
    const before = last.current;
    last.current = { standing, price };
    if (standing && standing !== before.standing) announce(standing);
    const amount = formatAmount(price);
    if (price && price !== before.price && !standing.includes(amount)) {
      mentionLatest('bid', `${StringConstants.currentBid()}: ${amount} ${currency}`);
    }
  });
  useEffect(() => tell(), [isInView, standing, price]);
  return null;
}
