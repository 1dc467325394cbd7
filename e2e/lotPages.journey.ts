import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { openSale } from './calendar';
import { middleOf } from './finger';
import type { Journey } from './journey';
import { button, pressEnter, sees } from './onPage';
import { linkToLot, openFirstLot } from './saleRoom';
import { chooseClient, lookAround } from './signIn';
import { until } from './until';

const picture = (page: Page) => button(page, 'Lot carousel image').first();
const heading = (page: Page, text: string) =>
  page.getByRole('heading', { name: text, exact: true });

/** The sale has a lot of every kind, by its number. */
async function openLot(page: Page, house: string, nr: number) {
  await page.goto(house);
  await lookAround(page);
  await openSale(page, 'Prints & Multiples');
  await page
    .getByTestId('Lot title')
    .filter({ hasText: `${nr}. ` })
    .first()
    .click();
}

/** Drags the pictures with the mouse, to the one of this number. */
async function dragPicture(page: Page, distance: number, to: string) {
  // Waits until the page has come to rest.
  await picture(page).hover();
  const box = (await picture(page).boundingBox())!;
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.down();
  // As slowly as a hand, or a busy browser would take it for one jump.
  for (const part of [0.05, 0.4, 0.8, 1]) {
    await page.mouse.move(x + distance * part, y);
    await page.waitForTimeout(50);
  }
  await page.mouse.up();
  await page.getByRole('button', { name: to, pressed: true }).waitFor();
}

/** As on a device whose clock was set by hand. */
const setClockBack = (page: Page) =>
  page.addInitScript(() => {
    const { now } = Date;
    const anHourAgo = () => now() - 3_600_000;
    globalThis.Date = class extends Date {
      constructor(...parts: []) {
        super(...((parts.length > 0 ? parts : [anHourAgo()]) as []));
      }
      static override now = anHourAgo;
    } as DateConstructor;
  });

/** The house tells a lot but for one fact. */
const loseProvenance = (page: Page) =>
  page.route('**/customer/graphql', async (route) => {
    if (!route.request().postData()?.includes('LotItemsQuery')) return route.fallback();
    const answer = await route.fetch();
    const { data } = (await answer.json()) as { data: { lotItems: object } };
    const errors = [{ message: 'Out of order', path: ['lotItems', 'provenance'] }];
    await route.fulfill({
      json: { data: { lotItems: { ...data.lotItems, provenance: null } }, errors },
    });
    await page.unroute('**/customer/graphql');
  });

/** The part of a picture that is in sight grows smaller as it is enlarged. */
const widthOf = async (page: Page) =>
  (await page.getByAltText('full screen image').boundingBox())?.width ?? 0;

export const journeys: Journey[] = [
  {
    name: 'A lot counts down by the house’s clock, whatever the device’s own shows',
    async run({ page, house, desk }) {
      await setClockBack(page);
      const link = await linkToLot(house, 'n10412', 22);
      await page.goto(`${house}/?link=${encodeURIComponent(link)}`);
      await lookAround(page);
      await sees(page, 'LOT CLOSES IN');
      await sees(page, /^00:1\d:\d\d$/);
      await desk('clock', { minutes: 5 });
      await sees(page, /^00:0\d:\d\d$/);
    },
  },
  {
    name: 'A visitor leafs through a lot’s pictures, enlarges one, and turns to the lots beside it',
    async run({ page, house }) {
      await openLot(page, house, 5);
      await heading(page, '5').waitFor();
      // The sixth lot was withdrawn.
      await button(page, 'Next lot').click();
      await heading(page, '7').waitFor();

      await dragPicture(page, -300, '2 / 14');
      await dragPicture(page, 300, '1 / 14');
      await dragPicture(page, 300, '14 / 14');
      assert.equal(await page.getByAltText('full screen image').count(), 0, 'a drag is no press');

      await picture(page).click();
      const middle = await middleOf(page.getByAltText('full screen image'));
      const whole = await widthOf(page);
      await page.mouse.move(...middle);
      await page.mouse.wheel(0, -400);
      await until(async () => (await widthOf(page)) > whole * 2, 'the wheel enlarges the picture');
      await page.mouse.dblclick(...middle);
      await until(async () => (await widthOf(page)) === whole, 'the picture is whole again');
      await page.keyboard.press('Escape');

      await button(page, 'Next lot').click();
      await heading(page, '8').waitFor();
      assert.equal(await picture(page).count(), 0);
      await pressEnter(page.getByTestId('AuctionLotLink'));
      await page.getByTestId('auction-lot-search').waitFor();
    },
  },
  {
    name: 'A visitor signs in to read a condition report, and a film plays inside the app',
    window: 'tablet',
    async run({ page, house }) {
      await openLot(page, house, 4);
      const advice = button(page, /you need to sign in$/);
      await advice.waitFor();
      await pressEnter(button(page, 'Condition Report'));
      await pressEnter(page.getByRole('link', { name: 'Log in to view Condition Report' }));
      // The sale is had anew for the client, and the page with it.
      const sale = page.waitForResponse(
        (answer) => answer.request().postData()?.includes('AuctionQuery') ?? false,
      );
      await chooseClient(page, 'Felix Ardenvale');
      await sale;
      await page.waitForTimeout(1000);
      await advice.waitFor({ state: 'detached' });
      await heading(page, '4').waitFor();
      await pressEnter(button(page, 'Condition Report'));
      const report = page.locator('iframe').nth(1).contentFrame();
      await report
        .getByText(/condition/i)
        .first()
        .waitFor();

      await pressEnter(button(page, 'View Artwork'));
      const film = page.frameLocator('[role=dialog] iframe').locator('video');
      await film.waitFor();
      await until(
        () => film.evaluate((video) => (video as HTMLVideoElement).currentTime > 0),
        'the film plays',
      );
    },
  },
  {
    name: 'Lots that are hidden or only half known say so, and a link opens a lot’s page',
    async run({ page, house, desk }) {
      await desk('faults', { target: 'LotItemsQuery', effect: 'fail', times: 1 });
      await openLot(page, house, 1);
      await page.getByText('Network connection error. Please try again.').last().waitFor();
      await heading(page, 'Six Birds II').waitFor();
      await loseProvenance(page);
      await button(page, 'Refresh').click();
      await picture(page).waitFor();
      await page.goBack();

      const query = '{ auction(auctionId: "n10414") { lots { url title } } }';
      const answer = await fetch(`${house}/customer/graphql`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ query }),
      });
      type Lots = { lots: { url: string; title: string }[] };
      const { data } = (await answer.json()) as { data: { auction: Lots } };
      const { lots } = data.auction;
      await page.getByTestId('auction-lot-search').fill(lots[10]!.title);
      await page.getByText('1 Lot', { exact: true }).waitFor();
      // The list moves up to its search field.
      await page.waitForTimeout(1000);
      await page.getByTestId('Lot title').filter({ hasText: '11. ' }).click();
      // A banner that slides in moves it.
      await pressEnter(button(page, 'Next lot'));
      await page.getByText('This lot is no longer available.').waitFor();
      // Nobody is invited to bid on it.
      await button(page, 'To place a bid you need to sign in').waitFor({ state: 'detached' });
      await button(page, 'Next lot').click();
      await heading(page, '13').waitFor();

      const link = `${house}/site${lots[2]!.url}`;
      await page.goto(`${house}/?link=${encodeURIComponent(link)}`);
      await heading(page, '3').waitFor();
      await pressEnter(page.getByTestId('AuctionLotLink'));
      await page.getByTestId('auction-lot-search').waitFor();
    },
  },
  {
    name: 'The titles of a lot’s page and of its bid stand in the middle, with buttons and without',
    async run({ page, house, desk }) {
      await desk('sales/m10416/hold', {});
      await openFirstLot(page, house, 'Felix Ardenvale', 'm10416');
      const isCentred = async (title: string) => {
        const [x] = await middleOf(heading(page, title));
        return Math.abs(x - page.viewportSize()!.width / 2) < 1;
      };
      await until(() => isCentred('Lot Detail'), 'the title of the lot’s page is in the middle');
      await button(page, /^Place Bid/i).click();
      await until(() => isCentred('Enter Bid'), 'the title of the bid is in the middle');
    },
  },
];
