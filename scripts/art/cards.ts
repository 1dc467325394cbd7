import { readFileSync } from 'node:fs';
import path from 'node:path';
import { parse } from 'opentype.js';
import sharp from 'sharp';
import { moods } from '../../house/media/paintings/moods';
import { sheet } from '../../house/media/paintings/nature';
import { painted } from '../../house/media/paintings/oil';
import { seascapes } from '../../house/media/paintings/seascapes';
import { printed } from '../../house/media/studio/textures';
import { createRandom } from '../../house/seed/random';
import { initial, lettered, preferred, wordMark } from './lettering';
import { stroked } from './svg';
import type { Art } from './svg';

/** The membership cards: one painting in the two tones of each tier, and what stands on it. */

const [width, height] = [500, 314];

type Tone = readonly [red: number, green: number, blue: number];

/** By the names of the pictures: the darkest and the lightest tone, and the colour of letters. */
const tiers = {
  blue: { name: 'BLUE', dark: [20, 26, 64], light: [66, 82, 146], letters: '#EED489' },
  gold: { name: 'GOLD', dark: [188, 154, 92], light: [240, 220, 170], letters: '#00253E' },
  silver: { name: 'PLATINUM', dark: [174, 180, 196], light: [248, 249, 252], letters: '#231F45' },
} satisfies Record<string, { name: string; dark: Tone; light: Tone; letters: string }>;

type Tier = (typeof tiers)[keyof typeof tiers];

/** "Morning Harbour", in oil. */
async function ground({ dark, light }: Tier): Promise<Buffer> {
  const random = createRandom('Morning Harbour');
  const canvas = { ...sheet(height / width), mood: moods.morning!, random };
  const view = seascapes.harbour!(canvas);
  const sketch = await printed(view, [canvas.width, canvas.height], 600);
  const painting = painted(sketch, 1050, random, { brush: 0.055, freedom: 0.45, relief: 0.8 });
  const size = { width: painting.width, height: painting.height };
  const tones = await sharp(painting.data, { raw: { ...size, channels: 3 } })
    .greyscale()
    .normalise()
    .raw()
    .toBuffer();
  const pixels = new Uint8Array(tones.length * 3);
  tones.forEach((tone, index) =>
    dark.forEach((from, part) => {
      pixels[index * 3 + part] = from + ((light[part]! - from) * tone) / 255;
    }),
  );
  return sharp(pixels, { raw: { ...size, channels: 3 } })
    .png()
    .toBuffer();
}

/** The house's initial, raised from the card: its edges are lit from the upper left. */
function relief({ dark }: Tier): Art {
  const tall = height * 0.7;
  const broad = (tall * initial.width) / initial.height;
  const letter = (shift: number, tint: string) =>
    lettered(initial, (width - broad) / 2 + shift, height * 0.09 + shift, broad, tint);
  const edge = (shift: number, tint: string, opacity: number) =>
    `<g opacity="${opacity}" mask="url(#around)">${letter(shift, tint)}</g>`;
  return {
    width,
    height,
    body:
      `<mask id="around"><rect width="100%" height="100%" fill="#fff"/>${letter(0, '#000')}</mask>` +
      edge(1.8, `rgb(${dark.map((part) => part * 0.5).join()})`, 0.4) +
      edge(-1.2, '#fff', 0.45) +
      `<g opacity="0.12">${letter(0, '#fff')}</g>`,
  };
}

const font = parse(
  new Uint8Array(
    readFileSync(
      path.resolve(import.meta.dirname, '../../assets/fonts/FrankRuhlLibre-Regular.ttf'),
    ),
  ).buffer,
);

/** What the card is called. */
function title({ name, letters }: Tier): Art {
  const size = 30;
  const options = { letterSpacing: 0.3 };
  const long = font.getAdvanceWidth(name, size, options) - size * options.letterSpacing;
  const start = (600 - long) / 2;
  const rule = (from: number) => stroked(`M${from} 163h70`, letters, 1);
  return {
    width: 600,
    height: 200,
    body:
      lettered(wordMark, 225, 16, 150, letters) +
      lettered(preferred, 85, 72, 430, letters) +
      `<path fill="${letters}" d="${font.getPath(name, start, 173, size, options).toPathData(1)}"/>` +
      rule(start - 90) +
      rule(start + long + 20),
  };
}

const each = <Picture>(suffix: string, draw: (tier: Tier) => Picture) =>
  Object.fromEntries(
    Object.entries(tiers).map(([name, tier]) => [`${name}_${suffix}`, () => draw(tier)]),
  );

export const cardGrounds = each('bg', ground);
export const cardParts = { ...each('3d', relief), ...each('title', title) };
