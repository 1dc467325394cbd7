export { getStatusBarHeight as currentStatusBarHeight } from '@/core/devices';

/** The title part of the header over tabs, and how far it collapses. */
export const HEADER_HEIGHT = 76;
export const FULL_HEADER = 76;
/** Where the pull-to-refresh sign of Android stands below the header. */
export const ANDROID_LOADER_OFFSET = 92;
export const TOP_HEADER_HEIGHT = 56;
export const BOTTOM_HEADER_HEIGHT = 154;

export const sideMargin = 16;

export const getTabWidth = (windowWidth: number): number => (windowWidth - 2 * sideMargin) / 3;

/** The width of one image in a grid of so many columns. */
export const getImageWidth = (windowWidth: number, columns = 2): number =>
  (windowWidth - 32 - 16 * columns + 16) / columns;
