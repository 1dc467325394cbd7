import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser } from 'playwright-core';
import { createHouse } from '../house/house';
import { startServer } from '../house/server';
import { services } from '../house/services';
import { serveApp } from '../house/webApp';
import { openBrowser } from '../scripts/chromium';
import { exportWebApp, root, runExpo, webApp } from '../scripts/project';
import type { Measurement } from './measurement';

const slowness = 4;
const turns = 9;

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
    .map(([, path = '']) => gzipSync(readFileSync(join(folder, path))).length / 1000)
    .reduce((sum, size) => sum + size, 0);

async function serve(folder: string): Promise<string> {
  const served = { ...services, fallback: serveApp(folder) };
  const server = await startServer(createHouse(), served, { port: 0, host: '127.0.0.1' });
  return `http://localhost:${(server.address() as AddressInfo).port}`;
}

/** Milliseconds until a newcomer's browser has something drawn. */
async function timeTo(browser: Browser, address: string, testId: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  await page.goto(address, { waitUntil: 'commit' });
  const time = await page.waitForFunction(
    (selector) => (document.querySelector(selector) ? performance.now() : 0),
    `[data-testid="${testId}"]`,
  );
  const value = await time.jsonValue();
  await context.close();
  return value;
}

export async function run(): Promise<Measurement[]> {
  await exportWebApp();
  const emptyPage = await exportEmptyPage();
  const [app, empty] = [await serve(webApp), await serve(emptyPage)];
  const browser = await openBrowser();
  // What else the machine does only adds to a time, so the fastest turn is the truest.
  let splashTime = Infinity;
  let emptyTime = Infinity;
  for (let turn = 0; turn < turns; turn += 1) {
    splashTime = Math.min(splashTime, await timeTo(browser, app, 'splash-test-id'));
    emptyTime = Math.min(emptyTime, await timeTo(browser, empty, 'empty'));
  }
  await browser.close();

  const [size, emptySize] = [sizeOf(webApp), sizeOf(emptyPage)];
  return [
    {
      name: `First download: ${size.toFixed(0)} kB of script`,
      value: size / emptySize,
      unit: 'times',
      ratioTo: `an empty page's ${emptySize.toFixed(0)} kB`,
      aim: '600 kB or less',
    },
    {
      name: `First download: time to the splash, processor slowed ${slowness} times`,
      value: splashTime / emptyTime,
      unit: 'times',
      ratioTo: `an empty page's ${emptyTime.toFixed(0)} ms`,
      aim: '4.5 or less',
    },
  ];
}
