import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { closeSuccess, declare } from './bidder';
import { lotRows, openSale } from './calendar';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { sees } from './onPage';
import { commander, holdOpenLot, openFirstLot } from './saleRoom';
import { chooseClient, lookAround, signInForm } from './signIn';
import { tapPush } from './tapPush';
import { until } from './until';

const saleId = 'm10416';

/** What others cover stays in the page, but can't be seen. */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true });

/** Goes on from a lot's page to the login that a bid needs. */
async function goToLogin(page: Page) {
  await button(page, /^Place Bid/i).click();
  await goOnToLogin(page);
}

async function goOnToLogin(page: Page) {
  await button(page, /^continue to confirm/).click();
  await button(page, 'Log in').click();
  await signInForm(page).getByRole('button', { name: 'Sign In' }).waitFor();
}

/** Devices get pushes before anybody has signed in, too. */
const deviceOf = (page: Page) =>
  page.evaluate(() => localStorage.getItem('@QuorlensStore:DevelopmentPushToken'));

export const journeys: Journey[] = [
  {
    name: 'Pages on top: pushes and links in the middle of a sign-in, a bid and a room leave these alone',
    isLong: true,
    async run({ page, house, desk }) {
      await desk(`sales/${saleId}/hold`, {});
      await holdOpenLot(desk);
      await openInside(page);
      await page.goto(house);
      await lookAround(page);
      await openSale(page, 'Everything Without Reserve');
      await lotRows(page).nth(4).click();

      // A visitor who is about to sign in follows a push to another lot, and signs in there.
      await goToLogin(page);
      await desk('pushes', {
        kind: 'lot',
        id: `${saleId}-7`,
        token: await deviceOf(page),
        isTapped: true,
      });
      // Who can't see it is told, too, that another page has come.
      await page.locator('[aria-label="Lot Detail"]:focus').waitFor();
      await goToLogin(page);
      await page.getByTestId('closeButton').last().click();
      await goOnToLogin(page);
      await chooseClient(page, 'Isaura Belmontes');
      await declare(page);
      await button(page, 'Confirm bid button').click();
      await closeSuccess(page);
      await button(page, /^Increase your bid/i).waitFor();
      const { lots } = (await desk(`sales/${saleId}`)) as {
        lots: { nr: number; bids: { clientId?: string }[] }[];
      };
      const own = lots.filter(({ bids }) => bids.some(({ clientId }) => clientId === 'blue'));
      assert.deepEqual(
        own.map(({ nr }) => nr),
        [7],
      );

      // Back at the first lot, the way to its bid is still open.
      await page.goBack();
      await button(page, /^continue to confirm/).click();

      // The answer comes when a push has led on to a room.
      let answer = () => {};
      const isAnswered = new Promise<void>((resolve) => (answer = resolve));
      await page.route('**/customer/graphql', async (route) => {
        if (route.request().postData()?.includes('placeOnlineBid')) await isAnswered;
        await route.fallback();
      });
      await button(page, 'Confirm bid button').click();
      await tapPush(desk, { kind: 'saleRoom', id: 'n10401', clientId: 'blue' });
      await button(page, /SELECT ACCOUNT/).waitFor();
      answer();
      await sees(page, /^Lot 5 .*: Bid placed/);

      // Another push leads to a second room of the sale, which ends while a link covers both.
      await tapPush(desk, { kind: 'saleRoom', id: 'n10401-9', clientId: 'blue' });
      await sees(page, 'lot 9');
      await runInside(
        page,
        `the('DeepLinkHandler')({ url: '${house}/site/en/articles/how-to-hang-a-picture' })`,
      );
      const article = page
        .frameLocator('iframe[data-address*="how-to-hang"]')
        .getByRole('heading', { name: 'How to hang a picture' });
      await article.waitFor();
      await commander(desk)('closeAuction');
      await until(
        () => runInside(page, "the('getAuction', 'getNextLot')('n10401')?.state === 'Closed'"),
        'the room has seen it',
      );
      await page.goBack();
      await sees(page, 'Auction Closed');
      await button(page, /^CLOSE$/).click();
      // The pages of the bid have gone beneath the room.
      await button(page, /^Increase your bid/i).waitFor();
      await page.goBack();
      await lotRows(page).nth(4).waitFor();
    },
  },
  {
    name: 'Pages on top: a heart that fails while a bid is confirmed says so on the lot’s page, not over the bid',
    async run({ page, house, desk }) {
      await desk(`sales/${saleId}/hold`, {});
      await openFirstLot(page, house, 'Felix Ardenvale', saleId);
      let fail = () => {};
      const hasToFail = new Promise<void>((resolve) => (fail = resolve));
      await page.route('**/client/graphql', async (route) => {
        if (!route.request().postData()?.includes('"operationName":"Save"'))
          return route.fallback();
        await hasToFail;
        await route.abort();
      });
      await button(page, /^Save: /).click();
      await button(page, /^Place Bid/i).click();
      await button(page, /^continue to confirm/).click();
      await button(page, /Confirm bid button$/).waitFor();
      // The house is asked whether it has saved the lot all the same.
      const isKnown = page.waitForResponse((response) =>
        Boolean(response.request().postData()?.includes('SavedItems')),
      );
      fail();
      await isKnown;
      await button(page, /Confirm bid button$/).click();
      await page.getByRole('heading', { name: 'Bid placed' }).waitFor();
      assert.equal(await page.getByText(/^Sorry something went wrong/).count(), 0);
      await closeSuccess(page);
      await sees(page, /^Sorry something went wrong/);
    },
  },
];
