import { Platform } from 'react-native';
import { pushReceived } from './events';
import { store } from './globalStore/globalStore';
import { parsePushNotification } from './parsePushNotification';
import {
  onReceivePushNotification,
  onReceivePushNotificationToken,
  reactiveLegacyPushNotification,
  reactivePushNotification,
} from './pushNotifications';

jest.mock('@/platform/notifications', () => ({ getPushToken: async () => undefined }));

const feed = (feedNotificationType: string, more: object = {}) => ({
  message: 'Now',
  data: { campaign: 'Feed_Notification_Spring', feedNotificationType, ...more },
});

it.each([
  ['lot', { externalId: 'l' }, { title: '', externalId: 'l', auctionId: '', auctionType: '' }],
  ['auction', { externalId: 'a', auctionType: 'LIVE' }, { externalId: 'a', auctionType: 'Live' }],
  ['retail_item', { slug: 's' }, { title: '', externalId: '', slug: 's' }],
  ['multi', { navigateToScreen: 'FeedScreen' }, { navigateToScreen: 'FeedScreen' }],
  ['unheard of', { navigateToScreen: 'FeedScreen' }, { navigateToScreen: 'FeedScreen' }],
])('reads a feed notification about %s', (type, fields, expected) => {
  expect(parsePushNotification(feed(type, fields)).payload).toEqual({
    feedNotificationType: type === 'unheard of' ? 'multi' : type,
    campaign: 'Feed_Notification_Spring',
    ...expected,
  });
  expect(parsePushNotification({ data: { feedNotificationType: type } }).payload).toBeUndefined();
});

it('finds the title where each system puts it', () => {
  const raw = { data: { aps: { alert: { title: 'Sale' } } } };
  expect(parsePushNotification(raw).title).toBe('Sale');
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  expect(parsePushNotification(raw).title).toBe('');
  system.restore();
});

it('tells of every notification, and hands on tapped ones for whoever acts on them', () => {
  const heard = jest.fn();
  pushReceived.subscribe(heard);
  onReceivePushNotification({ title: 'A', message: 'B' });
  expect(reactivePushNotification.get()).toMatchObject({ title: 'A', userInteraction: false });
  expect(reactiveLegacyPushNotification.get()).toBeUndefined();
  onReceivePushNotification({ title: 'A', userInteraction: true, data: '{"auctionId":"1"}' });
  expect(reactiveLegacyPushNotification.get()).toMatchObject({
    data: { auctionId: '1' },
    _data: '{"auctionId":"1"}',
  });
  expect(heard.mock.calls).toMatchObject([
    [{ title: 'A', message: 'B', userInteraction: false }],
    [{ userInteraction: true }],
  ]);
});

it('has a token linked only when it is new', () => {
  const dispatch = jest.spyOn(store, 'dispatch');
  onReceivePushNotificationToken('{"token":"1"}');
  onReceivePushNotificationToken('{"token":"1"}');
  expect(dispatch).toHaveBeenCalledTimes(1);
});
