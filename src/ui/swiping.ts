import type { ViewStyle } from 'react-native';

/** For what a finger slides or holds: a browser would scroll by it, or step back. */
export const heldByFinger = { touchAction: 'none' } as ViewStyle;

/** What a finger may begin at the beginning of a row: to go on, or to scroll the page. */
export const onlyOn = 'pan-right pan-y pinch-zoom';

/**
 * For what scrolls sideways: a browser steps back when it is pulled beyond its beginning. Of anything
 * but the whole page, Chromium doesn't heed `overscroll-behavior-x` there.
 */
export const endsAtEdges = {
  overscrollBehaviorX: 'contain',
  touchAction: onlyOn,
} as unknown as ViewStyle;
