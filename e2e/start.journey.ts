import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { signIn } from './signIn';
import { until } from './until';

/** What lies in the store for secrets: never the token itself, nor a key that could be taken away. */
const readSecrets = (page: Page) =>
  page.evaluate(async () => {
    const done = <Value>(request: IDBRequest<Value>) =>
      new Promise<Value>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const database = await done(indexedDB.open('quorlen-secure'));
    const entries: { key: CryptoKey; data: ArrayBuffer }[] = await done(
      database.transaction('entries').objectStore('entries').getAll(),
    );
    return entries.map(({ key, data }) => ({
      canBeExported: key.extractable,
      text: new TextDecoder('latin1').decode(data),
    }));
  });

export const journeys: Journey[] = [
  {
    name: 'A newcomer is shown around once, then welcomed',
    async run({ page, house }) {
      const asked: string[] = [];
      page.on('request', (request) => asked.push(request.url()));
      // Until all has loaded, the splash may have come and gone.
      await page.goto(house, { waitUntil: 'commit' });
      await page.locator('#splash').waitFor();
      await page.getByText('Your destination for art & luxury').waitFor();
      assert.ok(await page.locator('#splash').isHidden());
      await page.getByText('Next').click();
      await page.getByRole('heading', { name: 'Be inspired' }).click();
      await page.getByText('Next').click();
      await page.getByText('Done').waitFor();
      const entry = () => page.evaluate(() => window.navigation.currentEntry?.key);
      const last = await entry();
      await page.goBack();
      await page.getByText('Next').waitFor();
      // A new one would be made without a press: browsers pass over those, and out of the app.
      await until(async () => (await entry()) === last, 'a step among slides keeps its entry');
      await page.getByText('Next').click();
      await page.getByText('Done').click();
      await page.getByText("Welcome to Quorlen's").waitFor();
      const first = asked.find((url) => /\/(boomerang_1|apollo|screenRegistry)/.test(url));
      assert.match(first ?? '', /boomerang_1/, 'the first photo comes before what can wait');
      await page.reload();
      await page.getByTestId('HomeScreenComponent').waitFor();
      assert.equal(await page.getByTestId('BoomerangScreenComponent').count(), 0);
    },
  },
  {
    name: 'A client signs in and stays signed in after a reload',
    async run({ page, house }) {
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await until(async () => (await readSecrets(page)).length > 0, 'the login is stored');
      const [secret, ...others] = await readSecrets(page);
      assert.equal(others.length, 0);
      assert.equal(secret?.canBeExported, false);
      const renewal = page.waitForResponse((response) => response.url().endsWith('/oauth/token'));
      await page.reload();
      const answer = await renewal;
      assert.equal(answer.status(), 200);
      const { refresh_token: token } = (await answer.json()) as { refresh_token: string };
      assert.ok(token && !secret?.text.includes(token));
      assert.equal(page.url(), `${house}/`, 'nothing of the login may stand in the address');
    },
  },
  {
    name: 'The app starts on a device that keeps and finds nothing',
    async run({ page, house }) {
      await page.addInitScript(() => {
        const refuse = () => {
          throw new Error('Storage is broken');
        };
        Storage.prototype.getItem = refuse;
        Storage.prototype.setItem = refuse;
        IDBFactory.prototype.open = refuse;
      });
      await page.goto(house);
      await page.getByText('Skip').click();
      await page.getByText("Welcome to Quorlen's").waitFor();
    },
  },
  {
    name: 'When the app itself cannot be fetched, its page offers another try',
    async run({ page, house }) {
      const app = /index-.*\.js/;
      await page.route(app, (route) => route.abort());
      await page.goto(house);
      const retry = page.getByRole('button', { name: 'Retry' });
      await retry.waitFor();
      await page.unroute(app);
      await retry.click();
      await page.getByText('Skip').waitFor();
      assert.ok(await retry.isHidden());
    },
  },
  {
    name: 'Who skips the intro before the screens are there waits, and may try again',
    async run({ page, house }) {
      const screens = /screenRegistry-.*\.js/;
      const [splash, retry] = [page.locator('#splash'), page.getByText('Retry')];
      let breakLine = () => {};
      const broken = new Promise<void>((resolve) => (breakLine = resolve));
      await page.route(screens, (route) => broken.then(() => route.abort()));
      await page.goto(house, { waitUntil: 'commit' });
      await page.getByText('Skip').click();
      await splash.waitFor();
      breakLine();
      await retry.click();
      await retry.waitFor();
      await page.unroute(screens);
      await retry.click();
      await page.getByText("Welcome to Quorlen's").waitFor();
      assert.ok(await splash.isHidden());

      // Known by now, they meet no intro.
      await page.route(screens, (route) => route.abort());
      await page.reload();
      await retry.waitFor();
      await page.unroute(screens);
      await retry.click();
      await page.getByTestId('HomeScreenComponent').waitFor();
    },
  },
  {
    name: 'On a sharp screen every icon is sharp',
    scale: 3,
    async run({ page, house }) {
      await openInside(page);
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await page.getByTestId('HomeScreenComponent').waitFor();
      const coarse = await runInside(
        page,
        `(async () => {
          const tables = [the('images', 'ImageTable'), the('ImageTable'), the('tabBarIcons')];
          const icons = tables.flatMap(Object.entries).filter(([, icon]) => icon.uri);
          const isCoarse = async ({ uri, width }) => {
            const file = Object.assign(new Image(), { src: uri });
            await file.decode();
            return file.naturalWidth < 3 * width;
          };
          const found = await Promise.all(icons.map(([, icon]) => isCoarse(icon)));
          return [...new Set(icons.filter((_, place) => found[place]).map(([name]) => name))];
        })()`,
      );
      // These fill a place of any size, and are drawn once.
      const grounds = ['testAuctionGradient', 'arVideoGif', 'enterAuctionRoomBackground'];
      assert.deepEqual(coarse, grounds);
    },
  },
  {
    name: 'Without a connection no icon is missing that has not been seen before',
    async run({ page, house }) {
      // It is the last that the app fetches ahead.
      const lastIcon = page.waitForResponse(/x_check_marker/);
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await page.getByTestId('HomeScreenComponent').waitFor();
      await lastIcon;
      await page.context().setOffline(true);
      await page.getByRole('button', { name: 'Account' }).click();
      const arrow = page.locator('img[src*="next_arrow"]').first();
      await until(
        () => arrow.evaluate((image: HTMLImageElement) => image.naturalWidth > 0),
        'the arrows of the menu can be seen',
      );
    },
  },
];
