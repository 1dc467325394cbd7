import type { ReactNode } from 'react';
import { StringConstants } from '@/localisation/stringConstants';
import { signedOut } from '@/session/events';
import { displayAlertBanner, hideAlertBanner } from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';
import type { AlertBannerOptions, VisibleAlert } from '@/session/globalStore/reducers/alertBanners';
import { sessionGuard } from '@/session/sessionCounter';

function withdraw(fits: (alert: VisibleAlert) => boolean): void {
  for (const alert of store.getState().alertBannerPayload.visibleAlerts) {
    if (fits(alert)) store.dispatch(hideAlertBanner(alert.id));
  }
}

/**
 * Slides a message down at the top of the screen, from anywhere in the app. One that says the same gives way
 * to it: where nobody can read them they wait, and would cover the page together.
 */
export function showAlertBanner(label: string, options?: AlertBannerOptions): void {
  withdraw((standing) => standing.label === label);
  store.dispatch(displayAlertBanner(label, { ...options, sameSession: sessionGuard() }));
}

// What has come of a bid is not for the next client, nor is it for them to sign in.
signedOut.subscribe(() => withdraw(({ sameSession }) => sameSession?.() === false));

/**
 * After a refresh: what could not be had anew stays in sight, and must not pass for the latest. Whoever has
 * left the page (`useIsStillInView`) is told nothing: by the time they are back, it may be over.
 */
export const warnIfStale =
  (isStillInView: () => boolean) =>
  (isNew: boolean): void => {
    if (!isNew && isStillInView()) showAlertBanner(StringConstants.errorNetwork());
  };

/** Hands the same to its child, for screens that take it as an argument. */
export const AlertBannerConsumer = (props: {
  children: (displayAlertBanner: typeof showAlertBanner) => ReactNode;
}): ReactNode => props.children(showAlertBanner);
