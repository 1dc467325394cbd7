import { createElement, type ComponentType } from 'react';
import { BoomerangScreen } from '@/home/start/BoomerangScreen';
import { Splash } from '@/home/start/Splash';
import { registerComponent, type AnyComponent } from '@/navigation/engine/registry';
import type { ScreenProps } from '@/navigation/screenArguments';
import { getScreen, type ScreenName } from '@/navigation/screens';
import type { NavigationComponentName } from '@/navigation/topBar';
import { inBar, inScreen } from './ScreenWrapper';

/** Those that newcomers see while the others are fetched. */
const firstScreens = { Splash, BoomerangScreen };

type BarPart = NavigationComponentName | 'QuickSaveButton';

/** Each screen of the table needs a component, which takes the arguments that the screen declares. */
type Registry = {
  [Name in Exclude<ScreenName, keyof typeof firstScreens>]: ComponentType<ScreenProps<Name>>;
} & {
  [Name in BarPart]: AnyComponent;
};

/** Exports that have no row in the table don't fit: nothing could open them. */
type Unknown<Exports> = { [Name in Exclude<keyof Exports, keyof Registry>]: never };

function register(components: Record<string, AnyComponent>): void {
  for (const name of Object.keys(components)) {
    // Looked up when it is drawn: until then a phone doesn't run the code of a screen.
    const component = (props: object) => createElement(components[name]!, props);
    const screen = getScreen(name);
    registerComponent(name, screen ? inScreen(component, screen.name) : inBar(component));
  }
}

const registerAll = <Exports extends Registry>(exports: Exports & Unknown<Exports>): void =>
  register(exports);

export const registerFirstScreens = (): void => register(firstScreens);

let loading: Promise<void> | undefined;

/** Fetches all screens but the first two, once. A load that failed is tried again by the next call. */
export const loadScreens = (): Promise<void> =>
  (loading ??= import('./screenRegistry')
    .then((components) => registerAll(components))
    .catch((error: unknown) => {
      loading = undefined;
      throw error;
    }));
