import type { ReactNode } from 'react';
import { StringConstants } from '@/localisation/stringConstants';
import { displayAlertBanner } from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';
import type { AlertBannerOptions } from '@/session/globalStore/reducers/alertBanners';
import { whenInView } from '../commands';

/** Slides a message down at the top of the screen, from anywhere in the app. */
export const showAlertBanner = (label: string, options?: AlertBannerOptions): void =>
  void store.dispatch(displayAlertBanner(label, options));

/**
 * The same for what a page has to say after an answer. Whoever has gone on would take it to be about the
 * page in view, and reads it when they are back.
 */
export const showAlertBannerOn = (componentId: string, label: string): void =>
  void whenInView(componentId, () => showAlertBanner(label));

/** After a refresh: what could not be had anew stays in sight, and must not pass for the latest. */
export const tellIfOutdated =
  (componentId: string) =>
  (isNew: boolean): void => {
    if (!isNew) showAlertBannerOn(componentId, StringConstants.errorNetwork());
  };

/** Hands the same to its child, for screens that take it as an argument. */
export const AlertBannerConsumer = (props: {
  children: (displayAlertBanner: typeof showAlertBanner) => ReactNode;
}): ReactNode => props.children(showAlertBanner);
