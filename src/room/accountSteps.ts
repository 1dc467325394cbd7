import { isNotApproved } from '@/auction/bidding';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import type { BiddingDialog } from '@/bidding/notices/BiddingDialogs';
import {
  addActionBreadcrumb,
  captureException,
  codeLocation,
  createTags,
} from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { logInToBid } from '@/login/logInToBid';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import * as AppNavigation from '@/navigation/commands';
import { isLoggedIn } from '@/session/auth';
import { sessionGuard } from '@/session/sessionCounter';
import { fetchUserAccountIdAndName } from '@/session/user/userAccounts';
import * as UserStore from '@/session/user/userStore';
import { tellEntered, tellLoginToBid, tellPending } from './roomEvents';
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
  await takeStep(steps);
  steps.setWaiting(false);
}

async function takeStep(steps: AccountSteps): Promise<void> {
  const { auctionId, lotId, componentId, openDialog } = steps;
  const isKnown = () => UserStore.getUserStatus() !== undefined;
  if (isLoggedIn() && !isKnown()) await UserStore.updateUserDetails();
  if (!AppNavigation.isInFront(componentId)) return;
  if (!isLoggedIn()) {
    const saleLot = getSaleLot(auctionId, lotId);
    if (saleLot) tellLoginToBid(saleLot);
    return logInToBid();
  }
  if (!isKnown()) return showAlertBanner(StringConstants.errorNetwork());
  const note = (message: string) => addActionBreadcrumb('bidding', message, { auctionId });
  if (UserStore.isBasicUser()) {
    note('User has not completed his profile');
    completeProfile(true);
  } else if (UserStore.downgradedByIncompleteData()) {
    note('User was downgraded by incomplete data');
    completeProfile(false);
  } else if (!UserStore.isAllowedToBid()) {
    note("User isn't allowed to bid");
    openDialog('notAllowed');
  } else if (UserStore.hasIdentification()) {
    await chooseAccount(steps);
  } else {
    await askForDocument(steps);
  }
}

/** The house may have accepted a document since it was last asked. */
async function askForDocument(steps: AccountSteps): Promise<void> {
  await UserStore.updateUserDetails();
  if (UserStore.hasIdentification()) await chooseAccount(steps);
  else steps.openDialog('uploadId');
}

const completeProfile = (showVerifyAccount: boolean) =>
  void AppNavigation.navigateToModal('TransactionalRegistration', {
    showVerifyAccount,
    isUserLoggedIn: true,
    completeRegistration: true,
    origin: 'auction-room',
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
    showAlertBanner(StringConstants.somethingWentWrong());
    return;
  }
  if (!AppNavigation.isInFront(componentId)) return;
  if (accounts.value.length === 0) return openDialog('notAllowed');
  void AppNavigation.navigateToModal(
    'AuctionRoomSelectAccount',
    {
      auctionId,
      auctionLocation,
      onPress: (accountId, isAgentBidder, label) => {
        tellEntered(auctionId, 'bidder');
        void enrol(steps, accountId, isAgentBidder, label);
      },
      onWatch: () => tellEntered(auctionId, 'watcher'),
    },
    true,
    { visible: false },
  );
}

async function enrol(
  { auctionId, auctionLocation, componentId, setWaiting }: AccountSteps,
  accountId: string,
  isAgentBidder: boolean,
  accountInfo: string,
): Promise<void> {
  const sameSession = sessionGuard();
  setWaiting(true);
  const result = await LiveAuctionStore.enrollInAuction(auctionId, accountId, isAgentBidder);
  setWaiting(false);
  // What the house thinks of a client is for nobody else.
  if (!sameSession()) return;
  if (!result.ok) return showAlertBanner(StringConstants.somethingWentWrong());
  const { status, reviewReason } = result.value;
  if (!isNotApproved(status)) return;
  tellPending(auctionId);
  const { name = '', sapAuctionSaleNumber = '' } = LiveAuctionStore.getAuction(auctionId) ?? {};
  void AppNavigation.navigateToScreen('RestrictedAuctionNotApprovedModal', componentId, {
    restrictionReason: reviewReason,
    auctionLocation,
    auctionTitle: name,
    auctionSaleNumber: sapAuctionSaleNumber,
    accountInfo,
    onClose: () => void AppNavigation.popToScreen(componentId),
  });
}
