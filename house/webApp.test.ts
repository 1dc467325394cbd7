import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliDecompressSync, gunzipSync } from 'node:zlib';
import { createHouse } from './house';
import { answer } from './server';
import { services } from './services';
import { packApp, serveApp } from './webApp';

const hash = 'd66caa71527d57bfeecd7b5832422a53';

test('hashed scripts and fonts go out packed to whoever can unpack them', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'app-'));
  mkdirSync(join(folder, 'img'));
  const files = [`index-${hash}.js`, `Mulish.${hash}.ttf`, `img/a.${hash}@2x.png`, 'index.html'];
  for (const file of files) writeFileSync(join(folder, file), file.repeat(100));
  const app = { ...services, fallback: serveApp(folder) };
  const house = createHouse();
  const get = async (path: string, accepted: string) => {
    const headers = { 'accept-encoding': accepted };
    const request = new Request(`http://localhost:8080/${path}`, { headers });
    const response = await answer(house, app, request);
    return { headers: response.headers, body: Buffer.from(await response.arrayBuffer()) };
  };

  const unpack = { gzip: gunzipSync, br: brotliDecompressSync };
  const check = async (accepted: string, encoding?: keyof typeof unpack) => {
    for (const file of files) {
      const isPacked = /js|ttf/.test(file);
      const { headers, body } = await get(file, accepted);
      const used = isPacked && encoding ? encoding : undefined;
      expect(headers.get('content-encoding')).toBe(used ?? null);
      expect(headers.get('vary')).toBe(isPacked ? 'accept-encoding' : null);
      expect(headers.get('cache-control')).toMatch(file.includes(hash) ? 'immutable' : 'no-cache');
      expect((used ? unpack[used](body) : body).toString()).toBe(file.repeat(100));
    }
  };

  await check('gzip, deflate, br', 'gzip');
  // The second answer is the kept one.
  await check('gzip', 'gzip');
  await packApp(folder);
  await check('gzip, deflate, br', 'br');
  await check('gzip', 'gzip');
  await check('identity');
});
