import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { lotRows, openSale } from './calendar';
import { middleOf, openHand, type Point } from './finger';
import { clients, haltFrom } from './halted';
import type { Journey } from './journey';
import { button, press } from './onPage';
import { signIn } from './signIn';

/**
 * Presses twice in every way while the page stands still: quickly, before it has heard of the first
 * press, and slowly, while what that opens is there but not yet drawn.
 */
async function pressTwice(
  page: Page,
  target: Locator,
  opened: string,
  then: (what: string) => Promise<void>,
  at?: Point,
) {
  for (const { by, reducedMotion } of clients) {
    await page.emulateMedia({ reducedMotion });
    for (const [gap, moment] of [
      [100, 'now'],
      [500, { comes: opened }],
    ] as const) {
      const place = at ?? (await middleOf(target));
      await page.waitForTimeout(600);
      await haltFrom(page, moment);
      const presses = [0, gap].map(async (pause) => {
        const hand = await openHand(page, by);
        await page.waitForTimeout(pause);
        hand.press(place);
        await page.waitForTimeout(30);
        await hand.lift();
      });
      await Promise.all(presses);
      await then(`${by}, ${reducedMotion}, ${gap} ms`);
    }
  }
}

export const journeys: Journey[] = [
  {
    name: 'Halted page: two presses on "continue to confirm" place no bid',
    async run({ page, house, desk }) {
      await desk('sales/m10416/hold', {});
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await openSale(page, 'Everything Without Reserve');
      await lotRows(page).nth(4).click();
      await press(page, /^Place Bid/i);
      const goOn = button(page, /^continue to confirm/);
      await pressTwice(page, goOn, '[aria-label$="Confirm bid button"]', async (what) => {
        await button(page, /Confirm bid button$/).click({ trial: true });
        // A bid would lead on from here.
        await page.waitForTimeout(500);
        assert.ok(await button(page, /Confirm bid button$/).isVisible(), what);
        await page.goBack();
      });
    },
  },
  {
    name: 'Halted page: who presses "Delete Account" twice has not said "Yes"',
    async run({ page, house }) {
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await press(page, 'Account');
      await press(page, 'Settings');
      const deletion = button(page, 'Delete Account');
      const question = page.getByRole('alertdialog');
      const refuse = async () => {
        await press(page, 'No');
        await question.waitFor({ state: 'detached' });
      };
      // The question stands in the middle of the window: its "Yes" is to lie on the button.
      const { width, height } = { width: 320, height: 800 };
      await page.setViewportSize({ width, height });
      const [, y] = await middleOf(deletion);
      await deletion.click();
      const [yesX, yesY] = await middleOf(button(page, 'Yes'));
      await refuse();
      await page.setViewportSize({ width, height: Math.round(height + 2 * (y - yesY)) });
      await pressTwice(
        page,
        deletion,
        'dialog',
        async (what) => {
          assert.ok(await question.isVisible(), what);
          await refuse();
        },
        [yesX, y],
      );
    },
  },
];
