import { act, renderHook, waitFor } from '@testing-library/react-native';
import { use } from 'react';
import { success } from '@/core/result';
import { forgetRecentViews, saveLotView } from '@/lots/recentlyViewed';
import { signedOut } from '@/session/events';
import { runOperation, useOperation } from '@/session/graphqlClient';
import { startNextSession } from '@/session/sessionCounter';
import { PageRefreshes } from '@/ui/pageRefresh';
import { useRecentlyViewed } from './recentlyViewedItems';

jest.mock('@/session/graphqlClient', () => ({
  useOperation: jest.fn(),
  runOperation: jest.fn(),
  clientApiContext: {},
}));
jest.mock('@/navigation/useVisit', () => ({ useOnResume: jest.fn() }));

test('a refresh that is under way at a logout brings nothing back', async () => {
  const lot = {
    __typename: 'LotCard',
    lotId: 'l',
    auction: { auctionId: 'a', auctionType: 'Live' },
  };
  jest.mocked(useOperation).mockReturnValue({ state: 'ready', data: { i1: lot } } as never);
  let answer!: (result: never) => void;
  jest.mocked(runOperation).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  saveLotView('l');
  const { result } = renderHook(() => ({ page: use(PageRefreshes), ...useRecentlyViewed() }));
  await waitFor(() => expect(result.current.items).toHaveLength(1));

  const refreshes = [...result.current.page.refreshes].map((refresh) => refresh());
  await waitFor(() => expect(runOperation).toHaveBeenCalled());
  startNextSession();
  forgetRecentViews();
  void signedOut.emit();
  await waitFor(() => expect(result.current.items).toEqual([]));
  await act(async () => {
    answer(success({ i1: lot }) as never);
    await Promise.all(refreshes);
  });
  expect(result.current.items).toEqual([]);
});
