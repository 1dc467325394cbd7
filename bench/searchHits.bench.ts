import { lookAround } from '../e2e/signIn';
import { scroll, watch } from './scrolling';
import { onStage } from './onStage';

const slowness = 4;
const hits = '[data-testid="search-hits"] [role="link"]';

/** Tiles of hits, scrolled on a processor that is four times slower. */
export const run = onStage('searchHits', async ({ page, house }) => {
  await page.goto(house);
  await lookAround(page);
  await page.getByRole('tab', { name: 'Search' }).click();
  await page.getByPlaceholder('Search').fill('print');
  await page.locator(hits).first().waitFor();
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  await page.waitForTimeout(2000);
  const atRest = await watch(page, hits, () => page.waitForTimeout(2000));
  await scroll(devtools, 3000);
  const moving = await watch(page, hits, () => scroll(devtools, 12_000));
  return [
    {
      name: 'Frames while tiles of hits are scrolled',
      value: moving.perSecond / atRest.perSecond,
      unit: 'times',
      ratioTo: `those at rest, ${atRest.perSecond.toFixed(0)} a second`,
      aim: '0.83, which is 50 of 60',
    },
    {
      name: 'Moments without a hit in sight',
      value: moving.blanks / moving.looks,
      unit: 'of them',
      ratioTo: 'all moments of scrolling',
      aim: '0',
    },
  ];
});
