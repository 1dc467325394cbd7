import type { Page } from 'playwright-core';
import { untilDrawn } from './onPage';

export const quickBid = (page: Page) => page.getByTestId('quick-bid');

/** It grows for a moment when it comes. */
export const untilGrown = (page: Page) =>
  page.waitForFunction(() => {
    const { offsetWidth = 0 } =
      document.querySelector<HTMLElement>('[data-testid="quick-bid"]') ?? {};
    return offsetWidth > 120;
  });

/** Takes hold of the button and pulls it, as a share of the way to its end. */
export async function pullQuickBid(page: Page, share: number) {
  await untilGrown(page);
  await untilDrawn(page);
  const box = await quickBid(page).boundingBox();
  const window = page.viewportSize();
  if (!box || !window) throw new Error('The button is not in sight');
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + share * (window.width - 2 * box.x - box.width), y, { steps: 8 });
}
