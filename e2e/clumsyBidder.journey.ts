/*
 * Disturbs clients in the middle of bidding, with lost connections, ended sessions, steps back and
 * withdrawn lots, and checks that they can go on. The entries in cases share one start: prepareBid
 * brings the client to the confirm step, and the mapping at the end turns each entry into a
 * journey that runs it first. The other journeys need a different start and are written out in
 * full. The desk changes the state of the house behind the client's back, while setOffline cuts
 * the browser itself off.
 */
import type { Page } from 'playwright-core';
import { closeSuccess } from './bidder';
import { openInside, runInside } from './insideApp';
import type { Journey, Stage } from './journey';
import { pressEnter, sees } from './onPage';
import { commander, enterRoom, holdOpenLot, openFirstLot } from './saleRoom';
import { fillIn, signInForm } from './signIn';
import { tapPush } from './tapPush';

const saleId = 'm10416';

/**
 * Leaves out buttons inside an inert part of the page. A covered screen may hold a button of the
 * same name, and a click on a locator with two matches throws.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).and(page.locator(':not([inert] *)'));

const goOn = (page: Page) => button(page, /^continue to confirm/);
const confirm = (page: Page) => button(page, /Confirm bid button$/);

/** Leads to the last step before a bid. */
async function prepareBid({ page, house, desk }: Stage) {
  // The hold comes before the lot is opened, so that the sale is already held when the client
  // starts.
  await desk(`sales/${saleId}/hold`, {});
  await openFirstLot(page, house, 'Felix Ardenvale', saleId);
  await button(page, /^Place Bid/i).click();
  await goOn(page).click();
  await confirm(page).waitFor();
}

/** What breaks in on a bid that is being prepared, and how it goes on. */
const cases: [what: string, run: Journey['run']][] = [
  [
    'without a connection the bid fails at once, and goes out at the next press',
    async ({ page }) => {
      // Offline holds for the whole browser context, so it has to be lifted before the second
      // press, which is expected to succeed without preparing the bid again.
      await page.context().setOffline(true);
      await confirm(page).click();
      await sees(page, /cannot be placed due to a network/);
      await page.context().setOffline(false);
      await confirm(page).click();
      await page.getByRole('heading', { name: 'Bid placed' }).waitFor();
      // Back from the success screen leads past the button that has just placed the bid.
      await page.goBack();
      await button(page, /^Increase your bid/i).waitFor();
    },
  ],
  [
    'whose session has ended is asked to sign in, and finds the amount again',
    async ({ page, desk }) => {
      // Ends the session on the side of the house only; the page is not told here and still shows
      // the confirm step.
      await desk('clients/arden/sign-out', {});
      // The app may hear of it before the press, and take the button away.
      await confirm(page)
        .click({ timeout: 5000 })
        .catch(() => undefined);
      // Whether the press above went through or found no button, the client must be able to
      // continue from the step before.
      await goOn(page).click();
      await sees(page, /please log in or sign up/);
      await button(page, 'Log in').click();
      // What has been typed outlasts a broken connection.
      await fillIn(page, 'Felix Ardenvale');
      await page.context().setOffline(true);
      await sees(page, /check your connection/);
      await page.context().setOffline(false);
      await signInForm(page).getByRole('button', { name: 'Sign In' }).click();
      // No amount is entered again after the sign-in: the bid goes out from the confirm step as it
      // was prepared.
      await confirm(page).click();
      await page.getByRole('heading', { name: 'Bid placed' }).waitFor();
    },
  ],
  [
    'who leaves while a bid is on its way and begins another finds the first one counted',
    async ({ page }) => {
      let begin = () => {};
      // The executor runs at once, so begin is already the resolver when the route is set up. Once
      // called, the promise stays resolved and later bids pass without delay.
      const hasBegun = new Promise<void>((resolve) => (begin = resolve));
      await page.route('**/customer/graphql', async (route) => {
        // Only a request that places a bid is held. Others, including those without a body, go
        // straight on to fallback.
        if (route.request().postData()?.includes('placeOnlineBid')) await hasBegun;
        await route.fallback();
      });
      await confirm(page).click();
      // Two steps, since the confirm step was reached through the step with the amounts; the lot
      // with its Place Bid button lies before both.
      await page.goBack();
      await page.goBack();
      await button(page, /^Place Bid/i).click();
      // Released only now, so that the answer to the first bid arrives while the second is being
      // prepared.
      begin();
      await sees(page, /^Lot 1 \(.*\): Bid placed/);
      await sees(page, 'Your High Bid:');
      // The news of the first bid must not throw the client out of the second: the button to
      // continue is still there.
      await goOn(page).waitFor();
    },
  ],
  [
    'who has bid the same by way of a notification, and was outbid, finds the amounts of now',
    async ({ page, desk }) => {
      const lotId = `${saleId}-1`;
      // The notification opens the same lot on top of the bid that prepareBid has left at its
      // confirm step, and a second bid is made from there.
      await tapPush(desk, { kind: 'lot', id: lotId, clientId: 'arden' });
      await button(page, /^Place Bid/i).click();
      await goOn(page).click();
      await confirm(page).click();
      await closeSuccess(page);
      await desk(`sales/${saleId}/setCurrentBid`, { lotId, amount: 50_000 });
      await page.goBack();
      // With the current bid raised to 50,000, the earlier preparation has to offer 55,000 instead
      // of the amount it was opened with.
      await goOn(page).getByText('55,000').waitFor();
    },
  ],
  [
    'a lot that is withdrawn meanwhile leads back to the sale',
    async ({ page, desk }) => {
      // Withdrawn while the confirm step is open, so the press below is for a lot that can no
      // longer be bid on.
      await desk(`sales/${saleId}/withdraw`, { lotId: `${saleId}-1` });
      await confirm(page).click();
      await button(page, 'Close Modal').click();
      await page.getByRole('heading', { name: 'Everything Without Reserve' }).waitFor();
    },
  ],
];

export const journeys: Journey[] = [
  ...cases.map(([what, run]): Journey => {
    // Each journey gets its own fresh preparation, so the cases do not depend on one another or on
    // their order.
    return {
      name: `Clumsy bidder: ${what}`,
      async run(stage) {
        await prepareBid(stage);
        await run(stage);
      },
    };
  }),
  {
    name: 'Clumsy bidder: what a broken connection has kept back comes with the next one',
    async run({ page, house }) {
      await openFirstLot(page, house, 'Felix Ardenvale', saleId);
      // Waits for the button while still online, so that the press itself meets the broken
      // connection. The press is not repeated afterwards: what it asked for has to come once the
      // connection is back.
      const breakOff = async (press: string) => {
        await button(page, press).waitFor();
        await page.context().setOffline(true);
        await button(page, press).click();
        await sees(page, /^Network connection error/);
        await page.context().setOffline(false);
      };
      await breakOff('Next lot');
      await button(page, 'Lot carousel image').first().waitFor();
      await pressEnter(page.getByTestId('AuctionLotLink'));
      await breakOff('My Bids');
      await sees(page, /any active bids/);
    },
  },
  {
    name: 'Clumsy bidder: nobody finishes the registration of who has signed out in another window',
    async run({ page, house }) {
      await openFirstLot(page, house, 'Wren Halloway-Pike', saleId);
      await button(page, /^Place Bid/i).click();
      await goOn(page).click();
      const form = page.locator('iframe[data-address*="/buy/register"]');
      // Leaves the form begun but not sent, so there is something to lose when the session ends.
      await form.contentFrame().getByLabel('Telephone').fill('12345');

      // A page of the same context shares its cookies and storage, which makes this a second
      // window of the same client.
      const other = await page.context().newPage();
      await openInside(other);
      await other.goto(house);
      await other.getByTestId('HomeScreenComponent').waitFor();
      await runInside(other, "the('logout', 'getUserProfile')()");
      // The sign-out happened in the other window, yet the form in this one has to go.
      await form.waitFor({ state: 'detached' });
      await page.bringToFront();
      await goOn(page).click();
      await sees(page, /please log in or sign up/);
    },
  },
  {
    name: 'Clumsy bidder: a step back from the end of a sale leaves its room, too',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      await enterRoom(page, house, 'Felix Ardenvale');
      await commander(desk)('closeAuction');
      await sees(page, 'Auction Closed');
      // One step back must lead home, not into the room of the sale that has closed.
      await page.goBack();
      await page.getByTestId('HomeScreenComponent').waitFor();
    },
  },
];
