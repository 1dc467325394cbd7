// Plays the browser journeys, several at a time: all, or those whose file or name holds the words given.
import { mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { openBrowser } from '../scripts/chromium';
import { exportWebApp, root } from '../scripts/project';
import type { Journey } from './journey';
import { play } from './stage';

const atOnce = 4;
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
const waiting = modules.flat();
if (waiting.length === 0) {
  console.error(`No journey's file or name holds "${wanted}".`);
  process.exit(1);
}

mkdirSync(pictures, { recursive: true });
await exportWebApp();
const browser = await openBrowser();
const result = { passed: 0, failed: 0 };

async function playNext(): Promise<void> {
  const journey = waiting.shift();
  if (!journey) return;
  const start = Date.now();
  const picture = join(pictures, `${journey.name.replace(/\W+/g, '-').toLowerCase()}.png`);
  try {
    await play(journey, browser, picture);
    result.passed += 1;
    console.log(`✓ ${journey.name} (${((Date.now() - start) / 1000).toFixed(1)} s)`);
  } catch (error) {
    result.failed += 1;
    console.log(`✗ ${journey.name}\n${error instanceof Error ? error.message : String(error)}`);
    console.log(`  Picture: ${picture}`);
  }
  return playNext();
}

await Promise.all(Array.from({ length: atOnce }, playNext));
await browser.close();
console.log(`Journeys: ${result.passed} passed, ${result.failed} failed`);
process.exit(result.failed > 0 ? 1 : 0);
