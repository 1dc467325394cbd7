import { GetMyBidsDocument } from '@/api/myBids';
import { failure } from '@/core/result';
import { getToken } from '@/session/auth';
import { runOperation } from '@/session/graphqlClient';
import { askForBids } from './askForBids';

jest.mock('@/session/auth', () => ({ getToken: jest.fn() }));
jest.mock('@/session/graphqlClient', () => ({ runOperation: jest.fn(), clientApiContext: {} }));

test('the house has its full time to answer once there is a token, and in an outage is asked once', async () => {
  jest.mocked(runOperation).mockResolvedValue(failure(new Error('Network request failed')));
  const limits = () => {
    const { calls } = jest.mocked(runOperation).mock;
    return calls.splice(0).map(([, , options]) => options?.context?.timeLimit);
  };
  let renew = () => {};
  jest
    .mocked(getToken)
    .mockReturnValue(new Promise((resolve) => (renew = () => resolve(undefined))));
  const answer = askForBids(GetMyBidsDocument, {}, true);
  await Promise.resolve();
  expect(limits()).toEqual([]);
  renew();
  await answer;
  expect(limits()).toEqual([4000, 10_000]);
  await askForBids(GetMyBidsDocument, {}, true, true);
  expect(limits()).toEqual([10_000]);
});
