import { readdir, readFile, rename, writeFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';

import { html, page } from './html';
import { decode, type Handler } from './http';

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.mp3': 'audio/mpeg',
  '.otf': 'font/otf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wav': 'audio/wav',
  '.webp': 'image/webp',
};

/**
 * Exported files that carry their hash in the name never change. Sharper pictures have their density
 * behind it.
 */
const isHashed = (path: string) => /[.-][0-9a-f]{20,}(@\dx)?\./.test(path);

/** Pictures and sounds are packed already. */
const isPackable = (name: string) => isHashed(name) && /\.(js|css|ttf|otf)$/.test(name);

const pack = promisify(gzip);
const packTighter = promisify(brotliCompress);

/**
 * Lays a tighter packed copy beside each script and font of an exported app, once: it takes seconds.
 * One after another, or the house could read no other file meanwhile.
 */
export async function packApp(folder: string): Promise<void> {
  const names = await readdir(folder, { recursive: true });
  for (const name of names.filter(isPackable)) {
    if (names.includes(`${name}.br`)) continue;
    const copy = join(folder, `${name}.br`);
    const unfinished = `${copy}.${process.pid}`;
    await writeFile(unfinished, await packTighter(await readFile(join(folder, name))));
    await rename(unfinished, copy);
  }
}

/** An exported app. An address that is no file belongs to the app, which has one page. */
export function serveApp(folder: string): Handler {
  const packed = new Map<string, Promise<Buffer>>();

  function packOnce(name: string, file: Buffer) {
    const known = packed.get(name) ?? pack(file);
    packed.set(name, known);
    return known;
  }

  /** The file as the browser takes it, and how it is packed. */
  async function packFor(request: Request, name: string, file: Buffer) {
    const accepted = request.headers.get('accept-encoding') ?? '';
    if (isPackable(name) && /\bbr\b/.test(accepted)) {
      const body = await readFile(join(folder, `${name}.br`)).catch(() => undefined);
      if (body) return { body, encoding: 'br' };
    }
    if (isPackable(name) && /\bgzip\b/.test(accepted)) {
      return { body: await packOnce(name, file), encoding: 'gzip' };
    }
    return { body: file };
  }

  return async ({ request, path }) => {
    if (request.method !== 'GET' && request.method !== 'HEAD') {
      return new Response('Method not allowed', { status: 405 });
    }
    const name = normalize(decode(path));
    const file = await readFile(join(folder, name)).catch(() => undefined);
    if (file) {
      const { body, encoding } = await packFor(request, name, file);
      return new Response(new Uint8Array(body), {
        headers: {
          'content-type': types[extname(name)] ?? 'application/octet-stream',
          'cache-control': isHashed(name) ? 'max-age=31536000, immutable' : 'no-cache',
          ...(isPackable(name) && { vary: 'accept-encoding' }),
          ...(encoding && { 'content-encoding': encoding }),
        },
      });
    }
    if (extname(name)) return new Response('Not found', { status: 404 });
    const index = await readFile(join(folder, 'index.html'), 'utf8').catch(() => undefined);
    return index
      ? new Response(index, {
          headers: { 'content-type': types['.html']!, 'cache-control': 'no-cache' },
        })
      : page(
          html`<span class="logo">Quorlen’s</span>
            <h1>The house is open, the app is not there yet</h1>
            <p>Start both with <b>npm start</b>, which exports the app for the browser first.</p>
            <p><a href="/desk">To the desk</a></p>`,
          { title: 'No app', width: 'narrow', status: 503 },
        );
  };
}
