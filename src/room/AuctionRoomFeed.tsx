import { useEffect, useLayoutEffect, useRef } from 'react';
import { Animated, Easing, FlatList, StyleSheet, View } from 'react-native';
import type { LiveAuctionFeedEvent } from '@/api/liveEvents';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { horizontalMarginSize, isAndroid } from '@/core/devices';
import { useAnimatedNumber, useNativeDriver } from '@/ui/layers/motion';
import { color } from '@/ui/theme';
import { FeedEntry } from './FeedEntry';
import { feedKeyExtractor, getShownFeed } from './feedItem';

type AuctionRoomFeedProps = {
  auctionId: string;
  lotNr: number | undefined;
  lotState: string;
  currency: string;
  paddleId: number | undefined;
  feed: LiveAuctionFeedEvent[];
  isScrollEnabled: boolean;
  /** Room for what lies over the foot of the list. */
  paddingBottom: number;
};

/** About as high as the row that pushes in. */
const heightOfMessage = 33;
const heightOfBid = 56;
const heights: Partial<Record<LiveAuctionFeedEvent['__typename'], number>> = {
  UpdatedLotSaleroomNotice: heightOfMessage,
  FairWarningLot: heightOfMessage,
  AdjustBidAsk: heightOfMessage,
  AdminUndoBid: heightOfMessage,
  ConfirmLotSaleResult: heightOfMessage,
  OpenedLot: heightOfMessage,
  StartingBidUpdated: heightOfMessage,
  ReOpenableLot: heightOfMessage,
  CommentOnLot: heightOfMessage,
  ClosedLot: heightOfMessage,
  ReactiveBid: heightOfBid,
  AdminBid: heightOfBid,
  BidOnLot: heightOfBid,
  ConsignorBid: heightOfBid,
  AbsenteeBidAmountReached: 97,
};

/** Lowers the whole list into its place each time that an event has come. */
function usePush(count: number, newest: LiveAuctionFeedEvent | undefined) {
  const progress = useAnimatedNumber(1);
  // Before the frame is drawn, or the new row would be seen at its place first.
  useLayoutEffect(() => {
    progress.setValue(0);
    const easing = Easing.out(Easing.ease);
    Animated.timing(progress, { toValue: 1, duration: 250, easing, useNativeDriver }).start();
  }, [count, progress]);
  const offset = (newest && heights[newest.__typename]) ?? 0;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-offset, 0] });
  return { transform: [{ translateY }] };
}

/** What happens to the lot in the sale room, the latest first. */
export function AuctionRoomFeed(props: AuctionRoomFeedProps) {
  const { auctionId, lotNr, paddleId, currency } = props;
  const shown = getShownFeed(props.feed, props.lotState);
  const pushing = usePush(shown.length, shown[0]);
  const list = useRef<FlatList>(null);
  const { isScrollEnabled } = props;
  // A list that cannot be scrolled shows what has come last.
  useEffect(() => {
    if (!isScrollEnabled) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [isScrollEnabled]);
  return (
    <Animated.View style={[styles.list, pushing]}>
      <FlatList
        ref={list}
        data={shown}
        keyExtractor={feedKeyExtractor}
        renderItem={({ item }) => (
          <FeedEntry
            event={item}
            previous={
              'seqNr' in item
                ? LiveAuctionStore.getPreviousFeedItemBySeqNr(item.seqNr, auctionId)
                : undefined
            }
            lotNr={lotNr}
            paddleId={paddleId}
            currency={currency}
          />
        )}
        ItemSeparatorComponent={Gap}
        contentContainerStyle={[styles.content, { paddingBottom: 16 + props.paddingBottom }]}
        showsVerticalScrollIndicator={false}
        scrollEnabled={isScrollEnabled}
        removeClippedSubviews={!isAndroid}
        initialNumToRender={12}
        maxToRenderPerBatch={12}
        windowSize={3}
      />
    </Animated.View>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.white },
  content: { paddingTop: 16, paddingHorizontal: horizontalMarginSize },
  gap: { height: 24 },
});
