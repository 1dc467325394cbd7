import type { Store } from '../store/store';
import { readPictureId } from './motifs';

/** Height of a picture for a width of 1. */
export const ratios: Record<string, number> = {
  lot: 1,
  auction: 0.75,
  item: 1.25,
  department: 1,
  creator: 1,
  itemtype: 1,
  hero: 1.44,
};

/** Finds what an image address shows: records of the store by their ids, or a picture itself. */
export function pictureOf(
  store: Store,
  asset: string,
  id: string,
  kind: string,
): { id: string; ratio: number } | undefined {
  const ratio = ratios[asset];
  if (ratio === undefined) return undefined;
  const lot = asset === 'lot' && store.lots.get(id);
  if (lot) return { id: lot.imageId, ratio };
  const auction = asset === 'auction' && store.auctions.get(id);
  // Few sales have a picture made for the front page: the app falls back to another kind.
  if (auction && kind === 'featured' && auction.lots.length % 2) return undefined;
  if (auction) return { id: auction.imageId, ratio };
  const { motif, seed } = readPictureId(id);
  return seed.startsWith(`${motif}-`) ? { id, ratio } : undefined;
}
