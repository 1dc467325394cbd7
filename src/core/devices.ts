import { Dimensions, NativeModules, Platform, StatusBar } from 'react-native';
import { deviceInfo } from '@/platform/deviceInfo';
import { navigationConstants } from './ports';
import * as AppEnvironment from './settings/environment';

// Everything here that is no function is read once: a turned tablet or a resized window does not
// change it. Layouts that must follow take the size of `useWindowDimensions`.

export const iOS = 'ios';
export const ANDROID = 'android';
export const IPAD = 'ipad';

export const platformName: string = Platform.OS;
export const isIOS = platformName === iOS;
export const isAndroid = platformName === ANDROID;
export const isIpad = Platform.OS === 'ios' && Platform.isPad;
export const isTablet = deviceInfo.isTablet;
export const isAndroidTablet = isAndroid && isTablet;

export const getAppVersion = deviceInfo.appVersion;
export const getBuildNumber = deviceInfo.buildNumber;
export const getDeviceModel = deviceInfo.model;
export const getSystemName = deviceInfo.systemName;
export const getSystemVersion = deviceInfo.systemVersion;
export const isReleaseVersion = (): boolean => AppEnvironment.isRelease();

export const { width: deviceWidth, height: deviceHeight } = Dimensions.get('window');
export const { width: screenWidth, height: screenHeight } = Dimensions.get('screen');

export const hasNotch = deviceInfo.hasNotch;
export const isiPhoneWithNotch = !isAndroid && hasNotch;
export const hasSmallerScreen = deviceHeight < 667;
/** For windows that are wide enough: pages take it from `useSideSpacing`. */
export const horizontalMarginSize = isTablet ? 110 : 16;
/** The centred block of full-screen notices. */
export const CENTERED_SCREEN_HEIGHT = 300;

export const statusBarHeight = Platform.select({
  ios: 48,
  android: StatusBar.currentHeight ?? 0,
  default: 0,
});

export function getStatusBarHeight(): number {
  if (isAndroid) return StatusBar.currentHeight ?? 20;
  return isiPhoneWithNotch ? 50 : 20;
}

export const getNavigationConstants = () => navigationConstants.get()();

/** The major version of iOS, 0 elsewhere. */
export const iosVersion = (): number =>
  isIOS && typeof Platform.Version === 'string' ? parseInt(Platform.Version, 10) : 0;

const iPhoneXSides = [780, 812, 844, 896, 926];

export function isIphoneX(): boolean {
  const { width, height } = Dimensions.get('window');
  return isIOS && (iPhoneXSides.includes(height) || iPhoneXSides.includes(width));
}

// Modules of a native build of our own: absent in the development client and in browsers.

type AugmentedRealityModule = {
  openAR: (width: number, height: number, unit: string, imageUrl: string, extra: string) => void;
};
export const AugmentedReality: AugmentedRealityModule | undefined =
  NativeModules.AugmentedRealityNative ?? undefined;

type UserLoggedIn = { setIsUserLoggedIn: (isLoggedIn: boolean) => void };
export const UserLoggedInModule: UserLoggedIn | undefined =
  NativeModules.UserLoggedInModule ?? undefined;

/** Android would hand an address of the house back to the app, which opens such links. */
export const ApplicationRouter: { openUrlInBrowser: (url: string) => Promise<void> } | undefined =
  NativeModules.ApplicationRouter ?? undefined;

/** iPhones before the eighth model number cannot show lots in a room, nor can systems before 11. */
export function getArSupport(
  modelId = deviceInfo.modelId,
  systemVersion = deviceInfo.systemVersion,
): boolean {
  const modelNumber = parseInt((modelId.split(',')[0] ?? '').replace('iPhone', ''), 10);
  return !(modelNumber < 8) && parseFloat(systemVersion) >= 11;
}

export const isArSupported = AugmentedReality !== undefined && getArSupport();
