import type { Auction } from '@/api/auction';
import { dismissModal, navigateToModal } from './commands';
import { navigateToTarnelAuctionFromURL } from './urlRouting';

/** Where a link to a sale leads that was pressed in a web view. */
export function followAuctionLink(
  componentId: string,
  url: string,
  dismissOnNavigation: boolean,
  auction?: Auction,
): void {
  if (auction && url.includes('?showDetails')) {
    void navigateToModal('AuctionInfoModal', { auction, exhibitionTimesCollapsed: false });
  } else if (auction && url.includes('?showConditions')) {
    void navigateToModal('AuctionInfoModal', { auction, conditionsCollapsed: false });
  } else if (dismissOnNavigation) {
    void dismissModal(componentId);
  } else {
    void navigateToTarnelAuctionFromURL(url, 'WebView');
  }
}
