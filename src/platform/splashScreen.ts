import * as SplashScreen from 'expo-splash-screen';

// Fails where the system has no such screen or has hidden it already.
const ignore = () => undefined;

/** Keeps the system's launch screen until the app has something to show. */
export const keepSplashScreen = (): void => void SplashScreen.preventAutoHideAsync().catch(ignore);

export const hideSplashScreen = (): void => void SplashScreen.hideAsync().catch(ignore);
