import { act, renderHook } from '@testing-library/react-native';
import { success, type Result } from '@/core/result';
import * as notifications from '@/platform/notifications';
import * as graphqlClient from '@/session/graphqlClient';
import * as personal from '@/session/personalOperation';
import * as pushes from '@/session/pushNotifications';
import { startNextSession } from '@/session/sessionCounter';
import { useNotificationSetting } from './useNotificationSetting';

jest.spyOn(personal, 'usePersonalOperation').mockReturnValue({
  state: 'ready',
  isLoading: false,
  reload: async () => true,
  data: { me: { userId: '1', pushNotificationPreference: { notificationEnabled: false } } },
} as never);
jest.spyOn(notifications, 'getNotificationPermission').mockResolvedValue('granted');
const system = jest.spyOn(pushes, 'askForNotifications');
const order = jest.spyOn(graphqlClient, 'runOperation');
const changed = jest.spyOn(graphqlClient, 'updateCached').mockReturnValue();

test('a late answer, of the system or of the house, changes nothing for the next client', async () => {
  const { result } = renderHook(() => useNotificationSetting());
  let allow!: (permission: 'granted') => void;
  system.mockReturnValueOnce(new Promise((resolve) => (allow = resolve)));
  await act(async () => result.current.press(true));
  startNextSession();
  await act(async () => allow('granted'));
  expect(order).not.toHaveBeenCalled();

  let answer!: (taken: Result<unknown>) => void;
  order.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await act(async () => result.current.press(false));
  expect(order).toHaveBeenCalledTimes(1);
  startNextSession();
  const setPushNotificationPreference = { notificationEnabled: false };
  await act(async () => answer(success({ setPushNotificationPreference })));
  expect(changed).not.toHaveBeenCalled();
});
