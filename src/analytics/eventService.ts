import { getUserId } from '@/session/user/analyticsUser';
import { userTraits } from './analyticsStore';
import * as client from './client';
import { commonProperties } from './commonProperties';
import type { Properties } from './eventProperties';
import { mergedUserProperties } from './userProperties';

/*
 * How the older events are sent. Only this folder knows it: whoever sends an event from elsewhere
 * calls its function in `screenAnalytics.ts` or `searchAnalytics.ts`: they are silent about test auctions.
 */

export type ExtraProperties = Record<string, unknown>;

/**
 * The identify follows the event that it goes with, once the user's traits have been gathered. They
 * are those of this moment, so a user who has left meanwhile gets none.
 */
export function setUserProperties(userId: string, traits: client.Traits): void {
  mergedUserProperties(traits).then(
    (merged) => {
      if (userId === getUserId()) client.identify(userId, merged);
    },
    () => {},
  );
}

/** An event that says nothing of its user. */
export const sendEvent = (name: string, properties: Partial<Properties> = {}): void =>
  client.track(name, { ...properties, ...commonProperties() });

/** An event that also renews what the services know of its user. */
export function sendUserEvent(
  name: string,
  given: Partial<Properties> = {},
  { extra, traits = userTraits() }: { extra?: ExtraProperties; traits?: client.Traits } = {},
): ExtraProperties {
  setUserProperties(getUserId(), traits);
  const properties = { ...given, ...commonProperties(), ...extra };
  client.track(name, properties);
  return properties;
}
