import { createElement, type ComponentType, type ReactNode } from 'react';
import type { BarComponent } from '../options';

// Each component checks its own arguments, which the map of screen arguments types at the commands.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type AnyComponent = ComponentType<any>;

const components = new Map<string, AnyComponent>();

/** Only what is registered here can be shown, always under its name. */
export const registerComponent = (name: string, component: AnyComponent): void =>
  void components.set(name, component);

export const isRegistered = (name: string): boolean => components.has(name);

/** The component of that name with these properties; nothing for a name that is not registered. */
export function drawRegistered(name: string, props: Record<string, unknown>): ReactNode {
  const component = components.get(name);
  return component ? createElement(component, props) : null;
}

/** In a bar a component has an id of its own; the screen's id is in the context. */
export const drawInBar = ({ name, passProps }: BarComponent, componentId: string): ReactNode =>
  drawRegistered(name, { ...passProps, key: componentId, componentId });
