import { createHash } from 'node:crypto';
import { mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

import { projectFile } from '../files';
import type { Picture } from './draw';

const albums = projectFile('node_modules/.cache/house-pictures');

/** The folder of pictures that were drawn as they are drawn now; older ones are cleared away. */
async function openAlbum(): Promise<string> {
  const source = projectFile('house/media');
  const files = (await readdir(source, { recursive: true })).filter((name) => name.endsWith('.ts'));
  const hash = createHash('sha1');
  for (const name of files.sort()) hash.update(await readFile(join(source, name)));
  const version = hash.digest('hex').slice(0, 12);
  const album = join(albums, version);
  await mkdir(album, { recursive: true });
  const old = (await readdir(albums)).filter((name) => name !== version);
  await Promise.all(old.map((name) => rm(join(albums, name), { recursive: true, force: true })));
  return album;
}

/** Draws beside the house, which has auctions to run. */
async function openStudio() {
  const { Tinypool } = await import('tinypool');
  return new Tinypool({
    filename: pathToFileURL(projectFile('house/media/worker.mjs')).href,
    name: 'drawPicture',
    minThreads: 0,
    maxThreads: Math.min(4, Math.ceil(availableParallelism() / 2)),
    idleTimeout: 30_000,
  });
}

/** Other houses on this machine read the same album, and a newer one may have cleared it away. */
async function keep(file: string, jpeg: Buffer) {
  const part = `${file}.${process.pid}`;
  await writeFile(part, jpeg)
    .then(() => rename(part, file))
    .catch(() => undefined);
}

let album: Promise<string> | undefined;
let studio: ReturnType<typeof openStudio> | undefined;
const underWay = new Map<string, Promise<Buffer>>();

/** The picture as JPEG: drawn once, then kept on disk. */
export function pictureFile(picture: Picture): Promise<Buffer> {
  const { asset, id, width, height } = picture;
  const name = createHash('sha1').update([asset, id, width, height].join(' ')).digest('hex');
  const find = async () => {
    const file = join(await (album ??= openAlbum()), `${name}.jpg`);
    return readFile(file).catch(async () => {
      const drawn = (await (await (studio ??= openStudio())).run(picture)) as Uint8Array;
      const jpeg = Buffer.from(drawn);
      await keep(file, jpeg);
      return jpeg;
    });
  };
  const running = underWay.get(name) ?? find().finally(() => underWay.delete(name));
  underWay.set(name, running);
  return running;
}
