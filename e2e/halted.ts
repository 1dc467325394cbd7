import type { Page } from 'playwright-core';

/** How a client presses, and whether the system is asked for less motion. */
export const clients = (['finger', 'mouse'] as const).flatMap((by) =>
  (['no-preference', 'reduce'] as const).map((reducedMotion) => ({ by, reducedMotion })),
);

/**
 * Lets the page stand still for most of a second, as on a busy device, from one of these moments on:
 * as soon as an element is there, say, but before anybody can see it.
 */
export const haltFrom = (
  page: Page,
  moment: 'now' | 'a press' | 'a new price' | { comes: string },
) =>
  page.evaluate((from) => {
    const halt = () => {
      const end = performance.now() + 800;
      while (performance.now() < end);
    };
    const once = { capture: true, once: true };
    if (from === 'now') setTimeout(halt);
    else if (from === 'a press')
      for (const press of ['touchstart', 'mousedown'])
        addEventListener(press, () => requestAnimationFrame(halt), once);
    else {
      const element = from === 'a new price' ? 'body' : from.comes;
      const observer = new MutationObserver(() => {
        if (!document.querySelector(element)) return;
        observer.disconnect();
        halt();
      });
      const changes =
        from === 'a new price' ? { attributeFilter: ['aria-label'] } : { childList: true };
      observer.observe(document.body, { subtree: true, ...changes });
    }
  }, moment);
