import { renderHook } from '@testing-library/react-native';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import * as AppNavigation from '@/navigation/commands';
import { useClosingNotices } from './useClosingNotices';

jest.mock('@/auction/liveAuctionStore', () => ({ useSale: jest.fn(), getAuction: jest.fn() }));
jest.mock('@/navigation/commands');

const [morning, afternoon] = [
  { id: 0, sessionTitle: 'Morning Session', state: 'Open' },
  { id: 1, sessionTitle: 'Afternoon Session', state: 'PreOpen' },
];

test('who is elsewhere when a session or the sale ends is told on their return, if it still is so', () => {
  let auction: object = {};
  jest
    .mocked(LiveAuctionStore.useSale)
    .mockImplementation((_, select) => select({ auction } as never));
  jest.mocked(LiveAuctionStore.getAuction).mockImplementation(() => auction as never);
  const waiting = new Set<() => void>();
  jest.mocked(AppNavigation.whenInView).mockImplementation((_, show) => {
    waiting.add(show);
    return () => void waiting.delete(show);
  });
  const room = renderHook(() => useClosingNotices('sale', 'room'));
  /** What the client is told who comes back after all these changes. */
  const toldAfter = (...changes: object[]) => {
    for (const change of changes) {
      auction = { state: 'Live', ...change };
      room.rerender({});
    }
    const opened = jest.mocked(AppNavigation.navigateToModal);
    opened.mockClear();
    waiting.forEach((show) => show());
    waiting.clear();
    return opened.mock.calls.map(([name]) => name);
  };
  const [open, pause] = [{ currentSession: morning }, { nextSession: afternoon }];

  expect(toldAfter(open, pause)).toEqual(['AuctionRoomSessionClosing']);
  expect(toldAfter(open, pause, { currentSession: afternoon })).toEqual([]);
  expect(toldAfter(open, pause, { ...pause, state: 'Closed' })).toEqual(['AuctionRoomClosing']);
  expect(toldAfter({ state: 'Closed' }, open)).toEqual([]);
});
