import { failure, success } from '@/core/result';
import { getStreamStore, initGetStream } from './activityFeed';
import { signedOut } from './events';
import * as graphqlClient from './graphqlClient';
import * as userInfo from './user/userInfo';

const analytic = { purchaseRevenue: 1500.75, savedAuctionCount: 1, savedLotCount: 2 };
const ask = jest.spyOn(graphqlClient, 'runOperation');

it('opens the feed with the client’s counters, and forgets both at the sign-out', async () => {
  ask.mockResolvedValueOnce(success({ me: { tarnelId: 't1', analytic }, feedToken: 'token' }));
  ask.mockResolvedValueOnce(success({ me: { accounts: [{ type: 'Private' }, {}] } }));
  await initGetStream();
  expect(getStreamStore.get()).toEqual({ id: 't1', token: 'token' });
  expect(userInfo.accountsTypes()).toEqual(['Private', '']);
  expect([userInfo.purchasesRevenue(), userInfo.savesCount()]).toEqual([1500, 3]);
  await signedOut.emit();
  expect(getStreamStore.get()).toBeUndefined();
  expect([userInfo.accountsTypes(), userInfo.savesCount()]).toEqual([[], 0]);
});

it('opens the feed without accounts, but never without its own data', async () => {
  ask.mockResolvedValueOnce(failure(new Error('No')));
  await initGetStream();
  expect(getStreamStore.get()).toBeUndefined();
  ask.mockResolvedValueOnce(success({ me: { tarnelId: 't1' }, feedToken: 'token' }));
  ask.mockResolvedValueOnce(failure(new Error('No')));
  await initGetStream();
  expect(getStreamStore.get()).toEqual({ id: 't1', token: 'token' });
});
