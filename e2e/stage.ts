import { spawn, type ChildProcess } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import type { Browser } from 'playwright-core';
import { root } from '../scripts/project';
import { windows, type Journey, type Stage } from './journey';

const freePort = () =>
  new Promise<number>((resolve, reject) => {
    const server = createServer().on('error', reject);
    server.listen(0, '127.0.0.1', () => {
      const address = server.address();
      server.close(() =>
        typeof address === 'object' && address ? resolve(address.port) : reject(new Error()),
      );
    });
  });

async function untilOpen(address: string, house: ChildProcess) {
  for (let attempt = 0; attempt < 300; attempt += 1) {
    if (house.exitCode !== null) throw new Error(`The house stopped with ${house.exitCode}.`);
    const answer = await fetch(`${address}/desk/state`).catch(() => undefined);
    if (answer?.ok) return;
    await pause(100);
  }
  throw new Error('The house did not open within 30 seconds.');
}

/** Sets up a house and a window for one journey, plays it, and clears everything away. */
export async function play(journey: Journey, browser: Browser, pictureOfFailure: string) {
  const port = await freePort();
  const address = `http://localhost:${port}`;
  const data = mkdtempSync(join(tmpdir(), 'house-'));
  const contexts: { close: () => Promise<void> }[] = [];
  const faults: string[] = [];
  let house: ChildProcess | undefined;
  let log = '';

  const startHouse = async () => {
    house = spawn(process.execPath, ['--import', 'tsx', 'house/main.ts'], {
      cwd: root,
      env: { ...process.env, PORT: String(port), HOUSE_DATA: data },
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
    const context = await browser.newContext({ viewport: windows[window], hasTouch: true });
    contexts.push(context);
    context.setDefaultTimeout(30_000);
    // The compiler wraps named functions in this helper, which a page doesn't have.
    await context.addInitScript({ content: 'globalThis.__name = (value) => value;' });
    const page = await context.newPage();
    page.on('pageerror', (error) => faults.push(error.stack ?? error.message));
    return page;
  };

  try {
    await startHouse();
    const page = await openWindow(journey.window);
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
      await journey.run({ page, house: address, desk, openWindow, stopHouse, startHouse });
    } catch (error) {
      await page.screenshot({ path: pictureOfFailure }).catch(() => undefined);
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
    rmSync(data, { recursive: true, force: true });
  }
}
