import { Animated, StyleSheet, View } from 'react-native';
import { useFadeAnimation } from '../screenLifecycle';
import { SaleButtons } from './SaleButtons';
import { useShareLot } from './shareSale';
import { LotTitle, TimedLotTitle } from './TimedLotTitle';

type TimedNavigationHeaderProps = {
  title: string;
  lotId: string;
  auctionId: string;
  componentId: string;
  showActionButtons?: boolean;
  isTimedAuction?: boolean;
  useLightText?: boolean;
};

/** The bar of a lot's page. */
export function TimedNavigationHeader({
  lotId,
  showActionButtons = true,
  isTimedAuction = false,
  ...title
}: TimedNavigationHeaderProps) {
  const opacity = useFadeAnimation();
  const share = useShareLot(showActionButtons ? lotId : undefined);
  return (
    <Animated.View style={[styles.bar, { opacity }]}>
      <View style={styles.side} />
      <View style={styles.title}>
        {isTimedAuction ? <TimedLotTitle {...title} lotId={lotId} /> : <LotTitle {...title} />}
      </View>
      <View style={[styles.side, showActionButtons && styles.buttons]}>
        {showActionButtons ? (
          <SaleButtons
            itemId={lotId}
            saveableType="Lot"
            origin="lot page"
            onShare={() => void share()}
          />
        ) : null}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    inset: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
  },
  // Equally wide, so that the title stands in the middle of the bar. If it is too long for that, the
  // side over the bar's own button gives way first.
  side: { flexGrow: 1, flexShrink: 1e6, flexBasis: 78, minWidth: 30 },
  buttons: { flexShrink: 0, alignItems: 'flex-end' },
  title: { flexShrink: 1 },
});
