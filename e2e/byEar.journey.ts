import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { openSale } from './calendar';
import { tapKey } from './finger';
import { hears, listen } from './heard';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { button, pressEnter } from './onPage';
import { quickBid } from './quickBid';
import { commander, holdOpenLot, joinSale, linkToLot, openFirstLot, untilBid } from './saleRoom';
import { lookAround } from './signIn';
import { until } from './until';

const bidButton = (page: Page) => page.getByRole('button', { name: /^PRESS AND HOLD/ });

/** The bids that go out from now on. */
function noteBids(page: Page): string[] {
  const sent: string[] = [];
  page.on('request', (request) => {
    const data = request.postData() ?? '';
    // Error reports tell of them as well.
    if (data.startsWith('{"operationName":"placeOnlineBid"')) sent.push(data);
  });
  return sent;
}

/** A screen reader presses without a finger, a mouse or a key. */
const pressUnseen = async (target: Locator) => {
  // Two presses at once count as one.
  await target.page().waitForTimeout(600);
  await target.dispatchEvent('click');
};

const isFocused = (target: Locator) =>
  until(() => target.evaluate((element) => element === document.activeElement), 'it has the focus');

export const journeys: Journey[] = [
  {
    name: 'By ear: a client bids in the sale room by roles, names and what is read out',
    async run({ page, house, desk }) {
      const command = commander(desk);
      const sent = noteBids(page);
      await holdOpenLot(desk);
      await listen(page);
      await joinSale(page, house, 'Felix Ardenvale', 'Modern Evening Auction');
      await hears(page, /^Place bid for [\d,]+ USD$/);

      // Whoever merely touches the button bids nothing, however often.
      for (let tap = 0; tap < 2; tap += 1) {
        await bidButton(page).click();
        await tapKey(page, 'Enter');
        await tapKey(page, 'Space');
        // Two presses at once would count as one.
        await page.waitForTimeout(600);
      }
      await pressUnseen(bidButton(page));
      const heard = await hears(page, /Press again to confirm/);
      const offer = heard.at(-1)?.split('.')[0] ?? '';
      assert.equal(heard.filter((text) => text.includes('Press again')).length, 1);
      assert.deepEqual(sent, []);
      // The amount that was read out is no longer due.
      await command('bid');
      await hears(page, /^Room [\d,]+ USD\. Place bid for [\d,]+ USD$/);
      await pressUnseen(bidButton(page));
      const next = (await hears(page, /Press again to confirm/)).at(-1)?.split('.')[0] ?? '';
      assert.notEqual(next, offer);
      assert.deepEqual(sent, []);
      await pressUnseen(bidButton(page));
      await hears(page, new RegExp(next.replace('Place bid for', '^You have the bid for')));
      assert.equal(sent.length, 1);

      for (const amount of [100_000, 110_000, 120_000]) await command('bid', { amount });
      const run = await hears(page, /^Room 120,000 USD/);
      assert.ok(run.some((text) => /^You have been outbid\. Place bid for/.test(text)));
      assert.equal(
        run.filter((text) => text.startsWith('Room')).length,
        1,
        'only the last of a run',
      );

      await command('fairWarning');
      await hears(page, /^Fair warning$/);
      await pressUnseen(bidButton(page));
      await pressUnseen(bidButton(page));
      await hears(page, /^You have the bid for/);
      await command('close');
      const end = await hears(page, /^You have won this lot$/);
      assert.equal(new Set(end).size, end.length, 'nothing is said twice');
      assert.ok(await page.evaluate(() => document.activeElement !== document.body));
      await hears(page, /^Lot \d+, /);
      await command('openLot', { lotId: 'n10401-9' });
      await hears(page, /^LIVE: Lot 9, /);
      await pressEnter(button(page, /Current Bid: .*LIVE$/));
      await hears(page, /^Place bid for/);
    },
  },
  {
    name: 'By ear: a client who is outbid while they read elsewhere is told when they are back, and answers',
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

      const more = button(page, 'INCREASE YOUR BID');
      await isFocused(more);
      await quickBid(page).focus();
      await pressUnseen(quickBid(page));
      await hears(page, /^QUICK BID 55,000 USD. Press again to confirm/);
      await pressUnseen(quickBid(page));
      await page.getByRole('dialog', { name: 'Bid placed' }).waitFor();
      await quickBid(page).waitFor({ state: 'detached' });
      await page.keyboard.press('Escape');
      // What had the focus has gone, and later the whole bar.
      const foot = page.getByRole('group', { name: 'Bids' });
      await isFocused(foot);
      await page.keyboard.press('Tab');
      await isFocused(more);
      await desk('sales/n10414/close', { lotId: 'n10414-1' });
      await hears(page, /^YOU HAVE WON THIS LOT/);
      await isFocused(foot);
    },
  },
  {
    name: 'By ear: nobody bids while the room hears nothing, and French amounts are no fractions',
    async run({ page, house, desk }) {
      const anyBidButton = page.getByTestId('AuctionRoomPlaceBidButton');
      const sent = noteBids(page);
      await holdOpenLot(desk);
      await listen(page);
      await openInside(page);
      await openFirstLot(page, house, 'Felix Ardenvale', 'n10401');
      await button(page, /Current Bid:/).waitFor();
      await runInside(page, "the('setAndSaveLanguage')('fr')");
      await page.goto(`${house}/?link=${encodeURIComponent(await linkToLot(house, 'n10401'))}`);
      await pressEnter(button(page, /EN DIRECT$/));
      const entered = await hears(page, /^Enchérir à \d{4,} USD$/);
      assert.ok(!entered.includes('Vendu !'), 'the lot that was closed before is no news');

      // A bid is on its way as the line breaks.
      await desk('faults', { target: 'placeOnlineBid', effect: 'delay', milliseconds: 3000 });
      await anyBidButton.focus();
      const bid = untilBid(page);
      await page.keyboard.down('Space');
      await bid;
      await page.keyboard.up('Space');
      await desk('faults', {
        target: 'subscribe',
        effect: 'delay',
        milliseconds: 60_000,
        times: 99,
      });
      await desk('sockets/drop', {});
      await hears(page, /^Connexion aux mises à jour/);
      await hears(page, /Enchère placée \(\d{4,} USD\)/);

      const covered = button(page, /^Connexion aux mises à jour/);
      await isFocused(covered);
      await pressUnseen(covered);
      await pressUnseen(covered);
      await page.keyboard.down('Space');
      await page.waitForTimeout(1000);
      await page.keyboard.up('Space');
      await hears(page, /^Connexion aux mises à jour/);
      assert.equal(sent.length, 1);

      await commander(desk)('bid', { amount: 50_000 });
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await desk('sockets/drop', {});
      await hears(page, /Enchérir à 55000 USD$/);
      await isFocused(anyBidButton);
    },
  },
  {
    name: 'By ear: a search by keyboard keeps the focus, and says when it has found nothing',
    window: 'computer',
    async run({ page, house }) {
      await listen(page);
      await page.goto(house);
      await lookAround(page);
      await openSale(page, 'Modern Evening Auction');
      const field = page.getByTestId('auction-lot-search');
      await field.fill('nothing of the kind');
      await field.press('Enter');
      await hears(page, /^There are no lots that match/);
      await isFocused(field);
    },
  },
];
