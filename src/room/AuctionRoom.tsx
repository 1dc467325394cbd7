import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { BidCapBanner } from '@/bidding/dialogs/BidCapBanner';
import { BiddingDialogs, type BiddingDialog } from '@/bidding/dialogs/BiddingDialogs';
import { textsOf } from '@/localisation/translations';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { ZIndex } from '@/ui/zIndex';
import { AuctionRoomBottomSheet } from './AuctionRoomBottomSheet';
import { AuctionRoomAbsenteeBidCell } from './bidBar/AuctionRoomAbsenteeBidCell';
import { AuctionRoomBottomBar } from './bidBar/AuctionRoomBottomBar';
import { barHeight } from './bidBar/barStyles';
import { CurrentLotCard } from './CurrentLotCard';
import { AuctionRoomFeed } from './feed/AuctionRoomFeed';
import { LotInfo } from './LotInfo';
import { AuctionRoomGalleryCarousel } from './pictures/AuctionRoomGalleryCarousel';
import { getRoomForPicture, getStreamPlace, VideoStreaming } from './pictures/VideoStreaming';
import { trackPending } from './roomEvents';
import type { RoomView } from './roomFacts';
import { useAnnounceFeed } from './roomAnnouncements';
import { bottomSnapPosition, carouselHeightBig, topSnapPosition, useBarStyle } from './sheetMotion';
import { useSheetPlace } from './useSheetPlace';

const texts = textsOf('AuctionRoom');

type AuctionRoomProps = {
  view: RoomView;
  auctionId: string;
  componentId: string;
  auctionLocation: string;
  isUserLoggedIn: boolean;
  videoPlaying: boolean;
  audioPlaying: boolean;
  dialog: BiddingDialog | undefined;
  setDialog: (dialog: BiddingDialog | undefined) => void;
};

/** The room with the lot that it is on: pictures above, the sheet over them, the bar at the foot. */
export function AuctionRoom(props: AuctionRoomProps) {
  const { view, auctionId, auctionLocation, videoPlaying, audioPlaying, setDialog } = props;
  const { lotId, bar, bidCapReached, hasCard, liveStream } = view;
  const window = useWindowDimensions();
  const { isLow, offset, snapPosition, setSnapPosition } = useSheetPlace();
  const hasPicture = liveStream !== undefined && videoPlaying;
  const isAtTop = snapPosition === topSnapPosition;
  const streamPlace = isLow ? 'overGallery' : getStreamPlace(view, window.height, isAtTop);
  const forPicture = hasPicture
    ? getRoomForPicture(streamPlace, window, isLow)
    : { below: 0, beside: 0 };
  useAnnounceFeed(auctionId, bar === 'liveBid' && !bidCapReached);

  const lotInfo = <LotInfo auctionId={auctionId} lotId={lotId} isTight={isLow} />;

  return (
    <View style={styles.room}>
      {bidCapReached ? <BidCapBanner onLearnMorePress={() => setDialog('bidCap')} /> : null}
      {view.isOnlineBiddingAvailable ? null : <LiveOnlineBiddingDisabled />}
      <View style={styles.body}>
        {hasCard ? <CurrentLotCard auctionId={auctionId} isAboveBar={bar !== undefined} /> : null}
        <View style={styles.gallery}>
          <AuctionRoomGalleryCarousel
            auctionId={auctionId}
            view={view}
            offset={offset}
            isOpen={snapPosition === bottomSnapPosition}
            onLearnMorePress={() => {
              trackPending(auctionId);
              setDialog('notApproved');
            }}
          />
        </View>
        <AuctionRoomBottomSheet
          offset={offset}
          snapPosition={snapPosition}
          onSnap={setSnapPosition}
          header={isLow ? null : lotInfo}
        >
          <View style={[styles.words, isLow && styles.sideBySide]}>
            {isLow ? <View style={styles.words}>{lotInfo}</View> : null}
            <View style={styles.words}>
              <AuctionRoomAbsenteeBidCell auctionId={auctionId} lotId={lotId} />
              {view.withdrawn ? (
                <AppText color={color.navy100} style={styles.withdrawn}>
                  {texts.lotNumberHasBeenWithdrawn_string({ lotNumber: String(view.lotNr ?? '') })}
                </AppText>
              ) : (
                <AuctionRoomFeed
                  auctionId={auctionId}
                  lotId={lotId}
                  isScrollEnabled={isAtTop}
                  extraBottomPadding={(bar ? barHeight : 0) + forPicture.below}
                  extraRightPadding={forPicture.beside}
                />
              )}
            </View>
          </View>
        </AuctionRoomBottomSheet>
        {liveStream && (videoPlaying || audioPlaying) ? (
          <VideoStreaming
            liveStream={liveStream}
            videoPlaying={videoPlaying}
            audioPlaying={audioPlaying}
            sheetOffset={offset}
            place={streamPlace}
          />
        ) : null}
        <Animated.View style={[styles.bar, useBarStyle(offset)]}>
          <AuctionRoomBottomBar
            auctionId={auctionId}
            lotId={lotId}
            auctionLocation={auctionLocation}
            componentId={props.componentId}
            openDialog={setDialog}
            bar={bar}
            isUserLoggedIn={props.isUserLoggedIn}
            bidCapReached={bidCapReached}
          />
        </Animated.View>
      </View>
      <BiddingDialogs
        dialog={props.dialog}
        saleName={view.saleName}
        saleNumber={view.saleNumber}
        auctionLocation={auctionLocation}
        onClose={() => setDialog(undefined)}
      />
    </View>
  );
}

const LiveOnlineBiddingDisabled = () => (
  <View style={styles.strip}>
    <AppText font="BentonSansMedium" color={color.white}>
      {texts.onlineBiddingUnavailable_string()}
    </AppText>
  </View>
);

/** A browser would scroll what is merely hidden, to show a button that gets the focus. */
const clipped = Platform.OS === 'web' ? ('clip' as 'hidden') : 'hidden';

const styles = StyleSheet.create({
  room: { flex: 1, backgroundColor: color.white },
  strip: {
    alignItems: 'center',
    paddingVertical: 8,
    backgroundColor: color.turq60,
    zIndex: ZIndex.ThirdAbove + 1,
  },
  body: { flex: 1, overflow: clipped },
  words: { flex: 1 },
  sideBySide: { flexDirection: 'row' },
  gallery: { height: carouselHeightBig },
  withdrawn: { marginTop: 24, textAlign: 'center' },
  bar: { position: 'absolute', bottom: 0, width: '100%', zIndex: ZIndex.SecondAbove },
});
