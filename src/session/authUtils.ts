import { codeChallenge, codeVerifier } from '@/platform/pkce';

export type AuthCodeChallenge = { verifier: string; code: string; method: 'S256' };

export async function getAuthCodeChallenge(): Promise<AuthCodeChallenge> {
  const verifier = await codeVerifier();
  return { verifier, code: await codeChallenge(verifier), method: 'S256' };
}

/** Gives the body of a good reply; fails with the body of any other (or the reply, if not JSON). */
export async function handleResponse(response: Response): Promise<unknown> {
  const body: unknown = await response.json().catch(() => response);
  if (response.ok) return body;
  throw body;
}
