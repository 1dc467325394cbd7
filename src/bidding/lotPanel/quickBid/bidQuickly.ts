import { eventFactsOf, quickBidButton } from '@/analytics/screenAnalytics';
import type { Auction, Lot } from '@/api/auction';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import * as AppNavigation from '@/navigation/commands';
import * as Haptics from '@/platform/haptics';
import * as UserStore from '@/session/user/userStore';
import { isAndroid } from '@/utils';
import { placeLotBid } from '../../bidRoad/placeLotBid';
import { hideRefusals, tellRefusal } from '../../bidRoad/refusals';

/** Places a bid without further questions, and tells the client what came of it. */
export async function bidQuickly(
  auction: Auction,
  lot: Lot,
  amount: number,
  onNotAllowed: () => void,
): Promise<void> {
  const { auctionType, currency = '' } = auction;
  addActionBreadcrumb('bidding', 'Placing a quick bid');
  if (auctionType === 'Live' || !isAndroid) Haptics.trigger('impactMedium');
  // While it isn't known whether the client may bid, that is for the house to say.
  if (UserStore.getUserStatus() && !UserStore.isAllowedToBid()) {
    return UserStore.downgradedByIncompleteData() ? completeProfile() : onNotAllowed();
  }
  quickBidButton({ ...eventFactsOf(auction, lot), bidAmount: amount, currency });
  hideRefusals();
  const { lotId, sessionId } = lot;
  const notice = await placeLotBid(auction, { lotId, amount, sessionId });
  if (notice.kind === 'notAllowed') return onNotAllowed();
  if ('message' in notice) return tellRefusal(notice.message);
  void AppNavigation.navigateToModal(
    'BidSuccessModal',
    {
      auctionLocation: auction.location,
      currentBid: amount,
      currency,
      paddleId: auction.paddleId,
      isAdvanceAbsenteeBidTypeDisabled: notice.kind === 'requested',
      onClose: (componentId) => void AppNavigation.dismissModal(componentId),
    },
    true,
  );
}

const completeProfile = () =>
  void AppNavigation.navigateToModal('TransactionalRegistration', {
    showVerifyAccount: false,
    isUserLoggedIn: true,
    completeRegistration: true,
    origin: 'place-bid',
  });
