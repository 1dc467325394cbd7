/*
 * Reports the screens a user moves to. `analyticsNavigated` drops the names in the skip list,
 * turns any other into an event name and payload through a table of builders, refreshes the user's
 * traits, and then sends the same properties twice: as a screen and as a 'Navigated' event. The
 * Auctions tab also draws on shared state, the arguments its opener left in
 * `pendingAuctionsArguments`.
 */
import type { AppearedScreen } from '@/session/events';
import { getUserId } from '@/session/user/analyticsUser';
import { userTraits } from './analyticsStore';
import * as client from './client';
import { commonProperties } from './commonProperties';
import type { AnalyticsEvent } from './eventBuilders/event';
import * as screens from './eventBuilders/screens';
import { setUserProperties } from './eventService';
import { contentType } from './labels';
import { mapUserProperties, userProperties } from './userProperties';
import { pendingAuctionsArguments } from './waysIn';

/** These tell of their views themselves, or not at all. */
export const screensToSkip = [
  'HomeScreen',
  'FavoritesScreen',
  'Preferred',
  'PreferredCard',
  'Benefits',
];

type ScreenArguments = Record<string, unknown>;

/** A change of tabs passes nothing to the tab: what its opener said is kept until it appears. */
function auctionsEvent(screenArguments: ScreenArguments): AnalyticsEvent {
  const kept = pendingAuctionsArguments.get();
  // Clearing straight after reading makes the kept source count for one event; a later visit to
  // the tab falls back to its own arguments.
  pendingAuctionsArguments.set(undefined);
  return screens.auctionsScreenEvent(kept ?? screenArguments);
}

const builders: Partial<Record<string, (screenArguments: ScreenArguments) => AnalyticsEvent>> = {
  MyBidsScreen: screens.onlineBidsScreenEvent,
  FeedScreen: screens.feedScreenEvent,
  ManageInterests: screens.manageInterestsScreenEvent,
  Login: screens.loginScreenEvent,
  AuctionsV2: auctionsEvent,
  OnboardingScreen: screens.onboardingScreenEvent,
  OnboardingNotificationSetupScreen: screens.onboardingNotificationsScreenEvent,
  Search: screens.searchScreenEvent,
  TransactionalRegistration: screens.transactionalRegistrationScreenEvent,
};

export function createScreenEvent(
  screenName: string,
  screenArguments: ScreenArguments,
): Required<AnalyticsEvent> {
  // 'Login' goes through its builder, while a name without one, say 'Foo', yields the name 'Foo'
  // and the payload `{ page: 'Foo' }`.
  const { name, payload } = builders[screenName]?.(screenArguments) ?? { name: screenName };
  return { name, payload: { ...payload, page: name } };
}

/** Tells of a screen that has come into view, and of the step that led to it. */
export async function analyticsNavigated(screen: AppearedScreen): Promise<void> {
  if (screensToSkip.includes(screen.componentName)) return;
  // Built before the first `await`, so the pending auctions arguments are taken as soon as the
  // screen appears.
  const { name, payload } = createScreenEvent(screen.componentName, screen.screenArgs);
  // If the properties can't be read, the screen is still reported, with the stored traits alone.
  const extraTraits = await userProperties().then(mapUserProperties, () => ({}));
  setUserProperties(getUserId(), { ...userTraits(), ...extraTraits });
  const properties = {
    content_type: contentType.Page,
    previous_cta: 'Navigation',
    previous_pagename: screen.previousComponentName,
    ...commonProperties(),
    ...payload,
  };
  client.screen(name, properties);
  client.track('Navigated', properties);
}
