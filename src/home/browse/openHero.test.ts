import { HeroContentType } from '@/analytics/enums';
import { openHero } from './openHero';

const mockDone = jest.fn();
function mockNote(name: string) {
  return (first: unknown, _: unknown, passProps: unknown) => mockDone(name, first, passProps);
}
jest.mock('@/analytics/tracker', () => ({ trackEvent: mockNote('event') }));
jest.mock('@/navigation/auctionNavigation', () => ({ navigateToAuction: mockNote('sale') }));
jest.mock('@/lots/lotNavigation', () => ({ navigateToLot: mockNote('lot') }));
jest.mock('@/navigation/urlRouting', () => ({ navigateToNativeScreenByURL: mockNote('link') }));
jest.mock('@/navigation/commands', () => ({ navigateToScreen: mockNote('screen') }));

const place = { position: 2, screenId: 'Component1', contentType: HeroContentType.RELATED_CONTENT };
const press = (item: object) => {
  mockDone.mockClear();
  openHero({ headline: 'Title', ...item }, place);
  return mockDone.mock.calls.map(([name, ...rest]) => [
    name === 'event' ? rest[0].payload['Destination type'] : name,
    ...rest,
  ]);
};

test.each([
  [{ type: 'auction', tarnelId: 'a', auctionType: 'Live' }, 'ADP', 'sale'],
  [{ type: 'lot', tarnelId: 'l', tarnelId_auction: 'a', auctionType: 'Live' }, 'LDP', 'lot'],
  [{ type: 'external', linkUrl: 'https://quorlens.example/a' }, 'URL', 'link'],
  [{ type: 'artist', name: 'Ann' }, 'Search', 'screen'],
])('%j is told as %s, then opened as a %s', (item, destination, way) => {
  expect(press(item).map(([name]) => name)).toEqual([destination, way]);
});

test('a brand is searched for, and the search knows where it was pressed', () => {
  press({ type: 'brand', name: 'N' });
  expect(mockDone.mock.calls).toMatchObject([
    ['event', { payload: { 'Hero Source': 2, 'Content type': 'Related content' } }, undefined],
    [
      'screen',
      'Search',
      {
        source: 'Hero related content',
        categoryName: 'N',
        heroLocation: 2,
        defaultSearch: { refinementList: { brands: ['N'] } },
      },
    ],
  ]);
});

test('what leads nowhere is no press', () => {
  expect(press({ type: 'exhibition', name: 'N' })).toEqual([]);
  expect(press({ type: 'external' })).toEqual([]);
});
