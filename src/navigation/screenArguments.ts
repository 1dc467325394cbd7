import type { ScreenName } from './screens';

/**
 * What each screen is opened with. One that takes arguments declares them beside its component:
 *
 *   declare module '@/navigation/screenArguments' {
 *     interface ScreenArguments { Currency: { source: string } }
 *   }
 */
// eslint-disable-next-line no-restricted-syntax, @typescript-eslint/no-empty-object-type
export interface ScreenArguments {}

/** The arguments of a screen: none for one that declares none. */
export type ArgumentsOf<Name extends ScreenName> = Name extends keyof ScreenArguments
  ? ScreenArguments[Name]
  : Record<string, never>;

/** What the component of a screen receives: its arguments, its own id and its registered name. */
export type ScreenProps<Name extends ScreenName> = (Name extends keyof ScreenArguments
  ? ScreenArguments[Name]
  : unknown) & {
  componentId: string;
  componentName: Name;
};
