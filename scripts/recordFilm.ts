/**
 * Records the film of a lot from its pictures, in a browser's canvas, into house/films.
 * Run by hand after a change of the lot's pictures: npx tsx scripts/recordFilm.ts
 */
import { writeFile } from 'node:fs/promises';
import { createHouse } from '../house/house';
import { pictureFile } from '../house/media/album';
import { openBrowser } from './chromium';

const side = 720;
const seconds = 4;
const lot = [...createHouse().store.lots.values()].find(({ videoId }) => videoId);
if (!lot?.videoId) throw new Error('No lot has a film.');

const pictures = await Promise.all(
  ['', '~2', '~3', '~4'].map(async (view) => {
    const id = lot.imageId + view;
    const jpeg = await pictureFile({ asset: 'lot', id, width: 1920, height: 1920 });
    return `data:image/jpeg;base64,${jpeg.toString('base64')}`;
  }),
);

/** Glides towards each picture in turn while the next one fades in. */
const recording = `(async () => {
  const pictures = await Promise.all(
    window.pictures.map(async (src) => {
      const image = Object.assign(new Image(), { src });
      await image.decode();
      return image;
    }),
  );
  const canvas = Object.assign(document.createElement('canvas'), { width: ${side}, height: ${side} });
  const pen = canvas.getContext('2d');
  const recorder = new MediaRecorder(canvas.captureStream(25), {
    mimeType: 'video/mp4;codecs=avc1.42E01F',
    videoBitsPerSecond: 1_800_000,
  });
  const parts = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  const ended = new Promise((resolve) => (recorder.onstop = resolve));
  const start = performance.now();
  const draw = () => {
    const time = (performance.now() - start) / 1000;
    pictures.forEach((picture, index) => {
      const own = time - index * ${seconds};
      if (own < 0 || own > ${seconds} + 1) return;
      const size = ${side} * (1 + own * 0.03);
      pen.globalAlpha = index === 0 ? 1 : Math.min(1, own);
      pen.drawImage(picture, (${side} - size) / 2, (${side} - size) / 2, size, size);
    });
    if (time < pictures.length * ${seconds}) requestAnimationFrame(draw);
    else recorder.stop();
  };
  draw();
  recorder.start();
  await ended;
  const bytes = new Uint8Array(await new Blob(parts).arrayBuffer());
  let text = '';
  for (const byte of bytes) text += String.fromCharCode(byte);
  return btoa(text);
})()`;

const browser = await openBrowser();
const page = await browser.newPage();
await page.evaluate((given) => Object.assign(window, { pictures: given }), pictures);
const film = Buffer.from((await page.evaluate(recording)) as string, 'base64');
await browser.close();
const file = `house/films/${lot.videoId}.mp4`;
await writeFile(file, film);
console.log(`${file}: ${Math.round(film.length / 1000)} kB`);
process.exit(0);
