import { createElement } from 'react';
import { Splash } from '@/home/start/Splash';
import { registerComponent, type AnyComponent } from '@/navigation/engine/registry';
import { screenNameFromText, type ScreenName } from '@/navigation/screenNames';
import type { NavigationComponentName } from '@/navigation/topBar';
import { inBar, inScreen } from './ScreenWrapper';

type RegisteredName = ScreenName | NavigationComponentName | 'QuickSaveButton';

export const registerSplash = (): void => registerComponent('Splash', inScreen(Splash, 'Splash'));

/** Exports under names that nothing opens don't fit. */
type Registrable<Exports> = Record<Exclude<keyof Exports, RegisteredName>, never>;

function registerAll<Exports extends Record<string, AnyComponent>>(
  components: Exports & Registrable<Exports>,
): void {
  for (const name of Object.keys(components)) {
    // Looked up when it is drawn: until then a phone doesn't run the code of a screen.
    const component = (props: object) => createElement(components[name]!, props);
    const screen = screenNameFromText(name);
    registerComponent(name, screen ? inScreen(component, screen) : inBar(component));
  }
}

let loading: Promise<void> | undefined;

/** Fetches all screens but the splash, once. A load that failed is tried again by the next call. */
export const loadScreens = (): Promise<void> =>
  (loading ??= import('./screenRegistry').then(registerAll).catch((error: unknown) => {
    loading = undefined;
    throw error;
  }));
