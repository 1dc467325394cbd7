/*
 * Places the bid of a finished slide and leads the client to what came of it. A client known as
 * barred is checked again first, and a gate that stays shut ends the matter before anything is
 * sent. Otherwise the bid goes out, and its answer ends in a message, in the success modal or,
 * when the house refuses the client, in a second look for the gate. Whether the client is still at
 * the lot is asked anew whenever there is something to tell, as they may have gone on during a
 * wait.
 */
import { eventFactsOf, quickBidButton } from '@/analytics/screenAnalytics';
import type { Auction, Lot } from '@/api/auction';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import * as AppNavigation from '@/navigation/commands';
import * as Haptics from '@/platform/haptics';
import * as UserStore from '@/session/user/userStore';
import { isAndroid } from '@/utils';
import { placeLotBid } from '../../bidFlow/placeLotBid';
import { hideRefusals, showRefusal } from '../../bidFlow/refusals';
import { showBidFeedback, showBidMessage } from '../../bidFlow/showBidFeedback';
import type { BidGate } from '../../bidFlow/nextBidGate';
import { findGate, lead } from '../../bidFlow/validateUser';

type LotPage = {
  /** Whether the client is still at the lot. */
  isStillInView: () => boolean;
  /**
   * Opens the dialog for a client who may not bid.
   */
  onNotAllowed: () => void;
};

/** What keeps a client from a bid, for those who have gone on from the lot meanwhile. */
const reasons: Partial<Record<BidGate, () => string>> = {
  unknown: StringConstants.errorNetwork,
  logIn: StringConstants.participationMessageLoggedOut,
};

/** Places a bid without further questions, and tells the client what came of it. */
export async function bidQuickly(
  auction: Auction,
  lot: Lot,
  amount: number,
  { isStillInView, onNotAllowed }: LotPage,
): Promise<void> {
  const { auctionType, currency = '' } = auction;
  addActionBreadcrumb('bidding', 'Placing a quick bid');
  // Android gives this pulse in live sales only.
  if (auctionType === 'Live' || !isAndroid) Haptics.trigger('impactMedium');
  // While it isn't known whether the client may bid, that is for the house to say.
  const isBarred = UserStore.getUserStatus() !== undefined && !UserStore.isAllowedToBid();
  // Asked just for those known as barred, so that nobody else waits for it before their bid.
  const gate = isBarred ? await findGate(auction) : 'open';
  const bid = { lot, amount, currency };
  const showBarred = (by: BidGate) => {
    const message = (reasons[by] ?? StringConstants.notAllowedToBidMessage)();
    showBidMessage(lot, { message }, isStillInView(), () =>
      lead(by, {
        sale: auction,
        openDialog: onNotAllowed,
        asksForDocument: () => false,
        logIn: () => showRefusal(message),
        registration: { isUserLoggedIn: true, completeRegistration: true, origin: 'place-bid' },
      }),
    );
  };
  if (gate !== 'open') return showBarred(gate);
  // Logged before the answer, so refused bids are counted too, but not those stopped at the gate.
  quickBidButton({ ...eventFactsOf(auction, lot), bidAmount: amount, currency });
  hideRefusals();
  const { lotId, sessionId } = lot;
  const feedback = await placeLotBid(auction, { lotId, amount, sessionId });
  // The house has the last word. Should the new look find the gate open or learn nothing, the
  // client is still told that they may not bid, and not that the network failed.
  if (feedback.kind === 'notAllowed') {
    const lost = await findGate(auction, true);
    return showBarred(lost === 'open' || lost === 'unknown' ? 'notAllowed' : lost);
  }
  showBidFeedback(bid, feedback, isStillInView(), () => {
    // An answer with a message has been told by that; the modal is for those without one.
    if (!('message' in feedback)) showSuccess(auction, amount, feedback.kind === 'requested');
  });
}

/**
 * The bid shown is the amount just placed, not the price on the lot's record.
 */
const showSuccess = (auction: Auction, currentBid: number, isRequest: boolean) =>
  void AppNavigation.navigateToModal(
    'BidSuccessModal',
    {
      auctionLocation: auction.location,
      currentBid,
      currency: auction.currency ?? '',
      paddleId: auction.paddleId,
      isAdvanceAbsenteeBidTypeDisabled: isRequest,
      onClose: (componentId) => void AppNavigation.dismissModal(componentId),
    },
    true,
  );
