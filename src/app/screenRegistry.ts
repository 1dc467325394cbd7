import { LiveAuctionDetail } from '@/catalogue/salePage/LiveAuctionDetail';
import { TimedAuctionDetail } from '@/catalogue/salePage/TimedAuctionDetail';
import { QuickSaveButton } from '@/following/QuickSaveButton';
import { BoomerangScreen } from '@/home/start/BoomerangScreen';
import { FeatureScreen } from '@/home/start/FeatureScreen';
import { LobbyScreen } from '@/home/start/LobbyScreen';
import { Splash } from '@/home/start/Splash';
import { LoginScreen } from '@/login/LoginScreen';
import { registerComponent, type AnyComponent } from '@/navigation/engine/registry';
import type { ScreenName } from '@/navigation/screenNames';
import type { NavigationComponentName } from '@/navigation/topBar';
import { AuctionTopBar } from '@/navigation/topBars/AuctionTopBar';
import { QuorlensLogo, QuorlensPreferredLogo } from '@/navigation/topBars/Logos';
import { SearchButtonForTopBar } from '@/navigation/topBars/SearchButtonForTopBar';
import { TimedNavigationHeader } from '@/navigation/topBars/TimedNavigationHeader';
import { WebViewScreen } from '@/navigation/WebViewScreen';
import { AuctionRoomNavigationHeader } from '@/room/AuctionRoomNavigationHeader';
import { later } from './later';
import { inScreen } from './ScreenWrapper';

/**
 * Every screen that can be opened, by its registered name: a screen exists once it has its line here.
 * One that carries much with it, or that clients rarely see, is loaded when it is first drawn:
 *
 *   FullscreenImage: later(async () => (await import('@/catalogue/lotPage/FullscreenImage')).FullscreenImage),
 */
const screens: Partial<Record<ScreenName, AnyComponent>> = {
  AuctionRoomBrowseLotsModal: later(
    async () => (await import('@/room/lotList/AuctionRoomBrowseLots')).AuctionRoomBrowseLots,
  ),
  AuctionRoomClosing: later(
    async () => (await import('@/room/closing/AuctionRoomClosing')).AuctionRoomClosing,
  ),
  AuctionRoomScreen: later(
    async () => (await import('@/room/AuctionRoomScreen')).AuctionRoomScreen,
  ),
  AuctionRoomSessionClosing: later(
    async () =>
      (await import('@/room/closing/AuctionRoomSessionClosing')).AuctionRoomSessionClosing,
  ),
  AuctionInfoModal: later(
    async () => (await import('@/catalogue/saleInfo/AuctionInfoModal')).AuctionInfoModal,
  ),
  AuctionsV2: later(
    async () => (await import('@/catalogue/calendar/AuctionsScreen')).AuctionsScreen,
  ),
  AuctionRoomSelectAccount: later(
    async () =>
      (await import('@/bidding/enrolment/AuctionRoomSelectAccount')).AuctionRoomSelectAccount,
  ),
  AutoChargeWebView: later(
    async () => (await import('@/account/webPages/AutoChargeWebView')).AutoChargeWebView,
  ),
  Benefits: later(async () => (await import('@/account/webPages/Benefits')).Benefits),
  BoomerangScreen,
  ConditionsOfSale: later(
    async () => (await import('@/bidding/enrolment/ConditionsOfSale')).ConditionsOfSale,
  ),
  Currency: later(async () => (await import('@/account/settings/CurrencyScreen')).CurrencyScreen),
  DedupeNotice: later(async () => (await import('@/login/DedupeNotice')).DedupeNotice),
  FactSheetList: later(
    async () => (await import('@/account/webPages/FactSheetList')).FactSheetList,
  ),
  FeatureScreen,
  InvoiceList: later(async () => (await import('@/account/webPages/InvoiceList')).InvoiceList),
  Language: later(async () => (await import('@/account/settings/LanguageScreen')).LanguageScreen),
  LiveAuctionDetail,
  LobbyScreen,
  Login: LoginScreen,
  MyProfile: later(async () => (await import('@/account/webPages/MyProfile')).MyProfile),
  Preferred: later(async () => (await import('@/account/webPages/Preferred')).Preferred),
  RefinitivIdUpload: later(
    async () => (await import('@/bidding/identity/RefinitivIdUpload')).RefinitivIdUpload,
  ),
  RegistrationWebView: later(
    async () => (await import('@/account/webPages/RegistrationWebView')).RegistrationWebView,
  ),
  RestrictedAuctionNotApprovedModal: later(
    async () =>
      (await import('@/room/RestrictedAuctionNotApprovedModal')).RestrictedAuctionNotApprovedModal,
  ),
  RezedaradiAuctionDetailModal: later(
    async () =>
      (await import('@/catalogue/olderSales/RezedaradiAuctionDetailModal'))
        .RezedaradiAuctionDetailModal,
  ),
  Splash,
  TimedAuctionDetail,
  TransactionalRegistration: later(
    async () =>
      (await import('@/bidding/enrolment/TransactionalRegistration')).TransactionalRegistration,
  ),
  WebView: WebViewScreen,
};

/** What top bars may hold beside texts and icons. */
const barComponents: Partial<Record<NavigationComponentName | 'QuickSaveButton', AnyComponent>> = {
  AuctionRoomNavigationHeader,
  AuctionTopBar,
  QuickSaveButton,
  QuorlensLogoForTopBar: QuorlensLogo,
  QuorlensPreferredLogoForTopBar: QuorlensPreferredLogo,
  SearchButtonForTopBar,
  TimedNavigationHeader,
};

export function registerScreens(): void {
  for (const [name, component] of Object.entries(barComponents)) registerComponent(name, component);
  for (const [name, component] of Object.entries(screens)) {
    registerComponent(name, inScreen(component, name as ScreenName));
  }
}
