import { sha256 } from '@noble/hashes/sha2';
import { getRandomBytes } from 'expo-crypto';

// Hashed by a library in plain script: browsers offer their own only on https and localhost.
const base64Url = (bytes: Uint8Array): string =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

/** A fresh verifier of the sign-in code exchange: 43 characters that nobody can guess. */
export const codeVerifier = async (): Promise<string> => base64Url(getRandomBytes(32));

/** The "S256" challenge of a verifier, as RFC 7636 defines it. */
export const codeChallenge = async (verifier: string): Promise<string> =>
  base64Url(sha256(verifier));
