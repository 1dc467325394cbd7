import { deviceInfo, houseOrigin } from './deviceInfo';
import { getItem, setItem } from './keyValueStore';
import { codeVerifier } from './pkce';
import type { PushListener, RawNotification } from './rawNotification';

/**
 * Push notifications without a push service: builds for development ask the local house for
 * those that its desk sends to this device.
 */
const isOffered = deviceInfo.buildType === 'debug';
const tokenKey = '@QuorlensStore:DevelopmentPushToken';

let token: Promise<string> | undefined;

async function readOrMakeToken(): Promise<string> {
  const stored = await getItem(tokenKey).catch(() => null);
  if (stored) return stored;
  // Nobody may guess it; browsers offer their own ids only on https and localhost.
  const fresh = await codeVerifier();
  // Where nothing can be kept, the next start is another device to the house.
  await setItem(tokenKey, fresh).catch(() => undefined);
  return fresh;
}

export async function developmentToken(): Promise<string | undefined> {
  return isOffered ? (token ??= readOrMakeToken()) : undefined;
}

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** The house answers when there is something to tell, or with an empty list after a while. */
export function listenToDevelopmentPushes(listener: PushListener): () => void {
  let isListening = isOffered;
  const listen = async () => {
    const body = JSON.stringify({ token: await developmentToken() });
    const headers = { 'Content-Type': 'application/json' };
    while (isListening) {
      try {
        const response = await fetch(`${houseOrigin()}/pushes`, { method: 'POST', headers, body });
        if (!response.ok) throw new Error(`The house answered ${response.status}`);
        const notifications = (await response.json()) as RawNotification[];
        if (isListening) notifications.forEach(listener);
      } catch {
        await pause(10_000);
      }
    }
  };
  if (isListening) void listen();
  return () => {
    isListening = false;
  };
}
