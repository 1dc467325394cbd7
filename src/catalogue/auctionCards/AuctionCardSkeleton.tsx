import type { StyleProp, ViewStyle } from 'react-native';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { cardAspectRatio, useCardWidth, type CardLayout } from './auctionCardSize';

type AuctionCardSkeletonProps = CardLayout & { style?: StyleProp<ViewStyle> };

export function AuctionCardSkeleton({ style, ...layout }: AuctionCardSkeletonProps) {
  const width = useCardWidth(layout);
  return <ShimmerBox style={[{ width, aspectRatio: cardAspectRatio, borderRadius: 18 }, style]} />;
}
