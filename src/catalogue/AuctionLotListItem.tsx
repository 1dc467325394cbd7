import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { useFadeAnimation } from '@/navigation/screenLifecycle';

type ShowPremiumLotAdvisory = (isShown: boolean) => void;

type AuctionLotListItemProps<Lot> = {
  item: Lot;
  index: number;
  renderItem: (
    item: Lot,
    index: number,
    showPremiumLotAdvisory: ShowPremiumLotAdvisory,
  ) => ReactNode;
  showPremiumLotAdvisory: ShowPremiumLotAdvisory;
};

/** A row of a lot list, which fades in. */
export function AuctionLotListItem<Lot>(props: AuctionLotListItemProps<Lot>) {
  const { item, index, renderItem, showPremiumLotAdvisory } = props;
  const opacity = useFadeAnimation();
  // The first lot comes after the search row.
  const marginTop = index === 1 ? 12 : 8;
  return (
    <Animated.View style={{ opacity, marginTop, marginBottom: 8 }}>
      {renderItem(item, index, showPremiumLotAdvisory)}
    </Animated.View>
  );
}
