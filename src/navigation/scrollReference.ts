import { useEffect, useRef, type RefObject } from 'react';
import type { FlatList, ScrollView } from 'react-native';

type Scrollable = Pick<ScrollView, 'scrollTo'> | Pick<FlatList, 'scrollToOffset'>;
type Scrolled = { screenId: string; view: RefObject<Scrollable | null> };

const scrolled = new Set<Scrolled>();

/** For the scroll view or the list of a screen, which the app can then scroll from outside. */
export function useScrollReference<View extends Scrollable = ScrollView>(
  screenId: string,
): RefObject<View | null> {
  const view = useRef<View>(null);
  useEffect(() => {
    const entry = { screenId, view };
    scrolled.add(entry);
    return () => void scrolled.delete(entry);
  }, [screenId]);
  return view;
}

export function scrollToTop(screenId: string): void {
  for (const entry of scrolled) {
    const view = entry.screenId === screenId ? entry.view.current : null;
    if (!view) continue;
    if ('scrollToOffset' in view) view.scrollToOffset({ offset: 0, animated: true });
    else view.scrollTo({ y: 0, animated: true });
  }
}
