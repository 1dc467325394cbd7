import * as errorReporting from '@/core/errors/errorReporting';
import { languageStorageKey } from '@/core/storageKeys';
import * as store from '@/platform/keyValueStore';
import { getContentTranslationLanguage, loadAndSetLanguage, setAndSaveLanguage } from './language';
import { AppLanguage, getLanguage, setLanguage } from './translations';

afterEach(async () => {
  jest.restoreAllMocks();
  await store.removeItem(languageStorageKey);
  await setLanguage(AppLanguage.En);
});

test('a choice is in force after the next start', async () => {
  expect(await loadAndSetLanguage()).toBeUndefined();
  await setAndSaveLanguage(AppLanguage.ZhCn);
  await setLanguage(AppLanguage.En);
  expect(await loadAndSetLanguage()).toBe('zh-Cn');
  expect(getContentTranslationLanguage()).toBe('chinese_simplified');

  await store.setItem(languageStorageKey, 'zh-Hans');
  await setLanguage(AppLanguage.En);
  expect(await loadAndSetLanguage()).toBeUndefined();
  expect(getLanguage()).toBe('en');
});

test('a store that fails is reported and changes nothing', async () => {
  const report = jest.spyOn(errorReporting, 'capturePromiseException').mockReturnValue();
  jest.spyOn(store, 'getItem').mockRejectedValue(new Error('broken'));
  jest.spyOn(store, 'setItem').mockRejectedValue(new Error('full'));
  expect(await loadAndSetLanguage()).toBeUndefined();
  await setAndSaveLanguage(AppLanguage.Fr);
  expect(getLanguage()).toBe('en');
  expect(report).toHaveBeenCalledTimes(2);
});

test('a store that never answers does not hold up the start', async () => {
  jest.useFakeTimers();
  jest.spyOn(store, 'getItem').mockReturnValue(new Promise(() => {}));
  const loading = loadAndSetLanguage();
  jest.runAllTimers();
  jest.useRealTimers();
  expect(await loading).toBeUndefined();
});
