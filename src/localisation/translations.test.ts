import { english, type TextKey } from './tables/english';
import {
  AppLanguage,
  getTranslation,
  replaceVariablesInString,
  setLanguage,
  StringNotFound,
  textsOf,
} from './translations';

afterEach(() => setLanguage(AppLanguage.En));

const placeholders = (text: string) => [...text.matchAll(/\{.*?\}/g)].map(String).sort();

test.each(Object.values(AppLanguage))('%s has every text, with its placeholders', async (code) => {
  await setLanguage(code);
  const keys = Object.keys(english) as TextKey[];
  const differing = keys.filter(
    (key) => String(placeholders(getTranslation(key))) !== String(placeholders(english[key])),
  );
  // The French sentence does without the auction's title.
  expect(differing).toEqual(code === 'fr' ? ['StringConstants.thankYouForYourInterest'] : []);
});

test('texts follow the language of the moment', async () => {
  const { cancel, surveyTitle, yourBidWithCurrency, notificationBulletThreeAfter } =
    textsOf('StringConstants');
  expect(cancel()).toBe('Cancel');
  await setLanguage(AppLanguage.Fr);
  expect(cancel()).toBe('Annuler');
  expect(surveyTitle()).toBe('Que pensez-vous de nos services\u00a0?');
  expect(getTranslation('StringConstants.cancel', AppLanguage.En)).toBe('Cancel');
  await setLanguage(AppLanguage.ZhHant);
  expect(yourBidWithCurrency({ bid: '1,000', currency: 'HKD' })).toBe('您的出價：1,000HKD');
  expect(notificationBulletThreeAfter()).toBe(' ');
});

test('a text that exists in no language is an error', () => {
  expect(() => getTranslation('StringConstants.nothing' as TextKey)).toThrow(StringNotFound);
});

test('placeholders are filled once each, in any order, with the value as it is', () => {
  const fill = (text: string) =>
    replaceVariablesInString(text, [
      ['{bid: string}', '$& 100'],
      ['{currency: string}', 'USD'],
    ]);
  expect(fill('{currency: string} {bid: string} {bid: string}')).toBe('USD $& 100 {bid: string}');
  expect(fill('{bid: int}')).toBe('{bid: int}');
});
