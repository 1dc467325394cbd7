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
  const response = { notification: { request: { identifier, ...request } } } as never;
  await press(response);
  await press(response);
  expect(listener).toHaveBeenCalledTimes(1);
  expect(listener).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'A title', userInteraction: true, data: sent }),
  );
});
