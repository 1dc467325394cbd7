import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { openCalendar } from './calendar';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { pressEnter } from './onPage';
import { signIn } from './signIn';
import { tapPush } from './tapPush';
import { toldEvents } from './told';
import { tryAgain } from './tryAgain';
import { until } from './until';

const openHome = (page: Page) => page.getByRole('tab', { name: 'Home', exact: true }).click();

const bidOn = (page: Page, title: string) =>
  page.getByTestId('MyBidsItem').filter({ hasText: title });

/** What the house was told of each appearance of home. */
const appearances = async (house: string) =>
  (await toldEvents(house))
    .filter(({ name }) => name === 'Home')
    .map(({ properties }) => properties?.['Has bids']);

export const journeys: Journey[] = [
  {
    name: 'Home: whoever is outbid sees so, at home and on their return, and nothing once signed out',
    async run({ page, house, desk }) {
      await openInside(page);
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      const runner = bidOn(page, 'A Heriz runner');
      await runner.getByText('The bid is with you').waitFor();
      await until(async () => (await appearances(house)).length > 0, 'home has loaded');
      await desk('sales/n10414/bid', { lotId: 'n10414-1', amount: 90_000 });
      await bidOn(page, 'Six Birds II').getByText('You have been outbid').waitFor();
      await openCalendar(page);
      await desk('sales/l10415/bid', { lotId: 'l10415-3', amount: 90_000 });
      await desk('faults', { target: 'GetMyBids', effect: 'delay', milliseconds: 6000 });
      await openHome(page);
      // The bids stay while the house is asked again, if not what they tell of a lead for long.
      await runner.waitFor();
      await runner.getByText('You have been outbid').waitFor();

      await runInside(page, "the('logout', 'getUserProfile')()");
      await runner.waitFor({ state: 'detached' });
      await page.getByText("You haven't saved or registered for any auctions yet.").waitFor();
      await page.goto('about:blank');
      await until(async () => (await appearances(house)).length > 1, 'the return is told');
      assert.deepEqual(await appearances(house), ['yes', 'yes']);
    },
  },
  {
    name: 'Home: bids that could not be had anew say so, and sales come at another try',
    window: 'tablet',
    async run({ page, house, desk }) {
      await page.goto(house);
      const target = 'GetRegisteredAndSavedAuctions';
      await desk('faults', { target, effect: 'fail', times: 9 });
      await signIn(page, 'Felix Ardenvale');
      await bidOn(page, 'A Heriz runner').waitFor();
      // Bids that could not be had anew stay, but do not pass for the latest.
      await desk('faults', { target: 'GetMyBids', effect: 'fail', times: 9 });
      await pressEnter(page.getByRole('button', { name: 'Refresh' }));
      await page.getByRole('alert').getByText('Network connection error').waitFor();
      await bidOn(page, 'A Heriz runner').waitFor();

      const retry = page.getByRole('button', { name: 'Retry' });
      await retry.waitFor();
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      const sales = page.getByTestId('AuctionsSnippet').filter({ hasText: 'My Auctions' });
      await tryAgain(retry, () => sales.getByText('Modern Evening Auction').count());
    },
  },
  {
    name: 'Home: both pages can be tapped and dragged to, and a pressed push opens its lot from here',
    async run({ page, house, desk }) {
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      const [forYou, browse] = ['For You', 'Browse'].map((name) => page.getByRole('tab', { name }));
      const isShown = (tab: typeof forYou) =>
        until(async () => (await tab?.getAttribute('aria-selected')) === 'true', 'the page turns');
      await browse!.click();
      await isShown(browse);
      await page.mouse.move(60, 600);
      await page.mouse.down();
      await page.mouse.move(340, 600, { steps: 8 });
      await page.mouse.up();
      await isShown(forYou);

      // One lot page at a time: the next one is opened by the tab itself.
      await bidOn(page, 'Six Birds II').click();
      await page.getByRole('heading', { name: 'Six Birds II' }).waitFor();
      await tapPush(desk, { kind: 'lot', id: 'l10415-3', clientId: 'arden' });
      await page.getByRole('heading', { name: 'A Heriz runner' }).waitFor();
      await page.goBack();
      await bidOn(page, 'Six Birds II').waitFor();
    },
  },
];
