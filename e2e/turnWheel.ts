import type { Page } from 'playwright-core';
import { until } from './until';

/**
 * Scrolls a page with the wheel until something is true. A hand also moves the mouse a little: without
 * that, a wheel first turned as a page's rows come scrolls nothing, for as long as the mouse rests.
 */
export const turnWheel = (
  page: Page,
  distance: number,
  holds: () => Promise<unknown>,
  what: string,
) =>
  until(async () => {
    if (await holds()) return true;
    await page.mouse.move(200, 600);
    await page.mouse.wheel(0, distance);
    return false;
  }, what);
