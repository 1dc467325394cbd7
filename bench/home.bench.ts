import type { Page } from 'playwright-core';
import type { Stage } from '../e2e/journey';
import { signIn } from '../e2e/signIn';
import type { Measurement } from './measurement';
import { onStage } from './onStage';

const turns = 7;

/** Milliseconds from the start of the app until something of it is drawn. */
async function startUntil(page: Page, testId: string): Promise<number> {
  await page.reload({ waitUntil: 'commit' });
  const time = await page.waitForFunction(
    (selector) => (document.querySelector(selector) ? performance.now() : 0),
    `[data-testid="${testId}"]`,
  );
  return time.jsonValue();
}

async function measure({ page: client, house, openWindow }: Stage): Promise<Measurement[]> {
  await client.goto(house);
  await signIn(client, 'Felix Ardenvale');
  await client.getByTestId('MyBidsItem').first().waitFor();
  const newcomer = await openWindow();
  await newcomer.goto(house);
  await newcomer.getByTestId('BoomerangScreenComponent').waitFor();

  // What else the machine does only adds to a time, so the fastest turn is the truest.
  let [bids, intro] = [Infinity, Infinity];
  for (let turn = 0; turn < turns; turn += 1) {
    await client.bringToFront();
    bids = Math.min(bids, await startUntil(client, 'MyBidsItem'));
    await newcomer.bringToFront();
    intro = Math.min(intro, await startUntil(newcomer, 'BoomerangScreenComponent'));
  }
  return [
    {
      name: `Home: from the start until a client sees their bids, ${bids.toFixed(0)} ms`,
      value: bids / intro,
      unit: 'times',
      ratioTo: `the ${intro.toFixed(0)} ms until a newcomer sees the intro`,
      aim: '1.5 or less',
    },
  ];
}

export const run = onStage('home', measure);
