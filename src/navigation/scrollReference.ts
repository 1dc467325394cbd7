import { useEffect, useRef, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

type Scrolled = { screenId: string; view: RefObject<ScrollView | null> };

const scrolled = new Set<Scrolled>();

/** For the scroll view of a screen, which the app can then scroll from outside. */
export function useScrollReference(screenId: string): RefObject<ScrollView | null> {
  const view = useRef<ScrollView>(null);
  useEffect(() => {
    const entry = { screenId, view };
    scrolled.add(entry);
    return () => void scrolled.delete(entry);
  }, [screenId]);
  return view;
}

export function scrollToTop(screenId: string): void {
  for (const entry of scrolled) {
    if (entry.screenId === screenId) entry.view.current?.scrollTo({ y: 0, animated: true });
  }
}
