import { mergeDeep } from '@/core/records';
import { createListeners } from '@/platform/listeners';
import type { ComponentLayout, ScreenOptions } from '../options';

/**
 * What is shown under each component id: arguments and options live here and not in the
 * navigation state, so that functions may be passed and nothing reaches the address bar.
 */
export type ShownComponent = {
  name: string;
  passProps: Record<string, unknown>;
  options: ScreenOptions;
  /** When it was opened, by `performance.now`, which no change of the clock moves. */
  openedAt: number;
};

const components = new Map<string, ShownComponent>();
const changes = createListeners();
let count = 0;

/** Ids of screens begin with "Component": only these ever count as the visible screen. */
export const isScreenId = (id: string): boolean => id.startsWith('Component');

export function addComponent(
  { component: { name, id, passProps = {}, options = {} } }: ComponentLayout,
  prefix: 'Component' | 'Overlay' | 'TopBar' = 'Component',
): string {
  const componentId = id ?? `${prefix}${(count += 1)}`;
  components.set(componentId, { name, passProps, options, openedAt: performance.now() });
  return componentId;
}

export const idsOf = (fits: (component: ShownComponent) => boolean | undefined): string[] =>
  [...components].flatMap(([id, component]) => (fits(component) ? id : []));

export const getComponent = (id: string): ShownComponent | undefined => components.get(id);

function change(id: string, next: (known: ShownComponent) => Partial<ShownComponent>): void {
  const known = components.get(id);
  if (!known) return;
  components.set(id, { ...known, ...next(known) });
  changes.emit();
}

export const mergeOptions = (id: string, options: ScreenOptions): void =>
  change(id, (known) => ({ options: mergeDeep(known.options, options) }));

export const updateProps = (id: string, passProps: Record<string, unknown>): void =>
  change(id, (known) => ({ passProps: { ...known.passProps, ...passProps } }));

export function removeComponent(id: string): void {
  components.delete(id);
}

export const onComponentsChange = changes.add;
