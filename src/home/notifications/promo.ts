import type { NotificationPromoInteractionType } from '@/analytics/enums';
import { notificationPromoInteractionEvent } from '@/analytics/eventBuilders/onboarding';
import { trackEvent } from '@/analytics/tracker';
import { enabled } from '@/session/pushNotifications';

/** Tells what the client chose, and whether they are notified: when they came here, and by now. */
export async function trackPromo(
  action: NotificationPromoInteractionType,
  wasEnabled: boolean,
): Promise<void> {
  trackEvent(notificationPromoInteractionEvent(action, wasEnabled, await enabled()));
}
