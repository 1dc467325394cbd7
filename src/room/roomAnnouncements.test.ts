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

let state: LiveAuctionStore.LiveAuctionStoreState;
const showLot = (lot: Partial<Lot>, ...feed: LiveAuctionFeedEvent[]) => {
  const auction = saleWith({ currency: 'USD', lots: [lotWith({ lotId: '7', ...lot })] });
  const lotId = lot.lotId ?? '7';
  state = { auction, lotId, feed, subscriptionConnected: true, hasSubscriptionError: false };
};
beforeEach(() => {
  jest.spyOn(LiveAuctionStore, 'useSale').mockImplementation((_, select) => select(state));
  jest.spyOn(LiveAuctionStore, 'getState').mockImplementation(() => state);
  jest.spyOn(LiveAuctionStore, 'getAuction').mockImplementation(() => state.auction);
});

it('tells of the lot on show as it happens, not what had become of a closed one before', () => {
  const show = (lotId: string, lotState: Lot['state'], ...feed: LiveAuctionFeedEvent[]) =>
    showLot({ lotId, lotNr: 7, title: 'Vase', state: lotState }, ...feed);
  const event = (kind: 'OpenedLot' | 'ClosedLot', seqNr: number) =>
    ({ __typename: kind, lotId: '7', seqNr, sold: true }) as LiveAuctionFeedEvent;
  show('7', 'Closed');
  const { rerender } = renderHook(() => useAnnounceFeed('sale', false));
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

it('names the next amount with each price while others bid, unless the client can’t bid it or was just outbid', () => {
  const bid = (currentBid: number, own: Partial<Lot> = {}) =>
    showLot({ state: 'Opened', currentBid, customBidAsk: currentBid + 50, ...own }, {
      __typename: 'AdminBid',
      lotId: '7',
      seqNr: currentBid,
      currentBid,
      bidType: 'Floor',
    } as LiveAuctionFeedEvent);
  bid(500);
  const { rerender } = renderHook((canBid: boolean) => useAnnounceFeed('sale', canBid), {
    initialProps: true,
  });
  const hears = (canBid = true) => {
    rerender(canBid);
    return heard();
  };
  bid(600);
  expect(hears()).toEqual(['Room 600 USD. Place bid for 650 USD']);
  bid(700);
  expect(hears(false)).toEqual(['Room 700 USD']);
  bid(800, { leader: { __typename: 'LotLeader', highBid: 900 } });
  expect(hears()).toEqual(['Room 800 USD']);
  bid(1000);
  expect(hears()).toEqual(['Room 1000 USD']);
  bid(1100);
  expect(hears()).toEqual(['Room 1100 USD. Place bid for 1150 USD']);
  // The feed knows of it before the lot does.
  bid(1200, { currentBid: 1100 });
  expect(hears()).toEqual(['Room 1200 USD']);
  // By the time that it is said, the client has bid, or the hammer has fallen.
  bid(1300);
  rerender(true);
  bid(1300, { currentBid: 1350 });
  expect(heard()).toEqual(['Room 1300 USD']);
  bid(1400);
  rerender(true);
  bid(1400, { state: 'Closed' });
  expect(heard()).toEqual(['Room 1400 USD']);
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
