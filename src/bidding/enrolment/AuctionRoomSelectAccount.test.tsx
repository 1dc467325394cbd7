/*
 * Drives the account selection screen against a faked network. The replaced fetch answers each
 * GraphQL operation by its name from `answers` and records it in `sent`, while `steps` collects,
 * in order, what the screen does outwardly: closing, handing on the account, reporting a
 * registration or watching. Tests change `answers` before opening or between presses, then read
 * the two lists. Both lists, the answers, the token and the user are set anew before each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import * as errorService from '@/core/errors/errorService';
import { texts, type Texts } from '@/core/ports';
import { StringConstants } from '@/localisation/stringConstants';
import * as AppNavigation from '@/navigation/commands';
import * as authService from '@/session/authService';
import { clientLeft } from '@/session/events';
import { store } from '@/session/globalStore/globalStore';
import { createGraphqlClient } from '@/session/graphqlClient';
import { initialUser, InternalStore } from '@/session/user/userStore';
import { ModalPicker } from '@/ui/layers/ModalPicker';
import { AuctionRoomSelectAccount } from './AuctionRoomSelectAccount';
import { NBA_AGREEMENT_ID } from './useNBAAgreement';

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual<object>('react-native-safe-area-context'),
  // The real hook throws without a provider around the screen, and none is rendered here.
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
}));
jest.mock('@/navigation/commands');
// The last test takes the screen's listener out of the call to this fake register and calls it by
// hand.
jest.mock('@/auction/liveAuctionStore', () => ({ register: jest.fn(), unregister: jest.fn() }));
jest.spyOn(errorService, 'captureException').mockImplementation(() => {});

texts.fill(StringConstants as unknown as Texts);

type Request = { operationName: string; variables: Record<string, unknown> };
/**
 * Replies by operation name; setting one to undefined makes that operation fail.
 */
let answers: Record<string, object | undefined>;
let sent: Request[];
global.fetch = (async (_: string, init: RequestInit) => {
  const request = JSON.parse(String(init.body)) as Request;
  sent.push(request);
  const data = answers[request.operationName];
  return {
    ok: true,
    status: 200,
    headers: new Headers({ 'content-type': 'application/json' }),
    // A failure still has status 200 and carries an errors list, so the client meets a GraphQL
    // error and not a broken connection.
    text: async () => JSON.stringify(data ? { data } : { errors: [{ message: 'Out of order' }] }),
  };
}) as never;

/**
 * The extra fields are spread last, so they can replace the defaults, such as an active status.
 */
const account = (accountId: string, holderName: string, more = {}) => ({
  __typename: 'Account',
  id: accountId,
  holderName,
  bidStatus: true,
  accountStatus: 'Active',
  ...more,
});
const agreement = { __typename: 'Agreement', agreementId: NBA_AGREEMENT_ID, accepted: false };
const paymentMethod = (required: boolean) => ({
  addAutoChargePaymentMethodRequired: {
    __typename: 'PaymentMethodRequirement',
    eligibleForAutocharge: true,
    required,
  },
});

let steps: unknown[];
/**
 * Waits 20 real milliseconds inside act, so that faked answers and the state changes they cause
 * are through before the test goes on.
 */
const settled = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 20)));
/**
 * May be called several times in one test: each call mounts another copy, and `screen` then means
 * the latest.
 */
const open = async () => {
  render(
    <AuctionRoomSelectAccount
      componentId="Component1"
      componentName="AuctionRoomSelectAccount"
      auctionId="n1"
      auctionLocation="Hong Kong"
      onPress={(...choice) => steps.push(choice)}
      onRegistered={() => steps.push('is registered')}
      onWatch={() => steps.push('watches')}
    />,
  );
  await settled();
};
const press = async (text: string) => {
  fireEvent.press(screen.getByText(text));
  await settled();
};
const confirm = () => press('SELECT ACCOUNT');
/**
 * Box 0 must be ticked before the account is handed on; box 1, where shown, is the partner's
 * consent.
 */
const tick = (index: number) => fireEvent.press(screen.getAllByRole('checkbox')[index]!);
const asked = (name: string) => sent.filter(({ operationName }) => operationName === name);

/**
 * The leaving of the previous client is announced before the new token is set, in the order of a
 * real change of clients.
 */
const signIn = (sub: string) => {
  clientLeft.emit();
  // Only the middle segment of the id token is filled, with the claims that name the client; the
  // expiry lies a minute ahead, so the token is still valid during the test.
  authService.reactiveTokenInfo.set({
    accessToken: 'access',
    idToken: `.${btoa(JSON.stringify({ sub }))}`,
    tokenType: 'Bearer',
    expirationDate: new Date(Date.now() + 60_000),
  });
};

beforeEach(async () => {
  await createGraphqlClient();
  [steps, sent] = [[], []];
  // The inactive account stands first on purpose: the tests expect '4 (Ann)' to be proposed, so
  // account 0 has to be passed over, while the status 'Failed' doesn't rule an account out.
  answers = {
    GetUserAccounts: {
      user: {
        __typename: 'User',
        id: '1',
        accounts: [
          account('0', 'Closed', { accountStatus: 'Inactive' }),
          account('4', 'Ann', { accountStatus: 'Failed' }),
        ],
      },
    },
    getAgreements: { auction: { __typename: 'Auction', agreements: [agreement] } },
    GetAuctionAutoChargeConfig: { auctionAutochargeConfig: null },
    SetAgreementStatus: { setAgreementStatus: agreement },
  };
  // Closing is written to the same list as the callbacks, so the tests can see that it comes
  // before the account is handed on.
  jest.mocked(AppNavigation.dismissModal).mockImplementation(async () => void steps.push('gone'));
  // Forgets earlier calls, since the payment test reads the first one recorded.
  jest.mocked(AppNavigation.navigateToModal).mockReset();
  authService.reactiveAuthState.set('authenticated');
  signIn('somebody');
  InternalStore.update({
    ...initialUser,
    status: { __typename: 'TransactionalUserStatus', partyId: '2', activeAccounts: [] },
  });
});

it.each([true, false])(
  'hands on the account once, when everything is declared, and the partner’s consent as it was given: %s',
  async (accepted) => {
    await open();
    // Three presses must fail in turn: with nothing filled in, with only the box ticked, and,
    // after the box is unticked again, with only the declaration made.
    await confirm();
    tick(0);
    await confirm();
    tick(0);
    await press(StringConstants.iAmBiddingForSomeoneElse());
    await confirm();
    expect(steps).toEqual([]);
    tick(0);
    if (accepted) tick(1);
    await confirm();
    // A second press must neither hand on the account nor send the consent again.
    await confirm();
    // The middle value tells whether the client bids for someone else: true here, false in the
    // tests that choose to bid for themselves.
    expect(steps).toEqual(['gone', ['4', true, '4 (Ann)']]);
    expect(asked('SetAgreementStatus').map(({ variables }) => variables)).toEqual([
      { agreementId: NBA_AGREEMENT_ID, accepted },
    ]);
  },
);

it('sends no consent that was not asked for', async () => {
  // The partner's agreement is already accepted when the screen opens, so confirming has nothing
  // to send about it.
  answers.getAgreements = {
    auction: { __typename: 'Auction', agreements: [{ ...agreement, accepted: true }] },
  };
  await open();
  tick(0);
  await press(StringConstants.iAmBiddingForMyselfOrCompany());
  await confirm();
  expect(steps).toHaveLength(2);
  expect(asked('SetAgreementStatus')).toEqual([]);
});

it('leads to the payment page first where the sale charges by itself', async () => {
  answers.GetAuctionAutoChargeConfig = {
    auctionAutochargeConfig: { __typename: 'Config', eligibleForAutocharge: true },
  };
  answers.AddAutoChargePaymentMethodRequired = paymentMethod(true);
  await open();
  tick(0);
  await press(StringConstants.iAmBiddingForMyselfOrCompany());
  await confirm();
  expect(steps).toEqual([]);
  // The location 'Hong Kong' is sent as 'HONG_KONG', with the id of the proposed account.
  expect(asked('AddAutoChargePaymentMethodRequired')[0]!.variables).toEqual({
    accountId: '4',
    saleLocation: 'HONG_KONG',
  });

  // The answer changes before the page's onClose is called, so a question asked on closing learns
  // that no method is missing, and the next press goes through.
  answers.AddAutoChargePaymentMethodRequired = paymentMethod(false);
  const [name, page] = jest.mocked(AppNavigation.navigateToModal).mock.calls[0]!;
  expect(name).toBe('AutoChargeWebView');
  (page as { onClose: () => void }).onClose();
  await settled();
  await confirm();
  expect(steps).toEqual(['gone', ['4', false, '4 (Ann)']]);
});

it('asks again at the press when nobody could tell whether a payment method is missing', async () => {
  const config = answers.GetAuctionAutoChargeConfig;
  // The query fails while the screen opens, which leaves the need for a payment method unknown.
  answers.GetAuctionAutoChargeConfig = undefined;
  await open();
  tick(0);
  await press(StringConstants.iAmBiddingForMyselfOrCompany());
  answers.GetAuctionAutoChargeConfig = config;
  // This press hands on nothing although the answer can now be had; the one after it goes through.
  await confirm();
  expect(steps).toEqual([]);
  await confirm();
  expect(steps).toHaveLength(2);
});

it('keeps the account for the client who has chosen it, and puts no other in its place', async () => {
  const accountsOf = (...accounts: object[]) => {
    answers.GetUserAccounts = { user: { __typename: 'User', id: '1', accounts } };
  };
  const [first, second] = [account('4', 'Ann'), account('5', 'Ann Ltd.')];
  const openAs = async (id: string) => {
    // Copies opened earlier in the test are still mounted and may react to the change of clients,
    // hence act.
    act(() => signIn(id));
    await open();
  };
  // Calls the picker's callback directly, without opening the wheel.
  const choose = (accountId: string) =>
    act(() => screen.UNSAFE_getByType(ModalPicker).props.onValueChange(accountId));
  accountsOf(first, second);
  await openAs('ann');
  choose('5');
  // Bea is proposed the first account although Ann chose the second, and Ann finds her own choice
  // again when she returns.
  await openAs('bea');
  expect(screen.getByText('4 (Ann)')).toBeOnTheScreen();
  await openAs('ann');
  expect(screen.getByText('5 (Ann Ltd.)')).toBeOnTheScreen();

  // Ann's chosen account 5 is gone. Account 4 must not slip into its place: the row shows the
  // unknown id, and confirming hands on nothing until she chooses.
  accountsOf(first);
  await openAs('ann');
  tick(0);
  await press(StringConstants.iAmBiddingForMyselfOrCompany());
  await confirm();
  expect(steps).toEqual([]);
  expect(screen.getByText('Select your account')).toBeOnTheScreen();
  await press(StringConstants.idUnknown());
  // The wheel shows the only account, and tells of nothing.
  fireEvent.press(screen.getByText(StringConstants.done_()));
  await screen.findByText('4 (Ann)');
  await settled();
  await confirm();
  expect(steps).toEqual(['gone', ['4', false, '4 (Ann)']]);
});

it('says when the accounts could not be had, and asks again', async () => {
  const accounts = answers.GetUserAccounts;
  answers.GetUserAccounts = undefined;
  await open();
  // Searches the whole global state as text, so the test doesn't depend on where in it the banner
  // is kept.
  const banners = () => JSON.stringify(store.getState());
  expect(banners()).toContain(StringConstants.somethingWentWrong());
  // A failed request must not be passed off as a client without accounts.
  expect(screen.queryByText(/No account found/)).toBeNull();
  answers.GetUserAccounts = accounts;
  await press(StringConstants.retry());
  expect(screen.getByText('4 (Ann)')).toBeOnTheScreen();
});

it('closes for a client who is registered by then; only the close button means watching', async () => {
  await open();
  // The fourth argument of the latest register call is the listener for auction updates.
  const [, , , hear] = jest.mocked(LiveAuctionStore.register).mock.lastCall!;
  // An update without an enrolment status must leave the screen open; 'Pending' already counts as
  // registered.
  hear!({ auction: {} } as never);
  expect(steps).toEqual([]);
  hear!({ auction: { enrollmentStatus: 'Pending' } } as never);
  expect(steps).toEqual(['gone', 'is registered']);
  // The faked dismissal leaves the screen mounted, so its close button can still be pressed; the
  // first two steps belong to the registration.
  fireEvent.press(screen.getByLabelText(StringConstants.close()));
  expect(steps.slice(2)).toEqual(['gone', 'watches']);
});
