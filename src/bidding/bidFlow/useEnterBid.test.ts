/*
 * Checks how the choice of a maximum bid holds through new prices, logins and a change of client.
 * `become` sets what the sale's store and a fetch answer, `open` renders the hook on that, and the
 * cases then drive it with choices, session events or an answered bid. What comes of it is read
 * from the hook's result, or from the arguments given to the mocked navigation. The token outlives
 * a test, so the cases that depend on who is signed in begin with `signIn`.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Lot } from '@/api/auction';
import { auctionWith, lotWith } from '@/auction/fixtures';
import { failure, success } from '@/core/result';
import * as AppNavigation from '@/navigation/commands';
import type { ArgumentsOf } from '@/navigation/screenArguments';
import { reactiveTokenInfo } from '@/session/authService';
import { clientLeft, signedOut } from '@/session/events';
import type { TokenInfo } from '@/session/tokenRequest';
import { emitBidAnswered } from './bidAnswered';
import { saleStores } from './saleStores';
import { useEnterBid } from './useEnterBid';
import * as gates from './validateUser';

jest.mock('@/navigation/commands');
jest.mock('@/analytics/screenAnalytics');
jest.spyOn(gates, 'validateUser').mockResolvedValue(true);

/** What the house knows of the client may come later. */
const signIn = (sub?: string) =>
  act(async () => {
    // Only somebody with a token can leave. From a visitor to a client no event is sent, so what
    // the visitor has chosen is kept for the login.
    if (reactiveTokenInfo.get()) {
      clientLeft.emit();
      await signedOut.emit();
    }
    // The payload of a JSON Web Token is its second part, hence the dot in front. The `sub` in it
    // tells one client from the next.
    reactiveTokenInfo.set(
      sub ? ({ idToken: `.${btoa(JSON.stringify({ sub }))}` } as TokenInfo) : undefined,
    );
  });

const inOrder = [800, 900, 1000, 1100].map((bid) => ({ bid, premiums: {} }));
const saleWith = (facts: Partial<Lot>) =>
  auctionWith({
    biddingInfo: { inOrder, bidTable: { bidIncrements: [] } } as never,
    lots: [lotWith({ currentBid: 700, ...facts })],
  });
const parcelOf = (canSellAdditionalCount: number) =>
  ({ parcelName: 'Parcel 1', canSellAdditionalCount }) as never;

const known = jest.spyOn(saleStores.Timed, 'getAuction');
/** What the sale's store holds from now on, and the house tells. */
function become(facts: Partial<Lot>) {
  // The store and the fetch give the same sale, so a renewal can't bring back older facts.
  const sale = saleWith(facts);
  known.mockReturnValue(sale);
  jest.spyOn(saleStores.Timed, 'fetchAuction').mockResolvedValue(success(sale));
  return sale;
}

function open(facts: Partial<Lot> = {}) {
  // The store has to be filled first: the hook reads it for the bid limit while it renders.
  const auction = become(facts);
  const { result } = renderHook(() =>
    useEnterBid({
      componentId: 'Component1',
      componentName: 'EnterBid',
      auction,
      lot: auction.lots[0]!,
      numberOfBids: 1,
    }),
  );
  return result;
}

const confirmations = jest.mocked(AppNavigation.navigateToModal);
const additionalLots = () =>
  jest.mocked(AppNavigation.navigateToScreen).mock.lastCall![2] as ArgumentsOf<'AdditionalLots'>;

// This clears the calls but not the answers, so the mocked `validateUser` goes on letting
// everybody through.
beforeEach(() => jest.clearAllMocks());

test.each([
  ['as a client', 'first'],
  ['as a visitor', undefined],
])('of a parcel, too, a client confirms only what they have chosen: %s', async (_, chosenBy) => {
  await signIn(chosenBy);
  const result = open({ parcel: parcelOf(2) });
  act(() => result.current.choose(900));
  act(() => result.current.goOn());
  // The callback keeps the step of 900 from `goOn`, whoever is signed in when it is pressed.
  const { onConfirmPress } = additionalLots();
  if (!chosenBy) await signIn('first');
  await act(() => onConfirmPress(1));
  expect(confirmations).toHaveBeenCalledTimes(1);
  expect(confirmations.mock.lastCall?.[1]).toMatchObject({ maxBid: 900 });
  expect(AppNavigation.popToScreen).not.toHaveBeenCalled();

  // The second client has chosen nothing, so their amount isn't the 900 of the callback, and
  // `check` goes back to the page instead of confirming.
  await signIn('second');
  await act(() => onConfirmPress(1));
  expect(confirmations).toHaveBeenCalledTimes(1);
  expect(AppNavigation.popToScreen).toHaveBeenCalledWith('Component1');
});

// With the price at 1000 only 1100 is left. A chosen 900 stays when 800 is answered, but matches
// no step, so no amount is shown. When 900 itself is answered the choice is forgotten, and 1100 is
// proposed.
test.each<[what: string, chosen: number | undefined, answered: number, then: number | undefined]>([
  ['that is chosen is replaced by the client alone', 900, 800, undefined],
  ['that has been bid, or was too low, is followed by a proposal', 900, 900, 1100],
  ['that is only proposed follows the price', undefined, 800, 1100],
  ['that is still offered stays, also where a limit was in its way', 1100, 1100, 1100],
])('an amount %s', async (_, chosen, answered, then) => {
  const result = open();
  if (chosen) act(() => result.current.choose(chosen));
  become({ currentBid: 1000 });
  const feedback = { kind: 'wrongAmount', message: '' } as const;
  await act(async () => emitBidAnswered('lot', answered, feedback));
  expect(result.current.maxBid).toBe(then);
  // The wheel's "Cancel" goes back to the first amount, but doesn't fill what was emptied.
  act(() => result.current.choose(1100));
  // The first amount is 1100. After an empty field it is more than the 0 that counts as before, so
  // 0 is chosen, which matches no step; after 1100 it is kept.
  act(() => result.current.cancelChoice(then));
  expect(result.current.maxBid).toBe(then);
});

test('the number of lots outlives every detour, for its client and as far as there are so many', async () => {
  await signIn('first');
  const result = open({ parcel: parcelOf(3) });
  act(() => result.current.goOn());
  act(() => additionalLots().choices.choose({ additionalLots: 3 }));
  act(() => result.current.choose(900));
  await signIn(undefined);
  // This is chosen as a visitor. After the login it replaces the client's 900, while their 3 lots
  // come back.
  act(() => result.current.choose(1000));
  await signIn('first');
  act(() => result.current.goOn());
  const { choices, onConfirmPress } = additionalLots();
  expect(choices.get()).toEqual({ amount: 1000, additionalLots: 3 });

  become({ parcel: parcelOf(2) });
  await act(() => onConfirmPress(3));
  expect(confirmations).not.toHaveBeenCalled();
  await act(() => onConfirmPress(2));
  expect(confirmations.mock.lastCall?.[1]).toMatchObject({ additionalParcelLotsSelected: 2 });

  await signIn('second');
  expect(choices.get()).toEqual({});
});

test('the next client is told nothing of the last one’s bid, and chooses once theirs is known', async () => {
  const result = open({ absenteeBid: { __typename: 'AbsenteeBid', absenteeBidAmount: 900 } });
  expect(result.current.maxBid).toBe(1000);
  // If the store still had the sale, the hook would take it up at once and show the old bid again.
  known.mockReturnValue(undefined);
  jest.spyOn(saleStores.Timed, 'fetchAuction').mockResolvedValue(failure(new Error('No answer')));
  await act(async () => {
    clientLeft.emit();
    await signedOut.emit();
  });
  expect(result.current).toMatchObject({ isLoading: true, steps: [] });
  expect(result.current.lot.absenteeBid).toBeUndefined();
});
