import type { Locator, Page } from 'playwright-core';

type Point = [x: number, y: number];

export async function middleOf(target: Locator): Promise<Point> {
  // Pages slide in: it has to have arrived.
  await target.click({ trial: true });
  const box = await target.boundingBox();
  if (!box) throw new Error('It is not in sight');
  return [box.x + box.width / 2, box.y + box.height / 2];
}

/** Two taps of a hasty client, as far beside the middle as is asked for. */
export async function tapTwice(page: Page, target: Locator, beside = 0) {
  const [x, y] = await middleOf(target);
  await page.touchscreen.tap(x + beside, y);
  await page.waitForTimeout(100);
  await page.touchscreen.tap(x + beside, y);
}

/** Moves a finger over the screen as a hand does, for which the browser may have plans of its own. */
export async function drag(page: Page, [x, y]: Point, [toX, toY]: Point) {
  const touch = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: object[]) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints } as never);
  await send('touchStart', [{ x, y }]);
  for (let part = 0.1; part <= 1.01; part += 0.1) {
    await send('touchMove', [{ x: x + part * (toX - x), y: y + part * (toY - y) }]);
    await page.waitForTimeout(16);
  }
  await send('touchEnd', []);
  await touch.detach();
}
