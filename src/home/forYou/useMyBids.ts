import { useRef } from 'react';
import { GetMyBidsDocument, type ActiveBid } from '@/api/myBids';
import { learnOwnBids } from '@/auction/ownBids';
import { askForBids } from '@/collections/myBids/askForBids';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import type { Page } from '@/core/pagedList';
import { success, type Result } from '@/core/result';
import { StringConstants } from '@/localisation/stringConstants';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import { usePolling, useIsStillInView, useOnResume } from '@/navigation/useVisit';
import { usePersonalPages, type PageRequest } from '@/session/personalPages';
import { reportOnce } from '@/session/reportOnce';
import { useRefresh } from '@/ui/pageRefresh';
import { useHomeFact } from '../homeEvent';

const asked = reportOnce((error) =>
  logException({
    error,
    errorMessage: 'Failed to fetch User Bids',
    metadata: { level: Severity.Info, tags: { section: Section.User_Bids } },
  }),
);

/** All of them are one page. */
async function readBids(request: PageRequest): Promise<Result<Page<ActiveBid>>> {
  const askedAt = performance.now();
  const answer = await asked(askForBids(GetMyBidsDocument, {}, request));
  if (!answer.ok) return answer;
  const items = answer.value.me.activeBids;
  learnOwnBids(
    items.map(({ lotCard: { lotId, withdrawnState }, bidState }) => [
      lotId,
      { bidState, withdrawnState },
    ]),
    askedAt,
  );
  return success({ items });
}

const idOf = ({ lotCard }: ActiveBid) => lotCard.lotId;

/** How the client stands in all sales that aren't over. */
export function useMyBids() {
  const list = usePersonalPages(readBids, idOf);
  const { items, isKnown, isVisitor, isStale, askedAt, asking, failed } = list;
  const isStillInView = useIsStillInView();
  /** The answer of which the client knows that it may be over. */
  const warnedOf = useRef<number>(undefined);
  const warnOnce = async (renewed: Promise<boolean>) => {
    const isNew = await renewed;
    // What is there stays, and must not pass for the latest. Who is elsewhere has it renewed on return.
    if (isNew || warnedOf.current === askedAt || items.length === 0 || !isStillInView()) return;
    warnedOf.current = askedAt;
    showAlertBanner(StringConstants.errorNetworkWithContext());
  };
  useRefresh(list.refresh);
  useOnResume(() => void warnOnce(list.renew()));
  usePolling(() => {
    if (items.length > 0) void warnOnce(list.freshen());
  });
  const isLoading = !isKnown && !isVisitor && !failed;
  useHomeFact('hasBids', isLoading || asking ? undefined : items.length > 0);
  return {
    isLoading,
    bids: items,
    isStale,
    error: isKnown ? undefined : failed?.error,
    retry: () => void list.retry(),
  };
}
