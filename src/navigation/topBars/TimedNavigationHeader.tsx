import { Animated, StyleSheet, View } from 'react-native';
import { isAndroid } from '@/core/devices';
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
  const { share } = useShareLot({ lotId: showActionButtons ? lotId : undefined });
  return (
    <Animated.View style={[styles.bar, { opacity }]}>
      <View style={styles.title}>
        {isTimedAuction ? <TimedLotTitle {...title} lotId={lotId} /> : <LotTitle {...title} />}
      </View>
      {showActionButtons ? (
        <SaleButtons
          itemId={lotId}
          saveableType="Lot"
          origin="lot page"
          onShare={() => void share()}
        />
      ) : (
        <View style={styles.noButtons} />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    inset: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: isAndroid ? 16 : 52,
    paddingRight: 16,
  },
  title: { flex: 1, alignItems: 'center' },
  noButtons: { width: 80 },
});
