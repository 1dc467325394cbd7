import type { Locator, Page } from 'playwright-core';
import { untilDrawn } from './onPage';

type Click = Locator['click'];

/** Until then the app takes a further press in the same place for a part of the first. */
const rest = 700;
const reach = 40;

/** These take no press of a hasty run, wherever that has begun. */
const grave = '[aria-label$="Confirm bid button"], dialog.alert button';

/**
 * Lets the clicks of journeys come from a hand that sees what it does: where it has just pressed, and
 * before what can't be undone, it rests until it has seen what lies there now. The clicks of `page.mouse`
 * may be as hasty as they like.
 */
export function giveHand(page: Page): void {
  const locators = Object.getPrototypeOf(page.locator('body')) as { click: Click; isCalm?: true };
  if (locators.isCalm) return;
  locators.isCalm = true;
  const { click } = locators;
  const lastPlaces = new WeakMap<Page, { x: number; y: number }>();
  locators.click = async function calmClick(this: Locator, options) {
    if (!options?.trial && !options?.force) {
      await click.call(this, { ...options, trial: true });
      // What has just come says so a moment later.
      await untilDrawn(this.page());
      const last = lastPlaces.get(this.page());
      const patience = { timeout: options?.timeout };
      const isGrave = await this.evaluate(
        (target: Element, selector) => target.matches(selector),
        grave,
        patience,
      );
      const box = await this.boundingBox(patience);
      if (box) {
        const place = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
        lastPlaces.set(this.page(), place);
        const isNear = last && Math.hypot(place.x - last.x, place.y - last.y) < reach;
        if (isNear || isGrave) await this.page().waitForTimeout(rest);
      }
    }
    return click.call(this, options);
  };
}
