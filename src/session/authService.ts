import { useEffect } from 'react';
import { addActionBreadcrumb, logException, Section, Severity } from '@/core/errors/errorReporting';
import { retryDelay } from '@/core/retryDelay';
import * as AppEnvironment from '@/core/settings/environment';
import {
  AUTH0_REDIRECT_URI,
  AUTH0_RESPONSE_TYPE,
  AUTH0_SCOPE,
} from '@/core/settings/environmentTable';
import { observable, useObservable } from '@/core/stores/observable';
import { onResume } from '@/core/onResume';
import { mapLanguageLocale } from '@/localisation/language';
import { getLanguage } from '@/localisation/translations';
import { onOtherWindow, oneWindowAtATime, tellOtherWindows } from '@/platform/otherWindows';
import { getAuthCodeChallenge } from './authUtils';
import { clientLeft, loginFailed, signedIn, signedOut, signingOut, tokenRefreshed } from './events';
import { providerLogout } from './providerSession';
import {
  forgetRefreshToken,
  keepRefreshToken,
  NothingStored,
  readRefreshToken,
} from './refreshTokenStore';
import { sessionGuard, startNextSession } from './sessionCounter';
import { isTokenRefusal, renewTokens, requestTokens, type TokenInfo } from './tokenRequest';

export type AuthState = 'init' | 'refreshing' | 'authenticated' | 'unauthenticated';

/** The tokens of the signed-in client and how far they are; only this file sets them. */
export const reactiveTokenInfo = observable<TokenInfo | undefined>(undefined);
export const reactiveAuthState = observable<AuthState>('init');

/** Whether it is still open who the client is. */
export const tokenInitIsInProgress = (state: AuthState): boolean =>
  state === 'init' || state === 'refreshing';

function setTokens(tokens: TokenInfo | undefined) {
  // Whoever hears of the tokens may ask for them at once.
  reactiveAuthState.set(tokens ? 'authenticated' : 'unauthenticated');
  reactiveTokenInfo.set(tokens);
}

const breadcrumb = (message: string) => addActionBreadcrumb({ category: 'auth', message });

/** What the provider answers in place of tokens is no error: reports would not say what it was. */
function asError(answer: unknown): Error {
  if (answer instanceof Error) return answer;
  const { error, status } = answer as { error?: string; status?: number };
  return new Error(error ?? `The identity provider failed, status ${status}`);
}

const log = (error: unknown, errorMessage: string) =>
  logException({
    error: asError(error),
    errorMessage,
    metadata: { level: Severity.Info, tags: { section: Section.Auth } },
  });

// Signing in

/**
 * For all login pages until somebody has signed in: a link can open a second one over the first, and
 * either may be finished.
 */
let challenge: Awaited<ReturnType<typeof getAuthCodeChallenge>> | undefined;

export async function getLoginUrl(): Promise<string> {
  await providerLogout.settle();
  const fresh = await getAuthCodeChallenge();
  challenge ??= fresh;
  const parameters = {
    audience: AppEnvironment.getAuth0Audience(),
    client_id: AppEnvironment.getAuth0ClientId(),
    response_type: AUTH0_RESPONSE_TYPE,
    redirect_uri: AUTH0_REDIRECT_URI,
    scope: AUTH0_SCOPE,
    code_challenge: challenge.code,
    code_challenge_method: challenge.method,
    ui_locales: mapLanguageLocale(getLanguage()),
    is_mobile: 'true',
  };
  const query = Object.entries(parameters).map(([name, value]) => `${name}=${value}`);
  return `${AppEnvironment.getAuth0DomainUrl()}/authorize?${query.join('&')}`;
}

export async function getSignupUrl(): Promise<string> {
  const hint = btoa(JSON.stringify({ tab: 'signup' }));
  return `${await getLoginUrl()}&login_hint=${hint}`;
}

/** Exchanges the code that the provider's page ended with; without one it tells why it has refused. */
export async function login(code?: string, refusal?: string): Promise<TokenInfo> {
  try {
    if (!code) throw new Error(refusal || 'Login without a code');
    return await exchange(code);
  } catch (error) {
    log(error, 'Failed to log in');
    loginFailed.emit();
    throw error;
  }
}

async function exchange(code: string): Promise<TokenInfo> {
  // A code that nobody here asked for would sign the user in to somebody else's account.
  if (!challenge) throw new Error('No login was started');
  const tokens = await requestTokens({
    grant_type: 'authorization_code',
    code_verifier: challenge.verifier,
    code,
    redirect_uri: AUTH0_REDIRECT_URI,
    scope: AUTH0_SCOPE,
  });
  challenge = undefined;
  void providerLogout.cancel();
  // From now on, a renewal for whoever was signed in before stores nothing.
  startNextSession();
  // Before anybody sees that they are signed in: they may reload or leave at once.
  await (tokens.refreshToken ? keepRefreshToken(tokens.refreshToken) : forgetRefreshToken());
  void endSession(hasClient());
  // The GraphQL client empties its cache in its next turn, and cuts off what is under way by then.
  await Promise.resolve();
  setTokens(tokens);
  tellOtherWindows('signed in');
  signedIn.emit();
  return tokens;
}

// Keeping the session

let sharedRefresh: Promise<TokenInfo | undefined> | undefined;

/** Renews the tokens now; one that is under way comes first, since it uses up the stored token. */
export function startRefreshPromise(): Promise<TokenInfo | undefined> {
  reactiveAuthState.set('refreshing');
  const refresh = (sharedRefresh ? sharedRefresh.then(refreshTokens) : refreshTokens()).finally(
    () => {
      if (sharedRefresh === refresh) sharedRefresh = undefined;
    },
  );
  sharedRefresh = refresh;
  return refresh;
}

/** The stored token serves once, and all windows of a browser share it. */
async function spendRefreshToken(sameSession: () => boolean): Promise<TokenInfo | undefined> {
  const refreshToken = await readRefreshToken();
  // By now it can be the next client's.
  if (!sameSession()) return undefined;
  const tokens = await renewTokens(refreshToken, retryTokenRefresh);
  if (tokens.refreshToken && sameSession()) {
    await keepRefreshToken(tokens.refreshToken);
    // Another window may have signed out in the middle of it.
    if (!sameSession() && !hasToken()) await forgetRefreshToken();
  }
  return tokens;
}

async function refreshTokens(): Promise<TokenInfo | undefined> {
  reactiveAuthState.set('refreshing');
  const sameSession = sessionGuard();
  try {
    const tokens = await oneWindowAtATime(() => spendRefreshToken(sameSession));
    if (!tokens || !sameSession()) return reactiveTokenInfo.get();
    const wasVisitor = isRefreshPending() || !hasToken();
    pendingRefresh.set(undefined);
    setTokens(tokens);
    breadcrumb('Refreshed auth token');
    tokenRefreshed.emit({ wasVisitor });
    return tokens;
  } catch (error) {
    if (!sameSession()) return reactiveTokenInfo.get();
    if (!isRefreshPending()) log(error, 'Failed to refresh token');
    if (!isTokenRefusal(error) && !(error instanceof NothingStored)) {
      // Everyone goes on to show the client, who may even bid: by then the renewal can succeed.
      refreshWhenBack();
      reactiveAuthState.set('unauthenticated');
      return undefined;
    }
    // Their session may have ended while the app was closed.
    const hadClient = hasClient() || isTokenRefusal(error);
    setTokens(undefined);
    if (!hadClient) return undefined;
    forgetRefreshToken().catch(() => {});
    void endSession(true);
    void signingOut.emit({});
    return undefined;
  }
}

/** A refresh failed for lack of a connection, a working server or store: the client is still signed in. */
const pendingRefresh = observable<'awaited' | 'put off' | undefined>(undefined);
let stopWatching: (() => void) | undefined;
let retryTimer: ReturnType<typeof setTimeout> | undefined;
let failures = 0;

function refreshWhenBack() {
  const retry = () => {
    if (isRefreshPending() && reactiveAuthState.get() === 'unauthenticated')
      void startRefreshPromise();
  };
  stopWatching ??= onResume(retry);
  // A provider that was out of order for a moment doesn't tell when it is back.
  failures = isRefreshPending() ? failures + 1 : 1;
  clearTimeout(retryTimer);
  retryTimer = setTimeout(retry, retryDelay(failures));
  pendingRefresh.set(failures === 1 ? 'awaited' : 'put off');
}

/** The client is signed in, and has no token to show for it at the moment. */
export const isRefreshPending = (): boolean => pendingRefresh.get() !== undefined;

/** Whether a client is signed in, as far as that can be told without a token. */
type ClientState = 'visitor' | 'unknown' | 'without token' | 'signed in';

function clientStateOf(
  tokens: TokenInfo | undefined,
  state: AuthState,
  owed: ReturnType<typeof pendingRefresh.get>,
): ClientState {
  if (tokens?.accessToken) return 'signed in';
  // Further tries that nobody has asked for don't show: pages would change with each of them.
  if (owed === 'put off') return 'without token';
  return owed || tokenInitIsInProgress(state) ? 'unknown' : 'visitor';
}

export const useClientState = (): ClientState =>
  clientStateOf(useTokenInfo(), useObservable(reactiveAuthState), useObservable(pendingRefresh));

/** The client has no token that is still good, and nobody waits for the next try to get one. */
export const useIsTokenMissing = (): boolean => useObservable(pendingRefresh) === 'put off';

/** For requests that can't wait for the next try of a renewal that has failed: it is tried now. */
export const renewQuietly = (): Promise<TokenInfo | undefined> =>
  isRefreshPending() && reactiveAuthState.get() === 'unauthenticated'
    ? startRefreshPromise()
    : getToken();

/** The same for clients who ask for another try: pages show that they wait for it. */
export function retryTokenRefresh(): Promise<TokenInfo | undefined> {
  if (isRefreshPending()) pendingRefresh.set('awaited');
  return renewQuietly();
}

const isExpired = ({ expirationDate }: TokenInfo) => Date.now() > expirationDate.getTime();

export async function getToken(): Promise<TokenInfo | undefined> {
  const tokens = reactiveTokenInfo.get();
  switch (reactiveAuthState.get()) {
    case 'unauthenticated':
      return undefined;
    case 'init':
      return startRefreshPromise();
    case 'refreshing':
      return sharedRefresh ?? startRefreshPromise();
    case 'authenticated':
      if (!tokens || !isExpired(tokens)) return tokens;
      breadcrumb('Auth token is expired');
      return startRefreshPromise();
  }
}

/** Another token for one that a server has refused before its time. */
export const replaceToken = (refused: string): Promise<TokenInfo | undefined> =>
  reactiveTokenInfo.get()?.accessToken === refused && reactiveAuthState.get() === 'authenticated'
    ? startRefreshPromise()
    : getToken();

// Signing out

/** Everyone drops what they keep of the client; resolves when the slowest has done so. */
function endSession(hadClient: boolean): Promise<void> {
  pendingRefresh.set(undefined);
  startNextSession();
  if (hadClient) clientLeft.emit();
  return signedOut.emit();
}

/** Signs out on this device whatever the network does; fails when the provider was not reached. */
export async function logout(): Promise<unknown> {
  // First of all, so that a reload or an end of the app finds nobody signed in.
  const forgotten = forgetRefreshToken();
  const tokens = reactiveTokenInfo.get();
  const accessToken = tokens && !isExpired(tokens) ? tokens.accessToken : undefined;
  tellOtherWindows('signed out');
  setTokens(undefined);
  const dropped = endSession(true);
  const [credentials, provider] = await Promise.allSettled([
    forgotten,
    providerLogout.pay(3000),
    signingOut.emit({ accessToken }),
    dropped,
  ]);
  if (credentials.status === 'rejected' || provider.status === 'rejected') {
    throw new Error('Invalid server log out');
  }
  breadcrumb('User logged out');
  return provider.value;
}

/** Another window of the browser has signed in or out: this one shows the same client, or none. */
onOtherWindow((change) => {
  const hadClient = hasClient();
  setTokens(undefined);
  void endSession(hadClient);
  if (change === 'signed in') void startRefreshPromise();
});

// Reading the session

export const hasToken = (): boolean => Boolean(reactiveTokenInfo.get()?.accessToken);

const hasClient = (): boolean => hasToken() || isRefreshPending();

/**
 * Nobody is sent to the sign-in page before it is certain that they are a visitor: a client whose
 * token is still awaited, or can't be had at the moment, is signed in.
 */
export const isLoggedIn = (): boolean =>
  clientStateOf(reactiveTokenInfo.get(), reactiveAuthState.get(), pendingRefresh.get()) !==
  'visitor';

export const useIsLoggedIn = (): boolean => useClientState() !== 'visitor';

/** Also starts the restoring of an earlier session when nobody has yet. */
export function useTokenInfo(): TokenInfo | undefined {
  const state = useObservable(reactiveAuthState);
  useEffect(() => {
    if (state === 'init') void getToken();
  }, [state]);
  return useObservable(reactiveTokenInfo);
}

export const useToken = (): string | undefined => useTokenInfo()?.accessToken;

/** The payload of a JWT as text, one character a byte, without a look at the signature. */
export function decodeTokenPayload(token: string | undefined): string | undefined {
  const payload = token?.split('.')[1];
  if (payload === undefined) return undefined;
  return atob(
    payload
      .replaceAll('-', '+')
      .replaceAll('_', '/')
      .padEnd(Math.ceil(payload.length / 4) * 4, '='),
  );
}

/** What the provider says of the client: `sub` is their id. */
export const claimsOf = (tokens: TokenInfo | undefined) =>
  JSON.parse(decodeTokenPayload(tokens?.idToken) ?? '{}');
