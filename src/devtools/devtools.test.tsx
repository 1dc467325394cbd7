import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import * as AppEnvironment from '@/core/settings/environment';
import { configuration } from '@/core/settings/configuration';
import {
  languageStorageKey,
  lastCacheClearTimestampKey,
  searchHistoryStorageKey,
  STORE_ENVIRONMENT,
} from '@/core/storageKeys';
import * as alert from '@/platform/alert';
import { getItem, setItem } from '@/platform/keyValueStore';
import * as auth from '@/session/authService';
import * as UserStore from '@/session/user/userStore';
import { getAppVersion } from '@/utils';
import { ApiSwitch } from './ApiSwitch';
import { groupByVersion, isDisabled } from './branches/branchGroups';
import { factoryReset } from './factoryReset';

const logout = jest.spyOn(UserStore, 'logout').mockResolvedValue();
beforeEach(() => jest.clearAllMocks());

test('branches stand under their versions, the main one first, then the newest', () => {
  const branches = [
    { branch: 'old', version: '7.9.0', date: 9 },
    { branch: 'early', version: '7.10.0', date: 1 },
    { branch: 'late', version: '7.10.0', date: 2 },
    { branch: 'master', version: '7.10.0', date: 0 },
  ];
  const names = groupByVersion(branches).map(({ title, data }) => [
    title,
    ...data.map(({ branch }) => branch),
  ]);
  expect(names).toEqual([
    ['7.10.0', 'master', 'late', 'early'],
    ['7.9.0', 'old'],
  ]);

  const branch = { branch: 'new', version: getAppVersion, date: 0 };
  expect(isDisabled({ ...branch, ios: 'key' })).toBe(false);
  expect(isDisabled({ ...branch, android: 'key' })).toBe(true);
  expect(isDisabled({ ...branch, ios: 'key', version: '0.1' })).toBe(true);
});

test('a factory reset asks first, and forgets what a fresh installation would not know', async () => {
  const ask = jest.spyOn(alert, 'showAlert').mockReturnValue();
  const forgotten = [searchHistoryStorageKey, languageStorageKey, STORE_ENVIRONMENT];
  const keys = [...forgotten, lastCacheClearTimestampKey];
  for (const key of keys) await setItem(key, 'kept');

  factoryReset();
  const [cancel, ok] = ask.mock.lastCall![2]!;
  cancel!.onPress?.();
  expect(logout).not.toHaveBeenCalled();
  ok!.onPress?.();
  expect(logout).toHaveBeenCalled();
  await waitFor(async () =>
    expect(await Promise.all(keys.map(getItem))).toEqual([null, null, null, 'kept']),
  );
});

test('the environment that is left hears of the logout before the app turns to another', async () => {
  jest.spyOn(auth, 'isLoggedIn').mockReturnValue(true);
  let environmentAtLogout: string | undefined;
  logout.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 10));
    environmentAtLogout = AppEnvironment.getEnvironment();
  });
  render(<ApiSwitch />);
  fireEvent.press(screen.getByRole('radio', { name: 'Develop' }));
  await waitFor(() => expect(screen.getByRole('radio', { name: 'Develop' })).toBeChecked());
  expect(environmentAtLogout).toBe('staging');
  expect(AppEnvironment.getEnvironment()).toBe('develop');

  fireEvent(screen.getByRole('switch'), 'valueChange', true);
  expect(screen.getAllByText(/CLIENT_ID: \*+$/)).toHaveLength(3);
  expect(screen.queryByText(new RegExp(configuration.staging.clientId))).toBeNull();
});
