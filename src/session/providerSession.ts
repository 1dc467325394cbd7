import * as AppEnvironment from '@/core/settings/environment';
import { providerLogoutOwedKey } from '@/core/storageKeys';
import { withTimeLimit } from '@/core/timeLimit';
import { handleResponse } from './authUtils';
import { createDebt } from './debt';

/**
 * The identity provider's pages remember who signed in: without a logout the next login would ask
 * nothing and sign the last client in again, and the house's pages take a visitor for that client.
 */
export const providerLogout = createDebt(providerLogoutOwedKey, (limit) =>
  withTimeLimit(limit, async (signal) =>
    handleResponse(await fetch(`${AppEnvironment.getAuth0DomainUrl()}/v2/logout`, { signal })),
  ),
);
