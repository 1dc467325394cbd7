import { act, renderHook } from '@testing-library/react-native';
import { auctionWith, lotWith } from '@/auction/fixtures';
import * as AppNavigation from '@/navigation/commands';
import type { ArgumentsOf } from '@/navigation/screenArguments';
import * as UserStore from '@/session/user/userStore';
import { saleStores } from './saleStores';
import { useEnterBid } from './useEnterBid';
import * as gates from './validateUser';

jest.mock('@/navigation/commands');
jest.mock('@/analytics/screenAnalytics');
jest.spyOn(gates, 'validateUser').mockResolvedValue(true);

const signIn = (id?: string) => UserStore.InternalStore.update({ ...UserStore.initialUser, id });

beforeEach(() => jest.clearAllMocks());

test.each([
  ['as a client', 'first'],
  ['as a visitor', undefined],
])('of a parcel, too, a client confirms only what they have chosen: %s', async (_, chosenBy) => {
  const inOrder = [800, 900].map((bid) => ({ bid, premiums: {} }));
  const auction = auctionWith({
    biddingInfo: { inOrder, bidTable: { bidIncrements: [] } } as never,
  });
  const parcel = { parcelName: 'Parcel 1', canSellAdditionalCount: 2 } as never;
  jest.spyOn(saleStores.Timed, 'getAuction').mockReturnValue(undefined);
  signIn(chosenBy);
  const { result } = renderHook(() =>
    useEnterBid({
      componentId: 'Component1',
      componentName: 'EnterBid',
      auction,
      lot: lotWith({ currentBid: 700, parcel }),
      numberOfBids: 1,
    }),
  );
  act(() => result.current.choose(900));
  act(() => result.current.goOn());
  const [, , further] = jest.mocked(AppNavigation.navigateToScreen).mock.lastCall!;
  const { onConfirmPress } = further as ArgumentsOf<'AdditionalLots'>;
  signIn('first');
  await act(() => onConfirmPress(1));
  const confirmations = jest.mocked(AppNavigation.navigateToModal);
  expect(confirmations).toHaveBeenCalledTimes(1);
  expect(confirmations.mock.lastCall?.[1]).toMatchObject({ maxBid: 900 });
  expect(AppNavigation.popToScreen).not.toHaveBeenCalled();

  signIn('second');
  await act(() => onConfirmPress(1));
  expect(confirmations).toHaveBeenCalledTimes(1);
  expect(AppNavigation.popToScreen).toHaveBeenCalledWith('Component1');
});
