import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useSharedValue } from 'react-native-reanimated';
import type { Auction, Lot } from '@/api/auction';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { getActiveLiveLot } from '@/auction/bidding';
import type { Feed } from '@/auction/liveFeedEvents';
import { BidCapBanner } from '@/bidding/BidCapBanner';
import { useStore } from '@/core/useStore';
import { textsOf } from '@/localisation/translations';
import * as UserStore from '@/session/userStore';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { ZIndex } from '@/ui/zIndex';
import type { RoomDialog } from './accountSteps';
import { AuctionRoomAbsenteeBidCell } from './AuctionRoomAbsenteeBidCell';
import { AuctionRoomBottomBar } from './AuctionRoomBottomBar';
import { AuctionRoomBottomSheet } from './AuctionRoomBottomSheet';
import { AuctionRoomFeed } from './AuctionRoomFeed';
import { AuctionRoomGalleryCarousel } from './AuctionRoomGalleryCarousel';
import { barHeight } from './barStyles';
import { CurrentLotCard } from './CurrentLotCard';
import { isBidCapReached } from './liveBid';
import { LotInfo } from './LotInfo';
import { RoomDialogs } from './RoomDialogs';
import { tellPending } from './roomEvents';
import { chooseBar, getLiveStream, isLiveOnlineBiddingAvailable } from './roomFacts';
import {
  bottomSnapPosition,
  galleryHeight,
  middleSnapPosition,
  positionMiddle,
  topSnapPosition,
  useBarStyle,
  type SnapPosition,
} from './sheetMotion';
import { pictureSize, VideoStreaming } from './VideoStreaming';

const texts = textsOf('AuctionRoom');

type AuctionRoomProps = {
  auction: Auction;
  lot: Lot;
  feed: Feed;
  componentId: string;
  auctionLocation: string;
  videoPlaying: boolean;
  audioPlaying: boolean;
  dialog: RoomDialog | undefined;
  setDialog: (dialog: RoomDialog | undefined) => void;
};

/** The room with the lot that it is on: pictures above, the sheet over them, the bar at the foot. */
export function AuctionRoom(props: AuctionRoomProps) {
  const { auction, lot, feed, auctionLocation, videoPlaying, audioPlaying, setDialog } = props;
  const { auctionId, currency = '', enrollmentStatus } = auction;
  const isUserLoggedIn = useStore(UserStore.InternalStore, ({ status }) => status !== undefined);
  const offset = useSharedValue(positionMiddle);
  const [snapPosition, setSnapPosition] = useState<SnapPosition>(middleSnapPosition);

  const bar = chooseBar(auction, lot, isUserLoggedIn);
  const bidCapReached = bar === 'liveBid' && isBidCapReached(auction, lot);
  const hasCard = lot.state !== 'Opened' && getActiveLiveLot(auction) !== undefined;
  const liveStream = getLiveStream(auction);
  const hasPicture = liveStream !== undefined && videoPlaying;

  return (
    <View style={styles.room}>
      {bidCapReached ? <BidCapBanner onLearnMorePress={() => setDialog('bidCap')} /> : null}
      {isLiveOnlineBiddingAvailable(auction, lot) ? null : (
        <View style={styles.strip}>
          <AppText font="BentonSansMedium" color={color.white}>
            {texts.onlineBiddingUnavailable_string()}
          </AppText>
        </View>
      )}
      <View style={styles.body}>
        {hasCard ? (
          <CurrentLotCard
            auction={auction}
            isAboveBar={bar !== undefined}
            onPress={(lotId) => LiveAuctionStore.changeLot(lotId, auctionId)}
          />
        ) : null}
        <View style={styles.gallery}>
          <AuctionRoomGalleryCarousel
            auctionId={auctionId}
            enrollmentStatus={enrollmentStatus}
            lotId={lot.lotId}
            lotState={lot.state}
            sold={lot.sold}
            withdrawn={lot.withdrawn}
            offset={offset}
            isOpen={snapPosition === bottomSnapPosition}
            onLearnMorePress={() => {
              tellPending(auction);
              setDialog('notApproved');
            }}
          />
        </View>
        <AuctionRoomBottomSheet
          offset={offset}
          snapPosition={snapPosition}
          onSnap={setSnapPosition}
          header={<LotInfo auction={auction} lot={lot} />}
        >
          <AuctionRoomAbsenteeBidCell lot={lot} currency={currency} />
          {lot.withdrawn ? (
            <AppText color={color.navy100} style={styles.withdrawn}>
              {texts.lotNumberHasBeenWithdrawn_string({ lotNumber: String(lot.lotNr ?? '') })}
            </AppText>
          ) : (
            <AuctionRoomFeed
              auctionId={auctionId}
              lotNr={lot.lotNr}
              lotState={lot.state}
              currency={currency}
              paddleId={auction.paddleId}
              feed={feed}
              isScrollEnabled={snapPosition === topSnapPosition}
              paddingBottom={(bar ? barHeight : 0) + (hasPicture ? pictureSize.height + 16 : 0)}
            />
          )}
        </AuctionRoomBottomSheet>
        <Animated.View style={[styles.bar, useBarStyle(offset)]}>
          <AuctionRoomBottomBar
            auction={auction}
            lot={lot}
            auctionLocation={auctionLocation}
            componentId={props.componentId}
            openDialog={setDialog}
            bar={bar}
            isUserLoggedIn={isUserLoggedIn}
            bidCapReached={bidCapReached}
          />
        </Animated.View>
      </View>
      {liveStream && (videoPlaying || audioPlaying) ? (
        <VideoStreaming
          liveStream={liveStream}
          videoPlaying={videoPlaying}
          audioPlaying={audioPlaying}
          isAboveCard={hasCard && bar !== undefined}
        />
      ) : null}
      <RoomDialogs
        dialog={props.dialog}
        auction={auction}
        auctionLocation={auctionLocation}
        onClose={() => setDialog(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, backgroundColor: color.white },
  strip: {
    alignItems: 'center',
    paddingVertical: 8,
    backgroundColor: color.turq60,
    zIndex: ZIndex.ThirdAbove + 1,
  },
  body: { flex: 1, overflow: 'hidden' },
  gallery: { height: galleryHeight },
  withdrawn: { marginTop: 24, textAlign: 'center' },
  bar: { position: 'absolute', bottom: 0, width: '100%' },
});
