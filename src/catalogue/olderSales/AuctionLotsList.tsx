import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import type { LegacySale } from '@/session/globalStore/legacyContent';
import type { SaleEntry } from '@/session/globalStore/reducers/legacyLots';
import { AppText } from '@/ui/AppText';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { QuorlensActivityIndicator } from '@/ui/loading/QuorlensActivityIndicator';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { AuctionDetailHeader } from './AuctionDetailHeader';
import { AuctionLotCell } from './AuctionLotCell';

type AuctionLotsListProps = {
  auction: LegacySale;
  auctionLots: SaleEntry;
  isFetching: boolean;
  /** Asks for the next page, if there is one. */
  fetchMore: () => void;
  /** Takes the position of the lot in the sale. */
  onPress: (index: number) => void;
  onInfoPress: () => void;
};

/** The lots of an older sale under its head. More of them come as the client reads on. */
export function AuctionLotsList({ auction, auctionLots, ...props }: AuctionLotsListProps) {
  const sides = useSideSpacing();
  const { lots, totalLots = 0, failed } = auctionLots;
  return (
    <View testID="timed-auction-test-id" style={styles.list}>
      <FlashList
        testID="time-auction-list-id"
        data={lots}
        keyExtractor={({ id = '', lotPath = '' }, index) => id + lotPath || String(index)}
        renderItem={({ item, index }) => (
          <AuctionLotCell lot={item} onPress={() => props.onPress(index)} />
        )}
        ItemSeparatorComponent={Separator}
        ListHeaderComponent={
          <>
            <AuctionDetailHeader auction={auction} hasLots onInfoPress={props.onInfoPress} />
            <AppText smallText style={[styles.count, sides.margin]}>
              <AppText smallText font="BentonSansBold">{` ${totalLots} `}</AppText>
              {totalLots === 1 ? StringConstants.lot() : StringConstants.lots()}
            </AppText>
          </>
        }
        ListFooterComponent={
          failed &&
          (props.isFetching ? (
            <QuorlensActivityIndicator />
          ) : (
            <FailedToLoad error={undefined} onRetry={props.fetchMore} />
          ))
        }
        contentContainerStyle={styles.content}
        onEndReached={props.fetchMore}
        onEndReachedThreshold={1}
      />
    </View>
  );
}

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: 24 },
  separator: { height: 16 },
  count: {
    paddingVertical: 16,
    borderTopWidth: 1,
    borderTopColor: color.pinkishGrayTwo,
  },
});
