import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Journey } from './journey';
import { press } from './onPage';
import { lookAround, signIn } from './signIn';

async function checkForUpdate(page: Page) {
  await press(page, 'Account');
  await press(page, 'Check for Update');
}

/** The button of the dialog: its backdrop and the menu behind it can be closed, too. */
const closeDialog = (page: Page) =>
  page.getByRole('dialog').getByRole('button', { name: 'Close', exact: true }).last().click();

export const journeys: Journey[] = [
  {
    name: 'An update is news until it runs, is installed without another download, and outlives a lost line',
    async run({ page, house, desk }) {
      await page.goto(house);
      await lookAround(page);
      await checkForUpdate(page);
      await page.getByText('App up to date').waitFor();
      await closeDialog(page);

      // The next start fetches it in the background, and goes on with the version that runs.
      await desk('releases', {});
      const fetched = page.waitForResponse(/\/updates\/packages\//);
      await page.reload();
      await (await fetched).finished();
      await checkForUpdate(page);
      await page.getByText('Update Available').waitFor();
      const restart = page.waitForEvent('load');
      await press(page, 'Update');
      await restart;
      await press(page, 'Account');
      await page.getByText('Version 1.0.0 (v1)').waitFor();

      await desk('releases', {});
      // Browsers try again over every line that they hold.
      await desk('faults', { target: '/updates/packages', effect: 'drop', times: 20 });
      await press(page, 'Check for Update');
      await press(page, 'Update');
      await page.getByText('Something went wrong', { exact: true }).waitFor();
      await closeDialog(page);
      await page.reload();
      await press(page, 'Account');
      await page.getByText('Version 1.0.0 (v1)').waitFor();
    },
  },
  {
    name: 'A build that is too old is told so once, and led to the store whenever it asks',
    async run({ page, house, desk }) {
      await desk('releases', { appVersion: '2.0.0' });
      await page.goto(house);
      await lookAround(page);
      await page.getByText('Version 2.0.0 is available').waitFor();
      await press(page, 'Cancel');

      await checkForUpdate(page);
      await page.getByText('Update Available').waitFor();
      await press(page, 'Update');
      await page.getByText('New version available').waitFor();
      const store = page.waitForEvent('popup');
      await page.getByRole('alertdialog').getByRole('button', { name: 'Update' }).click();
      await (await store).getByText('In the App Store').waitFor();
      assert.equal(await page.getByText('App up to date').count(), 0);
    },
  },
  {
    name: 'A developer tries a branch, over a lost line first, and moves to another back end',
    async run({ page, house, desk }) {
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await press(page, 'Account');
      await press(page, 'Switch Branch');
      const branch = page.getByRole('radio', { name: 'evening-room' });
      await desk('faults', { target: '/updates/check', effect: 'fail', times: 1 });
      await branch.click();
      await page.getByText('something went wrong').waitFor();
      await page.getByTestId('CTA_Button').click();
      const restart = page.waitForEvent('load');
      await branch.click();
      await restart;
      await press(page, 'Account');
      await page.getByText('Version 1.0.0 (v1)').waitFor();
      await press(page, 'Switch Branch');
      await page.getByText('evening-room (v1)').waitFor();
      await page.goBack();

      await press(page, 'Switch APIS');
      const develop = page.getByRole('radio', { name: 'Develop' });
      await develop.click();
      await page.getByRole('radio', { name: 'Develop', checked: true }).waitFor();
      await page.goBack();
      await page.getByRole('button', { name: 'Login', exact: true }).waitFor();
      await page.reload();
      await page.getByText('Start Browsing').click();
      await press(page, 'Account');
      await press(page, 'Switch APIS');
      await page.getByRole('radio', { name: 'Develop', checked: true }).waitFor();
    },
  },
];
