import { useSyncExternalStore } from 'react';
import { mergeDeep } from '@/core/records';
import { observable, useObservable } from '@/core/stores/observable';
import type { ScreenOptions } from '../options';
import { getComponent, onComponentsChange, type ShownComponent } from './components';

/** What holds for every component that says nothing else. */
export const defaultOptions = observable<ScreenOptions>({});

export function useShownComponent(id: string | undefined): ShownComponent | undefined {
  const read = () => (id === undefined ? undefined : getComponent(id));
  return useSyncExternalStore(onComponentsChange, read, read);
}

/** The options of a component over the defaults. */
export function useScreenOptions(id: string | undefined): ScreenOptions {
  const defaults = useObservable(defaultOptions);
  const own = useShownComponent(id)?.options;
  return own ? mergeDeep(defaults, own) : defaults;
}
