import { useEffect, type ReactNode } from 'react';
import { guardWindow } from './guardWindow';

/** The same in browsers, where sheets and alerts lie beside the app: the whole window is heard. */
export function PressGuard({ children }: { children: ReactNode }) {
  useEffect(() => {
    const guard = new AbortController();
    guardWindow(window, guard.signal);
    return () => guard.abort();
  }, []);
  return children;
}

/** Whoever listens in a browser doesn't hear of such a press. */
export const wasKeptBack = (): boolean => false;
