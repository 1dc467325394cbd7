import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { languageStorageKey } from '@/core/storageKeys';
import { AppLanguage, setLanguage } from '@/localisation/translations';
import * as alert from '@/platform/alert';
import { getItem, removeItem, setItem } from '@/platform/keyValueStore';
import * as updates from '@/platform/updateService';
import { LanguageScreen } from './LanguageScreen';

const restart = jest.spyOn(updates, 'restartApp').mockResolvedValue();
const ask = jest.spyOn(alert, 'showAlert').mockReturnValue();
const answer = (text: string) =>
  ask.mock.lastCall?.[2]?.find((button) => button.text === text)?.onPress?.();

afterEach(async () => {
  jest.clearAllMocks();
  await removeItem(languageStorageKey);
  await setLanguage(AppLanguage.En);
});

test('a confirmed language is kept before the app starts anew', async () => {
  let keptAtRestart: string | null = null;
  restart.mockImplementation(async () => {
    keptAtRestart = await getItem(languageStorageKey);
  });
  render(<LanguageScreen />);
  await waitFor(async () => expect(await getItem(languageStorageKey)).toBe('en'));

  fireEvent.press(screen.getByTestId('Français-language'));
  expect(ask).toHaveBeenCalledWith('Change Language?', 'French', expect.anything());
  answer('Cancel');
  expect(screen.getByTestId('English-language')).toBeChecked();

  await act(async () => answer('Change'));
  await waitFor(() => expect(keptAtRestart).toBe('fr'));
  expect(screen.getByTestId('Français-language')).toBeChecked();
});

test('a choice that the start could not read gives way to a new one only', async () => {
  await setItem(languageStorageKey, 'zh-Cn');
  render(<LanguageScreen />);
  await new Promise((resolve) => setTimeout(resolve));
  expect(await getItem(languageStorageKey)).toBe('zh-Cn');

  fireEvent.press(screen.getByTestId('English-language'));
  await act(async () => answer('Change'));
  expect(await getItem(languageStorageKey)).toBe('en');
});
