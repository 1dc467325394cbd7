/*
 * Follows clients through their bids and their saved things, and checks that lists stay truthful
 * when answers are late, fail or are overtaken by events. The journeys sign in, then use the desk
 * to delay or fail chosen requests or to change a sale, and compare what the page says before and
 * after. A fault stays until its times are used up or a DELETE to the desk lifts it, so it has to
 * be set after the loads that should still succeed. Lists grow by pages, hence the repeated
 * scrolling.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { openCalendar } from './calendar';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { chooseClient, lookAround, signIn } from './signIn';
import { toldEvents } from './told';
import { until } from './until';

/**
 * Needs a signed-in client who has bids: it waits for one of them at home before it opens the full
 * list, and returns once a sale is there.
 */
async function openMyBids(page: Page) {
  await page.getByTestId('MyBidsItem').first().waitFor();
  await page.getByRole('button', { name: 'View All' }).first().click();
  await page.getByTestId('AuctionCollectionItem').first().waitFor();
}

const openCollections = (page: Page) => page.getByTestId('tab-3').click();

const salesOf = (page: Page) => page.getByTestId('AuctionCollectionItem');

/**
 * Scrolls by the full height of the content, which is more than is left; the browser stops at the
 * end. Does nothing about pages still to come, so callers repeat it.
 */
const scrollToEnd = (page: Page, list: string) =>
  page.getByTestId(list).evaluate((element) => element.scrollBy(0, element.scrollHeight));

export const journeys: Journey[] = [
  {
    name: 'My Bids: whoever was outbid while they looked at the lot reads so on the way back',
    async run({ page, house, desk }) {
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await openMyBids(page);
      await page.getByText(/\d active bids/i).waitFor();
      const runner = page.getByTestId('AuctionCollectionLot').filter({ hasText: 'A Heriz runner' });
      // The lot is not on the first page. isVisible answers at once without waiting, so each
      // attempt scrolls and looks again.
      await until(async () => {
        await scrollToEnd(page, 'AuctionCollectionList');
        return runner.isVisible();
      }, 'the second page is there');
      // Makes sure the client leads before the rival bid, or the change below would prove nothing.
      await runner.getByText('The bid is with you').waitFor();
      await runner.click();
      await page.getByRole('heading', { name: 'A Heriz runner' }).waitFor();
      // 600,000 milliseconds are ten minutes, so the lists cannot be answered while the next steps
      // run, and anything new on them must come from elsewhere.
      for (const target of ['GetMyBidsWithAuction', 'GetMyBids']) {
        await desk('faults', { target, effect: 'delay', milliseconds: 600_000, times: 99 });
      }
      await desk('sales/l10415/bid', { lotId: 'l10415-3', amount: 90_000 });
      // Looks within the lot's page, so that the same words in the list cannot satisfy the wait.
      const lotPage = page.getByTestId('timed-lot-detail-test-id');
      await lotPage.getByText('You have been outbid').first().waitFor();
      await page.goBack();
      // The lists get no answer, but what the lot's page has learnt holds for them, too.
      await runner.getByText('You have been outbid').waitFor();
      // While the list cannot be refreshed, no lot in it may go on claiming to lead. The claims
      // return below once the faults are lifted.
      const leads = salesOf(page).getByText('The bid is with you');
      await until(async () => (await leads.count()) === 0, 'leads are no longer claimed');
      // Asked a second time because the step before has taken claims away; the outbid notice must
      // not have gone with them.
      await runner.getByText('You have been outbid').waitFor();
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await leads.first().waitFor();

      const turnTo = (name: string) => page.getByRole('tab', { name }).click();
      // parseInt keeps the digits in front and drops the words: '2 bids lost' gives 2. A text
      // without leading digits gives NaN, which equals nothing, so until would try again.
      const counted = async () =>
        Number.parseInt(await page.getByTestId('MyBidsUnderTabsComponent').innerText(), 10);
      await turnTo('won bids');
      // The count is read without a retry, so a won lot has to be on the page first.
      await page.getByText('Lot Sold').first().waitFor();
      const won = await counted();
      await turnTo('active bids');
      const active = await counted();
      await desk('sales/n10414/close', { lotId: 'n10414-1' });
      // Closing the lot moves it from one count to the other: 6 active and 2 won would become 5
      // and 3.
      await until(async () => (await counted()) === active - 1, 'the lot is sold');
      // The count is newer than the list of won lots, which is a moment late.
      await desk('faults', { target: 'GetMyBidsWithAuction', effect: 'delay', times: 1 });
      await turnTo('won bids');
      // Compared once and without waiting, since the count has to be right while the list of won
      // lots is still on its way.
      assert.equal(await counted(), won + 1);
      await salesOf(page).getByText('Six Birds II').waitFor();
      await page.getByRole('tab', { name: 'lost bids' }).click();
      await page.getByText('2 bids lost').waitFor();
    },
  },
  {
    name: 'My Bids: a page that fails leaves the sales before it, and the list comes to its end',
    async run({ page, house, desk }) {
      await page.goto(house);
      await signIn(page, 'Aurelian Thistlewick');
      await openMyBids(page);
      // Set after the list has opened, so the first page is there and the failure meets a later
      // one.
      await desk('faults', { target: 'GetMyBidsWithAuction', effect: 'fail', times: 99 });
      const retry = page.getByRole('button', { name: 'Retry' });
      await until(async () => {
        await scrollToEnd(page, 'AuctionCollectionList');
        return retry.isVisible();
      }, 'the next page fails');
      // The failure must leave the sales already loaded in place. The count does not wait, but
      // Retry is visible by now.
      assert.ok((await salesOf(page).count()) >= 5);
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      // Retry is not pressed: scrolling to the end again is enough to fetch the rest.
      await until(async () => {
        await scrollToEnd(page, 'AuctionCollectionList');
        return salesOf(page).filter({ hasText: 'Carpets & Textiles' }).isVisible();
      }, 'the last sale is there');
    },
  },
  {
    name: 'My Bids: who may not bid yet is invited on every tab to complete their profile',
    async run({ page, house }) {
      // Comes before goto, while runInside is used after the app has loaded; the wait for the home
      // screen makes sure of that.
      await openInside(page);
      await page.goto(house);
      await signIn(page, 'Wren Halloway-Pike');
      await page.getByTestId('HomeScreenComponent').waitFor();
      // Goes to the screen through the app's own navigation, because this client has no bids to
      // open it from at home.
      await runInside(
        page,
        "the('navigateToScreen')('MyBidsScreen', undefined, { source: 'MY_ACCOUNT' })",
      );
      for (const name of ['active bids', 'won bids', 'lost bids']) {
        await page.getByRole('tab', { name }).click();
        await page.getByRole('button', { name: 'Complete your profile' }).waitFor();
      }
      await page.getByRole('button', { name: 'Complete your profile' }).click();
      // Leaving the page counts as hidden, too, so this holds whether the screen is covered or
      // removed.
      await page.getByTestId('MyBidsScreenComponent').waitFor({ state: 'hidden' });
    },
  },
  {
    name: 'Collections: what is no longer saved stays until the client comes back from a lot',
    async run({ page, house }) {
      await page.goto(house);
      await signIn(page, 'Aurelian Thistlewick');
      await openCollections(page);
      const objects = page.getByTestId('ObjectCollection');
      await objects.getByText('45 items (sorted by date saved)').waitFor();
      const items = objects.getByTestId('CollectionItem');
      // Takes the last line of the card's text as its title: 'Lot 5\nA Vase' gives 'A Vase'. split
      // returns at least one piece, so pop finds something.
      const title = (await items.first().innerText()).split('\n').pop()!;
      await objects.locator('[aria-pressed="true"]').first().click();
      // The first heart that is no longer pressed shows that the removal has registered; only then
      // does it mean something that the item is still listed.
      await objects.locator('[aria-pressed="false"]').first().waitFor();
      await items.filter({ hasText: title }).waitFor();

      // The third item, so the client leaves by way of another lot than the one just removed.
      await items.nth(2).click();
      await page.getByTestId('FavoritesScreenComponent').waitFor({ state: 'hidden' });
      await page.goBack();
      // 45 less the one removed. Waiting for the new number first makes the count below, which
      // does not wait, reliable.
      await objects.getByText('44 items (sorted by date saved)').waitFor();
      assert.equal(await items.filter({ hasText: title }).count(), 0);

      await page.getByRole('button', { name: 'Upcoming Lots' }).click();
      await objects.getByRole('heading', { name: 'Accepting bids' }).waitFor();
      await objects.getByText(/items \(sorted by closing date\)/).waitFor();
    },
  },
  {
    name: 'Collections: a sale saved a moment ago over a slow line is there, and at home, too',
    async run({ page, house, desk }) {
      await page.goto(house);
      await signIn(page, 'Otis Farnsgate');
      await desk('faults', { target: 'Save', effect: 'delay', times: 9 });
      // Place counts from zero among the hearts that are named 'Save: ' at that moment. Returns
      // right after the click, without waiting for the house to answer.
      const save = async (place: number) => {
        await openCalendar(page);
        const hearts = page.getByTestId('auctions').getByRole('button', { name: /^Save: / });
        await hearts.nth(place).click();
      };
      await save(0);
      // Goes home while the save is still delayed, so the sale has to show up there without the
      // client doing more.
      await page.getByTestId('tab-0').click();
      const atHome = page.getByTestId('AuctionsSnippet').filter({ hasText: 'My Auctions' });
      await atHome.getByTestId('AuctionsCard').waitFor();
      await save(1);
      // Both saves may still be on their way here, yet the list has to come to 2 auctions.
      await openCollections(page);
      await page.getByTestId('auctions-tab').click();
      await page.getByText('2 auctions (sorted by date saved)').waitFor();
    },
  },
  {
    name: 'Collections: a list that could not be had is never called empty',
    window: 'tablet',
    async run({ page, house, desk }) {
      await page.goto(house);
      await signIn(page, 'Aurelian Thistlewick');
      await page.getByTestId('HomeScreenComponent').waitFor();
      // Set after the home screen is there, so that signing in is not disturbed and the lists fail
      // from their first load.
      for (const target of ['GetSavedLotsAndRetailItems', 'GetRegisteredAndSavedAuctions']) {
        await desk('faults', { target, effect: 'fail', times: 99 });
      }
      await openCollections(page);
      const screen = page.getByTestId('FavoritesScreenComponent');
      const retry = screen.getByRole('button', { name: 'Retry' });
      await retry.waitFor();
      // Checked after Retry has appeared, when the failure is settled; before that, an absent
      // empty notice would prove nothing.
      assert.equal(await screen.getByTestId('ScreenEmptyTab').count(), 0);
      await page.getByTestId('auctions-tab').click();
      // The same locator is looked up afresh at each use, so here it means the button on the
      // auctions tab.
      await retry.waitFor();
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      // Lifting the faults is enough to bring the list; Retry is not pressed.
      await screen.getByText('25 auctions (sorted by date saved)').waitFor();
      await screen.getByText('Learn More').first().click();
      await page.getByTestId('AuctionLearnMoreModal').waitFor();
    },
  },
  {
    name: 'Collections: a visitor signs in and follows a topic, and each view of a tab is told once',
    async run({ page, house }) {
      await page.goto(house);
      await lookAround(page);
      await openCollections(page);
      await page.getByRole('button', { name: 'Log In' }).click();
      await chooseClient(page, 'Otis Farnsgate');
      // This client has saved nothing, so here the invitation to save is the right thing to show.
      await page.getByText('Save objects to quickly find them later.').waitFor();
      await page.getByTestId('auctions-tab').click();
      await page.getByText('Save auctions to quickly find them later.').waitFor();
      await page.getByTestId('following-tab').click();
      await page.getByRole('button', { name: 'Edit Topics of Interest' }).click();
      await page.getByPlaceholder('Search').fill('bask');
      await page.getByRole('button', { name: 'Follow: Basketball' }).click();
      await page.getByRole('button', { name: 'Following: Basketball' }).waitFor();
      await page.goBack();
      const following = page.getByTestId('FollowingCollections');
      await following.getByRole('button', { name: 'Following: Basketball' }).waitFor();

      // Leaves the app before the events are read, so that it adds no further view while they are
      // compared.
      await page.goto('about:blank');
      // Each line reads signed in, follows something, tab. The first view is the visitor's, the
      // second comes with the sign-in, two more with the change of tabs, and the last with the
      // return from choosing Basketball.
      const views = [
        'no no Objects',
        'yes no Objects',
        'yes no Auctions',
        'yes no Following',
        'yes yes Following',
      ];
      let told: string[] = [];
      await until(async () => {
        told = (await toldEvents(house))
          .filter(({ event }) => event === 'Viewed collections screen')
          .map(({ properties: is = {} }) => `${is['Logged in']} ${is.Follows} ${is.Tab}`);
        // At least as many, not exactly: a view told twice ends the wait and then fails the
        // comparison, which shows the surplus line.
        return told.length >= views.length;
      }, 'analytics know of every view');
      assert.deepEqual(told, views);
    },
  },
];
