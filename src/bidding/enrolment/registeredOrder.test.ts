import { auctionRegistrationCompleted } from '@/analytics/screenAnalytics';
import { auctionWith } from '@/auction/fixtures';
import type { SaleServices } from '@/auction/sale';
import { createTimedAuctionStore } from '@/auction/timedAuctionStore';
import { failure, success, type Result } from '@/core/result';
import { signedOut } from '@/session/events';
import * as UserStore from '@/session/user/userStore';
import { describeRegistration, isAsDeclared, withAccount } from './registeredOrder';

jest.mock('@/core/errors/errorReporting');
jest.mock('@/analytics/screenAnalytics');
const listed = jest
  .spyOn(UserStore, 'getUserAuctionInterestData')
  .mockResolvedValue(failure(new Error('Silent')));

const accepted = success({ requestToEnroll: { __typename: 'EnrollmentAccepted', paddleId: 7 } });
const failed = (message: string) => failure(new Error(message));
const refused = failed('GraphQL error: User is not allowed to bid in auction a');
const odd = failed('GraphQL error: Account 4 is not allowed to bid in auction a');
const lost = failed('Network request failed');

const own = { accountId: '4', isAgentBidder: false };
const agent = { accountId: '4', isAgentBidder: true };
const other = { accountId: '5', isAgentBidder: false };

/** Each order, and what the house answers to it. The sale itself tells of no registration. */
type Orders = [order: typeof own, answer: Result<unknown>][];

async function order(orders: Orders, areTogether = false) {
  const answers = orders.map(([, answer]) => answer);
  const run = (async (operation: { name: string }) =>
    operation.name === 'EnrollUserForAuctionMutation'
      ? answers.shift()
      : success({
          auction: auctionWith({ paddleId: undefined }),
        })) as unknown as SaleServices['run'];
  const services = { run, getToken: async () => 'token', openSocket: () => ({}) as WebSocket };
  const store = createTimedAuctionStore(services);
  const send = ([{ accountId, isAgentBidder }]: Orders[number]) =>
    store.enrollInAuction('a', accountId, isAgentBidder);
  if (areTogether) await Promise.all(orders.map(send));
  else for (const one of orders) await send(one);
}

beforeEach(() => signedOut.emit());

test.each<[what: string, orders: Orders, declared: typeof own, isSame: boolean]>([
  ['the only order', [[own, accepted]], own, true],
  [
    'the same order once more',
    [
      [own, lost],
      [own, accepted],
    ],
    own,
    true,
  ],
  [
    'an order after one that was refused',
    [
      [own, refused],
      [agent, accepted],
    ],
    agent,
    true,
  ],
  [
    'an order after one that came to nothing',
    [
      [own, odd],
      [other, accepted],
    ],
    other,
    true,
  ],
  [
    'an order after one that may still arrive',
    [
      [own, lost],
      [agent, accepted],
    ],
    agent,
    false,
  ],
  ['another account than the first', [[own, accepted]], other, false],
  ['nothing of it on this device', [], own, false],
])(
  'who is registered has declared that themselves with %s',
  async (_, orders, declared, isSame) => {
    await order(orders);
    expect(isAsDeclared('a', declared)).toBe(isSame);
  },
);

test.each<[orders: Orders, told: RegExp]>([
  [[[own, accepted]], /account 4\. You bid for yourself/],
  [[[agent, accepted]], /account 4\. You bid for someone else/],
  [
    [
      [own, lost],
      [agent, accepted],
    ],
    /account 4\.$/,
  ],
])('a registration is described as far as it is known: %j', async (orders, told) => {
  await order(orders);
  expect(await describeRegistration('a')).toMatch(told);
});

test('an order does not pass for the one with which another device has come first', async () => {
  const registration = { auctionId: 'a', accountId: '5' } as never;
  listed.mockImplementationOnce(async () => {
    UserStore.InternalStore.update({
      ...UserStore.initialUser,
      registeredAuctionsV2: [registration],
    });
    return success({} as never);
  });
  await withAccount(order([[own, accepted]]));
  expect(isAsDeclared('a', own)).toBe(false);
  expect(await describeRegistration('a')).toMatch(/account 5\.$/);
});

test('analytics hear once of a registration, however many orders it was worth', async () => {
  const told = jest.mocked(auctionRegistrationCompleted).mockClear();
  await order(
    [
      [own, accepted],
      [other, accepted],
    ],
    true,
  );
  expect(told.mock.calls).toEqual([['a', own.accountId, 'Timed', 7]]);
});
