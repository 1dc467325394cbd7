import { useState } from 'react';
import { isLotClosed } from '@/utils';
import type { ListedLot } from './mergeLotsWithHits';

export type LotRow = ListedLot & { isLeaving?: boolean };

/** Places of the first and the last row in view. */
type View = { first: number; last: number };

/**
 * The rows of the lots that are still open. One closes every minute, which must not move what the
 * client looks at: a row in view is to fold, one below is gone at once, and one above waits.
 */
export function useOpenRows(lots: ListedLot[]) {
  const [view, setView] = useState<View>({ first: 0, last: -1 });
  const [gone, setGone] = useState<ReadonlySet<string>>(new Set());
  const takeOut = (...ids: string[]) => setGone((known) => new Set([...known, ...ids]));

  const left = lots.filter(({ lotId, state }) => !isLotClosed(state) || !gone.has(lotId));
  const closedBelow = left.slice(view.last + 1).filter(({ state }) => isLotClosed(state));
  if (closedBelow.length > 0) takeOut(...closedBelow.map(({ lotId }) => lotId));
  const openRows = left.map((lot, place): LotRow =>
    isLotClosed(lot.state) && place >= view.first ? { ...lot, isLeaving: true } : lot,
  );
  return { openRows, setView, takeOut };
}
