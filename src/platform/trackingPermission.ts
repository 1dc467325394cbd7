import {
  getTrackingPermissionsAsync,
  PermissionStatus,
  requestTrackingPermissionsAsync,
  type PermissionResponse,
} from 'expo-tracking-transparency';
import { Platform } from 'react-native';

export type TrackingPermission = 'unavailable' | 'denied' | 'authorized' | 'not-determined';

function named({ status }: PermissionResponse): TrackingPermission {
  if (status === PermissionStatus.GRANTED) return 'authorized';
  return status === PermissionStatus.DENIED ? 'denied' : 'not-determined';
}

// Elsewhere the package would say that the user has allowed it.
const isAsked = Platform.OS === 'ios';

/**
 * Whether the app may follow its user into other apps; only iOS asks for that. It ends an app whose
 * `app.json` doesn't say what for, even if that only looks.
 */
export const getTrackingPermission = async (): Promise<TrackingPermission> =>
  isAsked ? named(await getTrackingPermissionsAsync()) : 'unavailable';

export const requestTrackingPermission = async (): Promise<TrackingPermission> =>
  isAsked ? named(await requestTrackingPermissionsAsync()) : 'unavailable';
