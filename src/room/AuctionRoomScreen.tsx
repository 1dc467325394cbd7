import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import type { Auction, Lot } from '@/api/auction';
import { getLot } from '@/auction/bidding';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { saveAuctionView } from '@/catalogue/recentlyViewed';
import { addActionBreadcrumb } from '@/core/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { isParcelAuction, navigateToParcelAuctionRoom } from '@/navigation/auctionNavigation';
import * as AppNavigation from '@/navigation/commands';
import { useTopBarButtons } from '@/navigation/screenLifecycle';
import type { ScreenProps } from '@/navigation/screenArguments';
import { buttonType, navigationComponentName, TopBarTitle } from '@/navigation/topBar';
import { useKeepAwake } from '@/platform/keepAwake';
import { QuorlensActivityIndicator } from '@/ui/QuorlensActivityIndicator';
import { color } from '@/ui/theme';
import type { RoomDialog } from './accountSteps';
import { AuctionRoom } from './AuctionRoom';
import { ConnectingBox, ConnectionErrorBox } from './ConnectionBoxes';
import { tellEntered, tellLotListOpened, tellPending } from './roomEvents';
import { getLiveStream } from './roomFacts';
import { getSessionTitleFromId, hasMultipleSessions } from './sessionUtils';
import { useClosingNotices } from './useClosingNotices';

type Props = ScreenProps<'AuctionRoomScreen'>;

/** A live sale as it runs, and the place to bid in it. */
export const AuctionRoomScreen = (props: Props) =>
  isParcelAuction(props.auctionId) ? <ParcelRoom {...props} /> : <LiveRoom {...props} />;

/** Sales by parcel have their room on the web. */
function ParcelRoom({ auctionId, componentId }: Props) {
  const url = LiveAuctionStore.useSale(auctionId, ({ auction }) => auction?.url);
  useEffect(() => void LiveAuctionStore.fetchAuction(auctionId), [auctionId]);
  useEffect(() => {
    if (url === undefined) return;
    void AppNavigation.leave(componentId);
    void AppNavigation.dismissAllModals();
    void navigateToParcelAuctionRoom(url);
  }, [url, componentId]);
  return <Waiting />;
}

const Waiting = () => (
  <View style={styles.waiting}>
    <QuorlensActivityIndicator color={color.navyBlueTwo} />
  </View>
);

function LiveRoom({ auctionId, lotId, auctionLocation, componentId }: Props) {
  useKeepAwake();
  LiveAuctionStore.useOpenSale(auctionId, componentId, lotId);
  const sale = LiveAuctionStore.useSale(auctionId, (state) => state);
  const { auction, feed, subscriptionConnected, hasSubscriptionError } = sale;
  const lot = auction && sale.lotId !== undefined ? getLot(auction, sale.lotId) : undefined;

  const [dialog, setDialog] = useState<RoomDialog>();
  // Browsers let nothing sound before the user has touched the page.
  const [stream, setStream] = useState({ video: true, audio: Platform.OS !== 'web' });

  const enter = useEffectEvent(() => {
    saveAuctionView(auctionId);
    addActionBreadcrumb('bidding', 'Entered auction room', { auctionId, lotId });
  });
  useEffect(() => enter(), []);

  const isPending =
    auction?.enrollmentStatus === 'Denied' || auction?.enrollmentStatus === 'Pending';
  const [isMet, setMet] = useState(false);
  if (auction && !isMet) {
    setMet(true);
    if (isPending) setDialog('notApproved');
  }
  const meet = useEffectEvent(() => {
    if (!auction || !(auction.paddleId || auction.enrollmentStatus)) return;
    tellEntered(auction, 'bidder');
    if (isPending) tellPending(auction);
  });
  useEffect(() => meet(), [isMet]);

  useClosingNotices(auction, componentId);
  useRoomHeader(componentId, auction, lot, stream, setStream);

  useTopBarButtons((buttonId) => {
    if (buttonId !== buttonType.Burger) return;
    tellLotListOpened(auction);
    void AppNavigation.navigateToModal(
      'AuctionRoomBrowseLotsModal',
      {
        auctionId,
        onPress: (id) => LiveAuctionStore.changeLot(id, auctionId),
        onClose: (id) => void AppNavigation.dismissModal(id),
      },
      true,
      { visible: false },
    );
  });

  if (hasSubscriptionError && !subscriptionConnected) {
    return <ConnectionErrorBox onPress={() => void AppNavigation.leave(componentId)} />;
  }
  if (!auction || sale.lotId === undefined) return <Waiting />;
  if (!lot) return null;
  return (
    <View style={styles.room}>
      <AuctionRoom
        auction={auction}
        lot={lot}
        feed={feed}
        componentId={componentId}
        auctionLocation={auctionLocation ?? auction.location ?? ''}
        videoPlaying={stream.video}
        audioPlaying={stream.audio}
        dialog={dialog}
        setDialog={setDialog}
      />
      {subscriptionConnected ? null : <ConnectingBox />}
    </View>
  );
}

type Stream = { video: boolean; audio: boolean };

/** Keeps the top bar at the sale, the lot and the switches of the live stream. */
function useRoomHeader(
  componentId: string,
  auction: Auction | undefined,
  lot: Lot | undefined,
  { video, audio }: Stream,
  setStream: (change: (stream: Stream) => Stream) => void,
): void {
  const title = auction?.name || StringConstants.untitled();
  const session =
    auction && hasMultipleSessions(auction.sessions)
      ? getSessionTitleFromId(auction.sessions, lot?.sessionId)
      : undefined;
  const lotLine = `${StringConstants.lot()} ${lot?.lotNr ?? 0}`;
  const subtitle = session ? `${session} - ${lotLine}` : lotLine;
  const hasLiveStream = auction !== undefined && getLiveStream(auction) !== undefined;
  const isShown = lot !== undefined;

  useEffect(() => {
    if (!isShown) return;
    const header = TopBarTitle.makeComponent(
      navigationComponentName.AuctionRoomNavigationHeader,
      'fill',
      {
        title,
        subtitle,
        hasLiveStream,
        videoPlaying: video,
        // The picture takes the sound with it.
        onPressVideo: () => setStream((on) => ({ video: !on.video, audio: !on.video })),
        audioPlaying: audio,
        onPressAudio: () => setStream((on) => ({ ...on, audio: !on.audio })),
      },
    );
    AppNavigation.mergeOptions(componentId, {
      topBar: { title: TopBarTitle.make(title, undefined, header) },
    });
  }, [componentId, isShown, title, subtitle, hasLiveStream, video, audio, setStream]);
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  waiting: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.white,
  },
});
