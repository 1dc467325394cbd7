/*
 * Sends single events after first renewing the user's traits. `sender` wraps a client function so
 * that each event waits for `trackUserProperties`, goes out, and has any failure logged at Info
 * level instead of thrown at the caller.
 */
import { logException, Severity } from '@/core/errors/errorReporting';
import {
  extractBundleVersion,
  extractDescriptionCommitHash,
  getCodePushMetaData,
} from '@/core/updateMetadata';
import { getUserId } from '@/session/user/analyticsUser';
import * as client from './client';
import type { AnalyticsEvent } from './eventBuilders/event';
import { setUserProperties } from './eventService';
import { mapUserProperties, userProperties } from './userProperties';

/** Renews what the services know of the user, and of the update that runs. */
export async function trackUserProperties(): Promise<void> {
  // Read before the first `await`, so both updates below go to the same user even if the session
  // changes meanwhile.
  const userId = getUserId();
  const traits = mapUserProperties(await userProperties());
  // Sent before the update metadata is fetched, so the traits don't depend on it.
  setUserProperties(userId, { ...traits });
  const metadata = await getCodePushMetaData();
  if (!metadata) return;
  setUserProperties(userId, {
    ...traits,
    'Code Push Bundle Version': extractBundleVersion(metadata),
    'Current Commit Hash': extractDescriptionCommitHash(metadata),
  });
}

/** Sends in the background: no caller waits for analytics or fails with it. */
const sender =
  (send: (name: string, payload: Record<string, unknown>) => void, errorMessage: string) =>
  (event: AnalyticsEvent): void => {
    // A rejection here skips the send: the event is then logged, not delivered.
    trackUserProperties()
      .then(() => send(event.name, event.payload ?? {}))
      .catch((error: unknown) =>
        logException({
          error,
          errorMessage,
          metadata: { level: Severity.Info, contexts: { 'Analytics Event': { ...event } } },
        }),
      );
  };

export const trackEvent = sender(client.track, 'Failed to track analytics event');
export const trackScreen = sender(client.screen, 'Failed to track screen');
