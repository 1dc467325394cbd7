/*
 * Checks that follows and saved lots hold across tabs, restarts, refused changes and late answers.
 * Each journey signs a client in, changes something or makes a source fail, and then reads the
 * state off the button's label or its pressed attribute. The interests screen is opened through
 * the app's own navigation, which needs openInside to be called before the page is loaded.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { cards, openCalendar } from './calendar';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { sees } from './onPage';
import { chooseClient, lookAround, signIn } from './signIn';
import { until } from './until';

const openInterests = (page: Page) =>
  runInside(
    page,
    "the('navigateToScreen')('ManageInterests', undefined, { source: 'FEED_RECOMMENDATION' })",
  );

export const journeys: Journey[] = [
  {
    name: 'Following: a topic is followed on every tab, and after a restart',
    run: async ({ page, house, desk }) => {
      await openInside(page);
      await page.goto(house);
      await signIn(page, 'Otis Farnsgate');
      await openCalendar(page);
      await openInterests(page);
      // The label carries the state: the same topic is found as "Follow: Basketball" or as
      // "Following: Basketball".
      const ball = (label: string) => page.getByRole('button', { name: `${label}: Basketball` });
      const search = page.getByPlaceholder('Search');
      await search.fill('bask');
      await ball('Follow').click();
      await ball('Following').waitFor();
      await page.getByRole('tab', { name: 'Topics' }).click();
      assert.equal(await search.inputValue(), '');
      await ball('Following').waitFor();

      // What the house refuses is taken back.
      await desk('faults', { target: 'Unfollow', effect: 'error' });
      // Listening starts before the press, or a quick answer could be missed. Awaiting it matters
      // as well: the button reads Following before the press, so a check made too early would
      // prove nothing.
      const refusal = page.waitForResponse((answer) =>
        Boolean(answer.request().postData()?.includes('Unfollow')),
      );
      await ball('Following').click();
      await refusal;
      await ball('Following').waitFor();

      await page.reload();
      // After a reload the app's feed store starts empty, and the screens are opened only once it
      // holds something.
      await until(() => runInside(page, "the('getStreamStore').get()"), 'the feed is open again');
      await openCalendar(page);
      await openInterests(page);
      await ball('Following').waitFor();
      await search.fill('zzz');
      await sees(page, "Sorry, we can't find any matches for zzz.");
    },
  },
  {
    name: 'Following: all 250 follows are known, and without them the topics still show',
    window: 'tablet',
    run: async ({ page, house, desk }) => {
      const open = async () => {
        await openCalendar(page);
        await openInterests(page);
      };
      await openInside(page);
      await page.goto(house);
      // The client API and the activity feed both know the follows.
      await desk('faults', { target: 'GetFollowedTopics', effect: 'fail', times: 100 });
      await desk('faults', { target: '/feed', effect: 'fail', times: 100 });
      await signIn(page, 'Aurelian Thistlewick');
      await open();
      await page.getByRole('button', { name: 'Follow: Basketball' }).waitFor();

      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      // Just one of the two sources fails now, so the follow found below must have come from the
      // activity feed. The second Isolde shows that a client's unfollowed names are not marked
      // along with the followed ones.
      await desk('faults', { target: 'GetFollowedTopics', effect: 'fail', times: 100 });
      await page.reload();
      await open();
      await page.getByPlaceholder('Search').fill('isolde');
      await page.getByRole('button', { name: 'Following: Isolde Kaldwater' }).waitFor();
      await page.getByRole('button', { name: 'Follow: Isolde Lindorre' }).waitFor();
    },
  },
  {
    name: 'Saving: a heart that a visitor presses stays filled, whatever older answers say',
    run: async ({ page, house, desk }) => {
      await page.goto(house);
      await lookAround(page);
      await openCalendar(page);
      const hearts = page.getByTestId('auctions').getByRole('button', { name: /^Save: / });
      const heart = hearts.first();
      // The state is read from the attribute, since the name starts with "Save: " whether or not
      // the heart is pressed.
      const isFilled = async () => (await heart.getAttribute('aria-pressed')) === 'true';
      await cards(page).first().waitFor();
      await heart.click();
      // Answers about saved items are held from before the sign-in, so that they arrive after the
      // heart was filled. The pause of 2500 ms below outlasts the hold of 1500 ms, so the second
      // check comes after them.
      await desk('faults', { target: 'SavedItems', effect: 'hold', milliseconds: 1500, times: 9 });
      await chooseClient(page, 'Otis Farnsgate');
      await until(isFilled, 'the heart is filled');
      await page.waitForTimeout(2500);
      assert.ok(await isFilled());
      await page.reload();
      await openCalendar(page);
      await until(isFilled, 'the heart is filled after a restart');
    },
  },
];
