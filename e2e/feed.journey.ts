/*
 * Runs a signed-in client through the activity feed while its query is made to fail, then checks
 * that the feed recovers. Each journey opens the house, sets faults through the desk, waits for
 * the Retry that the failure brings up, and presses or scrolls on from there. Faults outlive the
 * step that set them, so a journey must delete them before it expects an answer.
 */
import type { Journey } from './journey';
import { pressEnter } from './onPage';
import { signIn } from './signIn';
import { tryAgain } from './tryAgain';
import { turnWheel } from './turnWheel';

const feedQuestion = 'GetAggregatedFeedActivities';

export const journeys: Journey[] = [
  {
    name: 'My Feed: a client whose artists have no news finds topics that have, after a failed start',
    async run({ page, house, desk }) {
      await page.goto(house);
      // The fault is set before signing in, so that the first load of the feed already fails. The
      // high count leaves the app's own repeated attempts failing too, until the faults are
      // deleted.
      await desk('faults', { target: feedQuestion, effect: 'fail', times: 99 });
      await signIn(page, 'Isaura Belmontes');
      const block = page.getByTestId('forYouTestId');
      const retry = block.getByRole('button', { name: 'Retry' });
      await retry.waitFor();
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await tryAgain(retry, () => block.getByText('There are no updates').count());
      await block.getByText('Find Topics to Follow').click();
      await page.getByPlaceholder('Search').fill('watch');
      await page.getByRole('button', { name: 'Follow: Watches' }).click();
      await page.getByRole('button', { name: 'Following: Watches' }).waitFor();
      await page.goBack();
      // Going back must show cards in the same block that was empty before, which proves that the
      // new follow reached it.
      await block.getByTestId('AuctionCardSmall').first().waitFor();
    },
  },
  {
    name: 'My Feed: it goes on after a page that failed, down to its end',
    window: 'tablet',
    async run({ page, house, desk }) {
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await page.getByTestId('FeedSnippet').getByText('View All').click();
      const feed = page.getByTestId('FeedScreenComponent');
      const newest = feed.getByTestId('FeedPostHeader').first();
      await newest.waitFor();
      // Posts that could not be had anew stay, but do not pass for the latest.
      await desk('faults', { target: feedQuestion, effect: 'fail' });
      await pressEnter(feed.getByRole('button', { name: 'Refresh' }));
      const retry = feed.getByText('Retry');
      await retry.waitFor();
      await tryAgain(retry, async () => (await retry.count()) === 0);
      await newest.waitFor();

      const scrollTo = (text: string) =>
        turnWheel(page, 3000, () => feed.getByText(text).isVisible(), `"${text}" is reached`);
      // The first posts are loaded by now, so this failure strikes a later page, and Retry comes
      // into sight only by scrolling.
      await desk('faults', { target: feedQuestion, effect: 'fail', times: 99 });
      await scrollTo('Retry');
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await scrollTo('Modern Ink');
    },
  },
];
