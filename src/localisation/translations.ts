import { english, type TextKey, type TextValues } from './tables/english';

export const AppLanguage = {
  En: 'en',
  Is: 'is',
  Fr: 'fr',
  ZhHant: 'zh-Hant',
  ZhCn: 'zh-Cn',
} as const;
export type AppLanguage = (typeof AppLanguage)[keyof typeof AppLanguage];

type Table = Readonly<Record<TextKey, string>>;

/** French puts a blank before some signs, which must not begin a line all the same. */
const keepSigns = (table: Partial<Table>): Partial<Table> =>
  Object.fromEntries(
    Object.entries(table).map(([key, text]) => [key, text.replace(/ (?=[?!:;»])/g, '\u00a0')]),
  );

/** Fetched when first wanted: a browser loads English and the chosen language only. */
const tableLoaders: Record<AppLanguage, () => Promise<Partial<Table>>> = {
  en: async () => english,
  is: async () => (await import('./tables/icelandic')).icelandic,
  fr: async () => keepSigns((await import('./tables/french')).french),
  'zh-Hant': async () => (await import('./tables/traditionalChinese')).traditionalChinese,
  'zh-Cn': async () => (await import('./tables/simplifiedChinese')).simplifiedChinese,
};

const tables: Partial<Record<AppLanguage, Table>> = {};

let currentLanguage: AppLanguage = AppLanguage.En;

export const getLanguage = () => currentLanguage;

/** Makes a language current as soon as its texts are there; until then the old one stays. */
export async function setLanguage(language: AppLanguage): Promise<void> {
  tables[language] ??= { ...english, ...(await tableLoaders[language]()) };
  currentLanguage = language;
}

/** The text of a key in the current language, in English where that language has none. */
export function getTranslation(key: TextKey, language = currentLanguage): string {
  const text = tables[language]?.[key] ?? english[key];
  if (text === undefined) throw new StringNotFound();
  return text;
}

export class StringNotFound extends Error {
  override name = 'Translations-Calvoro.StringNotFound';
}

/** Puts each value in place of the first occurrence of its placeholder, one pair after the other. */
export function replaceVariablesInString(
  text: string,
  variables: readonly (readonly [placeholder: string, value: string])[],
): string {
  return variables.reduce(
    // A function as replacement, since "$&" and its like in a plain text would be filled in.
    (filled, [placeholder, value]) => filled.replace(placeholder, () => value),
    text,
  );
}

/** The house's name in running text, the same in every language. */
export const quorlens = 'Quorlen’s';

/** Looks one text up, in the language of the moment, and fills its placeholders. */
type TextFunction<Key extends TextKey> = keyof TextValues<Key> extends never
  ? () => string
  : (values: TextValues<Key>) => string;

type TextGroup = TextKey extends `${infer Group}.${string}` ? Group : never;

type TextsOf<Group extends TextGroup> = {
  readonly [
    Key in TextKey as Key extends `${Group}.${infer Name}` ? Name : never
  ]: TextFunction<Key>;
};

type Values = Record<string, string | number>;

/**
 * A function for every text of a group, named after it: `textsOf('AuctionTimer').day_string({ day: 1 })`.
 * Screens call it when they draw; a text kept from an earlier call would keep its language.
 */
export function textsOf<Group extends TextGroup>(group: Group): TextsOf<Group> {
  const keys = (Object.keys(english) as TextKey[]).filter((key) => key.startsWith(`${group}.`));
  return Object.fromEntries(
    keys.map((key) => [key.slice(group.length + 1), (values?: Values) => filled(key, values)]),
  ) as TextsOf<Group>;
}

function filled(key: TextKey, values?: Values): string {
  const text = getTranslation(key);
  if (!text.includes('{')) return text;
  const placeholders = [...english[key].matchAll(/\{(\w+): \w+\}/g)];
  return replaceVariablesInString(
    text,
    placeholders.map(([placeholder, name = '']) => [
      placeholder,
      name === 'quorlens' ? quorlens : String(values?.[name]),
    ]),
  );
}
