import { act, renderHook, waitFor } from '@testing-library/react-native';
import { NOTIFICATIONS_PERMISSIONS, TOGGLE_NOTIFICATIONS } from '@/api/notifications';
import * as notifications from '@/platform/notifications';
import { reactiveAuthState, reactiveTokenInfo } from '@/session/authService';
import { createGraphqlClient } from '@/session/graphqlClient';
import * as pushes from '@/session/pushNotifications';
import { startNextSession } from '@/session/sessionCounter';
import { useNotificationSetting } from './useNotificationSetting';

jest.spyOn(notifications, 'getNotificationPermission').mockResolvedValue('granted');
jest.spyOn(pushes, 'enabled').mockResolvedValue(true);
const system = jest.spyOn(pushes, 'askForNotifications').mockResolvedValue('granted');

type Asked = { operation: string; answer: (notificationEnabled: boolean) => Promise<void> };
let asked: Asked[];

global.fetch = ((_: string, { body }: { body: string }) =>
  new Promise((resolve) => {
    const { operationName: operation } = JSON.parse(body);
    const answer = async (notificationEnabled: boolean) => {
      const preference = { __typename: 'Preference', notificationEnabled };
      const data =
        operation === NOTIFICATIONS_PERMISSIONS.name
          ? { me: { __typename: 'User', userId: '1', pushNotificationPreference: preference } }
          : { setPushNotificationPreference: preference };
      const headers = new Headers({ 'content-type': 'application/json' });
      const text = async () => JSON.stringify({ data });
      await act(async () => resolve({ ok: true, status: 200, headers, text }));
    };
    asked.push({ operation, answer });
  })) as never;

const open = () => renderHook(() => useNotificationSetting());

beforeEach(async () => {
  asked = [];
  createGraphqlClient();
  reactiveAuthState.set('authenticated');
  const expirationDate = new Date(Date.now() + 60_000);
  reactiveTokenInfo.set({ accessToken: 'a', idToken: '', tokenType: 'Bearer', expirationDate });
});

test('what is known is shown while the house is asked, and an older answer undoes no press', async () => {
  const first = open();
  expect(first.result.current.isBusy).toBe(true);
  await waitFor(() => expect(asked).toHaveLength(1));
  await asked[0]!.answer(true);
  await waitFor(() => expect(first.result.current).toMatchObject({ isOn: true, isBusy: false }));
  first.unmount();

  const { result } = open();
  await waitFor(() => expect(asked).toHaveLength(2));
  await waitFor(() => expect(result.current).toMatchObject({ isOn: true, isBusy: false }));
  await act(async () => result.current.press(false));
  await waitFor(() => expect(asked[2]?.operation).toBe(TOGGLE_NOTIFICATIONS.name));
  await asked[2]!.answer(false);
  await waitFor(() => expect(result.current).toMatchObject({ isOn: false, isBusy: false }));
  await asked[1]!.answer(true);
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(result.current.isOn).toBe(false);
});

test('a late answer, of the system or of the house, changes nothing for the next client', async () => {
  const { result } = open();
  await waitFor(() => expect(asked).toHaveLength(1));
  await asked[0]!.answer(false);
  await waitFor(() => expect(result.current.isBusy).toBe(false));
  let allow!: (permission: 'granted') => void;
  system.mockReturnValueOnce(new Promise((resolve) => (allow = resolve)));
  await act(async () => result.current.press(true));
  startNextSession();
  await act(async () => allow('granted'));
  expect(asked).toHaveLength(1);

  await act(async () => result.current.press(true));
  await waitFor(() => expect(asked).toHaveLength(2));
  startNextSession();
  await asked[1]!.answer(true);
  expect(result.current.isOn).toBe(false);
});
