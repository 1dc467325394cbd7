import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { lotRows } from './calendar';
import type { Journey } from './journey';
import { pullQuickBid, quickBid } from './quickBid';
import { button, sees } from './onPage';
import {
  bidButton,
  bidsOf,
  commander,
  enterRoom,
  holdOpenLot,
  linkToLot,
  openFirstLot,
} from './saleRoom';
import { until } from './until';

const saleId = 'n10414';
const lotId = `${saleId}-1`;

const offer = async (page: Page) =>
  Number((await quickBid(page).getAttribute('aria-label'))?.replace(/\D/g, ''));

export const journeys: Journey[] = [
  {
    name: 'Lot page: whoever is outbid slides to the next bid and is told at once',
    async run({ page, house, desk }) {
      const bids = bidsOf(page);
      const outbid = (amount: number) => desk(`sales/${saleId}/bid`, { lotId, amount });

      await openFirstLot(page, house, 'Felix Ardenvale', saleId);
      await page.getByText(/THE CURRENT BID IS WITH YOU UP TO/).waitFor();
      const increase = page.getByRole('button', { name: 'INCREASE YOUR BID' });
      await increase.focus();
      await outbid(50_000);
      await page.getByText('YOU HAVE BEEN OUTBID').filter({ visible: true }).first().waitFor();
      await quickBid(page).waitFor();
      assert.ok(await increase.evaluate((element) => element === document.activeElement));
      const heights = await quickBid(page).evaluate((element) => {
        const words = element.firstElementChild as HTMLElement;
        const { width } = element.style;
        return ['40px', width].map((now) => {
          element.style.width = now;
          return words.offsetHeight;
        });
      });
      assert.equal(heights[1], heights[0], 'its words stay on their lines while it grows');

      await pullQuickBid(page, 0.9);
      await page.mouse.up();
      await page.waitForTimeout(1000);
      assert.deepEqual(bids(), [], 'let go short of the end, nothing is sent');

      // A rival is faster, while the button is held.
      const shown = await offer(page);
      await pullQuickBid(page, 1.1);
      // A key has no say in what the mouse holds.
      await page.keyboard.press('Shift');
      await outbid(60_000);
      await page.getByText('60,000 USD').waitFor();
      assert.equal(await offer(page), shown);
      await page.mouse.up();
      await page.getByRole('alert').last().getByText('the bid is lower than').waitFor();

      await page.waitForFunction(
        (before) =>
          !document.querySelector('[data-testid="quick-bid"]')?.ariaLabel?.includes(before),
        shown.toLocaleString('en'),
      );
      const next = await offer(page);
      await pullQuickBid(page, 1.1);
      await page.mouse.up();
      await page.getByText('You placed a maximum bid of:').waitFor();
      assert.deepEqual(bids(), [shown, next]);
      await page.getByRole('button', { name: 'Close' }).click();
      await page
        .getByText(/THE CURRENT BID IS WITH YOU AT/)
        .first()
        .waitFor();
    },
  },
  {
    name: 'Lot page: who is at the next lot when a quick bid fails reads which one it was for',
    async run({ page, house, desk }) {
      await openFirstLot(page, house, 'Felix Ardenvale', saleId);
      await page.getByText(/THE CURRENT BID IS WITH YOU UP TO/).waitFor();
      await desk(`sales/${saleId}/bid`, { lotId, amount: 50_000 });
      await quickBid(page).waitFor();
      await desk('faults', { target: 'placeOnlineBid', effect: 'delay', milliseconds: 5000 });
      await pullQuickBid(page, 1.1);
      await page.mouse.up();
      await button(page, 'Next lot').click();
      await desk(`sales/${saleId}/bid`, { lotId, amount: 60_000 });
      await sees(page, /^Lot 1 \(.*\): The bid placed has not been accepted/);
    },
  },
  {
    name: 'Lot page: while the house is away nobody reads that they lead, on the page or in its list',
    async run({ page, house, desk }) {
      const leads = page.getByText(/THE CURRENT BID IS WITH YOU/).filter({ visible: true });
      await openFirstLot(page, house, 'Felix Ardenvale', saleId);
      await leads.first().waitFor();
      for (const target of ['subscribe', 'getLotBid', 'AuctionQuery']) {
        await desk('faults', { target, effect: 'drop', times: 9999 });
      }
      await desk('sockets/drop', {});
      await until(async () => (await leads.count()) === 0, 'the lead is no longer claimed');
      await page.getByText('Prints & Multiples /').click();
      await lotRows(page).first().waitFor();
      assert.equal(await leads.count(), 0);
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await leads.first().waitFor();
    },
  },
  {
    name: 'Lot page: the choice of a maximum waits for what the house can’t tell yet',
    async run({ page, house, desk }) {
      const fail = (field: string) =>
        desk('faults', { target: 'AuctionQuery', effect: 'error', field, times: 99 });
      await fail('Auction.biddingInfo');
      await openFirstLot(page, house, 'Felix Ardenvale', saleId);
      await page.getByText(/THE CURRENT BID IS WITH YOU UP TO/).waitFor();
      await page.getByRole('button', { name: 'INCREASE YOUR BID' }).click();
      await sees(page, 'Loading...');
      const goOn = { name: /^continue to confirm/ };
      await page.getByRole('button', { ...goOn, disabled: true }).waitFor();
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await page.getByRole('button', { ...goOn, disabled: false }).waitFor();
    },
  },
  {
    name: 'Lot page: a bid that the house has taken is not called failed when its answer is lost',
    window: 'tablet',
    async run({ page, house, desk }) {
      await openFirstLot(page, house, 'Felix Ardenvale', saleId);
      await page.getByText(/THE CURRENT BID IS WITH YOU UP TO/).waitFor();
      await desk(`sales/${saleId}/bid`, { lotId, amount: 50_000 });
      await quickBid(page).focus();
      await desk('faults', { target: 'placeOnlineBid', effect: 'lose', times: 2 });
      // The first steps count for nothing while the button still grows.
      await until(async () => {
        await page.keyboard.down('ArrowRight');
        return (await quickBid(page).getAttribute('aria-valuenow')) === '1';
      }, 'the button is at its end');
      await page.keyboard.up('ArrowRight');
      await page.getByText('You placed a maximum bid of:').waitFor();
    },
  },
  {
    name: 'Bid limit: whoever has reached theirs bids no more, neither in the room nor ahead of a sale',
    async run({ page, house, desk }) {
      const client = { clientId: 'arden' };
      const notice = 'Bid limit has been reached.';
      await holdOpenLot(desk);
      await enterRoom(page, house, 'Felix Ardenvale');
      await commander(desk)('setBidCap', { ...client, amount: 1 });
      await sees(page, notice);
      assert(await bidButton(page).isDisabled());

      const jewels = 'sales/g10403/setBidCap';
      await page.goto(`${house}/?link=${encodeURIComponent(await linkToLot(house, 'g10403'))}`);
      const placeBid = button(page, /^Place Bid/i);
      await placeBid.waitFor();
      await desk(jewels, { ...client, amount: 1 });
      await sees(page, notice);
      assert(await placeBid.isDisabled());
      await desk(jewels, client);
      await placeBid.click();

      // The choice of a maximum learns of a limit when the client comes back to it.
      const goOn = { name: /^continue to confirm/ };
      await page.getByRole('button', goOn).waitFor();
      await desk(jewels, { ...client, amount: 1 });
      await page.getByText('How Bidding Works').click();
      await sees(page, /^1\. Find the lot/);
      await page.goBack();
      await page.getByRole('button', { ...goOn, disabled: true }).waitFor();
    },
  },
];
