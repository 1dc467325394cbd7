import type { CDPSession, Page } from 'playwright-core';

/** Counts frames, drawn rows, and moments in which the middle of the list shows none. */
const watching = (rows: string) => `(() => {
  const seen = (window.seen = { frames: 0, looks: 0, blanks: 0, rows: 0, start: performance.now() });
  const look = () => {
    seen.frames += 1;
    if (seen.frames % 4 === 0) {
      const isRow = (y) => document.elementFromPoint(200, y)?.closest('${rows}');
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

export async function watch(page: Page, rows: string, run: () => Promise<unknown>): Promise<Seen> {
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
