import type { Page } from 'playwright-core';
import type { Stage } from './journey';
import { openInside, runInside } from './insideApp';
import { signIn } from './signIn';

/** The sale that is under way when the house opens. */
export const saleId = 'n10401';

/** Runs one of the desk's commands in the sale. */
export const commander =
  (desk: Stage['desk']) =>
  (command: string, order: object = {}) =>
    desk(`sales/${saleId}/${command}`, order);

/** Stops the auctioneer, with a lot open that takes bids. */
export async function holdOpenLot(desk: Stage['desk']) {
  const command = commander(desk);
  await command('hold');
  const { lots } = (await desk(`sales/${saleId}`)) as {
    lots: { id: string; state: string; withdrawn: boolean }[];
  };
  for (const { id, state } of lots) if (state === 'Opened') await command('close', { lotId: id });
  const next = lots.find(({ state, withdrawn }) => state === 'Published' && !withdrawn);
  await command('openLot', { lotId: next?.id });
}

/** Signs a client in and brings them into the room. */
export async function enterRoom(page: Page, house: string, client: string) {
  await openInside(page);
  await page.goto(house);
  await signIn(page, client);
  await runInside(
    page,
    `the('navigateToModal', 'navigateToDeepLinkedModal')('AuctionRoomScreen', { auctionId: '${saleId}' })`,
  );
  await bidButton(page).waitFor();
}

export const bidButton = (page: Page) => page.getByTestId('AuctionRoomPlaceBidButton');

/** Presses the button for so many milliseconds. */
export async function hold(page: Page, time: number) {
  const box = await bidButton(page).boundingBox();
  if (!box) throw new Error('The button is not in sight');
  await page.mouse.move(box.x + box.width / 2, box.y + box.height / 2);
  await page.mouse.down();
  await page.waitForTimeout(time);
  await page.mouse.up();
}
