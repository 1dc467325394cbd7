import type { Locator, Page } from 'playwright-core';

/** A button by its whole name, or by a part of it that a pattern gives. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });

export const press = (page: Page, name: string | RegExp) => button(page, name).click();

/** Keys find what a mouse would miss. A hand rests in between: sooner ones belong to the last press. */
export async function pressEnter(target: Locator) {
  await target.page().waitForTimeout(450);
  await target.press('Enter');
}

/** How many results the filters promise; while they are counted, the button has no text. */
export const promisedResults = async (page: Page) =>
  /\d+/.exec(await button(page, /^Show \d+ results?$/).innerText())?.[0];

/** Waits until the client can read these words. */
export const sees = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();

/** Waits until what stands in the page has been drawn, and was on its way to the eye: only then can it be bid. */
export const untilDrawn = (page: Page) =>
  page.evaluate(async () => {
    for (let frames = 3; frames > 0; frames -= 1) await new Promise(requestAnimationFrame);
  });
