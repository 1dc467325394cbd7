import { useEffect, useEffectEvent, useRef } from 'react';
import { announceLatest } from '@/platform/announceLatest';
import { useIsInView } from '@/ui/layers/pageInView';
import { getBidLabelText } from './bidLabels';

type BidAnnouncerProps = {
  lot: { lotId: string; subtitle?: string };
  title: string;
  /** As the lot's row tells it. */
  bidState: string;
};

/** Reads out how the client stands on a lot whenever that changes before them. */
export function BidAnnouncer({ lot, title, bidState }: BidAnnouncerProps): null {
  const standing = getBidLabelText(bidState);
  const isInView = useIsInView();
  const last = useRef(standing);
  const announceStanding = useEffectEvent(() => {
    // A lead that could not be confirmed for a while is no news when it can.
    if (!standing || standing === last.current) return;
    last.current = standing;
    const name = [title, lot.subtitle].filter(Boolean).join(', ');
    if (isInView) announceLatest(lot.lotId, `${name}: ${standing}`);
  });
  useEffect(() => announceStanding(), [standing]);
  return null;
}
