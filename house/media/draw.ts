import sharp from 'sharp';

import { createRandom } from '../seed/random';
import type { Brief, Exhibit } from './exhibits';
import { makers } from './makers';
import { readPictureId } from './motifs';
import { photograph } from './studio/photograph';
import { together } from './views/groups';
import { inRoom } from './views/rooms';
import type { Shot } from './views/shot';
import { another, front } from './views/views';

export type Picture = {
  /** "lot", "auction", "item", "department", "creator", "itemtype" or "hero". */
  asset: string;
  /** Tells what is shown: see motifs.ts. */
  id: string;
  width: number;
  height: number;
};

/** Pixels are drawn finer than they are shown, so that edges are smooth. */
const finer = (width: number) => (width > 1600 ? 1 : width > 200 ? 1.5 : 2);

async function shot({ asset, id, width, height }: Picture): Promise<Shot> {
  const { works, view } = readPictureId(id);
  const ratio = height / width;
  const make = async (work: (typeof works)[number], share: number) => {
    const brief: Brief = { ...work, random: createRandom(work.title), pixels: width * share };
    return [brief, await makers[work.motif](brief)] as [Brief, Exhibit];
  };
  if (asset === 'auction' && works.length > 1)
    return together(await Promise.all(works.map((work) => make(work, 0.45))), ratio);
  const isDetail = view === 2;
  const [brief, exhibit] = await make(works[0]!, isDetail ? 2.4 : asset === 'hero' ? 0.7 : 1);
  if (asset === 'hero') return inRoom(exhibit, brief, ratio, true);
  return view > 1 ? another(view, exhibit, brief, ratio) : front(exhibit, brief, ratio);
}

/** Draws a picture as JPEG; the same picture always looks the same. */
export async function drawPicture(picture: Picture): Promise<Buffer> {
  const { width, height } = picture;
  const { thing, ground, camera } = await shot(picture);
  const columns = Math.round(width * finer(width));
  const rows = Math.round(height * finer(width));
  const pixels = photograph(thing, ground, camera, columns, rows);
  return sharp(pixels, { raw: { width: columns, height: rows, channels: 3 } })
    .resize(width, height, { kernel: 'cubic' })
    .jpeg({ quality: 84 })
    .toBuffer();
}
