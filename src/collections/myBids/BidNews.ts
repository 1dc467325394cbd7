import { useEffect, useEffectEvent, useRef } from 'react';
import { mentionLatest } from '@/platform/latestNews';
import { useIsInView } from '@/ui/layers/pageInView';
import { getBidLabelText } from './bidLabels';

type BidNewsProps = {
  lot: { lotId: string; subtitle?: string };
  title: string;
  /** As the lot's row tells it. */
  bidState: string;
};

/** Reads out how the client stands on a lot whenever that changes before them. */
export function BidNews({ lot, title, bidState }: BidNewsProps): null {
  const standing = getBidLabelText(bidState);
  const isInView = useIsInView();
  const last = useRef(standing);
  const tell = useEffectEvent(() => {
    // A lead that could not be confirmed for a while is no news when it can.
    if (!standing || standing === last.current) return;
    last.current = standing;
    const name = [title, lot.subtitle].filter(Boolean).join(', ');
    if (isInView) mentionLatest(lot.lotId, `${name}: ${standing}`);
  });
  useEffect(() => tell(), [standing]);
  return null;
}
