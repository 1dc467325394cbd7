import { act, renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import type { Lot } from '@/api/auction';
import type { LiveAuctionFeedEvent } from '@/api/liveEvents';
import { lotWith } from '@/auction/fixtures';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { saleWith } from './fixture';
import { useAnnounceFeed, useAnnounceStanding } from './roomAnnouncements';

jest.mock('@/navigation/screenLifecycle', () => ({ useIsInFlow: () => true }));

jest.useFakeTimers();
const said = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
/** What was said since the last look, a moment after the latest news. */
const heard = () => {
  act(() => jest.advanceTimersByTime(2000));
  return said.mock.calls.splice(0).map(([words]) => words);
};

it('tells of the lot on show as it happens, not what had become of a closed one before', () => {
  let state: LiveAuctionStore.LiveAuctionStoreState;
  const show = (lotId: string, lotState: Lot['state'], ...feed: LiveAuctionFeedEvent[]) => {
    const lots = [lotWith({ lotId, lotNr: 7, title: 'Vase', state: lotState })];
    const auction = saleWith({ lots });
    state = { auction, lotId, feed, subscriptionConnected: true, hasSubscriptionError: false };
  };
  const event = (kind: 'OpenedLot' | 'ClosedLot', seqNr: number) =>
    ({ __typename: kind, lotId: '7', seqNr, sold: true }) as LiveAuctionFeedEvent;
  jest.spyOn(LiveAuctionStore, 'useSale').mockImplementation((_, select) => select(state));
  jest.spyOn(LiveAuctionStore, 'getState').mockImplementation(() => state);
  jest.spyOn(LiveAuctionStore, 'getAuction').mockImplementation(() => state.auction);

  show('7', 'Closed');
  const { rerender } = renderHook(() => useAnnounceFeed('sale'));
  const then = (...change: Parameters<typeof show>) => {
    show(...change);
    rerender({});
    return heard();
  };
  const [closed, reopened, closedAgain] = [
    event('ClosedLot', 1),
    event('OpenedLot', 2),
    event('ClosedLot', 3),
  ];
  expect(then('7', 'Closed', closed)).toEqual([]);
  expect(then('7', 'Opened', reopened, closed)).toEqual(['Lot 7 is now open for bidding']);
  // After a lost connection the sale tells it before the feed.
  expect(then('7', 'Closed', reopened, closed)).toEqual([]);
  expect(then('7', 'Closed', closedAgain, reopened, closed)).toEqual(['Sold!']);
  expect(then('8', 'Closed')).toEqual(['Lot 7, Vase']);
  expect(then('8', 'Closed', closed)).toEqual([]);
});

it('says what the bar offers by then, again once the line stands, and who has the bid at once', () => {
  const bar = (price: number, isWithYou = false, isCaughtUp = true) => {
    const message = isWithYou ? 'You have' : 'Bid';
    return { price, isWithYou, isCaughtUp, message, label: `${message} ${price}` };
  };
  const { rerender } = renderHook(
    ({ price, ...offer }: ReturnType<typeof bar>) =>
      useAnnounceStanding(lotWith({ currentBid: price }), offer),
    { initialProps: bar(100) },
  );
  rerender(bar(200));
  expect(heard()).toEqual(['Bid 200']);
  rerender(bar(200, false, false));
  rerender(bar(300, true, false));
  expect(heard()).toEqual([]);
  rerender(bar(300, true));
  expect(heard()).toEqual(['You have 300']);
  rerender(bar(300, true, false));
  rerender(bar(300, true));
  rerender(bar(400));
  expect(heard()).toEqual(['You have been outbid. Bid 400']);
});
