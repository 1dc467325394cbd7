import * as AppEnvironment from '@/core/settings/environment';
import { providerLogoutOwedKey } from '@/core/storageKeys';
import { getItem, removeItem, setItem } from '@/platform/keyValueStore';
import { handleResponse } from './authUtils';
import { withTimeLimit } from '@/core/timeLimit';
import { whenBack } from './whenBack';

const ignore = () => undefined;

/**
 * The identity provider's pages remember who signed in: without a logout the next login would ask
 * nothing and sign the last client in again.
 */
export async function logOutOfProvider(limit = 3000): Promise<unknown> {
  await setItem(providerLogoutOwedKey, 'true').catch(ignore);
  const address = `${AppEnvironment.getAuth0DomainUrl()}/v2/logout`;
  const reply = await withTimeLimit(limit, async (signal) =>
    handleResponse(await fetch(address, { signal })),
  );
  await forgetProviderLogout();
  return reply;
}

async function settle(): Promise<void> {
  const owed = await getItem(providerLogoutOwedKey).catch(ignore);
  if (owed === 'true') await logOutOfProvider(8000).catch(ignore);
}

let settling: Promise<void> | undefined;

/**
 * Makes up for a logout that did not reach the provider, even one of an earlier start. Until then
 * the house's pages take a visitor for the last client.
 */
export function settleProviderLogout(): Promise<void> {
  settling ??= settle().finally(() => {
    settling = undefined;
  });
  return settling;
}

export function keepProviderLogoutSettled(): void {
  void settleProviderLogout();
  whenBack(() => void settleProviderLogout());
}

/** Another client has signed in: there is nothing left to make up for. */
export const forgetProviderLogout = (): Promise<void> =>
  removeItem(providerLogoutOwedKey).catch(ignore);
