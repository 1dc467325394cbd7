import { captureException } from '@/core/errors/errorReporting';
import { failure, success } from '@/core/result';
import * as AppEnvironment from '@/core/settings/environment';
import { runOperation } from '@/session/graphqlClient';
import { getAlgoliaClient, isSearchKeyValid, SearchKeyError } from './algolia';

jest.mock('@/session/graphqlClient', () => ({ runOperation: jest.fn() }));
jest.mock('@/core/errors/errorReporting');

const giveKey = jest.mocked(runOperation);
const now = Date.parse('2024-06-03T12:00:00Z');
const keyFor = (seconds: number) => ({
  key: `for ${seconds}`,
  timeToLive: new Date(now + seconds * 1000).toISOString(),
});

test.each([
  [7201, true],
  [7200, false],
  [NaN, false],
])('a key that holds for %s more seconds will do: %s', (seconds, expected) => {
  const key = Number.isNaN(seconds) ? { key: '', timeToLive: 'soon' } : keyFor(seconds);
  expect(isSearchKeyValid(key, now)).toBe(expected);
});

test('one key serves every search until it runs out, is refused or belongs to another back end', async () => {
  jest.useFakeTimers({ now });
  giveKey.mockResolvedValue(failure(new Error('offline')));
  await expect(getAlgoliaClient()).rejects.toThrow(SearchKeyError);
  await expect(getAlgoliaClient()).rejects.toThrow(SearchKeyError);
  expect(captureException).toHaveBeenCalledTimes(1);

  giveKey.mockImplementation(async () => success({ algoliaSearchKey: keyFor(86_400) }));
  const client = await getAlgoliaClient();
  expect(await getAlgoliaClient()).toBe(client);
  expect(giveKey).toHaveBeenCalledTimes(3);
  const [one, other] = await Promise.all([getAlgoliaClient(true), getAlgoliaClient(true)]);
  expect(one).toBe(other);
  jest.spyOn(AppEnvironment, 'getEnvironment').mockReturnValue('develop');
  await getAlgoliaClient();
  await getAlgoliaClient();
  expect(giveKey).toHaveBeenCalledTimes(5);
  jest.setSystemTime(now + 23 * 3_600_000);
  await getAlgoliaClient();
  expect(giveKey).toHaveBeenCalledTimes(6);

  // One that is never answered holds up nobody who asks later.
  giveKey.mockReturnValueOnce(new Promise(() => {}));
  void getAlgoliaClient(true);
  jest.advanceTimersByTime(2000);
  await getAlgoliaClient(true);
  jest.useRealTimers();
});
