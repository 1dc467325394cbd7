import * as errorService from '@/core/errors/errorService';
import { failure, success, type Result } from '@/core/result';
import * as authService from './authService';
import { anonymizeDeviceToken, deviceUnlinking, registerUserForDeviceToken } from './deviceToken';
import { signingOut } from './events';
import { onReceivePushToken } from './globalStore/actions';
import { store } from './globalStore/globalStore';
import * as graphqlClient from './graphqlClient';

let mockToken: string | undefined;
jest.mock('@/platform/notifications', () => ({ getPushToken: async () => mockToken }));
const report = jest.spyOn(errorService, 'captureException').mockImplementation(() => {});
const run = jest.spyOn(graphqlClient, 'runOperation');
const sent = () => run.mock.calls.map(([operation]) => operation.name);
const tokens = jest.spyOn(authService, 'getToken');

it('tells the house of the device’s token, and no report of it', async () => {
  tokens.mockResolvedValue(undefined);
  await signingOut.emit({});
  expect(sent()).toEqual([]);

  mockToken = 'secret-token';
  run.mockResolvedValue(success({}) as never);
  const receiveToken = () => {
    store.dispatch(onReceivePushToken());
    return new Promise(setImmediate);
  };
  // Of a visitor the house knows the device alone.
  await receiveToken();
  expect(sent()).toEqual(['RegisterDeviceToken']);

  tokens.mockResolvedValue({} as never);
  await receiveToken();
  await signingOut.emit({ accessToken: 'last' });
  expect(sent().slice(1)).toEqual([
    'RegisterDeviceToken',
    'RegisterUserForDeviceToken',
    'AnonymizeDeviceToken',
  ]);
  expect(run.mock.lastCall?.[2]).toMatchObject({ context: { accessToken: 'last' } });

  run.mockResolvedValue(failure(new Error('No')));
  expect(await anonymizeDeviceToken()).toBe(1);
  expect(report).toHaveBeenCalledTimes(1);
  expect(JSON.stringify(report.mock.calls)).not.toContain(mockToken);
});

it('tells the house of a sign-out that it has not heard, as soon as it can', async () => {
  mockToken = 'phone';
  run.mockReset().mockResolvedValue(failure(new Error('Offline')));
  await signingOut.emit({ accessToken: 'last' });
  await deviceUnlinking.settle();
  run.mockResolvedValue(success({}) as never);
  await deviceUnlinking.settle();
  await deviceUnlinking.settle();
  expect(sent()).toEqual(Array(3).fill('AnonymizeDeviceToken'));
});

it('unlinks a device only after the order that links it has arrived', async () => {
  mockToken = 'phone';
  let answer!: (result: Result<unknown>) => void;
  run.mockReset().mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  run.mockResolvedValue(success({}));
  tokens.mockResolvedValue({} as never);
  void registerUserForDeviceToken();
  await new Promise(setImmediate);
  const unlinked = signingOut.emit({ accessToken: 'last' });
  await new Promise(setImmediate);
  expect(sent()).toEqual(['RegisterUserForDeviceToken']);
  answer(success({}));
  await unlinked;
  expect(sent()).toEqual(['RegisterUserForDeviceToken', 'AnonymizeDeviceToken']);
});
