import { getTrackingPermission } from '@/platform/trackingPermission';
import { tell } from './destinations';

let isInitialised = false;
let isTrackingAdvertisers = false;

/** Runs in customers' builds alone. */
export async function init(isStoreBuild: boolean): Promise<void> {
  if (!isStoreBuild) return;
  isInitialised = true;
  await enableAdvertiserTracking();
}

/** A client who has refused to be followed into other apps is not followed. */
export async function enableAdvertiserTracking(): Promise<void> {
  isTrackingAdvertisers = (await getTrackingPermission()) !== 'denied';
}

export const getAdvertiserTrackingEnabled = async (): Promise<boolean> => isTrackingAdvertisers;

export function trackBidPlacedFacebook(properties: object): void {
  if (!isInitialised) return;
  tell('facebook', 'event', {
    event: 'Bid Placed',
    properties,
    advertiserTracking: isTrackingAdvertisers,
  });
}
