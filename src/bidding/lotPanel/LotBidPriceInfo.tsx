import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { Auction } from '@/api/auction';
import { EstimateRange } from '@/lots/EstimateRange';
import { LotSymbols } from '@/lots/LotSymbols';
import { LotTags } from '@/lots/LotTags';
import { useIsLoggedIn } from '@/session/auth';
import { color } from '@/ui/theme';
import { isAcceptingBids, isLotClosed, shouldHideBidState } from '@/utils';
import type { BidStateProps } from './BidState';
import { LotBidStatePoller } from './LotBidStatePoller';
import { LotClosingInfo } from './LotClosingInfo';
import { entranceOf, type PageAnimation } from './pageAnimation';
import { PremiumLotInfoView } from './PremiumLotInfoView';

type LotBidPriceInfoProps = Pick<BidStateProps, 'lot'> & {
  sale: BidStateProps['sale'] & Pick<Auction, 'showSalesResult'>;
  pageAnimation?: PageAnimation;
  onPremiumInfoViewPress: () => void;
};

/** What a lot's page tells of its price: tags, estimate, and the bidding as it goes on. */
export function LotBidPriceInfo(props: LotBidPriceInfoProps) {
  const { sale, lot } = props;
  const isLoggedIn = useIsLoggedIn();
  const showSalesResult = sale.showSalesResult && (sale.state !== 'Closed' || isLoggedIn);
  const acceptsBids = isAcceptingBids(sale.state, lot.state);
  const isHidden = shouldHideBidState({ ...sale, showSalesResult }, lot, lot.bidPlaced);
  const isSoldForNothing = lot.sold && lot.premiums.finalPrice === 0;
  return (
    <Animated.View style={[{ marginTop: 8 }, entranceOf(props.pageAnimation)]}>
      {!lot.withdrawn && (
        <>
          <LotFacts {...props} />
          {isHidden && <View style={{ height: 16 }} />}
          {lot.premium && acceptsBids && (
            <>
              <PremiumLotInfoView
                onPress={props.onPremiumInfoViewPress}
                isAllowedToBidOnPremiumLot={lot.userIsPremiumLotWhitelisted}
              />
              <View style={styles.premiumRule} />
            </>
          )}
          {!isHidden && !isSoldForNothing && <Price {...props} />}
        </>
      )}
      {isHidden || lot.withdrawn ? <View style={styles.rule} /> : <View style={{ height: 16 }} />}
    </Animated.View>
  );
}

const LotFacts = ({ sale, lot }: LotBidPriceInfoProps) => (
  <>
    <LotTags lot={lot} />
    <EstimateRange
      estimates={lot.estimates}
      currency={sale.currency}
      currencyRates={isLotClosed(lot.state) ? undefined : sale.currencyRates}
      showEstimatePrefix
    >
      {lot.lotSymbols.length > 0 && <LotSymbols lotSymbols={lot.lotSymbols} />}
    </EstimateRange>
  </>
);

const Price = ({ sale, lot }: LotBidPriceInfoProps) => (
  <>
    <View style={styles.rule} />
    <View style={{ marginVertical: 8 }}>
      <LotBidStatePoller sale={sale} lot={lot} isOnDetailPage />
    </View>
    {sale.auctionType === 'Timed' && !isLotClosed(lot.state) && (
      <LotClosingInfo date={lot.closingTime} isExtended={lot.state === 'Extended'} />
    )}
    <View style={styles.rule} />
  </>
);

const styles = StyleSheet.create({
  rule: { height: 1, marginTop: 16, marginBottom: 8, backgroundColor: color.black50 },
  premiumRule: { height: 2, backgroundColor: color.lighterTan },
});
