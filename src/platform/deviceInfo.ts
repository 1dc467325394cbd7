import { nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import { Platform } from 'react-native';
import { hardware, hasNotch, isTablet } from './hostDevice';

export { houseOrigin } from './hostDevice';

/** "release" (Android) and "appstore" (iOS) mark the builds that customers get. */
export type BuildType = 'debug' | 'release' | 'appstore';

/** What a phone installs is for customers unless the build says otherwise; browsers get test builds. */
const buildType: BuildType = __DEV__
  ? 'debug'
  : Platform.select({ ios: 'appstore', android: 'release', default: 'debug' });

/** Facts that stay the same for the whole run. */
export const deviceInfo = {
  ...hardware,
  appVersion: Constants.expoConfig?.version ?? '',
  buildNumber: nativeBuildVersion ?? '',
  buildType: (process.env.EXPO_PUBLIC_BUILD_TYPE as BuildType | undefined) ?? buildType,
  /** What the build's configuration sets (`extra.configuration` of app.json). */
  settings: (Constants.expoConfig?.extra?.configuration ?? {}) as Record<string, unknown>,
  isTablet,
  hasNotch,
};
