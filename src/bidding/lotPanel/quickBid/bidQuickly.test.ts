/*
 * Checks what a client hears who was known as barred when they slid. The store is set to barred,
 * the refresh of the user's details is mocked to bring news or to fail, and then the bids, dialogs
 * and messages are counted. Whether the client is still at the lot decides between a dialog and a
 * message.
 */
import { auctionWith, lotWith } from '@/auction/fixtures';
import { failure, success } from '@/core/result';
import * as banners from '@/navigation/alertBanners/showAlertBanner';
import * as authService from '@/session/authService';
import * as UserStore from '@/session/user/userStore';
import * as placing from '../../bidFlow/placeLotBid';
import { bidQuickly } from './bidQuickly';

jest.mock('@/navigation/commands');
jest.mock('@/analytics/screenAnalytics');
jest.spyOn(authService, 'isLoggedIn').mockReturnValue(true);
const said = jest.spyOn(banners, 'showAlertBanner').mockReturnValue();
/**
 * Answers without a message, so a bid that goes through counts no banner below.
 */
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
  [free, true, { bids: 1, dialogs: 0, messages: 0 }],
  [barred, true, { bids: 0, dialogs: 1, messages: 0 }],
  // Nobody who has gone on is left to believe that they have bid.
  [barred, false, { bids: 0, dialogs: 0, messages: 1 }],
])('who was barred may have been let in since: %j, there: %s', async (status, isThere, end) => {
  // Only a client known as barred is asked about again; any other status would send the bid
  // straight away and skip the refresh.
  know(barred);
  jest.spyOn(UserStore, 'updateUserDetails').mockImplementation(async () => {
    know(status);
    return success({}) as never;
  });
  // The spies outlive a row, so their counts start anew.
  placed.mockClear();
  said.mockClear();
  const onNotAllowed = jest.fn();
  await bidQuickly(auctionWith(), lotWith(), 500, { isStillInView: () => isThere, onNotAllowed });
  const [bids, dialogs, messages] = [placed, onNotAllowed, said].map(
    ({ mock }) => mock.calls.length,
  );
  // Exactly one of the three happens in each row.
  expect({ bids, dialogs, messages }).toEqual(end);
});

test('who has gone on is not called barred because the house was silent', async () => {
  know(barred);
  // With no answer the gate is unknown, and its reason is the network rather than the client's
  // standing.
  jest.spyOn(UserStore, 'updateUserDetails').mockResolvedValue(failure(new Error('No')) as never);
  said.mockClear();
  await bidQuickly(auctionWith(), lotWith(), 500, {
    isStillInView: () => false,
    onNotAllowed: jest.fn(),
  });
  expect(said.mock.lastCall?.[0]).toContain('Network connection error');
});
