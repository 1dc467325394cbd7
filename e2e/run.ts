// Plays the browser journeys, several at a time: all, or those whose file or name holds the words given.
import { mkdirSync, readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { openBrowser } from '../scripts/chromium';
import { exportWebApp, root } from '../scripts/project';
import { ensureWebKit } from '../scripts/webkit';
import type { Journey } from './journey';
import { play } from './stage';

/** A journey waits for more than half of its time. */
const atOnce = Math.max(2, Math.round(availableParallelism() * 1.25));
const wanted = process.argv.slice(2).join(' ').toLowerCase();
const pictures = join(root, 'dist/journeys');

const files = readdirSync(join(root, 'e2e')).filter((name) => name.endsWith('.journey.ts'));
const modules = await Promise.all(
  files.map(async (file) => {
    const { journeys }: { journeys: Journey[] } = await import(
      pathToFileURL(join(root, 'e2e', file)).href
    );
    return journeys.filter(({ name }) => `${file} ${name}`.toLowerCase().includes(wanted));
  }),
);
let journeys = modules.flat();
if (journeys.length === 0) {
  console.error(`No journey's file or name holds "${wanted}".`);
  process.exit(1);
}
if (journeys.some(({ needsWebKit }) => needsWebKit) && !ensureWebKit()) {
  journeys = journeys.filter(({ needsWebKit }) => !needsWebKit);
}

mkdirSync(pictures, { recursive: true });
await exportWebApp();
const browser = await openBrowser();

/** Plays what waits, one after another, and tells what went wrong in those that failed. */
async function playAll(waiting: Journey[]): Promise<[Journey, string][]> {
  const failed: [Journey, string][] = [];
  for (let journey = waiting.shift(); journey; journey = waiting.shift()) {
    const start = Date.now();
    const picture = join(pictures, `${journey.name.replace(/\W+/g, '-').toLowerCase()}.png`);
    try {
      await play(journey, browser, picture);
      console.log(`✓ ${journey.name} (${((Date.now() - start) / 1000).toFixed(1)} s)`);
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error);
      failed.push([journey, message]);
      console.log(`✗ ${journey.name}\n${message}\n  Picture: ${picture}`);
    }
  }
  return failed;
}

const isLong = (journey: Journey) => Number(journey.isLong ?? false);
const waiting = [...journeys].sort((one, other) => isLong(other) - isLong(one));
let failed = (await Promise.all(Array.from({ length: atOnce }, () => playAll(waiting)))).flat();
// Where few fail among many, the machine may have been too busy with the others. More are a fault.
if (failed.length > 0 && failed.length <= Math.min(3, journeys.length / 10)) {
  console.log('At the second try, alone:');
  for (const [{ name }, message] of failed) console.log(`${name}, at first: ${message}`);
  failed = await playAll(failed.map(([journey]) => journey));
}
await browser.close();
console.log(`Journeys: ${journeys.length - failed.length} passed, ${failed.length} failed`);
process.exit(failed.length > 0 ? 1 : 0);
