import { followSession } from '@/analytics/sessionAnalytics';
import { currentFavoritesScreenTab } from '@/navigation/auctionNavigation';
import { navigateToModal } from '@/navigation/commands';
import { duplicateAccountFound, signedOut } from '@/session/events';

/** What the layers above the session do when something happens in it. */
export function followSessionEvents(): void {
  followSession();
  duplicateAccountFound.subscribe(() => void navigateToModal('DedupeNotice'));
  signedOut.subscribe(() => currentFavoritesScreenTab.set('Objects'));
}
