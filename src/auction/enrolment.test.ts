/*
 * Checks that a registration answer counts just for the session that asked for it. A fake `run`
 * stands in for the house and can switch sessions in the middle of a request; the number of orders
 * sent, the stored paddle and the analytics calls then show where enrolment stopped.
 */
import { auctionRegistrationCompleted } from '@/analytics/screenAnalytics';
import { success } from '@/core/result';
import { startNextSession } from '@/session/sessionCounter';
import { rememberOrder } from './enrolmentOrders';
import { auctionWith } from './fixtures';
import type { SaleServices } from './sale';
import { createTimedAuctionStore } from './timedAuctionStore';

jest.mock('@/core/errors/errorReporting');
jest.mock('@/analytics/screenAnalytics');

const order = 'EnrollUserForAuctionMutation';

// A switch during the order leaves it sent once, but paddle 7 is neither stored nor reported. A
// switch during the sale query comes before the order, so 0 are sent.
test.each<[during: string, sent: number, paddleId: number | undefined]>([
  ['nothing', 1, 7],
  [order, 1, undefined],
  ['AuctionQuery', 0, undefined],
])('a registration is for nobody who signs in during %s', async (during, sent, paddleId) => {
  const asked: string[] = [];
  // The session changes before the answer is returned, so the caller's session guard already fails
  // when its await resumes.
  const run = (async ({ name }: { name: string }) => {
    asked.push(name);
    if (name === during) startNextSession();
    return success(
      name === order
        ? { requestToEnroll: { __typename: 'EnrollmentAccepted', paddleId: 7 } }
        : { auction: auctionWith({ paddleId: undefined }) },
    );
  }) as unknown as SaleServices['run'];
  const store = createTimedAuctionStore({
    run,
    getToken: async () => 'token',
    openSocket: () => ({}) as WebSocket,
  });
  await store.fetchAuction('a');
  // Another one that may still arrive: the sale is asked first.
  rememberOrder('a', { accountId: '5', isAgentBidder: false });
  jest.mocked(auctionRegistrationCompleted).mockClear();
  await store.enrollInAuction('a', '4', false);
  expect(asked.filter((name) => name === order)).toHaveLength(sent);
  expect(store.getAuction('a')?.paddleId).toBe(paddleId);
  expect(auctionRegistrationCompleted).toHaveBeenCalledTimes(paddleId ? 1 : 0);
});
