import { useEffect, type ReactElement, type Ref } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View, type FlatList } from 'react-native';
import type { AuctionScreenSource } from '@/analytics/enums';
import { ASSET_TYPE, getImageUrl, IMAGE_SIZE, IMAGE_TYPE } from '@/core/imageUrls';
import { QuickSaveContainer } from '@/following/QuickSaveButton';
import { navigateToAuction } from '@/navigation/auctionNavigation';
import { firstRows } from '@/ui/firstRows';
import { useNativeDriver } from '@/ui/layers/motion';
import { FULL_HEADER } from '@/ui/tabs/measures';
import { useInset } from '@/ui/tabs/useInset';
import { isAndroid, isIOS } from '@/utils';
import { AuctionCardSkeleton } from '../auctionCards/AuctionCardSkeleton';
import {
  getAuctionDisplayDateAlgolia,
  getAuctionStatusLine,
  getNumColumns,
  type AuctionHit,
} from '../auctionCards/auctionDates';
import { AuctionsCard } from '../auctionCards/AuctionsCard';

type AuctionCardListProps = {
  auctions: AuctionHit[];
  source: AuctionScreenSource;
  /** Follows the scroll offset. */
  scrollAnim: Animated.Value;
  /** Lays placeholders over the cards. */
  loading: boolean;
  onEndReached: () => void;
  /** Stands in for the cards when there are none. */
  empty: ReactElement;
  footer?: ReactElement;
  ref: Ref<FlatList<AuctionHit>>;
};

/** The cards of a tab, and whatever stands in their place: the header slides over all of it. */
export function AuctionCardList({ ref, ...props }: AuctionCardListProps) {
  const { source, scrollAnim, loading } = props;
  const columns = getNumColumns(useWindowDimensions());
  const inset = useInset(FULL_HEADER);
  // A new list begins at its top without a word.
  useEffect(() => scrollAnim.setValue(-FULL_HEADER), [scrollAnim]);
  return (
    <Animated.FlatList
      ref={ref}
      testID="auctions"
      data={props.auctions}
      numColumns={columns}
      keyExtractor={({ objectID }) => objectID}
      renderItem={({ item }) => (
        <View style={styles.cell}>
          <View style={loading && styles.covered}>
            <AuctionCell auction={item} columns={columns} source={source} />
          </View>
          {loading && <AuctionCardSkeleton columns={columns} style={styles.cover} />}
        </View>
      )}
      ListEmptyComponent={props.empty}
      ListFooterComponent={props.footer}
      columnWrapperStyle={columns > 1 ? styles.row : undefined}
      initialNumToRender={firstRows}
      onEndReached={props.onEndReached}
      showsVerticalScrollIndicator={false}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollAnim } } }], {
        useNativeDriver,
      })}
      scrollEventThrottle={16}
      {...(isIOS && inset)}
      contentContainerStyle={belowHeader}
    />
  );
}

function AuctionCell({
  auction,
  columns,
  source,
}: {
  auction: AuctionHit;
  columns: number;
  source: AuctionScreenSource;
}) {
  const { objectID: id, auctionType, state, auctionDates, displayLocation } = auction;
  const image = (type: typeof IMAGE_TYPE.FEATURED | typeof IMAGE_TYPE.PRIMARY) =>
    getImageUrl(ASSET_TYPE.AUCTION, id, IMAGE_SIZE.MEDIUM, type);
  return (
    <QuickSaveContainer itemId={id} title={auction.name} saveableType="Auction" origin="calendar">
      <AuctionsCard
        columns={columns}
        auctionId={id}
        image={image(IMAGE_TYPE.FEATURED)}
        alternativeImage={image(IMAGE_TYPE.PRIMARY)}
        auctionType={auctionType}
        auctionState={state}
        name={auction.name}
        statusLine={getAuctionStatusLine(auctionType, state)}
        date={getAuctionDisplayDateAlgolia(auction)}
        startsToClose={auctionDates?.endDate && auctionDates.endDate * 1000}
        timezone={displayLocation?.timezone}
        location={displayLocation?.name}
        onPress={() => void navigateToAuction({ auction: { auctionId: id, auctionType }, source })}
      />
    </QuickSaveContainer>
  );
}

const styles = StyleSheet.create({
  cell: { marginBottom: 16 },
  row: { gap: 16 },
  covered: { opacity: 0 },
  cover: { position: 'absolute', zIndex: 11 },
});

/** Room for the header, the tabs and the filter bar, which lie over the list. */
const belowHeader = {
  paddingHorizontal: 16,
  paddingTop: isIOS ? 62 : 147,
  paddingBottom: isAndroid ? 210 : 60,
};
