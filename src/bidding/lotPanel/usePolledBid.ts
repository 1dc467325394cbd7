import { useEffect, useEffectEvent, useState } from 'react';
import type { Lot } from '@/api/auction';
import { useToken } from '@/session/auth';
import { useIsInView } from '@/ui/layers/pageInView';
import { followBid, type Answer } from './bidPolls';
import type { PolledBid } from './lotBidding';

const nothing: PolledBid = {};

/** What the sale's own record tells of the bidding on a lot. */
const factsOf = (lot: Lot): string => {
  const { state, currentBid, startingBid, numberOfBids, reserveMet, sold, bidPlaced } = lot;
  const own = [lot.leader?.highBid, lot.myLatestBid?.amount];
  return JSON.stringify([
    ...[state, currentBid, startingBid, numberOfBids, reserveMet, sold, bidPlaced],
    ...own,
  ]);
};

/**
 * Tells the bidding on a lot as the house was last asked for it, every three seconds as long as the
 * caller's screen is in view: the list below a lot's page would ask for all its rows. An answer
 * counts until the sale's record tells of something newer.
 */
export function usePolledBid(lot: Lot): PolledBid {
  const { lotId } = lot;
  const hasToken = useToken() !== undefined;
  const [answer, setAnswer] = useState<Answer>();
  const isInView = useIsInView();
  const getFacts = useEffectEvent(() => factsOf(lot));
  useEffect(
    () =>
      isInView
        ? followBid(lotId, hasToken, { getFacts: () => getFacts(), tell: setAnswer })
        : undefined,
    [lotId, hasToken, isInView],
  );
  return answer?.lotId === lotId && answer.facts === factsOf(lot) ? answer.bid : nothing;
}
