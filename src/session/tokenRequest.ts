import * as AppEnvironment from '@/core/settings/environment';
import { handleResponse } from './authUtils';
import { sessionGuard } from './sessionCounter';
import { usualLimit, withTimeLimit } from '@/core/timeLimit';

export type TokenInfo = {
  idToken: string;
  tokenType: string;
  refreshToken?: string;
  accessToken: string;
  expirationDate: Date;
};

type TokenReply = {
  id_token: string;
  token_type: string;
  refresh_token?: string;
  access_token?: string;
  expires_in?: number;
};

/** In seconds, of a token that doesn't tell how long it lives. */
const shortLife = 300;

const loginLimit = 30_000;

export async function requestTokens(
  grant: Record<string, string>,
  limit = loginLimit,
): Promise<TokenInfo> {
  const reply = await withTimeLimit(limit, async (signal) => {
    const response = await fetch(`${AppEnvironment.getAuth0DomainUrl()}/oauth/token`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ client_id: AppEnvironment.getAuth0ClientId(), ...grant }),
      signal,
    });
    return (await handleResponse(response)) as TokenReply;
  });
  if (!reply.access_token) throw new Error('Token reply without an access token');
  return {
    idToken: reply.id_token,
    tokenType: reply.token_type,
    refreshToken: reply.refresh_token,
    accessToken: reply.access_token,
    expirationDate: new Date(Date.now() + (reply.expires_in ?? shortLife) * 1000),
  };
}

/**
 * Every request of the app waits for a renewal. The provider takes a used token once more for half a
 * minute only, so a renewal without an answer makes room for further tries in time.
 */
const renewalLimit = 8000;

/** Came too late for the try that spent its token, and serves the next one. */
let late: { spent: string; tokens: TokenInfo } | undefined;

export async function renewTokens(spent: string, onLate: () => void): Promise<TokenInfo> {
  const arrived = () => (late?.spent === spent ? late.tokens : undefined);
  const sameSession = sessionGuard();
  let isAwaited = true;
  const ask = async () => {
    const grant = { grant_type: 'refresh_token', refresh_token: spent };
    const tokens = await requestTokens(grant, usualLimit);
    if (!isAwaited && sameSession()) {
      late = { spent, tokens };
      onLate();
    }
    return tokens;
  };
  try {
    return arrived() ?? (await withTimeLimit(renewalLimit, ask));
  } catch (error) {
    const tokens = arrived();
    if (tokens) return tokens;
    throw error;
  } finally {
    isAwaited = false;
    late = undefined;
  }
}

/** The identity provider no longer takes the refresh token: only a new login helps. */
export const isTokenRefusal = (error: unknown) =>
  (error as { error?: unknown } | undefined)?.error === 'invalid_grant';
