import assert from 'node:assert/strict';
import { readdirSync } from 'node:fs';
import type { Locator, Page } from 'playwright-core';
import type { Operation } from '@/api/codec';
import type { ScreenName } from '@/navigation/screens';
import { runInside } from './insideApp';
import type { Stage } from './journey';
import { tryAgain } from './tryAgain';
import { until } from './until';

/** A place on a page, where something is to stand. */
export type Place = (page: Page) => Locator;
export type Step = (page: Page) => Promise<unknown>;

export const id =
  (testId: string | RegExp): Place =>
  (page) =>
    page.getByTestId(testId);
export const text =
  (words: string | RegExp): Place =>
  (page) =>
    page.getByText(words);
export const button =
  (name: string | RegExp): Place =>
  (page) =>
    page.getByRole('button', { name });
/** On a page of the house's site. */
export const site =
  (words: string | RegExp): Place =>
  (page) =>
    page.frameLocator('iframe').last().getByText(words);

/** Screens behind the one in front have their boxes, too, but nobody sees or uses them. */
export const isInFront = (place: Place, page: Page) =>
  place(page)
    .evaluateAll((all) =>
      all.some(
        (one) => one.checkVisibility({ visibilityProperty: true }) && !one.closest('[inert]'),
      ),
    )
    // A page that gives way to the next one cannot be asked.
    .catch(() => false);

/** In one look: a message may be gone by the next. */
export const waitFor = (place: Place, page: Page) =>
  until(() => isInFront(place, page), `${String(place(page))} is on the screen in front`);

const inUse = (place: Place, page: Page) =>
  place(page).filter({ visible: true }).and(page.locator(':not([inert] *)')).first();

export const press =
  (place: Place): Step =>
  (page) =>
    inUse(place, page).click();
export const inOrder =
  (...steps: Step[]): Step =>
  async (page) => {
    for (const step of steps) await step(page);
  };

/** By the app's own functions: the ways to its screens have journeys of their own. */
export const inside =
  (script: string): Step =>
  (page) =>
    runInside(page, `void ${script}`);
export const push = (name: ScreenName, args = '{}') =>
  inside(`the('navigateToScreen')('${name}', undefined, ${args})`);
export const modal = (name: ScreenName, args = '{}') =>
  inside(`the('navigateToModal')('${name}', ${args})`);
export const sale = (auctionId: string, auctionType = 'Timed') =>
  inside(
    `the('navigateToAuction', 'navigateToLot')({ auction: ${JSON.stringify({ auctionId, auctionType })} })`,
  );
export const lot = (auctionId: string, nr: number, auctionType = 'Timed') =>
  inside(
    `the('navigateToLot', 'navigateToAuction')(${JSON.stringify({
      ...{ auctionId, lotId: `${auctionId}-${nr}`, auctionType, forcePush: true },
    })})`,
  );

/** The names of everything that the app asks over GraphQL. */
export async function nameOperations(): Promise<string[]> {
  const folder = new URL('../src/api/', import.meta.url);
  const files = readdirSync(folder).filter((file) => /^\w+\.ts$/.test(file));
  const modules: object[] = await Promise.all(
    files.map((file) => import(new URL(file, folder).href)),
  );
  return modules
    .flatMap((module) => Object.values(module) as Partial<Operation<never, unknown>>[])
    .flatMap((value) => (value?.query && value.name) || []);
}

export type Row = {
  /** From home to the page. */
  open: Step;
  /** What the client does once the page is there: then the request fails, and not on the way. */
  act?: Step;
  /** An operation's name, or the beginning of a path. */
  request: string;
  /** What the page says meanwhile; without a word, it offers another try. */
  says?: Place;
  /** The other try, where it is no button "Retry". */
  retry?: Step;
  /** Stands there once the request has been answered, and not before. */
  brings: Place;
  /** Half an answer will do: a web page shows it, and an order has been carried out by then. */
  bearsHalf?: boolean;
};

const retry = button('Retry');
export const noConnection = text('Network connection error. Please try again.');
export const noPage = text('Please check your connection and try again later');

/** How a request fails: refused, without an answer, broken off in the middle of it, or told nothing. */
const partial = ['half', 'empty'];
const failures = ['fail', 'drop', ...partial];

/** Whether something in sight turns or shimmers as long as no answer comes. */
const isWaiting = (page: Page) =>
  page.evaluate(() =>
    document.getAnimations().some(({ effect }) => {
      const { target } = effect as KeyframeEffect;
      if (!target || effect?.getTiming().iterations !== Infinity) return false;
      const { left, top, width, height } = target.getBoundingClientRect();
      const front = document.elementFromPoint(left + width / 2, top + height / 2);
      return front !== null && (front.contains(target) || target.contains(front));
    }),
  );

export async function goHome(page: Page, house: string) {
  await page.goto(house);
  await page.getByTestId('HomeScreenComponent').waitFor();
}

/** Sits out the longest time that a request or a sale room may take, until the page says that it gives up. */
async function sitOut(page: Page, says: Place) {
  for (let seconds = 0; seconds <= 150; seconds += 11) {
    if (await isInFront(says, page)) return;
    await page.waitForTimeout(500);
    await page.clock.fastForward(11_000);
  }
  await waitFor(says, page);
}

async function playRow(row: Row, effect: string, { page, house, desk }: Stage) {
  const fault = effect === 'silence' ? { effect: 'delay', milliseconds: 600_000 } : { effect };
  const damage = () => desk('faults', { target: row.request, ...fault, times: 9999 });
  if (!row.act) await damage();
  await goHome(page, house);
  await row.open(page);
  if (row.act) {
    await damage();
    await row.act(page);
  }
  const says = row.says ?? retry;
  await (effect === 'silence' ? sitOut(page, says) : waitFor(says, page));
  assert.equal(await isInFront(row.brings, page), false, 'what failed is there');
  await until(async () => !(await isWaiting(page)), 'nothing turns any more');
  await fetch(`${house}/desk/faults`, { method: 'DELETE' });
  if (row.retry) await row.retry(page);
  else await tryAgain(inUse(retry, page), () => isInFront(row.brings, page));
  await waitFor(row.brings, page);
  await until(async () => !(await isInFront(says, page)), 'what was said is no longer there');
}

/** Plays each row in the same window, and tells of all that fail. */
export async function playRows(rows: Row[], stage: Stage, effects = failures) {
  const findings: string[] = [];
  for (const [index, row] of rows.entries()) {
    const bearsHalf = row.bearsHalf ?? row.says === noPage;
    const fitting = effects.filter((name) => !(bearsHalf && partial.includes(name)));
    const effect = fitting[index % fitting.length]!;
    await playRow(row, effect, stage).catch(async (error: Error) => {
      findings.push(`${row.request} (${effect}): ${error.message}`);
      await fetch(`${stage.house}/desk/faults`, { method: 'DELETE' });
    });
  }
  if (findings.length > 0) throw new Error(findings.join('\n'));
}
