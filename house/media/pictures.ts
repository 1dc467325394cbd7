import { kinds } from '../seed/kinds';
import { slugify } from '../addresses';
import { makerId, makers } from '../seed/makers';
import { findTopic } from '../seed/topics';
import type { Store } from '../store/store';
import type { Auction } from '../store/types';
import { readPictureId, type Motif } from './motifs';

/** Height of a picture for a width of 1. */
export const ratios = {
  lot: 1,
  auction: 0.75,
  /** A sale on the cards of lists, and across the head of its page. */
  cover: 1.29,
  banner: 0.18,
  item: 1.25,
  department: 1,
  creator: 1,
  itemtype: 1,
  /** The front page on phones, and in wider windows. */
  hero: 1.44,
  wide_hero: 0.62,
  /** The auctioneer, as the camera of a sale room sees them. */
  rostrum: 0.5625,
} as const;

export type Asset = keyof typeof ratios;

/** What the auctioneer can be seen doing: pictures of the rostrum go by these names. */
const poses = ['waits', 'points', 'points-at-room', 'warns', 'knocks'] as const;
export type Pose = (typeof poses)[number];

const isAsset = (name: string): name is Asset => Object.hasOwn(ratios, name);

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

/** What artists of the archive made, of whom the house has nothing for sale. */
const archived = ['portrait', 'landscape', 'abstract', 'still_life', 'print', 'seascape'] as const;

function topicMotif(asset: string, id: string): Motif | undefined {
  const isArtist = asset === 'creator' && findTopic('LibraryCreator', id);
  return (
    topicMotifs.get(`${asset} ${id}`) ??
    (isArtist ? archived[Number(id) % archived.length] : undefined)
  );
}

const pictureIdOf = (store: Store, asset: Asset, id: string): string | undefined => {
  const motif = topicMotif(asset, id);
  if (motif) return `${motif}-${asset}-${id}`;
  if (asset === 'lot') return store.lots.get(id)?.imageId;
  return asset === 'item' ? store.retailItems.get(id)?.imageId : undefined;
};

/** Works of a sale for a long row, its cover's first; alike ones only where there are no others. */
function rowOf({ lots, imageId }: Auction): string {
  const shown = lots.filter(({ hidden, withdrawn }) => !hidden && !withdrawn).slice(0, 60);
  const titles = new Set<string>();
  const isNew = ({ title }: (typeof shown)[number]) => !titles.has(title) && titles.add(title);
  const fresh = shown.filter(isNew);
  const row = [...fresh, ...shown.filter((lot) => !fresh.includes(lot))];
  return [...new Set([imageId, ...row.map((lot) => lot.imageId)])].slice(0, 13).join('.');
}

/** Finds what an image address shows: records and topics by their ids, or a picture itself. */
export function pictureOf(
  store: Store,
  asset: string,
  id: string,
  kind: string,
): { asset: Asset; id: string } | undefined {
  if (!isAsset(asset)) return undefined;
  if (asset === 'rostrum') return poses.some((pose) => pose === id) ? { asset, id } : undefined;
  const [work] = readPictureId(id).works;
  if (work?.title.startsWith(`${work.motif}-`)) return { asset, id };
  const auction = asset === 'auction' && store.auctions.get(id);
  if (auction)
    return kind === 'primary'
      ? { asset: 'banner', id: rowOf(auction) }
      : { asset: kind === 'featured' ? 'cover' : asset, id: auction.imageId };
  const found = pictureIdOf(store, asset, id);
  return found === undefined ? undefined : { asset, id: found };
}
