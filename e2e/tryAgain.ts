import type { Locator } from 'playwright-core';
import { until } from './until';

/**
 * Presses a button that may move away from under the mouse, such as "Retry", until what it brings is
 * there. The page may find that by itself first.
 */
export const tryAgain = (button: Locator, isThere: () => Promise<unknown>) =>
  until(async () => {
    if (await button.isVisible()) await button.click({ timeout: 3000 }).catch(() => undefined);
    return isThere();
  }, 'the button brings what was missing');
