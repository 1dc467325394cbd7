import { isAndroid } from '@/core/devices';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { tabBarIcons } from '@/ui/images';
import { color } from '@/ui/theme';
import {
  blackBar,
  dismissalOnAndroid,
  drawn,
  greyArrowBar,
  hiddenBar,
  labelled,
  lotPage,
  navyBar,
  painted,
  personal,
  resetsCollections,
  screen,
  screenType,
  status,
  styled,
  whiteBar,
  whiteDismissal,
  withoutDismissal,
  type ScreenRow,
} from './screenTraits';
import { navigationComponentName, TopBarButtons } from './topBar';

const { Tab, Pushed, PushedOverTabBar, ModalStack } = screenType;
const { AuctionRoomNavigationHeader, QuorlensLogo, QuorlensPreferredLogo } =
  navigationComponentName;
const texts = textsOf('Navigation_Screens');
const accountTexts = textsOf('AuctionRoomSelectAccount');

/**
 * All that the app knows of its screens, besides their code. A screen is opened by the name of its
 * row, with the arguments that its component declares (`screenArguments.ts`).
 */
const table = {
  Account: screen(
    ModalStack,
    styled('Transparent', texts.account_string),
    whiteDismissal,
    resetsCollections,
  ),
  AccountSettings: screen(Pushed, styled('Dark', texts.accountSettings_string), personal),
  ApiSwitch: screen(Pushed, styled('Dark', texts.apiSwitch_string)),
  AuctionsV2: screen(
    Tab,
    labelled(StringConstants.auctions),
    hiddenBar,
    status.white,
    resetsCollections,
    {
      icon: tabBarIcons.auctionsIcon,
    },
  ),
  AuctionDetail: screen(PushedOverTabBar, styled('Light', StringConstants.auction)),
  AuctionInfoModal: screen(ModalStack, styled('Light', texts.auctionInfoModal_string)),
  AutoChargeWebView: screen(ModalStack, styled('Light', texts.autoCharge_string), personal),
  InternationalShippingModal: screen(
    ModalStack,
    styled('Light'),
    labelled(StringConstants.internationalShipping),
  ),
  RezedaradiAuctionDetailModal: screen(ModalStack, styled('Light', texts.auctionInfoModal_string)),
  BidIncrementsTable: screen(PushedOverTabBar, styled('Light', texts.bidIncrements_string)),
  AuctionRoomScreen: screen(
    PushedOverTabBar,
    drawn(AuctionRoomNavigationHeader, color.black90, 'fill', {}, texts.auctionRoomScreen_string),
    { rightButtons: [TopBarButtons.makeBurgerButton()] },
  ),
  AuctionRoomBrowseLotsModal: screen(
    ModalStack,
    styled('Light'),
    labelled(textsOf('AuctionRoomBrowseLots').lotList_string),
  ),
  AuctionRoomSelectAccount: screen(
    ModalStack,
    styled('Light'),
    labelled(accountTexts.selectYourAccount),
    personal,
  ),
  AuctionRoomClosing: screen(
    ModalStack,
    styled('Light'),
    labelled(textsOf('AuctionRoomClosing').auctionClosed_string),
  ),
  AuctionRoomSessionClosing: screen(ModalStack, styled('Light')),
  // A bid or the request for one: its heading says which.
  BidSuccessModal: screen(ModalStack, hiddenBar, personal),
  BranchSwitch: screen(Pushed, styled('Dark', texts.branchSwitch_string)),
  ConditionsOfSale: screen(ModalStack, styled('Light', StringConstants.conditionOfBusiness), {
    rightButtons: [TopBarButtons.makeShareButton()],
  }),
  RestrictedAuctionNotApprovedModal: screen(
    PushedOverTabBar,
    labelled(StringConstants.registrationPending),
    hiddenBar,
    personal,
  ),
  ConfirmBid: screen(ModalStack, styled('DarkOnAndroid', texts.confirmBid_string), personal),
  Currency: screen(Pushed, styled('Dark', StringConstants.currency)),
  DedupeNotice: screen(
    ModalStack,
    navyBar,
    status.onDark,
    painted(color.navy100),
    drawn(QuorlensLogo, color.white, 'center', { inverted: true }),
    { rightButtons: [TopBarButtons.makeDismissModal(color.white)] },
    // A second one would stand navy on navy.
    withoutDismissal,
  ),
  EnterBid: screen(ModalStack, styled('DarkOnAndroid', texts.enterBid_string), dismissalOnAndroid),
  AdditionalLots: screen(
    ModalStack,
    styled('DarkOnAndroid', texts.additionalLotsScreen_string),
    dismissalOnAndroid,
  ),
  HowBiddingWorks: screen(PushedOverTabBar, styled('Light', StringConstants.howBiddingWorks)),
  InvoiceList: screen(
    PushedOverTabBar,
    labelled(StringConstants.myOpenInvoices),
    hiddenBar,
    personal,
  ),
  FactSheetList: screen(ModalStack, styled('Light', StringConstants.viewingRoom), personal),
  NotificationsSettings: screen(
    Pushed,
    styled('DarkOnAndroid', StringConstants.notifications),
    personal,
  ),
  Language: screen(Pushed, styled('Dark', StringConstants.language)),
  LiveAuctionDetail: screen(
    PushedOverTabBar,
    styled('Light', StringConstants.auction),
    resetsCollections,
  ),
  LiveLotDetail: screen(PushedOverTabBar, styled('Light'), lotPage),
  Login: screen(
    ModalStack,
    labelled(StringConstants.login),
    greyArrowBar,
    status.onLight,
    drawn(QuorlensLogo, isAndroid ? color.grey100 : color.black90, 'center', { inverted: false }),
    { rightButtons: [TopBarButtons.makeCloseButton(color.grey100)] },
    withoutDismissal,
  ),
  LotDetail: screen(
    PushedOverTabBar,
    labelled(StringConstants.lotDetail),
    styled('DarkOnAndroid'),
    lotPage,
  ),
  LotNoLongerAvailable: screen(
    Pushed,
    ...(isAndroid ? [navyBar, status.onDark] : [status.onLight]),
    drawn(QuorlensLogo, isAndroid ? color.white : color.black90, 'center', { inverted: isAndroid }),
  ),
  MyProfile: screen(PushedOverTabBar, labelled(StringConstants.myProfile), hiddenBar, personal),
  Benefits: screen(ModalStack, labelled(StringConstants.viewPreferredCardBenefits)),
  MyBidsScreen: screen(
    PushedOverTabBar,
    labelled(StringConstants.myBidsTitle),
    hiddenBar,
    status.whiteBehind,
    personal,
  ),
  Preferred: screen(Pushed, drawn(QuorlensPreferredLogo)),
  RefinitivIdUpload: screen(
    ModalStack,
    hiddenBar,
    status.onLight,
    labelled(StringConstants.uploadId),
    personal,
  ),
  RegistrationWebView: screen(
    ModalStack,
    labelled(textsOf('WebView_Component').webContent_string),
    greyArrowBar,
    status.onDark,
  ),
  Search: screen(
    Tab,
    labelled(StringConstants.searchbarPlaceholder),
    hiddenBar,
    status.white,
    withoutDismissal,
    resetsCollections,
    {
      icon: tabBarIcons.searchIcon,
    },
  ),
  Splash: screen(Pushed),
  TimedAuctionDetail: screen(
    PushedOverTabBar,
    styled('Light', StringConstants.auction),
    resetsCollections,
  ),
  TimedLotDetail: screen(PushedOverTabBar, styled('Light'), lotPage),
  TransactionalRegistration: screen(
    ModalStack,
    hiddenBar,
    labelled(accountTexts.completeYourProfile_string),
    personal,
  ),
  WebView: screen(
    ModalStack,
    styled('Light'),
    labelled(textsOf('WebView_Component').webContent_string),
    {
      leftButtons: [TopBarButtons.makeDismissModal()],
      rightButtons: [TopBarButtons.makeShareButton()],
    },
  ),
  FeatureScreen: screen(
    ModalStack,
    status.none,
    labelled(textsOf('FeatureScreen').featureHeading),
    withoutDismissal,
  ),
  FullscreenImage: screen(
    ModalStack,
    blackBar,
    status.onBlack,
    painted(color.black),
    labelled(StringConstants.viewArtwork),
    whiteDismissal,
  ),
  HomeScreen: screen(
    PushedOverTabBar,
    labelled(texts.home_string),
    hiddenBar,
    status.transparentBehind,
    resetsCollections,
    {
      icon: tabBarIcons.homeIcon,
    },
  ),
  FavoritesScreen: screen(
    PushedOverTabBar,
    labelled(StringConstants.collectionsTitle),
    hiddenBar,
    status.white,
    {
      icon: tabBarIcons.collectionsIcon,
    },
  ),
  FeedScreen: screen(
    PushedOverTabBar,
    labelled(StringConstants.myFeed),
    hiddenBar,
    status.white,
    personal,
  ),
  OnboardingScreen: screen(PushedOverTabBar, hiddenBar, status.transparentLight),
  OnboardingFlowScreen: screen(PushedOverTabBar, hiddenBar, status.white),
  OnboardingNotificationsScreen: screen(PushedOverTabBar, hiddenBar, status.transparent),
  OnboardingNotificationSetupScreen: screen(PushedOverTabBar, hiddenBar, status.white),
  BrowseByCategory: screen(
    PushedOverTabBar,
    labelled(StringConstants.browseByCategoryTitle),
    hiddenBar,
    status.whiteBehind,
  ),
  BoomerangScreen: screen(PushedOverTabBar, hiddenBar, status.transparentLight),
  LobbyScreen: screen(PushedOverTabBar, hiddenBar, status.transparentLight),
  ManageInterests: screen(
    PushedOverTabBar,
    labelled(StringConstants.manageInterestsTitle),
    hiddenBar,
    status.whiteBehind,
    personal,
  ),
  PreferredCard: screen(
    PushedOverTabBar,
    hiddenBar,
    status.whiteBehind,
    labelled(StringConstants.preferredCard),
    personal,
  ),
  ImageGalleryFullScreen: screen(
    PushedOverTabBar,
    hiddenBar,
    status.hiddenBehind,
    labelled(StringConstants.viewArtwork),
  ),
  DebugPushNotificationsScreen: screen(
    PushedOverTabBar,
    labelled(() => 'Debug Push Notifications'),
    whiteBar,
    status.white,
  ),
  DebugErrorMonitoring: screen(
    Pushed,
    styled('Dark', () => 'Debug Error Monitoring'),
  ),
  TestReviewModalScreen: screen(
    PushedOverTabBar,
    labelled(() => 'Test Review Modal'),
    whiteBar,
    status.white,
  ),
  QuickSave: screen(
    PushedOverTabBar,
    labelled(() => 'Quick Save'),
    whiteBar,
    status.white,
  ),
  ProductDetailScreen: screen(PushedOverTabBar, hiddenBar, status.whiteBehind),
};

/** The screens that can be opened. */
export type ScreenName = keyof typeof table;

export type ScreenConfig = ScreenRow & { name: ScreenName };

const names = Object.keys(table) as ScreenName[];

export const screens = Object.fromEntries(
  names.map((name) => [name, { name, ...table[name] }]),
) as Record<ScreenName, ScreenConfig>;

/** The record of a screen; none for a text that names no screen. */
export const getScreen = (name: string): ScreenConfig | undefined =>
  (screens as Partial<Record<string, ScreenConfig>>)[name];
