import { configuration } from './settings/configuration';
import {
  getAuctionIdFromPath,
  getLotIdFromPath,
  getRestoredURL,
  isInAppURL,
  isValidSaleNumber,
  parseParams,
  saleNumberFromUrl,
  tarnelAuctionRegex,
  urlToReference,
} from './urls';

const site = configuration.productionSite;
const { always, amongPurchases } = configuration.excludedSaleSlugs;
const sale = '0b7c1f5e-2a61-4d0e-9a35-6f1f2a3b4c5d';
const lot = '9d8c7b6a-2a61-4d0e-9a35-6f1f2a3b4c5d';

it('takes sale numbers and ids out of paths', () => {
  expect(saleNumberFromUrl('/en/auctions/2021/old-masters-l21033.html')).toBe('l21033');
  expect(isValidSaleNumber('/en/auctions/2021/old-masters-l21033.html')).toBe(true);
  expect(saleNumberFromUrl('/auctions/old-masters-l21033.html?from=a-letter#top-1')).toBe('l21033');
  expect(isValidSaleNumber('/en/auctions/2021/old-master')).toBe(false);
  expect(isValidSaleNumber('/en/auctions/2021/old-abcdef.html')).toBe(false);
  expect(getAuctionIdFromPath(`/buy/${sale}/lots/${lot}?from=mail`)).toBe(sale);
  expect(getLotIdFromPath(`/buy/${sale}/lots/${lot}?from=mail`)).toBe(lot);
  expect(getLotIdFromPath(`/buy/${sale}`)).toBeUndefined();
  expect(tarnelAuctionRegex.test(`/BUY/${sale}?a=1`)).toBe(true);
  expect(tarnelAuctionRegex.test(`/buy/${sale}/lots/1`)).toBe(false);
});

it.each([
  ['?page=2&sort=asc', { page: '2', sort: 'asc' }],
  ['?code=a%3Db%26c==&state', { code: 'a=b&c==', state: '' }],
  ['?name="x"&bad=%E0%A4%A', { name: '"x"', bad: '%E0%A4%A' }],
  ['', {}],
])('reads the query %s', (query, params) => {
  expect(parseParams(query)).toEqual(params);
});

it.each([
  [`${site}/en/preferred-card`, true],
  [`${site}/en/auctions/2021/old-masters-l21033.html`, true],
  [`${site}/en/auctions/calendar`, false],
  [`${site}/en/buy/auction/2021/jewels`, true],
  [`${site}/en/buy/${amongPurchases}`, false],
  [`${site}/en/buy/${amongPurchases}/conditions-of-sale`, true],
  [`${site}/en/${always}/conditions-of-sale`, false],
  ['https://elsewhere.example/buy/1', false],
])('knows whether a screen shows %s: %s', (address, isInApp) => {
  expect(isInAppURL(address)).toBe(isInApp);
});

it('mends addresses and finds the content behind them', () => {
  expect(getRestoredURL('https//a.example/https//b')).toBe('https://a.example/https//b');
  expect(urlToReference(`/${site}/en/articles/silver`)).toBe(
    '/content/quorlens/en/articles/silver',
  );
});
