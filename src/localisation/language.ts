import { languageStorageKey } from '@/core/storageKeys';
import { getItem, setItem } from '@/platform/keyValueStore';
import { AppLanguage, getLanguage, setLanguage } from './translations';

/** How long the first screen may wait for the client's language before it comes in English. */
const timeLimit = 3000;

/**
 * Restores the language that the client chose, and gives it; nothing without a choice. Wait for it
 * before the first screen is drawn: it always ends in time and never fails.
 */
export function loadAndSetLanguage(): Promise<AppLanguage | undefined> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(undefined), timeLimit);
    restoreLanguage()
      .catch(() => undefined)
      .then((language) => {
        clearTimeout(timer);
        resolve(language);
      });
  });
}

async function restoreLanguage(): Promise<AppLanguage | undefined> {
  const language = languageFromJs(await getItem(languageStorageKey));
  if (language) await setLanguage(language);
  return language;
}

const languageFromJs = (code: string | null) =>
  Object.values(AppLanguage).find((language) => language === code);

/** Keeps a choice for the next start and makes it current; a choice that can't be kept is dropped. */
export async function setAndSaveLanguage(language: AppLanguage): Promise<void> {
  await setItem(languageStorageKey, language);
  await setLanguage(language);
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
