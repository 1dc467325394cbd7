/**
 * Every entry that the app keeps on the device. Stored entries outlive updates of the app: key texts
 * and value forms stay as they are. Flags are set only by exactly "true", times are milliseconds as
 * decimal text, lists are JSON arrays.
 */
export const STORE_ENVIRONMENT = '@QuorlensStore:Environment';
export const STORE_SEARCH_BUY_NOW_SHOWN = '@QuorlensStore:BuyNowSearchAlerShown';
/** Reserved: nothing writes or reads it, but resets remove it. */
export const STORE_ALGOLIA_SEARCH_KEY = '@QuorlensStore:AlgoliaSearchKey';

export const lobbyScreenSeen = '@QuorlensStore:LobbyScreenSeen';
export const onboardingScreenSeen = '@QuorlensStore:OnboardingScreenSeen';
export const boomerangScreenSeenKey = '@QuorlensStore:BoomerangScreenSeenV2';
export const preferredSpotlightSeen = '@QuorlensStore:PreferredSpotlightSeen';

/** Absent: never put off. A time: may show again after it. "false": never again. */
export const reviewModalShowAgain = '@QuorlensStore:reviewModalShowAgain';
/** At most 5 ISO 8601 texts, oldest first. */
export const viewsTimestampsForReviewModal = '@QuorlensStore:viewsTimestampsForReviewModal';
export const appInstallDateKey = '@QuorlensStore:appInstallDateKey';

export const deviceSettingKeys = {
  preferredSpotlightSeen,
  trackingTransparencyWasProcessed:
    '@QuorlensStore:deviceSettings:trackingTransparencyWasProcessed',
  appLaunchingNumber: '@QuorlensStore:deviceSettings:appLaunchingNumber',
  appRateWasProcessed: '@QuorlensStore:deviceSettings:appRateWasProcessed',
} as const;

export const SEARCH_HISTORY_MAX = 10;
export const searchHistoryStorageKey = '@QuorlensStore:search_history';
export const searchViewModeKey = '@QuorlensStore:search_view_mode';

export const languageStorageKey = '@selected_language';
export const currencyStorageKey = '@selected_currency';
export const lastCacheClearTimestampKey = '@QuorlensStore:lastCacheClearTimestamp';
/** At most 10 card node ids, newest first. */
export const recentlyViewedKey = '@recently_viewed';
export const dismissedBannerIdsKey = 'dismissedBannerIds';
/** How the analytics services know this installation; resets keep it. */
export const analyticsInstallationKey = '@QuorlensStore:AnalyticsInstallation';

/** "true" after a sign-out of which the identity provider has not heard yet. */
export const providerLogoutOwedKey = '@QuorlensStore:ProviderLogoutOwed';
/** "true" after a sign-out of which the sender of pushes has not heard yet. */
export const deviceUnlinkingOwedKey = '@QuorlensStore:DeviceUnlinkingOwed';

/** Names the entry of the secure credential store that holds the refresh token. */
export const KEYCHAIN_AUTH_TOKEN = '@QuorlensStore:UserToken';
