/**
 * What happens in a session, for all who must know of it without the session knowing them:
 * analytics, the feed, caches, personal lists. This file imports nothing, so anyone may listen.
 */

type Listener<Payload> = (payload: Payload) => unknown;

let reportFailure: (error: unknown) => void = () => {};

/** Names the one place that hears of listeners that fail; a failing listener stops nobody else. */
export function reportListenerFailuresTo(report: (error: unknown) => void) {
  reportFailure = report;
}

function createEvent<Payload = void>() {
  const listeners = new Set<Listener<Payload>>();
  return {
    emit(payload: Payload) {
      return [...listeners].map((listener) => {
        try {
          return listener(payload);
        } catch (error) {
          reportFailure(error);
          return undefined;
        }
      });
    },
    subscribe(listener: Listener<Payload>): () => void {
      const own: Listener<Payload> = (payload) => listener(payload);
      listeners.add(own);
      return () => void listeners.delete(own);
    },
  };
}

/** No server may hold up a sign-out for longer. */
const limit = 3000;

/** An event whose emitter can wait until every listener has settled, but not for ever. */
function createAwaitedEvent() {
  const event = createEvent();
  return {
    subscribe: event.subscribe,
    async emit(): Promise<void> {
      let timer: ReturnType<typeof setTimeout> | undefined;
      const timeUp = new Promise<void>((resolve) => {
        timer = setTimeout(resolve, limit);
      });
      const settled = event
        .emit()
        .map((answer) => Promise.resolve(answer).then(() => {}, reportFailure));
      await Promise.race([Promise.all(settled), timeUp]);
      clearTimeout(timer);
    },
  };
}

/** A client has signed in (by a login, not by restoring an earlier session). */
export const signedIn = createEvent();

/** A login that the identity provider's page had led to came to nothing. */
export const loginFailed = createEvent();

/** The details of the signed-in client are known; the analytics user is already set. */
export const userLoaded = createEvent<{ userId: string }>();

/** The account of the client who has just signed in is marked as a duplicate of another one. */
export const duplicateAccountFound = createEvent();

/** What follows is to be attributed to this client by the marketing service. */
export const marketingUserChanged = createEvent<{ tarnelId: string }>();

/** The client is about to be signed out; requests may still carry the client's token. */
export const signingOut = createAwaitedEvent();

/**
 * The session is over, or another begins: whoever keeps something of the client drops it at once.
 * What a listener must still wait for is waited for.
 */
export const signedOut = createAwaitedEvent();

/** The access token was renewed, at the start of the app or later. */
export const tokenRefreshed = createEvent();

export type ReceivedPush = { title: string; message: string; userInteraction: boolean };

/** A push notification has arrived or was tapped. */
export const pushReceived = createEvent<ReceivedPush>();

export type AppearedScreen = {
  componentId: string;
  componentName: string;
  previousComponentName: string;
  rootComponentId: string;
  screenArgs: Record<string, unknown>;
};

/** A screen has come into view; the global store already holds it as the visible one. */
export const screenAppeared = createEvent<AppearedScreen>();
