import { spawn, type ChildProcess } from 'node:child_process';
import { rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { build } from 'esbuild';
import type { Browser } from 'playwright-core';
import { keepFile } from '../house/identity/keep';
import { root } from '../scripts/project';
import { openWebKit } from '../scripts/webkit';
import { giveHand } from './hand';
import { windows, type Journey, type Stage } from './journey';
import { patience, until } from './until';

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const server = createServer().on('error', () => resolve(false));
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(true)));
  });

/** Below those that systems lend to outgoing connections, which could take it before the house does. */
async function freePort(): Promise<number> {
  const port = 11_000 + Math.floor(Math.random() * 20_000);
  return (await isFree(port)) ? port : freePort();
}

/** As one file the house opens in two thirds of the time. */
const program = join(root, 'dist/journeys/house.mjs');
await build({
  entryPoints: [join(root, 'e2e/house.ts')],
  outfile: program,
  bundle: true,
  platform: 'node',
  format: 'esm',
  packages: 'external',
  logLevel: 'error',
});

async function untilOpen(address: string, house: ChildProcess) {
  await until(async () => {
    if (house.exitCode !== null) throw new Error(`The house stopped with ${house.exitCode}.`);
    return (await fetch(`${address}/desk/state`).catch(() => undefined))?.ok;
  }, 'the house is open');
}

/** Sets up a house and a window for one journey, plays it, and clears everything away. */
export async function play(journey: Journey, browser: Browser, pictureOfFailure: string) {
  const port = await freePort();
  const address = `http://localhost:${port}`;
  const contexts: { close: () => Promise<void> }[] = [];
  const faults: string[] = [];
  let house: ChildProcess | undefined;
  let log = '';
  let takePicture = async (): Promise<unknown> => undefined;

  const startHouse = async () => {
    house = spawn(process.execPath, [program], {
      cwd: root,
      env: {
        ...process.env,
        PORT: String(port),
        PICTURES: journey.hasDrawnPictures ? 'drawn' : 'plain',
      },
    });
    house.stdout?.on('data', (text) => (log += text));
    house.stderr?.on('data', (text) => (log += text));
    await untilOpen(address, house);
  };
  const stopHouse = async () => {
    const running = house;
    if (!running || running.exitCode !== null || running.signalCode !== null) return;
    const ended = new Promise((resolve) => running.once('exit', resolve));
    running.kill('SIGKILL');
    await ended;
  };
  const openWindow = async (window: keyof typeof windows = 'phone') => {
    const context = await browser.newContext({
      viewport: windows[window],
      hasTouch: window !== 'computer',
      deviceScaleFactor: journey.scale,
    });
    contexts.push(context);
    context.setDefaultTimeout(patience);
    // The compiler wraps named functions in this helper, which a page doesn't have.
    await context.addInitScript({ content: 'globalThis.__name = (value) => value;' });
    const page = await context.newPage();
    giveHand(page);
    page.on('pageerror', (error) => faults.push(error.stack ?? error.message));
    return page;
  };
  const openWebKitWindow = async () => {
    const browser = await openWebKit();
    contexts.push(browser);
    await browser.window.manage().window().setRect(windows.phone);
    takePicture = async () =>
      writeFileSync(pictureOfFailure, await browser.window.takeScreenshot(), 'base64');
    return browser.window;
  };

  try {
    await startHouse();
    const page = await openWindow(journey.window);
    takePicture = () => page.screenshot({ path: pictureOfFailure });
    const desk: Stage['desk'] = async (path, body) => {
      const answer = await fetch(`${address}/desk/${path}`, {
        method: body === undefined ? 'GET' : 'POST',
        headers: { 'content-type': 'application/json' },
        body: body === undefined ? undefined : JSON.stringify(body),
      });
      if (!answer.ok) throw new Error(`Desk ${path}: ${answer.status} ${await answer.text()}`);
      return answer.json();
    };
    try {
      await journey.run({
        page,
        house: address,
        desk,
        openWindow,
        openWebKit: openWebKitWindow,
        stopHouse,
        startHouse,
      });
    } catch (error) {
      await takePicture().catch(() => undefined);
      throw error;
    }
    if (faults.length > 0) throw new Error(`Errors in the page:\n${faults.join('\n')}`);
  } catch (error) {
    throw new Error(
      `${error instanceof Error ? error.message : String(error)}\n--- house:\n${log.slice(-2000)}`,
      { cause: error },
    );
  } finally {
    await Promise.all(contexts.map((context) => context.close().catch(() => undefined)));
    await stopHouse();
    rmSync(keepFile(port), { force: true });
  }
}
