/**
 * Takes the picture in README.md: plays the app as on a phone, and puts four of its pages side by side.
 * Run by hand after a change of these: npx tsx scripts/drawReadme.ts
 */
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { declare } from '../e2e/bidder';
import type { Stage } from '../e2e/journey';
import { button, press } from '../e2e/onPage';
import { bidButton, commander, hold, holdOpenLot, linkToLot } from '../e2e/saleRoom';
import { signIn } from '../e2e/signIn';
import { play } from '../e2e/stage';
import { until } from '../e2e/until';
import { openBrowser } from './chromium';
import { exportWebApp, root } from './project';

/** Takes a page once it has all its pictures and nothing moves any more. */
function cameraFor(page: Page) {
  const awaited = new Set<unknown>();
  page.on('request', (request) => request.resourceType() === 'image' && awaited.add(request));
  page.on('requestfinished', (request) => awaited.delete(request));
  page.on('requestfailed', (request) => awaited.delete(request));
  return async () => {
    // Phones have no such button: there a page is pulled down.
    await page.addStyleTag({ content: '[aria-label="Refresh"] { visibility: hidden }' });
    let picture: Buffer = Buffer.alloc(0);
    await until(async () => {
      await page.waitForTimeout(1000);
      const before = picture;
      picture = await page.screenshot();
      return awaited.size === 0 && picture.equals(before);
    }, 'the page stands still');
    return picture;
  };
}

/** Pages that count no time, with bids that the desk makes: so each run gives the same picture. */
async function takePages({ page, house, desk }: Stage): Promise<Buffer[]> {
  const take = cameraFor(page);
  const openLot = async (saleId: string, nr: number) =>
    page.goto(`${house}/?link=${encodeURIComponent(await linkToLot(house, saleId, nr))}`);

  // Home shows the lots that close next, one each minute.
  const closing = 'sales/n10412';
  type Lots = { lots: { id: string; nr: number; state: string }[] };
  for (const { id, nr, state } of ((await desk(closing)) as Lots).lots) {
    if (nr < 15 && state !== 'Closed') await desk(`${closing}/close`, { lotId: id });
  }

  await page.goto(house);
  await signIn(page, 'Felix Ardenvale');
  await page.getByRole('tab', { name: 'Browse' }).click();
  const home = await take();

  await openLot('hk0407', 1);
  await button(page, 'PLACE BID').waitFor();
  const lot = await take();

  await press(page, 'PLACE BID');
  await press(page, /^continue to confirm/);
  await declare(page);
  await page.getByText('Starting Bid:').last().scrollIntoViewIfNeeded();
  const confirmation = await take();

  const command = commander(desk);
  await holdOpenLot(desk);
  for (const channel of ['Phone', 'Floor', 'Phone']) await command('bid', { channel });
  await openLot('n10401', 7);
  await bidButton(page).waitFor();
  await hold(page);
  await page.getByText('Your bid').waitFor();
  await command('bid');
  return [home, lot, await take(), confirmation];
}

/** The corners are clear, and the edges can be seen on white pages and on dark ones. */
const frame = 'border-radius: 28px; outline: 1px solid #80889480; outline-offset: -1px';

async function run(stage: Stage) {
  const pages = await takePages(stage);
  const { page } = stage;
  const width = page.viewportSize()!.width;
  const images = pages.map(
    (picture) =>
      `<img src="data:image/png;base64,${picture.toString('base64')}" width="${width}" style="${frame}">`,
  );
  await page.goto('about:blank');
  await page.setViewportSize({ width: 2000, height: 1000 });
  await page.setContent(`<div style="display: inline-flex; gap: 32px">${images.join('')}</div>`);
  const all = await page.locator('div').screenshot({ omitBackground: true });
  const file = join(root, 'README.webp');
  const { size } = await sharp(all).webp({ quality: 85, effort: 6 }).toFile(file);
  console.log(`${file}: ${Math.round(size / 1000)} kB`);
}

await exportWebApp();
const browser = await openBrowser();
const failure = join(root, 'dist/drawReadme.png');
await play(
  { name: 'README.md', hasDrawnPictures: true, scale: 1.5, run },
  browser,
  failure,
).finally(() => browser.close());
process.exit(0);
