import assert from 'node:assert/strict';
import { completeProfile } from './bidder';
import { windows, type Journey } from './journey';
import { press } from './onPage';
import { chooseClient, lookAround, signIn } from './signIn';
import { toldEvents } from './told';
import { until } from './until';

export const journeys: Journey[] = [
  {
    name: 'The account menu leads a new client to what is missing, and follows when it is there',
    async run({ page, house, desk }) {
      await page.goto(house);
      await lookAround(page);
      await press(page, 'Account');
      await press(page, 'Login');
      await chooseClient(page, 'Wren Halloway-Pike');
      await page.getByText('Ms Wren Halloway-Pike').waitFor();
      assert.equal(await page.getByText('My Open Invoices').count(), 0);

      await press(page, 'Learn more');
      // Who may not upload a document yet reads about it over the form.
      const formPage = 'iframe[data-address*="/buy/register"]';
      const form = page.frameLocator(formPage);
      // It slides in, of which its frame sees nothing, and would be pressed by a click on trial.
      await page.locator(formPage).hover();
      await form.getByLabel('City').fill('Paris');
      await form.getByText('how to upload it').click();
      const help = page.frameLocator('iframe[data-address*="how-to-upload-id"]');
      await help.getByRole('heading', { name: 'How to upload an identity document' }).waitFor();
      await press(page, 'Close');
      assert.equal(await form.getByLabel('City').inputValue(), 'Paris');
      await completeProfile(page);
      await page.getByText('Submit your ID in order to bid.').waitFor();
      await page.getByText('My Open Invoices').waitFor();

      // The document is checked while the client is elsewhere.
      await press(page, 'Settings');
      await page.getByText('Delete Account').waitFor();
      await desk('clients/basic', { document: 'valid' });
      await press(page, 'Back');
      await page.getByText('Submit your ID in order to bid.').waitFor({ state: 'detached' });
    },
  },
  {
    name: 'Settings: a mail for a new password; a deletion that fails says so, another signs out',
    async run({ page, house, desk }) {
      await page.goto(house);
      await signIn(page, 'Otis Farnsgate');
      await press(page, 'Account');
      await press(page, 'Settings');
      await press(page, 'Change Password');
      await page.getByText('You have been sent an email').waitFor();
      await press(page, 'OK');
      const { mails } = (await desk('state')) as { mails: { to: string }[] };
      assert.equal(mails[0]?.to, 'otis@quorlen.example');

      const deleteAccount = async () => {
        await press(page, 'Delete Account');
        await press(page, 'Yes');
      };
      await desk('faults', { target: 'deleteCustomerProfile', effect: 'error', times: 1 });
      await deleteAccount();
      await page.getByText('Unfortunately something went wrong').waitFor();
      await press(page, 'OK');
      await deleteAccount();
      await page.getByRole('button', { name: 'Login', exact: true }).waitFor();
      assert.equal(await page.getByText('Otis').count(), 0);
    },
  },
  {
    name: 'Pages of the account have a way back of their own',
    async run({ page, house, desk }) {
      // What the house could not tell at the sign-in is asked again with the menu.
      await desk('faults', { target: 'UserAuctionInterestDataQuery', effect: 'fail', times: 1 });
      await page.goto(house);
      await signIn(page, 'Theodora Vantongeren');
      await press(page, 'Account');
      await press(page, 'My Viewing Room');
      const room = page.frameLocator('iframe[data-address*="viewing-room"]');
      await room.getByRole('listitem').getByRole('link').first().click();
      await room.getByRole('img').waitFor();
      await press(page, 'Back');
      await room.getByText('three works').waitFor();
      await press(page, 'Next');
      await room.getByRole('img').waitFor();
      await press(page, 'Close');

      await press(page, 'My Profile');
      const profile = page.frameLocator('iframe[data-address*="profile"]');
      await profile.getByText('Close').waitFor();
      await desk('faults', { target: '/site', effect: 'fail', times: 1 });
      await profile.getByText('Help with your account').click();
      // The page that was asked for comes, not the first one.
      await press(page, 'Retry');
      await profile.getByRole('button', { name: 'Back' }).click();
      await profile.getByRole('button', { name: 'Close' }).click();
      await page.getByText('View Preferred Card').waitFor();
    },
  },
  {
    name: 'A membership card that a link has opened stands alone when the phone is turned',
    async run({ page, house }) {
      await page.goto(house);
      // Home would show members where their card is, sooner or later.
      await page.evaluate(`localStorage['@QuorlensStore:PreferredSpotlightSeen'] = 'true'`);
      await signIn(page, 'Theodora Vantongeren');
      await page.getByRole('button', { name: 'Account', exact: true }).waitFor();
      await page.goto(`${house}/?link=quorlens://preferred-card`);
      await page.getByText('MEMBER NUMBER').waitFor();
      await press(page, 'Contact');
      await page.getByText('UK (domestic)').waitFor();

      const { width, height } = windows.phone;
      await page.setViewportSize({ width: height, height: width });
      await page.getByText('UK (domestic)').waitFor({ state: 'detached' });
      assert.equal(await page.getByText('Platinum', { exact: true }).count(), 0);
      await page.getByText(`12/${new Date().getFullYear()}`).waitFor();

      await page.setViewportSize({ width, height });
      await page.getByText('Platinum', { exact: true }).waitFor();
      await press(page, 'Back');
      await page.getByText('MEMBER NUMBER').waitFor({ state: 'detached' });
      await page.getByRole('button', { name: 'Account', exact: true }).waitFor();

      await page.goto('about:blank');
      const steps = [
        'Viewed Preferred Screen',
        'Contact Modal Viewed',
        'Contact Modal Interaction',
      ];
      await until(async () => {
        const told = await toldEvents(house);
        return steps.every((step) => told.some(({ event }) => event === step));
      }, 'analytics know of the card and its contacts');
    },
  },
];
