import type { Page } from 'playwright-core';
import { openInside, runInside } from '../e2e/insideApp';
import { median } from './measurement';
import { onStage } from './onStage';
import { heapOf } from './scrolling';

/** Timed sales of 2,000 and of 22 lots. */
const large = 'l10415';
const small = 'z10421';

const row = '[data-testid^="timed-auction-lot-cell"]';
const next = (page: Page) => page.getByRole('button', { name: 'Next lot' });

/** From the press on a row of the sale's page to the drawn page of its lot, in milliseconds. */
async function timeOfOpening(page: Page, sale: string): Promise<number> {
  const auction = `{ auctionId: '${sale}', auctionType: 'Timed' }`;
  await runInside(page, `void the('navigateToAuction')({ auction: ${auction} })`);
  const times: number[] = [];
  // The first opening also runs code for the first time.
  for (let attempt = 0; attempt < 7; attempt += 1) {
    await page.locator(row).nth(1).waitFor();
    await page.waitForTimeout(500);
    times.push(
      (await page.evaluate(`new Promise((resolve) => {
        const start = performance.now();
        document.querySelectorAll('${row}')[1].click();
        const look = () =>
          document.querySelector('[data-testid="AuctionLotLink"]')
            ? resolve(performance.now() - start)
            : requestAnimationFrame(look);
        look();
      })`)) as number,
    );
    await page.goBack();
  }
  return median(times.slice(1));
}

export const run = onStage('lotPage', async ({ page, house, openWindow }) => {
  const enter = async (window: Page) => {
    await openInside(window);
    await window.goto(house);
    await window.getByText('Skip').click();
    await window.getByText('Start Browsing').click();
    return window;
  };
  const ofSmall = await timeOfOpening(await enter(await openWindow()), small);
  const ofLarge = await timeOfOpening(await enter(page), large);

  await page.locator(row).first().click();
  const devtools = await page.context().newCDPSession(page);
  const turn = async (pages: number) => {
    for (let turned = 0; turned < pages; turned += 1) await next(page).click();
  };
  await turn(20);
  const early = await heapOf(devtools);
  await turn(80);
  const late = await heapOf(devtools);

  return [
    {
      name: 'From a row to its lot among 2,000',
      value: ofLarge / ofSmall,
      unit: 'times',
      ratioTo: 'among 22',
      aim: '2 or less',
    },
    {
      name: 'Memory after 100 turned lot pages',
      value: late / early,
      unit: 'times',
      ratioTo: 'after 20',
      aim: '1.1 or less',
    },
  ];
});
