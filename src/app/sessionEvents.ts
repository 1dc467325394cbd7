import { FavoritesScreenTab } from '@/analytics/enums';
import { followSession } from '@/analytics/sessionAnalytics';
import { isAndroid, UserLoggedInModule } from '@/core/devices';
import { currentFavoritesScreenTab } from '@/navigation/auctionNavigation';
import { dismissAllModals, navigateToModal } from '@/navigation/commands';
import { keepFeedOpen } from '@/session/activityFeed';
import { reactiveAuthState, tokenInitIsInProgress, type AuthState } from '@/session/authIndex';
import { duplicateAccountFound, signedOut } from '@/session/events';

/** The notice stands alone: the login beneath would take it along when it closes itself. */
async function showDedupeNotice(): Promise<void> {
  await dismissAllModals();
  await navigateToModal('DedupeNotice');
}

/** A native build of our own has parts that differ for clients. On iOS they only hear of a sign-in. */
function tellNativeSide(state: AuthState): void {
  if (tokenInitIsInProgress(state)) return;
  const isClient = state === 'authenticated';
  if (isAndroid || isClient) UserLoggedInModule?.setIsUserLoggedIn(isClient);
}

/** What the layers above the session do when something happens in it. */
export function followSessionEvents(): void {
  followSession();
  keepFeedOpen();
  reactiveAuthState.subscribe(tellNativeSide);
  duplicateAccountFound.subscribe(() => void showDedupeNotice());
  signedOut.subscribe(() => currentFavoritesScreenTab.set(FavoritesScreenTab.OBJECTS));
}
