import { FavoritesScreenTab } from '@/analytics/enums';
import { followSession } from '@/analytics/sessionAnalytics';
import { isAndroid, UserLoggedInModule } from '@/core/devices';
import { getVisibleComponent } from '@/core/visibleComponent';
import { forgetRecentViews } from '@/lots/recentlyViewed';
import { currentFavoritesScreenTab } from '@/navigation/auctionNavigation';
import {
  dismissAllModals,
  withdrawScreens,
  navigateToModal,
  startFlow,
} from '@/navigation/commands';
import { navigateToHome } from '@/navigation/layouts';
import { keepFeedOpen } from '@/session/activityFeed';
import {
  isRefreshPending,
  reactiveAuthState,
  tokenInitIsInProgress,
  type AuthState,
} from '@/session/authIndex';
import { clearHistory } from '@/search/tab/searchHistory';
import { clientLeft, duplicateAccountFound, signedOut } from '@/session/events';
import { changeUser } from '@/session/user/userContext';
import { firstScreen } from './firstScreen';

/** Clients are asked there what they want to follow: for nobody else is there a way on. */
async function leaveOnboarding(): Promise<void> {
  const visible = getVisibleComponent()?.componentName ?? '';
  if (['OnboardingScreen', 'OnboardingFlowScreen'].includes(visible)) await navigateToHome();
}

/** The notice stands alone, and stays when what the client had open goes with them. */
async function showDedupeNotice(): Promise<void> {
  await firstScreen;
  await dismissAllModals();
  // The notice signs this client out.
  await leaveOnboarding();
  await startFlow(() => navigateToModal('DedupeNotice'));
}

/**
 * A native build of our own has parts that differ for clients. On Android they also see to it that messages
 * of the marketing service reach a visitor as one.
 */
function tellNativeSide(state: AuthState): void {
  if (tokenInitIsInProgress(state)) return;
  const isClient = state === 'authenticated';
  if (isAndroid || isClient) UserLoggedInModule?.setIsUserLoggedIn(isClient);
  // Who only lacks a token for now is no visitor.
  else if (!isRefreshPending()) changeUser('loggedOutUser');
}

/**
 * What a client has searched for, looked at and left open on this device is not for the next one.
 * Visitors who sign in keep theirs.
 */
function forgetTracesOfClient(): void {
  clearHistory();
  forgetRecentViews();
  withdrawScreens(({ isPersonal }) => isPersonal);
  void leaveOnboarding();
}

/** What the layers above the session do when something happens in it. */
export function followSessionEvents(): void {
  followSession();
  keepFeedOpen();
  reactiveAuthState.subscribe(tellNativeSide);
  duplicateAccountFound.subscribe(() => void showDedupeNotice());
  clientLeft.subscribe(forgetTracesOfClient);
  signedOut.subscribe(() => currentFavoritesScreenTab.set(FavoritesScreenTab.OBJECTS));
}
