import * as SplashScreen from 'expo-splash-screen';
import { arrivalTime } from './secondPress';

// Fails where the system has no such screen or has hidden it already.
const ignore = () => undefined;

/** Keeps the system's launch screen until the app has something to show. */
export const keepSplashScreen = (): void => void SplashScreen.preventAutoHideAsync().catch(ignore);

/** Once the page beneath has come in: it would be seen to fade in over white. */
export const hideSplashScreen = (): void =>
  void setTimeout(() => SplashScreen.hideAsync().catch(ignore), arrivalTime);
