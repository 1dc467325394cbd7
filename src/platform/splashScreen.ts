import * as SplashScreen from 'expo-splash-screen';

// Fails where the system has no such screen or has hidden it already.
const ignore = () => undefined;

/** Keeps the system's launch screen until the app has something to show. */
export const keepSplashScreen = (): void => void SplashScreen.preventAutoHideAsync().catch(ignore);

/** How long a page that was just drawn takes to come in, in milliseconds. */
const arrival = 500;

/** Once the page beneath has come in: it would be seen to fade in over white. */
export const hideSplashScreen = (): void =>
  void setTimeout(() => SplashScreen.hideAsync().catch(ignore), arrival);
