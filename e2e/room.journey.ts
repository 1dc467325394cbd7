import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { declare } from './bidder';
import { cards, openSale } from './calendar';
import type { Journey } from './journey';
import {
  bidButton,
  commander,
  enterRoom,
  hold,
  holdOpenLot,
  joinSale,
  linkToLot,
  slideOff,
  untilBid,
} from './saleRoom';
import { button, untilDrawn } from './onPage';
import { chooseClient, lookAround, signIn } from './signIn';
import { tapPush } from './tapPush';
import { tryAgain } from './tryAgain';
import { until } from './until';

/** What the bar offers, such as "Place bid for 5,000 USD". */
const offer = async (page: Page) =>
  ((await bidButton(page).getAttribute('aria-label')) ?? '').replace('PRESS AND HOLD, ', '');
/** What is read out stands in the page as well, behind all else. */
const connecting = (page: Page) => page.getByText('Connecting to realtime updates...').first();
const sees = (page: Page, text: string) => page.getByLabel(text).waitFor();

/** Notes all that the bar's button is called from now on. */
async function noteOffers(page: Page): Promise<() => Promise<string[]>> {
  const offers = await bidButton(page).evaluateHandle((element) => {
    const said: string[] = [];
    new MutationObserver(() => said.push(element.ariaLabel ?? '')).observe(element, {
      attributeFilter: ['aria-label'],
    });
    return said;
  });
  return () => offers.jsonValue();
}

/** On how many lines each of these texts stands. */
const linesOf = (texts: Locator) =>
  texts.evaluateAll((elements) =>
    elements.map((element) => {
      const range = document.createRange();
      range.selectNodeContents(element);
      return new Set([...range.getClientRects()].map(({ top }) => Math.round(top))).size;
    }),
  );

export const journeys: Journey[] = [
  {
    name: 'Sale room: two clients bid against each other until the hammer falls',
    async run({ page: felix, house, desk, openWindow }) {
      const command = commander(desk);
      await holdOpenLot(desk);
      const casper = await openWindow('tablet');
      await enterRoom(felix, house, 'Felix Ardenvale');
      await joinSale(casper, house, 'Casper Lindenmeer', 'Modern Evening Auction');

      const first = (await offer(felix)).replace('Place bid for ', '');
      assert.equal(await offer(casper), `Place bid for ${first}`);
      await slideOff(felix);
      assert.equal(await offer(felix), `Place bid for ${first}`);
      await hold(felix);
      await sees(felix, `You have the bid for ${first}`);
      await casper.getByLabel(`Place bid for ${first}`).waitFor({ state: 'detached' });

      const second = (await offer(casper)).replace('Place bid for ', '');
      // The keyboard bids as well.
      await bidButton(casper).focus();
      const bid = untilBid(casper);
      await casper.keyboard.down('Space');
      await bid;
      await casper.keyboard.up('Space');
      await sees(casper, `You have the bid for ${second}`);
      await sees(felix, 'Place bid for');

      await command('close');
      await casper.getByText('You Have Won This Lot', { exact: true }).waitFor();
    },
  },
  {
    name: 'Sale room: who is outbid while a bid is on its way learns it, and can bid again',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      // What has to be read stays, though nothing moves.
      await page.emulateMedia({ reducedMotion: 'reduce' });
      await enterRoom(page, house, 'Felix Ardenvale');
      const shown = await offer(page);
      await desk('faults', { target: 'placeOnlineBid', effect: 'delay', milliseconds: 5000 });
      await hold(page);
      await commander(desk)('bid');
      await page.getByText('Room', { exact: true }).waitFor();
      assert.equal(await offer(page), shown, 'the amount stands still while the bid is on its way');
      const words = 'You just missed the current bid!';
      // Keys would reach the button beneath, which offers nothing then.
      await button(page, words).and(bidButton(page)).waitFor();
      const missed = button(page, words).filter({ hasText: words });
      // It stands for two seconds, and a busy machine's hand may be later.
      await missed.click({ force: true, timeout: 2000 }).catch(() => undefined);
      await missed.waitFor({ state: 'detached' });
      assert.notEqual(await offer(page), shown);
      await hold(page);
      await sees(page, 'You have the bid for');
    },
  },
  {
    name: 'Sale room: who is at another tab of the browser as a bid is refused reads it once they are back',
    async run({ page, house, desk }) {
      const show = (state: DocumentVisibilityState) =>
        page.evaluate((visibilityState) => {
          Object.defineProperty(document, 'visibilityState', {
            configurable: true,
            value: visibilityState,
          });
          document.dispatchEvent(new Event('visibilitychange'));
        }, state);
      await holdOpenLot(desk);
      await enterRoom(page, house, 'Felix Ardenvale');
      await desk('faults', { target: 'placeOnlineBid', effect: 'delay' });
      const answer = page.waitForResponse((response) =>
        Boolean(response.request().postData()?.includes('placeOnlineBid')),
      );
      await hold(page);
      await show('hidden');
      await commander(desk)('bid');
      await answer;
      // Longer than any message stands.
      await page.waitForTimeout(6000);
      await show('visible');
      await page.getByRole('alert').getByText('Lot 7 (').getByText('You just missed').waitFor();
    },
  },
  {
    name: 'Sale room: a bid that comes after the hammer gets a word, though its lot or the sale is over',
    async run({ page, house, desk }) {
      const command = commander(desk);
      const late = { target: 'placeOnlineBid', effect: 'delay', milliseconds: 4000 };
      const word = 'WE COULD NOT PROCESS YOUR BID';
      await holdOpenLot(desk);
      await enterRoom(page, house, 'Felix Ardenvale');
      await desk('faults', late);
      await hold(page);
      await command('close');
      await bidButton(page).waitFor({ state: 'detached' });
      // The room has gone on: another lot's bar is no place for it.
      await page.getByRole('alert').getByText(`Lot 7 (`).getByText(word).waitFor();

      await command('openLot', { lotId: 'n10401-8' });
      await tryAgain(button(page, /Current Bid:/), () => bidButton(page).isVisible());
      await desk('faults', late);
      await hold(page);
      await command('closeAuction');
      await page.getByRole('heading', { name: 'Auction Closed' }).waitFor();
      await page.getByRole('alert').getByText(word).waitFor();
    },
  },
  {
    name: 'Sale room: who leaves while the house is asked why it refused a bid reads which lot it was',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      await enterRoom(page, house, 'Felix Ardenvale');
      await desk('clients/arden', { status: 'NotAllowedToBid' });
      await desk('faults', { target: 'UserDetailQuery', effect: 'delay' });
      const asked = page.waitForRequest((request) =>
        Boolean(request.postData()?.includes('UserDetailQuery')),
      );
      await hold(page);
      await asked;
      await page.goBack();
      await page.getByRole('alert').getByText('Lot 7 (').getByText('Unable to confirm').waitFor();
    },
  },
  {
    name: 'Sale room: in a low window the lot, its price and a fair warning stand above the bid bar',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      await joinSale(page, house, 'Felix Ardenvale', 'Modern Evening Auction');
      await bidButton(page).waitFor();
      await commander(desk)('fairWarning');
      // A phone on its side, and a small one whose browser has bars of its own.
      for (const [width, height] of [
        [640, 300],
        [375, 553],
      ] as const) {
        await page.setViewportSize({ width, height });
        for (const words of ['The Skerries at Dusk', 'Current Bid', 'Fair warning']) {
          const place = page.getByText(words, { exact: true }).filter({ visible: true }).first();
          await until(async () => {
            const [text, bar] = [await place.boundingBox(), await bidButton(page).boundingBox()];
            return text && bar && text.y > 0 && text.y + text.height < bar.y - 16;
          }, `"${words}" is in view`);
        }
      }
    },
  },
  {
    name: 'Sale room: a tablet that shows another app beside it breaks neither amounts nor the longest button',
    window: 'tablet',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      await commander(desk)('bid');
      await page.goto(house);
      await signIn(page, 'Theodora Vantongeren');
      await page.getByTestId('HomeScreenComponent').waitFor();
      await page.evaluate(() => localStorage.setItem('@selected_language', 'fr'));
      const lot = await linkToLot(house, 'n10401', 7);
      await page.goto(`${house}/?link=${encodeURIComponent(lot)}`);
      const title = page.getByText('SÉLECTIONNER UN COMPTE POUR ENCHÉRIR');
      await title.waitFor();
      await page.getByText('Salle', { exact: true }).waitFor();
      for (const [width, height] of [
        [375, 810],
        [320, 768],
      ] as const) {
        await page.setViewportSize({ width, height });
        await untilDrawn(page);
        const lines = await linesOf(title.or(page.getByText(/^[\d,]+ USD$/)));
        assert.deepEqual(new Set(lines), new Set([1]), `${width} by ${height}`);
      }
    },
  },
  {
    name: 'Sale room: after a lost connection the room shows what has happened since',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      await enterRoom(page, house, 'Felix Ardenvale');
      await hold(page);
      await sees(page, 'You have the bid for');
      await page.context().setOffline(true);
      await desk('sockets/drop', {});
      await connecting(page).waitFor();
      const offers = await noteOffers(page);
      await desk('faults', { target: 'AuctionQuery', effect: 'delay', times: 9 });
      await commander(desk)('bid', { amount: 7_000_000 });
      // The token has ended as well, and the first try to renew it fails.
      await desk('clients/arden/expire-tokens', {});
      await desk('faults', { target: '/identity/oauth/token', effect: 'fail', times: 1 });
      const renewal = page.waitForResponse(
        (answer) => answer.url().endsWith('/oauth/token') && answer.ok(),
      );
      await page.context().setOffline(false);
      await renewal;
      await page.getByText('7,000,000 USD').first().waitFor();
      await connecting(page).waitFor({ state: 'detached' });
      await sees(page, 'Place bid for 7,');
      // Nobody reads that they still lead before the sale is told.
      assert.deepEqual(
        (await offers()).filter((words) => words.includes('You have')),
        [],
      );
      await hold(page);
      await sees(page, 'You have the bid for');

      // Whoever was outbid may bid again before a lost answer is given up, which takes a minute.
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await desk('faults', { target: 'subscribe', effect: 'delay' });
      await desk('faults', { target: 'AuctionQuery', effect: 'delay', milliseconds: 600_000 });
      await desk('sockets/drop', {});
      await connecting(page).waitFor();
      await commander(desk)('bid', { amount: 9_000_000 });
      await page.getByLabel('Place bid for 9,').waitFor({ timeout: 45_000 });
    },
  },
  {
    name: 'Sale room: a price, steps or a registration that the house can’t tell come by themselves',
    async run({ page: felix, house, desk, openWindow }) {
      const fail = (field: string) =>
        desk('faults', { target: 'AuctionQuery', effect: 'error', field, times: 99 });
      const mend = () => fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await holdOpenLot(desk);
      await commander(desk)('bid', { amount: 7_000_000 });
      await fail('Lot.currentBid');
      await enterRoom(felix, house, 'Felix Ardenvale');
      await sees(felix, 'Place bid for Loading...');
      await mend();
      await sees(felix, 'Place bid for 7,');
      const offered = await offer(felix);

      await fail('Auction.biddingInfo');
      const casper = await openWindow('tablet');
      await enterRoom(casper, house, 'Casper Lindenmeer');
      await sees(casper, 'Place bid for Loading...');
      // What was known stays, whatever else is asked.
      await commander(desk)('fairWarning');
      assert.equal(await offer(felix), offered);
      await mend();
      await sees(casper, offered);

      await fail('Auction.enrollmentStatus');
      const again = await openWindow('phone');
      await enterRoom(again, house, 'Casper Lindenmeer');
      await sees(again, offered);
    },
  },
  {
    name: 'Sale room: who signs in there and is still reading about it when the sale ends finds the way back',
    async run({ page, house, desk }) {
      const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
      await holdOpenLot(desk);
      await page.goto(house);
      await lookAround(page);
      await openSale(page, 'Modern Evening Auction');
      await press('JOIN AUCTION');
      await press('LOG IN TO PLACE BID');
      await chooseClient(page, 'Theodora Vantongeren');
      await press('SELECT ACCOUNT TO PLACE BID');
      await declare(page, 'someone else');
      await press('SELECT ACCOUNT');
      await page.getByText('Registration Pending').waitFor();

      await commander(desk)('closeAuction');
      await press('I UNDERSTAND');
      await press('CLOSE');
      await page.getByTestId('Lot title').first().waitFor();
      // The pages of the login have left no steps between the sale and the calendar.
      await page.goBack();
      await cards(page).first().waitFor();
    },
  },
  {
    name: 'Sale room: with the sheet drawn down, the mouse leafs through the pictures of the lot',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      await enterRoom(page, house, 'Felix Ardenvale');
      const drag = async (from: [number, number], to: [number, number]) => {
        await page.mouse.move(...from);
        await page.mouse.down();
        await page.mouse.move(...to, { steps: 10 });
        await page.mouse.up();
      };
      const picture = () =>
        page.evaluate(() => document.elementFromPoint(195, 220)?.getAttribute('src') ?? '');
      await drag([195, 290], [195, 620]);
      await until(async () => (await picture()) !== '', 'the pictures lie free');
      const first = await picture();
      await drag([300, 220], [60, 220]);
      await until(async () => ![first, ''].includes(await picture()), 'the next picture is there');
    },
  },
  {
    name: 'Sale room: a sale that cannot be had offers another try',
    async run({ page, house, desk }) {
      await holdOpenLot(desk);
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await desk('faults', {
        target: 'AuctionQuery',
        effect: 'delay',
        milliseconds: 600_000,
        times: 9,
      });
      await tapPush(desk, { kind: 'saleRoom', id: 'n10401', clientId: 'arden' });
      await page.getByText('Network connection error. Please try again.').waitFor();
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await tryAgain(page.getByRole('button', { name: 'Retry' }), () => bidButton(page).count());
    },
  },
];
