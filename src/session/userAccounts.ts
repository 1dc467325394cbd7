import { UserAccountsQuery, type UserAccount } from '@/api/user';
import { success, type Result } from '@/core/result';
import { clientApiContext, runOperation } from './graphqlClient';

/** The accounts with which the client can bid; a failed payment check does not stop that. */
export const getActiveUserAccounts = (accounts: UserAccount[]) =>
  accounts.filter(
    ({ accountStatus, bidStatus }) =>
      bidStatus && (accountStatus === 'Active' || accountStatus === 'Failed'),
  );

/** Each active account's id, and the id with its holder's name. */
export async function fetchUserAccountIdAndName(): Promise<Result<[id: string, label: string][]>> {
  const options = { context: clientApiContext, fetchPolicy: 'network-only' } as const;
  const result = await runOperation(UserAccountsQuery, {}, options);
  if (!result.ok) return result;
  const accounts = getActiveUserAccounts(result.value.user.accounts);
  return success(
    accounts
      .filter(({ id }) => id.trim())
      .map(({ id, holderName }) => [id, `${id} (${holderName})`]),
  );
}
