import type { ViewedNode } from '@/api/recentlyViewed';
import type { RecommendedItem } from '@/api/recommendedItems';
import { toRecentlyViewedItem } from './recentlyViewedItems';
import { isLotItemValid } from './RecommendedItemsSnippet';

const withdrawnState = { state: 'Withdrawn' };

test('what cannot be had any more is not recommended', () => {
  const lot = (change: object) =>
    ({
      __typename: 'LotCard',
      auction: { auctionId: 'a', state: 'Closing' },
      isHidden: false,
      ...change,
    }) as RecommendedItem;
  expect(isLotItemValid(lot({}))).toBe(true);
  const others = [
    lot({ auction: { auctionId: 'a', state: 'Closed' } }),
    lot({ isHidden: true }),
    lot({ withdrawnState }),
    { __typename: 'UnspecifiedFragment', typeName: 'RetailItem' } as const,
  ];
  expect(others.filter(isLotItemValid)).toEqual([]);
});

test('of the items that were looked at, those that can still be shown become tiles', () => {
  const auction = { auctionId: 'a', auctionType: 'Live' };
  const media = { images: [{ renditions: [{ url: 'picture' }] }] };
  const tileOf = (node: object | undefined) => toRecentlyViewedItem(node as ViewedNode);

  expect(tileOf({ __typename: 'LotCard', lotId: 'l', auction })).toMatchObject({
    kind: 'Lot',
    itemId: 'l',
    ...auction,
  });
  const item = { __typename: 'RetailItem', retailItemId: 'r', isAvailable: true, media };
  expect(tileOf(item)).toMatchObject({ kind: 'RetailItem', itemId: 'r', image: 'picture' });
  const sale = { __typename: 'AuctionCard', auctionId: 'a', type: 'Timed' };
  expect(tileOf(sale)).toMatchObject({ kind: 'Auction', itemId: 'a', auctionType: 'Timed' });

  const gone = [
    undefined,
    { __typename: 'LotCard', lotId: 'l', auction, isHidden: true },
    { __typename: 'LotCard', lotId: 'l', auction, withdrawnState },
    { __typename: 'LotCard', lotId: 'l', auction: { auctionId: 'a' } },
    { ...item, isAvailable: false },
    { ...item, media: { images: [] } },
    { ...sale, type: undefined },
  ];
  expect(gone.map(tileOf).filter(Boolean)).toEqual([]);
});
