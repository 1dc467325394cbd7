import { developmentToken, listenToDevelopmentPushes } from './developmentPushes';
import { createListeners } from './listeners';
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

export function onNotificationPermissionChange(listener: () => void): () => void {
  let status: PermissionStatus | undefined;
  let isOver = false;
  navigator.permissions?.query({ name: 'notifications' }).then(
    (known) => {
      if (isOver) return;
      status = known;
      status.addEventListener('change', listener);
    },
    () => undefined,
  );
  return () => {
    isOver = true;
    status?.removeEventListener('change', listener);
  };
}

/** No page may open a browser's settings. */
export const openNotificationSettings = async (): Promise<void> => undefined;

const pressed = createListeners<Parameters<PushListener>>();

export function onNotification(listener: PushListener): () => void {
  const endPressed = pressed.add(listener);
  const endDevelopment = listenToDevelopmentPushes(listener);
  return () => {
    endPressed();
    endDevelopment();
  };
}

/** A page is never started by a notification: pressing one only brings it to the front. */
export const takeLaunchNotification = async (): Promise<RawNotification | undefined> => undefined;

const tokens = createListeners<[token: PushToken]>();

export const onPushToken = tokens.add;

export const getPushToken = developmentToken;

export async function requestPushToken(): Promise<void> {
  const token = await getPushToken();
  if (token) tokens.emit({ token, os: 'web' });
}

export async function showLocalNotification(fields: RawNotification): Promise<void> {
  if ((await getNotificationPermission()) !== 'granted') return;
  const { title = '', message, ...data } = fields;
  const notification = new Notification(title, { body: message });
  notification.onclick = () => {
    window.focus();
    pressed.emit({ title, message, userInteraction: true, foreground: false, data });
  };
}
