import { Animated, StyleSheet, View } from 'react-native';
import type { Auction } from '@/api/auction';
import { useFadeAnimation } from '@/navigation/screenLifecycle';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { AuctionHeader } from '../saleInfo/AuctionHeader';

type AuctionLotListHeaderProps = {
  auction: Auction;
  onPressAuctionInfo: () => void;
  setHeaderHeight: (height: number) => void;
};

/** The head of a sale over its lots. */
export function AuctionLotListHeader(props: AuctionLotListHeaderProps) {
  const sides = useSideSpacing();
  const { auction, onPressAuctionInfo, setHeaderHeight } = props;
  return (
    <Animated.View
      style={{ opacity: useFadeAnimation() }}
      onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
    >
      <AuctionHeader
        auction={auction}
        hasLots={auction.totalUnwithdrawnLots > 0}
        onInfoPress={onPressAuctionInfo}
      />
      <View style={[styles.separator, sides.margin]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  separator: {
    height: 2,
    borderBottomWidth: 1,
    borderBottomColor: color.placeholderGray,
  },
});
