import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { observable } from '@/core/stores/observable';
import {
  getNotificationPermission,
  requestNotificationPermission,
  requestPushToken,
  showLocalNotification,
  takeLaunchNotification,
  type NotificationPermission,
} from '@/platform/notifications';
import type { RawNotification } from '@/platform/rawNotification';
import { pushReceived } from './events';
import { onReceivePushToken } from './globalStore/actions';
import { store } from './globalStore/globalStore';
import {
  dataOf,
  parsePushNotification,
  unpacked,
  type ParsedPushNotification,
} from './parsePushNotification';

/** The last registration of this device, as JSON text. */
export const reactivePushToken = observable('');
/** The last notification as it came. */
export const reactiveReceivedPushNotification = observable<RawNotification>({});
/** The last notification; whoever acts on it resets it, so that it is acted on once. */
export const reactivePushNotification = observable<ParsedPushNotification | undefined>(undefined);
/** The last tapped notification; whoever acts on it resets it, so that it is acted on once. */
export const reactiveLegacyPushNotification = observable<RawNotification | undefined>(undefined);
/** The last tapped notification, kept to be looked at. */
export const reactiveTappedPushNotification = observable<RawNotification>({});

export function onReceivePushNotificationToken(registration: string): void {
  if (registration === reactivePushToken.get()) return;
  reactivePushToken.set(registration);
  store.dispatch(onReceivePushToken());
}

export function onReceivePushNotification(raw: RawNotification): void {
  reactiveReceivedPushNotification.set(raw);
  const parsed = parsePushNotification(raw);
  pushReceived.emit(parsed);
  reactivePushNotification.set(parsed);
  noteTapped(raw);
}

/** Some of the system's paths tell a tap by a 1 in the data, which they keep in a copy. */
function noteTapped(raw: RawNotification): void {
  const copy = raw._data as { userInteraction?: unknown } | undefined;
  const isTapped =
    raw.userInteraction === true ||
    copy?.userInteraction === 1 ||
    dataOf(raw).userInteraction === 1;
  if (!isTapped) return;
  const tapped: RawNotification = {
    ...raw,
    ...(!copy && raw.data !== undefined && { _data: raw.data }),
    data: unpacked(raw.data),
  };
  reactiveLegacyPushNotification.set(tapped);
  reactiveTappedPushNotification.set(tapped);
}

/** Treats the notification that started the app, if one did, as a tapped one. */
export async function processInitialLegacyPushNotification(): Promise<void> {
  const initial = await takeLaunchNotification().catch(() => undefined);
  if (initial) noteTapped(initial);
}

/** Whether the system shows the app's notifications. */
export async function enabled(): Promise<boolean> {
  try {
    return (await getNotificationPermission()) === 'granted';
  } catch (error) {
    logException({
      error,
      errorMessage: 'Failed to get if notifications are enabled',
      metadata: { level: Severity.Info, tags: { section: Section.Notifications } },
    });
    return false;
  }
}

/** Has the device's token found out; it arrives at `onReceivePushNotificationToken`. */
export async function requestTokenIfPermissionsEnabled(): Promise<void> {
  if (await enabled()) await requestPushToken();
}

/** Has the system ask the client. The devices of those who agree can be reached at once. */
export async function askForNotifications(): Promise<NotificationPermission> {
  const answer = await requestNotificationPermission();
  if (answer === 'granted') await requestPushToken();
  return answer;
}

export const displayLocalNotification = (title: string, message: string, extra: object = {}) =>
  showLocalNotification({ title, message, ...extra });
