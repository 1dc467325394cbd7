import sharp from 'sharp';

import { drawPicture } from './draw';
import { readPictureId } from './motifs';

const size = 48;

/** The picture made small, as bytes of red, green and blue. */
async function seen(id: string, width: number) {
  const jpeg = await drawPicture({ asset: 'lot', id, width, height: width });
  return sharp(jpeg).resize(size, size).removeAlpha().raw().toBuffer();
}

const difference = (one: Buffer, other: Buffer) =>
  one.reduce((sum, value, index) => sum + Math.abs(value - other[index]!), 0) / one.length;

test('tells from an id what is shown, how it is proportioned and which view is asked for', () => {
  const id = 'still_life-pears-and-a-pewter-jug-40x80-l10406-2.portrait-the-engraver-l10406-3~2';
  const { works, view } = readPictureId(id);
  expect(view).toBe(2);
  expect(works.map(({ motif, ratio }) => [motif, ratio])).toEqual([
    ['still_life', 0.5],
    ['portrait', undefined],
  ]);
});

/** One of each way of making: painted, photographed, printed, modelled. */
const ways = ['landscape', 'portrait', 'print', 'vase', 'ring', 'clock'];

test.each(ways)('a %s looks the same in every size, and unlike the next one', async (motif) => {
  const small = await seen(`${motif}-a-1`, 120);
  expect(difference(small, await seen(`${motif}-a-1`, 240))).toBeLessThan(5);
  expect(difference(small, await seen(`${motif}-b-7`, 120))).toBeGreaterThan(1);
});

test('the words of a title choose the colours', async () => {
  const middle = async (id: string) => {
    const picture = await seen(id, 120);
    const at = ((size * size) / 2 + size / 2) * 3;
    return [...picture.subarray(at, at + 3)] as [number, number, number];
  };
  const [red, green] = await middle('vase-a-copper-red-glazed-baluster-vase-1');
  expect(red).toBeGreaterThan(green * 2);
  const [r, g] = await middle('vase-a-celadon-glazed-baluster-vase-1');
  expect(g).toBeGreaterThan(r);
});

test.each(['~2', '~3', '~4'])('view %s is another one', async (view) => {
  const id = 'landscape-birches-at-dusk-1';
  expect(difference(await seen(id, 120), await seen(id + view, 120))).toBeGreaterThan(12);
});
