import { randomBytes } from 'node:crypto';
import sharp from 'sharp';
import { drawPicture } from '../house/media/draw';
import { motifs } from '../house/media/motifs';
import { median, type Measurement } from './measurement';

const width = 320;

async function timeOf(times: number, run: (index: number) => Promise<unknown>) {
  const taken: number[] = [];
  for (let index = 0; index < times; index += 1) {
    const start = performance.now();
    await run(index);
    taken.push(performance.now() - start);
  }
  return median(taken);
}

/** What a list waits for when its lots are shown for the first time. */
export async function run(): Promise<Measurement[]> {
  const draw = (round: string) => (index: number) =>
    drawPicture({
      asset: 'lot',
      id: `${motifs[index % motifs.length]}-${round}`,
      width,
      height: width,
    });
  // The first round compiles and makes what is kept, such as woods.
  await timeOf(motifs.length, draw('first'));
  const picture = await timeOf(motifs.length * 2, draw('second'));

  const noise = randomBytes(40 * 40 * 3);
  const photo = await timeOf(40, () =>
    sharp(noise, { raw: { width: 40, height: 40, channels: 3 } })
      .resize(width * 4)
      .jpeg({ quality: 84 })
      .toBuffer(),
  );
  return [
    {
      name: 'Picture of a lot in a list',
      value: picture / photo,
      unit: 'times',
      ratioTo: 'saving a photo of 1280 by 1280',
      aim: '2 or less',
    },
  ];
}
