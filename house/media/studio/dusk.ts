import sharp, { type Sharp } from 'sharp';

/** A photo whose corners lie in the dark; `shade` tells how deeply. */
export async function dusk(
  photo: Sharp,
  [width, height]: readonly [number, number],
  shade: number,
): Promise<Sharp> {
  const corners = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><radialGradient id="d" cx="0.5" cy="0.38" r="0.75"><stop offset="0.32" stop-opacity="0"/><stop offset="1" stop-opacity="${shade}"/></radialGradient><rect width="100%" height="100%" fill="url(#d)"/></svg>`;
  return sharp(await photo.png().toBuffer()).composite([{ input: Buffer.from(corners) }]);
}
