import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { AxeResults, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';
import { declare } from './bidder';
import { cards, lotRows, openCalendar, openSale } from './calendar';
import { openInside, runInside } from './insideApp';
import type { Journey, Stage } from './journey';
import { pressEnter, sees } from './onPage';
import { commander, holdOpenLot, joinSale, linkToLot } from './saleRoom';
import { chooseClient, lookAround, signIn } from './signIn';
import { tapPush } from './tapPush';
import { tryAgain } from './tryAgain';
import { until } from './until';

const { resolve } = createRequire(import.meta.url);
const axe = readFileSync(resolve('axe-core/axe.min.js'), 'utf8');

const options: RunOptions = {
  // Colours are those that the house has chosen, and what web pages hold is theirs.
  rules: {
    'color-contrast': { enabled: false },
    'label-content-name-mismatch': { enabled: true },
  },
  iframes: false,
  resultTypes: ['violations'],
};

/**
 * Waits for the screen of this name, and looks through all that a screen reader would meet there, or in
 * the part that has opened over it.
 */
type Look = (screen: string, page: Page, part?: string) => Promise<void>;

/** What stands high on the page, and the keyboard reaches only after things that stand below it. */
const lateControls = (page: Page) =>
  page.evaluate(() => {
    const controls = [...document.querySelectorAll<HTMLElement>('a, button, input, [tabindex="0"]')]
      .filter(
        (control) =>
          control.tabIndex >= 0 &&
          !control.closest('[inert], [data-testid^="tab-"]') &&
          control.checkVisibility({ visibilityProperty: true }),
      )
      .map((control) => ({ control, box: control.getBoundingClientRect() }));
    return controls.flatMap(({ control, box }, place) => {
      const x = box.x + box.width / 2;
      const y = box.y + box.height / 2;
      if (y > innerHeight / 2 || !control.contains(document.elementFromPoint(x, y))) return [];
      const passed = controls.slice(0, place).filter((other) => other.box.y >= box.bottom).length;
      return passed > 3 ? [`${passed} before ${control.outerHTML.slice(0, 200)}`] : [];
    });
  });

const isInFront = async (screen: string, page: Page) =>
  (await runInside(page, "the('getVisibleComponent')()?.componentName")) === screen;

function inspection() {
  const seen = new Set<string>();
  const findings: string[] = [];
  const look: Look = async (screen, page, part = '') => {
    await until(() => isInFront(screen, page), `${screen} is shown`);
    // It comes into view and asks for its texts.
    await page.waitForTimeout(700);
    seen.add(screen);
    if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe);
    const { violations } = (await page.evaluate(
      `axe.run(${JSON.stringify(options)})`,
    )) as AxeResults;
    for (const late of await lateControls(page)) findings.push(`${screen} ${part}: order, ${late}`);
    for (const { id, nodes } of violations)
      findings.push(
        `${screen} ${part}: ${id}, ${nodes.length} times: ${nodes[0]?.html.slice(0, 300)}`,
      );
  };
  return { seen, findings, look };
}

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).last();

type Way = (page: Page, look: Look, stage: Stage) => Promise<void>;

/** Opens a sheet, dialog or picker of the screen in front, and closes it again. */
async function lookInto(page: Page, look: Look, screen: string, name: string | RegExp) {
  const dialogs = page.locator('[role=dialog], [role=alertdialog]');
  const before = await dialogs.count();
  await press(page, name);
  await until(async () => (await dialogs.count()) > before, `${String(name)} opens a dialog`);
  await look(screen, page, String(name));
  await page.keyboard.press('Escape');
  await until(async () => (await dialogs.count()) === before, `${String(name)} closes it`);
}

const newcomer: Way = async (page, look) => {
  await page.evaluate(() =>
    Object.defineProperty(Notification, 'permission', { get: () => 'denied' }),
  );
  await look('BoomerangScreen', page);
  await press(page, 'Skip');
  await look('LobbyScreen', page);
  await page.getByText('Login', { exact: true }).click();
  await look('Login', page);
  await chooseClient(page, 'Otis Farnsgate');
  await look('OnboardingScreen', page);
  await button(page, 'Get Started').click();
  await look('OnboardingFlowScreen', page);
  await button(page, 'Next').click();
  await page.waitForTimeout(1000);
  await button(page, 'Next').click();
  await look('OnboardingNotificationSetupScreen', page);
  await press(page, 'Notify Me');
  await look('OnboardingNotificationsScreen', page);
  await press(page, 'Done');
  await page.getByRole('tab', { name: 'Collections' }).click();
  await page.getByTestId('following-tab').click();
  await press(page, 'Edit Topics of Interest');
  await look('ManageInterests', page);
};

const press = (page: Page, name: string | RegExp) => button(page, name).click();

const member: Way = async (page, look) => {
  await signIn(page, 'Theodora Vantongeren');
  await look('HomeScreen', page);
  await press(page, 'Account');
  await look('Account', page);
  await lookInto(page, look, 'Account', 'By Phone');
  await lookInto(page, look, 'Account', 'Log out');
  await press(page, 'View Preferred Card');
  await look('PreferredCard', page);
  await lookInto(page, look, 'PreferredCard', 'Contact');
  await press(page, 'Benefits');
  await look('Benefits', page);
  await page.goBack();
  await page.goBack();
  for (const [row, screen] of [
    ['My Open Invoices', 'InvoiceList'],
    ['My Viewing Room', 'FactSheetList'],
    ['My Profile', 'MyProfile'],
  ] as const) {
    await press(page, row);
    await look(screen, page);
    await page.goBack();
  }
  await press(page, 'Settings');
  await look('AccountSettings', page);
  for (const [row, screen] of [
    ['Notifications', 'NotificationsSettings'],
    ['Language', 'Language'],
    ['Currency', 'Currency'],
    ['Privacy Policy', 'WebView'],
  ] as const) {
    await press(page, row);
    await look(screen, page);
    await page.goBack();
  }
};

const bidder: Way = async (page, look) => {
  await signIn(page, 'Felix Ardenvale');
  await press(page, 'View All: Bids');
  await look('MyBidsScreen', page);
  await page.goBack();
  await press(page, 'View All: My Feed');
  await look('FeedScreen', page);
  await page.goBack();
  await openCalendar(page);
  await look('AuctionsV2', page);
  await cards(page).filter({ hasText: 'Everything Without Reserve' }).click();
  await look('TimedAuctionDetail', page);
  await page.getByRole('link', { name: 'Terms & Information' }).click();
  await look('AuctionInfoModal', page);
  await page.goBack();
  await lotRows(page).nth(4).click();
  await look('TimedLotDetail', page);
  await lookInto(page, look, 'TimedLotDetail', 'Phone');
  await press(page, 'Lot carousel image');
  await look('FullscreenImage', page);
  await page.goBack();
  await press(page, /^Place Bid/i);
  await look('EnterBid', page);
  await lookInto(page, look, 'EnterBid', /^Set Your Maximum Bid/i);
  await page.getByRole('link', { name: 'Bid increments' }).click();
  await look('BidIncrementsTable', page);
  await page.goBack();
  await page.getByRole('link', { name: 'How bidding works' }).click();
  await look('HowBiddingWorks', page);
  await page.goBack();
  await press(page, /^continue to confirm/);
  await look('ConfirmBid', page);
  // On a busy machine the bid may get no answer in time, and asks for another press.
  await tryAgain(button(page, /Confirm bid button$/), () => isInFront('BidSuccessModal', page));
  await look('BidSuccessModal', page);
};

const buyerOfWine: Way = async (page, look) => {
  await signIn(page, 'Felix Ardenvale');
  await openSale(page, 'Finest & Rarest Wines');
  await look('LiveAuctionDetail', page);
  await lotRows(page).nth(4).click();
  await look('LiveLotDetail', page);
  await press(page, /^Place Bid/i);
  await press(page, /^continue to confirm/);
  await look('AdditionalLots', page);
  await lookInto(page, look, 'AdditionalLots', /^How many lots/);
};

const bidderInRoom: Way = async (page, look, { desk }) => {
  await signIn(page, 'Felix Ardenvale');
  await openSale(page, 'Modern Evening Auction');
  await press(page, 'JOIN AUCTION');
  await button(page, /^PRESS AND HOLD, Place bid for/).waitFor();
  await look('AuctionRoomScreen', page, 'with the bid button');
  await commander(desk)('setBidCap', { clientId: 'arden', amount: 1 });
  await button(page, 'Learn more').waitFor();
  await look('AuctionRoomScreen', page, 'with the limit reached');
  await lookInto(page, look, 'AuctionRoomScreen', 'Learn more');
};

const inFrench: Way = async (page, look) => {
  await signIn(page, 'Felix Ardenvale');
  await look('HomeScreen', page);
  await runInside(page, "the('setAndSaveLanguage')('fr')");
  await page.reload();
  await look('HomeScreen', page, 'in French');
  await runInside(
    page,
    "the('navigateToScreen')('MyBidsScreen', undefined, { source: 'MY_ACCOUNT' })",
  );
  await look('MyBidsScreen', page, 'in French');
};

const agent: Way = async (page, look, { desk }) => {
  await signIn(page, 'Theodora Vantongeren');
  await openSale(page, 'Modern Evening Auction');
  await press(page, 'JOIN AUCTION');
  await look('AuctionRoomScreen', page);
  await press(page, 'Lots');
  await look('AuctionRoomBrowseLotsModal', page);
  await page.goBack();
  await press(page, 'SELECT ACCOUNT TO PLACE BID');
  await look('AuctionRoomSelectAccount', page);
  await page.getByRole('link', { name: 'Conditions of Business' }).click();
  await look('ConditionsOfSale', page);
  await page.goBack();
  await declare(page, 'someone else');
  await press(page, 'SELECT ACCOUNT');
  await look('RestrictedAuctionNotApprovedModal', page);
  await press(page, 'I UNDERSTAND');
  await commander(desk)('closeAuction');
  await look('AuctionRoomClosing', page);
};

const betweenSessions: Way = async (page, look, { desk }) => {
  await signIn(page, 'Casper Lindenmeer');
  await desk('sales/g10403/hold', {});
  await desk('sales/g10403/startAuction', {});
  await tapPush(desk, { kind: 'saleRoom', id: 'g10403', clientId: 'gold' });
  await button(page, 'Lots').waitFor();
  await desk('sales/g10403/openSession', {});
  await until(
    () =>
      runInside(
        page,
        "the('getAuction', 'getNextLot')('g10403')?.currentSession?.state === 'Open'",
      ),
    'the room has seen it',
  );
  await page.waitForTimeout(500);
  await desk('sales/g10403/closeSession', {});
  await look('AuctionRoomSessionClosing', page);
};

const registrant: Way = async (page, look) => {
  await signIn(page, 'Wren Halloway-Pike');
  await press(page, 'Account');
  await press(page, 'Learn more');
  await look('TransactionalRegistration', page);
};

const withoutDocument: Way = async (page, look) => {
  await page.getByText('Skip', { exact: true }).click();
  await page.getByText('Login', { exact: true }).click();
  await page.frameLocator('iframe').getByRole('link', { name: 'Privacy' }).click();
  await look('RegistrationWebView', page);
  await page.goBack();
  await chooseClient(page, 'Otis Farnsgate');
  await press(page, 'Skip for Now');
  await press(page, 'Not Now');
  await press(page, 'Account');
  await press(page, /Upload/i);
  await look('RefinitivIdUpload', page);
};

const doubled: Way = async (page, look) => {
  await signIn(page, 'Hester Boyle-Marchand');
  await look('DedupeNotice', page);
};

const payer: Way = async (page, look) => {
  await signIn(page, 'Casper Lindenmeer');
  await openSale(page, 'Courtside');
  await lotRows(page).nth(4).click();
  await press(page, /^Place Bid/i);
  await press(page, /^continue to confirm/);
  await declare(page);
  await press(page, /Confirm bid button$/);
  await look('AutoChargeWebView', page);
};

const visitor: Way = async (page, look, { house }) => {
  const open = (link: string) => page.goto(`${house}/?link=${encodeURIComponent(link)}`);
  await lookAround(page);
  await page.getByRole('tab', { name: 'Search' }).click();
  await look('Search', page);
  await press(page, /^View All/);
  await look('BrowseByCategory', page);
  await page.goBack();
  const box = page.getByRole('searchbox').or(page.getByRole('textbox')).first();
  await box.fill('clock');
  await page.getByTestId('search-hits').waitFor();
  await look('Search', page, 'with hits');
  await lookInto(page, look, 'Search', 'Filters');
  await page.getByRole('tab', { name: 'Collections' }).click();
  await look('FavoritesScreen', page);
  const old = 'en/auctions/2014/the-library-of-a-lighthouse-keeper-l14402.html';
  await open(`${house}/site/${old}`);
  await look('AuctionDetail', page);
  await page.getByRole('link', { name: 'Terms & Information' }).click();
  await look('RezedaradiAuctionDetailModal', page);
  await page.goBack();
  await lotRows(page).nth(1).click();
  await look('LotDetail', page);
  await open(await linkToLot(house, 'n10414', 12));
  await look('LotNoLongerAvailable', page);
};

const shopper: Way = async (page, look) => {
  await lookAround(page);
  await look('HomeScreen', page);
  await runInside(page, "the('navigateToScreen')('ProductDetailScreen', undefined, {})");
  await look('ProductDetailScreen', page);
  await lookInto(page, look, 'ProductDetailScreen', /Authenticity/);
  await page.getByText('International Shipping Available').click();
  await look('InternationalShippingModal', page);
  await page.goBack();
  await page.getByTestId('ImageGallery').getByRole('button').first().click();
  await look('ImageGalleryFullScreen', page);
};

/** Nothing that clients see leads here. */
const unled = [
  'FeatureScreen',
  'Preferred',
  'ApiSwitch',
  'BranchSwitch',
  'DebugErrorMonitoring',
  'DebugPushNotificationsScreen',
  'QuickSave',
  'TestReviewModalScreen',
];

const developer: Way = async (page, look) => {
  await lookAround(page);
  await look('HomeScreen', page);
  for (const name of unled) {
    await runInside(page, `the('navigateToModal', 'dismissAllModals')('${name}', {})`);
    await look(name, page);
  }
};

const ways = {
  newcomer,
  member,
  bidder,
  buyerOfWine,
  bidderInRoom,
  inFrench,
  agent,
  betweenSessions,
  registrant,
  withoutDocument,
  doubled,
  payer,
  visitor,
  shopper,
  developer,
};

/** What the keyboard is at. Lists take the focus as well, so that they can be scrolled: they count as nothing. */
const focusedName = (page: Page) =>
  page.evaluate(() => {
    const element = document.activeElement;
    if (!element?.matches('button, a, [role]')) return '';
    return element.getAttribute('aria-label') ?? element.textContent ?? '';
  });

async function tabTo(page: Page, name: RegExp) {
  for (let step = 0; step < 60; step += 1) {
    await page.keyboard.press('Tab');
    if (!name.test(await focusedName(page))) continue;
    // A list that scrolls there lays its rows anew.
    await page.waitForTimeout(500);
    if (name.test(await focusedName(page))) return;
  }
  throw new Error(`The Tab key never comes to ${name}`);
}

async function enter(page: Page, name: RegExp) {
  await tabTo(page, name);
  await page.keyboard.press('Enter');
}

export const journeys: Journey[] = [
  {
    name: 'Accessibility: every screen can be read aloud and reached by the keyboard',
    isLong: true,
    async run(stage) {
      await holdOpenLot(stage.desk);
      const { seen, findings, look } = inspection();
      const waiting = Object.entries(ways);
      let registered: unknown;
      const walk = async (): Promise<void> => {
        const [name, way] = waiting.shift() ?? [];
        if (!way) return;
        const page = await stage.openWindow();
        await openInside(page);
        await page.goto(stage.house);
        await way(page, look, stage).catch((cause: unknown) => {
          throw new Error(`The ${name} is stuck: ${String(cause)}`, { cause });
        });
        registered ??= await runInside(
          page,
          "Object.keys(the('screens', 'getScreen')).filter(the('isRegistered'))",
        );
        await page.close();
        return walk();
      };
      await Promise.all([walk(), walk(), walk()]);
      assert.deepEqual(findings, []);
      const unseen = (registered as string[]).filter((screen) => !seen.has(screen));
      assert.deepEqual(unseen, ['Splash']);
    },
  },
  {
    name: 'Accessibility: the keyboard alone finds a lot, saves it, bids on it and comes back',
    async run({ page, house, desk }) {
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await page.getByTestId('HomeScreenComponent').waitFor();
      await enter(page, /^Auctions$/);
      const sale = cards(page).filter({ hasText: 'Everything Without Reserve' });
      await sale.waitFor();
      await enter(page, /^Accepting bids.*Everything Without Reserve/);
      await lotRows(page).nth(4).waitFor();
      await enter(page, /^5\. /);
      await button(page, /^Place Bid/i).waitFor();
      await enter(page, /^Next lot$/);
      await page.getByRole('heading', { name: '6', exact: true }).waitFor();
      await until(async () => (await focusedName(page)) === 'Next lot', 'the focus stays there');
      await enter(page, /^Save/);
      await page.getByRole('button', { name: 'Save', pressed: true }).first().waitFor();
      await enter(page, /^Place Bid/i);
      await button(page, /^continue to confirm/).waitFor();
      await enter(page, /^Bid increments/i);
      await page.getByRole('heading', { name: 'Bid Increments' }).waitFor();
      await page.keyboard.press('Escape');
      await until(
        async () => /^Bid increments/i.test(await focusedName(page)),
        'the focus is back',
      );
      await enter(page, /^continue to confirm/);
      await button(page, /Confirm bid button$/).waitFor();
      // A button that is at work can't hold the focus, and the bid may be needed once more.
      await desk('faults', { target: 'placeOnlineBid', effect: 'fail' });
      await enter(page, /Confirm bid button$/);
      await sees(page, /^Network connection error/);
      assert.equal(await focusedName(page), 'Bids');
      await enter(page, /Confirm bid button$/);
      const success = page.getByRole('heading', { name: 'Bid placed' });
      await success.waitFor();
      await enter(page, /^Close$/);
      await success.waitFor({ state: 'detached' });

      // Each step back leads to where the keyboard was.
      const isFocused = (text: string) =>
        until(
          () => page.evaluate((part) => document.activeElement?.textContent?.includes(part), text),
          `the focus is back on "${text}"`,
        );
      await page.keyboard.press('Escape');
      await isFocused('5. ');
      await page.keyboard.press('Escape');
      await isFocused('Everything Without Reserve');
    },
  },
  {
    name: 'Accessibility: the keyboard keeps its place when buttons go, sheets open pages, and clients leave',
    async run({ page, house, desk }) {
      const isAt = (name: string) =>
        until(async () => (await focusedName(page)) === name, `the focus is at "${name}"`);
      await holdOpenLot(desk);
      await joinSale(page, house, 'Otis Farnsgate', 'Modern Evening Auction');
      await pressEnter(button(page, 'SELECT ACCOUNT TO PLACE BID'));
      await pressEnter(button(page, 'Upload ID'));
      await isAt('Upload ID');
      await page.keyboard.press('Escape');
      await isAt('Bids');
      await page.keyboard.press('Tab');
      await isAt('SELECT ACCOUNT TO PLACE BID');

      await page.goto(house);
      await pressEnter(page.getByRole('tab', { name: 'Browse' }));
      await pressEnter(button(page, /^View All: Upcoming/));
      await isAt('Auctions');
      await page.getByRole('tab', { name: 'Home' }).click();
      await pressEnter(button(page, 'Account'));
      await pressEnter(button(page, 'Log out'));
      await pressEnter(button(page, 'OK'));
      await button(page, 'Log out').waitFor({ state: 'detached' });
      await isAt('Account');
    },
  },
  {
    name: 'Accessibility: the Tab key finds the previous searches, and leads on from one that was deleted',
    async run({ page, house }) {
      await page.addInitScript(() =>
        localStorage.setItem(
          '@QuorlensStore:search_history',
          JSON.stringify(['clock', 'lamp', 'ring']),
        ),
      );
      await page.goto(house);
      await lookAround(page);
      await page.getByRole('tab', { name: 'Search' }).click();
      await page.getByTestId('search').focus();
      await tabTo(page, /: clock$/);
      await enter(page, /^Delete/);
      await button(page, /: clock$/).waitFor({ state: 'detached' });
      await page.keyboard.press('Tab');
      assert.match(await focusedName(page), /: lamp$/);
      await page.keyboard.press('Enter');
      await page.getByTestId('search-hits').waitFor();
    },
  },
];
