import { initialize } from '@/core/errors/errorReporting';
import { rememberSeen, wasSeen } from '@/core/seenScreens';
import { boomerangScreenSeenKey, lobbyScreenSeen, onboardingScreenSeen } from '@/core/storageKeys';
import { loadAndSetLanguage } from '@/localisation/language';
import { setRoot } from '@/navigation/engine/engine';
import { isRegistered } from '@/navigation/engine/registry';
import {
  boomerangRoot,
  lobbyRoot,
  navigateToHome,
  onboardingRoot,
  splashRoot,
} from '@/navigation/layouts';
import { loadBarIcons } from '@/navigation/topBar';
import { readCredentials } from '@/platform/secureStore';
import { hideSplashScreen, keepSplashScreen } from '@/platform/splashScreen';
import { createGraphqlClient } from '@/session/graphqlClient';
import { loadFonts } from '@/ui/fontFiles';
import { firstScreenIsShown } from './firstScreen';
import { fillPorts } from './ports';
import { relayScreenEvents } from './screenEvents';
import { loadScreens, registerSplash } from './registerScreens';
import { followSessionEvents } from './sessionEvents';
import {
  AppStartRoutine,
  checkUserCredentials,
  initErrorReporting,
  initPushNotifications,
} from './startRoutine';

/** The longest time that the first screens wait for what the device has stored. */
const longestWait = 3000;

/** What a read gives, or the fallback when it fails or takes too long: the app always starts. */
const inTime = <Value>(read: Promise<Value>, fallback: Value): Promise<Value> =>
  Promise.race([
    read.catch(() => fallback),
    new Promise<Value>((resolve) => setTimeout(() => resolve(fallback), longestWait)),
  ]);

/** What decides the first screens. Each fact is read once, at the start. */
const readFacts = () => ({
  lobbySeen: inTime(wasSeen(lobbyScreenSeen), false),
  onboardingSeen: inTime(wasSeen(onboardingScreenSeen), false),
  introSeen: inTime(wasSeen(boomerangScreenSeenKey), false),
  hasCredentials: inTime(readCredentials().then(checkUserCredentials), false),
});

/** What only the screens behind the splash need: it has no text. */
const loadBehindSplash = () => Promise.all([loadScreens(), inTime(loadFonts(), undefined)]);

export async function startApp(): Promise<void> {
  keepSplashScreen();
  fillPorts();
  createGraphqlClient();
  initErrorReporting(initialize);
  registerSplash();
  relayScreenEvents();
  followSessionEvents();
  const facts = readFacts();

  const language = await loadAndSetLanguage();

  async function chooseInitialRoot(): Promise<void> {
    const hasCredentials = await facts.hasCredentials;
    const isKnown = (await facts.lobbySeen) || (hasCredentials && (await facts.onboardingSeen));
    // A root whose screen does not exist gives way, and does not count as seen.
    if (isKnown || (hasCredentials && !isRegistered('OnboardingScreen'))) {
      await navigateToHome();
    } else if (hasCredentials) {
      rememberSeen(onboardingScreenSeen);
      await setRoot(onboardingRoot());
    } else {
      rememberSeen(lobbyScreenSeen);
      await setRoot(lobbyRoot());
    }
    firstScreenIsShown();
  }

  async function leaveSplash(): Promise<void> {
    await loadBehindSplash();
    const isIntroSeen = (await facts.introSeen) || (await facts.onboardingSeen);
    if (isIntroSeen) await chooseInitialRoot();
    else await setRoot(boomerangRoot(() => void chooseInitialRoot()));
  }
  void setRoot(splashRoot(leaveSplash)).then(() => {
    hideSplashScreen();
    loadBehindSplash().catch(() => undefined);
  });
  loadBarIcons().catch(() => undefined);
  initPushNotifications();
  AppStartRoutine(language);
}
