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
    const halt = (time = 800) => {
      const end = performance.now() + time;
      while (performance.now() < end);
    };
    /** And once more with the next frame, before all is heard that has waited. */
    const haltTwice = () => {
      requestAnimationFrame(() => halt(60));
      halt();
    };
    const once = { capture: true, once: true };
    if (from === 'now') setTimeout(halt);
    else if (from === 'a press')
      addEventListener('pointerdown', () => requestAnimationFrame(haltTwice), once);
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

/**
 * Notes how long the next press lasts until it ends or moves, by the times that its events have in the
 * page: the journey's own hand may be slow.
 */
export async function timePress(page: Page): Promise<() => Promise<number>> {
  const lasted = await page.evaluateHandle(() => {
    const times: number[] = [];
    const note = ({ timeStamp }: Event) => times.push(timeStamp);
    addEventListener(
      'pointerdown',
      (down) => {
        note(down);
        for (const end of ['pointermove', 'pointerup', 'pointercancel'])
          addEventListener(end, note, { capture: true, once: true });
      },
      { capture: true, once: true },
    );
    return { time: () => times[1]! - times[0]! };
  });
  return () => lasted.evaluate(({ time }) => time());
}
