import type { Locator } from 'playwright-core';
import { until } from './until';

/**
 * Presses "Retry" until what was missing is there: the page may find it by itself first, and what
 * comes above moves the button away from under the mouse.
 */
export const tryAgain = (retry: Locator, isThere: () => Promise<unknown>) =>
  until(async () => {
    if (await retry.isVisible()) await retry.click({ timeout: 3000 }).catch(() => undefined);
    return isThere();
  }, 'another try brings what was missing');
