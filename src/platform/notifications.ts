import * as Notifications from 'expo-notifications';
import { Linking, Platform } from 'react-native';
import { onAppStateChange } from './appState';
import { developmentToken, listenToDevelopmentPushes } from './developmentPushes';
import { deviceInfo } from './deviceInfo';
import { getItem, setItem } from './keyValueStore';
import { createListeners } from './listeners';
import { isFeedCampaign, type PushListener, type RawNotification } from './rawNotification';
import { isInFront } from './timeInFront';

export type PushToken = { token: string; os: string };

/** "blocked": only the system's settings can allow notifications now. */
export type NotificationPermission = 'granted' | 'denied' | 'blocked';

const named = (answer: Notifications.NotificationPermissionsStatus): NotificationPermission => {
  if (answer.granted) return 'granted';
  return answer.canAskAgain ? 'denied' : 'blocked';
};

export const getNotificationPermission = async (): Promise<NotificationPermission> =>
  named(await Notifications.getPermissionsAsync());

export const requestNotificationPermission = async (): Promise<NotificationPermission> =>
  named(await Notifications.requestPermissionsAsync());

/** The client may have changed the permission: they are back from wherever that is done. */
export const onNotificationPermissionChange = (listener: () => void): (() => void) =>
  onAppStateChange((state) => {
    if (state === 'active') listener();
  });

/** The app's page of the system's settings. */
export const openNotificationSettings = (): Promise<void> => Linking.openSettings();

/** iOS puts the fields of the house's pushes beside the content, which holds none of them. */
const dataOf = ({ trigger, content }: Notifications.NotificationRequest) =>
  (trigger && 'payload' in trigger && trigger.payload) || content.data;

function raw({ request }: Notifications.Notification, isPressed: boolean): RawNotification {
  const { title, body } = request.content;
  return {
    title: title ?? undefined,
    message: body ?? undefined,
    userInteraction: isPressed,
    foreground: !isPressed && isInFront(),
    data: dataOf(request),
  };
}

const pressedKey = '@QuorlensStore:PressedNotifications';
/** Of this run: two ways may tell of a press in the same moment. */
const pressedNow = new Set<string>();

/**
 * A press that starts the app may be told twice, as news, too. In Expo Go, whose window Android builds
 * with what has once opened it, old ones come again.
 */
async function isFirstPress({ notification }: Notifications.NotificationResponse) {
  const pressed = `${notification.request.identifier} ${notification.date}`;
  if (pressedNow.has(pressed)) return false;
  pressedNow.add(pressed);
  const known = (await getItem(pressedKey).catch(() => null))?.split('\n') ?? [];
  if (known.includes(pressed)) return false;
  await setItem(pressedKey, [pressed, ...known.slice(0, 99)].join('\n')).catch(() => undefined);
  return true;
}

/** What the app itself shows is no push, though the system tells of it like one. */
const isOwn = ({ request }: Notifications.Notification) => !request.trigger;

export function onNotification(listener: PushListener): () => void {
  const received = Notifications.addNotificationReceivedListener((notification) => {
    if (!isOwn(notification)) listener(raw(notification, false));
  });
  const pressed = Notifications.addNotificationResponseReceivedListener(async (response) => {
    if (await isFirstPress(response)) listener(raw(response.notification, true));
  });
  const endDevelopment = listenToDevelopmentPushes(listener);
  return () => {
    received.remove();
    pressed.remove();
    endDevelopment();
  };
}

/** The notification that started the app, once. */
export async function takeLaunchNotification(): Promise<RawNotification | undefined> {
  const response = Notifications.getLastNotificationResponse();
  if (!response) return undefined;
  Notifications.clearLastNotificationResponse();
  return (await isFirstPress(response)) ? raw(response.notification, true) : undefined;
}

const tokens = createListeners<[token: PushToken]>();

export const onPushToken = tokens.add;

/** The token by which this device is reached, when it has one. */
export async function getPushToken(): Promise<string | undefined> {
  const development = await developmentToken();
  if (development) return development;
  if (deviceInfo.isEmulator) return undefined;
  const { data } = await Notifications.getDevicePushTokenAsync();
  return String(data);
}

/** Asks for the token; the listeners hear it. */
export async function requestPushToken(): Promise<void> {
  const token = await getPushToken();
  if (token) tokens.emit({ token, os: Platform.OS });
}

/** Shows a notification that the app itself makes; its fields come back when it is pressed. */
export async function showLocalNotification(fields: RawNotification): Promise<void> {
  const { title, message, ...data } = fields;
  await Notifications.scheduleNotificationAsync({
    content: { title, body: message, data },
    trigger: null,
  });
}

Notifications.setNotificationHandler({
  handleNotification: async (notification) => {
    const { title, body } = notification.request.content;
    // Of these the app itself shows a copy.
    const isCopied =
      Platform.OS === 'android' &&
      !isOwn(notification) &&
      isFeedCampaign(dataOf(notification.request)?.campaign);
    // Android also asks about pushes that are meant for the app alone, and would show them empty.
    const isShown = Boolean(title || body) && !isCopied;
    return {
      shouldShowBanner: isShown,
      shouldShowList: isShown,
      shouldPlaySound: false,
      shouldSetBadge: false,
    };
  },
});
