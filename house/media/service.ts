import { readFile } from 'node:fs/promises';

import { projectFile } from '../files';
import { notFound, routes, type Handler } from '../http';
import { pictureFile } from './album';
import { pictureOf, ratios, type Asset } from './pictures';

/** Widths of the sizes that addresses name. */
const sizes = {
  extra_small: 120,
  small: 320,
  medium: 640,
  large: 1280,
  extra_large: 1920,
  original: 2400,
} as const;

type Size = keyof typeof sizes;

/**
 * Phones show only the middle of a banner, and cards are as wide as they are: these have more pixels
 * than the size that is asked for, but a cover never more than the widest card.
 */
export function extentOf(asset: Asset, size: Size) {
  const width =
    asset === 'cover'
      ? Math.min(1080, sizes[size] * 2)
      : sizes[size] * (asset === 'banner' ? 2 : 1);
  return { width, height: Math.round(width * ratios[asset]) };
}

const image: Handler = async ({ house, params }) => {
  const { asset = '', id = '', kind = '', size = '' } = params;
  const found = pictureOf(house.store, asset, id, kind);
  if (!found || !Object.hasOwn(sizes, size)) return notFound();
  const jpeg = await pictureFile({ ...found, ...extentOf(found.asset, size as Size) });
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
