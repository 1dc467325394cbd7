import assert from 'node:assert/strict';
import { declare } from './bidder';
import { cards, lotRows } from './calendar';
import {
  button,
  id,
  inOrder,
  inside,
  isInFront,
  lot,
  modal,
  nameOperations,
  noConnection,
  noPage,
  playRows,
  press,
  push,
  sale,
  site,
  text,
  goHome,
  waitFor,
  type Place,
  type Row,
  type Step,
} from './failing';
import { openInside } from './insideApp';
import type { Journey } from './journey';
import { pressEnter } from './onPage';
import { linkToLot } from './saleRoom';
import { signIn } from './signIn';

const home: Step = async () => {};
const browse = press((page) => page.getByRole('tab', { name: 'Browse' }));
const tab = (place: number) => press(id(`tab-${place}`));
const collections = (name: string) => inOrder(tab(3), press(id(`${name}-tab`)));
const account = (...names: (string | RegExp)[]) =>
  inOrder(press(button('Account')), ...names.map((name) => press(button(name))));
const search = inOrder(tab(2), (page) =>
  page
    .getByPlaceholder(/Search/)
    .first()
    .fill('paint'),
);

const olderSale = push('AuctionDetail', `{ saleNumber: 'L14402', hasLots: true }`);
const olderLot = push(
  'LotDetail',
  `{ index: 0, totalLots: 1, reference:
    '/en/auctions/ecatalogue/2014/the-library-of-a-lighthouse-keeper-l14402/lot.12.html' }`,
);
const selectAccount = modal(
  'AuctionRoomSelectAccount',
  `{ auctionId: 'g10402', auctionLocation: 'Geneva', onPress() {}, onWatch() {} }`,
);
const card = modal(
  'AutoChargeWebView',
  `{ url: location.origin + '/site/buy/register?saleLocation=GENEVA&accountId=400101' }`,
);

const pushToRoom = inside(
  `the('handlePushNotification')({ auctionId: 'n10401', auctionType: 'Live' })`,
);

/** The last step before a bid; where the client isn't registered yet, with all that has to be said. */
const toConfirm = (place: Step, ...questions: Step[]) =>
  inOrder(place, press(button(/^Place Bid/i)), press(button(/^continue to/)), ...questions);
const confirm = press(button(/Confirm bid button$/));

/** By the address of a sale, or of its first lot. */
const link =
  (auctionId: string, toSale = false): Step =>
  async (page) => {
    const address = await linkToLot(new URL(page.url()).origin, auctionId);
    const url = toSale ? address.replace(/\/[^/]*$/, '') : address;
    await inside(`the('navigateToNativeScreenByURL')('${url}', 'link')`)(page);
  };

const notify = press((page) => page.getByRole('switch', { name: 'Allow notifications' }));
const wentWrong = text('Sorry something went wrong, please try again later');

/** A live sale in which the client has no paddle. */
const otherRoom: Step = async (page) => {
  const start = new URL('/desk/sales/g10402/startAuction', page.url());
  await fetch(start, { method: 'POST', body: '{}' });
  await modal('AuctionRoomScreen', `{ auctionId: 'g10402' }`)(page);
};
const toAccount = /^Select account to place bid/i;
const chooseAccount = press(button(toAccount));

const picture = button('Lot carousel image');
const hits = id('search-hits');

/** By the pages that ask. Each table is a journey, so that none lasts much longer than others. */
const tables: Record<string, Row[]> = {
  'what the house shows at home': [
    { open: home, request: 'GetRecommendations', brings: id('DepartmentRecommendationSnippet') },
    { open: browse, request: '/site/data/api/mobileheroes.json', brings: id('HeroImage2') },
    {
      open: browse,
      request: '/site/data/api/editorspicks.json',
      brings: id('TrendingSnippetItem'),
    },
    { open: browse, request: 'GetUpcomingAuctions', brings: text('Upcoming Auctions') },
    { open: browse, request: 'SnippetCategories', brings: id('BrowseByCategorySnippet') },
    {
      open: push('BrowseByCategory', `{ categoryTitle: 'Art' }`),
      request: 'RecommendationCategory',
      brings: text('Contemporary Art'),
    },
  ],

  'what is searched for or in the shop': [
    { open: tab(1), request: 'AlgoliaSearchKeyQuery', brings: cards },
    { open: tab(1), request: '/search', brings: cards },
    { open: search, request: '/search', brings: hits },
    { open: push('ManageInterests'), request: '/search', brings: text('Basketball') },
    { open: push('OnboardingFlowScreen'), request: '/search', brings: id('OnboardingBigTopic') },
    {
      open: push('ProductDetailScreen'),
      request: 'RetailItem',
      brings: text('Meridian Chronograph'),
    },
    { open: modal('Preferred'), request: '/site', says: noPage, brings: site('by invitation') },
    { open: modal('Benefits'), request: '/site', says: noPage, brings: site('by invitation') },
  ],

  'what belongs to the client at home': [
    // The app tries this again by itself, and the button may be gone before it is pressed.
    { open: home, request: '/identity/oauth/token', retry: home, brings: id('MyBidsItem') },
    { open: home, request: 'GetMyBids', brings: id('MyBidsItem') },
    { open: home, request: 'GetAggregatedFeedActivities', brings: id('FeedSnippetList') },
    { open: home, request: 'getUpcomingFollowedAuctions', brings: id('JustForYouAuctionSnippet') },
    { open: home, request: 'GetRecommendedItems', brings: id('RecommendedItem') },
    {
      open: push('FeedScreen'),
      request: 'GetAggregatedFeedActivities',
      brings: id('FeedPostHeader'),
    },
  ],

  'a list of the client’s': [
    { open: tab(3), request: 'GetSavedLotsAndRetailItems', brings: id('CollectionItem') },
    {
      open: tab(3),
      act: press(button('Upcoming Lots')),
      request: 'GetUpcomingOrPastLotsAndRetailItems',
      brings: id('CollectionItem'),
    },
    {
      open: collections('auctions'),
      request: 'GetRegisteredAndSavedAuctions',
      brings: (page) => page.getByTestId('FavoritesScreenComponent').getByTestId('AuctionsCard'),
    },
    {
      open: collections('following'),
      request: '/search',
      brings: (page) => page.getByTestId('FollowingCollections').getByText('Elsbeth Marrowgate'),
    },
    {
      open: push('MyBidsScreen'),
      request: 'GetMyBidsWithAuction',
      brings: id('AuctionCollectionItem'),
    },
  ],

  'the account': [
    {
      open: modal('NotificationsSettings'),
      request: 'notificationsPermissions',
      brings: text('Allow notifications'),
    },
    {
      open: async (page) => {
        await page.context().grantPermissions(['notifications']);
        await modal('NotificationsSettings')(page);
      },
      act: notify,
      request: 'setPushNotificationPreferenceMutation',
      bearsHalf: true,
      says: wentWrong,
      retry: notify,
      brings: text('Your notifications are turned on'),
    },
    // Tried again by itself, too.
    {
      open: account(),
      request: 'UserDetailQuery',
      retry: home,
      brings: text('Mr Felix Ardenvale'),
    },
    {
      open: account('Settings'),
      act: press(button('Change Password')),
      request: '/identity/dbconnections',
      bearsHalf: true,
      says: text('Error Changing Password'),
      retry: inOrder(press(button(/^OK$/)), press(button('Change Password'))),
      brings: text('You have been sent an email'),
    },
    { open: account('My Profile'), request: '/site', says: noPage, brings: site('Help with your') },
    { open: account(/Invoices/), request: '/site', says: noPage, brings: site('To pay') },
    { open: modal('FactSheetList'), request: '/site', says: noPage, brings: site('Viewing Room') },
  ],

  'a sale': [
    { open: sale('m10416'), request: 'AuctionQuery', brings: lotRows },
    { open: sale('m10416'), request: '/search', brings: lotRows },
    {
      open: sale('m10416'),
      // What stands above it still grows: a click can miss it.
      act: (page) => pressEnter(button('Filters')(page)),
      request: 'getOptionalFilters',
      brings: text('Period'),
    },
    {
      open: sale('n10414'),
      act: press(button('My Bids')),
      request: 'FilteredItems',
      brings: lotRows,
    },
    {
      open: inOrder(sale('m10416'), press(button('Share'))),
      request: 'AuctionShareLink',
      says: noConnection,
      retry: press(button('Share')),
      brings: text('Link copied'),
    },
    { open: olderSale, request: '/site/api/web', brings: text('40 lots') },
    { open: olderLot, request: '/site/api/web', brings: text('Signals at Sea') },
  ],

  'a lot': [
    {
      open: inOrder(lot('m10416', 5), press(button('Share'))),
      request: 'LotShareLink',
      says: noConnection,
      retry: press(button('Share')),
      brings: text('Link copied'),
    },
    {
      open: pushToRoom,
      request: 'AuctionStateQuery',
      says: noConnection,
      retry: pushToRoom,
      brings: text('Estimate'),
    },
    { open: lot('m10416', 5), request: 'AuctionQuery', brings: picture },
    {
      open: link('m10416'),
      request: 'lot',
      says: noConnection,
      retry: link('m10416'),
      brings: picture,
    },
    {
      open: lot('m10416', 4),
      request: 'LotItemsQuery',
      says: noConnection,
      retry: press(button('Refresh')),
      brings: picture,
    },
    {
      open: modal('AuctionRoomScreen', `{ auctionId: 'n10401' }`),
      request: 'AuctionQuery',
      brings: text('Estimate'),
    },
    { open: home, request: 'GetRecentlyViewed', brings: id('RecentlyViewedTile') },
  ],

  'what a bidder needs': [
    {
      open: modal('TransactionalRegistration'),
      request: '/site/buy',
      says: noPage,
      brings: site('Complete your profile'),
    },
    { open: card, request: '/site/buy', says: noPage, brings: site('Card number') },
    { open: modal('RefinitivIdUpload'), request: 'qualIdUrl', brings: site('Upload an identity') },
    {
      open: modal('RefinitivIdUpload'),
      request: '/site/identity-upload',
      bearsHalf: true,
      brings: site('Upload an identity'),
    },
    {
      open: otherRoom,
      act: chooseAccount,
      request: 'user',
      says: wentWrong,
      retry: chooseAccount,
      brings: text('400101 (Felix Ardenvale)'),
    },
    { open: selectAccount, request: 'GetUserAccounts', brings: text('400101 (Felix Ardenvale)') },
    {
      open: modal('ConditionsOfSale', `{ auctionId: 'm10416' }`),
      request: 'ConditionsOfSaleQuery',
      brings: site('What you pay'),
    },
  ],

  'a bid': (
    [
      ['placeOnlineBid', toConfirm(lot('m10416', 7)), noConnection],
      ['placeAdvanceBid', toConfirm(lot('g10403', 20, 'Live')), noConnection],
      [
        'EnrollUserForAuctionMutation',
        toConfirm(lot('p10413', 5), declare),
        text('Enroll query failed'),
      ],
    ] as const
  ).map(([request, open, says]): Row => {
    const brings = text('Bid placed');
    return { open, act: confirm, request, says, retry: confirm, brings, bearsHalf: true };
  }),
};

/** What a page can do without, and what it shows all the same. */
const withoutRest: [open: Step, requests: string[], shows: Place][] = [
  [
    home,
    [
      ...['UserDetailQuery', 'UserAuctionInterestDataQuery', 'FetchUserProfile', 'SavedItems'],
      ...['getStreamUserData', 'getAccounts', 'GetFollowedTopics', 'GetPrefferedUser'],
      ...['RegisterDeviceToken', 'RegisterUserForDeviceToken', '/site/storage', '/site/papi'],
      ...['/collector', '/pushes', '/feed'],
    ],
    id('MyBidsItem'),
  ],
  [
    lot('m10416', 5),
    ['LotObjectsQuery', 'GetAuctionAutoChargeConfig', 'getLotBid', '/site/bsp-api', 'subscribe'],
    text(/^Current bid/i),
  ],
  [
    modal('AuctionRoomScreen', `{ auctionId: 'n10401' }`),
    ['LotImageQuery', 'liveAuctionFeed', 'BidsV2Query', '/stream'],
    text('Estimate'),
  ],
  [link('m10416', true), ['AuctionSlugQuery'], site('Everything Without Reserve')],
  [
    selectAccount,
    ['getAgreements', 'GetAuctionAutoChargeConfig', 'AddAutoChargePaymentMethodRequired'],
    text('400101 (Felix Ardenvale)'),
  ],
];

/** Played where their screens are, or of no account to who looks at one. */
const elsewhere = [
  ...['Follow', 'Unfollow', 'Save', 'UnSave'],
  ...['deleteCustomerProfile', 'SetAgreementStatus'],
  ...['AnonymizeDeviceToken', 'UserProfileQuery', 'UserStatusQuery', 'latestUserBiddingActivity'],
  ...['GetBuyNowSavedLotsAndRetailItems', 'auction', 'AuctionQueryV2', 'LotQueryV2'],
];

/** One for each way in which the app asks. */
const unanswered: Row[] = [
  {
    open: push('MyBidsScreen'),
    request: 'GetMyBidsWithAuction',
    brings: id('AuctionCollectionItem'),
  },
  { open: browse, request: '/site/data/api/mobileheroes.json', brings: id('HeroImage2') },
  { open: olderSale, request: '/site/api/web', brings: text('40 lots') },
  { open: tab(1), request: '/search', brings: cards },
  { open: sale('m10416'), request: 'AuctionQuery', brings: lotRows },
  {
    open: modal('AuctionRoomScreen', `{ auctionId: 'n10401' }`),
    request: 'subscribe',
    says: text('We were unable to connect you to live updates'),
    // The room goes on trying.
    retry: (page) => page.clock.fastForward(30_000),
    brings: text('Estimate'),
  },
  {
    open: account('My Profile'),
    request: '/site/my-account',
    says: noPage,
    brings: site('Help with your'),
  },
  { open: home, request: '/identity/oauth/token', retry: home, brings: id('MyBidsItem') },
  {
    // The sale can't tell what has become of the bid either.
    open: toConfirm(lot('m10416', 7)),
    act: confirm,
    request: '/customer/graphql',
    says: noConnection,
    retry: confirm,
    brings: text('Bid placed'),
  },
];

const asClient =
  (run: Journey['run']): Journey['run'] =>
  async (stage) => {
    await openInside(stage.page);
    await stage.page.goto(stage.house);
    await signIn(stage.page, 'Felix Ardenvale');
    await stage.page.getByTestId('HomeScreenComponent').waitFor();
    await run(stage);
  };

/** So that a new request is thought of. */
async function checkTable() {
  const known = new Set([
    ...Object.values(tables).flatMap((rows) => rows.map(({ request }) => request)),
    ...withoutRest.flatMap(([, requests]) => requests),
    ...elsewhere,
  ]);
  const unknown = (await nameOperations()).filter((name) => !known.has(name));
  assert.deepEqual(unknown, [], 'these have no row in failures.journey.ts');
}

export const journeys: Journey[] = [
  ...Object.entries(tables).map(([what, rows]): Journey => ({
    name: `Failures: ${what} that cannot be had says so, and comes at another try`,
    run: asClient((stage) => playRows(rows, stage)),
  })),
  {
    name: 'Failures: a page goes on without what it can do without',
    run: asClient(async ({ page, house, desk }) => {
      await checkTable();
      for (const [open, requests, shows] of withoutRest) {
        for (const target of requests)
          await desk('faults', { target, effect: 'fail', times: 9999 });
        await goHome(page, house);
        await open(page);
        await waitFor(shows, page);
        await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      }
    }),
  },
  {
    name: 'Failures: a client whose token can’t be renewed is not asked to sign in again',
    run: asClient(async ({ page, house, desk }) => {
      await desk('faults', { target: '/identity/oauth/token', effect: 'fail', times: 9999 });
      const shown: [Step, Place][] = [
        [lot('m10416', 5), text(/^Current bid/i)],
        [account(), button('Log out')],
        [account('My Profile'), noPage],
        [modal('AuctionRoomScreen', `{ auctionId: 'n10401' }`), button(toAccount)],
      ];
      for (const [open, shows] of shown) {
        await goHome(page, house);
        await open(page);
        await waitFor(shows, page);
        assert.equal(await isInFront(text(/(log|sign) ?in\b/i), page), false);
      }
      await chooseAccount(page);
      await waitFor(noConnection, page);
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await waitFor(id('AuctionRoomPlaceBidButton'), page);
    }),
  },
  {
    name: 'Failures: nobody waits for ever for what gives no answer',
    run: asClient(async (stage) => {
      await stage.page.clock.install();
      // Presses are made by the same clock.
      await stage.page.addInitScript(
        "Object.defineProperty(Event.prototype, 'timeStamp', { get: () => performance.now() })",
      );
      await playRows(unanswered, stage, ['silence']);
    }),
  },
];
