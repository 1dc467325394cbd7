import { logException, Section, Severity } from '@/core/errorReporting';
import { KEYCHAIN_AUTH_TOKEN } from '@/core/storageKeys';
import { readCredentials, resetCredentials, writeCredentials } from '@/platform/secureStore';

let lastWork: Promise<unknown> = Promise.resolve();

/** The store takes its time; a slow write must not undo the change that was asked for after it. */
function inTurn<Value>(work: () => Promise<Value>): Promise<Value> {
  const done = lastWork.then(work);
  lastWork = done.catch(() => {});
  return done;
}

export async function readRefreshToken(): Promise<string> {
  const credentials = await inTurn(readCredentials);
  if (!credentials) throw new Error(`Failed to refresh token from keychain: ${credentials}`);
  return credentials.password;
}

/** A session whose token cannot be stored lives until the app ends, so a failure is only reported. */
export const keepRefreshToken = (token: string): Promise<void> =>
  inTurn(() => writeCredentials(KEYCHAIN_AUTH_TOKEN, token)).catch((error: unknown) =>
    logException({
      error,
      errorMessage: 'Failed to store the refresh token',
      metadata: { level: Severity.Info, tags: { section: Section.Auth } },
    }),
  );

export const forgetRefreshToken = (): Promise<void> => inTurn(resetCredentials);
