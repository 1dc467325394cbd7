/*
 * Takes clients from wanting to bid to being registered for a sale, both in the sale room and from
 * the page of a lot. The desk changes a client's status or documents between two presses, so the
 * journeys show that the house is asked again at each step and earlier answers are not relied on.
 * Two of them delay the registration itself, to let a client declare something different while it
 * is still under way. accountIn looks inside the app to tell which account was registered in the
 * end.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { addCard, closeSuccess, completeProfile, declare } from './bidder';
import { openInside, runInside } from './insideApp';
import type { Journey, Stage } from './journey';
import { button, press, pressEnter, sees } from './onPage';
import { bidButton, joinSale, openFirstLot } from './saleRoom';

/**
 * Gives undefined both when the client is not registered for the sale and when the registration
 * names no account. Works only on a page that openInside has prepared before it was loaded.
 */
const accountIn = async (page: Page, auctionId: string) => {
  // The cast is not checked at run time: if the app's answer changes its shape, this throws or
  // finds nothing.
  const { value } = (await runInside(page, `the('getUserAuctionInterestData')()`)) as {
    value: { registeredAuctionsV2: { auctionId: string; accountId?: string }[] };
  };
  return value.registeredAuctionsV2.find((one) => one.auctionId === auctionId)?.accountId;
};

const order = 'EnrollUserForAuctionMutation';

/** As long as the app waits for it: time enough to come back and to declare something else. */
const delayOrder = (desk: Stage['desk']) =>
  desk('faults', { target: order, effect: 'delay', times: 1, milliseconds: 9000 });

/** The dialog on what to do before one may bid. */
async function readRefusal(page: Page) {
  await sees(page, /^Action needed to bid/i);
  // The last button of that name, since the screen behind the dialog may have a Close of its own.
  await page.getByRole('button', { name: 'Close' }).last().click();
}

export const journeys: Journey[] = [
  {
    name: 'Enrolment: a client who may not bid yet registers, is identified and gets a paddle',
    async run({ page, house, desk }) {
      await openInside(page);
      await joinSale(page, house, 'Wren Halloway-Pike', 'Modern Evening Auction');
      await press(page, 'SELECT ACCOUNT TO PLACE BID');

      const site = page.frameLocator('iframe[data-address*="/buy/register"]');
      await site.getByLabel('Telephone').waitFor();
      // Set once the form is there, so the single failure meets the sending and not the loading.
      // The Retry after it then succeeds.
      await desk('faults', { target: '/site/buy/register', effect: 'fail', times: 1 });
      await completeProfile(page);
      await press(page, 'Retry');
      // All that was filled in is still there.
      await site.getByRole('button', { name: 'Finish registration' }).click();

      // Being registered is not enough yet: this press leads to a step the client cancels, and
      // only a valid document lets the next press reach the accounts.
      await press(page, 'SELECT ACCOUNT TO PLACE BID');
      await press(page, 'Cancel');
      await desk('clients/basic', { document: 'valid' });
      await press(page, 'SELECT ACCOUNT TO PLACE BID');
      // The number is not known beforehand, only that it begins with 6, as in '600123 (Wren
      // Halloway-Pike)'.
      await page.getByText(/^6\d+ \(Wren Halloway-Pike\)$/).waitFor();
      await declare(page);
      // Pressed by keyboard, because the focus is what is looked at after the button has gone.
      await pressEnter(button(page, 'SELECT ACCOUNT'));
      await page.getByText('SELECT ACCOUNT TO PLACE BID').waitFor({ state: 'detached' });
      // The button that has led here is gone: the keyboard goes on where bids are made.
      await page.locator('[aria-label=Bids]:focus').waitFor();
      // A missing account becomes an empty text, which fails the match instead of being passed on
      // as undefined.
      assert.match((await accountIn(page, 'n10401')) ?? '', /^6/);
    },
  },
  {
    name: 'Enrolment: a client with several accounts chooses one, adds a card to it, and finds it again',
    window: 'tablet',
    async run({ page, house, desk }) {
      await desk('sales/g10402/startAuction', {});
      await openInside(page);
      await joinSale(page, house, 'Felix Ardenvale', 'Important Watches');
      // The sale has just begun: the bar may change under the hand.
      await pressEnter(button(page, 'SELECT ACCOUNT TO PLACE BID'));
      // The account shown at first also opens the choice; the radio button and Done then change it
      // to 400102.
      await page.getByText('400101 (Felix Ardenvale)').click();
      await page.getByRole('radio', { name: '400102 (Ardenvale Holdings)' }).click();
      await page.getByText('Done').click();
      await declare(page);

      await press(page, 'SELECT ACCOUNT');
      const site = page.frameLocator('iframe[data-address*="/buy/register"]');
      // The site for the card has to speak of the account just chosen, not of the first one.
      await site.getByText('Purchases in Geneva with account 400102').waitFor();
      await addCard(page);

      // Meanwhile a part of the profile has been found missing.
      await desk('clients/arden', { status: 'MissingInformation' });
      await press(page, 'SELECT ACCOUNT');
      await completeProfile(page);
      await press(page, 'SELECT ACCOUNT TO PLACE BID');
      await declare(page);
      await press(page, 'SELECT ACCOUNT');
      await page.getByText('SELECT ACCOUNT TO PLACE BID').waitFor({ state: 'detached' });
      // The account was chosen once, before the card and the profile came in between, and is not
      // chosen again after them; 400101 here would mean it was forgotten.
      assert.equal(await accountIn(page, 'g10402'), '400102');
    },
  },
  {
    name: 'Enrolment: what the house says now decides who may bid, not what it said at the sign-in',
    async run({ page, house, desk }) {
      await desk('sales/m10416/hold', {});
      await openFirstLot(page, house, 'Ansel Wickstead', 'm10416');
      await press(page, /^Place Bid/i);
      await press(page, /^continue to confirm/);
      await press(page, 'Cancel');
      // Changed without reloading the page: the same press that was cancelled a moment ago now
      // leads on to the declaration.
      await desk('clients/nobidauth', { status: 'Transactional', document: 'valid' });
      await press(page, /^continue to confirm/);
      await declare(page);

      // Comes after the declaration, so the refusal must arise at the very last press.
      await desk('clients/nobidauth', { status: 'NotAllowedToBid' });
      await press(page, /Confirm bid button$/);
      await readRefusal(page);
      await desk('clients/nobidauth', { status: 'Transactional' });
      // The refusal leaves the confirm step standing, so the same button works as soon as the
      // house allows it.
      await press(page, /Confirm bid button$/);
      await closeSuccess(page);

      await press(page, /^Increase/i);
      await press(page, /^continue to confirm/);
      // A client who has already bid in this sale is still asked anew: the second bid stops for
      // the missing profile, then goes out from the same step.
      await desk('clients/nobidauth', { status: 'MissingInformation' });
      await press(page, /Confirm bid button$/);
      await completeProfile(page);
      await press(page, /Confirm bid button$/);
      await closeSuccess(page);
    },
  },
  {
    name: 'Enrolment: who is registered meanwhile, in another way than they now declare, reads it before they bid',
    async run({ page, house, desk }) {
      await desk('sales/p10413/hold', {});
      await openFirstLot(page, house, 'Felix Ardenvale', 'p10413');
      await press(page, /^Place Bid/i);
      const goOn = () => press(page, /^continue to confirm/);
      const confirm = () => press(page, /Confirm bid button$/);
      await goOn();
      await declare(page);
      // Holds back just the first registration, for 9 seconds, which leaves time to go back and
      // declare otherwise.
      await delayOrder(desk);
      // Begins to listen before the press that sends the order, or the answer could be missed. It
      // is told from other requests by the mutation's name in the body.
      const isRegistered = page.waitForResponse((response) =>
        Boolean(response.request().postData()?.includes(order)),
      );
      await confirm();
      await page.goBack();

      await goOn();
      await page.getByText('400101 (Felix Ardenvale)').click();
      await page.getByRole('radio', { name: '400102 (Ardenvale Holdings)' }).click();
      await page.getByText('Done').click();
      await declare(page, 'someone else');
      // From here the house has the client under 400101 for themselves, while the page holds a
      // newer declaration: 400102 for someone else.
      await isRegistered;
      // This press must not bid. It brings the notice that the first registration stands, and only
      // the second press, after the conditions have gone, places the bid.
      await confirm();
      await sees(page, /with account 400101. You bid for yourself/);
      await page.getByText('Conditions of Business').waitFor({ state: 'detached' });
      await confirm();
      await closeSuccess(page);
    },
  },
  {
    name: 'Enrolment: the same is told in the room, where the question has no use any more',
    async run({ page, house, desk }) {
      await desk('sales/hk0407/startAuction', {});
      await joinSale(page, house, 'Felix Ardenvale', 'Important Chinese Art');
      await press(page, 'SELECT ACCOUNT TO PLACE BID');
      await declare(page);
      // Set right before the order leaves, so that the client can step out and come back in while
      // it is pending.
      await delayOrder(desk);
      await press(page, 'SELECT ACCOUNT');
      // A step back while the question still leaves would only close that.
      const forSomeoneElse = page.getByText('I am bidding for someone else');
      await forSomeoneElse.waitFor({ state: 'detached' });
      await page.goBack();
      await press(page, 'JOIN AUCTION');
      await pressEnter(button(page, 'SELECT ACCOUNT TO PLACE BID'));
      // Declares the opposite of the order still under way. Once that is answered, the notice has
      // to tell what really holds.
      await forSomeoneElse.click();
      await sees(page, 'You are registered with account 400101. You bid for yourself');
      // With the registration in place, the question gives way to the button for bidding, with no
      // further press.
      await bidButton(page).waitFor();
    },
  },
  {
    name: 'Enrolment: the room, too, asks once more before it turns anybody away',
    async run({ page, house, desk }) {
      await joinSale(page, house, 'Ansel Wickstead', 'Modern Evening Auction');
      await press(page, 'SELECT ACCOUNT TO PLACE BID');
      // The refusal comes first, so that the next press has an old answer it could wrongly go by.
      await readRefusal(page);
      await desk('clients/nobidauth', { status: 'Transactional', document: 'valid' });
      await press(page, 'SELECT ACCOUNT TO PLACE BID');
      await declare(page);
      // Meanwhile a part of the profile has been found missing.
      await desk('clients/nobidauth', { status: 'MissingInformation' });
      await press(page, 'SELECT ACCOUNT');
      await completeProfile(page);
      await press(page, 'SELECT ACCOUNT TO PLACE BID');
      await declare(page);
      // The declaration is made a second time after the profile is completed; this last press has
      // to get through.
      await press(page, 'SELECT ACCOUNT');
      await page.getByText('SELECT ACCOUNT TO PLACE BID').waitFor({ state: 'detached' });
    },
  },
];
