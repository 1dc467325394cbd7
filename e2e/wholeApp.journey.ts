import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { closeSuccess, completeProfile, declare } from './bidder';
import type { Journey, Stage } from './journey';
import { button, sees } from './onPage';
import { pullQuickBid } from './quickBid';
import { chooseClient } from './signIn';
import { until } from './until';

const saleId = 'm10416';
const lotId = `${saleId}-1`;
const lot = 'A copper-red glazed dragon dish';

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

async function findLot(page: Page) {
  await page.getByText('Skip', { exact: true }).click();
  await page.getByText('Start Browsing').click();
  await page.getByTestId('HomeScreenComponent').waitFor();
  await tab(page, 'Search').click();
  await page.getByPlaceholder('Search').fill('dragon dish');
  await page.getByTestId('search-hits').getByRole('link').filter({ hasText: lot }).first().click();
  await page.getByRole('heading', { name: lot }).waitFor();
  const picture = button(page, 'Lot carousel image').locator('img').first();
  await until(
    () => picture.evaluate((image) => (image as HTMLImageElement).naturalWidth > 0),
    'the picture is there',
  );
}

/** All that the house wants to know of a client before their first bid. */
async function register(page: Page) {
  const goOn = button(page, /^continue to confirm/i);
  await button(page, /^place bid/i).click();
  await goOn.click();
  await completeProfile(page);

  await goOn.click();
  await button(page, 'Upload ID').click();
  const upload = page.frameLocator('iframe[data-address*="http"]').last();
  const picture = { name: 'passport.png', mimeType: 'image/png', buffer: Buffer.from('1') };
  await upload.locator('input[type=file]').setInputFiles(picture);
  // Nobody chooses a file so fast that the next press would count as the second of two.
  await page.waitForTimeout(700);
  await upload.getByRole('button', { name: 'Upload' }).click();
  await goOn.click();
}

/** Nothing of the last client is left, whether on the device or in the memory of the app. */
async function findNothing(page: Page) {
  await tab(page, 'Search').click();
  await page.getByPlaceholder('Search').click();
  await button(page, 'Cancel search')
    .or(page.getByText('Cancel', { exact: true }))
    .last()
    .waitFor();
  assert.equal(await page.getByText('dragon dish').count(), 0);
  await button(page, 'Cancel search')
    .or(page.getByText('Cancel', { exact: true }))
    .last()
    .click();
  await page.getByTestId('tab-3').click();
  await sees(page, 'Save objects to quickly find them later.');
  await tab(page, 'Home').click();
  await button(page, 'Account').click();
  await button(page, 'My Bids').click();
  await tab(page, 'won bids').click();
  await sees(page, 'You have not won any lots');
  assert.equal(await page.getByText(/Wren|dragon dish/).count(), 0);
}

/** From the first start of the app to the next client on the same device. */
async function live({ page, house, desk }: Stage) {
  // More than any of the house's own bidders would pay, so that none of them interferes.
  await desk(`sales/${saleId}/bid`, { lotId, amount: 50_000 });
  await page.goto(house);
  await findLot(page);
  const heart = { name: /^Saved?: lot$/ };
  await page.getByRole('button', heart).click();
  await chooseClient(page, 'Wren Halloway-Pike');
  await page.getByRole('button', { ...heart, pressed: true }).waitFor();

  await register(page);
  await declare(page);
  await button(page, /Confirm bid button/).dblclick();
  await closeSuccess(page);

  await desk(`sales/${saleId}/bid`, { lotId, amount: 60_000 });
  await sees(page, 'YOU HAVE BEEN OUTBID');
  await until(
    async () =>
      /65,000/.test((await page.getByTestId('quick-bid').getAttribute('aria-label')) ?? ''),
    'the next bid is offered',
  );
  await pullQuickBid(page, 1.1);
  await page.mouse.up();
  await closeSuccess(page);
  await desk(`sales/${saleId}/close`, { lotId });
  await sees(page, 'YOU HAVE WON THIS LOT');

  await button(page, 'Back').last().click();
  await page.getByTestId('tab-3').click();
  await page.getByTestId('ObjectCollection').getByText(lot).waitFor();
  await tab(page, 'Home').click();
  await button(page, 'Account').click();
  await button(page, 'My Bids').click();
  await tab(page, 'won bids').click();
  await page.getByTestId('AuctionCollectionLot').filter({ hasText: lot }).waitFor();
  await page.goBack();
  await button(page, 'Log out').click();
  await button(page, 'OK').click();

  await button(page, 'Login').click();
  await chooseClient(page, 'Emeric Tolland');
  await page.getByText('Skip for Now').click();
  await page.getByText('Not Now').click();
  await findNothing(page);
}

export const journeys: Journey[] = [
  {
    name: 'Whole app: from the first start to a lot won, and nothing of it for the next client',
    hasDrawnPictures: true,
    isLong: true,
    run: live,
  },
  {
    name: 'Whole app: the same on a tablet',
    window: 'tablet',
    isLong: true,
    run: live,
  },
];
