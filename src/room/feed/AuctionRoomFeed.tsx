import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { NativeScrollEvent } from 'react-native';
import type { LiveAuctionFeedEvent } from '@/api/liveEvents';
import { getLot } from '@/auction/bidding';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { PushDown } from '@/ui/PushDown';
import { scrolledByKey } from '@/ui/scrolledByKey';
import { color } from '@/ui/theme';
import { isSameRecord } from '@/utils';
import { FeedEntry } from './FeedEntry';
import { feedKeyExtractor, getShownFeed } from './feedItem';

/**
 * So many entries are drawn, and as many more each time that the reader comes near the last. In a
 * busy sale a list that measures its rows would do nothing else.
 */
const portion = 12;

type AuctionRoomFeedProps = {
  auctionId: string;
  lotId: string;
  isScrollEnabled: boolean;
  /** Room for what lies over the foot of the list, and beside it. */
  extraBottomPadding: number;
  extraRightPadding: number;
};

/** What happens to the lot in the sale room, the latest first. */
export function AuctionRoomFeed(props: AuctionRoomFeedProps) {
  const { auctionId, lotId, isScrollEnabled, extraBottomPadding, extraRightPadding } = props;
  const [read, setRead] = useState(portion);
  // What can be seen while the sheet is down: in a busy sale every further row would cost time.
  const inSight = Math.max(1, Math.ceil((useWindowDimensions().height - 480) / 44));
  // A list that a tall window shows whole could not be scrolled, and so never read on.
  const length = isScrollEnabled ? Math.max(read, inSight) : inSight;
  const list = useRef<ScrollView>(null);
  // A list that cannot be scrolled shows what has come last.
  useEffect(() => {
    if (!isScrollEnabled) list.current?.scrollTo({ y: 0, animated: false });
  }, [isScrollEnabled]);

  const readOn = ({ contentOffset, layoutMeasurement, contentSize }: NativeScrollEvent) => {
    const rest = contentSize.height - layoutMeasurement.height - contentOffset.y;
    const { feed } = LiveAuctionStore.getState(auctionId);
    if (rest < 400 && length < feed.length) setRead(length + portion);
  };

  return (
    <ScrollView
      ref={list}
      style={styles.list}
      contentContainerStyle={{
        paddingBottom: 16 + extraBottomPadding,
        paddingRight: extraRightPadding,
      }}
      showsVerticalScrollIndicator={false}
      scrollEnabled={isScrollEnabled}
      {...(isScrollEnabled && scrolledByKey)}
      scrollEventThrottle={100}
      onScroll={({ nativeEvent }) => readOn(nativeEvent)}
    >
      <Entries auctionId={auctionId} lotId={lotId} length={length} />
    </ScrollView>
  );
}

const heightOfBid = 56;
const heights: Partial<Record<LiveAuctionFeedEvent['__typename'], number>> = {
  ReactiveBid: heightOfBid,
  AdminBid: heightOfBid,
  BidOnLot: heightOfBid,
  ConsignorBid: heightOfBid,
  AbsenteeBidAmountReached: 97,
};
const heightOfMessage = 33;

type EntriesProps = { auctionId: string; lotId: string; length: number };

function Entries({ auctionId, lotId, length }: EntriesProps) {
  const { feed, lotNr, lotState, paddleId, currency } = LiveAuctionStore.useSale(
    auctionId,
    (state) => {
      const lot = state.auction && getLot(state.auction, lotId);
      return {
        feed: state.feed,
        lotNr: lot?.lotNr,
        lotState: lot?.state,
        paddleId: state.auction?.paddleId,
        currency: state.auction?.currency ?? '',
      };
    },
    isSameRecord,
  );
  const shown = getShownFeed(feed, lotState);
  return (
    <PushDown
      count={shown.length}
      height={(shown[0] && heights[shown[0].__typename]) ?? heightOfMessage}
    >
      <View style={styles.entries}>
        {shown.slice(0, length).map((event) => (
          <FeedEntry
            key={feedKeyExtractor(event)}
            event={event}
            previous={
              'seqNr' in event
                ? LiveAuctionStore.getPreviousFeedItemBySeqNr(event.seqNr, auctionId)
                : undefined
            }
            lotNr={lotNr}
            paddleId={paddleId}
            currency={currency}
          />
        ))}
      </View>
    </PushDown>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.white },
  entries: { gap: 24, paddingTop: 16, paddingHorizontal: 16 },
});
