import { useLayoutEffect, type RefObject } from 'react';
import type { View } from 'react-native';

/** Keeps the keyboard out of a view: the browser would scroll it into sight. */
export function useInert(view: RefObject<View | null>, isInert: boolean): void {
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    element?.toggleAttribute('inert', isInert);
  }, [view, isInert]);
}
