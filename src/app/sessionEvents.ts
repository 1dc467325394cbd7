import { FavoritesScreenTab } from '@/analytics/enums';
import { followSession } from '@/analytics/sessionAnalytics';
import { currentFavoritesScreenTab } from '@/navigation/auctionNavigation';
import { dismissAllModals, navigateToModal } from '@/navigation/commands';
import { keepFeedOpen } from '@/session/activityFeed';
import { duplicateAccountFound, signedOut } from '@/session/events';

/** The notice stands alone: the login beneath would take it along when it closes itself. */
async function showDedupeNotice(): Promise<void> {
  await dismissAllModals();
  await navigateToModal('DedupeNotice');
}

/** What the layers above the session do when something happens in it. */
export function followSessionEvents(): void {
  followSession();
  keepFeedOpen();
  duplicateAccountFound.subscribe(() => void showDedupeNotice());
  signedOut.subscribe(() => currentFavoritesScreenTab.set(FavoritesScreenTab.OBJECTS));
}
