import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { KEYCHAIN_AUTH_TOKEN } from '@/core/storageKeys';
import { readCredentials, resetCredentials, writeCredentials } from '@/platform/secureStore';
import { withTimeLimit } from '@/core/timeLimit';

/** Some stores never answer: neither visitors nor clients wait for them without end. */
const limit = 3000;

/** Nobody is signed in; a store that fails says something else. */
export class NothingStored extends Error {
  constructor() {
    super('Failed to refresh token from keychain: undefined');
  }
}

/** What the store is still to take, null for nothing. If it never does, this lasts until the app ends. */
let unstored: string | null | undefined;
let lastWrite: Promise<unknown> = Promise.resolve();

/** A slow write must not undo the change that was asked for after it. */
function store(token: string | null, write: () => Promise<void>): Promise<void> {
  unstored = token;
  const written = lastWrite.then(write).then(() => {
    if (unstored === token) unstored = undefined;
  });
  lastWrite = written.catch(() => {});
  return withTimeLimit(limit, () => written);
}

export async function readRefreshToken(): Promise<string> {
  const token =
    unstored === undefined ? (await withTimeLimit(limit, readCredentials))?.password : unstored;
  if (!token) throw new NothingStored();
  return token;
}

export const keepRefreshToken = (token: string): Promise<void> =>
  store(token, () => writeCredentials(KEYCHAIN_AUTH_TOKEN, token)).catch((error: unknown) =>
    logException({
      error,
      errorMessage: 'Failed to store the refresh token',
      metadata: { level: Severity.Info, tags: { section: Section.Auth } },
    }),
  );

export const forgetRefreshToken = (): Promise<void> => store(null, resetCredentials);
