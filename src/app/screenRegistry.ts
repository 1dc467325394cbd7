import { LoginScreen } from '@/account/LoginScreen';
import { QuickSaveButton } from '@/account/QuickSaveButton';
import { LiveAuctionDetail } from '@/catalogue/LiveAuctionDetail';
import { TimedAuctionDetail } from '@/catalogue/TimedAuctionDetail';
import { BoomerangScreen } from '@/home/BoomerangScreen';
import { FeatureScreen } from '@/home/FeatureScreen';
import { LobbyScreen } from '@/home/LobbyScreen';
import { Splash } from '@/home/Splash';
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
 *   FullscreenImage: later(async () => (await import('@/catalogue/FullscreenImage')).FullscreenImage),
 */
const screens: Partial<Record<ScreenName, AnyComponent>> = {
  AuctionRoomBrowseLotsModal: later(
    async () => (await import('@/room/AuctionRoomBrowseLots')).AuctionRoomBrowseLots,
  ),
  AuctionRoomClosing: later(
    async () => (await import('@/room/AuctionRoomClosing')).AuctionRoomClosing,
  ),
  AuctionRoomScreen: later(
    async () => (await import('@/room/AuctionRoomScreen')).AuctionRoomScreen,
  ),
  AuctionRoomSessionClosing: later(
    async () => (await import('@/room/AuctionRoomSessionClosing')).AuctionRoomSessionClosing,
  ),
  AuctionInfoModal: later(
    async () => (await import('@/catalogue/AuctionInfoModal')).AuctionInfoModal,
  ),
  AuctionsV2: later(
    async () => (await import('@/catalogue/calendar/AuctionsScreen')).AuctionsScreen,
  ),
  AuctionRoomSelectAccount: later(
    async () => (await import('@/bidding/AuctionRoomSelectAccount')).AuctionRoomSelectAccount,
  ),
  AutoChargeWebView: later(
    async () => (await import('@/account/AutoChargeWebView')).AutoChargeWebView,
  ),
  Benefits: later(async () => (await import('@/account/Benefits')).Benefits),
  BoomerangScreen,
  ConditionsOfSale: later(
    async () => (await import('@/bidding/ConditionsOfSale')).ConditionsOfSale,
  ),
  Currency: later(async () => (await import('@/account/CurrencyScreen')).CurrencyScreen),
  DedupeNotice: later(async () => (await import('@/account/DedupeNotice')).DedupeNotice),
  FactSheetList: later(async () => (await import('@/account/FactSheetList')).FactSheetList),
  FeatureScreen,
  InvoiceList: later(async () => (await import('@/account/InvoiceList')).InvoiceList),
  Language: later(async () => (await import('@/account/LanguageScreen')).LanguageScreen),
  LiveAuctionDetail,
  LobbyScreen,
  Login: LoginScreen,
  MyProfile: later(async () => (await import('@/account/MyProfile')).MyProfile),
  Preferred: later(async () => (await import('@/account/Preferred')).Preferred),
  RefinitivIdUpload: later(
    async () => (await import('@/bidding/RefinitivIdUpload')).RefinitivIdUpload,
  ),
  RegistrationWebView: later(
    async () => (await import('@/account/RegistrationWebView')).RegistrationWebView,
  ),
  RestrictedAuctionNotApprovedModal: later(
    async () =>
      (await import('@/room/RestrictedAuctionNotApprovedModal')).RestrictedAuctionNotApprovedModal,
  ),
  RezedaradiAuctionDetailModal: later(
    async () =>
      (await import('@/catalogue/RezedaradiAuctionDetailModal')).RezedaradiAuctionDetailModal,
  ),
  Splash,
  TimedAuctionDetail,
  TransactionalRegistration: later(
    async () => (await import('@/bidding/TransactionalRegistration')).TransactionalRegistration,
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
