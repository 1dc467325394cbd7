import { UserAccountsQuery, type UserAccount } from '@/api/user';
import { success, type Result } from '@/core/result';
import { clientApiContext, runOperation } from '../graphqlClient';

/** The accounts with which the client can bid; a failed payment check does not stop that. */
export const getActiveUserAccounts = (accounts: UserAccount[]) =>
  accounts.filter(
    ({ accountStatus, bidStatus }) =>
      bidStatus && (accountStatus === 'Active' || accountStatus === 'Failed'),
  );

/** An account to choose: its id, and the id with its holder's name. */
type AccountLabel = [id: string, label: string];

export const labelActiveAccounts = (accounts: UserAccount[]): AccountLabel[] =>
  getActiveUserAccounts(accounts)
    .filter(({ id }) => id.trim())
    .map(({ id, holderName }) => [id, `${id} (${holderName})`]);

export async function fetchUserAccountIdAndName(): Promise<Result<AccountLabel[]>> {
  const options = { context: clientApiContext, fetchPolicy: 'network-only' } as const;
  const result = await runOperation(UserAccountsQuery, {}, options);
  return result.ok ? success(labelActiveAccounts(result.value.user.accounts)) : result;
}
