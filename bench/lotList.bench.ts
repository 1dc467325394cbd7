import type { Page } from 'playwright-core';
import { openInside, runInside } from '../e2e/insideApp';
import { onStage } from './onStage';
import { heapOf, scroll, scrollThrough, slowDown } from './scrolling';

/** A sale of 2,000 lots against one of 22, on a processor that is four times slower. */
const large = { id: 'l10415', aLot: 'breakfront bookcase' };
const small = { id: 'z10421', aLot: 'Slow Signal' };
type Sale = typeof large;

const rows = '[data-testid^="timed-auction-lot-cell"]';

async function timeOf(run: () => Promise<unknown>): Promise<number> {
  const start = performance.now();
  await run();
  return performance.now() - start;
}

async function open(page: Page, { id }: Sale): Promise<number> {
  const auction = `{ auctionId: '${id}', auctionType: 'Timed' }`;
  return timeOf(async () => {
    await runInside(page, `void the('navigateToAuction')({ auction: ${auction} })`);
    await page.locator(rows).first().waitFor();
  });
}

async function find(page: Page, { aLot }: Sale): Promise<number> {
  const box = page.getByTestId('auction-lot-search').last();
  return timeOf(async () => {
    await box.fill(aLot);
    await page.locator(rows).first().getByText(aLot).waitFor();
  });
}

export const run = onStage('lots', async ({ page, house, openWindow }) => {
  const prepare = async (window: Page) => {
    await openInside(window);
    await window.goto(house);
    await window.getByText('Skip').click();
    await window.getByText("Welcome to Quorlen's").waitFor();
    const devtools = await window.context().newCDPSession(window);
    await slowDown(devtools);
    return devtools;
  };
  const other = await openWindow();
  await prepare(other);
  const ofSmall = { opening: await open(other, small), finding: await find(other, small) };
  await other.close();
  const devtools = await prepare(page);
  const opening = await open(page, large);

  await page.waitForTimeout(2000);
  await scroll(devtools, 3000);
  const heapBefore = await heapOf(devtools);
  const { rowsDrawn, smoothness } = await scrollThrough(page, devtools, rows, 'lots among 2,000');
  await page.waitForTimeout(1000);
  const heapAfter = await heapOf(devtools);
  const finding = await find(page, large);

  return [
    {
      name: 'Opening 2,000 lots',
      value: opening / ofSmall.opening,
      unit: 'times',
      ratioTo: 'opening 22 lots',
      aim: '3 or less',
    },
    {
      name: 'Finding one of 2,000 lots',
      value: finding / ofSmall.finding,
      unit: 'times',
      ratioTo: 'finding one of 22',
      aim: '3 or less',
    },
    ...smoothness,
    {
      name: 'Rows drawn at once while scrolling',
      value: rowsDrawn / 2000,
      unit: 'of them',
      ratioTo: 'all lots',
      aim: '0.02 or less',
    },
    {
      name: 'Memory after 140 more rows',
      value: heapAfter / heapBefore,
      unit: 'times',
      ratioTo: 'memory before',
      aim: '1.1 or less',
    },
  ];
});
