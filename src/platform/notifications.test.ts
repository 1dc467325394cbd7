import { addNotificationResponseReceivedListener } from 'expo-notifications';
import { onNotification } from './notifications';

jest.mock('expo-notifications', () => ({
  setNotificationHandler: jest.fn(),
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
}));
jest.mock('./developmentPushes', () => ({ listenToDevelopmentPushes: jest.fn() }));

const sent = { campaign: 'Feed_Notification', externalId: '7' };
const content = { title: 'A title', body: 'A text' };

it.each([
  ['iOS', { content: { ...content, data: null }, trigger: { type: 'push', payload: sent } }],
  ['Android', { content: { ...content, data: sent }, trigger: { type: 'push' } }],
  ['the app itself', { content: { ...content, data: sent }, trigger: null }],
])('hands on all fields of a pressed notification of %s, once', async (identifier, request) => {
  const listener = jest.fn();
  onNotification(listener);
  const press = jest.mocked(addNotificationResponseReceivedListener).mock.lastCall![0];
  const pressed = (id: string) =>
    press({ notification: { request: { identifier: id, ...request } } } as never);
  await pressed(identifier);
  await pressed(`another of ${identifier}`);
  await pressed(identifier);
  expect(listener).toHaveBeenCalledTimes(2);
  expect(listener).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'A title', userInteraction: true, data: sent }),
  );
});
