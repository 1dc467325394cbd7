import { useRef } from 'react';
import { StringConstants } from '@/localisation/stringConstants';
import { announceUrgent } from '@/platform/accessibility';
import { announceLatest } from '@/platform/announceLatest';
import { useAnnounceChanges } from '@/platform/useAnnounceChanges';
import { useIsInView } from '@/ui/layers/pageInView';
import { formatAmount } from '@/utils';

type LotAnnouncerProps = {
  /** Where the client's bid stands, in the words of the page; empty without one, and while it is unknown. */
  standing: string;
  price: number;
  currency: string;
};

/** Reads out what changes in the bidding: at once, or when the lot's page has come back into view. */
export function LotAnnouncer({ standing, price, currency }: LotAnnouncerProps): null {
  const last = useRef({ standing, price });
  useAnnounceChanges(`${standing} ${price}`, useIsInView(), () => {
    const before = last.current;
    // Who is still told the same after a gap has heard it before.
    last.current = { standing: standing || before.standing, price };
    if (standing && standing !== before.standing) announceUrgent(standing);
    const amount = formatAmount(price);
    if (price && price !== before.price && !standing.includes(amount)) {
      announceLatest('bid', `${StringConstants.currentBid()}: ${amount} ${currency}`);
    }
  });
  return null;
}
