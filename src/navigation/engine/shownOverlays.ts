import { observable } from '@/core/stores/observable';
import type { ComponentLayout } from '../options';
import { addComponent, removeComponent } from './components';

/** What lies over every screen, the lowest first. */
export const overlays = observable<string[]>([]);

export function showOverlay(layout: ComponentLayout): void {
  const id = addComponent(layout, 'Overlay');
  overlays.set([...overlays.get().filter((known) => known !== id), id]);
}

export function dismissOverlay(componentId: string): void {
  if (!overlays.get().includes(componentId)) return;
  overlays.set(overlays.get().filter((known) => known !== componentId));
  removeComponent(componentId);
}
