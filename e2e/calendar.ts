import type { Page } from 'playwright-core';

/** Home has such cards, too. */
export const cards = (page: Page) => page.getByTestId('auctions').getByTestId('AuctionsCard');

/** The lots of the sale in front. */
export const lotRows = (page: Page) => page.getByTestId(/^timed-auction-lot-cell/);

export const openCalendar = (page: Page) =>
  page.getByRole('tab', { name: 'Auctions', exact: true }).click();

/** Finds a sale in the calendar, among all that are on or to come. */
export async function openSale(page: Page, title: string) {
  await openCalendar(page);
  await cards(page).filter({ hasText: title }).click();
}
