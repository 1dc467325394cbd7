import { createElement, use } from 'react';
import type { AnyComponent } from '@/navigation/engine/registry';

/**
 * A screen whose code is loaded when it is first drawn. A load that failed is tried again the next
 * time, which is why this isn't the toolkit's own `lazy`: that one remembers a failure for ever.
 */
export function later(load: () => Promise<AnyComponent>): AnyComponent {
  let loading: Promise<AnyComponent> | undefined;
  return function Later(props: Record<string, unknown>) {
    loading ??= load().catch((error: unknown) => {
      loading = undefined;
      throw error;
    });
    return createElement(use(loading), props);
  };
}
