import { AppLanguage } from '@/localisation/translations';
import * as labels from './labels';

// What every event carries for the whole run, once the stored language is known.
let common: { in_app?: true; language?: labels.Language } = {};

const analyticsLanguages: Record<AppLanguage, labels.Language> = {
  en: labels.language.English,
  fr: labels.language.French,
  is: labels.language.Icelandic,
  'zh-Hant': labels.language.TraditionalChinese,
  'zh-Cn': labels.language.SimplifiedChinese,
};

export const languageToAnalyticsLanguage = (code: AppLanguage): labels.Language =>
  analyticsLanguages[code];

export async function initSegment(language?: AppLanguage): Promise<void> {
  common = { in_app: true, language: language && languageToAnalyticsLanguage(language) };
}

export const commonProperties = () => common;
