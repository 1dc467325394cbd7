import { useEffect, useState } from 'react';
import { GetLotBidQuery } from '@/api/lotBid';
import { logException, Section, Severity } from '@/core/errorReporting';
import { onceAtRest } from '@/core/scrollRest';
import { isSame } from '@/core/isSame';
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
 * Asks for the bidding on a lot every three seconds, for as long as the caller is shown. While the
 * house doesn't answer, the last answer stays; the caller is drawn again only when it changes.
 */
export function usePolledBid(lotId: string): PolledBid {
  // What is told to one client is nothing for the next.
  const asked = `${lotId} ${useIsLoggedIn()}`;
  const [answer, setAnswer] = useState<{ asked?: string; bid: PolledBid }>({ bid: {} });

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isShown = true;
    let reported: string | undefined;
    const ask = async () => {
      try {
        const bid = await fetchBid(lotId);
        const next = { asked, bid };
        if (isShown) setAnswer((known) => (isSame(known, next) ? known : next));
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
  }, [lotId, asked]);

  return answer.asked === asked ? answer.bid : nothing;
}

const nothing: PolledBid = {};

const report = (error: unknown) =>
  logException({
    error,
    errorMessage: 'Failed to fetch getLotBid query',
    metadata: { level: Severity.Info, tags: { section: Section.Bidding } },
  });
