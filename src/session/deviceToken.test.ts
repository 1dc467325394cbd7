import * as errorService from '@/core/errors/errorService';
import { failure, success } from '@/core/result';
import { anonymizeDeviceToken } from './deviceToken';
import { signingOut } from './events';
import { onReceivePushToken } from './globalStore/actions';
import { store } from './globalStore/globalStore';
import * as graphqlClient from './graphqlClient';

let mockToken: string | undefined;
jest.mock('@/platform/notifications', () => ({ getPushToken: async () => mockToken }));
const report = jest.spyOn(errorService, 'captureException').mockImplementation(() => {});
const run = jest.spyOn(graphqlClient, 'runOperation');
const sent = () => run.mock.calls.map(([operation]) => operation.name);

it('tells the house of the device’s token, and no report of it', async () => {
  await signingOut.emit();
  expect(sent()).toEqual([]);

  mockToken = 'secret-token';
  run.mockResolvedValue(success({}) as never);
  store.dispatch(onReceivePushToken());
  await new Promise(setImmediate);
  await signingOut.emit();
  expect(sent()).toEqual([
    'RegisterDeviceToken',
    'RegisterUserForDeviceToken',
    'AnonymizeDeviceToken',
  ]);

  run.mockResolvedValue(failure(new Error('No')));
  expect(await anonymizeDeviceToken()).toBe(1);
  expect(report).toHaveBeenCalledTimes(1);
  expect(JSON.stringify(report.mock.calls)).not.toContain(mockToken);
});
