import sharp from 'sharp';

import { createRandom } from '../seed/random';
import type { Brief, Exhibit } from './exhibits';
import { makers } from './makers';
import { readPictureId } from './motifs';
import type { Asset, Pose } from './pictures';
import { dusk } from './studio/dusk';
import { photograph } from './studio/photograph';
import { frieze } from './views/friezes';
import { poster } from './views/posters';
import { rostrum } from './views/rostrum';
import type { Shot } from './views/shot';
import { another, front, unframed } from './views/views';

export type Picture = {
  asset: Asset;
  /** Tells what is shown: see motifs.ts. */
  id: string;
  width: number;
  height: number;
};

/** Pixels are drawn finer than they are shown, so that edges are smooth. */
const finer = (width: number) => (width > 1600 ? 1 : width > 200 ? 1.5 : 2);

const isEvening = (asset: Asset) => asset === 'hero' || asset === 'wide_hero';

const isTopic = (asset: Asset) => /^(creator|department|itemtype)$/.test(asset);

async function shot({ asset, id, width, height }: Picture): Promise<Shot> {
  if (asset === 'rostrum') return rostrum(id as Pose);
  const { works, view } = readPictureId(id);
  const ratio = height / width;
  const make = async (work: (typeof works)[number], share: number) => {
    const brief: Brief = { ...work, random: createRandom(work.title), pixels: width * share };
    return [brief, await makers[work.motif](brief)] as [Brief, Exhibit];
  };
  if (asset === 'banner')
    return frieze(await Promise.all(works.map((work) => make(work, ratio))), ratio);
  const [brief, exhibit] = await make(works[0]!, view === 2 || view > 4 ? 2.4 : 1);
  if (asset === 'cover' || isEvening(asset)) return poster(exhibit, brief, ratio, isEvening(asset));
  if (isTopic(asset) && exhibit.detail) return unframed(exhibit, brief, exhibit.detail);
  return view > 1 ? another(view, exhibit, brief, ratio) : front(exhibit, brief, ratio);
}

/** Draws a picture as JPEG; the same picture always looks the same. */
export async function drawPicture(picture: Picture): Promise<Buffer> {
  const { width, height } = picture;
  const { thing, ground, camera } = await shot(picture);
  const columns = Math.round(width * finer(width));
  const rows = Math.round(height * finer(width));
  const pixels = photograph(thing, ground, camera, columns, rows);
  const photo = sharp(pixels, { raw: { width: columns, height: rows, channels: 3 } }).resize(
    width,
    height,
    { kernel: 'cubic' },
  );
  return (isEvening(picture.asset) ? await dusk(photo, [width, height], 0.6) : photo)
    .jpeg({ quality: 84 })
    .toBuffer();
}
