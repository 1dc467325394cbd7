import type { Page } from 'playwright-core';

// As text: the compiler's helpers for functions don't exist in the page.
const noteModules = `
  let define;
  const modules = (window.modules = []);
  const noted = (factory, id, ...rest) => {
    modules.push({ factory, id });
    define(factory, id, ...rest);
  };
  Object.defineProperty(window, '__d', { get: () => noted, set: (value) => (define = value) });
`;

/**
 * Lets a journey use what the app's modules export, for what no screen offers: ten questions at
 * once, say. To be prepared before the page is opened.
 */
export const openInside = (page: Page) => page.addInitScript(noteModules);

/**
 * Runs a script in the page. `the(name)` gives what the app exports under that name; further names
 * that stand beside it tell it from others. A module that nobody has used yet runs now.
 */
export const runInside = (page: Page, script: string): Promise<unknown> =>
  page.evaluate(
    `(async () => {
      const the = (...names) => {
        const { id } = window.modules.find(({ factory }) =>
          names.every((name) =>
            ['.' + name + '=', '"' + name + '",{enumerable'].some((text) =>
              String(factory).includes(text))));
        return window.__r(id)[names[0]];
      };
      return ${script};
    })()`,
  );
