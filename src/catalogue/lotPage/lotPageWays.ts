import type { Auction } from '@/api/auction';
import { isSoldInRoom } from '@/auction/sessionUtils';
import { bidTopBar } from '@/bidding/bidFlow/bidTopBar';
import type { LotPageLot } from '@/bidding/lotPanel/lotPageLot';
import { textsOf } from '@/localisation/translations';
import { navigateToAuction, type LotPageArguments } from '@/navigation/auctionNavigation';
import { navigateToModal, navigateToScreen, pop, popToScreen } from '@/navigation/commands';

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

export const navigateToLotAuction = (auction: Auction, page: Page): void =>
  void (page.hasNavigatedFromAuction
    ? pop(page.componentId)
    : navigateToAuction(auctionPage(auction)));

type LotToBidOn = { auction: Auction; lot: LotPageLot; noReserve: boolean };

/** A lot that is being sold in the room is bid on there, any other by way of the bid's form. */
export function goToBid(
  { auction, lot, noReserve }: LotToBidOn,
  componentId: string,
  onAuctionNamePress: () => void,
): void {
  const { auctionId } = auction;
  const { lotId, numberOfBids } = lot;
  if (auction.state === 'Published' || lot.state === 'Closed') return;
  if (isSoldInRoom(auction, lot)) {
    void navigateToScreen('AuctionRoomScreen', componentId, { auctionId, lotId });
    return;
  }
  const form = { auction, lot, numberOfBids, noReserve, onAuctionNamePress };
  void navigateToModal('EnterBid', form, false, bidTopBar(enterBid_string(), auction, lotId));
}
