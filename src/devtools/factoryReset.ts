import * as keys from '@/core/storageKeys';
import { showAlert } from '@/platform/alert';
import { removeItems } from '@/platform/keyValueStore';
import { logout } from '@/session/user/userStore';

/** What the app does as on its first day once these are gone. All other entries stay. */
const forgotten = [
  keys.lobbyScreenSeen,
  keys.onboardingScreenSeen,
  keys.preferredSpotlightSeen,
  keys.reviewModalShowAgain,
  keys.viewsTimestampsForReviewModal,
  keys.appInstallDateKey,
  keys.searchHistoryStorageKey,
  keys.searchViewModeKey,
  keys.boomerangScreenSeenKey,
  keys.deviceSettingKeys.trackingTransparencyWasProcessed,
  keys.deviceSettingKeys.appLaunchingNumber,
  keys.deviceSettingKeys.appRateWasProcessed,
  keys.currencyStorageKey,
  keys.languageStorageKey,
  keys.STORE_ENVIRONMENT,
  keys.STORE_SEARCH_BUY_NOW_SHOWN,
  keys.STORE_ALGOLIA_SEARCH_KEY,
];

function reset(): void {
  void logout();
  removeItems(forgotten).catch(() => undefined);
}

export const factoryReset = (): void =>
  showAlert(
    'Factory Reset',
    'This will log out the current user and clear local data stored by the app, making it appear more like when it was freshly installed.',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'OK', onPress: reset },
    ],
  );
