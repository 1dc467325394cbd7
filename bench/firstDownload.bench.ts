import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import type { Browser } from 'playwright-core';
import { createHouse } from '../house/house';
import { startServer } from '../house/server';
import { services } from '../house/services';
import { packApp, serveApp } from '../house/webApp';
import { openBrowser } from '../scripts/chromium';
import { boomerangScreenSeenKey, lobbyScreenSeen } from '../src/core/storageKeys';
import { exportWebApp, root, runExpo, webApp } from '../scripts/project';
import type { Measurement } from './measurement';

const turns = 3;

/** A phone of the middle class on a slow mobile line, as web pages are commonly judged. */
const processor = { rate: 4 };
const line = {
  offline: false,
  latency: 562.5,
  downloadThroughput: (1474.56 * 1024) / 8,
  uploadThroughput: (675 * 1024) / 8,
};

const scriptTags = /<script src="([^"]+)"[^>]*><\/script>/g;
const readPage = (folder: string) => readFileSync(join(folder, 'index.html'), 'utf8');

/** The app's page with the framework alone, made by the same bundler. */
async function exportEmptyPage(): Promise<string> {
  const folder = join(root, 'dist/emptyPage');
  // The house packs what has a hash in its name.
  const script = `empty-${'0'.repeat(32)}.js`;
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const { code, output } = await runExpo([
    'export:embed',
    ...['--entry-file', 'bench/emptyPage.ts', '--platform', 'web', '--dev', 'false'],
    ...['--bundle-output', join(folder, script)],
  ]);
  if (code !== 0) throw new Error(`The empty page could not be exported.\n${output}`);
  const page = readPage(webApp).replace(scriptTags, '');
  const tag = `<script src="/${script}" defer></script>`;
  writeFileSync(join(folder, 'index.html'), page.replace('</body>', `${tag}</body>`));
  return folder;
}

/** The scripts that the page names, packed, in kB. */
const sizeOf = (folder: string) =>
  [...readPage(folder).matchAll(scriptTags)]
    .map(([, path = '']) => brotliCompressSync(readFileSync(join(folder, path))).length / 1000)
    .reduce((sum, size) => sum + size, 0);

async function serve(folder: string): Promise<string> {
  await packApp(folder);
  const served = { ...services, fallback: serveApp(folder) };
  const server = await startServer(createHouse(), served, { port: 0, host: '127.0.0.1' });
  return `http://localhost:${(server.address() as AddressInfo).port}`;
}

type Visit = { address: string; testId: string; isKnown?: boolean };

/** Milliseconds until a browser that has nothing of the app has drawn something, and a part of it. */
async function visit(browser: Browser, { address, testId, isKnown }: Visit) {
  const seen = [boomerangScreenSeenKey, lobbyScreenSeen].map((name) => ({ name, value: 'true' }));
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    storageState: isKnown
      ? { cookies: [], origins: [{ origin: address, localStorage: seen }] }
      : undefined,
  });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', processor);
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', line);
  await page.goto(address, { waitUntil: 'commit' });
  const times = await page.waitForFunction((selector) => {
    const [paint] = performance.getEntriesByName('first-contentful-paint');
    const isThere = paint && document.querySelector(selector);
    return isThere && { picture: paint.startTime, part: performance.now() };
  }, `[data-testid="${testId}"]`);
  const value = await times.jsonValue();
  await context.close();
  if (!value) throw new Error(`${testId} never came.`);
  return value;
}

export async function run(): Promise<Measurement[]> {
  await exportWebApp();
  const emptyPage = await exportEmptyPage();
  const [app, empty] = [await serve(webApp), await serve(emptyPage)];
  const browser = await openBrowser();
  // What else the machine does only adds to a time, so the fastest turn is the truest.
  let [picture, word, home, emptyTime] = [Infinity, Infinity, Infinity, Infinity];
  for (let turn = 0; turn < turns; turn += 1) {
    const intro = await visit(browser, { address: app, testId: 'BoomerangScreenComponent' });
    const known = { address: app, testId: 'HomeScreenComponent', isKnown: true };
    picture = Math.min(picture, intro.picture);
    word = Math.min(word, intro.part);
    home = Math.min(home, (await visit(browser, known)).part);
    emptyTime = Math.min(
      emptyTime,
      (await visit(browser, { address: empty, testId: 'empty' })).part,
    );
  }
  await browser.close();

  const [size, emptySize] = [sizeOf(webApp), sizeOf(emptyPage)];
  const onSlowLine = (what: string, time: number, aim: string): Measurement => ({
    name: `First visit on a slow phone: ${what} after ${(time / 1000).toFixed(1)} s`,
    value: time / emptyTime,
    unit: 'times',
    ratioTo: `the ${(emptyTime / 1000).toFixed(1)} s of an empty page of the framework`,
    aim,
  });
  return [
    {
      name: `First download: ${size.toFixed(0)} kB of script`,
      value: size / emptySize,
      unit: 'times',
      ratioTo: `an empty page's ${emptySize.toFixed(0)} kB`,
      aim: '300 kB or less',
    },
    onSlowLine('something is seen', picture, '1 s or less'),
    onSlowLine('a newcomer reads the first word', word, '5 s or less'),
    onSlowLine('a known client is home', home, '7.5 s or less'),
  ];
}
