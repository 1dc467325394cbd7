import { auctionWith } from '@/auction/fixtures';
import * as AppNavigation from '@/navigation/commands';
import * as authService from '@/session/authService';
import * as UserStore from '@/session/user/userStore';
import { validateUser } from './validateUser';

jest.mock('@/navigation/commands');
jest.spyOn(authService, 'isLoggedIn').mockReturnValue(true);
jest.spyOn(UserStore, 'updateUserDetails').mockImplementation(async () => {
  const status = { __typename: 'BasicUserStatus', partyId: '1' } as const;
  UserStore.InternalStore.update({ ...UserStore.initialUser, status });
  return undefined as never;
});

test.each([
  ['on', true],
  ['nowhere', false],
])('a gate that is found late leads %s when its screen is in front: %s', async (_, isInFront) => {
  jest.mocked(AppNavigation.isInFront).mockReturnValue(isInFront);
  UserStore.InternalStore.update(UserStore.initialUser);
  jest.mocked(AppNavigation.navigateToModal).mockClear();
  const road = { componentId: 'Component1', auction: auctionWith() };
  expect(await validateUser({ ...road, openDialog() {}, onLoggedIn() {} })).toBe(false);
  expect(AppNavigation.navigateToModal).toHaveBeenCalledTimes(isInFront ? 1 : 0);
});
