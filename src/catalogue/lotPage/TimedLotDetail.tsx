import { ScrollView, View } from 'react-native';
import * as TimedAuctionStore from '@/auction/timedAuctionStore';
import { horizontalMarginSize } from '@/utils';
import { LotDetail } from './LotDetail';
import type { LotBidding, LotDetailProps } from './LotPage';

/** The page of a lot that closes at its own time, online. */
export function TimedLotDetail(page: LotDetailProps) {
  const { auctionId, componentId } = page;
  const sale = TimedAuctionStore.useOpenSale(auctionId, componentId);
  const auction = TimedAuctionStore.useSale(auctionId, (state) => state.auction);
  return <LotDetail {...page} {...{ auction, sale }} Bidding={PlainPage} />;
}

export const PlainPage = ({ lotCell, lotInfo }: LotBidding) => (
  <ScrollView>
    <View style={{ marginHorizontal: horizontalMarginSize }}>
      {lotCell}
      {lotInfo}
    </View>
  </ScrollView>
);
