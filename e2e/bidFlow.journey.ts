import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { parcelSale } from '../house/seed/sales';
import { lotRows, openSale } from './calendar';
import { addCard, closeSuccess, declare } from './bidder';
import type { Journey } from './journey';
import { press, sees } from './onPage';
import { openFirstLot } from './saleRoom';
import { chooseClient, lookAround, signIn } from './signIn';
import { tapPush } from './tapPush';
import { until } from './until';

/** Opens a lot of the sale in front by its place in the list. */
const openLot = (page: Page, place: number) => lotRows(page).nth(place).click();

const continueButton = (page: Page) => page.getByRole('button', { name: /^continue to confirm/ });
const confirmButton = (page: Page) => page.getByRole('button', { name: 'Confirm bid button' });

const amounts = (page: Page) => page.getByRole('radiogroup').locator('label');

/** Leaves the lot's page for the choice of a maximum, and gives the amounts that are offered. */
async function enterBid(page: Page): Promise<string[]> {
  // Further taps of a hasty client don't lead past the choice.
  await page.getByRole('button', { name: /^Place Bid/i }).click({ clickCount: 3 });
  await press(page, /^Set Your Maximum Bid/);
  await amounts(page).first().waitFor();
  return amounts(page).allInnerTexts();
}

async function choose(page: Page, amount: string) {
  await page.getByRole('radio', { name: amount, exact: true }).click();
  await page.getByText('Done').click();
}

/** Bids, on the lot in front, the amount that is chosen beforehand. */
async function bidLeast(page: Page) {
  await press(page, /^Place Bid/i);
  await continueButton(page).click();
  await confirmButton(page).click();
  await closeSuccess(page);
}

export const journeys: Journey[] = [
  {
    name: 'Bid flow: a visitor signs in on the way, and bids the amount that was chosen before',
    async run({ page, house, desk }) {
      await desk('sales/m10416/hold', {});
      await page.goto(house);
      await lookAround(page);
      await openSale(page, 'Everything Without Reserve');
      await openLot(page, 4);
      const offered = await enterBid(page);
      const amount = offered[3]!;
      await choose(page, amount);
      await continueButton(page).click();
      await press(page, 'Log in');
      await chooseClient(page, 'Isaura Belmontes');
      // What is still to be agreed to comes out from under the button.
      const terms = page.getByRole('checkbox', { name: 'Conditions of Business' });
      const foot = page.getByTestId('BidFlowBottomButton').last();
      const isSeen = async () => {
        const [box, cover] = await Promise.all([terms.boundingBox(), foot.boundingBox()]);
        return box && cover && box.y + box.height <= cover.y;
      };
      assert.equal(await isSeen(), false);
      await page.getByText('I am bidding for someone else').click();
      await until(isSeen, 'the last question is in sight');
      await declare(page);
      // Two fast presses are one bid.
      await confirmButton(page).dblclick();
      await sees(page, amount);
      await closeSuccess(page);
      await sees(page, 'INCREASE YOUR BID');
    },
  },
  {
    name: 'Bid flow: a visitor with a limit reads that at the choice, until the limit is raised',
    async run({ page, house, desk }) {
      await desk('sales/n10422/hold', {});
      await page.goto(house);
      await lookAround(page);
      await openSale(page, 'Courtside');
      await openLot(page, 4);
      const amount = (await enterBid(page)).at(-1)!;
      await choose(page, amount);
      await continueButton(page).click();
      await press(page, 'Log in');
      await chooseClient(page, 'Aurelian Thistlewick');
      await sees(page, 'Bid limit has been reached');
      const confirmAfter = async (raise: number) => {
        await desk('sales/n10422/setBidCap', { clientId: 'collector', amount: raise });
        await continueButton(page).click();
        await confirmButton(page).getByText(amount).waitFor();
      };
      await confirmAfter(100_000_000);
      // It can be used up while they confirm.
      await desk('sales/n10422/setBidCap', { clientId: 'collector', amount: 1000 });
      await confirmButton(page).click();
      await confirmButton(page).waitFor({ state: 'detached' });
      await sees(page, 'Bid limit has been reached');
      await confirmAfter(200_000_000);
      await confirmButton(page).click();
      await closeSuccess(page);
    },
  },
  {
    name: 'Bid flow: a maximum waits for the client who chose it, and for nobody else',
    async run({ page, house, desk }) {
      await desk('sales/m10416/hold', {});
      await openFirstLot(page, house, 'Felix Ardenvale', 'm10416');
      const [least = '', , , amount = ''] = await enterBid(page);
      await choose(page, amount);
      await continueButton(page).click();
      /** The house ends the session, which the client hears of as they bid, or even before. */
      const signInAgain = async (client: string) => {
        await confirmButton(page).getByText(amount).waitFor();
        await desk('clients/arden/sign-out', {});
        const isTold = sees(page, /please log in or sign up/);
        await confirmButton(page)
          .click({ timeout: 10_000 })
          .catch(() => undefined);
        await isTold;
        await continueButton(page).click();
        await press(page, 'Log in');
        await chooseClient(page, client);
      };
      await signInAgain('Felix Ardenvale');
      await signInAgain('Isaura Belmontes');
      await continueButton(page).getByText(least).click();
      await declare(page);
      await confirmButton(page).getByText(least).click();
      await closeSuccess(page);
    },
  },
  {
    name: 'Bid flow: who is overtaken while confirming is told, and chooses among the amounts of now',
    async run({ page, house, desk }) {
      await desk('sales/m10416/hold', {});
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await openSale(page, 'Everything Without Reserve');
      await openLot(page, 4);
      const [, next = '', ...higher] = await enterBid(page);
      const overtake = (price: string) =>
        desk('sales/m10416/setCurrentBid', {
          lotId: 'm10416-5',
          amount: Number(price.replace(/\D/g, '')),
        });
      await choose(page, next);
      await overtake(next);
      // Nobody has told them yet: no other amount takes the place of theirs.
      await page.getByRole('link', { name: 'How Bidding Works' }).click();
      await sees(page, 'Glossary');
      await page.goBack();
      await page.getByRole('button', { name: /^continue to confirm/, disabled: true }).waitFor();
      await press(page, 'Set Your Maximum Bid');
      await choose(page, higher[0]!);
      await continueButton(page).click();
      await confirmButton(page).waitFor();
      await overtake(higher[1]!);
      await confirmButton(page).click();
      await sees(page, /bid is lower than the current max bid/);
      await page.getByRole('button', { name: `Set Your Maximum Bid ${higher[2]}` }).waitFor();
      await continueButton(page).click();
      await confirmButton(page).click();
      await closeSuccess(page);
    },
  },
  {
    name: 'Bid flow: a payment method and the declarations are asked for once in a sale',
    window: 'tablet',
    async run({ page, house, desk }) {
      await desk('sales/n10422/hold', {});
      await page.goto(house);
      await signIn(page, 'Casper Lindenmeer');
      await openSale(page, 'Courtside');
      await openLot(page, 4);
      await press(page, /^Place Bid/i);
      await continueButton(page).click();
      await declare(page);
      await confirmButton(page).click();
      await addCard(page);
      await confirmButton(page).click();
      await closeSuccess(page);

      await press(page, 'Next lot');
      await sees(page, 'PLACE BID');
      await bidLeast(page);
    },
  },
  {
    name: 'Bid flow: who asks for three lots of a parcel and lacks a document still does once they have it',
    async run({ page, house, desk }) {
      await desk(`sales/${parcelSale}/hold`, {});
      await openFirstLot(page, house, 'Otis Farnsgate', parcelSale);
      await press(page, /^Place Bid/i);
      await continueButton(page).click();
      await press(page, /^How many lots/);
      await choose(page, '3');
      await continueButton(page).last().click();
      await sees(page, 'Submit your ID');
      await desk('clients/nodocument', { document: 'valid' });
      await press(page, 'Cancel');
      await continueButton(page).click();
      await press(page, 'How many lots would you like in total? 3');
      await page.getByText('Done').click();
      await continueButton(page).last().click();
      await sees(page, '3 lots');
    },
  },
  {
    name: 'Bid flow: each client has to understand that a late bid is a request, which is what it is called',
    async run({ page, house, desk }) {
      await openFirstLot(page, house, 'Felix Ardenvale', 'g10402');
      await press(page, /^Place Bid/i);
      const understand = page.getByRole('checkbox', { name: 'I understand' });
      await understand.click();
      await desk('clients/arden/sign-out', {});
      await continueButton(page).click();
      await sees(page, /please log in or sign up/);
      await continueButton(page).click();
      await press(page, 'Log in');
      await chooseClient(page, 'Isaura Belmontes');
      await page.getByRole('checkbox', { name: 'I understand', checked: false }).waitFor();
      await understand.click();
      await continueButton(page).click();
      await declare(page);
      await confirmButton(page).click();
      await addCard(page);
      await confirmButton(page).click();
      await page.getByRole('dialog', { name: 'Bid Request Sent' }).waitFor();
      assert.match(await page.title(), /^Bid Request Sent/);
    },
  },
  {
    name: 'Bid flow: whoever asks for three lots of a parcel bids for three',
    async run({ page, house, desk }) {
      await desk(`sales/${parcelSale}/hold`, {});
      await openFirstLot(page, house, 'Felix Ardenvale', parcelSale);
      const offered = await enterBid(page);
      await choose(page, offered.at(-1)!);
      await continueButton(page).click();
      await press(page, /^How many lots/);
      await choose(page, '3');
      await continueButton(page).last().click();
      await sees(page, '3 lots');
      await confirmButton(page).click();
      await closeSuccess(page);

      // The further lots are bid for at the price of the first, once that is sold.
      const lotId = `${parcelSale}-1`;
      for (const command of ['startAuction', 'openLot', 'close'])
        await desk(`sales/${parcelSale}/${command}`, { lotId });
      const { lots } = (await desk(`sales/${parcelSale}`)) as {
        lots: { nr: number; bids: { clientId?: string }[] }[];
      };
      const own = lots.filter(({ bids }) => bids.at(-1)?.clientId === 'arden');
      assert.deepEqual(
        own.map(({ nr }) => nr),
        [1, 2, 3],
      );
    },
  },
  {
    name: 'Bid flow: who is in a room by the time of the answer reads which lot it is about, and stays',
    async run({ page, house, desk }) {
      await desk('sales/m10416/hold', {});
      await desk('sales/g10403/startAuction', {});
      await openFirstLot(page, house, 'Felix Ardenvale', 'm10416');
      await press(page, /^Place Bid/i);
      await continueButton(page).click();
      await desk('faults', { target: 'placeOnlineBid', effect: 'hold', milliseconds: 6000 });
      await confirmButton(page).click();
      await tapPush(desk, { kind: 'saleRoom', id: 'g10403', clientId: 'arden' });
      const lots = page.getByRole('button', { name: 'Lots', exact: true });
      await lots.waitFor();
      await sees(page, /^Lot 1 \(.*\): Bid placed/);
      await lots.click();
      await sees(page, /^Morning Session/i);
      await page.goBack();
      await page.goBack();
      await sees(page, 'INCREASE YOUR BID');
    },
  },
  {
    name: 'Bid flow: a registration and a bid count although all that is heard of them are errors',
    async run({ page, house, desk }) {
      await desk('sales/m10416/hold', {});
      await openFirstLot(page, house, 'Isaura Belmontes', 'm10416');
      for (const target of ['EnrollUserForAuctionMutation', 'placeOnlineBid'])
        await desk('faults', { target, effect: 'deny', message: 'Internal server error' });
      await press(page, /^Place Bid/i);
      await continueButton(page).click();
      await declare(page);
      await confirmButton(page).click();
      await closeSuccess(page);
      await sees(page, 'INCREASE YOUR BID');
    },
  },
  {
    name: 'Bid flow: whose session ends while they register is asked to sign in, not left to guess',
    async run({ page, house, desk }) {
      await openFirstLot(page, house, 'Isaura Belmontes', 'm10416');
      await press(page, /^Place Bid/i);
      await continueButton(page).click();
      await declare(page);
      await desk('faults', { target: 'EnrollUserForAuctionMutation', effect: 'hold' });
      await confirmButton(page).click();
      await desk('clients/blue/sign-out', {});
      await sees(page, /please log in or sign up/);
      await continueButton(page).waitFor();
    },
  },
  {
    name: 'Bid flow: a lot that comes up while a bid in advance is confirmed leads to its room',
    async run({ page, house, desk }) {
      await openFirstLot(page, house, 'Felix Ardenvale', 'g10403');
      await press(page, /^Place Bid/i);
      await continueButton(page).click();
      await confirmButton(page).waitFor();
      for (const command of ['hold', 'startAuction', 'openSession', 'openLot'])
        await desk(`sales/g10403/${command}`, { lotId: 'g10403-1' });
      await confirmButton(page).click();
      await sees(page, 'Live auction in progress. Join auction now.');
      await press(page, /^Place Bid/i);
      await sees(page, 'PRESS AND HOLD');
    },
  },
  {
    name: 'Bid flow: closing the success screen leaves a sale and a room that a push has opened',
    async run({ page, house, desk }) {
      await desk('sales/m10416/hold', {});
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await tapPush(desk, { kind: 'auction', id: 'm10416', clientId: 'arden' });
      await openLot(page, 4);
      await bidLeast(page);
      await sees(page, 'INCREASE YOUR BID');

      // The second session of this sale begins only after the first.
      await desk('sales/g10403/startAuction', {});
      await tapPush(desk, { kind: 'saleRoom', id: 'g10403', clientId: 'arden' });
      await press(page, 'Lots');
      await press(page, /^Morning Session/i);
      await press(page, /^Afternoon Session/i);
      await press(page, /^Lot 45\b/i);
      await bidLeast(page);
      await press(page, 'INCREASE BID');
    },
  },
];
