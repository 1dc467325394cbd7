/**
 * Draws the pictures that the app brings along into assets.
 * Run by hand after a change of the art: npx tsx scripts/drawAssets.ts [part of a name]
 */
import { mkdir } from 'node:fs/promises';
import path from 'node:path';
import { icons as circleFlags } from '@iconify-json/circle-flags';
import sharp from 'sharp';
import { appIcons, icons } from './art/icons';
import { grounds } from './art/grounds';
import { film, photos } from './art/photos';
import { svg } from './art/svg';
import type { Art } from './art/svg';

const assets = path.resolve(import.meta.dirname, '../assets');
const wanted = process.argv[2] ?? '';

const drawn = (art: Art, scale = 1) => sharp(Buffer.from(svg(art, scale)));

const chosen = <Value>(table: Record<string, Value>) =>
  Object.entries(table).filter(([name]) => name.includes(wanted));

const flat = { compressionLevel: 9, palette: true, effort: 10 };

/** Flags of the countries whose currencies the app converts into. */
const flags = 'AE AR AU BR CA CH CN EU GB HK ID IN JP KR MX PH QA RU SG TW US'.split(' ');

const flag = (country: string) =>
  svg({ width: 512, height: 512, body: circleFlags.icons[country.toLowerCase()]?.body ?? '' }, 1);

async function main() {
  for (const folder of ['img', 'flags', 'pictures/improveRecommendations'])
    await mkdir(path.join(assets, folder), { recursive: true });

  for (const [name, art] of chosen(icons))
    for (const scale of [1, 2, 3]) {
      const file = `img/${name}${scale === 1 ? '' : `@${scale}x`}.png`;
      await drawn(art, scale).png(flat).toFile(path.join(assets, file));
    }
  for (const [name, art] of chosen(appIcons))
    await drawn(art)
      .png(flat)
      .toFile(path.join(assets, `${name}.png`));
  for (const [name, draw] of chosen(grounds))
    await drawn(draw(), 2)
      .png(flat)
      .toFile(path.join(assets, `img/${name}.png`));
  for (const [name, take] of chosen(photos))
    await sharp(await take())
      .jpeg({ quality: 82, mozjpeg: true })
      .toFile(path.join(assets, `pictures/${name}.jpg`));

  for (const country of flags.filter((name) => name.includes(wanted)))
    await sharp(Buffer.from(flag(country)))
      .resize(96)
      .png(flat)
      .toFile(path.join(assets, `flags/${country}.png`));

  if (!'ar_feature_modal'.includes(wanted)) return;
  const frames = await film();
  await sharp(frames, { join: { animated: true } })
    .gif({ delay: frames.map((_, index) => (index === frames.length - 1 ? 600 : 90)), effort: 10 })
    .toFile(path.join(assets, 'img/ar_feature_modal.gif'));
}

void main();
