import { createHash } from 'node:crypto';
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import sharp from 'sharp';

import { projectFile } from '../files';
import { notFound, routes, type Handler } from '../http';
import { drawPicture, type Picture } from './draw';
import { pictureOf } from './pictures';

/** Widths of the sizes that addresses name. */
export const sizes = {
  extra_small: 120,
  small: 320,
  medium: 640,
  large: 1280,
  extra_large: 1920,
  original: 2400,
} as const;

const cache = projectFile('node_modules/.cache/house-pictures');
const underWay = new Map<string, Promise<Buffer>>();

/** The picture as JPEG, kept on disk under the hash of its drawing. */
async function render(picture: Picture): Promise<Buffer> {
  const drawing = drawPicture(picture);
  const name = createHash('sha1').update(drawing).digest('hex');
  const file = join(cache, `${name}.jpg`);
  const running = underWay.get(name);
  if (running) return running;
  const work = readFile(file).catch(async () => {
    const jpeg = await sharp(Buffer.from(drawing)).jpeg({ quality: 84 }).toBuffer();
    await mkdir(cache, { recursive: true });
    await writeFile(file, jpeg);
    return jpeg;
  });
  underWay.set(name, work);
  return work.finally(() => underWay.delete(name));
}

const image: Handler = async ({ house, params }) => {
  const { asset = '', id = '', kind = '', size = '' } = params;
  const found = pictureOf(house.store, asset, id, kind);
  if (!found || !Object.hasOwn(sizes, size)) return notFound();
  const width = sizes[size as keyof typeof sizes];
  const height = Math.round(width * found.ratio);
  const jpeg = await render({ asset, id: found.id, width, height });
  return new Response(new Uint8Array(jpeg), {
    headers: { 'content-type': 'image/jpeg', 'cache-control': 'max-age=3600' },
  });
};

/** Fonts are asked for by frames without an origin, too. */
const font: Handler = async ({ params }) => {
  if (!/^[\w-]+\.ttf$/.test(params.name ?? '')) return notFound();
  const file = await readFile(projectFile('assets/fonts', params.name!)).catch(() => undefined);
  return file
    ? new Response(new Uint8Array(file), {
        headers: {
          'content-type': 'font/ttf',
          'cache-control': 'max-age=86400',
          'access-control-allow-origin': '*',
        },
      })
    : notFound();
};

const styles: Handler = async () =>
  new Response(await readFile(projectFile('house/media/house.css'), 'utf8'), {
    headers: { 'content-type': 'text/css; charset=utf-8' },
  });

export const media = routes({
  'GET /dam/image/:asset/:id/:kind/:size': image,
  'GET /fonts/:name': font,
  'GET /house.css': styles,
});
