import type { Page } from 'playwright-core';
import { openInside, runInside } from '../e2e/insideApp';
import { heapOf, scroll, watch } from './scrolling';
import { onStage } from './onStage';

/** A sale of 2,000 lots against one of 22, on a processor that is four times slower. */
const slowness = 4;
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
    const devtools = await window.context().newCDPSession(window);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowness });
    return devtools;
  };
  const other = await openWindow();
  await prepare(other);
  const ofSmall = { opening: await open(other, small), finding: await find(other, small) };
  await other.close();
  const devtools = await prepare(page);
  const opening = await open(page, large);

  await page.waitForTimeout(2000);
  const atRest = await watch(page, rows, () => page.waitForTimeout(2000));
  await scroll(devtools, 3000);
  const heapBefore = await heapOf(devtools);
  // Collecting garbage throws compiled functions away, too.
  await scroll(devtools, 3000);
  const moving = await watch(page, rows, () => scroll(devtools, 12_000));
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
    {
      name: 'Frames while 2,000 lots are scrolled',
      value: moving.perSecond / atRest.perSecond,
      unit: 'times',
      ratioTo: `those at rest, ${atRest.perSecond.toFixed(0)} a second`,
      aim: '0.83, which is 50 of 60',
    },
    {
      name: 'Moments without a lot in sight',
      value: moving.blanks / moving.looks,
      unit: 'of them',
      ratioTo: 'all moments of scrolling',
      aim: '0',
    },
    {
      name: 'Rows drawn at once while scrolling',
      value: moving.rows / 2000,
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
