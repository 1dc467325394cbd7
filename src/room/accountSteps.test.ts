/*
 * Tests how startAccountSteps leads a client from the bid button to a registration, with
 * navigation and room events mocked and the stores spied on. Each test puts a client into the user
 * store, presses, and reads which modal, dialog, banner or breadcrumb came of it. The last group
 * goes on to call the onPress that the account modal was given, as a client would who then leaves
 * the room.
 */
import type { RegistrationResult } from '@/auction/enrolment';
import { rememberOrder } from '@/auction/enrolmentOrders';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import * as reporting from '@/core/errors/errorReporting';
import { failure, success } from '@/core/result';
import { StringConstants } from '@/localisation/stringConstants';
import * as banners from '@/navigation/alertBanners/showAlertBanner';
import * as AppNavigation from '@/navigation/commands';
import * as authService from '@/session/authService';
import * as userAccounts from '@/session/user/userAccounts';
import * as UserStore from '@/session/user/userStore';
import { startAccountSteps } from './accountSteps';

// Automatic mocks return undefined, so what the steps read from navigation, such as isStillAt,
// needs a value of its own.
jest.mock('@/navigation/commands');
jest.mock('./roomEvents');
jest.spyOn(authService, 'isLoggedIn').mockReturnValue(true);
// One account is enough to get past the check for an empty list, which would open 'notAllowed'.
jest.spyOn(userAccounts, 'fetchUserAccountIdAndName').mockResolvedValue(success([['4', 'Ann']]));
jest.spyOn(UserStore, 'updateUserDetails').mockResolvedValue(success({}) as never);
jest.spyOn(UserStore, 'getUserAuctionInterestData').mockResolvedValue(failure(new Error('Silent')));
const said = jest.spyOn(banners, 'showAlertBanner').mockReturnValue();
const traces = jest.spyOn(reporting, 'addActionBreadcrumb');
const enrolled = jest.spyOn(LiveAuctionStore, 'enrollInAuction');
const opened = jest.mocked(AppNavigation.navigateToModal).mockResolvedValue();

/**
 * Starts from initialUser, so that nothing of the client of an earlier test is left.
 */
const know = (client: Partial<UserStore.User>) =>
  UserStore.InternalStore.update({ ...UserStore.initialUser, ...client });
/**
 * A client who lacks nothing, so that the steps get as far as the choice of an account.
 */
const mayBid: Partial<UserStore.User> = {
  status: { __typename: 'TransactionalUserStatus', partyId: '1', activeAccounts: [] },
  contact: { __typename: 'Contact', hasIdentificationV2: true },
};
const openDialog = jest.fn();
const press = () =>
  startAccountSteps({
    auctionId: 'n1',
    lotId: 'lot',
    auctionLocation: '',
    componentId: 'room',
    openDialog,
    setWaiting() {},
  });

// Clearing forgets the calls but keeps the implementations, which is why isStillAt has to be set
// back to true here.
beforeEach(() => {
  jest.clearAllMocks();
  know(mayBid);
  jest.mocked(AppNavigation.isStillAt).mockReturnValue(true);
});

// The room counts as in view until the modal has been opened once. Both presses fetch the accounts
// side by side; the first to finish opens the modal, and the second stops at the isStillAt check.
it('asks for the account once, however often the button was pressed meanwhile', async () => {
  jest.mocked(AppNavigation.isStillAt).mockImplementation(() => opened.mock.calls.length === 0);
  await Promise.all([press(), press()]);
  expect(opened.mock.calls.map(([name]) => name)).toEqual(['AuctionRoomSelectAccount']);
});

it('asks nobody for a document who may not bid, and notes that as it is', async () => {
  know({
    status: { __typename: 'DowngradedUserStatus', partyId: '1', reason: 'NotAllowedToBid' },
    contact: { __typename: 'Contact', hasIdentificationV2: false },
  });
  // This client lacks a document as well, but the guide asks for one only if isAllowedToBid holds.
  await press();
  expect(openDialog.mock.calls).toEqual([['notAllowed']]);
  expect(traces.mock.calls.map(([, note]) => note)).toEqual(["User isn't allowed to bid"]);
});

describe('who has left the room before they are registered', () => {
  /** The accounts with which they ask for it, one after another, before the house answers. */
  async function order(answer: RegistrationResult, ...accounts: string[]) {
    await press();
    const { onPress } = opened.mock.lastCall![1] as {
      onPress: (accountId: string, isAgentBidder: boolean, label: string) => void;
    };
    // From here on the client is away: whenInView runs its callback only where the third argument
    // is true, as at the end of enrol.
    jest.mocked(AppNavigation.isStillAt).mockReturnValue(false);
    jest.mocked(AppNavigation.whenInView).mockImplementation((_, show, alsoIfClosed) => {
      if (alsoIfClosed) show();
      return () => {};
    });
    jest.spyOn(LiveAuctionStore, 'getAuction').mockReturnValue({ name: 'Watches' } as never);
    // An answer that is ok also leaves the order on record; a failed one leaves none.
    enrolled.mockImplementation(async (auctionId, accountId, isAgentBidder) => {
      if (answer.ok) rememberOrder(auctionId, { accountId, isAgentBidder });
      return answer;
    });
    // Nothing waits between the accounts, so with '4' and '5' both registrations are under way
    // together. The timeout below lets their promises run out before the banners are read.
    for (const account of accounts) onPress(account, false, '');
    await new Promise((resolve) => setTimeout(resolve));
    return said.mock.calls.map(([message]) => message);
  }

  // Two orders give one banner, and it names account 4, under which the user store has the
  // registration, though 5 was asked for last.
  it('reads once with which account they are', async () => {
    know({ ...mayBid, registeredAuctionsV2: [{ auctionId: 'n1', accountId: '4' } as never] });
    const answer = success({ status: 'Approved', reviewReason: 'Unknown' } as const);
    const [message, ...more] = await order(answer, '4', '5');
    expect(message).toMatch(/^Watches: .* account 4\./);
    expect(more).toEqual([]);
  });

  // An unanswered request isn't a refusal, so enrol skips explainRefusal and goes straight to the
  // general error.
  it('reads that it has failed, and isn’t asked to wait for more where nobody answers', async () => {
    const words = `Watches: ${StringConstants.somethingWentWrong()}`;
    expect(await order({ ...failure('No'), isUnanswered: true }, '4')).toEqual([words]);
    expect(UserStore.updateUserDetails).not.toHaveBeenCalled();
  });

  // The auction in the store has no enrollmentStatus, so the 'Pending' of the answer counts. The
  // steps then stop at isStillAt, before the modal is opened.
  it('reads in the room that it waits for a review', async () => {
    const answer = success({ status: 'Pending', reviewReason: 'Unknown' } as const);
    expect(await order(answer, '4')).toEqual([]);
    expect(AppNavigation.navigateToScreen).not.toHaveBeenCalled();
  });
});
