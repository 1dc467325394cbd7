import { useLayoutEffect, useRef, type RefObject } from 'react';
import type { View, ViewStyle } from 'react-native';

/**
 * The library takes a screen out of the page unless what covers it is see-through, and its lists would
 * come back empty or at their top. So all count as see-through, and what is covered is merely unseen.
 */
export const keepCovered = { presentation: 'transparentModal' } as const;
export const coveredStyle = { visibility: 'hidden' } as ViewStyle;

/** A screen that is covered loses the focus: when it is seen again, the keyboard goes on from there. */
export function useReturningFocus(view: RefObject<View | null>, isCovered: boolean): void {
  const last = useRef<Element>(null);
  useLayoutEffect(() => {
    const focused = document.activeElement;
    const screen = view.current as unknown as HTMLElement | null;
    if (isCovered) {
      last.current = screen?.contains(focused) ? focused : null;
    } else if (focused === document.body && last.current instanceof HTMLElement) {
      last.current.focus({ preventScroll: true });
    }
  }, [view, isCovered]);
}
