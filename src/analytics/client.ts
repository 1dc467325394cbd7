import * as AppEnvironment from '@/core/settings/environment';
import { analyticsInstallationKey } from '@/core/storageKeys';
import { onAppStateChange } from '@/platform/appState';
import { deviceInfo } from '@/platform/deviceInfo';
import { getItem, setItem } from '@/platform/keyValueStore';
import { signedOut } from '@/session/events';
import { followIdentity } from './braze';
import { sendTo } from './destinations';

export type Traits = Record<string, unknown>;
type Properties = Record<string, unknown>;

const { sdkKey: writeKey } = AppEnvironment.getSegmentKeys();
const { appVersion: version, buildNumber: build } = deviceInfo;

type Installation = { anonymousId: string; version?: string };

const randomId = () => Date.now().toString(36) + Math.random().toString(36).slice(2);

/** Known to the service from the first start on, whoever signs in. */
const installation: Promise<Installation> = getItem(analyticsInstallationKey)
  .then((text) => Object(JSON.parse(text ?? '{}')) as Partial<Installation>)
  .catch(() => ({}) as Partial<Installation>)
  .then(({ anonymousId = randomId(), ...rest }) => ({ anonymousId, ...rest }));

/** A session ends when nothing has happened for so long. */
const sessionLimit = 5 * 60_000;
let session = { id: 0, lastEvent: 0 };
let userId = '';

function sessionId(): number {
  const now = Date.now();
  session = { id: now - session.lastEvent > sessionLimit ? now : session.id, lastEvent: now };
  return session.id;
}

// All wait for the same promise, so they keep their order.
function send(type: string, details: object): void {
  const message = { ...details, userId, session_id: sessionId(), writeKey };
  void installation.then(({ anonymousId }) => sendTo('segment', type, { ...message, anonymousId }));
}

export const track = (event: string, properties: Properties): void =>
  send('track', { event, properties });

export const screen = (name: string, properties: Properties): void =>
  send('screen', { name, properties });

export function identify(id: string, traits?: Traits): void {
  userId = id;
  send('identify', { traits });
  void followIdentity();
}

// What follows is no longer about the client who has left.
signedOut.subscribe(() => {
  userId = '';
});

export const getAnonymousId = async (): Promise<string> => (await installation).anonymousId;

// The app's own life is told without anybody's help.

void installation.then(({ anonymousId, version: previousVersion }) => {
  if (previousVersion === version) return;
  setItem(analyticsInstallationKey, JSON.stringify({ anonymousId, version })).catch(() => {});
  if (previousVersion !== undefined) {
    track('Application Updated', { previous_version: previousVersion, version, build });
  } else if (AppEnvironment.getHasBuildTypeRelease()) {
    // Developers install the app again and again: nobody new has come.
    track('Application Installed', { version, build });
  }
});
track('Application Opened', { from_background: false, version, build });

let isInBackground = false;
onAppStateChange((state) => {
  // On iOS a call or a look at the control centre leaves the app inactive for a while, and in front.
  if (state === 'inactive') return;
  if (state === 'background') track('Application Backgrounded', {});
  else if (isInBackground) track('Application Opened', { from_background: true, version, build });
  isInBackground = state === 'background';
});
