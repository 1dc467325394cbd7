/*
 * Supplies what the login needs to prove itself and what authenticated JSON calls need to be sent
 * and read. The verifier stays with the caller until the code is exchanged, while only the
 * challenge derived from it goes into the login address.
 */
import { codeChallenge, codeVerifier } from '@/platform/pkce';
import { sanitizeBody } from '@/core/utilities';

type AuthCodeChallenge = { verifier: string; code: string; method: 'S256' };

export async function getAuthCodeChallenge(): Promise<AuthCodeChallenge> {
  const verifier = await codeVerifier();
  return { verifier, code: await codeChallenge(verifier), method: 'S256' };
}

/** Gives the body of a good reply; fails with the body of any other (or the reply, if not JSON). */
export async function handleResponse(response: Response): Promise<unknown> {
  const body: unknown = await response.json().catch(() => response);
  // A refusal is thrown as its parsed body, so what callers catch is usually no Error.
  if (response.ok) return body;
  throw body;
}

export const getAuthTokenPayloadHeaders = (tokenType: string, token: string, method = 'GET') => ({
  method,
  headers: {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    Authorization: `${tokenType} ${token}`,
  },
});

export const getAuthTokenPayload = (
  method: string,
  tokenType: string,
  token: string,
  body: Record<string, unknown> = {},
) => ({
  ...getAuthTokenPayloadHeaders(tokenType, token, method),
  body: JSON.stringify(sanitizeBody(body)),
});
