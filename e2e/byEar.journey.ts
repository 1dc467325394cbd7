import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { hears, listen } from './heard';
import type { Journey } from './journey';
import { button } from './onPage';
import { commander, holdOpenLot, joinSale, openFirstLot } from './saleRoom';

const bidButton = (page: Page) => page.getByRole('button', { name: /^PRESS AND HOLD/ });

/** A screen reader presses without a finger, a mouse or a key. */
const pressUnseen = async (page: Page) => {
  // Two presses at once count as one.
  await page.waitForTimeout(600);
  await bidButton(page).dispatchEvent('click');
};

export const journeys: Journey[] = [
  {
    name: 'By ear: a client bids in the sale room by roles, names and what is read out',
    async run({ page, house, desk }) {
      const command = commander(desk);
      const sent: string[] = [];
      page.on('request', (request) => {
        if (request.postData()?.includes('placeOnlineBid')) sent.push(request.postData() ?? '');
      });
      await holdOpenLot(desk);
      await listen(page);
      await joinSale(page, house, 'Felix Ardenvale', 'Modern Evening Auction');
      await hears(page, /^Place bid for [\d,]+ USD$/);

      // Whoever merely touches the button bids nothing, however often.
      for (let tap = 0; tap < 2; tap += 1) {
        await bidButton(page).click();
        await page.keyboard.press('Enter');
        await page.keyboard.press('Space');
      }
      await pressUnseen(page);
      const offer = (await hears(page, /Press again to confirm/)).at(-1)?.split('.')[0] ?? '';
      assert.deepEqual(sent, []);
      // The amount that was read out is no longer due.
      await command('bid');
      await hears(page, /^Room [\d,]+ USD$/);
      await pressUnseen(page);
      const next = (await hears(page, /Press again to confirm/)).at(-1)?.split('.')[0] ?? '';
      assert.notEqual(next, offer);
      assert.deepEqual(sent, []);
      await pressUnseen(page);
      await hears(page, new RegExp(next.replace('Place bid for', '^You have the bid for')));
      assert.equal(sent.length, 1);

      for (const amount of [100_000, 110_000, 120_000]) await command('bid', { amount });
      const run = await hears(page, /^Room 120,000 USD$/);
      assert.ok(run.some((text) => /^You have been outbid\. Place bid for/.test(text)));
      assert.equal(
        run.filter((text) => text.startsWith('Room')).length,
        1,
        'only the last of a run',
      );

      await command('fairWarning');
      await hears(page, /^Fair warning$/);
      await pressUnseen(page);
      await pressUnseen(page);
      await hears(page, /^You have the bid for/);
      await command('close');
      const end = await hears(page, /^You have won this lot$/);
      assert.equal(new Set(end).size, end.length, 'nothing is said twice');
      assert.ok(await page.evaluate(() => document.activeElement !== document.body));
      await hears(page, /^Lot \d+, /);
      await button(page, 'Lots').waitFor();
    },
  },
  {
    name: 'By ear: a client who is outbid while they read elsewhere is told when they are back',
    async run({ page, house, desk }) {
      await listen(page);
      await openFirstLot(page, house, 'Felix Ardenvale', 'n10414');
      await button(page, 'INCREASE YOUR BID').click();
      await button(page, /^continue to confirm/).waitFor();
      await desk('sales/n10414/bid', { lotId: 'n10414-1', amount: 50_000 });
      const words = /^YOU HAVE BEEN OUTBID/;
      await page.getByText(words).first().waitFor({ state: 'attached' });
      await page.goBack();
      await hears(page, words);
    },
  },
];
