// Plays the browser journeys, several at a time: all, or those whose names hold the words given.
import { mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium } from 'playwright-core';
import { findChromium } from '../scripts/chromium';
import { exportWebApp, root } from '../scripts/project';
import type { Journey } from './journey';
import { play } from './stage';

const atOnce = 4;
const wanted = process.argv.slice(2).join(' ').toLowerCase();
const pictures = join(root, 'dist/journeys');

const files = readdirSync(join(root, 'e2e')).filter((name) => name.endsWith('.journey.ts'));
const modules = await Promise.all(
  files.map(
    (file) =>
      import(pathToFileURL(join(root, 'e2e', file)).href) as Promise<{ journeys: Journey[] }>,
  ),
);
const waiting = modules
  .flatMap(({ journeys }) => journeys)
  .filter(({ name }) => name.toLowerCase().includes(wanted));

mkdirSync(pictures, { recursive: true });
await exportWebApp();
const browser = await chromium.launch({ executablePath: findChromium() });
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
