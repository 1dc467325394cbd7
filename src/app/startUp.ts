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
import { fadeTime, loadFirstPhoto } from '@/home/start/slides';
import { drawRowsOnTime } from '@/platform/rowsOnTime';
import { readCredentials } from '@/platform/secureStore';
import { hideSplashScreen, keepSplashScreen } from '@/platform/splashScreen';
import { loadGraphqlClient } from '@/session/graphqlClient';
import { loadFonts, loadIntroFonts } from '@/ui/fontFiles';
import { loadIcons } from '@/ui/loadIcons';
import { firstScreenIsShown } from './firstScreen';
import { forgetFormerClient } from './formerClient';
import { fillPorts } from './ports';
import { relayScreenEvents } from './screenEvents';
import { loadScreens, registerFirstScreens } from './registerScreens';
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
function readFacts() {
  const isFormerForgotten = forgetFormerClient();
  return {
    isFormerForgotten,
    lobbySeen: inTime(wasSeen(lobbyScreenSeen), false),
    onboardingSeen: inTime(wasSeen(onboardingScreenSeen), false),
    introSeen: inTime(wasSeen(boomerangScreenSeenKey), false),
    hasCredentials: inTime(
      isFormerForgotten.then(readCredentials).then(checkUserCredentials),
      false,
    ),
  };
}

let isLoaded = false;

/** What all screens need but the first two. */
async function loadAll(): Promise<void> {
  await Promise.all([loadScreens(), loadGraphqlClient(), inTime(loadFonts(), undefined)]);
  isLoaded = true;
}

/** What a newcomer reads and sees first. */
async function loadIntro(): Promise<void> {
  await Promise.all([loadIntroFonts(), loadFirstPhoto()]);
}

export async function startApp(): Promise<void> {
  keepSplashScreen();
  drawRowsOnTime();
  fillPorts();
  initErrorReporting(initialize);
  registerFirstScreens();
  relayScreenEvents();
  followSessionEvents();
  const facts = readFacts();
  const isIntroSeen = Promise.all([facts.introSeen, facts.onboardingSeen]).then((seen) =>
    seen.includes(true),
  );
  isIntroSeen.then((isSeen) => (isSeen ? loadAll() : loadIntro())).catch(() => undefined);

  const language = await loadAndSetLanguage();

  async function chooseInitialRoot(): Promise<void> {
    await loadAll();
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
    void loadIcons();
  }

  /** Whoever reads faster than their line fetches the screens waits on the splash once more. */
  const leaveIntro = () =>
    void (isLoaded ? chooseInitialRoot() : setRoot(splashRoot(chooseInitialRoot)));

  async function showIntro(): Promise<void> {
    await inTime(loadIntroFonts(), undefined);
    await setRoot(boomerangRoot(leaveIntro));
    // On a slow line, all the rest would hold up the photo that the newcomer is looking at.
    await inTime(loadFirstPhoto(), undefined);
    setTimeout(() => loadAll().catch(() => undefined), fadeTime);
  }

  const leaveSplash = async () => ((await isIntroSeen) ? chooseInitialRoot() : showIntro());
  // The system's launch screen lies over it while it comes in, or its logo would go and come again.
  void setRoot(splashRoot(leaveSplash)).then(hideSplashScreen);
  initPushNotifications();
  await facts.isFormerForgotten;
  AppStartRoutine(language);
}
