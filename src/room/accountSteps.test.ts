import { success } from '@/core/result';
import * as AppNavigation from '@/navigation/commands';
import * as authService from '@/session/authService';
import * as userAccounts from '@/session/user/userAccounts';
import { initialUser, InternalStore } from '@/session/user/userStore';
import { startAccountSteps } from './accountSteps';

jest.mock('@/navigation/commands');
jest.spyOn(authService, 'isLoggedIn').mockReturnValue(true);
jest.spyOn(userAccounts, 'fetchUserAccountIdAndName').mockResolvedValue(success([['4', 'Ann']]));
InternalStore.update({
  ...initialUser,
  status: { __typename: 'TransactionalUserStatus', partyId: '1', activeAccounts: [] },
  contact: { __typename: 'Contact', hasIdentificationV2: true },
});

it('asks for the account once, however often the button was pressed meanwhile', async () => {
  const opened = jest.mocked(AppNavigation.navigateToModal).mockResolvedValue();
  jest.mocked(AppNavigation.isStillAt).mockImplementation(() => opened.mock.calls.length === 0);
  const steps = { auctionId: 'n1', lotId: 'lot', auctionLocation: '', componentId: 'room' };
  const press = () => startAccountSteps({ ...steps, openDialog() {}, setWaiting() {} });
  await Promise.all([press(), press()]);
  expect(opened.mock.calls.map(([name]) => name)).toEqual(['AuctionRoomSelectAccount']);
});
