import type { Page } from 'playwright-core';
import { until } from './until';

/** Notes what screen readers read out by themselves. Called before the app is opened. */
export const listen = (page: Page) =>
  page.addInitScript(() => {
    const heard: string[] = [];
    Object.assign(window, { heard });
    new MutationObserver((changes) => {
      for (const { target, addedNodes } of changes) {
        const region = (target as Element).closest?.('[aria-live], [role=alert], [role=status]');
        if (!region || region.closest('[inert]')) continue;
        heard.push(...[...addedNodes].flatMap((node) => node.textContent || []));
      }
    }).observe(document, { childList: true, subtree: true });
  });

const allHeard = (page: Page) =>
  page.evaluate(() => (window as unknown as { heard: string[] }).heard);

/** Waits for words that match, and gives all that was heard up to then since the last call. */
export async function hears(page: Page, words: RegExp): Promise<string[]> {
  await until(
    async () => (await allHeard(page)).some((text) => words.test(text)),
    `${String(words)} is read out`,
  ).catch(async (cause: unknown) => {
    throw new Error(`${String(cause)}, but ${JSON.stringify(await allHeard(page))}`, { cause });
  });
  return page.evaluate(() => (window as unknown as { heard: string[] }).heard.splice(0));
}
