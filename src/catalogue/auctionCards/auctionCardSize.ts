import { useWindowDimensions } from 'react-native';

const cardWidth = 343;
export const cardAspectRatio = cardWidth / 442;

export type CardLayout = {
  /** Number of cards side by side. */
  columns?: number;
  /** Gap between columns. */
  dividerSize?: number;
  /** Margin on each side of the list. */
  horizontalOffset?: number;
  /** Gives the card its usual width, whatever the window's. */
  shrinkToTablet?: boolean;
};

export function useCardWidth({
  columns = 1,
  dividerSize = 16,
  horizontalOffset = 16,
  shrinkToTablet,
}: CardLayout): number {
  const { width } = useWindowDimensions();
  if (shrinkToTablet) return cardWidth;
  return (width - 2 * horizontalOffset - (columns - 1) * dividerSize) / columns;
}
