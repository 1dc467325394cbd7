import { useEffect, useState } from 'react';
import type { Lot } from '@/api/auction';
import { isLeading, isLotClosed } from '@/utils';

/** How long the client is congratulated. */
const BID_SUCCESS_MODAL_DURATION = 1850;

/** True for a moment after a lot has closed before the client's eyes with their bid on top. */
export function useWonLot({ state, leader, reserveMet }: Lot): boolean {
  const [known, setKnown] = useState({ state, hasWon: false });
  if (known.state !== state) {
    setKnown({ state, hasWon: isLotClosed(state) && isLeading(leader) && reserveMet });
  }
  const { hasWon } = known;
  useEffect(() => {
    if (!hasWon) return;
    const timer = setTimeout(
      () => setKnown((now) => ({ ...now, hasWon: false })),
      BID_SUCCESS_MODAL_DURATION,
    );
    return () => clearTimeout(timer);
  }, [hasWon]);
  return hasWon;
}
