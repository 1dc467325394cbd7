import { useEffect, useEffectEvent, useState } from 'react';
import type { Lot } from '@/api/auction';
import { GetLotBidQuery } from '@/api/lotBid';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { onceAtRest } from '@/core/scrollRest';
import { isSame } from '@/core/stores/isSame';
import { useIsLoggedIn } from '@/session/auth';
import { clientApiContext, runOperation } from '@/session/graphqlClient';
import type { PolledBid } from './lotBidding';

const pause = 3000;

async function fetchBid(lotId: string): Promise<PolledBid> {
  const answer = await runOperation(
    GetLotBidQuery,
    { lotId },
    { context: clientApiContext, fetchPolicy: 'no-cache' },
  );
  if (!answer.ok) throw answer.error;
  const { lotV2 } = answer.value;
  return lotV2?.__typename === 'LotV2'
    ? { lotV2LatestBid: lotV2.latestBid?.bid, lotV2BidState: lotV2.bidState }
    : {};
}

/**
 * Asks for the bidding on a lot every three seconds, for as long as the caller is shown. An answer
 * counts until the lot's own record changes: then the sale room has told something newer, or the
 * sale is seen by another client. The caller is drawn again only when the answer changes.
 */
export function usePolledBid(lot: Lot): PolledBid {
  const { lotId } = lot;
  const isLoggedIn = useIsLoggedIn();
  const [answer, setAnswer] = useState<{ lot?: Lot; bid: PolledBid }>({ bid: nothing });
  const getLot = useEffectEvent(() => lot);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isShown = true;
    let reported: string | undefined;
    const ask = async () => {
      try {
        const asked = getLot();
        const bid = await fetchBid(lotId);
        const isKnown = (known: typeof answer) => known.lot === asked && isSame(known.bid, bid);
        if (isShown) setAnswer((known) => (isKnown(known) ? known : { lot: asked, bid }));
      } catch (error) {
        if (isShown && String(error) !== reported) report(error);
        reported = String(error);
      }
      if (isShown) timer = setTimeout(() => void ask(), pause);
    };
    const callOff = onceAtRest(() => void ask());
    return () => {
      isShown = false;
      callOff();
      clearTimeout(timer);
    };
  }, [lotId, isLoggedIn]);

  return answer.lot === lot ? answer.bid : nothing;
}

const nothing: PolledBid = {};

const report = (error: unknown) =>
  logException({
    error,
    errorMessage: 'Failed to fetch getLotBid query',
    metadata: { level: Severity.Info, tags: { section: Section.Bidding } },
  });
