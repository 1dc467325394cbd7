import type { Page } from 'playwright-core';

/** What journeys to a bid have in common: the questions of the house, and the end. */

const site = (page: Page) => page.frameLocator('iframe[data-address*="/buy/register"]').last();

export async function completeProfile(page: Page) {
  for (const field of ['Telephone', 'Address', 'City'])
    await site(page).getByLabel(field).fill('1');
  await site(page).getByRole('checkbox').check();
  await site(page).getByRole('button', { name: 'Finish registration' }).click();
}

export async function addCard(page: Page) {
  for (const field of ['Name on the card', 'Card number'])
    await site(page).getByLabel(field).fill('1');
  await site(page).getByRole('button', { name: 'Save' }).click();
}

/** What is said once in each sale. */
export async function declare(page: Page, bidder = 'myself or my company') {
  await page.getByText(`I am bidding for ${bidder}`).click();
  await page.getByRole('checkbox', { name: 'Conditions of Business' }).click();
}

export async function closeSuccess(page: Page) {
  const heading = page.getByRole('heading', { name: 'Bid placed' });
  await heading.waitFor();
  // A message that still stands has such a button, too.
  await page.getByRole('button', { name: 'Close' }).last().click();
  await heading.waitFor({ state: 'detached' });
}
