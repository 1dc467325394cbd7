import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { middleOf, openHand } from './finger';
import { clients, haltFrom, timePress } from './halted';
import type { Journey } from './journey';
import { sees, untilDrawn } from './onPage';
import { quickBid, untilGrown } from './quickBid';
import { bidButton, bidsOf, commander, enterRoom, holdOpenLot, openFirstLot } from './saleRoom';
import { until } from './until';

const amountOn = async (target: Locator) =>
  Number((await target.getAttribute('aria-label'))?.replace(/\D/g, ''));

/** A rival bids while the page stands still; what the client then orders may only be what they see. */
async function raceForPrice(
  page: Page,
  target: Locator,
  outbid: (amount: number) => Promise<unknown>,
  order: (by: 'finger' | 'mouse') => Promise<void>,
) {
  const bids = bidsOf(page);
  for (const { by, reducedMotion } of clients) {
    await page.emulateMedia({ reducedMotion });
    for (const moment of ['now', 'a new price'] as const) {
      await untilDrawn(page);
      const seen = await amountOn(target);
      await haltFrom(page, moment);
      await outbid(seen);
      await page.waitForTimeout(200);
      await order(by);
      await until(async () => (await amountOn(target)) > seen, 'the new price is on offer');
      const unseen = bids().filter((amount) => amount !== seen);
      assert.deepEqual(unseen, [], `${by}, ${reducedMotion}, halted from ${moment}, saw ${seen}`);
    }
  }
}

export const journeys: Journey[] = [
  {
    name: 'Halted page: a short touch of the live button bids nothing, nor does one that slides off',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      await enterRoom(page, house, 'Felix Ardenvale');
      const bids = bidsOf(page);
      const place = await middleOf(bidButton(page));
      for (const { by, reducedMotion } of clients) {
        await page.emulateMedia({ reducedMotion });
        for (const end of ['lifted', 'slid off', 'taken away'] as const) {
          if (end === 'taken away' && by === 'mouse') continue;
          await until(async () => {
            await untilDrawn(page);
            const lasted = await timePress(page);
            await haltFrom(page, 'a press');
            const hand = await openHand(page, by);
            hand.press(place);
            await page.waitForTimeout(100);
            if (end === 'slid off') {
              hand.move([place[0], place[1] - 100]);
              await page.waitForTimeout(1000);
            }
            await hand.lift(end === 'taken away');
            await page.waitForTimeout(500);
            const sent = bids();
            const isShort = (await lasted()) < 300;
            if (isShort) assert.deepEqual(sent, [], `${end}, ${by}, ${reducedMotion}`);
            // After a longer one the bid is right, and a rival has to free the button.
            else await commander(desk)('bid');
            return isShort;
          }, 'the hand is quick');
        }
      }
    },
  },
  {
    name: 'Halted page: the live button bids only an amount that was in sight',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      await enterRoom(page, house, 'Felix Ardenvale');
      const place = await middleOf(bidButton(page));
      const outbid = () => commander(desk)('bid');
      await raceForPrice(page, bidButton(page), outbid, async (by) => {
        const hand = await openHand(page, by);
        hand.press(place);
        await page.waitForTimeout(1000);
        await hand.lift();
      });
    },
  },
  {
    name: 'Halted page: a quick bid sends only an amount that was in sight',
    async run({ page, house, desk }) {
      const saleId = 'n10414';
      const outbid = (amount: number) =>
        desk(`sales/${saleId}/bid`, { lotId: `${saleId}-1`, amount });
      await openFirstLot(page, house, 'Felix Ardenvale', saleId);
      await sees(page, /THE CURRENT BID IS WITH YOU UP TO/);
      await outbid(50_000);
      await untilGrown(page);
      const [x, y] = await middleOf(quickBid(page));
      await raceForPrice(page, quickBid(page), outbid, async (by) => {
        const hand = await openHand(page, by);
        hand.press([x, y]);
        for (let part = 1; part <= 5; part += 1) {
          await page.waitForTimeout(30);
          hand.move([x + part * 60, y]);
        }
        await hand.lift();
      });
    },
  },
];
