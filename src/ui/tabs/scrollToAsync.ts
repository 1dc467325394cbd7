// No screen uses this. What lies side by side is scrolled by `ui/Pager.tsx`.

import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Scrolls sideways once the new content has been laid out. */
export function scrollToAsync(scrollView: RefObject<ScrollView | null>, x: number): void {
  setTimeout(() => scrollView.current?.scrollTo({ x }), 50);
}
