import { GetMyBidsDocument } from '@/api/myBids';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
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
  useFreshInView(() => {
    if (bids.length > 0 && !answer.isLoading) void answer.reload();
  });
  useHomeFact('hasBids', answer.isLoading ? undefined : bids.length > 0);
  return {
    isLoading: answer.state === 'loading',
    bids,
    error: failureOf(answer),
    retry: () => void answer.reload(),
  };
}
