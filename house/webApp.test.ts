import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gunzipSync } from 'node:zlib';
import { createHouse } from './house';
import { answer } from './server';
import { services } from './services';
import { serveApp } from './webApp';

const hash = 'd66caa71527d57bfeecd7b5832422a53';

test('hashed scripts and fonts go out packed to whoever can unpack them', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'app-'));
  mkdirSync(join(folder, 'img'));
  const files = [`index-${hash}.js`, `Mulish.${hash}.ttf`, `img/a.${hash}.png`, 'index.html'];
  for (const file of files) writeFileSync(join(folder, file), file.repeat(100));
  const app = { ...services, fallback: serveApp(folder) };
  const house = createHouse();
  const get = async (path: string, accepted: string) => {
    const headers = { 'accept-encoding': accepted };
    const request = new Request(`http://localhost:8080/${path}`, { headers });
    const response = await answer(house, app, request);
    return { headers: response.headers, body: Buffer.from(await response.arrayBuffer()) };
  };

  for (const file of files) {
    const isPacked = /js|ttf/.test(file);
    // The second answer is the kept one.
    for (const accepted of ['gzip, deflate, br', 'gzip', 'identity']) {
      const { headers, body } = await get(file, accepted);
      const encoding = isPacked && accepted !== 'identity' ? 'gzip' : null;
      expect(headers.get('content-encoding')).toBe(encoding);
      expect(headers.get('vary')).toBe(isPacked ? 'accept-encoding' : null);
      expect(headers.get('cache-control')).toMatch(file.includes(hash) ? 'immutable' : 'no-cache');
      expect((encoding ? gunzipSync(body) : body).toString()).toBe(file.repeat(100));
    }
  }
});
