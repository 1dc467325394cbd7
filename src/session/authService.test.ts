import type * as AuthService from './authService';
import type * as Events from './events';
import type * as ProviderSession from './providerSession';

let mockStored: { username: string; password: string } | undefined;
let mockIsFull = false;
let mockIsLocked = false;
let mockIsSilent = false;
let mockWhileWriting = () => {};
jest.mock('@/platform/secureStore', () => ({
  readCredentials: async () => {
    if (mockIsLocked) throw new Error('Locked');
    if (mockIsSilent) await new Promise(() => {});
    return mockStored;
  },
  writeCredentials: async (username: string, password: string) => {
    if (mockIsFull) throw new Error('No room');
    mockWhileWriting();
    mockStored = { username, password };
  },
  resetCredentials: async () => {
    mockStored = undefined;
  },
}));

const mockKept = new Map<string, string>();
jest.mock('@/platform/keyValueStore', () => ({
  getItem: async (key: string) => mockKept.get(key) ?? null,
  setItem: async (key: string, text: string) => void mockKept.set(key, text),
  removeItem: async (key: string) => void mockKept.delete(key),
}));

let mockReturn = () => {};
jest.mock('@/core/onResume', () => ({
  onResume: (listener: () => void) => {
    mockReturn = listener;
  },
}));

let mockTellFromOtherWindow = (_change: string) => {};
jest.mock('@/platform/otherWindows', () => ({
  ...jest.requireActual<object>('@/platform/otherWindows'),
  onOtherWindow: (listener: typeof mockTellFromOtherWindow) => {
    mockTellFromOtherWindow = listener;
  },
}));

const mockReport = jest.fn();
jest.mock('@/core/errors/errorReporting', () => ({
  ...jest.requireActual<object>('@/core/errors/errorReporting'),
  logException: (...details: unknown[]) => mockReport(...details),
}));

let now = 0;
const lifetime = 60;

const reply = (body: object, status = 200) =>
  ({ ok: status === 200, status, json: async () => body }) as Response;

/** An identity provider whose refresh tokens serve once; a test may put trouble in its way. */
let valid = '';
let issued = 0;
let requests: string[] = [];
let trouble: (() => Promise<Response>) | undefined;

async function provider(address: string, init?: RequestInit): Promise<Response> {
  const body = JSON.parse(String(init?.body ?? '{}')) as Record<string, string>;
  requests.push(body.grant_type ?? new URL(address).pathname);
  if (trouble) return trouble();
  if (!body.grant_type) return reply({});
  if (body.refresh_token !== (valid || undefined) && !body.code) {
    return reply({ error: 'invalid_grant' }, 403);
  }
  issued += 1;
  valid = `refresh-${issued}`;
  return reply({
    access_token: `access-${issued}`,
    id_token: `id-${issued}`,
    token_type: 'Bearer',
    refresh_token: valid,
    expires_in: lifetime,
  });
}

let auth: typeof AuthService;
let events: typeof Events;
let providerSession: typeof ProviderSession;

/** The app begins anew; what is stored stays. */
function start() {
  jest.resetModules();
  auth = jest.requireActual<typeof AuthService>('./authService');
  events = jest.requireActual<typeof Events>('./events');
  providerSession = jest.requireActual<typeof ProviderSession>('./providerSession');
  global.fetch = provider as typeof fetch;
}

beforeEach(() => {
  // What one test leaves to be tried again later must not disturb the next.
  jest.useFakeTimers({ doNotFake: ['Date', 'nextTick', 'queueMicrotask', 'setImmediate'] });
  now = 1_800_000_000_000;
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  [mockStored, valid, issued, requests, trouble] = [undefined, '', 0, [], undefined];
  mockIsFull = false;
  mockIsLocked = false;
  mockIsSilent = false;
  mockWhileWriting = () => {};
  mockKept.clear();
  mockReport.mockClear();
  start();
});

const signIn = async () => {
  await auth.getLoginUrl();
  return auth.login('code');
};

const offline = () => Promise.reject(new TypeError('Failed to fetch'));

it('asks for one refresh, however many callers need the token', async () => {
  await signIn();
  start();
  const atStart = await Promise.all([auth.getToken(), auth.getToken(), auth.getToken()]);
  expect(atStart.map((tokens) => tokens?.accessToken)).toEqual(Array(3).fill('access-2'));

  now += lifetime * 1000;
  expect((await auth.getToken())?.accessToken).toBe('access-2');
  now += 1;
  const later = await Promise.all(Array.from({ length: 10 }, () => auth.getToken()));
  expect(new Set(later.map((tokens) => tokens?.accessToken))).toEqual(new Set(['access-3']));
  expect(requests).toEqual(['authorization_code', 'refresh_token', 'refresh_token']);
});

it('never uses up a refresh token twice', async () => {
  await signIn();
  const forced = await Promise.all([auth.startRefreshPromise(), auth.startRefreshPromise()]);
  expect(forced.map((tokens) => tokens?.accessToken)).toEqual(['access-2', 'access-3']);
  expect(mockStored?.password).toBe('refresh-3');
});

it('keeps a refresh token that a refresh does not replace, and takes no reply without a token', async () => {
  await signIn();
  trouble = async () => reply({ access_token: 'a', token_type: 'Bearer', expires_in: 1 });
  expect((await auth.startRefreshPromise())?.refreshToken).toBeUndefined();
  expect(mockStored?.password).toBe('refresh-1');
  trouble = async () => reply({ token_type: 'Bearer' });
  expect(await auth.startRefreshPromise()).toBeUndefined();
  expect(auth.reactiveAuthState.get()).toBe('unauthenticated');
});

it('keeps a session that cannot be stored until the app ends', async () => {
  await signIn();
  mockIsFull = true;
  for (const accessToken of ['access-2', 'access-3']) {
    expect(await auth.startRefreshPromise()).toMatchObject({ accessToken });
  }
});

it('has stored a sign-in by the time that the client sees it', async () => {
  const stored: unknown[] = [];
  auth.reactiveAuthState.subscribe(() => stored.push(mockStored?.password));
  await signIn();
  expect(stored).toEqual(['refresh-1']);
});

it('leaves nothing stored of the last client when the next one gets no refresh token', async () => {
  await signIn();
  trouble = async () => reply({ access_token: 'b', token_type: 'Bearer' });
  expect((await signIn()).accessToken).toBe('b');
  expect(mockStored).toBeUndefined();
  // Without a time of expiry the token has a short life.
  expect(auth.reactiveTokenInfo.get()?.expirationDate.getTime()).toBe(now + 300_000);
});

it('signs in again by itself when only the connection or the store was missing', async () => {
  await signIn();
  const dropped = jest.fn();
  events.signedOut.subscribe(dropped);
  trouble = offline;
  expect(await auth.startRefreshPromise()).toBeUndefined();
  expect(await auth.getToken()).toBeUndefined();
  trouble = undefined;
  mockReturn();
  expect((await auth.getToken())?.accessToken).toBe('access-2');

  mockIsLocked = true;
  expect(await auth.startRefreshPromise()).toBeUndefined();
  mockIsLocked = false;
  mockReturn();
  expect((await auth.getToken())?.accessToken).toBe('access-3');
  expect(dropped).not.toHaveBeenCalled();

  // A refused token is no reason to ask again.
  valid = 'another';
  await auth.startRefreshPromise();
  expect(mockReport.mock.lastCall[0].error.message).toBe('invalid_grant');
  expect(dropped).toHaveBeenCalledTimes(1);
  const asked = requests.length;
  mockReturn();
  expect(requests).toHaveLength(asked);
});

it('tries again by itself after a provider that was out of order for a moment', async () => {
  await signIn();
  const renewed = jest.fn();
  events.tokenRefreshed.subscribe(renewed);
  trouble = async () => reply({}, 500);
  expect(await auth.startRefreshPromise()).toBeUndefined();
  await jest.advanceTimersByTimeAsync(1000);
  expect([auth.isRefreshPending(), auth.isLoggedIn()]).toEqual([true, true]);
  trouble = undefined;
  await jest.advanceTimersByTimeAsync(6000);
  expect(auth.isRefreshPending()).toBe(false);
  expect(renewed).toHaveBeenLastCalledWith({ wasVisitor: true });
  await auth.startRefreshPromise();
  expect(renewed).toHaveBeenLastCalledWith({ wasVisitor: false });
  expect(mockReport).toHaveBeenCalledTimes(1);
});

it('tells who was asked for as a visitor that the client of another window is there', async () => {
  await signIn();
  const renewed = jest.fn();
  events.tokenRefreshed.subscribe(renewed);
  mockTellFromOtherWindow('signed in');
  expect((await auth.getToken())?.accessToken).toBe('access-2');
  expect(renewed).toHaveBeenCalledWith({ wasVisitor: true });
});

it('stores no token for a client who signs out in another window meanwhile', async () => {
  await signIn();
  mockWhileWriting = () => {
    mockStored = undefined;
    mockTellFromOtherWindow('signed out');
  };
  expect(await auth.startRefreshPromise()).toBeUndefined();
  expect(mockStored).toBeUndefined();
});

it.each([
  ['granted', () => reply({ access_token: 'last', refresh_token: 'last', expires_in: lifetime })],
  ['refused', () => reply({ error: 'invalid_grant' }, 403)],
])(
  'leaves the next client alone when the last one’s renewal is %s after they have signed in',
  async (_, lateReply) => {
    await signIn();
    let answer = (_: Response) => {};
    trouble = () => new Promise((resolve) => (answer = resolve));
    const late = auth.startRefreshPromise();
    await new Promise(setImmediate);
    const answerLate = answer;
    trouble = undefined;
    await signIn();
    answerLate(lateReply());
    expect((await late)?.accessToken).toBe('access-2');
    expect(auth.hasToken()).toBe(true);
    expect(mockStored?.password).toBe('refresh-2');
  },
);

it('tries a silent renewal again while the provider still takes the used token', async () => {
  await signIn();
  const start = now;
  const tries: number[] = [];
  trouble = () => {
    tries.push(now - start);
    return new Promise(() => {});
  };
  void auth.startRefreshPromise();
  for (; now - start < 30_000; now += 500) await jest.advanceTimersByTimeAsync(500);
  expect(tries.length).toBeGreaterThanOrEqual(3);
  trouble = undefined;
  // What can't wait has the renewal tried at once.
  while (auth.reactiveAuthState.get() === 'refreshing') await jest.advanceTimersByTimeAsync(500);
  expect(await auth.getToken()).toBeUndefined();
  expect((await auth.retryTokenRefresh())?.accessToken).toBe('access-2');
});

it('takes an answer that came too late for its own try', async () => {
  await signIn();
  trouble = async () => {
    await new Promise((resolve) => setTimeout(resolve, 12_000));
    return reply({ access_token: 'late', refresh_token: 'next', expires_in: lifetime });
  };
  void auth.startRefreshPromise();
  await jest.advanceTimersByTimeAsync(8000);
  expect(auth.isRefreshPending()).toBe(true);
  await jest.advanceTimersByTimeAsync(9000);
  expect((await auth.getToken())?.accessToken).toBe('late');
  expect(mockStored?.password).toBe('next');
});

it('takes a store that never answers for a visitor’s, until it does', async () => {
  await signIn();
  start();
  mockIsSilent = true;
  const asked = auth.getToken();
  await jest.advanceTimersByTimeAsync(3000);
  expect(await asked).toBeUndefined();
  mockIsSilent = false;
  mockReturn();
  expect((await auth.getToken())?.accessToken).toBe('access-2');
});

it('without a stored token gives nothing and asks nobody', async () => {
  expect(await auth.getToken()).toBeUndefined();
  expect(await auth.getToken()).toBeUndefined();
  expect(requests).toEqual([]);
  expect(mockReport).toHaveBeenCalledTimes(1);
});

it('takes a login code only for a login that was started here', async () => {
  await expect(auth.login('code')).rejects.toThrow('No login was started');
  const page = await auth.getLoginUrl();
  // A second page leaves the first one valid.
  expect(await auth.getLoginUrl()).toBe(page);
  const failed = jest.fn();
  events.loginFailed.subscribe(failed);
  trouble = async () => reply({ error: 'access_denied' }, 403);
  await expect(auth.login('code')).rejects.toEqual({ error: 'access_denied' });
  expect(failed).toHaveBeenCalledTimes(1);
  await expect(auth.login(undefined, 'server_error')).rejects.toThrow('server_error');
  const reported = mockReport.mock.calls.map(([{ error }]) => error.message);
  expect(reported).toEqual(['No login was started', 'access_denied', 'server_error']);
  trouble = undefined;
  expect((await auth.login('code')).accessToken).toBe('access-1');
});

it('signs out whatever the network does, and lets no late answer sign in again', async () => {
  await signIn();
  const atSigningOut = jest.fn(() => new Promise(() => {}));
  events.signingOut.subscribe(atSigningOut);
  const dropped = jest.fn();
  events.signedOut.subscribe(dropped);

  let answer = (_: Response) => {};
  trouble = () => new Promise((resolve) => (answer = resolve));
  const late = auth.startRefreshPromise();
  await new Promise(setImmediate);
  const answerLate = answer;
  trouble = offline;
  const logout = auth.logout();
  // What is still to be said in the client's name holds up nothing.
  await new Promise(setImmediate);
  expect(atSigningOut).toHaveBeenCalledWith({ accessToken: 'access-1' });
  expect(auth.isLoggedIn()).toBe(false);
  expect(mockStored).toBeUndefined();
  jest.advanceTimersByTime(3000);
  await expect(logout).rejects.toThrow('Invalid server log out');
  trouble = undefined;
  answerLate(await provider('/token', { body: JSON.stringify({ grant_type: 'x', code: 'x' }) }));

  expect(await late).toBeUndefined();
  expect(dropped).toHaveBeenCalledTimes(1);
  expect(auth.isLoggedIn()).toBe(false);
  expect(auth.reactiveAuthState.get()).toBe('unauthenticated');
  expect(mockStored).toBeUndefined();

  // The provider's own session ends as soon as it can be reached, even after a restart.
  start();
  requests = [];
  trouble = offline;
  providerSession.providerLogout.keepSettled();
  await new Promise(setImmediate);
  trouble = undefined;
  mockReturn();
  await auth.getLoginUrl();
  expect(requests).toEqual(['/identity/v2/logout', '/identity/v2/logout']);
  await auth.getLoginUrl();
  expect(requests).toHaveLength(2);
});

it('tells of every client who leaves, and of no visitor who signs in', async () => {
  const left = jest.fn();
  const leaving = jest.fn();
  const follow = () => {
    events.clientLeft.subscribe(left);
    events.signingOut.subscribe(leaving);
  };
  follow();
  await signIn();
  expect(left).toHaveBeenCalledTimes(0);
  await signIn();
  expect(left).toHaveBeenCalledTimes(1);
  await auth.logout();
  expect(left).toHaveBeenCalledTimes(2);

  // The house ends a session while the app is closed.
  await signIn();
  valid = 'another';
  for (let starts = 0; starts < 2; starts += 1) {
    start();
    follow();
    await auth.getToken();
    expect(left).toHaveBeenCalledTimes(3);
    expect(leaving).toHaveBeenCalledTimes(2);
  }

  // Or while the line is down, and the house never told who the client was.
  await signIn();
  start();
  follow();
  trouble = offline;
  await auth.getToken();
  mockTellFromOtherWindow('signed out');
  expect(left).toHaveBeenCalledTimes(4);
});

it('reads the payload of a token', () => {
  expect(auth.decodeTokenPayload('')).toBeUndefined();
  expect(auth.decodeTokenPayload('no dots')).toBeUndefined();
  const payload = Buffer.from('{"a":"?>~~"}').toString('base64url');
  expect(auth.decodeTokenPayload(`head.${payload}.signature`)).toBe('{"a":"?>~~"}');
});

it('builds the addresses of the provider’s pages', async () => {
  const url = new URL(await auth.getSignupUrl());
  expect([...url.searchParams.keys()]).toEqual([
    'audience',
    'client_id',
    'response_type',
    'redirect_uri',
    'scope',
    'code_challenge',
    'code_challenge_method',
    'ui_locales',
    'is_mobile',
    'login_hint',
  ]);
  expect(url.searchParams.get('ui_locales')).toBe('en');
  expect(atob(url.searchParams.get('login_hint')!)).toBe('{"tab":"signup"}');
});
