/*
 * Walks a visitor through the sales calendar: choosing sales by place, scrolling to the end,
 * coming back from a sale and waiting out a failure. The journeys share visitCalendar, which loads
 * the house and opens the calendar tab. Sales arrive and are drawn bit by bit, so steps that
 * depend on them are repeated through until or turnWheel, and a plain count or list of texts is
 * read only after a wait.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { cards, openCalendar } from './calendar';
import type { Journey } from './journey';
import { promisedResults } from './onPage';
import { lookAround } from './signIn';
import { turnWheel } from './turnWheel';
import { until } from './until';

async function visitCalendar(page: Page, house: string) {
  await page.goto(house);
  await lookAround(page);
  await openCalendar(page);
}

export const journeys: Journey[] = [
  {
    name: 'A visitor finds a sale in the calendar by its place',
    async run({ page, house }) {
      await visitCalendar(page, house);
      await cards(page).first().getByText('• Live').waitFor();

      await page.getByRole('button', { name: 'Filters' }).click();
      await page.getByRole('button', { name: /^Show 2\d results$/ }).waitFor();
      await page.getByRole('checkbox', { name: 'London' }).click();
      // One digit where the button had two before, say 7 after 23, so this cannot match the count
      // from before London was chosen.
      const apply = page.getByRole('button', { name: /^Show \d results$/ });
      await apply.waitFor();
      let count: string | undefined;
      await until(async () => (count = await promisedResults(page)), 'the sales are counted');
      await apply.click();
      await page.getByText(`${count} auctions`).waitFor();

      await page.getByRole('tab', { name: 'Auction Results' }).click();
      // Reading the texts does not wait, and the loop below would pass over no cards at all, so a
      // closed sale has to be there first.
      await cards(page).getByText('Closed', { exact: true }).first().waitFor();
      for (const text of await cards(page).allInnerTexts()) assert.match(text, /• London/);

      await page.getByRole('button', { name: 'London', exact: true }).click();
      await cards(page)
        .getByText(/• Hong Kong/)
        .first()
        .waitFor();
    },
  },
  {
    name: 'The calendar is where it was when a visitor comes back from a sale',
    async run({ page, house }) {
      await visitCalendar(page, house);
      const last = cards(page).filter({ hasText: 'A Season in Dubai' });
      await turnWheel(page, 600, () => last.count(), 'the last sale is drawn');
      await last.click();
      await page.getByRole('button', { name: 'Exhibition Times' }).waitFor();
      await page.goBack();
      // A trial runs the checks of a click without clicking. The card must be drawn again although
      // nobody has turned the wheel since the return.
      await last.click({ trial: true });
    },
  },
  {
    name: 'The calendar goes on to its end for who was there before the sales were',
    window: 'tablet',
    async run({ page, house }) {
      await visitCalendar(page, house);
      const list = page.getByTestId('auctions').first();
      const goToEnd = () => list.evaluate((element) => (element.scrollTop = element.scrollHeight));
      const last = cards(page).filter({ hasText: 'A Season in Dubai' });
      // The end moves down as sales come in, so each attempt jumps to it anew; a count of 0 means
      // another attempt.
      await until(async () => {
        await goToEnd();
        return last.count();
      }, 'the last sale is there');
    },
  },
  {
    name: 'The calendar says when it cannot be had, and is there once the house is back',
    window: 'tablet',
    async run({ page, house, desk }) {
      // Set before the visit, so that the very first load already fails.
      for (const target of ['AlgoliaSearchKeyQuery', '/search']) {
        await desk('faults', { target, effect: 'fail', times: 99 });
      }
      await visitCalendar(page, house);
      await page.getByRole('button', { name: 'Retry' }).waitFor();
      assert.equal(await cards(page).count(), 0);
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      // Nobody presses Retry: the cards have to come by themselves once the faults are lifted.
      await cards(page).first().waitFor();
    },
  },
];
