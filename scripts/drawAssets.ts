/**
 * Draws the pictures that the app brings along into assets/img.
 * Run by hand after a change of the art: npx tsx scripts/drawAssets.ts [part of a name]
 */
import { mkdir } from 'node:fs/promises';
import path from 'node:path';
import sharp from 'sharp';
import { icons } from './art/icons';
import { svg } from './art/svg';

const target = path.resolve(import.meta.dirname, '../assets/img');
const wanted = process.argv[2] ?? '';

async function main() {
  await mkdir(target, { recursive: true });
  for (const [name, art] of Object.entries(icons)) {
    if (!name.includes(wanted)) continue;
    for (const scale of [1, 2, 3]) {
      await sharp(Buffer.from(svg(art, scale)))
        .png({ compressionLevel: 9, palette: true, effort: 10 })
        .toFile(path.join(target, `${name}${scale === 1 ? '' : `@${scale}x`}.png`));
    }
  }
}

void main();
