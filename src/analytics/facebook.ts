import { getTrackingPermission } from '@/platform/trackingPermission';
import { sendTo } from './destinations';

let isInitialised = false;
let isTrackingAdvertisers = false;

/** Runs in customers' builds alone. */
export async function init(isStoreBuild: boolean): Promise<void> {
  if (!isStoreBuild) return;
  isInitialised = true;
  await enableAdvertiserTracking();
}

/** Where the system asks its users, nobody is followed into other apps before they have allowed it. */
export async function enableAdvertiserTracking(): Promise<void> {
  isTrackingAdvertisers = ['authorized', 'unavailable'].includes(await getTrackingPermission());
}

export const getAdvertiserTrackingEnabled = async (): Promise<boolean> => isTrackingAdvertisers;

export function trackBidPlacedFacebook(properties: object): void {
  if (!isInitialised) return;
  sendTo('facebook', 'event', {
    event: 'Bid Placed',
    properties,
    advertiserTracking: isTrackingAdvertisers,
  });
}
