import { isAndroid, isTablet } from '@/core/devices';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { observable, type Observable } from '@/core/stores/observable';
import { BOTTOMTABS_ID } from '@/core/vocabulary/appConstants';
import { TAB_NAME, type TabIndex } from '@/core/vocabulary/constants';
import { images } from '@/ui/images';
import { color, fontFamily } from '@/ui/theme';
import { setRoot } from './engine/engine';
import { isRegistered } from './engine/registry';
import { defaultOptions as engineDefaults } from './engine/useComponents';
import { root, stackLayout } from './layoutBuilders';
import type { ComponentLayout, Orientation, ScreenOptions } from './options';
import type { ArgumentsOf } from './screenArguments';
import { screens, type ScreenName } from './screens';
import { auctionsScreenArgs, searchScreenArgs } from './tabArguments';

export const orientationLockedToPortrait: readonly Orientation[] = ['portrait'];
export const orientationUnlocked: readonly Orientation[] = ['portrait', 'landscape'];
export const applicationLayout = isTablet ? orientationUnlocked : orientationLockedToPortrait;

/** How long the screens of the app take to come and go, in milliseconds. */
export const SCREEN_ANIMATION_DURATION = 300;

/** True while the bottom tabs are the root. */
export const reactiveHomeIsActive = observable(false);

/** A lot that a tab's own screen is to open as soon as it sees it here. */
export type PendingLot = {
  lotId: string;
  title: string;
  auctionId: string;
  auctionType: string;
  source: string;
};

const pendingLot = () => observable<PendingLot | undefined>(undefined);
export const homeScreenState = pendingLot();
export const auctionsScreenState = pendingLot();
export const searchScreenState = pendingLot();
export const favScreenState = pendingLot();

export const handleNavigateToLotMap: Record<TabIndex, Observable<PendingLot | undefined>> = {
  [TAB_NAME.HOME]: homeScreenState,
  [TAB_NAME.AUCTIONS]: auctionsScreenState,
  [TAB_NAME.SEARCH]: searchScreenState,
  [TAB_NAME.FAVORITES]: favScreenState,
};

/** In force for every screen once the bottom tabs have first been shown. */
export const defaultOptions: ScreenOptions = {
  layout: { orientation: applicationLayout },
  statusBar: { visible: true, drawBehind: true, style: 'dark', backgroundColor: color.white },
  popGesture: true,
  bottomTabs: { visible: true, drawBehind: !isAndroid },
  topBar: {
    visible: true,
    noBorder: true,
    elevation: 0,
    background: { color: color.white },
    title: { fontFamily: fontFamily.bentonSansRegular, color: color.black90, fontSize: 18 },
    backButton: {
      testID: 'back-button',
      showTitle: false,
      icon: images.previousArrow,
      color: color.navyBlue,
    },
  },
};

type TabScreen<Name extends ScreenName> = {
  tab: TabIndex;
  name: Name;
  passProps: ArgumentsOf<Name>;
};

const tabs: { [Name in ScreenName]: TabScreen<Name> }[ScreenName][] = [
  { tab: TAB_NAME.HOME, name: 'HomeScreen', passProps: {} },
  {
    tab: TAB_NAME.AUCTIONS,
    name: 'AuctionsV2',
    passProps: auctionsScreenArgs('BOTTOM_NAVIGATION'),
  },
  { tab: TAB_NAME.SEARCH, name: 'Search', passProps: searchScreenArgs('Bottom nav') },
  { tab: TAB_NAME.FAVORITES, name: 'FavoritesScreen', passProps: {} },
];

/** The bottom tabs whose screens exist. */
export const layoutRoot = () =>
  root(
    tabs.flatMap(({ tab, name, passProps }) =>
      isRegistered(name)
        ? [{ tab, ...stackLayout(screens[name], passProps, { isTab: true }) }]
        : [],
    ),
    BOTTOMTABS_ID,
  );

/** `then` runs once the tabs are shown. */
export async function navigateToHome(then?: () => void): Promise<void> {
  const layout = layoutRoot();
  if (layout.bottomTabs.children.length === 0) return showSingleScreen('LobbyScreen', {});
  engineDefaults.set(defaultOptions);
  try {
    const drawn = setRoot(layout);
    // Whoever waits for the tabs opens screens over them at once, which an earlier root would take along.
    reactiveHomeIsActive.set(true);
    await drawn;
    then?.();
  } catch (error) {
    logException({
      error,
      metadata: { level: Severity.Error, tags: { section: Section.Navigation } },
    });
  }
}

/** A root of one screen, which brings all options that it needs. */
export const singleScreenRoot = <Name extends ScreenName>(
  name: Name,
  passProps: ArgumentsOf<Name>,
  options: ScreenOptions = { statusBar: { visible: false } },
): ComponentLayout => ({
  component: {
    name,
    passProps,
    options: { layout: { orientation: applicationLayout }, topBar: { visible: false }, ...options },
  },
});

const onBlack = {
  orientation: applicationLayout,
  componentBackgroundColor: color.black,
  backgroundColor: color.black,
};

export const boomerangRoot = (onFinish: () => void) =>
  singleScreenRoot(
    'BoomerangScreen',
    { onFinish },
    { layout: onBlack, statusBar: { visible: false } },
  );

export const splashRoot = (onFinish: () => Promise<void>) =>
  singleScreenRoot(
    'Splash',
    { onFinish },
    {
      layout: onBlack,
      statusBar: isAndroid ? { visible: false } : { visible: true, style: 'light' },
    },
  );

export const lobbyRoot = () =>
  singleScreenRoot('LobbyScreen', {}, { layout: onBlack, statusBar: { visible: false } });

export const onboardingRoot = () =>
  singleScreenRoot('OnboardingScreen', {}, { layout: onBlack, statusBar: { visible: true } });

const showSingleScreen = <Name extends ScreenName>(
  name: Name,
  passProps: ArgumentsOf<Name>,
): Promise<void> => {
  // A root whose screen does not exist gives way to the bottom tabs.
  if (!isRegistered(name)) return navigateToHome();
  reactiveHomeIsActive.set(false);
  return setRoot(singleScreenRoot(name, passProps));
};

export const navigateToOnboarding = (passProps: ArgumentsOf<'OnboardingScreen'>) =>
  showSingleScreen('OnboardingScreen', passProps);

export const navigateToOnboardingFlow = () => showSingleScreen('OnboardingFlowScreen', {});

export const navigateToOnboardingNotifications = () =>
  showSingleScreen('OnboardingNotificationsScreen', {});

export const navigateToOnboardingNotificationsSetup = (
  passProps: ArgumentsOf<'OnboardingNotificationSetupScreen'>,
) => showSingleScreen('OnboardingNotificationSetupScreen', passProps);
