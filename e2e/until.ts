import assert from 'node:assert/strict';
import { setTimeout as pause } from 'node:timers/promises';

/** Waits for what comes true a little later. */
export async function until(holds: () => Promise<unknown>, what: string) {
  for (let attempt = 0; attempt < 100; attempt += 1) {
    if (await holds()) return;
    await pause(100);
  }
  assert.fail(`Never came true: ${what}`);
}
