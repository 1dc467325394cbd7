import { kinds } from '../seed/kinds';
import { slugify } from '../addresses';
import { makerId, makers } from '../seed/makers';
import type { Store } from '../store/store';
import { readPictureId, type Motif } from './motifs';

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

/** Topics are shown by a thing of theirs. */
const topicMotifs = new Map<string, Motif>();
for (const [motif, kind] of Object.entries(kinds) as [Motif, (typeof kinds)[Motif]][]) {
  const topics = [
    `department ${slugify(kind!.department)}`,
    `itemtype ${slugify(kind!.objectType)}`,
    ...(kind!.trade ? makers[kind!.trade].map((name) => `creator ${makerId(name)}`) : []),
  ];
  for (const topic of topics) if (!topicMotifs.has(topic)) topicMotifs.set(topic, motif);
}

function pictureId(store: Store, asset: string, id: string, kind: string): string | undefined {
  const motif = topicMotifs.get(`${asset} ${id}`);
  if (motif) return `${motif}-${asset}-${id}`;
  if (asset === 'lot') return store.lots.get(id)?.imageId;
  if (asset === 'item') return store.retailItems.get(id)?.imageId;
  const auction = asset === 'auction' && store.auctions.get(id);
  // Some sales have no picture made for the front page: the app falls back to another kind.
  return auction && !(kind === 'featured' && auction.lots.length % 2) ? auction.imageId : undefined;
}

/** Finds what an image address shows: records and topics by their ids, or a picture itself. */
export function pictureOf(
  store: Store,
  asset: string,
  id: string,
  kind: string,
): { id: string; ratio: number } | undefined {
  const ratio = ratios[asset];
  if (ratio === undefined) return undefined;
  const [work] = readPictureId(id).works;
  const found = work?.title.startsWith(`${work.motif}-`) ? id : pictureId(store, asset, id, kind);
  return found === undefined ? undefined : { id: found, ratio };
}
