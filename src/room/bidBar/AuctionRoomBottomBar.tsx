/*
 * Draws the foot of the room: the bar that the bar prop names and, after a failed bid, a box with
 * the reason. The live bid button reports its outcome through Bar to AuctionRoomBottomBar, which
 * keeps the failure in its state. As an answer may come after the client has gone on, each outcome
 * is told according to whether they are still at the lot. A bid that fails as 'notAllowed' goes to
 * explainRefusedBid or a dialog and not into the box.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { showBidFeedback, showBidMessage } from '@/bidding/bidFlow/showBidFeedback';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { isReadable } from '@/platform/timeInFront';
import { useIsStillInView } from '@/navigation/useVisit';
import { announceUrgent } from '@/platform/accessibility';
import { AppText } from '@/ui/AppText';
import { PanelButton } from '@/ui/buttons/PanelButton';
import { ImageTable } from '@/ui/images';
import { turning } from '@/ui/layers/motion';
import { color } from '@/ui/theme';
import { footGroup } from '@/ui/footGroup';
import { capitalizeEachWord } from '@/utils';
import { explainRefusedBid, startAccountSteps, type BidderPlace } from '../accountSteps';
import { isBarCovered, type RoomBar } from '../roomFacts';
import { useAnnounceInRoom } from '../roomAnnouncements';
import { getSaleLot } from '../saleLot';
import { AuctionRoomBidOnLotContainer } from './AuctionRoomBidOnLotContainer';
import { AuctionRoomPlaceBidButtonContainer } from './AuctionRoomPlaceBidButtonContainer';
import { barHeight, barStyles, coverHeight } from './barStyles';
import { BidErrorBox, bidErrorText, type BidError } from './BidErrorBox';
import type { BidFailure } from './sendBid';

const texts = textsOf('AuctionRoom');

/**
 * The fields of BidderPlace travel on through Bar, because the account steps need all of them.
 */
type AuctionRoomBottomBarProps = BidderPlace & {
  bar: RoomBar | undefined;
  isUserLoggedIn: boolean;
  bidCapReached: boolean;
};

/** The foot of the room. What is said of a bid that has failed outlasts the lot and its bar. */
export function AuctionRoomBottomBar(props: AuctionRoomBottomBarProps) {
  // The number is the key of the box, so that the same error twice in a row mounts a new box: the
  // first failure gets 1, the next one 2 if the box is still up.
  const [shown, setShown] = useState<{ error: BidError; nr: number }>();
  const { auctionId, lotId } = props;
  const isCovered = LiveAuctionStore.useSale(auctionId, isBarCovered);
  /** That box lies over the bar. */
  const missed = shown?.error === 'justMissed' ? bidErrorText(shown.error) : undefined;
  const isStillInView = useIsStillInView();
  /** The client may have left, and the room may have gone on to the next lot. */
  const isAtLot = () => isStillInView() && LiveAuctionStore.getState(auctionId).lotId === lotId;
  // Reads the store at the moment of the call, not of the render, and may find nothing. The lotId
  // is still that of the render from which the bid came.
  const known = () => getSaleLot(auctionId, lotId);

  // A lot that the store no longer has is replaced by its bare id. The bid counts as told only if
  // the client is at the lot and isCaughtUp is exactly true; undefined counts as cut off.
  function showTaken(amount: number) {
    const { auction, lot = { lotId } } = known() ?? {};
    const bid = { lot, amount, currency: auction?.currency ?? '' };
    // The room itself tells it, unless it is cut off.
    const isTold = isAtLot() && LiveAuctionStore.getState(auctionId).isCaughtUp === true;
    showBidFeedback(bid, { kind: 'placed' }, isTold, () => {});
  }

  // The caller says whether the message can be seen now, and showThere is what brings it up in the
  // room.
  const showMessage = (message: string, isSeen: boolean, showThere: () => void) =>
    showBidMessage(known()?.lot ?? { lotId }, { message }, isSeen, showThere);

  async function showFailure(failure: BidFailure) {
    // The box at the foot doesn't wait until it is read; a dialog does.
    if (failure !== 'notAllowed') {
      // The updater takes the state of the moment, since this may run well after the render that
      // made it.
      return showMessage(bidErrorText(failure), isAtLot() && isReadable(), () =>
        setShown((before) => ({ error: failure, nr: (before?.nr ?? 0) + 1 })),
      );
    }
    // Who has gone on is led nowhere.
    if (isAtLot() && (await explainRefusedBid(props))) return;
    // Reached if the client has gone on, or if explainRefusedBid gave false. isAtLot is asked
    // anew, because they may have left during the wait.
    showMessage(StringConstants.notAllowedToBidMessage(), isAtLot(), () =>
      props.openDialog('notAllowed'),
    );
  }
  // A lost connection goes before a just missed bid as the cover. The box is told the greater of
  // the two heights: with no bar but a cover that is coverHeight, with neither it is 0.
  return (
    <View {...footGroup()}>
      {shown ? (
        <BidErrorBox
          key={shown.nr}
          error={shown.error}
          footHeight={Math.max(props.bar ? barHeight : 0, isCovered ? coverHeight : 0)}
          onGone={() => setShown(undefined)}
        />
      ) : null}
      <Bar
        {...props}
        cover={isCovered ? texts.connectingToRealtimeUpdates() : missed}
        onBidTaken={showTaken}
        onBidFailed={(failure) => void showFailure(failure)}
      />
    </View>
  );
}

type BarProps = AuctionRoomBottomBarProps & {
  /** What is said by what covers the bar, if anything does. Nobody is to hear the words beneath. */
  cover: string | undefined;
  onBidTaken: (amount: number) => void;
  onBidFailed: (failure: BidFailure) => void;
};

/** Tells the user what they can do about the lot, or what has come of it. */
function Bar({
  bar,
  cover,
  isUserLoggedIn,
  bidCapReached,
  onBidTaken,
  onBidFailed,
  ...place
}: BarProps) {
  // After the named props are taken out, place holds just what BidderPlace asks for.
  const { auctionId, lotId, openDialog } = place;
  // Tests for undefined, so even an empty text would count as a cover.
  const isCovered = cover !== undefined;
  switch (bar) {
    case undefined:
      return null;
    // The two results are announced urgently, but not while something covers the bar.
    case 'WonThisLotLabel':
      return (
        <Notice
          text={texts.youHaveWonThisLot()}
          paint={color.navy100}
          announceBy={announceUrgent}
          isCovered={isCovered}
        />
      );
    case 'LostThisLotLabel':
      return (
        <Notice
          text={texts.youHaveLostThisLot_string()}
          announceBy={announceUrgent}
          isCovered={isCovered}
        />
      );
    case 'ConfirmingResultsLabel':
      return <Notice text={texts.confirmingResults()} isWaiting />;
    case 'loading':
      return <Notice text={StringConstants.loading()} isWaiting />;
    // The second half goes in as detail, because Notice capitalises the words of text alone.
    case 'PremiumLotLabel':
      return (
        <Notice
          text={texts.premiumLot_string()}
          detail={`: ${texts.onlineBiddingNotAvailable_string()}`}
        />
      );
    case 'accountButton':
      return <AccountButton {...place} isUserLoggedIn={isUserLoggedIn} />;
    case 'advanceBid':
      return (
        <AuctionRoomBidOnLotContainer auctionId={auctionId} lotId={lotId} isCovered={isCovered} />
      );
    // The key mounts a new button for each lot, so that no state of a bid on the last lot is
    // carried over to the next.
    case 'liveBid':
      return (
        <AuctionRoomPlaceBidButtonContainer
          key={lotId}
          auctionId={auctionId}
          lotId={lotId}
          bidCapReached={bidCapReached}
          cover={cover}
          onUserRestricted={() => openDialog('notApproved')}
          onBidTaken={onBidTaken}
          onBidFailed={onBidFailed}
        />
      );
  }
}

/**
 * A press takes the same way whether or not the client is logged in; only the title differs, as
 * the guide of the steps brings its own logIn. The steps keep setWaiting beyond the first wait:
 * enrol calls it again once an account has been chosen.
 */
function AccountButton({ isUserLoggedIn, ...place }: BidderPlace & { isUserLoggedIn: boolean }) {
  const [isWaiting, setWaiting] = useState(false);
  return (
    <PanelButton
      title={isUserLoggedIn ? texts.selectAccountToPlaceBid() : texts.logInToPlaceBid()}
      loading={isWaiting}
      onPress={() => void startAccountSteps({ ...place, setWaiting })}
    />
  );
}

type NoticeProps = {
  text: string;
  detail?: string;
  paint?: string;
  isWaiting?: boolean;
  /**
   * Left out, the way of announcing is up to useAnnounceInRoom.
   */
  announceBy?: typeof announceUrgent;
  isCovered?: boolean;
};

function Notice({ text, detail = '', paint = color.black80, ...props }: NoticeProps) {
  const { isWaiting, announceBy, isCovered = false } = props;
  // Announces the words as they came, without the capitals that are drawn. Under a cover the
  // announcement is held back here, and aria-hidden keeps a screen reader from the words below.
  useAnnounceInRoom(text + detail, announceBy, !isCovered);
  return (
    <View style={[barStyles.bar, barStyles.notice]} aria-hidden={isCovered}>
      {isWaiting ? <TurningArrows /> : null}
      <AppText size={16} color={paint}>
        {capitalizeEachWord(text) + detail}
      </AppText>
    </View>
  );
}

/**
 * Made once for the module, so that a redraw hands the image the same style and not a new one.
 */
const turn = turning(1000);
const TurningArrows = () => (
  <Animated.Image source={ImageTable.rotateArrows} style={[styles.arrows, turn]} />
);

const styles = StyleSheet.create({
  arrows: { width: 20, height: 20, marginRight: 16 },
});
