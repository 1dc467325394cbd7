import { trackEvent } from '@/analytics/tracker';
import { connectionLost } from '@/core/connectionLost';
import { failure, success } from '@/core/result';
import { showAlert } from '@/platform/alert';
import { openAddress } from '@/platform/links';
import { login, reactiveAuthState, reactiveTokenInfo } from '@/session/authService';
import { runOperation } from '@/session/graphqlClient';
import { store } from '@/session/globalStore/globalStore';
import { DeepLinkHandler, reactiveDeepLink } from './deepLinks';
import { registerComponent } from './engine/registry';
import * as engine from './engine/engine';
import { screens } from './screens';
import { fromOutside, navigateToNativeScreenByURL } from './urlRouting';
import { navigateToWebView } from './webPages';

jest.mock('./engine/engine', () => ({
  push: jest.fn(),
  showModal: jest.fn(),
  getFrontId: jest.fn(),
  drawnState: {},
}));
jest.mock('@/analytics/tracker', () => ({
  ...jest.requireActual('@/analytics/tracker'),
  trackEvent: jest.fn(),
}));
jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/links', () => ({
  ...jest.requireActual('@/platform/links'),
  canOpenAddress: async () => true,
  openAddress: jest.fn(),
}));
jest.mock('@/session/authService', () => ({
  ...jest.requireActual('@/session/authService'),
  login: jest.fn(async () => undefined),
}));
jest.mock('@/session/graphqlClient', () => ({
  ...jest.requireActual('@/session/graphqlClient'),
  runOperation: jest.fn(),
}));

for (const name of Object.keys(screens)) registerComponent(name, () => null);

const site = 'http://localhost:8080/site';
const sale = `${site}/en/buy/auction/2024/old-masters`;

/** What was opened, and how, since the last question; a flow of its own goes by that name. */
function opened(): string[] {
  const names = (how: string, calls: unknown[][]) =>
    calls.map((call) => {
      const text = JSON.stringify(call);
      const name = /"name":"(\w+)"/.exec(text)?.[1];
      const url = /"url":"([^"]*)"/.exec(text)?.[1];
      return [call.at(-1) === true && 'flow', how, name, url].filter(Boolean).join(' ');
    });
  const all = [
    ...names('push', jest.mocked(engine.push).mock.calls),
    ...names('modal', jest.mocked(engine.showModal).mock.calls),
    ...jest.mocked(openAddress).mock.calls.map(([url]) => `system ${url}`),
    ...jest.mocked(showAlert).mock.calls.map(([title]) => `alert ${title}`),
  ];
  jest.clearAllMocks();
  return all;
}

it.each([
  [
    'an article of the house',
    `${site}/en/articles/frames`,
    [`flow modal WebView ${site}/en/articles/frames`],
  ],
  [
    'one that a text of the house has sent',
    `quorlens://${site}/en/a`,
    [`flow modal WebView ${site}/en/a`],
  ],
  [
    'somebody else’s page',
    'quorlens://https://elsewhere.example/',
    ['system https://elsewhere.example/'],
  ],
  ['no page at all', 'quorlens://javascript:alert(1)', []],
  ['nothing', '', []],
])('follows a link from outside to %s', async (_, url, expected) => {
  await DeepLinkHandler({ url });
  expect(opened()).toEqual(expected);
});

it('tells analytics of every link into the app, but for the way back from the login', async () => {
  const links = ['conditions-of-sale/a1/Terms%20of%20Sale', 'play-video/s1', 'preferred-card'];
  for (const path of [...links, 'login?code=a']) {
    await DeepLinkHandler({ url: `quorlens://${path}` });
  }
  const told = jest.mocked(trackEvent).mock.calls.map(([event]) => JSON.stringify(event));
  expect(told).toHaveLength(links.length);
  links.forEach((path, index) => expect(told[index]).toContain(path));
  expect(opened()).toEqual([
    'flow modal ConditionsOfSale',
    expect.stringContaining('flow modal WebView'),
  ]);
  reactiveDeepLink.set(undefined);
});

it('takes the way back from the login page, and keeps other links of the app for the tabs', async () => {
  await DeepLinkHandler({ url: 'quorlens://login?code=a%3Db&state=1' });
  expect(login).toHaveBeenCalledWith('a=b', undefined);
  await DeepLinkHandler({ url: 'quorlens://login?error=access_denied&state=1' });
  expect(login).toHaveBeenCalledWith(undefined, 'access_denied');
  expect(reactiveDeepLink.get()).toBeUndefined();
  await DeepLinkHandler({ url: 'quorlens://preferred-card' });
  expect(reactiveDeepLink.get()).toBe('quorlens://preferred-card');
  expect(opened()).toEqual([]);
  // Without an answer of the provider's it is a page.
  jest.mocked(login).mockClear();
  await DeepLinkHandler({ url: 'http://localhost:8080/login-help' });
  expect(login).not.toHaveBeenCalled();
  expect(reactiveDeepLink.get()).toBe('http://localhost:8080/login-help');
});

const lot = (state: string) =>
  success({
    lot: { auctionId: 'a1', lotId: 'l1' },
    auction: { auctionId: 'a1', state, auctionType: 'Live' },
  });

it.each([
  [
    'a sale',
    sale,
    success({ auction: { auctionId: 'a1', auctionType: 'Timed' } }),
    ['push TimedAuctionDetail'],
  ],
  [
    'a sale that cannot be found',
    sale,
    failure(new Error('No')),
    [`modal WebView ${sale}?is_mobile=true&_amp=false`],
  ],
  ['a lot', `${sale}/still-life`, lot('Opened'), ['push LiveLotDetail']],
  ['a lot under the hammer', `${sale}/still-life`, lot('Live'), ['modal AuctionRoomScreen']],
  [
    'a hidden lot',
    `${sale}/still-life`,
    failure(new Error('GraphQL error: Lot hidden')),
    ['push LotNoLongerAvailable'],
  ],
  [
    'a lot that the house could not look up, which is not called missing',
    `${sale}/still-life`,
    failure(new Error('GraphQL error: Internal server error')),
    [],
  ],
  [
    'a lot of which the house knows nothing',
    `${sale}/still-life`,
    failure(new Error('lot is no object')),
    ['alert Content not Found'],
  ],
  [
    'a lot without a connection, which is not called missing',
    `${sale}/still-life`,
    failure(connectionLost()),
    [],
  ],
  [
    'a year that is none',
    sale.replace('2024', '24'),
    failure(new Error('Not asked')),
    ['alert Content not Found'],
  ],
])('opens the screen for the address of %s', async (_, url, answer, expected) => {
  jest.mocked(runOperation).mockResolvedValue(answer as never);
  navigateToNativeScreenByURL(url, 'WebView');
  await new Promise((resolve) => setTimeout(resolve));
  expect(opened()).toEqual(expected);
  navigateToNativeScreenByURL(url, fromOutside);
  await new Promise((resolve) => setTimeout(resolve));
  expect(opened()).toEqual(expected.map((what) => what.replace(/^(push|modal)/, 'flow $1')));
});

it('says so when it cannot be told whether the client has the card that a link leads to', async () => {
  jest.useFakeTimers();
  const latest = () => store.getState().alertBannerPayload.visibleAlerts.at(-1);
  const said: boolean[] = [];
  const token = { accessToken: 'a', idToken: '', tokenType: '', expirationDate: new Date(2e13) };
  for (const tokens of [undefined, token]) {
    const before = latest();
    reactiveAuthState.set(tokens ? 'authenticated' : 'unauthenticated');
    reactiveTokenInfo.set(tokens);
    navigateToNativeScreenByURL('quorlens://preferred-card', fromOutside);
    await jest.advanceTimersByTimeAsync(12_000);
    said.push(latest() !== before);
  }
  jest.useRealTimers();
  expect([said, opened()]).toEqual([[false, true], []]);
});

it('opens no script that the house’s data give for a page', () => {
  for (const url of ['javascript:alert(1)', ' java\nscript:alert(1)', 'no address'])
    navigateToWebView(url);
  expect(opened()).toEqual(Array(3).fill('alert Content not Found'));
});

it('shows a foreign page that pretends to be a sale of the house outside the app', async () => {
  jest.mocked(runOperation).mockResolvedValue(failure(new Error('No')) as never);
  const url = 'https://elsewhere.example/localhost:8080/site/buy/auction/2024/old-masters';
  navigateToNativeScreenByURL(url, fromOutside);
  await new Promise((resolve) => setTimeout(resolve));
  expect(opened()).toEqual([`system ${url}`]);
});

it('opens what the client has asked for last, and nothing over a page that they have gone on to', async () => {
  const found = success({ auction: { auctionId: 'a1', auctionType: 'Timed' } });
  jest.mocked(runOperation).mockResolvedValue(found as never);
  navigateToNativeScreenByURL(sale, 'Search');
  navigateToNativeScreenByURL(sale, 'Search');
  await new Promise((resolve) => setTimeout(resolve));
  expect(opened()).toEqual(['push TimedAuctionDetail']);

  for (const [source, expected] of [
    ['Search', []],
    [fromOutside, ['flow push TimedAuctionDetail']],
  ] as const) {
    jest.mocked(engine.getFrontId).mockReturnValueOnce('Component1');
    navigateToNativeScreenByURL(sale, source);
    await new Promise((resolve) => setTimeout(resolve));
    expect(opened()).toEqual(expected);
  }
});
