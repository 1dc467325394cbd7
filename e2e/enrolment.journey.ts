import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { addCard, completeProfile, declare } from './bidder';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { press } from './onPage';
import { joinSale } from './saleRoom';

const accountIn = async (page: Page, auctionId: string) => {
  const { value } = (await runInside(page, `the('getUserAuctionInterestData')()`)) as {
    value: { registeredAuctionsV2: { auctionId: string; accountId?: string }[] };
  };
  return value.registeredAuctionsV2.find((one) => one.auctionId === auctionId)?.accountId;
};

export const journeys: Journey[] = [
  {
    name: 'Enrolment: a client who may not bid yet registers, is identified and gets a paddle',
    async run({ page, house, desk }) {
      await openInside(page);
      await joinSale(page, house, 'Wren Halloway-Pike', 'Modern Evening Auction');
      await press(page, 'SELECT ACCOUNT TO PLACE BID');

      const site = page.frameLocator('iframe[data-address*="/buy/register"]');
      await site.getByLabel('Telephone').waitFor();
      await desk('faults', { target: '/site/buy/register', effect: 'fail', times: 1 });
      await completeProfile(page);
      await press(page, 'Retry');
      // All that was filled in is still there.
      await site.getByRole('button', { name: 'Finish registration' }).click();

      await press(page, 'SELECT ACCOUNT TO PLACE BID');
      await press(page, 'Cancel');
      await desk('clients/basic', { document: 'valid' });
      await press(page, 'SELECT ACCOUNT TO PLACE BID');
      await page.getByText(/^6\d+ \(Wren Halloway-Pike\)$/).waitFor();
      await declare(page);
      await press(page, 'SELECT ACCOUNT');
      await page.getByText('SELECT ACCOUNT TO PLACE BID').waitFor({ state: 'detached' });
      assert.match((await accountIn(page, 'n10401')) ?? '', /^6/);
    },
  },
  {
    name: 'Enrolment: a client with several accounts chooses one and adds a card to it',
    window: 'tablet',
    async run({ page, house, desk }) {
      await desk('sales/g10402/startAuction', {});
      await openInside(page);
      await joinSale(page, house, 'Felix Ardenvale', 'Important Watches');
      await press(page, 'SELECT ACCOUNT TO PLACE BID');
      await page.getByText('400101 (Felix Ardenvale)').click();
      await page.getByRole('radio', { name: '400102 (Ardenvale Holdings)' }).click();
      await page.getByText('Done').click();
      await declare(page);

      await press(page, 'SELECT ACCOUNT');
      const site = page.frameLocator('iframe[data-address*="/buy/register"]');
      await site.getByText('Purchases in Geneva with account 400102').waitFor();
      await addCard(page);

      await press(page, 'SELECT ACCOUNT');
      await page.getByText('SELECT ACCOUNT TO PLACE BID').waitFor({ state: 'detached' });
      assert.equal(await accountIn(page, 'g10402'), '400102');
    },
  },
];
