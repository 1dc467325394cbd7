import type { ScreenName } from './screenNames';

/**
 * What each screen is opened with. A feature adds its screens beside their code:
 *
 *   declare module '@/navigation/screenArguments' {
 *     interface ScreenArguments { Currency: { source: string } }
 *   }
 */
// eslint-disable-next-line no-restricted-syntax, @typescript-eslint/no-empty-object-type
export interface ScreenArguments {}

type Arguments = Record<string, unknown>;

/** The arguments of a screen; any record for one that declares none. */
export type ArgumentsOf<Name extends ScreenName> = Name extends keyof ScreenArguments
  ? ScreenArguments[Name]
  : Arguments;

/** What the component of a screen receives: its arguments, its own id and its registered name. */
export type ScreenProps<Name extends ScreenName> = ArgumentsOf<Name> & {
  componentId: string;
  componentName: Name;
};
