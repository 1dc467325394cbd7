import type { Page } from 'playwright-core';

// As text: the compiler's helpers for functions don't exist in the page.
const noteModules = `
  let define;
  const modules = (window.modules = []);
  const noted = (factory, ...rest) =>
    define((...args) => {
      factory(...args);
      modules.push(args[4].exports);
    }, ...rest);
  Object.defineProperty(window, '__d', { get: () => noted, set: (value) => (define = value) });
`;

/**
 * Lets a journey use what the app's modules export, for what no screen offers: ten questions at
 * once, say. To be prepared before the page is opened.
 */
export const openInside = (page: Page) => page.addInitScript(noteModules);

/**
 * Runs a script in the page. `the(name)` gives what the app exports under that name; further names
 * that stand beside it tell it from others.
 */
export const runInside = (page: Page, script: string): Promise<unknown> =>
  page.evaluate(
    `(async () => {
      const the = (...names) =>
        window.modules.find((exports) => names.every((name) => name in Object(exports)))[names[0]];
      return ${script};
    })()`,
  );
