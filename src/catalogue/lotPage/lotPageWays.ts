import type { Auction } from '@/api/auction';
import type { LotPageLot } from '@/bidding/lotPanel/lotPageLot';
import { noReserveTag } from '@/core/vocabulary/constants';
import { textsOf } from '@/localisation/translations';
import { navigateToAuction, type LotPageArguments } from '@/navigation/auctionNavigation';
import { navigateToModal, navigateToScreen, pop, popToScreen } from '@/navigation/commands';
import { isRegistered } from '@/navigation/engine/registry';
import { timedNavigationHeaderComponentName, TopBarTitle } from '@/navigation/topBar';
import { isAndroid } from '@/utils';

const { enterBid_string } = textsOf('Navigation_Screens');

/** The ways that lead on from the page of a lot. */

type Page = Pick<LotPageArguments, 'hasNavigatedFromAuction' | 'auctionScreenComponentId'> & {
  componentId: string;
};

const auctionPage = ({ auctionId, auctionType }: Auction) => ({
  auction: { auctionId, auctionType },
  source: `${auctionType} lot detail`,
});

/** Leaves the lot, and whatever lies above its page, for the page of its auction. */
export function returnToAuction(auction: Auction, page: Page): void {
  if (page.auctionScreenComponentId) return void popToScreen(page.auctionScreenComponentId);
  void navigateToAuction(auctionPage(auction), true).then(() => pop(page.componentId));
}

export const goToAuction = (auction: Auction, page: Page): void =>
  void (page.hasNavigatedFromAuction
    ? pop(page.componentId)
    : navigateToAuction(auctionPage(auction)));

/** A lot that is being sold in the room is bid on there, any other on the way over the bid's form. */
function isInRoom({ auctionType, state, sessionStatus, currentSession }: Auction, lot: LotPageLot) {
  if (state !== 'Live') return false;
  return (
    auctionType === 'Timed' ||
    (sessionStatus === 'InSession' && currentSession?.id === lot.sessionId)
  );
}

/** Without an end to the bidding, or before its beginning, there is nothing to bid on. */
export function goToBid(
  auction: Auction,
  lot: LotPageLot,
  componentId: string,
  onAuctionNamePress: () => void,
): void {
  const { auctionId, paddleId, auctionType } = auction;
  const { lotId, numberOfBids } = lot;
  if (auction.state === 'Published' || lot.state === 'Closed') return;
  if (isInRoom(auction, lot)) {
    void navigateToScreen('AuctionRoomScreen', componentId, {
      auctionId,
      lotId,
      ...(paddleId !== undefined && { paddleId }),
    });
    return;
  }
  if (!isRegistered('EnterBid')) return;
  const title = enterBid_string();
  const header = TopBarTitle.makeComponent(timedNavigationHeaderComponentName, 'fill', {
    title,
    auctionId,
    lotId,
    showActionButtons: false,
    isTimedAuction: true,
    useLightText: isAndroid,
  });
  void navigateToModal(
    'EnterBid',
    {
      lot,
      auction,
      numberOfBids,
      onAuctionNamePress,
      noReserve: lot.lotTags.includes(noReserveTag),
    },
    false,
    auctionType === 'Timed' ? { title: TopBarTitle.make(title, undefined, header) } : undefined,
  );
}
