import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Journey } from './journey';
import { bidButton, commander, enterRoom, hold, holdOpenLot, joinSale, slideOff } from './saleRoom';

/** What the bar offers, such as "Place bid for 5,000 USD". */
const offer = async (page: Page) => (await bidButton(page).getAttribute('aria-label')) ?? '';
const sees = (page: Page, text: string) => page.getByLabel(text).waitFor();

export const journeys: Journey[] = [
  {
    name: 'Sale room: two clients bid against each other until the hammer falls',
    async run({ page: felix, house, desk, openWindow }) {
      const command = commander(desk);
      await holdOpenLot(desk);
      const casper = await openWindow('tablet');
      await enterRoom(felix, house, 'Felix Ardenvale');
      await joinSale(casper, house, 'Casper Lindenmeer', 'Modern Evening Auction');

      const first = (await offer(felix)).replace('Place bid for ', '');
      assert.equal(await offer(casper), `Place bid for ${first}`);
      await slideOff(felix);
      assert.equal(await offer(felix), `Place bid for ${first}`);
      await hold(felix);
      await sees(felix, `You have the bid for ${first}`);
      await casper.getByLabel(`Place bid for ${first}`).waitFor({ state: 'detached' });

      const second = (await offer(casper)).replace('Place bid for ', '');
      // The keyboard bids as well.
      await bidButton(casper).focus();
      await casper.keyboard.down('Space');
      await casper.waitForTimeout(800);
      await casper.keyboard.up('Space');
      await sees(casper, `You have the bid for ${second}`);
      await sees(felix, 'Place bid for');

      await command('close');
      await casper.getByText('You Have Won This Lot', { exact: true }).waitFor();
    },
  },
  {
    name: 'Sale room: who is outbid while a bid is on its way learns it, and can bid again',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      await enterRoom(page, house, 'Felix Ardenvale');
      const shown = await offer(page);
      await desk('faults', { target: 'placeOnlineBid', effect: 'delay', milliseconds: 1500 });
      await hold(page);
      await commander(desk)('bid');
      await page.getByText('Room', { exact: true }).waitFor();
      assert.equal(await offer(page), shown, 'the amount stands still while the bid is on its way');
      const missed = page.getByText('You just missed the current bid!');
      await missed.click();
      assert.notEqual(await offer(page), shown);
      await missed.waitFor({ state: 'detached' });
      await hold(page);
      await sees(page, 'You have the bid for');
    },
  },
  {
    name: 'Sale room: after a lost connection the room shows what has happened since',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      await enterRoom(page, house, 'Felix Ardenvale');
      await page.context().setOffline(true);
      await desk('sockets/drop', {});
      await page.getByText('Connecting to realtime updates...').waitFor();
      await commander(desk)('bid', { amount: 7_000_000 });
      // The token has ended as well, and the first try to renew it fails.
      await desk('clients/arden/expire-tokens', {});
      await desk('faults', { target: '/identity/oauth/token', effect: 'fail', times: 1 });
      const renewal = page.waitForResponse(
        (answer) => answer.url().endsWith('/oauth/token') && answer.ok(),
      );
      await page.context().setOffline(false);
      await renewal;
      await page.getByText('7,000,000 USD').first().waitFor({ timeout: 40_000 });
      await page.getByText('Connecting to realtime updates...').waitFor({ state: 'detached' });
      await hold(page);
      await sees(page, 'You have the bid for');
    },
  },
];
