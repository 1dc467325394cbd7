import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { lotRows } from './calendar';
import type { Journey } from './journey';
import { button, pressEnter } from './onPage';
import { lookAround } from './signIn';
import { tapPush } from './tapPush';
import { turnWheel } from './turnWheel';

/** The texts above it still grow: keys find what a mouse would miss. */
const toSale = (page: Page) => page.getByRole('button', { name: /14 MAY 2014 \| LONDON/ });

async function openLink(page: Page, house: string, path: string) {
  await page.goto(house);
  await lookAround(page);
  await page.goto(`${house}/?link=${encodeURIComponent(`${house}/site/en/auctions/${path}`)}`);
}

export const journeys: Journey[] = [
  {
    name: 'A link to a sale from before the app opens it: more lots come as the client reads on',
    async run({ page, house, desk }) {
      const pages: string[] = [];
      page.on('request', (request) => {
        const [, number] =
          /saleNumber=L14402&pageNum=(\d+)&itemsPerPage=12$/.exec(request.url()) ?? [];
        if (number) pages.push(number);
      });
      await desk('faults', { target: '/site/api/web/lots.json', effect: 'fail', times: 1 });
      await openLink(page, house, '2014/the-library-of-a-lighthouse-keeper-l14402.html');
      await page.getByRole('alert').getByText('Retry').click();
      await page.getByText('14 MAY 2014').waitFor();
      await page.getByText(' 40 lots').waitFor();

      const last = lotRows(page).filter({ hasText: '40. ' });
      await turnWheel(page, 600, () => last.count(), 'the last lot is drawn');
      await page.mouse.wheel(0, 600);
      assert.deepEqual(pages, ['0', '0', '1', '2', '3']);

      await last.click();
      await page.getByRole('heading', { name: '40', exact: true }).waitFor();
      await pressEnter(toSale(page));
      await last.waitFor();
    },
  },
  {
    name: 'An old address opens its lot, which leads to its sale; a push opens a sale that can be watched',
    window: 'tablet',
    async run({ page, house, desk }) {
      const lot = 'ecatalogue/2014/the-library-of-a-lighthouse-keeper-l14402/lot.12.html';
      await openLink(page, house, lot);
      await page.getByRole('heading', { name: /Signals at Sea/ }).waitFor();
      await pressEnter(button(page, 'Saleroom Notice'));
      await page.locator('iframe').nth(1).contentFrame().getByText('in pencil').waitFor();
      await pressEnter(toSale(page));
      await lotRows(page).first().waitFor();
      await button(page, 'Registration closed').waitFor();

      // A sale without lots yet.
      await tapPush(desk, { kind: 'saleNumber', id: 'd10423' });
      await pressEnter(button(page, 'Exhibition Times'));
      await page.getByText('local to the exhibition site').waitFor();
      await button(page, 'Call to register').click();
      await page.getByRole('dialog').getByText('toll free number').waitFor();
      await button(page, 'Close').last().click();

      await tapPush(desk, { kind: 'saleNumber', id: 'n10401' });
      await page.getByText('Modern Evening Auction').last().waitFor();
      await button(page, 'watch').click();
      await page.frameLocator('[role=dialog] iframe').getByLabel('The sale room').waitFor();
    },
  },
];
