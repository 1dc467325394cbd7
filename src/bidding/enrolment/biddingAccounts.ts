import { GetUserAccountsQuery } from '@/api/user';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { clientChoices } from '@/session/clientChoices';
import { clientApiContext, useOperation } from '@/session/graphqlClient';
import { failureOf, useFailure } from '@/session/useFailure';
import { labelActiveAccounts } from '@/session/user/userAccounts';
import { useIsInView } from '@/ui/layers/pageInView';

export type BiddingAccountOption = { value: string; label: string };

/** The account with which a client wants to bid, by the id of each sale. */
export const chosenAccounts = clientChoices<Record<string, string>>();

type UserAccounts = ReturnType<typeof GetUserAccountsQuery.parse>;

/** The accounts with which the client can bid, in the house's order. */
export const toBiddingAccountOptions = (data?: UserAccounts): BiddingAccountOption[] =>
  labelActiveAccounts(data?.user.accounts ?? []).map(([value, label]) => ({ value, label }));

/** Asks for the client's accounts, and tells of each failure. */
export function useBiddingAccounts(displayAlertBanner: (message: string) => void) {
  const answer = useOperation(
    GetUserAccountsQuery,
    {},
    { context: clientApiContext, fetchPolicy: 'no-cache', autoRetry: true },
  );
  const tellFailure = (error: Error) => {
    displayAlertBanner(StringConstants.somethingWentWrong());
    logException({
      error,
      errorMessage: 'Failed to fetch user accounts',
      metadata: { level: Severity.Error, tags: { section: Section.Bidding } },
    });
  };
  useFailure(answer, tellFailure, useIsInView());
  const isKnown = answer.state === 'ready' && !answer.isLoading;
  return {
    options: toBiddingAccountOptions(isKnown ? answer.data : undefined),
    loading: answer.isLoading,
    error: failureOf(answer),
    refetch: answer.reload,
  };
}
