import { useWindowDimensions } from 'react-native';
import { HOME_ROUTES } from '@/analytics/enums';
import { getHeroImageHeight } from '@/core/imageUrls';

/** The pages of home, from left to right. */
export const homeTabs = [HOME_ROUTES.FOR_YOU, HOME_ROUTES.BROWSE] as const;

/** The header over the top of both pages, without the system's own bar. */
export const HEADER_HEIGHT = 69;

/** The picture at the top of Browse, over which the header is white. */
export function useHeroHeight(): number {
  const { width, height } = useWindowDimensions();
  return getHeroImageHeight(width, height);
}
