/*
 * Leads clients through onboarding, the one-time prompts and the notification settings, and checks
 * what the app remembers of each. The journeys act through the visible page and reload it to tell
 * stored state from state that lived only in memory. Where a state has no visible trace, they
 * write to local storage or read the events that the house was told. Most checks wait for
 * something to appear; a check that something stays away comes after a pause or after another
 * element has come.
 */
import assert from 'node:assert/strict';
import { openInside, runInside } from './insideApp';
import type { Locator } from 'playwright-core';
import type { Journey } from './journey';
import { chooseClient, signIn } from './signIn';
import { tapPush } from './tapPush';
import { toldEvents } from './told';
import { until } from './until';

/** Presses a button once the pages have come to rest: looking for it on its way would stop them. */
async function pressAtRest(button: Locator) {
  // Two readings in a row must agree, and the left edge must lie inside a screen 390 wide.
  // Readings of 390, 200, 24 and 24 pass only at the fourth: 390 is still outside, 200 and the
  // first 24 differ from the reading before. A button without a box gives undefined and never
  // counts as at rest.
  let last: number | undefined;
  await until(async () => {
    const x = (await button.boundingBox())?.x;
    const isAtRest = x !== undefined && x === last && x > 0 && x < 390;
    last = x;
    return isAtRest;
  }, 'the page has come');
  await button.click();
}

export const journeys: Journey[] = [
  {
    name: 'First run: a new client follows what they care about, and home shows it',
    async run({ page, house }) {
      const button = (name: string) => page.getByRole('button', { name, exact: true });
      await page.goto(house);
      await page.getByText('Skip', { exact: true }).click();
      await page.getByText('Login', { exact: true }).click();
      await chooseClient(page, 'Otis Farnsgate');
      await button('Get Started').click();

      await page.getByPlaceholder('Search topics').fill('bask');
      await button('Follow: Basketball').click();
      await button('Next').click();
      // What was searched for is forgotten, and what was followed is marked wherever it stands.
      await pressAtRest(button('Follow: Elsbeth Marrowgate'));
      await page.goBack();
      await button('Following: Basketball').waitFor();
      await button('Next').click();
      await button('Following: Elsbeth Marrowgate').waitFor();
      await button('Next').click();
      await button('Not Now').click();
      await page.getByTestId('FeedSnippetList').waitFor();

      await page.reload();
      await page.getByTestId('FeedSnippetList').waitFor();
      // The app is left before its events are read, so that no open page adds to them during the
      // comparison.
      await page.goto('about:blank');
      let steps: unknown[][] = [];
      // The list is kept outside the callback, so the comparison below sees the last one read.
      // Waiting for at least five, not exactly five, lets a surplus step fail there with the whole
      // list in view.
      await until(async () => {
        steps = (await toldEvents(house))
          .filter(({ event }) => event === 'Main Onboarding Interaction')
          .map(({ properties }) => [properties?.['Interaction type'], properties?.Page]);
        return steps.length >= 5;
      }, 'analytics know of every step');
      const [topics, artists] = ['onboarding - topics', 'onboarding - artists makers'];
      // The order follows the presses above: going back is told by the artists page that was left,
      // and the topics page then tells its Next a second time. Follows are not in this list.
      assert.deepEqual(steps, [
        ['search', topics],
        ['next', topics],
        ['back', artists],
        ['next', topics],
        ['next', artists],
      ]);
    },
  },
  {
    name: 'Prompts: a member learns once where their card is, and is asked for a review apart from it',
    async run({ page, house, desk }) {
      const spotlight = page.getByTestId('Spotlight_Button');
      const tab = (name: string) => page.getByRole('tab', { name, exact: true });
      await page.goto(house);
      await signIn(page, 'Isaura Belmontes');
      await page.getByTestId('homeHeader').waitFor();
      // The app's stored state is written directly, and the reload after it makes the app start
      // from these values.
      await page.evaluate(() => {
        localStorage.setItem('@QuorlensStore:reviewModalShowAgain', String(Date.now()));
        localStorage.setItem('@QuorlensStore:deviceSettings:appLaunchingNumber', '2');
      });
      await page.reload();
      await spotlight.waitFor();
      // Both coordinates go into one string, so that a plain comparison covers them: a box at 340,
      // 20 that is 24 by 24 gives "352 32". A button without a box makes this throw.
      const middle = async (button: Locator) => {
        const { x, y, width, height } = (await button.boundingBox())!;
        return `${x + width / 2} ${y + height / 2}`;
      };
      const real = await middle(page.locator('[data-testid=homeHeader] [aria-label=Account]'));
      await until(async () => (await middle(spotlight)) === real, 'the button is lit in its place');
      // Whoever is led elsewhere meanwhile has seen it.
      await tapPush(desk, { kind: 'lot', id: 'l10415-3', clientId: 'blue' });
      await page.getByRole('heading', { name: 'A Heriz runner' }).waitFor();
      await page.goBack();
      await page.getByTestId('homeHeader').waitFor();
      // An absence can't be waited for, so a late spotlight gets half a second to show itself
      // before the count.
      await page.waitForTimeout(500);
      assert.equal(await spotlight.count(), 0);

      // With the stored mark gone the spotlight shows once more, this time to be pressed.
      await page.evaluate(() => localStorage.removeItem('@QuorlensStore:PreferredSpotlightSeen'));
      await page.reload();
      await spotlight.click();
      await page.getByRole('button', { name: 'View Preferred Card' }).waitFor();

      await page.reload();
      await tab('Browse').click();
      await tab('For You').click();
      await page.getByRole('button', { name: 'Sad' }).click();
      assert.equal(await spotlight.count(), 0);
      await page.getByRole('button', { name: 'Give Feedback' }).click();
      await page.getByLabel('Add comment').fill('More clocks');
      await page.getByRole('button', { name: 'Submit' }).click();
      const thanks = page.getByText('We have received your feedback').first();
      await thanks.waitFor();
      // The thanks must have come and gone before the tabs change, so that the last check looks at
      // a screen without them.
      await thanks.waitFor({ state: 'detached' });
      await tab('Browse').click();
      await tab('For You').click();
      await page.waitForTimeout(500);
      assert.equal(await page.getByTestId('ReviewEngagementModal').count(), 0);
    },
  },
  {
    name: 'Notifications: the switch shows what the browser allows now, and the house keeps the wish',
    async run({ page, house }) {
      const allowed = page.getByRole('switch', { name: 'Allow notifications' });
      // The settings are opened through the app's own navigation. The void drops what the call
      // returns, so nothing has to be handed back from the page.
      const open = () =>
        runInside(page, "void the('navigateToModal')('NotificationsSettings', {})");
      const shows = (isOn: boolean) =>
        page
          .getByText(isOn ? 'Your notifications are turned on' : 'To enable notifications')
          .waitFor();
      await openInside(page);
      await page.context().grantPermissions(['notifications']);
      await page.goto(house);
      await signIn(page, 'Otis Farnsgate');
      await page.getByTestId('homeHeader').waitFor();
      await open();
      // The browser already allows notifications here, yet they show as off until the client
      // presses the switch: permission and wish are both needed.
      await shows(false);
      await allowed.click();
      await shows(true);

      // Only the browser's permission changes from here on. The switch isn't pressed again, so its
      // return to on rests on the wish that was kept.
      await page.context().clearPermissions();
      await shows(false);
      await page.context().grantPermissions(['notifications']);
      await shows(true);
      await page.reload();
      await page.getByTestId('homeHeader').waitFor();
      await open();
      await shows(true);
    },
  },
];
