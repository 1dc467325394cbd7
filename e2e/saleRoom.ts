import type { Page } from 'playwright-core';
import { openSale } from './calendar';
import type { Stage } from './journey';
import { untilDrawn } from './onPage';
import { signIn } from './signIn';
import { tryAgain } from './tryAgain';

/** The sale that is under way when the house opens. */
const saleId = 'n10401';

/** Runs one of the desk's commands in the sale. */
export const commander =
  (desk: Stage['desk']) =>
  (command: string, order: object = {}) =>
    desk(`sales/${saleId}/${command}`, order);

/** Stops the auctioneer while a lot without reserve takes bids. */
export async function holdOpenLot(desk: Stage['desk']) {
  const command = commander(desk);
  await command('hold');
  const { lots } = (await desk(`sales/${saleId}`)) as { lots: { id: string; state: string }[] };
  for (const { id, state } of lots) {
    if (state === 'Opened' || state === 'ConfirmSaleResult') await command('close', { lotId: id });
  }
  await command('openLot', { lotId: `${saleId}-7` });
}

/** The address at which the house's site shows a lot. */
export async function linkToLot(house: string, auctionId: string, nr = 1): Promise<string> {
  const query = `{ auction(auctionId: "${auctionId}") { lots { url } } }`;
  const answer = await fetch(`${house}/customer/graphql`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ query }),
  });
  const { data } = (await answer.json()) as { data: { auction: { lots: { url: string }[] } } };
  return `${house}/site${data.auction.lots[nr - 1]?.url}`;
}

/** Follows a link to the first lot of a sale and signs a client in on the way. */
export async function openFirstLot(page: Page, house: string, client: string, auctionId: string) {
  await page.goto(`${house}/?link=${encodeURIComponent(await linkToLot(house, auctionId))}`);
  await signIn(page, client);
}

/** Follows a link to a lot, and goes from there to the one that is being sold. */
export async function enterRoom(page: Page, house: string, client: string) {
  await openFirstLot(page, house, client, saleId);
  // Its card slides in: a click can miss it.
  const card = page.getByRole('button', { name: 'Current Bid:' });
  await tryAgain(card, () => bidButton(page).isVisible());
}

/** Finds a sale that is under way among all others, and joins it. */
export async function joinSale(page: Page, house: string, client: string, title: string) {
  await page.goto(house);
  await signIn(page, client);
  await openSale(page, title);
  await page.getByRole('button', { name: 'JOIN AUCTION' }).click();
}

export const bidButton = (page: Page) => page.getByTestId('AuctionRoomPlaceBidButton');

async function pointAtButton(page: Page) {
  await untilDrawn(page);
  const box = await bidButton(page).boundingBox();
  if (!box) throw new Error('The button is not in sight');
  await page.mouse.move(box.x + box.width / 2, box.y + box.height / 2);
  return box;
}

/** On a busy machine the app counts late how long its button is held: until the bid goes out. */
export const untilBid = (page: Page) =>
  page.waitForRequest((request) => request.postData()?.includes('placeOnlineBid') ?? false);

export async function hold(page: Page) {
  await pointAtButton(page);
  const bid = untilBid(page);
  await page.mouse.down();
  await bid;
  await page.mouse.up();
}

/** Thinks better of it while the button is down. */
export async function slideOff(page: Page) {
  const { x, y } = await pointAtButton(page);
  // Sent together: on a busy machine a way back and forth can take longer than the hold.
  await Promise.all([page.mouse.down(), page.mouse.move(x, y - 100)]);
  await page.waitForTimeout(1000);
  await page.mouse.up();
}

/** The amounts that the app has sent as bids since this was last called. */
export function bidsOf(page: Page): () => number[] {
  const sent: number[] = [];
  page.on('request', (request) => {
    type Sent = { operationName?: string; variables?: { amount: number } };
    const { operationName, variables } = (request.postDataJSON() ?? {}) as Sent;
    if (operationName === 'placeOnlineBid' && variables) sent.push(variables.amount);
  });
  return () => sent.splice(0);
}
