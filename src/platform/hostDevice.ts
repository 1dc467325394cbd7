import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

export const hardware = {
  model: Device.modelName ?? '',
  /** The maker's own number of the model, such as a word and two numbers on a phone of iOS. */
  modelId: Device.modelId ?? '',
  systemName: Device.osName ?? '',
  systemVersion: Device.osVersion ?? '',
  isEmulator: !Device.isDevice,
};

export const isTablet: boolean = Device.deviceType === Device.DeviceType.TABLET;

/** The keyboard comes up on the screen, over half of the page. */
export const typesOnScreen: boolean = true;

export const hasNotch: boolean =
  Platform.OS === 'ios' && !isTablet && (initialWindowMetrics?.insets.top ?? 0) > 20;

/** Where the house answers: beside the development server that this app was loaded from. */
export function houseOrigin(): string {
  const configured = process.env.EXPO_PUBLIC_HOUSE_ORIGIN;
  if (configured) return configured;
  const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';
  return `http://${host}:${process.env.EXPO_PUBLIC_HOUSE_PORT ?? '8080'}`;
}
