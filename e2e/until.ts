import assert from 'node:assert/strict';

/** Waits for what comes true a little later. */
export async function until(holds: () => Promise<unknown>, what: string) {
  for (let attempt = 0; attempt < 100; attempt += 1) {
    if (await holds()) return;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  assert.fail(`Never came true: ${what}`);
}
