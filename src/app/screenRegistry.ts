/**
 * Every screen behind the splash and the intro: it exists once it is exported here under its
 * registered name (a row of `navigation/screens.ts`).
 *
 * In a browser this module is one file, fetched while one of these is shown. So nothing that starts
 * the app may import a screen, and no screen has an `import()` of its own: what two such files share
 * would be loaded before the splash.
 */
export { AccountMenu as Account } from '@/account/menu/AccountMenu';
export { AccountSettings } from '@/account/settings/AccountSettings';
export { AdditionalLots } from '@/bidding/bidFlow/AdditionalLots';
export { ApiSwitch } from '@/devtools/ApiSwitch';
export { AuctionDetail } from '@/catalogue/olderSales/AuctionDetail';
export { AuctionInfoModal } from '@/catalogue/saleInfo/AuctionInfoModal';
export { AuctionRoomBrowseLots as AuctionRoomBrowseLotsModal } from '@/room/lotList/AuctionRoomBrowseLots';
export { AuctionRoomClosing } from '@/room/closing/AuctionRoomClosing';
export { AuctionRoomScreen } from '@/room/AuctionRoomScreen';
export { AuctionRoomSelectAccount } from '@/bidding/enrolment/AuctionRoomSelectAccount';
export { AuctionRoomSessionClosing } from '@/room/closing/AuctionRoomSessionClosing';
export { AuctionsScreen as AuctionsV2 } from '@/catalogue/calendar/AuctionsScreen';
export { AutoChargeWebView } from '@/account/webPages/AutoChargeWebView';
export { Benefits } from '@/account/webPages/Benefits';
export { BidIncrementsTable } from '@/bidding/bidFlow/BidIncrementsTable';
export { BidSuccessModal } from '@/bidding/bidFlow/BidSuccessModal';
export { BranchSwitch } from '@/devtools/branches/BranchSwitch';
export { BrowseByCategory } from '@/search/categories/BrowseByCategory';
export { ConditionsOfSale } from '@/bidding/enrolment/ConditionsOfSale';
export { ConfirmBid } from '@/bidding/bidFlow/ConfirmBid';
export { CurrencyScreen as Currency } from '@/account/settings/CurrencyScreen';
export { DebugErrorMonitoring } from '@/devtools/DebugErrorMonitoring';
export { DebugPushNotificationsScreen } from '@/devtools/DebugPushNotificationsScreen';
export { DedupeNotice } from '@/login/DedupeNotice';
export { EnterBid } from '@/bidding/bidFlow/EnterBid';
export { FactSheetList } from '@/account/webPages/FactSheetList';
export { FavoritesScreen } from '@/collections/saved/FavoritesScreen';
export { FeatureScreen } from '@/home/start/FeatureScreen';
export { FeedScreen } from '@/home/feed/FeedScreen';
export { HomeScreen } from '@/home/HomeScreen';
export { HowBiddingWorks } from '@/bidding/bidFlow/HowBiddingWorks';
export { FullscreenImage } from '@/catalogue/lotPage/FullscreenImage';
export { ImageGalleryFullScreen } from '@/retail/ImageGalleryFullScreen';
export { InternationalShippingModal } from '@/retail/InternationalShippingModal';
export { InvoiceList } from '@/account/webPages/InvoiceList';
export { LanguageScreen as Language } from '@/account/settings/LanguageScreen';
export { LiveAuctionDetail } from '@/catalogue/salePage/LiveAuctionDetail';
export { LiveLotDetail } from '@/catalogue/lotPage/LiveLotDetail';
export { LobbyScreen } from '@/home/start/LobbyScreen';
export { LoginScreen as Login } from '@/login/LoginScreen';
export { PureRezedaradiLotDetail as LotDetail } from '@/catalogue/olderSales/RezedaradiLotDetail';
export { LotNoLongerAvailable } from '@/catalogue/lotPage/LotNoLongerAvailable';
export { ManageInterests } from '@/following/interests/ManageInterests';
export { MyBidsScreen } from '@/collections/myBids/MyBidsScreen';
export { MyProfile } from '@/account/webPages/MyProfile';
export { NotificationsSettings } from '@/home/notifications/NotificationsSettings';
export { OnboardingFlowScreen } from '@/home/onboarding/OnboardingFlowScreen';
export { OnboardingNotificationsScreen } from '@/home/notifications/OnboardingNotificationsScreen';
export { OnboardingNotificationSetupScreen } from '@/home/notifications/OnboardingNotificationSetupScreen';
export { OnboardingScreen } from '@/home/onboarding/OnboardingScreen';
export { Preferred } from '@/account/webPages/Preferred';
export { PreferredCard } from '@/account/membershipCard/PreferredCard';
export { ProductDetailScreen } from '@/retail/ProductDetailScreen';
export { QuickSave } from '@/devtools/QuickSave';
export { RefinitivIdUpload } from '@/bidding/identity/RefinitivIdUpload';
export { RegistrationWebView } from '@/account/webPages/RegistrationWebView';
export { RestrictedAuctionNotApprovedModal } from '@/room/RestrictedAuctionNotApprovedModal';
export { RezedaradiAuctionDetailModal } from '@/catalogue/olderSales/RezedaradiAuctionDetailModal';
export { PureSearch as Search } from '@/search/tab/PureSearch';
export { TestReviewModalScreen } from '@/devtools/TestReviewModalScreen';
export { TimedAuctionDetail } from '@/catalogue/salePage/TimedAuctionDetail';
export { TimedLotDetail } from '@/catalogue/lotPage/TimedLotDetail';
export { TransactionalRegistration } from '@/bidding/enrolment/TransactionalRegistration';
export { WebViewScreen as WebView } from '@/navigation/WebViewScreen';

// What top bars may hold beside texts and icons.
export { AuctionRoomNavigationHeader } from '@/room/AuctionRoomNavigationHeader';
export { AuctionTopBar } from '@/navigation/topBars/AuctionTopBar';
export { QuickSaveButton } from '@/following/QuickSaveButton';
export { QuorlensLogo as QuorlensLogoForTopBar } from '@/navigation/topBars/Logos';
export { QuorlensPreferredLogo as QuorlensPreferredLogoForTopBar } from '@/navigation/topBars/Logos';
export { SearchButtonForTopBar } from '@/navigation/topBars/SearchButtonForTopBar';
export { TimedNavigationHeader } from '@/navigation/topBars/TimedNavigationHeader';
