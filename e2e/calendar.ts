import type { Page } from 'playwright-core';
import { until } from './until';

/** Home has such cards, too. */
export const cards = (page: Page) => page.getByTestId('auctions').getByTestId('AuctionsCard');

/** The lots of the sale in front. */
export const lotRows = (page: Page) => page.getByTestId(/^timed-auction-lot-cell/);

export const openCalendar = (page: Page) =>
  page.getByRole('tab', { name: 'Auctions', exact: true }).click();

/** Finds a sale in the calendar, among all that are on or to come. */
export async function openSale(page: Page, title: string) {
  await openCalendar(page);
  const card = cards(page).filter({ hasText: title });
  await until(async () => {
    if ((await card.count()) > 0) return true;
    // Those far below are drawn as the client comes closer.
    await cards(page)
      .last()
      .evaluate((lowest) => lowest.scrollIntoView());
    return false;
  }, `${title} is in the calendar`);
  await card.click();
}
