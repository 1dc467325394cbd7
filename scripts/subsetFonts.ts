/**
 * Cuts the app's free fonts down to the letters that its languages with Latin script use, so that
 * the first download stays small. Chinese texts are drawn in the device's own font.
 * Run by hand after a change: npx tsx scripts/subsetFonts.ts
 */
import { readFile, writeFile, mkdir } from 'node:fs/promises';
import path from 'node:path';
import subsetFont from 'subset-font';
import { withFullSpaces } from './art/fontSpaces';

const faces = {
  'libre-franklin': ['400Regular', '500Medium', '700Bold'],
  'archivo-narrow': ['400Regular'],
  'frank-ruhl-libre': ['400Regular', '600SemiBold'],
  'crimson-pro': ['400Regular_Italic'],
  mulish: ['400Regular', '600SemiBold', '700Bold', '800ExtraBold'],
};

const letterRanges = [
  [0x20, 0x7e],
  [0xa0, 0x17f],
  [0x2010, 0x2027],
  [0x2030, 0x203a],
  [0x20ac, 0x20ac],
  [0x2122, 0x2122],
  [0x2190, 0x2193],
  [0x2212, 0x2215],
] as const;

const letters = letterRanges
  .flatMap(([first, last]) =>
    Array.from({ length: last - first + 1 }, (_, index) => String.fromCodePoint(first + index)),
  )
  .join('');

const root = path.resolve(import.meta.dirname, '..');
const target = path.join(root, 'assets/fonts');

async function main() {
  await mkdir(target, { recursive: true });
  for (const [family, weights] of Object.entries(faces)) {
    const home = path.join(root, 'node_modules/@expo-google-fonts', family);
    const licence = await readFile(path.join(home, 'LICENSE_FONT'));
    await writeFile(path.join(target, `${family}.license.txt`), licence);
    for (const weight of weights) {
      const name = `${family.replace(/(^|-)(.)/g, (_, __, letter: string) => letter.toUpperCase())}_${weight}.ttf`;
      const font = withFullSpaces(await readFile(path.join(home, weight, name)));
      const subset = await subsetFont(font, letters, {
        targetFormat: 'sfnt',
        // Small capitals, old figures and the like are never switched on.
        noLayoutClosure: true,
      });
      await writeFile(path.join(target, name.replace('_', '-').replace(/\d+/, '')), subset);
      console.log(name, subset.length);
    }
  }
}

void main();
