import { existsSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { installPackages, onPath } from './debian';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The path of a Chromium: named by CHROMIUM, found on PATH, or installed where that is possible. */
export function findChromium(): string {
  const named = process.env.CHROMIUM;
  if (named) {
    if (existsSync(named)) return named;
    throw new Error(`CHROMIUM names "${named}", which does not exist.`);
  }
  if (!onPath(...names)) installPackages('chromium');
  const found = onPath(...names);
  if (found) return found;
  throw new Error(
    'The browser journeys need Chromium: install it, or name its program in the variable CHROMIUM.',
  );
}

/** A page that is pulled down is loaded anew, as on phones. */
export const openBrowser = () =>
  chromium.launch({ executablePath: findChromium(), args: ['--pull-to-refresh=1'] });
