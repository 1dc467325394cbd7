import type { TrackingPermission } from './trackingPermission';

/** Browsers have no such permission. */
export const getTrackingPermission = async (): Promise<TrackingPermission> => 'unavailable';
export const requestTrackingPermission = getTrackingPermission;
