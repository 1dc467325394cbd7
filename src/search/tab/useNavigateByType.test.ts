import { renderHook } from '@testing-library/react-native';
import { searchResultClick } from '@/analytics/searchAnalytics';
import { connectionLost } from '@/core/connectionLost';
import { failure, success } from '@/core/result';
import { STORE_SEARCH_BUY_NOW_SHOWN } from '@/core/storageKeys';
import * as engine from '@/navigation/engine/engine';
import { registerComponent } from '@/navigation/engine/registry';
import { lastAppearedComponentId } from '@/navigation/screenLifecycle';
import { screens } from '@/navigation/screens';
import { showAlert, type AlertButton } from '@/platform/alert';
import { removeItem } from '@/platform/keyValueStore';
import { openAddress } from '@/platform/links';
import { runOperation } from '@/session/graphqlClient';
import type { SearchHit } from './searchHit';
import { useNavigateByType } from './useNavigateByType';

jest.mock('@/analytics/searchAnalytics', () => ({ searchResultClick: jest.fn() }));
jest.mock('@/analytics/screenAnalytics', () => ({ productViewed: jest.fn() }));
jest.mock('@/navigation/engine/engine', () => ({
  push: jest.fn(),
  showModal: jest.fn(),
  getFrontId: () => undefined,
  drawnState: {},
}));
jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/links', () => ({
  ...jest.requireActual('@/platform/links'),
  canOpenAddress: async () => true,
  openAddress: jest.fn(async () => undefined),
}));
jest.mock('@/session/graphqlClient', () => ({ runOperation: jest.fn() }));

for (const name of Object.keys(screens)) registerComponent(name, () => null);

const site = 'http://localhost:8080/site/en';
const id = '5d1f0c1e-8a64-4c5b-9a3e-24c0ffee0424';
const searchState = {
  query: 'lamp',
  timeframe: 'future' as const,
  refinementList: { type: ['Lot'] },
};

let time = 0;

/** What a press on a hit opens. */
async function press(hit: Partial<SearchHit>, index = 0): Promise<string[]> {
  jest.spyOn(performance, 'now').mockReturnValue((time += 1000));
  renderHook(() => useNavigateByType(searchState)).result.current(
    { objectID: '1', type: 'Auction', ...hit },
    index,
  );
  return opened();
}

const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

async function opened(): Promise<string[]> {
  await settle();
  const screen = (call: unknown[]) => {
    const text = JSON.stringify(call);
    const facts = ['name', 'url', 'auctionId', 'auctionType', 'lotId'].map(
      (name) => new RegExp(`"${name}":"([^"?]*)`).exec(text)?.[1],
    );
    return facts.filter(Boolean).join(' ');
  };
  const all = [
    ...jest.mocked(engine.push).mock.calls.map(screen),
    ...jest.mocked(engine.showModal).mock.calls.map(screen),
    ...jest.mocked(openAddress).mock.calls.map(([url]) => `browser ${url}`),
    ...jest.mocked(showAlert).mock.calls.map(([title]) => `alert ${title}`),
  ];
  jest.mocked(engine.push).mockClear();
  jest.mocked(engine.showModal).mockClear();
  jest.mocked(openAddress).mockClear();
  jest.mocked(showAlert).mockClear();
  return all;
}

beforeEach(() => jest.clearAllMocks());

const live = { auctionType: 'Main Sales' };
const known = success({ auction: { auctionId: 'a1', auctionType: 'Live' } });
const unknown = failure(new Error('Expected object, got null'));

test.each([
  ['by its id', { ...live, url: `${site}/buy/${id}` }, `LiveAuctionDetail ${id} Live`],
  [
    'by its slug',
    { auctionType: 'online auctions', url: `${site}/buy/auction/2024/watches` },
    'TimedAuctionDetail a1 Timed',
  ],
  ['as a catalogue', { url: `${site}/catalogue/a1` }, `WebView ${site}/catalogue/a1`],
  ['of a new kind', { auctionType: 'x', url: `${site}/buy/${id}` }, `browser ${site}/buy/${id}`],
])('a sale %s', async (_, hit, expected) => {
  jest.mocked(runOperation).mockResolvedValue(known);
  expect(await press(hit)).toEqual([expected]);
});

test('nobody is led out of the app for want of a connection', async () => {
  jest.mocked(runOperation).mockResolvedValue(failure(connectionLost()));
  expect(await press({ ...live, url: `${site}/buy/auction/2024/watches` })).toEqual([]);
});

test('what the app doesn’t know opens as a page; without an address, that is said', async () => {
  jest.mocked(runOperation).mockResolvedValue(unknown);
  const old = `${site}/auctions/2014/keeper-l14402.html`;
  expect(await press({ ...live, url: old })).toEqual([`browser ${old}`]);
  expect(await press({ type: 'Lot', saleNumber: 'L14402', url: old })).toEqual([`browser ${old}`]);
  expect(await press({ type: 'Video', url: `${site}/videos/a` })).toEqual([
    `WebView ${site}/videos/a`,
  ]);
  for (const type of ['Auction', 'Buy Now', 'Article']) {
    expect(await press({ type, url: '' })).toEqual(['alert Content not Found']);
  }
});

test('the first thing of the shop asks before the app is left, whatever the answer', async () => {
  const item = { type: 'Buy Now', url: `${site}/buy/_bag` };
  await removeItem(STORE_SEARCH_BUY_NOW_SHOWN);
  let buttons: AlertButton[] = [];
  jest.mocked(showAlert).mockImplementationOnce((...alert) => void (buttons = alert[2]!));
  expect(await press(item)).toEqual(['alert Open in Browser']);
  buttons[1]!.onPress!();
  expect(await opened()).toEqual([`browser ${item.url}`]);
  expect(await press({ ...item, type: 'Private Sale' })).toEqual([`browser ${item.url}`]);
});

test('a second tap belongs to the first one, a press on another hit does not', async () => {
  const film = { type: 'Video', url: `${site}/videos/a` };
  await press(film);
  time -= 900;
  expect(await press(film)).toEqual([]);
  // Who has been there and back means it.
  for (const screen of ['', 'film', '']) lastAppearedComponentId.set(screen);
  time -= 900;
  expect(await press(film)).toEqual([`WebView ${film.url}`]);
  const other = { objectID: '2', type: 'Video', url: `${site}/videos/b` };
  expect(await press(other)).toEqual([`WebView ${site}/videos/b`]);
});

test('a press is told with its place and the filters in force', async () => {
  await press({ type: 'Video', title: 'A film', url: `${site}/videos/a` }, 2);
  expect(jest.mocked(searchResultClick).mock.calls).toEqual([
    [
      {
        searchKeyword: 'lamp',
        searchResultTitle: 'A film',
        searchResultPosition: 3,
        searchFilters: ['Upcoming', 'Lot'],
        searchViewType: 'TILES',
        searchResultCategory: 'Video',
      },
    ],
  ]);
});
