import { recentlyViewedKey } from '@/core/storageKeys';
import { setItem } from '@/platform/keyValueStore';
import {
  loadRecentlyViewedIds,
  saveAuctionView,
  saveLotView,
  toAuctionCardNodeID,
  toLotCardNodeID,
} from './recentlyViewed';

const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

test('the last ten items are kept, each once and the latest first', async () => {
  await setItem(recentlyViewedKey, 'no list');
  for (let lot = 1; lot <= 11; lot += 1) saveLotView(String(lot));
  saveLotView('5');
  saveAuctionView('5');
  await settle();
  const ids = await loadRecentlyViewedIds();
  expect(ids).toHaveLength(10);
  expect(ids.slice(0, 3)).toEqual([
    toAuctionCardNodeID('5'),
    toLotCardNodeID('5'),
    toLotCardNodeID('11'),
  ]);
  expect(atob(toLotCardNodeID('5'))).toBe('LotCard_5');
});
