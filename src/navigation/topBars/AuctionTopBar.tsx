import { StyleSheet, View } from 'react-native';
import type { AuctionPageArguments } from '../auctionNavigation';
import { SaleButtons } from './SaleButtons';
import { useShareAuction } from './shareSale';

/** The bar of an auction's page; one that was opened by its sale number has nothing to save. */
export function AuctionTopBar({ auction }: AuctionPageArguments) {
  const share = useShareAuction(auction?.auctionId);
  if (!auction) return null;
  return (
    <View style={styles.bar}>
      <SaleButtons
        itemId={auction.auctionId}
        saveableType="Auction"
        origin="auction details"
        onShare={() => void share()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    height: '100%',
    paddingRight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
});
