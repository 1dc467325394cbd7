import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { signIn } from './signIn';
import { until } from './until';

async function openMyBids(page: Page) {
  await page.getByTestId('MyBidsItem').first().waitFor();
  await page.getByRole('button', { name: 'View All' }).first().click();
  await page.getByTestId('AuctionCollectionItem').first().waitFor();
}

const salesOf = (page: Page) => page.getByTestId('AuctionCollectionItem');

const scrollToEnd = (page: Page, list: string) =>
  page.getByTestId(list).evaluate((element) => element.scrollBy(0, element.scrollHeight));

export const journeys: Journey[] = [
  {
    name: 'My Bids: whoever was outbid while they looked at the lot reads so on the way back',
    async run({ page, house, desk }) {
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await openMyBids(page);
      await page.getByText(/\d active bids/i).waitFor();
      const runner = page.getByTestId('AuctionCollectionLot').filter({ hasText: 'A Heriz runner' });
      await until(async () => {
        await scrollToEnd(page, 'AuctionCollectionList');
        return runner.isVisible();
      }, 'the second page is there');
      await runner.getByText('The bid is with you').waitFor();
      await runner.click();
      await page.getByRole('heading', { name: 'A Heriz runner' }).waitFor();
      await desk('sales/l10415/bid', { lotId: 'l10415-3', amount: 90_000 });
      await page.goBack();
      await runner.getByText('You have been outbid').waitFor();

      await page.getByRole('tab', { name: 'won bids' }).click();
      await page.getByText('Lot Sold').first().waitFor();
      await page.getByRole('tab', { name: 'lost bids' }).click();
      await page.getByText('2 bids lost').waitFor();
    },
  },
  {
    name: 'My Bids: a page that fails leaves the sales before it, and the list comes to its end',
    async run({ page, house, desk }) {
      await page.goto(house);
      await signIn(page, 'Aurelian Thistlewick');
      await openMyBids(page);
      await desk('faults', { target: 'GetMyBidsWithAuction', effect: 'fail', times: 99 });
      const retry = page.getByRole('button', { name: 'Retry' });
      await until(async () => {
        await scrollToEnd(page, 'AuctionCollectionList');
        return retry.isVisible();
      }, 'the next page fails');
      assert.ok((await salesOf(page).count()) >= 5);
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await retry.click();
      await until(async () => {
        await scrollToEnd(page, 'AuctionCollectionList');
        return salesOf(page).filter({ hasText: 'Carpets & Textiles' }).isVisible();
      }, 'the last sale is there');
    },
  },
  {
    name: 'My Bids: who may not bid yet is invited on every tab to complete their profile',
    async run({ page, house }) {
      await openInside(page);
      await page.goto(house);
      await signIn(page, 'Wren Halloway-Pike');
      await page.getByTestId('HomeScreenComponent').waitFor();
      await runInside(
        page,
        "the('navigateToScreen')('MyBidsScreen', undefined, { source: 'MY_ACCOUNT' })",
      );
      for (const name of ['active bids', 'won bids', 'lost bids']) {
        await page.getByRole('tab', { name }).click();
        await page.getByRole('button', { name: 'Complete your profile' }).waitFor();
      }
      await page.getByRole('button', { name: 'Complete your profile' }).click();
      await page.getByTestId('MyBidsScreenComponent').waitFor({ state: 'hidden' });
    },
  },
];
