import { useRef } from 'react';
import { GetMyBidsDocument } from '@/api/myBids';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import { useFreshInView, useReturn } from '@/navigation/useVisit';
import { usePersonalOperation } from '@/session/personalOperation';
import { failureOf, useFailure } from '@/session/useFailure';
import { useRefresh } from '@/ui/pageRefresh';
import { useHomeFact } from '../homeEvent';

/** How the client stands in all sales that aren't over. */
export function useMyBids() {
  const answer = usePersonalOperation(GetMyBidsDocument, {}, { fetchPolicy: 'no-cache' });
  useRefresh(answer.reload);
  useReturn(() => void answer.reload());
  useFailure(answer, (error) =>
    logException({
      error,
      errorMessage: 'Failed to fetch User Bids',
      metadata: { level: Severity.Info, tags: { section: Section.User_Bids } },
    }),
  );
  const bids = answer.state === 'ready' ? answer.data.me.activeBids : [];
  const failures = useRef(0);
  const renew = async () => {
    failures.current = (await answer.reload()) ? 0 : failures.current + 1;
    // What is there stays, and must not pass for the latest; one lost answer is no outage.
    if (failures.current === 2) showAlertBanner(StringConstants.errorNetworkWithContext());
  };
  useFreshInView(() => {
    if (bids.length > 0 && !answer.isLoading) void renew();
  });
  useHomeFact('hasBids', answer.isLoading ? undefined : bids.length > 0);
  return {
    isLoading: answer.state === 'loading',
    bids,
    error: failureOf(answer),
    retry: () => void answer.reload(),
  };
}
