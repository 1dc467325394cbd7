/*
 * Subscribes analytics to four session events, so that the dependency runs from analytics to the
 * session and not back. A loaded user, a changed marketing user, an appeared screen and a received
 * push each lead to their own sender.
 */
import { marketingUserChanged, pushReceived, screenAppeared, userLoaded } from '@/session/events';
import { changeUser } from './braze';
import { pushInteractionEvent, pushReceivedEvent } from './eventBuilders/app';
import { sendUserEvent } from './eventService';
import { analyticsNavigated } from './screenEvents';
import { trackEvent } from './tracker';

/** Tells the services what happens in the session, which knows nothing of them. Called once. */
export function followSession(): void {
  userLoaded.subscribe(() => void sendUserEvent('Authenticated', { sso_login: false }));
  marketingUserChanged.subscribe(({ tarnelId }) => changeUser(tarnelId));
  screenAppeared.subscribe(analyticsNavigated);
  // `userInteraction` picks the builder; the time is that of the handler's run.
  pushReceived.subscribe(({ userInteraction, title, message }) =>
    trackEvent(
      userInteraction
        ? pushInteractionEvent(new Date(), title, message)
        : pushReceivedEvent(title, message),
    ),
  );
}
