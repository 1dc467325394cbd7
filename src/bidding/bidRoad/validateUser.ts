import type { Auction } from '@/api/auction';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import * as AppNavigation from '@/navigation/commands';
import { showAlert } from '@/platform/alert';
import { isLoggedIn } from '@/session/auth';
import * as UserStore from '@/session/user/userStore';
import type { BiddingDialog } from '../notices/BiddingDialogs';
import { nextBidGate, type BidGate } from './nextBidGate';

const notes: Partial<Record<BidGate, string>> = {
  logIn: 'User is not logged in, showing login modal',
  addInformation: 'User was downgraded by incomplete data',
  completeProfile: 'User has not completed his profile',
  uploadId: 'User has no ID, showing upload id modal',
  notAllowed: 'User is not allowed to bid',
  open: 'User is allowed to bid',
};

/** The gate that is closed to the client, by all that the house knows of them. */
async function findGate(auction: Auction): Promise<BidGate> {
  const look = () => nextBidGate(auction, { isLoggedIn: isLoggedIn(), user: UserStore.getUser() });
  const gate = look();
  // The house may have accepted a document since it was last asked.
  if (gate !== 'loading' && gate !== 'uploadId') return gate;
  await UserStore.updateUserDetails();
  return look();
}

type Road = {
  /** The screen that is left only for what is missing. */
  componentId: string;
  auction: Auction;
  openDialog: (dialog: BiddingDialog) => void;
  /** Runs once a visitor has signed in. */
  onLoggedIn: () => void;
};

/** Tells whether nothing keeps the client from a bid; otherwise leads them to what is missing. */
export async function validateUser(road: Road): Promise<boolean> {
  const { componentId, auction, openDialog, onLoggedIn } = road;
  const gate = await findGate(auction);
  if (!AppNavigation.isInFront(componentId)) return false;
  const note = notes[gate];
  if (note) addActionBreadcrumb('bidding', note, { auctionId: auction.auctionId });
  switch (gate) {
    case 'open':
      return true;
    case 'logIn':
      askToLogIn(onLoggedIn);
      return false;
    case 'loading':
      showAlertBanner(StringConstants.errorNetwork());
      return false;
    case 'addInformation':
    case 'completeProfile':
      void AppNavigation.navigateToModal('TransactionalRegistration', {
        showVerifyAccount: gate === 'completeProfile',
        origin: 'place-bid',
      });
      return false;
    default:
      openDialog(gate);
      return false;
  }
}

function askToLogIn(nextStep: () => void): void {
  const logIn = (signup: boolean) => () =>
    void AppNavigation.navigateToModal('Login', {
      completeRegistration: true,
      origin: 'place-bid',
      nextStep,
      signup,
    });
  showAlert(StringConstants.pleaseLogIn(), StringConstants.participationMessageLoggedOut(), [
    { text: StringConstants.logIn(), onPress: logIn(false) },
    { text: StringConstants.signUp(), onPress: logIn(true) },
    { text: StringConstants.notNow(), style: 'cancel' },
  ]);
}
