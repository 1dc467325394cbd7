import { recentlyViewedKey } from '@/core/storageKeys';
import { getItem, setItem } from '@/platform/keyValueStore';

/** The items that were last looked at, on this device, as node ids of the house's API. */

const longest = 10;

export const encodeBase64 = (text: string): string =>
  btoa(String.fromCharCode(...new TextEncoder().encode(text)));

export const toLotCardNodeID = (lotId: string): string => encodeBase64(`LotCard_${lotId}`);
export const toAuctionCardNodeID = (auctionId: string): string =>
  encodeBase64(`AuctionCard_${auctionId}`);
export const toRetailItemNodeID = (retailId: string): string =>
  encodeBase64(`RetailItem_${retailId}`);

/** The latest first. What cannot be read counts as nothing. */
export async function loadRecentlyViewedIds(): Promise<string[]> {
  try {
    const list: unknown = JSON.parse((await getItem(recentlyViewedKey)) ?? '[]');
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

export const updateRecentlyViewedList = (list: string[], id: string): string[] => [
  id,
  ...list.filter((known) => known !== id).slice(0, longest - 1),
];

let lastSaving = Promise.resolve();

/** Never fails: an item that could not be kept is not missed. */
export function saveRecentView(id: string): void {
  // One after the other, since each changes what the one before has stored.
  lastSaving = lastSaving
    .then(async () => {
      const list = updateRecentlyViewedList(await loadRecentlyViewedIds(), id);
      await setItem(recentlyViewedKey, JSON.stringify(list));
    })
    .catch(() => undefined);
}

export const saveLotView = (lotId: string): void => saveRecentView(toLotCardNodeID(lotId));
export const saveAuctionView = (auctionId: string): void =>
  saveRecentView(toAuctionCardNodeID(auctionId));
export const saveRecentRetailItemView = (retailId: string): void =>
  saveRecentView(toRetailItemNodeID(retailId));
