import * as AppEnvironment from '@/core/settings/environment';
import { providerLogoutOwedKey } from '@/core/storageKeys';
import { getItem, removeItem, setItem } from '@/platform/keyValueStore';
import { handleResponse } from './authUtils';
import { withTimeLimit } from './timeLimit';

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
  await removeItem(providerLogoutOwedKey).catch(ignore);
  return reply;
}

/** Makes up for a logout that did not reach the provider, even one of an earlier start. */
export async function settleProviderLogout(): Promise<void> {
  const owed = await getItem(providerLogoutOwedKey).catch(ignore);
  if (owed === 'true') await logOutOfProvider(15_000).catch(ignore);
}
