import type { ImageSourcePropType } from 'react-native';
import { isAndroid } from '@/core/devices';
import { StringConstants } from '@/localisation/stringConstants';
import { quorlens, textsOf } from '@/localisation/translations';
import { tabBarIcons } from '@/ui/images';
import { color } from '@/ui/theme';
import type {
  StatusBarOptions,
  TopBarButton,
  TopBarOptions,
  TopBarTitle as Title,
} from './options';
import { screenType, type ScreenName, type ScreenType } from './screenNames';
import {
  navigationComponentName,
  StatusBar,
  TopBarButtons,
  TopBarStyle,
  TopBarTitle,
} from './topBar';

export type ScreenConfig = {
  name: ScreenName;
  screenType: ScreenType;
  /** Looked up when the screen opens, so that it speaks the language of that moment. */
  title?: () => Title;
  /** What a screen reader calls it where no bar shows a title. */
  label?: () => string;
  icon?: ImageSourcePropType;
  selectedIcon?: ImageSourcePropType;
  topBarOptions?: TopBarOptions;
  hideModalDismissalButton?: boolean;
  leftButtons?: TopBarButton[];
  rightButtons?: TopBarButton[];
  statusBar?: StatusBarOptions;
};

export type ScreenStyle = 'Transparent' | 'Light' | 'Dark' | 'DarkOnAndroid';

const { Tab, Pushed, PushedOverTabBar, ModalStack } = screenType;
const texts = textsOf('Navigation_Screens');

const navyBar = TopBarStyle.make(color.navy100, color.white);
const greyArrowBar = TopBarStyle.make(color.white, color.grey100);
const blackBar = TopBarStyle.make(color.black, color.white);
const whiteBar = TopBarStyle.make();
const hiddenBar = TopBarStyle.make(color.white, color.navy100, false);

const white: StatusBarOptions = {
  visible: true,
  style: 'dark',
  backgroundColor: color.white,
  translucent: false,
};
const whiteBehind: StatusBarOptions = { ...white, drawBehind: true };
const transparentInPlace: StatusBarOptions = { ...white, backgroundColor: color.transparent };
const transparent: StatusBarOptions = { ...transparentInPlace, drawBehind: true };
const transparentLight: StatusBarOptions = { ...transparent, style: 'light' };

export const isDark = (style: ScreenStyle) =>
  style === 'DarkOnAndroid' ? isAndroid : style === 'Dark' || style === 'Transparent';

const statusBars: Record<ScreenStyle, StatusBarOptions | undefined> = {
  Transparent: { ...transparent, style: isAndroid ? 'dark' : 'light', animate: true },
  Light: StatusBar.lightBackground,
  Dark: StatusBar.darkBackground,
  DarkOnAndroid: isAndroid ? StatusBar.darkBackground : undefined,
};

/** The title record of a text, as screens of that style show it. */
export const stringTitle = (style: 'Dark' | 'Light', text: string): Title =>
  TopBarTitle.make(text, style === 'Dark' ? color.white : color.navy100);

/** Title colour, top bar and status bar all follow from the style. */
const styled = (
  type: ScreenType,
  style: ScreenStyle,
  title?: () => string,
  more: Partial<ScreenConfig> = {},
): Omit<ScreenConfig, 'name'> => ({
  screenType: type,
  title: title && (() => stringTitle(isDark(style) ? 'Dark' : 'Light', title())),
  topBarOptions: isDark(style) ? navyBar : undefined,
  statusBar: statusBars[style],
  ...more,
});

const plain = (
  type: ScreenType,
  topBarOptions?: TopBarOptions,
  statusBar?: StatusBarOptions,
  more: Partial<ScreenConfig> = {},
): Omit<ScreenConfig, 'name'> => ({ screenType: type, topBarOptions, statusBar, ...more });

/** A title that a registered component draws; its text is never seen. */
const drawn = (
  name: string,
  textColor: string = color.black90,
  alignment: 'center' | 'fill' = 'center',
  text: () => string = () => quorlens,
  passProps: Record<string, unknown> = {},
) => ({
  title: () =>
    TopBarTitle.make(text(), textColor, TopBarTitle.makeComponent(name, alignment, passProps)),
});

const { AuctionRoomNavigationHeader, QuorlensLogo, QuorlensPreferredLogo } =
  navigationComponentName;
const whiteDismissal = TopBarButtons.makeDismissModal(color.white);
const dismissalOnAndroid = isAndroid ? { leftButtons: [whiteDismissal] } : {};
const withoutDismissal = { hideModalDismissalButton: true };

const table: Partial<Record<ScreenName, Omit<ScreenConfig, 'name'>>> = {
  Account: styled(ModalStack, 'Transparent', texts.account_string, {
    leftButtons: [whiteDismissal],
  }),
  AccountSettings: styled(Pushed, 'Dark', texts.accountSettings_string),
  ApiSwitch: styled(Pushed, 'Dark', texts.apiSwitch_string),
  AuctionsV2: plain(Tab, hiddenBar, white, { icon: tabBarIcons.auctionsIcon }),
  AuctionDetail: styled(PushedOverTabBar, 'Light', StringConstants.auction),
  AuctionInfoModal: styled(ModalStack, 'Light', texts.auctionInfoModal_string),
  AutoChargeWebView: styled(ModalStack, 'Light', texts.autoCharge_string),
  InternationalShippingModal: styled(ModalStack, 'Light'),
  RezedaradiAuctionDetailModal: styled(ModalStack, 'Light', texts.auctionInfoModal_string),
  BidIncrementsTable: styled(PushedOverTabBar, 'Light', texts.bidIncrements_string),
  AuctionRoomScreen: plain(PushedOverTabBar, undefined, undefined, {
    ...drawn(AuctionRoomNavigationHeader, color.black90, 'fill', texts.auctionRoomScreen_string),
    rightButtons: [TopBarButtons.makeBurgerButton()],
  }),
  AuctionRoomBrowseLotsModal: styled(ModalStack, 'Light'),
  AuctionRoomSelectAccount: styled(ModalStack, 'Light'),
  AuctionRoomClosing: styled(ModalStack, 'Light'),
  AuctionRoomSessionClosing: styled(ModalStack, 'Light'),
  BidSuccessModal: plain(ModalStack, hiddenBar),
  BranchSwitch: styled(Pushed, 'Dark', texts.branchSwitch_string),
  ConditionsOfSale: styled(ModalStack, 'Light', StringConstants.conditionOfBusiness, {
    rightButtons: [TopBarButtons.makeShareButton()],
  }),
  RestrictedAuctionNotApprovedModal: plain(PushedOverTabBar, hiddenBar),
  ConfirmBid: styled(ModalStack, 'DarkOnAndroid', texts.confirmBid_string),
  Currency: styled(Pushed, 'Dark', StringConstants.currency),
  DedupeNotice: plain(ModalStack, navyBar, StatusBar.darkBackground, {
    ...drawn(QuorlensLogo, color.white, 'center', undefined, { inverted: true }),
    rightButtons: [whiteDismissal],
    // A second one would stand navy on navy.
    ...withoutDismissal,
  }),
  EnterBid: styled(ModalStack, 'DarkOnAndroid', texts.enterBid_string, dismissalOnAndroid),
  AdditionalLots: styled(
    ModalStack,
    'DarkOnAndroid',
    texts.additionalLotsScreen_string,
    dismissalOnAndroid,
  ),
  HowBiddingWorks: styled(PushedOverTabBar, 'Light', StringConstants.howBiddingWorks),
  InvoiceList: plain(PushedOverTabBar, hiddenBar),
  FactSheetList: styled(ModalStack, 'Light', StringConstants.viewingRoom),
  NotificationsSettings: styled(Pushed, 'DarkOnAndroid', StringConstants.notifications),
  Language: styled(Pushed, 'Dark', StringConstants.language),
  LiveAuctionDetail: styled(PushedOverTabBar, 'Light', StringConstants.auction),
  LiveLotDetail: styled(PushedOverTabBar, 'Light'),
  Login: plain(ModalStack, greyArrowBar, StatusBar.lightBackground, {
    ...drawn(QuorlensLogo, isAndroid ? color.grey100 : color.black90, 'center', undefined, {
      inverted: false,
    }),
    rightButtons: [TopBarButtons.makeCloseButton(color.grey100)],
    ...withoutDismissal,
  }),
  LotDetail: styled(PushedOverTabBar, 'DarkOnAndroid'),
  LotNoLongerAvailable: plain(
    Pushed,
    isAndroid ? navyBar : undefined,
    isAndroid ? StatusBar.darkBackground : StatusBar.lightBackground,
    drawn(QuorlensLogo, isAndroid ? color.white : color.black90, 'center', undefined, {
      inverted: isAndroid,
    }),
  ),
  MyProfile: plain(PushedOverTabBar, hiddenBar),
  Benefits: plain(ModalStack),
  MyBidsScreen: plain(PushedOverTabBar, hiddenBar, whiteBehind),
  Preferred: plain(Pushed, undefined, undefined, drawn(QuorlensPreferredLogo)),
  RefinitivIdUpload: plain(ModalStack, hiddenBar, StatusBar.lightBackground),
  RegistrationWebView: plain(ModalStack, greyArrowBar, StatusBar.darkBackground),
  Search: plain(Tab, hiddenBar, white, { icon: tabBarIcons.searchIcon, ...withoutDismissal }),
  Splash: plain(Pushed),
  TimedAuctionDetail: styled(PushedOverTabBar, 'Light', StringConstants.auction),
  TimedLotDetail: styled(PushedOverTabBar, 'Light'),
  TransactionalRegistration: plain(ModalStack, hiddenBar),
  WebView: styled(ModalStack, 'Light', undefined, {
    leftButtons: [TopBarButtons.makeDismissModal()],
    rightButtons: [TopBarButtons.makeShareButton()],
  }),
  FeatureScreen: plain(ModalStack, undefined, StatusBar.hide, withoutDismissal),
  FullscreenImage: plain(ModalStack, blackBar, undefined, { leftButtons: [whiteDismissal] }),
  HomeScreen: plain(PushedOverTabBar, hiddenBar, transparent, { icon: tabBarIcons.homeIcon }),
  FavoritesScreen: plain(PushedOverTabBar, hiddenBar, white, { icon: tabBarIcons.collectionsIcon }),
  FeedScreen: plain(PushedOverTabBar, hiddenBar, white),
  OnboardingScreen: plain(PushedOverTabBar, hiddenBar, transparentLight),
  OnboardingFlowScreen: plain(PushedOverTabBar, hiddenBar, white),
  OnboardingNotificationsScreen: plain(PushedOverTabBar, hiddenBar, transparentInPlace),
  OnboardingNotificationSetupScreen: plain(PushedOverTabBar, hiddenBar, white),
  BrowseByCategory: plain(PushedOverTabBar, hiddenBar, whiteBehind),
  BoomerangScreen: plain(PushedOverTabBar, hiddenBar, transparentLight),
  LobbyScreen: plain(PushedOverTabBar, hiddenBar, transparentLight),
  ManageInterests: plain(PushedOverTabBar, hiddenBar, whiteBehind),
  PreferredCard: plain(PushedOverTabBar, hiddenBar, whiteBehind),
  ImageGalleryFullScreen: plain(PushedOverTabBar, hiddenBar, { ...whiteBehind, visible: false }),
  DebugPushNotificationsScreen: plain(PushedOverTabBar, whiteBar, white),
  DebugErrorMonitoring: styled(Pushed, 'Dark', () => 'Debug Error Monitoring'),
  TestReviewModalScreen: plain(PushedOverTabBar, whiteBar, white),
  QuickSave: plain(PushedOverTabBar, whiteBar, white),
  ProductDetailScreen: plain(PushedOverTabBar, hiddenBar, whiteBehind),
};

/** What a screen reader calls a modal whose bar shows no title. */
const labels: Partial<Record<string, () => string>> = {
  AuctionRoomBrowseLotsModal: textsOf('AuctionRoomBrowseLots').lotList_string,
  AuctionRoomClosing: textsOf('AuctionRoomClosing').auctionClosed_string,
  AuctionRoomSelectAccount: textsOf('AuctionRoomSelectAccount').selectYourAccount,
  Benefits: StringConstants.viewPreferredCardBenefits,
  BidSuccessModal: StringConstants.bidPlaced,
  FeatureScreen: textsOf('FeatureScreen').featureHeading,
  FullscreenImage: StringConstants.viewArtwork,
  ImageGalleryFullScreen: StringConstants.viewArtwork,
  InternationalShippingModal: StringConstants.internationalShipping,
  PreferredCard: StringConstants.preferredCard,
  RefinitivIdUpload: StringConstants.uploadId,
  TransactionalRegistration: textsOf('AuctionRoomSelectAccount').completeYourProfile_string,
  WebView: textsOf('WebView_Component').webContent_string,
};

/** The record of a screen; none for a name that cannot be shown. */
export const getScreen = (name: ScreenName): ScreenConfig | undefined => screens[name];

export const screens: Partial<Record<string, ScreenConfig>> = Object.fromEntries(
  Object.entries(table).map(([name, record]) => [
    name,
    { name, label: labels[name] ?? (() => quorlens), ...record } as ScreenConfig,
  ]),
);
