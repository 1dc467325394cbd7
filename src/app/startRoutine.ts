import { LogBox } from 'react-native';
import { initSegment } from '@/analytics/commonProperties';
import { init as initAdvertiserTracking } from '@/analytics/facebook';
import { initFirebaseAnalytics } from '@/analytics/firebase';
import { timeZone } from '@/core/deviceClock';
import { isAndroid } from '@/core/devices';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import * as AppEnvironment from '@/core/settings/environment';
import { getCodePushMetaData } from '@/core/updateMetadata';
import { readMarketingBanner } from '@/home/forYou/appBanner';
import {
  openFeedNotification,
  reactivePushOpened,
  showFeedNotification,
} from '@/home/pushes/feedPushes';
import { handlePushNotification } from '@/home/pushes/salePushes';
import { loadAndSetCurrency } from '@/localisation/currency';
import { StringConstants } from '@/localisation/stringConstants';
import type { AppLanguage } from '@/localisation/translations';
import * as AppNavigation from '@/navigation/commands';
import { DeepLinkHandler, reactiveDeepLink } from '@/navigation/deepLinks';
import { reactiveHomeIsActive } from '@/navigation/layouts';
import { fromOutside, navigateToNativeScreenByURL } from '@/navigation/urlRouting';
import * as WebViewInteraction from '@/navigation/webViewStore';
import { announce } from '@/platform/accessibility';
import { onAppStateChange } from '@/platform/appState';
import { isConnected, onConnectivityChange } from '@/platform/connectivity';
import { canOpenAddress, findInitialUrl, onLink } from '@/platform/links';
import {
  onNotification,
  onNotificationPermissionChange,
  onPushToken,
} from '@/platform/notifications';
import type { Credentials } from '@/platform/secureStore';
import { notifyAppReady } from '@/platform/updateService';
import { reactiveAuthState, tokenInitIsInProgress } from '@/session/authIndex';
import { deviceUnlinking } from '@/session/deviceToken';
import { checkInternetConnection, onAppStart, updateAppState } from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';
import { hasInternetSelector } from '@/session/globalStore/selectors';
import { loadToken } from '@/session/globalStore/thunks';
import { parsePushNotification } from '@/session/parsePushNotification';
import { providerLogout } from '@/session/providerSession';
import {
  askForNotifications,
  onReceivePushNotification,
  onReceivePushNotificationToken,
  processInitialLegacyPushNotification,
  reactiveLegacyPushNotification,
  reactivePushNotification,
  requestTokenIfPermissionsEnabled,
} from '@/session/pushNotifications';
import { letRowsBeDragged } from '@/ui/dragging';
import { firstScreen } from './firstScreen';

const ignore = () => undefined;

/** Warnings about the insides of packages, on which nobody here can act. */
const ignoredWarnings = [
  ...['componentWillMount', 'componentWillReceiveProps', 'componentWillUpdate'].flatMap((name) => [
    `${name} is deprecated`,
    `${name} has been renamed`,
  ]),
  'Require cycle:',
  'PushNotificationIOS has been extracted',
  'UIWebView is deprecated',
  'Calling `getNode()`',
  // Expo Go has no push services. There, too, pushes come from the house's desk.
  '`expo-notifications` functionality',
  'Push notifications (remote notifications)',
  "Response.blob() is using React Native's Blob",
];

/** Whether the secure store holds a login. */
export const checkUserCredentials = (credentials: Credentials | undefined): boolean =>
  credentials !== undefined && credentials.username !== '_pfo';

/** Starts error reporting at once: it waits for nobody to tell which update runs. */
export function initErrorReporting(start: () => void): void {
  start();
  getCodePushMetaData().catch((error: unknown) =>
    logException({
      error,
      errorMessage: 'Unable to get Codepush Update Metadata',
      metadata: { level: Severity.Info, tags: { section: Section.Codepush } },
    }),
  );
}

export function initPushNotifications(): void {
  onPushToken((registration) => onReceivePushNotificationToken(JSON.stringify(registration)));
  onNotification(onReceivePushNotification);
  // iOS asks when the app explains what for.
  const start = isAndroid ? askForNotifications : requestTokenIfPermissionsEnabled;
  start().catch(ignore);
  // Who allows them later, in the system's settings, is reached from then on.
  onNotificationPermissionChange(() => void requestTokenIfPermissionsEnabled().catch(ignore));
}

/** Test builds may have been switched to other servers, which must be known before the first call. */
async function startSession(): Promise<void> {
  if (!AppEnvironment.isRelease()) await AppEnvironment.getEnvironmentFromStorage().catch(ignore);
  providerLogout.keepSettled();
  deviceUnlinking.keepSettled();
  store.dispatch(onAppStart());
  void store.dispatch(loadToken());
}

/** Links wait until there is a screen that stays, and no page takes the visitor for the last client. */
const followLink = (url: string | undefined) =>
  void firstScreen.then(providerLogout.settle).then(() => DeepLinkHandler({ url }));

function followLinks(initialUrl: Promise<string | undefined>): void {
  onLink(followLink);
  initialUrl.then(followLink, ignore);
  const follow = () => {
    const url = reactiveDeepLink.get();
    if (url === undefined || !reactiveHomeIsActive.get()) return;
    reactiveDeepLink.set(undefined);
    navigateToNativeScreenByURL(url, fromOutside);
  };
  reactiveDeepLink.subscribe(follow);
  reactiveHomeIsActive.subscribe(follow);
}

/** Pressed notifications open their screens over the bottom tabs, once it is known who is signed in. */
function followPushes(): void {
  const follow = () => {
    const isSettled = !tokenInitIsInProgress(reactiveAuthState.get());
    const pressed = reactiveLegacyPushNotification.get();
    if (!pressed || !isSettled || !reactiveHomeIsActive.get()) return;
    reactiveLegacyPushNotification.set(undefined);
    reactivePushOpened.set(true);
    const { payload } = parsePushNotification(pressed);
    void (payload ? openFeedNotification(payload) : handlePushNotification(pressed));
  };
  reactiveLegacyPushNotification.subscribe(follow);
  reactiveAuthState.subscribe(follow);
  reactiveHomeIsActive.subscribe(follow);
  reactivePushNotification.subscribe((received) => {
    if (!received) return;
    reactivePushNotification.set(undefined);
    showFeedNotification(received);
  });
}

/** A link pressed in a web page opens its screen once the page has gone. */
function followWebViews(initialUrl: Promise<string | undefined>): void {
  AppNavigation.registerModalDismissedListener((componentId) => {
    const { openNatively } = WebViewInteraction.dismissalType;
    const url = WebViewInteraction.getNavigatedUrl();
    const isOwn = componentId === WebViewInteraction.getModalComponentId();
    if (!url || !isOwn || WebViewInteraction.getDismissalType() !== openNatively) return;
    WebViewInteraction.clearStore();
    navigateToNativeScreenByURL(url, '');
  });
  initialUrl
    .then(async (url) => {
      if (url && (await canOpenAddress(url))) WebViewInteraction.setInitialUrl(url);
    })
    .catch(ignore);
}

/** These two buttons do the same wherever they stand; all others are their screens' affair. */
function closeModalsByButton(): void {
  AppNavigation.registerNavigationButtonPressedListener(({ buttonId, componentId }) => {
    if (buttonId === 'dismissModal') void AppNavigation.dismissModal(componentId);
    if (buttonId === 'dismissAllModals') void AppNavigation.dismissAllModals();
  });
}

/** Connects the app to the device and to its services, once. */
export function AppStartRoutine(language: AppLanguage | undefined): void {
  void startSession();
  letRowsBeDragged();
  LogBox.ignoreLogs(ignoredWarnings);
  const initialUrl = findInitialUrl();
  followLinks(initialUrl);
  followPushes();
  onAppStateChange((state) => {
    if (state === 'active') timeZone.mayHaveChanged = true;
    void store.dispatch(updateAppState(state));
  });
  const tellConnection = (connected: boolean) => {
    // Every screen draws its own banner of it.
    if (!connected && hasInternetSelector(store.getState())) {
      announce(StringConstants.noInternetConnection());
    }
    store.dispatch(checkInternetConnection(connected));
  };
  onConnectivityChange(tellConnection);
  isConnected().then(tellConnection, ignore);
  void processInitialLegacyPushNotification();
  closeModalsByButton();
  followWebViews(initialUrl);
  notifyAppReady().catch(ignore);
  void initSegment(language);
  void loadAndSetCurrency();
  void readMarketingBanner();
  initFirebaseAnalytics(AppEnvironment.getHasBuildTypeRelease());
  void initAdvertiserTracking(AppEnvironment.getHasBuildTypeRelease());
}
