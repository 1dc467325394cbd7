/**
 * What happens in a session, for all who must know of it without the session knowing them:
 * analytics, the feed, caches, personal lists.
 */

import { Section } from '@/core/errors/errorReporting';
import { createAwaitedEvent, createEvent } from '@/core/stores/event';

/** No server may hold up a sign-out for longer. */
const limit = 3000;

/** A client has signed in (by a login, not by restoring an earlier session). */
export const signedIn = createEvent(Section.Auth);

/** A login that the identity provider's page had led to came to nothing. */
export const loginFailed = createEvent(Section.Auth);

/** The details of the signed-in client are known; the analytics user is already set. */
export const userLoaded = createEvent<{ userId: string }>(Section.Auth);

/** The account of the client who has just signed in is marked as a duplicate of another one. */
export const duplicateAccountFound = createEvent(Section.Auth);

/** What follows is to be attributed to this client by the marketing service. */
export const marketingUserChanged = createEvent<{ tarnelId: string }>(Section.Auth);

/**
 * The client has signed out. What is still to be said in their name goes out with this token; there
 * is none when it has run out.
 */
export const signingOut = createAwaitedEvent<{ accessToken?: string }>(Section.Auth, limit);

/**
 * The session is over, or another begins: whoever keeps something of the client drops it at once.
 * What a listener must still wait for is waited for.
 */
export const signedOut = createAwaitedEvent(Section.Auth, limit);

/**
 * A client is gone from this device; a visitor who signs in is none. What they did here, and have left
 * open, is for nobody else.
 */
export const clientLeft = createEvent(Section.Auth);

/**
 * The access token was renewed, at the start of the app or later. When there was none before, the
 * house has taken the client for a visitor until now.
 */
export const tokenRefreshed = createEvent<{ wasVisitor: boolean }>(Section.Auth);

type ReceivedPush = { title: string; message: string; userInteraction: boolean };

/** A push notification has arrived or was tapped. */
export const pushReceived = createEvent<ReceivedPush>(Section.Auth);

export type AppearedScreen = {
  componentId: string;
  componentName: string;
  previousComponentName: string;
  rootComponentId: string;
  screenArgs: Record<string, unknown>;
};

/** A screen has come into view; the global store already holds it as the visible one. */
export const screenAppeared = createEvent<AppearedScreen>(Section.Auth);
