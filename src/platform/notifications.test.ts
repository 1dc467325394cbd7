import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { onNotification, showLocalNotification } from './notifications';

jest.mock('expo-notifications', () => ({
  setNotificationHandler: jest.fn(),
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  scheduleNotificationAsync: jest.fn(),
}));
jest.mock('./developmentPushes', () => ({ listenToDevelopmentPushes: jest.fn() }));

const [handler] = jest.mocked(Notifications.setNotificationHandler).mock.lastCall!;

const sent = { campaign: 'Feed_Notification', externalId: '7' };
const content = { title: 'A title', body: 'A text' };

it.each([
  ['iOS', { content: { ...content, data: null }, trigger: { type: 'push', payload: sent } }],
  ['Android', { content: { ...content, data: sent }, trigger: { type: 'push' } }],
  ['the app itself', { content: { ...content, data: sent }, trigger: null }],
])('hands on all fields of a pressed notification of %s, once', async (identifier, request) => {
  const listener = jest.fn();
  onNotification(listener);
  const press = jest.mocked(Notifications.addNotificationResponseReceivedListener).mock
    .lastCall![0];
  const pressed = (id: string) =>
    press({ notification: { request: { identifier: id, ...request } } } as never);
  await Promise.all([pressed(identifier), pressed(identifier)]);
  await pressed(`another of ${identifier}`);
  await pressed(identifier);
  expect(listener).toHaveBeenCalledTimes(2);
  expect(listener).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'A title', userInteraction: true, data: sent }),
  );
});

it.each([
  ['ios', 'the feed', sent],
  ['android', 'the feed', sent],
  ['android', 'a sale room', { auctionId: '7' }],
] as const)(
  'shows a push that arrives in front of %s from %s once, and tells of it once',
  async (system, _, data) => {
    jest.replaceProperty(Platform, 'OS', system);
    const told = jest.fn();
    onNotification((push) => {
      told(push.title);
      // As the app does with pushes of its feed.
      if (system === 'android' && data === sent) void showLocalNotification({ title: push.title });
    });
    const shown: (string | null)[] = [];
    const tell = jest.mocked(Notifications.addNotificationReceivedListener).mock.lastCall![0];
    // Both modules tell the listeners and ask the handler, of pushes and of the app's own alike:
    // ExpoHandlingDelegate.kt (`handleNotification`), NotificationCenterManager.swift (`willPresent`).
    const arrive = async (notification: Notifications.Notification) => {
      tell(notification);
      const { shouldShowBanner, shouldShowList } = await handler!.handleNotification(notification);
      if (shouldShowBanner && shouldShowList) shown.push(notification.request.content.title);
    };
    const own: Promise<void>[] = [];
    jest.mocked(Notifications.scheduleNotificationAsync).mockImplementation(async (request) => {
      if (own.length < 9) own.push(arrive({ date: 0, request } as Notifications.Notification));
      return '';
    });
    const request = { content: { ...content, data }, trigger: { type: 'push' } };
    await arrive({ date: 0, request } as never);
    await Promise.all(own);
    expect(told.mock.calls).toEqual([['A title']]);
    expect(shown).toEqual(['A title']);
    jest.restoreAllMocks();
  },
);

it('shows nothing of a push without a word, which is meant for the app alone', async () => {
  const request = { content: { title: null, body: null, data: {} }, trigger: { type: 'push' } };
  expect(await handler!.handleNotification({ date: 0, request } as never)).toMatchObject({
    shouldShowBanner: false,
    shouldShowList: false,
  });
});
