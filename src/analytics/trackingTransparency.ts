/*
 * Translates the platform's tracking permission into a numeric status. The numbers are also
 * positions in `permissionLabels` in `userProperties.ts`, so both must change together:
 * 'authorized' becomes 2, which is labelled 'allowed' there.
 */
import type { ValueOf } from '@/core/enumeration';
import { getTrackingPermission } from '@/platform/trackingPermission';

/** The system's answer on whether the app may follow its user into other apps. */
export const TrackingTransparencyStatus = {
  NotAvailable: 0,
  NotAsked: 1,
  Allowed: 2,
  Denied: 3,
  Restricred: 4,
  Unknown: 5,
} as const;
export type TrackingTransparencyStatus = ValueOf<typeof TrackingTransparencyStatus>;

const statuses: Partial<Record<string, TrackingTransparencyStatus>> = {
  unavailable: TrackingTransparencyStatus.NotAvailable,
  denied: TrackingTransparencyStatus.Denied,
  authorized: TrackingTransparencyStatus.Allowed,
  restricted: TrackingTransparencyStatus.Restricred,
  'not-determined': TrackingTransparencyStatus.NotAsked,
};

export async function trackingTransparencyStatus(): Promise<TrackingTransparencyStatus> {
  try {
    // The `await` must stay inside the `try`, or a rejected permission request would escape the
    // `catch`. An answer missing from `statuses` also ends as `Unknown`.
    return statuses[await getTrackingPermission()] ?? TrackingTransparencyStatus.Unknown;
  } catch {
    return TrackingTransparencyStatus.Unknown;
  }
}
