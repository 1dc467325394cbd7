import { lookAround } from '../e2e/signIn';
import { onStage } from './onStage';
import { scrollThrough, slowDown } from './scrolling';

const hits = '[data-testid="search-hits"] [role="link"]';

export const run = onStage('searchHits', async ({ page, house }) => {
  await page.goto(house);
  await lookAround(page);
  await page.getByRole('tab', { name: 'Search' }).click();
  await page.getByPlaceholder('Search').fill('print');
  await page.locator(hits).first().waitFor();
  const devtools = await page.context().newCDPSession(page);
  await slowDown(devtools);
  await page.waitForTimeout(2000);
  return (await scrollThrough(page, devtools, hits, 'tiles of hits')).smoothness;
});
