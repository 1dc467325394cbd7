import type { Page } from 'playwright-core';

/** What many journeys begin with. */
export const skipIntro = (page: Page) => page.getByText('Skip', { exact: true }).click();

/** Fills in the identity provider's page that is open in the app, and waits until the app goes on. */
export async function signIn(page: Page, client = 'Felix Ardenvale'): Promise<void> {
  const provider = page.frameLocator('iframe');
  await provider.getByText(client).click();
  await provider.getByRole('button', { name: 'Sign In' }).click();
  await page.getByTestId('login-webview-test-id').waitFor({ state: 'detached' });
}
