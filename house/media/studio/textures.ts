import sharp from 'sharp';

import type { Texture } from './materials';

/** What is drawn in a box of the given size, as a texture of so many pixels in breadth. */
export async function printed(
  body: string,
  [width, height]: readonly [number, number],
  pixels: number,
): Promise<Texture> {
  const columns = Math.max(8, Math.round(pixels));
  const rows = Math.max(8, Math.round((pixels * height) / width));
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${columns}" height="${rows}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${body}</svg>`;
  const data = await sharp(Buffer.from(drawing)).flatten({ background: '#fff' }).raw().toBuffer();
  return { width: columns, height: rows, data };
}
