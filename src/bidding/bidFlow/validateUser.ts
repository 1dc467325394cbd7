import type { Auction } from '@/api/auction';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { shortLimit, withTimeLimit } from '@/core/timeLimit';
import { StringConstants } from '@/localisation/stringConstants';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import * as AppNavigation from '@/navigation/commands';
import type { ArgumentsOf } from '@/navigation/screenArguments';
import { isLoggedIn } from '@/session/auth';
import * as UserStore from '@/session/user/userStore';
import type { BiddingDialog } from '../dialogs/BiddingDialogs';
import { nextBidGate, type BidGate } from './nextBidGate';

const notes: Partial<Record<BidGate, string>> = {
  logIn: 'User is not logged in, showing login modal',
  addInformation: 'User was downgraded by incomplete data',
  completeProfile: 'User has not completed his profile',
  uploadId: 'User has no ID, showing upload id modal',
  notAllowed: 'User is not allowed to bid',
  open: 'User is allowed to bid',
};

type Sale = Pick<Auction, 'auctionId' | 'enrollmentStatus' | 'paddleId'>;

const look = (sale: Sale): BidGate =>
  nextBidGate(sale, { isLoggedIn: isLoggedIn(), user: UserStore.getUser() });

/**
 * The gate that is closed to the client. Before anybody is turned away the house is asked once more: it
 * may have let them in since. `isDoubted` has it asked about an open one, too.
 */
export async function findGate(sale: Sale, isDoubted = false): Promise<BidGate> {
  const gate = look(sale);
  if (gate === 'notApproved' || gate === 'logIn' || (gate === 'open' && !isDoubted)) return gate;
  const answer = await withTimeLimit(shortLimit, UserStore.updateUserDetails).catch(
    () => undefined,
  );
  const next = look(sale);
  // Without an answer nobody is turned away but visitors: the session may have ended meanwhile.
  return answer?.ok || next === 'logIn' ? next : 'unknown';
}

/** Where the client wants to bid, and how they are led on from there. */
export type BidGuide = {
  /** The screen that is left only for what is missing. */
  componentId: string;
  sale: Sale;
  openDialog: (dialog: Extract<BidGate, BiddingDialog>) => void;
  /** Whether a missing document is asked for. Else the client reads that they may not bid. */
  asksForDocument?: () => boolean;
  /** What error reports say of its gates in other words. */
  notes?: typeof notes;
  logIn: () => void;
  /** What the registration is opened with besides. */
  registration: Partial<ArgumentsOf<'TransactionalRegistration'>>;
};

/** Leads to what opens the gate. */
export function lead(closed: BidGate, guide: Omit<BidGuide, 'componentId'>): void {
  const { sale, openDialog, logIn, registration, asksForDocument = () => true } = guide;
  const gate = closed === 'uploadId' && !asksForDocument() ? 'notAllowed' : closed;
  const note = { ...notes, ...guide.notes }[gate];
  if (note) addActionBreadcrumb('bidding', note, { auctionId: sale.auctionId });
  switch (gate) {
    case 'open':
      return;
    case 'logIn':
      return logIn();
    case 'unknown':
      return showAlertBanner(StringConstants.errorNetwork());
    case 'addInformation':
    case 'completeProfile':
      return void AppNavigation.navigateToModal('TransactionalRegistration', {
        showVerifyAccount: gate === 'completeProfile',
        ...registration,
      });
    default:
      return openDialog(gate);
  }
}

/** Tells whether nothing keeps the client from a bid; otherwise leads them to what is missing. */
export async function validateUser(guide: BidGuide): Promise<boolean> {
  const gate = await findGate(guide.sale);
  if (!AppNavigation.isStillAt(guide.componentId)) return false;
  lead(gate, guide);
  return gate === 'open';
}

/**
 * For a refused registration or bid: the client may have lost the right to bid, and is led to what gives
 * it back. Tells whether they were: else they have yet to read that it was refused.
 */
export async function explainRefusal(guide: BidGuide): Promise<boolean> {
  const gate = await findGate(guide.sale, true);
  if (gate === 'open' || gate === 'unknown') return false;
  if (!AppNavigation.isStillAt(guide.componentId)) return false;
  lead(gate, guide);
  return true;
}
