/*
 * Collects what is known of the user and device, then renames it for the analytics services.
 * `userProperties` does the reading and may wait; `mapUserProperties` is a synchronous translation
 * of its result. They are separate so that callers can handle a failed read in their own way:
 * screen reports go on without these traits, while `tracker.ts` logs the failure.
 */
import { isIOS } from '@/core/devices';
import { enabled } from '@/session/pushNotifications';
import * as userInfo from '@/session/user/userInfo';
import type { Traits } from './client';
import { trackingTransparencyStatus } from './trackingTransparency';

/** Who the client is and how the device is set, at this moment. */
export async function userProperties() {
  // The three awaited reads run one after another, and one rejection rejects the whole result.
  // `trackingTransparencyStatus` turns its own failures into `Unknown`, so it doesn't cause that.
  return {
    loggedIn: userInfo.loggedIn(),
    customerId: userInfo.customerId(),
    auth0Id: userInfo.auth0Id(),
    preferredMemberFlag: userInfo.preferred(),
    pushNotificationAllowed: await enabled(),
    userType: userInfo.userType(),
    accountsTypes: userInfo.accountsTypes(),
    purchasesCount: userInfo.purchasesCount(),
    purchasesRevenue: userInfo.purchasesRevenue(),
    savesCount: userInfo.savesCount(),
    preferredTier: userInfo.preferredTier(),
    numberOfBids: userInfo.saveNumberOfBids(),
    wonBids: userInfo.saveNumberOfBidsWon(),
    numberOfFollows: userInfo.saveFollowsCount(),
    accessibilityProperties: await userInfo.getAccessibilityProps(),
    trackingTransparencyStatus: await trackingTransparencyStatus(),
  };
}
/**
 * Derived from the function, so a new property reaches this type by itself, but is sent only once
 * `mapUserProperties` gives it a key.
 */
export type UserProperties = Awaited<ReturnType<typeof userProperties>>;

const userTypeLabels = {
  ANONYMOUS: 'Anonymous',
  BASIC: 'Basic',
  TRANSACTIONAL: 'Transactional',
  DOWNGRADED_TRANSACTIONAL: 'DowngradedTransactional',
};
const tierLabels = {
  BLUE: 'Blue',
  GOLD: 'Gold',
  PLATINUM: 'Platinum',
  SUPPRESSED: 'Suppressed',
  NONE: 'None',
};
/** By `TrackingTransparencyStatus`. */
const permissionLabels = [
  'unavailable',
  'not-determined',
  'allowed',
  'denied',
  'restricted',
  'unknown',
];

/** The traits under the keys that the analytics services know. */
export function mapUserProperties(properties: UserProperties): Traits {
  const { accessibilityProperties: settings } = properties;
  // The keys mix several spellings and have to stay exactly so, because renaming one starts a
  // different trait. Status 3 picks 'denied' from `permissionLabels` by position. Off iOS, `isIOS
  // && …` spreads `false`, which adds nothing, so the last four keys are absent rather than
  // undefined.
  return {
    'Logged In': properties.loggedIn ? 'yes' : 'no',
    customer_id: properties.customerId,
    auth0_id: properties.auth0Id,
    preferred_member_flag: properties.preferredMemberFlag,
    push_notification_allowed: properties.pushNotificationAllowed,
    'User type': userTypeLabels[properties.userType],
    'Account type': properties.accountsTypes,
    'Number of purchases': properties.purchasesCount,
    'Revenue from purchases': properties.purchasesRevenue,
    'Number of current saves': properties.savesCount,
    Preferred_tier: tierLabels[properties.preferredTier],
    'Number Of Bids': properties.numberOfBids,
    'Won Bids': properties.wonBids,
    'Number Of Follows': properties.numberOfFollows,
    'Screen Reader Enabled': settings.screenReaderEnabled,
    'Reduce Motion Enabled': settings.reduceMotionEnabled,
    'Font Scale': settings.fontScale,
    'ATT Permission State': permissionLabels[properties.trackingTransparencyStatus],
    ...(isIOS && {
      'Invert Colors Enabled': settings.invertColorsEnabled,
      'Grayscale Enabled': settings.grayscaleEnabled,
      'Bold Text Enabled': settings.boldTextEnabled,
      'Reduce Transparency Enabled': settings.reduceTransparencyEnabled,
    }),
  };
}

/** What an event tells of its user, under what is true of the user now. */
export const mergedUserProperties = async (traits: Traits): Promise<Traits> => ({
  ...traits,
  ...mapUserProperties(await userProperties()),
});
