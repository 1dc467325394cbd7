import assert from 'node:assert/strict';
import { setTimeout as pause } from 'node:timers/promises';

/** A machine that is busy with other journeys lets people wait. */
export const patience = 60_000;

/** Waits for what comes true a little later. */
export async function until(holds: () => Promise<unknown>, what: string) {
  const end = Date.now() + patience;
  do {
    if (await holds()) return;
    await pause(100);
  } while (Date.now() < end);
  assert.fail(`Never came true: ${what}`);
}
