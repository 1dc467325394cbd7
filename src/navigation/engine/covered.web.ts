import { useLayoutEffect, useRef, type RefObject } from 'react';
import type { View, ViewStyle } from 'react-native';
import { nameByHeading } from '@/ui/layers/nameByHeading';
import { focusWhole, noteFocus } from '@/ui/layers/returnFocus';

/**
 * The library takes a screen out of the page unless what covers it is see-through, and its lists would
 * come back empty or at their top. So all count as see-through, and what is covered is merely unseen.
 */
export const keepCovered = { presentation: 'transparentModal' } as const;
export const coveredStyle = { visibility: 'hidden' } as ViewStyle;

const isLost = (focused: Element | null) =>
  !focused?.checkVisibility({ visibilityProperty: true }) ||
  focused === document.body ||
  focused.closest('[inert]') !== null;

/**
 * A page that opens takes the focus from what it covers, so that it is read out; when it is seen
 * again, the keyboard goes on from where it was. So do the pages of a tab that another page has chosen;
 * one that was chosen at the foot keeps the focus.
 */
export function usePageFocus(
  view: RefObject<View | null>,
  isCovered: boolean,
  /** It has come with all of its surroundings, such as the tabs. */
  isFirst: boolean,
): void {
  const returnFocus = useRef<() => void>(undefined);
  useLayoutEffect(() => {
    const page = view.current as unknown as HTMLElement | null;
    if (!page) return undefined;
    if (isCovered) {
      returnFocus.current = page.contains(document.activeElement) ? noteFocus() : undefined;
      return undefined;
    }
    // A modal that has the focus as a whole tells of its first page alone, and only as that one opens.
    const isNamed = isFirst && !returnFocus.current;
    const isAstray = () => {
      const focused = document.activeElement;
      return isLost(focused) || (!isNamed && focused !== page && focused?.contains(page));
    };
    // What is covered has to know first where the focus was.
    const arrival = requestAnimationFrame(() => {
      if (!isAstray()) return;
      returnFocus.current?.();
      // The tabs stand before the page: what comes first is to be found from here.
      const surroundings = isFirst && page.closest('main');
      if (isAstray()) focusWhole(surroundings || page);
    });
    return () => cancelAnimationFrame(arrival);
  }, [view, isCovered, isFirst]);
}

/** What screen readers call the page. */
export function usePageName(view: RefObject<View | null>, name: string | undefined): void {
  useLayoutEffect(() => {
    const page = view.current as unknown as HTMLElement | null;
    if (!page) return undefined;
    page.setAttribute('role', 'group');
    return nameByHeading(page, name);
  }, [view, name]);
}
