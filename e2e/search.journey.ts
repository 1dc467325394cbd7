import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { press, promisedResults, sees } from './onPage';
import { lookAround, signIn } from './signIn';
import { tapPush } from './tapPush';
import { tryAgain } from './tryAgain';
import { turnWheel } from './turnWheel';
import { until } from './until';

const hits = (page: Page) => page.getByTestId('search-hits').getByRole('link');
const hit = (page: Page, text: string) => hits(page).filter({ hasText: text }).first();

async function openSearch(page: Page, house: string) {
  await page.goto(house);
  await lookAround(page);
  await page.getByRole('tab', { name: 'Search' }).click();
}

const searchFor = (page: Page, text: string) => page.getByPlaceholder('Search').fill(text);

export const journeys: Journey[] = [
  {
    name: 'A word finds sales, lots, articles and people; each opens, and leads back to the same place',
    async run({ page, house }) {
      await openSearch(page, house);
      await searchFor(page, 'lamp');
      await hit(page, 'Design: Rooms in Colour').click();
      await page.getByRole('heading', { name: 'Design: Rooms in Colour' }).waitFor();
      await page.goBack();

      const exhibition = hit(page, 'Lamplight');
      await hits(page).first().hover();
      await page.mouse.wheel(0, 600);
      await exhibition.hover();
      const place = await exhibition.boundingBox();
      await exhibition.click();
      const heading = page.frameLocator('iframe').getByRole('heading', { name: 'Lamplight' });
      await heading.waitFor();
      await page.goBack();
      await heading.waitFor({ state: 'detached' });
      assert.deepEqual(await exhibition.boundingBox(), place);

      await page.getByRole('button', { name: 'Cancel search' }).click();
      await page.getByText('Browse by Topic').last().waitFor();
      await page.getByPlaceholder('Search').click();
      await page.getByRole('button', { name: /previous search: lamp/ }).click();
      await hit(page, 'Ida Lindholm-Aske').waitFor();
    },
  },
  {
    name: 'Hits are narrowed by kind and maker, and laid out as the client likes it',
    window: 'tablet',
    async run({ page, house }) {
      await openSearch(page, house);
      await searchFor(page, 'lamp');
      await page.getByRole('button', { name: 'Filters' }).click();
      let count: string | undefined;
      await until(async () => (count = await promisedResults(page)), 'the hits are counted');
      for (const name of ['Lot', 'Ilse Hammerstrand']) {
        const before = count;
        await page.getByRole('checkbox', { name, exact: true }).click();
        await until(async () => {
          count = await promisedResults(page);
          return count && count !== before;
        }, `"${name}" narrows the hits`);
      }
      await press(page, `Show ${count} results`);
      await sees(page, `${count} Results found`);
      for (const text of await hits(page).allInnerTexts()) assert.match(text, /Ilse Hammerstrand/);

      await page.getByRole('button', { name: 'List View' }).click();

      // Without filters and words nothing is searched for: what was looked for before is offered.
      await press(page, 'Filters');
      await press(page, 'Clear all');
      await press(page, /^Show [\d,]+ results$/);
      await page.getByPlaceholder('Search').fill('');
      await page.getByRole('button', { name: 'Clear all search history' }).waitFor();
      await page.reload();
      await page.getByRole('tab', { name: 'Search' }).click();
      await searchFor(page, 'table');
      await hits(page).first().hover();
      assert.ok(await page.getByRole('button', { name: 'List View' }).isDisabled());
      const readsOn = () =>
        page.getByTestId('search-hits').evaluate((list) => list.scrollHeight > 200 * 84);
      await turnWheel(page, 20_000, readsOn, 'however far the list is flung, it reads on');
    },
  },
  {
    name: 'Things of the shop open in the browser, after a notice that comes once',
    async run({ page, house }) {
      await openSearch(page, house);
      await searchFor(page, 'floor lamp in patinated');
      const item = hit(page, 'Floor Lamp in Patinated Bronze');
      await item.click();
      await page.getByRole('button', { name: 'Cancel', exact: true }).last().click();
      const opened = page.context().waitForEvent('page');
      await page.waitForTimeout(500);
      await item.click();
      assert.match((await opened).url(), /buy\/_floor-lamp/);
    },
  },
  {
    name: 'A push that is opened over a lot from a search shows its own lot there; the search goes with its client',
    async run({ page, house, desk }) {
      await openInside(page);
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await page.getByRole('tab', { name: 'Search' }).click();
      await searchFor(page, 'violin');
      await hits(page).filter({ hasText: 'GBP' }).first().click();
      await page.getByText('Lot Detail').waitFor();
      await tapPush(desk, { kind: 'lot', id: 'p10413-7', title: 'A lamp' });
      await page.getByText('An oak and cane table lamp').first().waitFor();
      await page.goBack();
      await hits(page).first().click({ trial: true });
      await runInside(page, "the('logout', 'getUserProfile')()");
      await page.getByText('Browse by Topic').last().waitFor();
      assert.equal(await page.getByPlaceholder('Search').inputValue(), '');
    },
  },
  {
    name: 'A topic opens as a search of its own; one that fails is tried again, and back leads back',
    async run({ page, house, desk }) {
      await openSearch(page, house);
      await page.getByRole('button', { name: 'View All' }).first().click();
      await desk('faults', { target: '/search', effect: 'fail', times: 1 });
      await page.getByRole('link', { name: 'Photographs' }).click();
      const found = hit(page, 'Agnes Pellworth');
      await tryAgain(page.getByRole('button', { name: 'Retry' }), () => found.count());
      // Without its filters it is a search for everything.
      await press(page, 'Filters');
      await press(page, 'Clear all');
      await press(page, /^Show [\d,]{4,} results$/);
      await sees(page, /^[\d,]{4,} Results found$/);
      await page.getByRole('button', { name: 'Cancel search' }).click();
      await page.getByRole('heading', { name: 'Works on Paper' }).click({ trial: true });
    },
  },
];
