import { lobbyScreenSeen } from '@/core/storageKeys';
import { getItem } from '@/platform/keyValueStore';
import { keepRefreshToken, readRefreshToken } from '@/session/refreshTokenStore';
import { forgetFormerClient } from './formerClient';

let mockLogin: object | undefined;
jest.mock('@/platform/secureStore', () => ({
  readCredentials: async () => mockLogin,
  writeCredentials: async (username: string, password: string) => {
    mockLogin = { username, password };
  },
  resetCredentials: async () => {
    mockLogin = undefined;
  },
}));
jest.mock('@/platform/keyValueStore', () => ({ getItem: jest.fn() }));

// The keychain outlives the app. RNCAsyncStorage.mm answers null only where nothing was ever written,
// and fails while the phone is locked.
it.each<[string, boolean, (key: string) => Promise<string | null>]>([
  ['on a fresh install', true, async () => null],
  ['after an update', false, async (key) => (key === lobbyScreenSeen ? 'true' : null)],
  ['where nothing can be read', false, () => Promise.reject(new Error('locked'))],
  ['where an answer is late', false, () => new Promise(() => undefined)],
])('%s, the former login is forgotten: %s', async (_, isForgotten, read) => {
  jest.useFakeTimers();
  await keepRefreshToken('a token');
  jest.mocked(getItem).mockImplementation(read);
  const forgotten = forgetFormerClient();
  await jest.advanceTimersByTimeAsync(5000);
  await forgotten;
  expect(mockLogin === undefined).toBe(isForgotten);
  expect(await readRefreshToken().catch(() => 'none')).toBe(isForgotten ? 'none' : 'a token');
  jest.useRealTimers();
});
