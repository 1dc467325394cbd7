import { useEffect, type RefObject } from 'react';

type Scrollable = { flashScrollIndicators: () => void };

/** A list or page that has just come into view shows how long it is. Browsers show that as they like. */
export function useFlash(view: RefObject<Scrollable | null>): void {
  useEffect(() => {
    const timer = setTimeout(() => view.current?.flashScrollIndicators(), 300);
    return () => clearTimeout(timer);
  }, [view]);
}
