import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { drag, middleOf, openHand, tapTwice, type Point } from './finger';
import { timePress } from './halted';
import type { Journey } from './journey';
import { button, press, pressEnter, sees, untilDrawn } from './onPage';
import { quickBid } from './quickBid';
import {
  bidButton,
  bidsOf,
  commander,
  enterRoom,
  holdOpenLot,
  openFirstLot,
  untilBid,
} from './saleRoom';
import { signIn, signInForm } from './signIn';
import { turnWheel } from './turnWheel';
import { until } from './until';

const question = (page: Page) => page.getByRole('alertdialog');
const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).waitFor();

/** Taps in one place after the other without a rest, whether the page has heard of it or not. */
async function tapInHaste(page: Page, places: Point[]) {
  const taps: Promise<void>[] = [];
  for (let nr = 0; nr < 24; nr += 1) {
    const hand = await openHand(page, 'finger');
    hand.press(places[nr % places.length]!);
    taps.push(hand.lift());
    await page.waitForTimeout(150);
  }
  await Promise.all(taps);
}

export const journeys: Journey[] = [
  {
    name: 'Hasty hands: two taps open one page, and no question is answered that nobody has read',
    async run({ page, house }) {
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await button(page, 'Account').waitFor();
      await tapTwice(page, button(page, 'Account'));
      await button(page, 'Settings').waitFor();
      await tapTwice(page, button(page, 'Settings'));
      const deletion = button(page, 'Delete Account');
      await deletion.waitFor();
      await page.waitForTimeout(500);
      await heading(page, 'Settings');

      // Wherever the answers open, one of these taps lands on them.
      for (const beside of [-30, 0, 30]) {
        await tapTwice(page, deletion, beside);
        await page.waitForTimeout(500);
        await press(page, 'No');
        await question(page).waitFor({ state: 'detached' });
        await page.waitForTimeout(500);
      }
      await deletion.focus();
      for (const key of ['Enter', 'Enter', 'Enter']) await page.keyboard.down(key);
      await page.keyboard.up('Enter');
      await page.keyboard.press('Enter');
      await question(page).waitFor();
      assert.equal(await page.evaluate(() => document.activeElement?.textContent), 'No');
      // Browsers tidy up while a client reads.
      await page.requestGC();
      await page.waitForTimeout(500);
      await page.keyboard.press('Enter');
      await question(page).waitFor({ state: 'detached' });
      await deletion.waitFor();

      await page.waitForTimeout(500);
      await tapTwice(page, page.getByTestId('back-button').filter({ visible: true }).last());
      await page.waitForTimeout(500);
      await heading(page, 'Account');
      // A page that comes after a question can be pressed as before.
      await press(page, 'Settings');
      await press(page, 'Language');
    },
  },
  {
    name: 'Hasty hands: taps that wander neither bid nor delete the account',
    async run({ page, house, desk }) {
      await desk('sales/m10416/hold', {});
      await openFirstLot(page, house, 'Felix Ardenvale', 'm10416');
      const bids = bidsOf(page);
      const [x, y] = await middleOf(button(page, /^Place Bid/i));
      await page.waitForTimeout(500);
      await tapInHaste(
        page,
        [0, 45, 90, 135, 180].map((step) => [x - 90 + step, y]),
      );
      await button(page, /Confirm bid button$/).waitFor();
      assert.deepEqual(bids(), []);

      await page.goto(house);
      await press(page, 'Account');
      await press(page, 'Settings');
      const deletion = button(page, 'Delete Account');
      const place = await middleOf(deletion);
      await deletion.click();
      const yes = await middleOf(button(page, 'Yes'));
      await press(page, 'No');
      await page.waitForTimeout(500);
      await tapInHaste(page, [place, yes]);
      assert.ok(await question(page).isVisible());
    },
  },
  {
    name: 'Two hands: the live button bids for the one that holds it, whatever the other does',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      await enterRoom(page, house, 'Felix Ardenvale');
      const bids = bidsOf(page);
      const [x, y] = await middleOf(bidButton(page));
      const screen = await page.context().newCDPSession(page);
      const finger = (id: number, place: Point) => {
        const tell = (type: 'touchStart' | 'touchEnd') => () =>
          screen.send('Input.dispatchTouchEvent', {
            type,
            touchPoints: [{ id, x: place[0], y: place[1] }],
          });
        return { press: tell('touchStart'), lift: tell('touchEnd') };
      };
      const mouse = { press: () => page.mouse.down(), lift: () => page.mouse.up() };
      const beside = finger(3, [x, y - 400]);
      await page.mouse.move(x, y);

      for (const [one, other] of [
        [finger(1, [x - 40, y]), finger(2, [x + 40, y])],
        [mouse, beside],
      ] as const) {
        await until(async () => {
          await untilDrawn(page);
          const lasted = await timePress(page);
          await one.press();
          await page.waitForTimeout(50);
          await other.press();
          await page.waitForTimeout(50);
          await one.lift();
          await page.waitForTimeout(250);
          await other.lift();
          await page.waitForTimeout(500);
          const sent = bids();
          const isShort = (await lasted()) < 300;
          if (isShort) assert.deepEqual(sent, []);
          // After a longer one the bid is right, and a rival has to free the button.
          else await commander(desk)('bid');
          return isShort;
        }, 'the hands are quick');
      }
      await beside.press();
      const bid = untilBid(page);
      await mouse.press();
      await beside.lift();
      await bid;
      await mouse.lift();
    },
  },
  {
    name: 'Fingers: a quick bid is no step back of the browser, and a pull doesn’t load the app anew',
    async run({ page, house, desk }) {
      const saleId = 'n10414';
      await openFirstLot(page, house, 'Felix Ardenvale', saleId);
      await sees(page, /THE CURRENT BID IS WITH YOU UP TO/);
      await desk(`sales/${saleId}/bid`, { lotId: `${saleId}-1`, amount: 50_000 });
      await quickBid(page).waitFor();
      await page.evaluate(() => Object.assign(window, { isSame: true }));
      await drag(page, [200, 60], [200, 600]);
      await page.waitForTimeout(1000);
      const [x, y] = await middleOf(quickBid(page));
      await drag(page, [x, y], [385, y - 10]);
      await sees(page, 'You placed a maximum bid of:');
      // The browser's own step back comes a moment after the page's, and would undo the visit of home.
      const isBack = page.evaluate(
        () =>
          new Promise<void>((resolve) =>
            window.addEventListener('popstate', () => resolve(), { once: true }),
          ),
      );
      await press(page, 'Close');
      await sees(page, /THE CURRENT BID IS WITH YOU AT/);
      await isBack;
      assert.equal(await page.evaluate('window.isSame'), true);

      await page.goto(house);
      const [cardX, cardY] = await middleOf(page.getByTestId('MyBidsItem').first());
      // A row that is pulled beyond its beginning, at once or after a look at what follows.
      for (const to of [385, 20, 385, 385]) {
        await drag(page, [cardX, cardY], [to, cardY]);
        await page.waitForTimeout(1000);
      }
      await press(page, 'Account');
      await heading(page, 'Account');
      await page.goBack();
      await button(page, 'Account').waitFor();
      // The second click of a hasty hand: the row that it meets doesn't stick to the mouse.
      const place = () => page.getByTestId('MyBidsItem').first().boundingBox();
      await page.mouse.move(cardX, cardY);
      await page.mouse.down({ clickCount: 2 });
      await page.mouse.up({ clickCount: 2 });
      const before = await place();
      await page.mouse.move(cardX - 100, cardY, { steps: 5 });
      assert.deepEqual(await place(), before);
    },
  },
  {
    name: 'Sale room: keys and the wheel move the sheet and read the older bids',
    window: 'tablet',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      for (let amount = 10_000; amount < 40_000; amount += 1000)
        await commander(desk)('bid', { lotId: 'n10401-7', amount });
      await enterRoom(page, house, 'Felix Ardenvale');
      const handle = page.getByTestId('room-sheet-handle');
      const place = async () => Math.round((await handle.boundingBox())?.y ?? 0);
      const comesTo = async (move: () => Promise<void>, isThere: (now: number) => boolean) => {
        await move();
        await until(async () => isThere(await place()), 'the sheet is at its next place');
      };
      const middle = await place();
      const byKey = () => pressEnter(handle);
      const byWheel = (distance: number) => async () => {
        await page.mouse.move(195, (await place()) + 300);
        await page.mouse.wheel(0, distance);
      };
      await comesTo(byKey, (now) => now < middle - 200);
      await comesTo(byKey, (now) => now === middle);
      await comesTo(byKey, (now) => now > middle + 200);
      await comesTo(byWheel(100), (now) => now === middle);
      await page.waitForTimeout(500);
      // One long turn brings the sheet up, and leaves the latest bids in sight.
      const byLongTurn = async () =>
        void (await Promise.all([page.mouse.wheel(0, 100), page.mouse.wheel(0, 2000)]));
      await comesTo(byLongTurn, (now) => now < middle - 200);
      const latest = page.getByText('39,000 USD').nth(1);
      assert.ok(((await latest.boundingBox())?.y ?? 0) > (await place()));
      const first = page.getByText('10,000 USD');
      await turnWheel(page, 500, () => first.isVisible(), 'the first bid has come');
    },
  },
  {
    name: 'Sign-in: after wrong passwords one step back leaves the form',
    async run({ page, house }) {
      await page.goto(house);
      await press(page, 'Skip');
      await page.waitForTimeout(500);
      await tapTwice(page, page.getByText('Login', { exact: true }));
      const form = signInForm(page);
      // Where the second tap lands, the page has somebody to sign in as.
      await form.getByLabel('Password').waitFor();
      await page.waitForTimeout(500);
      assert.equal(await form.getByLabel('Password').inputValue(), '');
      for (const password of ['wrong', 'wrong again']) {
        await form.getByLabel('E-mail address').fill('felix@quorlen.example');
        await form.getByLabel('Password').fill(password);
        await form.getByRole('button', { name: 'Sign In' }).click();
        await form.getByRole('alert').waitFor();
      }
      // Each try has a page of its own, but none of them is a step back.
      await page.goBack();
      await sees(page, 'Start Browsing');
    },
  },
];
