import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Journey } from './journey';
import { lookAround } from './signIn';

const showBrowse = (page: Page) => page.getByRole('tab', { name: 'Browse' }).click();

export const journeys: Journey[] = [
  {
    name: 'Browse: what could not be had comes with another try, and leads on',
    async run({ page, house, desk }) {
      await page.goto(house);
      await desk('faults', { target: '/site/data/api', effect: 'fail', times: 2 });
      await desk('faults', { target: 'SnippetCategories', effect: 'fail' });
      await lookAround(page);
      await showBrowse(page);
      await page.getByRole('button', { name: 'Retry' }).click();

      const home = page.getByTestId('browseTestId');
      await home.getByText("Editor's Picks").waitFor();
      await home.getByTestId('HeroImage2').click();
      await page.getByTestId('search-hits').waitFor();
      await page.goBack();
      await home.getByRole('link', { name: 'Old Master Paintings' }).click();
      await page.getByTestId('search-hits').waitFor();
    },
  },
  {
    name: 'For You: the announcement that a visitor has closed never flashes up again',
    async run({ page, house, desk }) {
      await desk('banner', { enabled: true, message: 'Autumn is here.', bannerId: 'autumn' });
      await page.addInitScript(() => {
        const seen = () => document.body?.textContent?.includes('Autumn is here.');
        const note = () => seen() && Object.assign(window, { hasSeenBanner: true });
        new MutationObserver(note).observe(document, { childList: true, subtree: true });
      });
      const hasSeen = () => page.evaluate(() => 'hasSeenBanner' in window);
      await page.goto(house);
      await lookAround(page);
      await page.getByText('Autumn is here.').waitFor();
      assert.ok(await hasSeen());
      await page.getByRole('button', { name: 'Close', exact: true }).click();

      const answer = page.waitForResponse(/app_banner/);
      await page.reload();
      await answer;
      await page.getByText('Improve Your Recommendations').waitFor();
      await page.waitForTimeout(500);
      assert.ok(!(await hasSeen()));
    },
  },
  {
    name: 'For You: an announcement that comes late waits until the visitor has been elsewhere',
    async run({ page, house, desk }) {
      await page.goto(house);
      await lookAround(page);
      const announcement = page.getByText("We've lowered our Buyer's Premium");
      await announcement.waitFor();
      const target = '/site/storage/marketing';
      await desk('faults', { target, effect: 'delay', milliseconds: 3000 });
      const answer = page.waitForResponse(/app_banner/);
      await page.reload();
      await page.getByText('Improve Your Recommendations').waitFor();
      await answer;
      await page.waitForTimeout(500);
      assert.equal(await announcement.count(), 0);
      await page.getByRole('tab', { name: 'Auctions', exact: true }).click();
      await page.getByRole('tab', { name: 'Home', exact: true }).click();
      await announcement.waitFor();
    },
  },
  {
    name: 'For You: what was looked at last comes first once the page is refreshed',
    async run({ page, house }) {
      await page.goto(house);
      await lookAround(page);
      await showBrowse(page);
      const picks = page.getByTestId('TrendingSnippetItem');
      const tiles = page.getByTestId('RecentlyViewedTile');
      const titles: (string | null)[] = [];
      for (const index of [0, 1]) {
        titles.unshift(await picks.nth(index).locator('[dir]').first().textContent());
        await picks.nth(index).click();
        await page.getByText('Estimate:').waitFor();
        await page.goBack();
        await page.getByRole('tab', { name: 'For You' }).click();
        await page.getByRole('button', { name: 'Refresh' }).click();
        await tiles.nth(index).waitFor();
        await showBrowse(page);
      }
      const shown = await tiles.evaluateAll((all) => all.map((one) => one.ariaLabel));
      assert.deepEqual(shown, titles);
    },
  },
];
