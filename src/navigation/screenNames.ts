import { screens, type ScreenName } from './screens';

/** Names without a screen: nothing can be opened under them. */
const without = ['NotAllowedToBid', 'OnlineBids'] as const;

type Name = ScreenName | (typeof without)[number];

const names: Name[] = [...(Object.keys(screens) as ScreenName[]), ...without];

export const screenNameFromText = (text: string): Name | undefined =>
  names.find((name) => name === text);

const shorterKeys = {
  AutoChargeWebView: 'AUTOCHARGE_WEB_VIEW',
  BoomerangScreen: 'BOOMERANG',
  DebugPushNotificationsScreen: 'DEBUG_PUSH_NOTIFICATIONS',
  TestReviewModalScreen: 'TEST_REVIEW_MODAL',
} as const;
type Shortened = keyof typeof shorterKeys;

type InCapitals<Text extends string> = Text extends `${infer First}${infer Rest}`
  ? `${First extends Lowercase<First> ? Uppercase<First> : `_${First}`}${InCapitals<Rest>}`
  : '';

const keyOf = (name: Name): string =>
  (shorterKeys as Partial<Record<Name, string>>)[name] ??
  name.replace(/\B[A-Z]/g, '_$&').toUpperCase();

/** The names as constants: `screenName.TIMED_LOT_DETAIL`. "QuickSave" has none. */
export const screenName = Object.fromEntries(
  names.flatMap((name) => (name === 'QuickSave' ? [] : [[keyOf(name), name]])),
) as {
  [
    Key in Exclude<Name, 'QuickSave'> as Key extends Shortened
      ? (typeof shorterKeys)[Key]
      : InCapitals<Uncapitalize<Key>>
  ]: Key;
};
