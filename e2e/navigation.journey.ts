import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { openSale } from './calendar';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { chooseClient, lookAround, signIn } from './signIn';
import { until } from './until';

const withLink = (house: string, link: string) => `${house}/?link=${encodeURIComponent(link)}`;

const focused = (page: Page) =>
  page.evaluate(() => document.activeElement?.textContent?.trim().slice(0, 20) ?? '');

/** Notes for each movement whether the page that goes stood in its place when it was pictured. */
const noteMovements = `
  window.movements = [];
  const start = document.startViewTransition;
  document.startViewTransition = (change) =>
    start.call(document, () => {
      const parts = [...document.getElementById('root').children];
      movements.push(parts.every((part) => part.getAnimations().length === 0));
      return change();
    });`;

export const journeys: Journey[] = [
  {
    name: 'Every way back closes a modal and gives the focus back',
    async run({ page, house }) {
      await page.goto(house);
      await page.getByText('Skip').click();
      const login = page.getByRole('button', { name: 'Login' });
      const modal = page.getByRole('dialog');
      const ways = {
        Escape: () => page.keyboard.press('Escape'),
        'the browser’s back button': () => page.goBack(),
        'the button in the bar': () => page.getByTestId('closeButton').click(),
      };
      for (const [way, goBack] of Object.entries(ways)) {
        await login.focus();
        await page.keyboard.press('Enter');
        await modal.waitFor();
        assert.ok(await modal.evaluate((element) => element.contains(document.activeElement)));
        await goBack();
        await modal.waitFor({ state: 'detached' });
        await until(
          async () => (await focused(page)) === 'Login',
          `the focus is back after ${way}`,
        );
        assert.equal(page.url(), `${house}/`);
        // The same key at once would belong to the same movement of the hand.
        await page.waitForTimeout(500);
      }
    },
  },
  {
    name: 'Pages move from where they belong, and not again after a swipe that the browser drew',
    async run({ page, house }) {
      await page.addInitScript(noteMovements);
      await page.goto(house);
      await page.getByText('Skip').click();
      const open = async () => {
        await page.getByRole('button', { name: 'Login' }).click();
        await page.getByRole('dialog').waitFor();
      };
      const isClosed = () => page.getByRole('dialog').waitFor({ state: 'detached' });
      await open();
      await page.keyboard.press('Escape');
      await isClosed();
      assert.ok(await page.evaluate('movements.every(Boolean)'), 'none was pictured on its way');

      await page.waitForTimeout(500);
      await open();
      const count = await page.evaluate('movements.length');
      await page.evaluate(() =>
        Object.defineProperty(PopStateEvent.prototype, 'hasUAVisualTransition', { value: true }),
      );
      await page.goBack();
      await isClosed();
      assert.equal(await page.evaluate('movements.length'), count);
    },
  },
  {
    name: 'A link opens a page of the house in the app, without the site’s own frame',
    async run({ page, house }) {
      await page.goto(withLink(house, `${house}/site/en/articles/how-to-hang-a-picture`));
      await page.getByText('Skip').click();
      const site = page.frameLocator('iframe');
      await site.getByRole('heading', { name: 'How to hang a picture' }).waitFor();
      await site.locator('.PageHeader').waitFor({ state: 'hidden' });
      // What a page does by itself is no step that could be taken back.
      const menu = '<a id="menu" href="javascript:void 0">Menu</a>';
      await site.locator('body').evaluate((body, html) => (body.innerHTML += html), menu);
      await site.locator('#menu').dispatchEvent('click');
      await site.locator('a[href$="privacy-policy"]').dispatchEvent('click');
      await site.getByRole('heading', { name: 'Privacy policy' }).waitFor();
      await page.getByRole('button', { name: 'Back' }).click();
      await site.getByRole('heading', { name: 'How to hang a picture' }).waitFor();
      // Pages inside the frame leave no steps behind: one step back closes it.
      await page.goBack();
      await page.getByRole('dialog').waitFor({ state: 'detached' });
      await page.getByText("Welcome to Quorlen's").waitFor();
    },
  },
  {
    name: 'A page whose sale the app cannot find is shown itself, once',
    async run({ page, house }) {
      await page.goto(withLink(house, `${house}/site/en/articles/how-to-hang-a-picture`));
      await page.getByText('Skip').click();
      await page.frameLocator('iframe').getByText('a sale in 2019').click();
      const site = page.frameLocator('iframe[data-address*="2019"]');
      await site.getByRole('heading', { name: 'The orangery in autumn' }).waitFor();
      // Looked up again, it would open itself again and again.
      await page.waitForTimeout(500);
      assert.equal(await page.locator('iframe').count(), 2);
    },
  },
  {
    name: 'The page of a sale knows its client, and gives way to the app’s own page',
    async run({ page, house }) {
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await page.getByRole('dialog').waitFor({ state: 'detached' });
      await openSale(page, 'Modern Evening Auction');
      await page.getByText('Overview').click();
      const site = page.frameLocator('iframe');
      await site.getByText('Felix Ardenvale').waitFor();
      assert.equal(page.frames()[1]?.url().includes('ey'), false, 'no token in an address');
      await site.getByText('Exhibition and sale details').click();
      await page.getByRole('dialog', { name: 'Terms & Information' }).waitFor();
      await page.keyboard.press('Escape');
      await page
        .getByRole('dialog', { name: 'Terms & Information' })
        .waitFor({ state: 'detached' });
      await site.getByText('See the whole sale').click();
      await page.getByRole('dialog').waitFor({ state: 'detached' });
      await page.getByRole('heading', { name: 'Modern Evening Auction' }).waitFor();
    },
  },
  {
    name: 'A link to a sale waits for the tabs, however long the newcomer takes',
    async run({ page, house }) {
      await page.goto(withLink(house, `${house}/site/en/buy/a-page-for-later`));
      await lookAround(page);
      await page.frameLocator('iframe').getByText('A page for later').waitFor();
      await page.keyboard.press('Escape');
      await page.getByTestId('HomeScreenComponent').waitFor();
    },
  },
  {
    name: 'Two quick taps open one screen, and two on its arrow close no other',
    async run({ page, house }) {
      const tapTwice = (target: Locator) =>
        target.evaluate((element: HTMLElement) => {
          element.click();
          element.click();
        });
      await page.goto(house);
      await lookAround(page);
      await openSale(page, 'Modern Evening Auction');
      await tapTwice(page.getByText('Terms & Information'));
      await page.getByRole('dialog').waitFor();
      assert.equal(await page.getByRole('dialog').count(), 1);
      await tapTwice(page.getByTestId('dismissModal'));
      await page.getByRole('dialog').waitFor({ state: 'detached' });
      await page.getByRole('heading', { name: 'Modern Evening Auction' }).waitFor();

      // A step back that comes sooner than the page takes back that page alone.
      await page.waitForTimeout(500);
      await page.getByText('Terms & Information').evaluate((element: HTMLElement) => {
        element.click();
        window.history.back();
      });
      await page.waitForTimeout(1000);
      assert.equal(await page.getByRole('dialog').count(), 0);
      await page.getByRole('heading', { name: 'Modern Evening Auction' }).waitFor();
    },
  },
  {
    name: 'A client with a second login is told so and signed out',
    async run({ page, house, desk }) {
      await openInside(page);
      await page.goto(house);
      await page.getByText('Skip').click();
      await page.getByText("Welcome to Quorlen's").waitFor();
      // A login that goes on to the registration stays open until the client is known.
      await runInside(page, "the('navigateToModal')('Login', { completeRegistration: true })");
      await chooseClient(page, 'Hester Boyle-Marchand');
      await page.getByRole('heading', { name: 'Login assistance needed' }).waitFor();
      await page.getByTestId('dismissModal').click();
      await page.getByText("Welcome to Quorlen's").waitFor();
      assert.equal(await runInside(page, "the('isLoggedIn')()"), false);

      // The house can find it while the app is closed.
      await page.getByText('Login', { exact: true }).click();
      await chooseClient(page, 'Otis Farnsgate');
      await page.getByText('Skip for Now').click();
      await page.getByText('Not Now').click();
      await page.getByTestId('HomeScreenComponent').waitFor();
      await desk('clients/nodocument', { deduped: true });
      await page.reload();
      await page.getByTestId('HomeScreenComponent').waitFor({ state: 'attached' });
      await page.getByRole('heading', { name: 'Login assistance needed' }).waitFor();
    },
  },
  {
    name: 'A link from outside brings no foreign page or script into the app',
    async run({ openWindow, house }) {
      const links = ['quorlens://https://elsewhere.example/', 'javascript:document.title="taken"'];
      for (const link of links) {
        const page = await openWindow();
        await page.goto(withLink(house, link));
        await page.getByText('Skip').click();
        await page.getByText("Welcome to Quorlen's").waitFor();
        await page.waitForTimeout(500);
        assert.equal(page.frames().length, 1, link);
        assert.notEqual(await page.title(), 'taken');
      }
      // Nor do the frames of the app's own pages run one.
      const page = await openWindow();
      await openInside(page);
      await page.goto(house);
      await page.getByText('Skip').click();
      await page.getByText("Welcome to Quorlen's").waitFor();
      const url = 'javascript:parent.document.title="taken"';
      await runInside(page, `the('navigateToModal')('WebView', ${JSON.stringify({ url })})`);
      await page.getByRole('button', { name: 'Retry' }).waitFor();
      assert.notEqual(await page.title(), 'taken');
    },
  },
];
