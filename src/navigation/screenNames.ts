import type { ValueOf } from '@/core/enumeration';

/** Every screen has a registered name, and all navigation goes by these names. */
export const screenName = {
  ACCOUNT: 'Account',
  ACCOUNT_SETTINGS: 'AccountSettings',
  ADDITIONAL_LOTS: 'AdditionalLots',
  API_SWITCH: 'ApiSwitch',
  AUCTION_DETAIL: 'AuctionDetail',
  AUCTION_INFO_MODAL: 'AuctionInfoModal',
  AUCTION_ROOM_BROWSE_LOTS_MODAL: 'AuctionRoomBrowseLotsModal',
  AUCTION_ROOM_CLOSING: 'AuctionRoomClosing',
  AUCTION_ROOM_SCREEN: 'AuctionRoomScreen',
  AUCTION_ROOM_SELECT_ACCOUNT: 'AuctionRoomSelectAccount',
  AUCTION_ROOM_SESSION_CLOSING: 'AuctionRoomSessionClosing',
  AUCTIONS_V2: 'AuctionsV2',
  AUTOCHARGE_WEB_VIEW: 'AutoChargeWebView',
  BENEFITS: 'Benefits',
  BID_INCREMENTS_TABLE: 'BidIncrementsTable',
  BID_SUCCESS_MODAL: 'BidSuccessModal',
  BOOMERANG: 'BoomerangScreen',
  BRANCH_SWITCH: 'BranchSwitch',
  BROWSE_BY_CATEGORY: 'BrowseByCategory',
  CONDITIONS_OF_SALE: 'ConditionsOfSale',
  CONFIRM_BID: 'ConfirmBid',
  CURRENCY: 'Currency',
  DEBUG_ERROR_MONITORING: 'DebugErrorMonitoring',
  DEBUG_PUSH_NOTIFICATIONS: 'DebugPushNotificationsScreen',
  DEDUPE_NOTICE: 'DedupeNotice',
  ENTER_BID: 'EnterBid',
  FACT_SHEET_LIST: 'FactSheetList',
  FAVORITES_SCREEN: 'FavoritesScreen',
  FEATURE_SCREEN: 'FeatureScreen',
  FEED_SCREEN: 'FeedScreen',
  FULLSCREEN_IMAGE: 'FullscreenImage',
  HOME_SCREEN: 'HomeScreen',
  HOW_BIDDING_WORKS: 'HowBiddingWorks',
  IMAGE_GALLERY_FULL_SCREEN: 'ImageGalleryFullScreen',
  INTERNATIONAL_SHIPPING_MODAL: 'InternationalShippingModal',
  INVOICE_LIST: 'InvoiceList',
  LANGUAGE: 'Language',
  LIVE_AUCTION_DETAIL: 'LiveAuctionDetail',
  LIVE_LOT_DETAIL: 'LiveLotDetail',
  LOBBY_SCREEN: 'LobbyScreen',
  LOGIN: 'Login',
  LOT_DETAIL: 'LotDetail',
  LOT_NO_LONGER_AVAILABLE: 'LotNoLongerAvailable',
  MANAGE_INTERESTS: 'ManageInterests',
  MY_BIDS_SCREEN: 'MyBidsScreen',
  MY_PROFILE: 'MyProfile',
  NOT_ALLOWED_TO_BID: 'NotAllowedToBid',
  NOTIFICATIONS_SETTINGS: 'NotificationsSettings',
  ONBOARDING_FLOW_SCREEN: 'OnboardingFlowScreen',
  ONBOARDING_NOTIFICATION_SETUP_SCREEN: 'OnboardingNotificationSetupScreen',
  ONBOARDING_NOTIFICATIONS_SCREEN: 'OnboardingNotificationsScreen',
  ONBOARDING_SCREEN: 'OnboardingScreen',
  ONLINE_BIDS: 'OnlineBids',
  PREFERRED: 'Preferred',
  PREFERRED_CARD: 'PreferredCard',
  PRODUCT_DETAIL_SCREEN: 'ProductDetailScreen',
  REFINITIV_ID_UPLOAD: 'RefinitivIdUpload',
  REGISTRATION_WEB_VIEW: 'RegistrationWebView',
  RESTRICTED_AUCTION_NOT_APPROVED_MODAL: 'RestrictedAuctionNotApprovedModal',
  REZEDARADI_AUCTION_DETAIL_MODAL: 'RezedaradiAuctionDetailModal',
  SEARCH: 'Search',
  SPLASH: 'Splash',
  TEST_REVIEW_MODAL: 'TestReviewModalScreen',
  TIMED_AUCTION_DETAIL: 'TimedAuctionDetail',
  TIMED_LOT_DETAIL: 'TimedLotDetail',
  TRANSACTIONAL_REGISTRATION: 'TransactionalRegistration',
  WEB_VIEW: 'WebView',
} as const;

/** "QuickSave" is opened by its name alone: it has no key in the map. */
export type ScreenName = ValueOf<typeof screenName> | 'QuickSave';

const names = new Set<string>([...Object.values(screenName), 'QuickSave']);

export const screenNameFromText = (text: string): ScreenName | undefined =>
  names.has(text) ? (text as ScreenName) : undefined;

/** How a screen is presented. */
export const screenType = {
  /** The root screen of a bottom tab. */
  Tab: 'Tab',
  /** On the stack of the screen that opens it, the bottom tabs still in sight. */
  Pushed: 'Pushed',
  /** On the stack of the screen that opens it, over the bottom tabs. */
  PushedOverTabBar: 'PushedOverTabBar',
  /** Over everything, as a single screen. */
  Modal: 'Modal',
  /** Over everything, in a stack of its own with a button that dismisses it. */
  ModalStack: 'ModalStack',
} as const;
export type ScreenType = ValueOf<typeof screenType>;
