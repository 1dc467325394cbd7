import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { cards, lotRows, openSale } from './calendar';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { press, pressEnter, sees } from './onPage';
import { chooseClient, lookAround } from './signIn';
import { tryAgain } from './tryAgain';
import { turnWheel } from './turnWheel';
import { until } from './until';

async function visitSale(page: Page, house: string, title: string) {
  await page.goto(house);
  await lookAround(page);
  await openSale(page, title);
}

export const journeys: Journey[] = [
  {
    name: 'A visitor finds a lot among two thousand, by words and by filters',
    async run({ page, house, desk }) {
      let searches = 0;
      page.on('request', (request) => (searches += Number(request.url().includes('/search/'))));
      await visitSale(page, house, 'Two Thousand Lots');
      await lotRows(page).first().waitFor();
      const all = await page.getByText(/^(1,)?\d{3} Lots$/).innerText();
      assert.ok((await lotRows(page).count()) < 40, 'only the rows around the screen are drawn');

      // Keys open links, too.
      await pressEnter(page.getByRole('link', { name: 'Terms & Information' }));
      const terms = page.getByRole('dialog', { name: 'Terms & Information' });
      await terms.waitFor();
      await page.keyboard.press('Escape');
      await terms.waitFor({ state: 'detached' });

      await page.getByTestId('auction-lot-search').fill('breakfront bookcase');
      // This ends the typing; only another press would leave the page.
      await page.keyboard.press('Escape');
      assert.equal(await page.locator('input:focus').count(), 0);
      await page.getByText(all, { exact: true }).waitFor({ state: 'detached' });
      // By its name, as a screen reader finds it.
      await page.getByRole('button', { name: 'breakfront bookcase' }).first().waitFor();
      const found = await page.getByText(/^\d+ Lots$/).innerText();
      assert.notEqual(found, all);

      await desk('faults', { target: '/search', effect: 'fail', times: 1 });
      await page.getByRole('button', { name: 'Filters' }).click();
      const retry = page.getByRole('button', { name: 'Retry' });
      const filters = page.getByRole('checkbox');
      await tryAgain(page.getByRole('dialog').getByRole('button', { name: 'Retry' }), () =>
        filters.count(),
      );
      await filters.first().click();
      await page.getByRole('button', { name: /^Show \d+ results?$/ }).click();
      await page.getByTestId('auction-lot-search').fill('no such thing');
      await sees(page, 'There are no lots that match your search criteria.');
      await page.getByRole('button', { name: 'Clear Search', exact: true }).click();
      await page.getByText(all, { exact: true }).waitFor();

      await desk('faults', { target: '/search', effect: 'fail', times: 1000 });
      searches = 0;
      await page.getByTestId('auction-lot-search').fill('clock');
      await retry.waitFor();
      await page.waitForTimeout(1000);
      assert.ok(searches < 10, 'the page gives the house a rest');
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await tryAgain(retry, () => lotRows(page).first().getByText('clock').count());
    },
  },
  {
    name: 'A lot’s row follows the bidding, with and without its sale room',
    window: 'tablet',
    async run({ page, house, desk }) {
      await visitSale(page, house, 'Prints & Multiples');
      const row = lotRows(page).first();
      const bid = async (amount: number) => {
        await desk('sales/n10414/setCurrentBid', { lotId: 'n10414-1', amount });
        await row.getByText(`${amount.toLocaleString('en')} USD`).waitFor();
      };
      await row.waitFor();
      await page.waitForTimeout(500);
      // What the row has asked for is older than what the sale room tells from now on.
      await desk('faults', { target: 'getLotBid', effect: 'fail', times: 1000 });
      await bid(123_000);

      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await page.routeWebSocket(/./, (socket) => void socket.close());
      await desk('sockets/drop', {});
      await bid(234_000);
    },
  },
  {
    name: 'Lots that close leave the open ones, and nothing jumps under who reads on',
    async run({ page, house, desk }) {
      await visitSale(page, house, 'Prints & Multiples');
      await press(page, 'Open');
      const counted = page.getByTestId('AuctionFilters').getByText(/^\d+ Lots$/);
      const count = async () => parseInt(await counted.innerText());
      const row = (nr: number) =>
        page.getByTestId('Lot title').filter({ hasText: new RegExp(`^${nr}\\. `) });
      const close = (nr: number) => desk('sales/n10414/close', { lotId: `n10414-${nr}` });
      await row(2).waitFor();
      const open = await count();
      await close(2);
      await row(2).waitFor({ state: 'detached' });
      assert.equal(await count(), open - 1);

      await row(12).scrollIntoViewIfNeeded();
      await page.waitForTimeout(500);
      const place = async () => (await row(12).boundingBox())?.y;
      const before = await place();
      await close(3);
      await until(async () => (await count()) === open - 2, 'the count follows');
      await page.waitForTimeout(500);
      assert.equal(await place(), before);
      const isClosedGone = async () => (await row(1).count()) > 0 && (await row(3).count()) === 0;
      await turnWheel(page, -600, isClosedGone, 'at the top the closed lot has gone');
    },
  },
  {
    name: 'A visitor who saves a lot signs in on the way and finds it among the saved ones',
    async run({ page, house, desk }) {
      await openInside(page);
      await visitSale(page, house, 'Prints & Multiples');
      const hearts = page.getByRole('button', { name: /^Save: / });
      await lotRows(page).first().waitFor();
      const title = await lotRows(page).nth(1).getByTestId('Lot title').innerText();
      const found = page.getByText(/^\d Lots?$/);
      await page.getByTestId('auction-lot-search').fill(title.replace(/^\d+\. /, ''));
      await found.waitFor();
      // The first heart is the sale's own, in the bar.
      await hearts.nth(1).click();
      // The sale is had anew for the client, which may fail.
      await desk('faults', { target: 'AuctionQuery', effect: 'error', times: 100 });
      await chooseClient(page, 'Otis Farnsgate');
      await page.getByRole('button', { name: 'Retry' }).waitFor();
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      // What was searched for still is.
      await found.waitFor();
      await page.getByRole('button', { name: 'Saved', exact: true }).click();
      await page.getByText('1 Lot', { exact: true }).waitFor();
      await lotRows(page).getByText(title).waitFor();
      assert.equal(await hearts.nth(1).getAttribute('aria-pressed'), 'true');

      // The next client reads nothing of it.
      await runInside(page, "the('logout', 'getLoginUrl')()");
      await page.getByText(/^\d\d Lots$/).waitFor();
      assert.equal(await page.getByTestId('auction-lot-search').inputValue(), '');
    },
  },
  {
    name: 'A visitor who looks for saved lots signs in there and finds theirs; the sale can be shared offline',
    async run({ page, house }) {
      await visitSale(page, house, 'Prints & Multiples');
      await press(page, 'Saved');
      await sees(page, 'You have not saved any lots in this auction.');
      await page.getByRole('button', { name: /^Save: / }).click();
      // The client is told anew what the visitor was told.
      const address = page.waitForResponse((response) =>
        Boolean(response.request().postData()?.includes('AuctionShareLink')),
      );
      await chooseClient(page, 'Felix Ardenvale');
      await lotRows(page).getByText('The Ferry Landing in Fog').waitFor();
      assert.equal(await lotRows(page).count(), 1);

      await address;
      await page.context().setOffline(true);
      await press(page, 'Share');
      await sees(page, 'Link copied');
    },
  },
  {
    name: 'A sale whose address was lost on the way can be shared soon after',
    async run({ page, house, desk }) {
      await page.clock.install();
      const lost = { effect: 'delay', milliseconds: 600_000, times: 1 };
      await desk('faults', { target: 'AuctionShareLink', ...lost });
      const asked = page.waitForRequest((request) =>
        Boolean(request.postData()?.includes('AuctionShareLink')),
      );
      await visitSale(page, house, 'Prints & Multiples');
      await asked;
      await page.clock.fastForward(11_000);
      await press(page, 'Share');
      await sees(page, 'Link copied');
    },
  },
  {
    name: 'A sale that could not be had is there at the next try',
    async run({ page, house, desk }) {
      const retry = page.getByRole('button', { name: 'Retry' });
      await desk('faults', { target: 'AuctionQuery', effect: 'error', times: 100 });
      await visitSale(page, house, 'Prints & Multiples');
      await retry.click();
      await retry.waitFor();
      // From here on the page may also find the house by itself.
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await lotRows(page).first().waitFor();

      // What is there stays, but does not pass for the latest.
      await desk('faults', { target: 'AuctionQuery', effect: 'error', times: 100 });
      await pressEnter(page.getByRole('button', { name: 'Refresh' }));
      await page.getByRole('alert').getByText('Network connection error').waitFor();
      await lotRows(page).first().waitFor();
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });

      await page.goBack();
      await desk('faults', { target: '/search', effect: 'fail', times: 100 });
      await cards(page).filter({ hasText: 'Rooms in Colour' }).click();
      // The calendar may lack something, too, and has the same button.
      await page.getByRole('heading', { name: /Rooms in Colour$/ }).waitFor();
      await retry.waitFor();
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await tryAgain(retry, () => lotRows(page).count());
    },
  },
];
