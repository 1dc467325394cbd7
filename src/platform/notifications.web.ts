import { developmentToken, listenToDevelopmentPushes } from './developmentPushes';
import type { NotificationPermission, PushToken } from './notifications';
import type { PushListener, RawNotification } from './rawNotification';

// Some browsers offer notifications only to pages that were put on the home screen.
const isOffered = () => 'Notification' in window;

const named = (permission: NotificationPermission | globalThis.NotificationPermission) =>
  permission === 'granted' ? 'granted' : permission === 'default' ? 'denied' : 'blocked';

export const getNotificationPermission = async (): Promise<NotificationPermission> =>
  isOffered() ? named(Notification.permission) : 'blocked';

export const requestNotificationPermission = async (): Promise<NotificationPermission> =>
  isOffered() ? named(await Notification.requestPermission()) : 'blocked';

const listeners = new Set<PushListener>();

export function onNotification(listener: PushListener): () => void {
  listeners.add(listener);
  const endDevelopment = listenToDevelopmentPushes(listener);
  return () => {
    listeners.delete(listener);
    endDevelopment();
  };
}

/** A page is never started by a notification: pressing one only brings it to the front. */
export const takeLaunchNotification = async (): Promise<RawNotification | undefined> => undefined;

const tokenListeners = new Set<(token: PushToken) => void>();

export function onPushToken(listener: (token: PushToken) => void): () => void {
  tokenListeners.add(listener);
  return () => void tokenListeners.delete(listener);
}

export const getPushToken = developmentToken;

export async function requestPushToken(): Promise<void> {
  const token = await getPushToken();
  if (!token) return;
  for (const listener of [...tokenListeners]) listener({ token, os: 'web' });
}

export async function showLocalNotification(fields: RawNotification): Promise<void> {
  if ((await getNotificationPermission()) !== 'granted') return;
  const { title = '', message, ...data } = fields;
  const notification = new Notification(title, { body: message });
  notification.onclick = () => {
    window.focus();
    for (const listener of [...listeners]) {
      listener({ title, message, userInteraction: true, foreground: false, data });
    }
  };
}
