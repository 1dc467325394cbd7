import sharp from 'sharp';

import type { Random } from '../../seed/random';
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

/** Grain, as on film. */
export function grained(texture: Texture, random: Random, depth: number): Texture {
  const noise = Float32Array.from(
    { length: 4099 },
    () => (random.next() + random.next() - 1) * depth,
  );
  const data = new Uint8ClampedArray(texture.data);
  for (let at = 0, grain = 0; at < data.length; at += 3, grain = (grain + 1) % noise.length)
    for (let tint = at; tint < at + 3; tint++) data[tint]! += noise[grain]!;
  return { ...texture, data };
}
