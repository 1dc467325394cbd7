import { isNotApproved } from '@/auction/bidding';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import type { BiddingDialog } from '@/bidding/dialogs/BiddingDialogs';
import { sessionOver } from '@/bidding/bidFlow/placeLotBid';
import { showRefusal } from '@/bidding/bidFlow/refusals';
import { explainRefusal, validateUser, type BidGuide } from '@/bidding/bidFlow/validateUser';
import {
  isAsDeclared,
  showInRoom,
  showRegistration,
  withAccount,
} from '@/bidding/enrolment/registeredOrder';
import { captureException, codeLocation, createTags } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { logInToBid } from '@/login/logInToBid';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import * as AppNavigation from '@/navigation/commands';
import { sessionGuard } from '@/session/sessionCounter';
import { fetchUserAccountIdAndName } from '@/session/user/userAccounts';
import * as UserStore from '@/session/user/userStore';
import { trackEntered, trackLoginToBid, trackPending } from './roomEvents';
import { getSaleLot } from './saleLot';

/** Where in the room somebody wants to bid. */
export type BidderPlace = {
  auctionId: string;
  lotId: string;
  /** Where the bid department is that helps the client. */
  auctionLocation: string;
  componentId: string;
  openDialog: (dialog: BiddingDialog) => void;
};

type AccountSteps = BidderPlace & {
  /** Hears when the house is asked something, and when that is over. */
  setWaiting: (isWaiting: boolean) => void;
};

/** Leads a client who has no paddle in the sale to one, beginning with what is missing first. */
export async function startAccountSteps(steps: AccountSteps): Promise<void> {
  steps.setWaiting(true);
  if (await validateUser(guideOf(steps))) await chooseAccount(steps);
  steps.setWaiting(false);
}

/**
 * Tells a client whose bid the house has refused what they lack, and leads there. Gives whether they know by
 * now why there is no bid: else they have yet to read that they may not bid.
 */
export async function explainRefusedBid(place: BidderPlace): Promise<boolean> {
  const sameSession = sessionGuard();
  if (await explainRefusal(guideOf(place))) return true;
  if (sameSession()) return false;
  showRefusal(sessionOver().message);
  return true;
}

/** The way to what a client lacks, if they lack anything. */
const guideOf = ({ auctionId, lotId, componentId, openDialog }: BidderPlace): BidGuide => ({
  componentId,
  sale: { ...LiveAuctionStore.getAuction(auctionId), auctionId },
  openDialog,
  // A document alone doesn't let those in who may not bid.
  asksForDocument: UserStore.isAllowedToBid,
  notes: { notAllowed: "User isn't allowed to bid" },
  logIn() {
    const saleLot = getSaleLot(auctionId, lotId);
    if (saleLot) trackLoginToBid(saleLot);
    logInToBid();
  },
  registration: { isUserLoggedIn: true, completeRegistration: true, origin: 'auction-room' },
});

async function chooseAccount(steps: AccountSteps): Promise<void> {
  const { auctionId, auctionLocation, componentId, openDialog } = steps;
  const accounts = await fetchUserAccountIdAndName();
  if (!accounts.ok) {
    captureException(
      accounts.error,
      "Error when trying to fetch user's account information in Auction Room",
      'error',
      createTags('live', 'bidding', 'low'),
      {
        State: { auctionId },
        ...codeLocation('AuctionRoom-Calvoro', 'checkLoginAndAccounts'),
      },
    );
    AppNavigation.whenInView(componentId, () =>
      showAlertBanner(StringConstants.somethingWentWrong()),
    );
    return;
  }
  if (!AppNavigation.isStillAt(componentId)) return;
  if (accounts.value.length === 0) return openDialog('notAllowed');
  void AppNavigation.navigateToModal(
    'AuctionRoomSelectAccount',
    {
      auctionId,
      auctionLocation,
      onPress: (accountId, isAgentBidder, label) => {
        trackEntered(auctionId, 'bidder');
        void enrol(steps, accountId, isAgentBidder, label);
      },
      onRegistered: () =>
        void showRegistration({ auctionId, componentId, orderedAt: performance.now() }),
      onWatch: () => trackEntered(auctionId, 'watcher'),
    },
    true,
    { visible: false },
  );
}

async function enrol(
  steps: AccountSteps,
  accountId: string,
  isAgentBidder: boolean,
  accountInfo: string,
): Promise<void> {
  const { auctionId, auctionLocation, componentId, setWaiting } = steps;
  const order = { auctionId, componentId, orderedAt: performance.now() };
  const sameSession = sessionGuard();
  setWaiting(true);
  const result = await withAccount(
    LiveAuctionStore.enrollInAuction(auctionId, accountId, isAgentBidder),
  );
  const isRefused = !result.ok && !result.isUnanswered;
  const isExplained = isRefused && sameSession() && (await explainRefusal(guideOf(steps)));
  setWaiting(false);
  // What the house thinks of a client is for nobody else.
  if (!sameSession()) return showRefusal(sessionOver().message);
  if (isExplained) return;
  if (!result.ok) return showInRoom(order, StringConstants.somethingWentWrong());
  const goOn = () => {
    if (!sameSession()) return;
    const { status, reviewReason } = result.value;
    const { name, sapAuctionSaleNumber, enrollmentStatus } =
      LiveAuctionStore.getAuction(auctionId) ?? {};
    // Who has been away may have been let in meanwhile.
    if (!isNotApproved(enrollmentStatus ?? status)) {
      if (!isAsDeclared(auctionId, { accountId, isAgentBidder })) void showRegistration(order);
      return;
    }
    // The room itself tells those who come back to it.
    if (!AppNavigation.isStillAt(componentId)) return;
    trackPending(auctionId);
    void AppNavigation.navigateToScreen('RestrictedAuctionNotApprovedModal', componentId, {
      restrictionReason: reviewReason,
      auctionLocation,
      auctionTitle: name ?? '',
      auctionSaleNumber: sapAuctionSaleNumber ?? '',
      accountInfo,
      onClose: () => void AppNavigation.popToScreen(componentId),
    });
  };
  AppNavigation.whenInView(componentId, goOn, true);
}
