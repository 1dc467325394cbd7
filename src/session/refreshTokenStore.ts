import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { KEYCHAIN_AUTH_TOKEN } from '@/core/storageKeys';
import { readCredentials, resetCredentials, writeCredentials } from '@/platform/secureStore';

let lastWork: Promise<unknown> = Promise.resolve();

/** The store takes its time; a slow write must not undo the change that was asked for after it. */
function inTurn<Value>(work: () => Promise<Value>): Promise<Value> {
  const done = lastWork.then(work);
  lastWork = done.catch(() => {});
  return done;
}

/** Nobody is signed in; a store that fails says something else. */
export class NothingStored extends Error {
  constructor() {
    super('Failed to refresh token from keychain: undefined');
  }
}

/** A token that the store would not take: its session lives until the app ends. */
let unstored: string | undefined;

export const readRefreshToken = (): Promise<string> =>
  inTurn(async () => {
    if (unstored) return unstored;
    const credentials = await readCredentials();
    if (!credentials) throw new NothingStored();
    return credentials.password;
  });

export const keepRefreshToken = (token: string): Promise<void> =>
  inTurn(async () => {
    unstored = token;
    try {
      await writeCredentials(KEYCHAIN_AUTH_TOKEN, token);
      unstored = undefined;
    } catch (error) {
      logException({
        error,
        errorMessage: 'Failed to store the refresh token',
        metadata: { level: Severity.Info, tags: { section: Section.Auth } },
      });
    }
  });

export const forgetRefreshToken = (): Promise<void> =>
  inTurn(() => {
    unstored = undefined;
    return resetCredentials();
  });
