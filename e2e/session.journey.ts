import assert from 'node:assert/strict';
import { setTimeout as pause } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { chooseClient, signIn } from './signIn';
import { until } from './until';

const firstName = (page: Page) => runInside(page, "the('getUserProfile')().firstName");

/** Ten questions at once, none spared for being the same as another. */
const askTen = `(await Promise.all(Array.from({ length: 10 }, () =>
  the('runOperation')(the('UserStatusQuery'), {}, {
    context: { clientApi: true, queryDeduplication: false },
    fetchPolicy: 'no-cache',
  })))).filter(({ ok }) => ok).length`;

/** All that the app holds in memory of the client. */
const held = `JSON.stringify([
  the('getUser')(),
  the('getCustomerId')(),
  the('getStreamStore').get(),
  the('store', 'logout').getState(),
  the('getClient')().cache.extract(),
])`;

/** Ten questions at the moment at which the token has expired. */
const askTenLate = `(
  the('reactiveTokenInfo').set({ ...the('reactiveTokenInfo').get(), expirationDate: new Date(0) }),
  ${askTen})`;

const deleteAccount = `fetch('/client/graphql', {
  method: 'POST',
  headers: {
    'content-type': 'application/json',
    authorization: 'Bearer ' + (await the('getToken')()).accessToken,
  },
  body: '{"query":"mutation { deleteCustomerProfile }"}',
}).then((answer) => answer.text())`;

const knows = (page: Page, name: string) =>
  until(async () => (await firstName(page)) === name, `${name || 'nobody'} is signed in`);
const isOver = (page: Page) =>
  until(
    () => runInside(page, "the('reactiveAuthState').get() === 'unauthenticated'"),
    'signed out',
  );

export const journeys: Journey[] = [
  {
    name: 'Session: one refresh serves all, and reloads keep the client signed in',
    run: async ({ page, house, desk }) => {
      await openInside(page);
      await page.goto(house);
      // Nobody can reload the page sooner than that. A step back, by which the app leaves the sign-in
      // page, would call it off.
      const reloaded = page.waitForEvent('load');
      await runInside(
        page,
        `the('reactiveTokenInfo').subscribe(() => {
          navigation.traverseTo = () => ({});
          location.reload();
        })`,
      );
      await signIn(page, 'Felix Ardenvale');
      await reloaded;
      await knows(page, 'Felix');

      let refreshes = 0;
      page.on('request', (request) => {
        if (request.postData()?.includes('"refresh_token"')) refreshes += 1;
      });
      for (let round = 1; round <= 3; round += 1) {
        assert.equal(await runInside(page, askTenLate), 10);
        assert.equal(refreshes, round);
      }

      // A reload cuts off the answer that brings the next refresh token.
      const target = '/identity/oauth/token';
      await desk('faults', { target, effect: 'delay', milliseconds: 200 });
      await runInside(page, "void the('startRefreshPromise')()");
      await pause(100);
      await page.reload();
      await knows(page, 'Felix');

      // A server can end a token before its time.
      await desk('clients/arden/expire-tokens', {});
      assert.equal(await runInside(page, askTen), 10);

      // Who signs out and leaves in the same moment is signed out.
      const returned = page.waitForEvent('load');
      await runInside(page, "(the('logout', 'getUserProfile')(), location.reload())");
      await returned;
      await isOver(page);
    },
  },
  {
    name: 'Session: signing out needs no house',
    run: async ({ page, house, stopHouse, startHouse }) => {
      await openInside(page);
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await knows(page, 'Felix');
      await stopHouse();
      await runInside(page, "the('logout', 'getUserProfile')()");
      assert.equal(await firstName(page), '');
      await startHouse();
      await page.reload();
      await isOver(page);
    },
  },
  {
    name: 'Session: the house’s pages don’t know a client who has signed out unheard',
    run: async ({ page, house, desk }) => {
      await openInside(page);
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await knows(page, 'Felix');
      await desk('faults', { target: '/identity/v2/logout', effect: 'fail' });
      await runInside(page, "the('logout', 'getUserProfile')()");
      await page.goto(`${house}/?link=${house}/site/my-account/profile`);
      const profile = page.frameLocator('iframe');
      await profile.getByRole('heading').waitFor();
      assert.doesNotMatch(await profile.locator('body').innerText(), /Felix/);
    },
  },
  {
    name: 'Session: a page that its server fails to give offers another try',
    run: async ({ page, house, desk }) => {
      const fail = (target: string) =>
        desk('faults', { target, effect: 'fail', message: 'Raw error' });
      const retry = page.getByText('Retry', { exact: true });
      const form = page.frameLocator('iframe');
      await openInside(page);
      await page.goto(house);
      await fail('/identity/authorize');
      await page.getByText('Skip', { exact: true }).click();
      await page.getByText('Login', { exact: true }).click();
      await retry.click();
      await chooseClient(page, 'Wren Halloway-Pike');
      await knows(page, 'Wren');

      const finish = form.getByRole('button', { name: 'Finish registration' });
      await runInside(
        page,
        "the('navigateToModal', 'dismissAllModals')('TransactionalRegistration', {})",
      );
      await finish.waitFor();
      for (const field of await form.getByRole('textbox').all()) await field.fill('12345678');
      await form.getByRole('checkbox').check();
      await fail('/site/buy/register');
      await finish.click();
      await retry.click();
      await finish.waitFor();
    },
  },
  {
    name: 'Session: two windows of a browser show the same client',
    run: async ({ page, house, desk }) => {
      const other = await page.context().newPage();
      for (const window of [page, other]) {
        await openInside(window);
        await window.goto(house);
      }
      // A window behind another draws seldom, and presses wait for it to stand still.
      await page.bringToFront();
      await signIn(page, 'Felix Ardenvale');
      await knows(other, 'Felix');

      // Both renew their tokens at once, and what one stores the other uses up.
      for (let round = 1; round <= 3; round += 1) {
        const renewed = [page, other].map((window) => runInside(window, askTenLate));
        assert.deepEqual(await Promise.all(renewed), [10, 10]);
      }

      const sitePage = other.frameLocator('iframe');
      await runInside(
        other,
        `the('navigateToOverview')('${house}/site/en/auctions/calendar', undefined, true,
          the('reactiveTokenInfo').get())`,
      );
      await sitePage.getByText('You are Felix').waitFor({ state: 'attached' });

      // The provider does not hear of the logout: its page asks all the same, even after a reload.
      await desk('faults', { target: '/identity/v2/logout', effect: 'drop' });
      await runInside(page, "the('logout', 'getUserProfile')()");
      await isOver(other);
      assert.doesNotMatch(String(await runInside(other, held)), /Felix|\barden/i);
      await other.locator('iframe').waitFor({ state: 'detached' });
      await other.reload();
      await isOver(other);
      await other.bringToFront();
      await other.getByText('Login', { exact: true }).click();
      await chooseClient(other, 'Theodora Vantongeren');
      await knows(page, 'Theodora');
    },
  },
  {
    name: 'Session: the next client sees nothing of the last one',
    run: async ({ page, house }) => {
      await openInside(page);
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await knows(page, 'Felix');
      await until(() => runInside(page, "the('getStreamStore').get()"), 'the feed is open');
      assert.match(String(await runInside(page, held)), /Felix/);
      // A lot that is left open comes back with the next client, who has not looked for it.
      const lot = { auctionId: 'n10401', lotId: 'n10401-3', auctionType: 'Live', forcePush: true };
      const open = `the('navigateToLot', 'navigateToAuction')(${JSON.stringify(lot)})`;
      await runInside(page, `void ${open}`);
      const viewed = () => runInside(page, "the('loadRecentlyViewedIds')()");
      await until(async () => ((await viewed()) as string[]).length === 1, 'the lot is viewed');

      // An account that is deleted is signed out by the shorter of the two ways.
      assert.match(String(await runInside(page, deleteAccount)), /true/);
      // It fails when the provider is slow to hear of it.
      await runInside(page, "the('logout', 'getLoginUrl')().catch(() => undefined)");
      assert.doesNotMatch(String(await runInside(page, held)), /Felix|\barden/i);
      await runInside(page, "the('navigateToModal', 'dismissAllModals')('Login')");
      await chooseClient(page, 'Theodora Vantongeren');
      await knows(page, 'Theodora');
      await until(() => runInside(page, "the('getStreamStore').get()"), 'the feed is open');
      assert.doesNotMatch(String(await runInside(page, held)), /Felix|\barden/i);
      assert.deepEqual(await viewed(), []);
    },
  },
  {
    name: 'Session: the app takes the pushes of the desk',
    run: async ({ page, house, desk }) => {
      await openInside(page);
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await knows(page, 'Felix');
      const last = (value: string) => runInside(page, `the('${value}').get()?.title`);
      const push = { kind: 'multi', clientId: 'arden' };
      await until(
        () => desk('pushes', { ...push, title: 'Received' }).then(Boolean, () => false),
        'the device is linked to the client',
      );
      await until(
        async () => (await last('reactiveReceivedPushNotification')) === 'Received',
        'the push has arrived',
      );
      assert.equal(await last('reactiveTappedPushNotification'), undefined);
      await desk('pushes', { ...push, title: 'Tapped', isTapped: true });
      await until(
        async () => (await last('reactiveTappedPushNotification')) === 'Tapped',
        'the tapped push has arrived',
      );
    },
  },
];
