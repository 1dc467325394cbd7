import { recentlyViewedKey } from '@/core/storageKeys';
import { readStoredList } from '@/core/storedList';
import { setItem } from '@/platform/keyValueStore';

/** The items that were last looked at, on this device, as node ids of the house's API. */

const longest = 10;

export const encodeBase64 = (text: string): string =>
  btoa(String.fromCharCode(...new TextEncoder().encode(text)));

export const toLotCardNodeID = (lotId: string): string => encodeBase64(`LotCard_${lotId}`);
export const toAuctionCardNodeID = (auctionId: string): string =>
  encodeBase64(`AuctionCard_${auctionId}`);
export const toRetailItemNodeID = (retailId: string): string =>
  encodeBase64(`RetailItem_${retailId}`);

export const updateRecentlyViewedList = (list: string[], id: string): string[] => [
  id,
  ...list.filter((known) => known !== id).slice(0, longest - 1),
];

let lastSaving = Promise.resolve();

/** Never fails: an item that could not be kept is not missed. */
function change(next: (list: string[]) => string[]): void {
  // One after the other, since each changes what the one before has stored.
  lastSaving = lastSaving
    .then(async () => {
      const list = next(await readStoredList(recentlyViewedKey));
      await setItem(recentlyViewedKey, JSON.stringify(list));
    })
    .catch(() => undefined);
}

/** The latest first. */
export const loadRecentlyViewedIds = (): Promise<string[]> =>
  lastSaving.then(() => readStoredList(recentlyViewedKey));

export const saveRecentView = (id: string): void =>
  change((list) => updateRecentlyViewedList(list, id));

export const forgetRecentViews = (): void => change(() => []);

export const saveLotView = (lotId: string): void => saveRecentView(toLotCardNodeID(lotId));
export const saveAuctionView = (auctionId: string): void =>
  saveRecentView(toAuctionCardNodeID(auctionId));
export const saveRecentRetailItemView = (retailId: string): void =>
  saveRecentView(toRetailItemNodeID(retailId));
