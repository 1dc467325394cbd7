/*
 * Picks one of two rooms by the sale's id. A parcel sale only waits for its url, then leaves this
 * screen and opens the room at that url. A live sale enters its room in the store and reads its
 * state from there through selectors; the resulting `view` decides between waiting and the room,
 * and feeds the top bar too. The dialog and the stream switches are local state of the live room,
 * handed down with what changes them.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { isNotApproved } from '@/auction/bidding';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { retryUntilDone } from '@/auction/retryUntilDone';
import type { BiddingDialog } from '@/bidding/dialogs/BiddingDialogs';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { saveAuctionView } from '@/lots/recentlyViewed';
import { isParcelAuction, navigateToParcelAuctionRoom } from '@/navigation/auctionNavigation';
import * as AppNavigation from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useTopBarButtons } from '@/navigation/screenLifecycle';
import { buttonType, navigationComponentName, TopBarTitle } from '@/navigation/topBar';
import { useKeepAwake } from '@/platform/keepAwake';
import { useIsLoggedIn } from '@/session/auth';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { QuorlensActivityIndicator } from '@/ui/loading/QuorlensActivityIndicator';
import { color } from '@/ui/theme';
import { isSameRecord } from '@/utils';
import { AuctionRoom } from './AuctionRoom';
import { useClosingNotices } from './closing/useClosingNotices';
import { ConnectingBox, ConnectionErrorBox } from './ConnectionBoxes';
import { trackEntered, trackLotListOpened, trackPending } from './roomEvents';
import { getRoomView, isBarCovered, type RoomView } from './roomFacts';
import { findSaleLot } from './saleLot';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AuctionRoomScreen: {
      auctionId: string;
      /** The lot to show first, instead of the one that is being sold. */
      lotId?: string;
      /**
       * When given, it wins over the location in the sale's own view.
       */
      auctionLocation?: string;
      /** How the client came here; only the screen's event tells it. */
      source?: string;
    };
  }
}

type Props = ScreenProps<'AuctionRoomScreen'>;

/** A live sale as it runs, and the place to bid in it. */
export function AuctionRoomScreen(props: Props) {
  const { auctionId, lotId } = props;
  const enter = useEffectEvent(() => {
    saveAuctionView(auctionId);
    addActionBreadcrumb('bidding', 'Entered auction room', { auctionId, lotId });
  });
  // The empty list ties this to the mount: a later change of `auctionId` or `lotId` saves no
  // second view and leaves no second breadcrumb.
  useEffect(() => enter(), []);
  // The id alone decides, before anything is fetched. As two components, each room runs only its
  // own hooks, so a parcel sale never enters the live room in the store.
  return isParcelAuction(auctionId) ? <ParcelRoom {...props} /> : <LiveRoom {...props} />;
}

/** Sales by parcel have their room on the web. */
function ParcelRoom({ auctionId, componentId }: Props) {
  const url = LiveAuctionStore.useSale(auctionId, ({ auction }) => auction?.url);
  const [error, setError] = useState<Error>();
  // Its value is not shown; raising it makes the effect below run again and so ask again.
  const [tries, setTries] = useState(0);
  useEffect(() => {
    void LiveAuctionStore.fetchAuction(auctionId).then((answer) => {
      // Only a failure is kept here. What ends the waiting is the url, once the selector above
      // finds it in the store.
      if (!answer.ok) setError(answer.error);
    });
  }, [auctionId, tries]);
  // Does nothing until the url is known, then hands over when the screen is in view. What
  // `whenInView` returns serves as the cleanup of the effect.
  useEffect(() => {
    if (url === undefined) return undefined;
    return AppNavigation.whenInView(componentId, () => {
      void AppNavigation.leave(componentId);
      void navigateToParcelAuctionRoom(url);
    });
  }, [url, componentId]);
  // Both updates land in one render, so the error gives way to the indicator as the new request
  // starts.
  const askAgain = () => {
    setError(undefined);
    setTries(tries + 1);
  };
  return <Waiting error={error} onRetry={askAgain} />;
}

/** Stands in for the room until the house has told the sale. */
const Waiting = ({ error, onRetry }: { error: Error | undefined; onRetry: () => void }) =>
  error ? (
    <FailedToLoad error={error} onRetry={onRetry} />
  ) : (
    <View style={styles.waiting}>
      <QuorlensActivityIndicator color={color.navyBlueTwo} />
    </View>
  );

function LiveRoom({ auctionId, lotId, auctionLocation, componentId }: Props) {
  useKeepAwake();
  // What `enterRoom` returns becomes the cleanup, run on unmount and before another sale is
  // entered.
  useEffect(() => LiveAuctionStore.enterRoom(auctionId), [auctionId]);
  const sale = LiveAuctionStore.useOpenSale(auctionId, componentId, { lotId });
  const isUserLoggedIn = useIsLoggedIn();
  const isCovered = LiveAuctionStore.useSale(auctionId, isBarCovered);
  // An error counts only while there is no connection; with both flags set the room stays.
  const hasFailed = LiveAuctionStore.useSale(
    auctionId,
    ({ subscriptionConnected, hasSubscriptionError }) =>
      hasSubscriptionError && !subscriptionConnected,
  );
  // Stays undefined until a lot to show is found. `isSameRecord` compares the views, so a new
  // object with the same contents need not draw the whole room again.
  const view = LiveAuctionStore.useSale(
    auctionId,
    (state) => {
      const shown = findSaleLot(state);
      return shown && getRoomView(shown, isUserLoggedIn);
    },
    isSameRecord,
  );

  const [dialog, setDialog] = useState<BiddingDialog>();
  // Browsers let nothing sound before the user has touched the page.
  const [stream, setStream] = useState({ video: true, audio: Platform.OS !== 'web' });

  const [isMet, setMet] = useState(false);
  // Setting state while rendering makes React render again at once, before the children are drawn;
  // `isMet` keeps this from looping. Only the first view is looked at, so a status that changes
  // later opens no dialog from here.
  if (view && !isMet) {
    setMet(true);
    if (isNotApproved(view.enrollmentStatus)) setDialog('notApproved');
  }
  const meet = useEffectEvent(() => {
    const auction = LiveAuctionStore.getAuction(auctionId);
    // A client with neither a paddle nor an enrollment status is not counted as a bidder.
    if (!auction || !(auction.paddleId || auction.enrollmentStatus)) return;
    trackEntered(auctionId, 'bidder');
    if (isNotApproved(auction.enrollmentStatus)) trackPending(auctionId);
  });
  // The events wait for an effect because React may repeat or drop a render, and they would then
  // be sent too often.
  useEffect(() => {
    if (isMet) meet();
  }, [isMet]);

  useClosingNotices(auctionId, componentId);
  useCatchUp(auctionId);
  useRoomHeader(componentId, view, stream, setStream);

  useTopBarButtons((buttonId) => {
    if (buttonId !== buttonType.Burger) return;
    trackLotListOpened(auctionId);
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

  // This comes before the test of `view`, so a failed connection replaces even a room that has
  // loaded. The early returns have to stay below all hooks, which React needs in the same order at
  // each render.
  if (hasFailed) {
    return <ConnectionErrorBox onPress={() => void AppNavigation.leave(componentId)} />;
  }
  if (!view) {
    const { error, isRefreshing, refresh } = sale;
    // A running refresh hides the last error, so a retry shows the indicator.
    return <Waiting error={isRefreshing ? undefined : error} onRetry={() => void refresh()} />;
  }
  return (
    <View style={styles.room}>
      <AuctionRoom
        view={view}
        auctionId={auctionId}
        componentId={componentId}
        auctionLocation={auctionLocation ?? view.location}
        isUserLoggedIn={isUserLoggedIn}
        videoPlaying={stream.video}
        audioPlaying={stream.audio}
        // It may have waited for a client who has been let in meanwhile.
        dialog={
          dialog === 'notApproved' && !isNotApproved(view.enrollmentStatus) ? undefined : dialog
        }
        setDialog={setDialog}
      />
      {isCovered ? <ConnectingBox /> : null}
    </View>
  );
}

/**
 * Asks for the sale beside the sale itself while the bar is covered from a client who had the bid. An
 * answer can be lost, and the hammer waits for nobody. All others would only ask too much of the house.
 */
function useCatchUp(auctionId: string): void {
  // Needs a working subscription as well as a covered bar: losing the connection turns it false
  // and stops the asking.
  const isWaiting = LiveAuctionStore.useSale(
    auctionId,
    (state) => state.subscriptionConnected && isBarCovered(state),
  );
  useEffect(() => {
    if (!isWaiting) return undefined;
    // An answer whose `ok` is false counts as not done, so the request is tried again.
    const asking = retryUntilDone(async () => (await LiveAuctionStore.fetchAuction(auctionId)).ok);
    asking.start();
    return asking.stop;
  }, [auctionId, isWaiting]);
}

type Stream = { video: boolean; audio: boolean };

/** Keeps the top bar at the sale, the lot and the switches of the live stream. */
function useRoomHeader(
  componentId: string,
  view: RoomView | undefined,
  { video, audio }: Stream,
  setStream: (change: (stream: Stream) => Stream) => void,
): void {
  const { title, subtitle } = view ?? {};
  const hasLiveStream = view?.liveStream !== undefined;
  // The header gets plain values and not the store, so each change of a value in the list has to
  // build and merge a new one. Without `video` and `audio` there, the icons would stay as they
  // were first drawn.
  useEffect(() => {
    // Before the sale is known there is no title, and the bar is left alone.
    if (title === undefined) return;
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
        // Leaves the picture as it is, so the sound can run without it or be off under it. The
        // video switch sets both: from video on and audio off, one press gives both off and the
        // next gives both on.
        onPressAudio: () => setStream((on) => ({ ...on, audio: !on.audio })),
      },
    );
    AppNavigation.mergeOptions(componentId, {
      topBar: { title: TopBarTitle.make(title, undefined, header) },
    });
  }, [componentId, title, subtitle, hasLiveStream, video, audio, setStream]);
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
