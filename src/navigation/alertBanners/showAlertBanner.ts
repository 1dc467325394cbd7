import type { ReactNode } from 'react';
import { StringConstants } from '@/localisation/stringConstants';
import { displayAlertBanner } from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';
import type { AlertBannerOptions } from '@/session/globalStore/reducers/alertBanners';

/** Slides a message down at the top of the screen, from anywhere in the app. */
export const showAlertBanner = (label: string, options?: AlertBannerOptions): void =>
  void store.dispatch(displayAlertBanner(label, options));

/**
 * After a refresh: what could not be had anew stays in sight, and must not pass for the latest. Whoever has
 * left the page (`useIsThere`) is told nothing: by the time they are back, it may be over.
 */
export const tellIfOutdated =
  (isThere: () => boolean) =>
  (isNew: boolean): void => {
    if (!isNew && isThere()) showAlertBanner(StringConstants.errorNetwork());
  };

/** Hands the same to its child, for screens that take it as an argument. */
export const AlertBannerConsumer = (props: {
  children: (displayAlertBanner: typeof showAlertBanner) => ReactNode;
}): ReactNode => props.children(showAlertBanner);
