import type { Page } from 'playwright-core';

/** The one on top: a link or a notification can lead on to a second. */
const signInPage = (page: Page) => page.locator('iframe[data-address*="/identity/"]').last();
export const signInForm = (page: Page) => signInPage(page).contentFrame();

/**
 * Fills in the form by the list of clients. The page slides in, of which those in its frame see nothing.
 * To try a click on the frame would press what lies at its middle.
 */
export async function fillIn(page: Page, name: string) {
  await signInPage(page).hover();
  await signInForm(page).getByText(name, { exact: true }).click();
}

/** Signs in on the sign-in page that is open, as the client of this name in its list. */
export async function chooseClient(page: Page, name: string) {
  await fillIn(page, name);
  await signInForm(page).getByRole('button', { name: 'Sign In' }).click();
  await signInPage(page).waitFor({ state: 'detached' });
}

/** Passes the intro; whoever signs in from now on is not shown around any more. */
async function skipIntro(page: Page) {
  await page.getByText('Skip', { exact: true }).click();
  await page.evaluate(() => localStorage.setItem('@QuorlensStore:OnboardingScreenSeen', 'true'));
}

/** Passes the screens with which the app greets a new user, as a visitor. */
export async function lookAround(page: Page) {
  await skipIntro(page);
  await page.getByText('Start Browsing').click();
}

/** Signs a client in from the screens with which the app greets a new user, and on to home. */
export async function signIn(page: Page, name: string) {
  await skipIntro(page);
  await page.getByText('Login', { exact: true }).click();
  await chooseClient(page, name);
}
