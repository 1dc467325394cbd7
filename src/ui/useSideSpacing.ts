import { useWindowDimensions } from 'react-native';
import { horizontalMarginSize, isTablet } from '@/core/devices';

/** As wide as the least tablet. */
const leastWidth = 600;

/** Whether a window has room for what is laid out for tablets: they can make it as narrow as a phone's. */
export const isWide = (width: number): boolean => isTablet && width >= leastWidth;

export const useIsWide = (): boolean => isWide(useWindowDimensions().width);

/** Whether a window lacks room even for what is laid out for phones: the least of them, or beside another app. */
export const isNarrow = (width: number): boolean => width < 360;

export const useIsNarrow = (): boolean => isNarrow(useWindowDimensions().width);

/** What is left free on both sides: as a style, and as a number for what has to reckon with it. */
export function useSideSpacing(onTablets = horizontalMarginSize, onPhones = 16) {
  const size = useIsWide() ? onTablets : onPhones;
  return { size, margin: { marginHorizontal: size }, padding: { paddingHorizontal: size } };
}
