import {
  getTrackingPermissionsAsync,
  isAvailable,
  PermissionStatus,
  requestTrackingPermissionsAsync,
  type PermissionResponse,
} from 'expo-tracking-transparency';

export type TrackingPermission = 'unavailable' | 'denied' | 'authorized' | 'not-determined';

function named({ status }: PermissionResponse): TrackingPermission {
  if (status === PermissionStatus.GRANTED) return 'authorized';
  return status === PermissionStatus.DENIED ? 'denied' : 'not-determined';
}

/** Whether the app may follow its user into other apps; only iOS asks for that. */
export const getTrackingPermission = async (): Promise<TrackingPermission> =>
  isAvailable() ? named(await getTrackingPermissionsAsync()) : 'unavailable';

export const requestTrackingPermission = async (): Promise<TrackingPermission> =>
  isAvailable() ? named(await requestTrackingPermissionsAsync()) : 'unavailable';
