import { capturePromiseException, codeLocation, createTags } from '@/core/errors/errorReporting';
import { languageStorageKey } from '@/core/storageKeys';
import { getItem, setItem } from '@/platform/keyValueStore';
import { setPageLanguage } from '@/platform/pageLanguage';
import { AppLanguage, getLanguage, setLanguage } from './translations';

/** How long the first screen may wait for the client's language before it comes in English. */
const timeLimit = 3000;

const file = 'Translations-Calvoro';

/**
 * Restores the language that the client chose, and gives it; nothing without a choice. Wait for it
 * before the first screen is drawn: it always ends in time and never fails.
 */
export function loadAndSetLanguage(): Promise<AppLanguage | undefined> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(undefined), timeLimit);
    restoreLanguage().then((language) => {
      clearTimeout(timer);
      resolve(language);
    });
  });
}

async function restoreLanguage(): Promise<AppLanguage | undefined> {
  try {
    const code = await getItem(languageStorageKey);
    const language = Object.values(AppLanguage).find((known) => known === code);
    if (language) await speak(language);
    return language;
  } catch (error) {
    capturePromiseException(
      error,
      'Loading language from AsyncStorage - Error loading language from async storage',
      'error',
      createTags(undefined, 'startup'),
      codeLocation(file, 'loadAndSetLanguage'),
    );
    return undefined;
  }
}

async function speak(language: AppLanguage): Promise<void> {
  await setLanguage(language);
  setPageLanguage(mapLanguageLocale(language));
}

/** Keeps a choice for the next start, then makes it current. Never fails: see the report. */
export async function setAndSaveLanguage(language: AppLanguage): Promise<void> {
  try {
    await setItem(languageStorageKey, language);
    await speak(language);
  } catch (error) {
    capturePromiseException(
      error,
      'Setting language - Error setting language to async storage',
      'error',
      undefined,
      codeLocation(file, 'setAndSaveLanguage'),
    );
  }
}

/** Makes the current language the client's choice, where none is kept yet. */
export async function keepLanguage(): Promise<void> {
  // What can't be read may well be a choice.
  const kept = await getItem(languageStorageKey).catch(() => 'unknown');
  if (kept === null) await setAndSaveLanguage(getLanguage());
}

/** The language in which the house is asked for the contents of its sales. */
export const getContentTranslationLanguage = () => contentLanguages[getLanguage()];

const contentLanguages = {
  en: 'english',
  is: 'english',
  fr: 'french',
  'zh-Hant': 'chinese_traditional',
  'zh-Cn': 'chinese_simplified',
} as const satisfies Record<AppLanguage, string>;

/** A language's locale as the house's web pages and its login page know it. */
export const mapLanguageLocale = (language: AppLanguage): string =>
  language === AppLanguage.ZhCn ? 'zh-Hans' : language;
