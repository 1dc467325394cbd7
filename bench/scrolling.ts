import type { CDPSession, Page } from 'playwright-core';
import type { Measurement } from './measurement';

/** Counts frames, drawn rows, and moments in which the middle of the list shows none. */
const watching = (rows: string) => `(() => {
  const seen = (window.seen = { frames: 0, looks: 0, blanks: 0, rows: 0, start: performance.now() });
  const look = () => {
    seen.frames += 1;
    if (seen.frames % 4 === 0) {
      // Left of the middle, where lists with two columns have their gap.
      const isRow = (y) => document.elementFromPoint(100, y)?.closest('${rows}');
      seen.looks += 1;
      if (![450, 500].some(isRow)) seen.blanks += 1;
      seen.rows = Math.max(seen.rows, document.querySelectorAll('${rows}').length);
    }
    if (window.seen === seen) requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
})()`;
const result = `(() => {
  const { start, ...seen } = window.seen;
  window.seen = undefined;
  return { ...seen, perSecond: (1000 * seen.frames) / (performance.now() - start) };
})()`;
type Seen = { looks: number; blanks: number; rows: number; perSecond: number };

async function watch(page: Page, rows: string, run: () => Promise<unknown>): Promise<Seen> {
  await page.evaluate(watching(rows));
  await run();
  return page.evaluate(result);
}

export async function heapOf(devtools: CDPSession): Promise<number> {
  await devtools.send('HeapProfiler.collectGarbage');
  return (await devtools.send('Runtime.getHeapUsage')).usedSize;
}

export const scroll = (devtools: CDPSession, distance: number) =>
  devtools.send('Input.synthesizeScrollGesture', {
    x: 200,
    y: 600,
    yDistance: -distance,
    speed: 1500,
    gestureSourceType: 'mouse',
    preventFling: true,
  });

/** A processor as slow as that of an older phone. */
export const slowDown = (devtools: CDPSession) =>
  devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });

/** How smoothly a list of `things` scrolls, and how many of its rows are drawn meanwhile. */
export async function scrollThrough(
  page: Page,
  devtools: CDPSession,
  rows: string,
  things: string,
): Promise<{ rowsDrawn: number; smoothness: Measurement[] }> {
  const atRest = await watch(page, rows, () => page.waitForTimeout(2000));
  // The first stretch compiles what scrolling runs.
  await scroll(devtools, 3000);
  const moving = await watch(page, rows, () => scroll(devtools, 12_000));
  return {
    rowsDrawn: moving.rows,
    smoothness: [
      {
        name: `Frames while ${things} are scrolled, processor slowed four times`,
        value: moving.perSecond / atRest.perSecond,
        unit: 'times',
        ratioTo: `those at rest, ${atRest.perSecond.toFixed(0)} a second`,
        aim: '0.83, which is 50 of 60',
      },
      {
        name: `Moments with no ${things} in sight`,
        value: moving.blanks / moving.looks,
        unit: 'of them',
        ratioTo: 'all moments of scrolling',
        aim: '0',
      },
    ],
  };
}
