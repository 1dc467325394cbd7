import { AppState } from 'react-native';
import { createOutbox } from '@/core/errors/outbox';
import * as accessibility from '@/platform/accessibility';
import { pushReceived, screenAppeared, userLoaded } from '@/session/events';
import * as analyticsUser from '@/session/user/analyticsUser';
import { getLotSessionId, restrictedSaleProperties } from './analyticsStore';
import { initSegment } from './commonProperties';
import { homeScreenEvent, viewedForYouScreenEvent } from './eventBuilders/home';
import { initFirebaseAnalytics } from './firebase';
import { bidPlaced, bidPlacedHelper, itemFollowed, productViewed } from './screenAnalytics';
import { followSession } from './sessionAnalytics';
import { trackEvent, trackScreen } from './tracker';
import { pendingAuctionsArguments } from './waysIn';

jest.mock('@/core/errors/outbox', () => {
  const outbox = { add: jest.fn() };
  return { createOutbox: () => outbox };
});

jest.mock('@/platform/notifications', () => ({
  getNotificationPermission: async () => 'granted',
}));

type Told = {
  destination: string;
  type: string;
  event?: string;
  name?: string;
  userId?: string;
  properties?: Record<string, unknown>;
  traits?: Record<string, unknown>;
};
const { add } = createOutbox('');

/** What has reached the services since the last question, without what JSON leaves out. */
async function told(): Promise<Told[]> {
  await new Promise((resolve) => setTimeout(resolve, 20));
  const messages = jest
    .mocked(add)
    .mock.calls.map(([message]) => JSON.parse(JSON.stringify(message)));
  jest.mocked(add).mockClear();
  return messages;
}
const tracks = async () => (await told()).filter(({ type }) => type === 'track');

const auction = {
  auctionId: 'a1',
  name: 'Jewels',
  currency: 'CHF',
  sapAuctionSaleNumber: 'GE2101',
  testRecord: false,
  lots: [{ lotId: 'l7', lotNr: 7, title: 'A ring' }],
};

beforeAll(followSession);
beforeEach(async () => {
  analyticsUser.clearStore();
  await told();
});

it('names the app and its language once the stored language is known', async () => {
  const view = {
    ...auction,
    lotNr: 7,
    departmentNames: ['Jewels', 'Watches'],
    additionalEventProperties: { Source: 'Hero' },
  };
  productViewed(view);
  await initSegment('zh-Cn');
  productViewed({ ...view, departmentNames: [] });
  const [early, late] = (await tracks()).map(({ properties }) => properties);
  expect(early).toEqual({
    sale_id: 'GE2101',
    product_id: 'GE21010007',
    department_category: 'Jewels | Watches',
    digital_catalogue_content: false,
    Source: 'Hero',
  });
  expect(late).toMatchObject({
    department_category: 'No Department',
    in_app: true,
    language: 'Simplified Chinese',
  });
});

it('tells of a bid with its lot, to the advertisers’ services too, and never of test auctions', async () => {
  initFirebaseAnalytics(true);
  bidPlacedHelper({ ...auction, testRecord: true }, 'l7', 500, 'bid too low', 'open');
  bidPlacedHelper(auction, 'l8', 500, 'bid too low', 'open');
  bidPlacedHelper(auction, 'l7', 500, 'bid too low', 'open');
  const messages = (await told()).filter(({ type }) => type !== 'identify');
  expect(messages.map(({ destination, event }) => `${destination}: ${event}`).sort()).toEqual([
    'firebase: Bid_placed',
    'segment: Bid Placed',
  ]);
  expect(messages[0]?.properties).toEqual(messages[1]?.properties);
  expect(messages[0]?.properties).toMatchObject({
    bid_amount: 500,
    bid_currency: 'CHF',
    bid_result: 'bid too low',
    product_id: 'GE21010007',
    lot_tarnel_id: 'l7',
    lot_name: 'A ring',
    bid_type: 'open',
  });
});

it('tells of saved items by the lot’s number or, from a heart, by the item’s id', async () => {
  const lot = { ...auction, itemType: 'lot', followOrigin: 'my feed', lotNr: 7 } as const;
  itemFollowed({ ...lot, testRecord: true });
  itemFollowed({ ...lot, saleType: 'live', sessionIndex: 0 });
  itemFollowed({ itemType: 'lot', followOrigin: undefined, productId: 'l7', action: 'Quick Save' });
  expect((await tracks()).map(({ properties }) => properties)).toMatchObject([
    { sale_id: 'GE2101', product_id: 'GE21010007', session: 1, follow_origin: 'my feed' },
    { product_id: 'l7', action: 'Quick Save', item_type: 'lot' },
  ]);
});

it('renews the user’s traits with each event; what is true now wins', async () => {
  analyticsUser.setUserId('auth|1');
  analyticsUser.setPartyId('00123');
  bidPlaced({
    ...auction,
    auctionName: '',
    lotId: 'l7',
    lotTitle: '',
    lotNr: 7,
    bidAmount: 1,
    bidResult: 'bid is with you',
    bidType: undefined,
  });
  trackEvent(viewedForYouScreenEvent());
  const messages = await told();
  const identifies = messages.filter(({ type }) => type === 'identify');
  expect(identifies).toHaveLength(2);
  expect(identifies[0]).toMatchObject({
    userId: 'auth|1',
    traits: {
      'Logged In': 'no',
      customer_id: 123,
      auth0_id: 'auth|1',
      'User type': 'Anonymous',
      Preferred_tier: 'None',
      'Bold Text Enabled': false,
    },
  });
  expect(Object.keys(identifies[1]?.traits ?? {})).toHaveLength(22);
  expect(messages.find(({ event }) => event === 'Viewed For You Page Screen')?.properties).toEqual(
    {},
  );

  // Nobody gets the traits of the visitor who follows them.
  trackEvent(viewedForYouScreenEvent());
  analyticsUser.clearStore();
  expect((await told()).filter(({ type }) => type === 'identify')).toEqual([]);
});

it('tells of screens and of the steps to them', async () => {
  const appear = (componentName: string, screenArgs = {}) =>
    screenAppeared.emit({
      componentId: 'Component1',
      componentName,
      previousComponentName: 'Search',
      rootComponentId: '',
      screenArgs,
    });
  pendingAuctionsArguments.set({ source: 'AUCTION_SNIPPET' });
  for (const name of ['HomeScreen', 'AuctionsV2', 'AuctionsV2']) {
    appear(name, { source: 'BOTTOM_NAVIGATION' });
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  appear('LotDetail');
  trackScreen(homeScreenEvent(false, 'yes', false, false));
  const messages = await told();
  expect(
    messages
      .filter(({ type }) => type === 'screen')
      .map(({ name, properties }) => [name, properties?.Source]),
  ).toEqual([
    ['Auctions', 'Auction Snippet'],
    ['Auctions', 'Bottom nav'],
    ['LotDetail', undefined],
    ['Home', undefined],
  ]);
  const steps = messages.filter(({ event }) => event === 'Navigated');
  expect(steps.at(-1)?.properties).toMatchObject({
    content_type: 'Page',
    previous_cta: 'Navigation',
    previous_pagename: 'Search',
    page: 'LotDetail',
  });
});

it('counts the app as opened only when it comes back from the background', async () => {
  const listeners = jest
    .mocked(AppState.addEventListener)
    .mock.calls.map(([, listener]) => listener);
  for (const state of ['inactive', 'active', 'inactive', 'background', 'active'] as const)
    listeners.forEach((listener) => listener(state));
  expect((await tracks()).map(({ event }) => event)).toEqual([
    'Application Backgrounded',
    'Application Opened',
  ]);
});

it('tells of logins and notifications, which the session only announces', async () => {
  userLoaded.emit({ userId: 'auth|1' });
  pushReceived.emit({ title: 'Sale', message: 'Starts', userInteraction: false });
  pushReceived.emit({ title: 'Sale', message: 'Starts', userInteraction: true });
  expect((await tracks()).map(({ event }) => event)).toEqual([
    'Authenticated',
    'Push Received',
    'Push Interaction',
  ]);
});

it('still tells of a screen, but of no other event, when the device’s settings cannot be read', async () => {
  jest.spyOn(accessibility, 'isReduceMotionEnabled').mockRejectedValue(new Error('Not available'));
  trackEvent(viewedForYouScreenEvent());
  screenAppeared.emit({
    componentId: 'Component1',
    componentName: 'FeedScreen',
    previousComponentName: '',
    rootComponentId: '',
    screenArgs: {},
  });
  expect((await tracks()).map(({ event }) => event)).toEqual(['Navigated']);
});

it.each([
  [
    { auctionRestriction: true, restrictedDate: '2021-03-01', enrollmentStatus: 'PENDING' },
    { restricted_sale: true, restricted_enrollment_period: true, enrollment_status: 'pending' },
  ],
  [
    { auctionRestriction: true, restrictedDate: '2021-04-01', enrollmentStatus: 'Approved' },
    { restricted_sale: true, restricted_enrollment_period: false },
  ],
  [
    { auctionRestriction: undefined, restrictedDate: undefined, enrollmentStatus: undefined },
    { restricted_sale: false },
  ],
])('tells how a sale is restricted: %j', (restriction, properties) => {
  expect(restrictedSaleProperties({ ...restriction, dateNow: new Date('2021-03-05') })).toEqual(
    properties,
  );
});

it('tells the session of a lot only for sales of the type "live"', () => {
  expect(['live', 'Live', undefined].map((type) => getLotSessionId(0, type))).toEqual([
    1,
    undefined,
    undefined,
  ]);
});
