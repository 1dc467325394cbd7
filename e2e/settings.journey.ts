import assert from 'node:assert/strict';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { toldEvents } from './told';
import { until } from './until';

export const journeys: Journey[] = [
  {
    name: 'A chosen language is spoken everywhere, and told to analytics, from the next start on',
    async run({ page, house }) {
      await openInside(page);
      await page.goto(house);
      await page.getByText('Skip').click();
      await page.getByText("Welcome to Quorlen's").waitFor();

      await runInside(page, `void the('navigateToModal')('Language', {})`);
      await page.getByTestId('Français-language').click();
      const restart = page.waitForEvent('load');
      await page.getByRole('button', { name: 'Change' }).click();
      await restart;
      await page.getByTestId('HomeScreenComponent').waitFor();
      assert.equal(await page.evaluate(() => document.documentElement.lang), 'fr');
      await runInside(page, `void the('navigateToModal')('Currency', {})`);
      await page.getByText('Devise', { exact: true }).waitFor();

      await page.goto('about:blank');
      let told: Awaited<ReturnType<typeof toldEvents>> = [];
      await until(async () => {
        told = await toldEvents(house);
        return told.some(({ properties }) => properties?.page === 'Currency');
      }, 'the last step is told');
      const choice = told.findIndex(({ event }) => event === 'Language Selected');
      assert.equal(told[choice]?.properties?.language_new, 'French');
      const languages = (events: typeof told) =>
        new Set(
          events
            .filter(({ event }) => event === 'Navigated')
            .map(({ properties }) => properties?.language),
        );
      assert.deepEqual(languages(told.slice(0, choice)), new Set([undefined]));
      assert.deepEqual(languages(told.slice(choice)), new Set(['French']));
    },
  },
];
