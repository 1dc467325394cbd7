import { eventFactsOf, quickBidButton } from '@/analytics/screenAnalytics';
import type { Auction, Lot } from '@/api/auction';
import { isAndroid } from '@/core/devices';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import * as AppNavigation from '@/navigation/commands';
import * as Haptics from '@/platform/haptics';
import { hideAlertBannerByTag } from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';
import * as UserStore from '@/session/user/userStore';
import { placeLotBid } from '../../bidRoad/placeLotBid';

const refusal = 'QUICK_BID_REFUSED';

/** Places a bid without further questions, and tells the client what came of it. */
export async function bidQuickly(
  auction: Auction,
  { lotId, sessionId, ...lot }: Lot,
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
  quickBidButton({ ...eventFactsOf(auction, { lotId, ...lot }), bidAmount: amount, currency });
  // What is said of the last bid must not stand over the next one's success.
  store.dispatch(hideAlertBannerByTag(refusal));
  const notice = await placeLotBid(auction, { lotId, amount, sessionId });
  if (notice.kind === 'notAllowed') return onNotAllowed();
  if ('message' in notice) return showAlertBanner(notice.message, { tag: refusal });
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
