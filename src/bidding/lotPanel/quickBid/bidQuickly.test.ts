import { auctionWith, lotWith } from '@/auction/fixtures';
import { success } from '@/core/result';
import * as AppNavigation from '@/navigation/commands';
import * as authService from '@/session/authService';
import * as UserStore from '@/session/user/userStore';
import * as placing from '../../bidRoad/placeLotBid';
import { bidQuickly } from './bidQuickly';

jest.mock('@/navigation/commands');
jest.mock('@/analytics/screenAnalytics');
jest.spyOn(authService, 'isLoggedIn').mockReturnValue(true);
jest.mocked(AppNavigation.isInFront).mockReturnValue(true);
const placed = jest.spyOn(placing, 'placeLotBid').mockResolvedValue({ kind: 'placed' });

type Status = NonNullable<UserStore.User['status']>;
const barred: Status = {
  __typename: 'DowngradedUserStatus',
  partyId: '1',
  reason: 'NotAllowedToBid',
};
const free: Status = { __typename: 'TransactionalUserStatus', partyId: '1', activeAccounts: [] };
const know = (status: Status) =>
  UserStore.InternalStore.update({
    ...UserStore.initialUser,
    status,
    contact: { __typename: 'Contact', hasIdentificationV2: true },
  });

test.each([
  [free, 1],
  [barred, 0],
])('who was not allowed to bid may have been let in since: %j', async (status, bids) => {
  know(barred);
  jest.spyOn(UserStore, 'updateUserDetails').mockImplementation(async () => {
    know(status);
    return success({}) as never;
  });
  placed.mockClear();
  const onNotAllowed = jest.fn();
  const page = { componentId: 'Component1', isThere: () => true, onNotAllowed };
  await bidQuickly(auctionWith(), lotWith(), 500, page);
  expect(placed).toHaveBeenCalledTimes(bids);
  expect(onNotAllowed).toHaveBeenCalledTimes(1 - bids);
});
