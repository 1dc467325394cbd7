import { openAddress } from '@/platform/links';
import { showAlert } from '@/platform/alert';
import { combineAuctions, getMonths, mapAlgoliaToRestAuctions } from './legacyAuctions';
import { getCreationDateOrCircaYearRange, getDimensionObject } from './lotFacts';
import { getValueOrUndefined, mergeDeep, objHasKeys } from './records';
import { texts, type Texts } from './ports';
import {
  capitalizeEachWord,
  capitalizeFirstLetter,
  removeHtmlTags,
  removeUrlPrefix,
  replaceImageTextForParagraphList,
  textToUpperCase,
  trimStringEndingWithHtml,
} from './textTools';
import * as Utilities from './utilities';

jest.mock('@/platform/alert');
jest.mock('@/platform/links');

// Each text gives its own name, except the one that error messages are searched for.
const say = (name: string) => () =>
  name === 'partialNetworkError' ? 'Network request failed' : name;
beforeAll(() => texts.fill(new Proxy({}, { get: (_, name: string) => say(name) }) as Texts));

it('formats amounts, durations and numbers', () => {
  expect(Utilities.formatAmount(1234567.5)).toBe('1,234,568');
  expect(Utilities.formatAmountWithDecimals(1234.5)).toBe('1,234.50');
  expect(Utilities.formatDuration((((24 + 1) * 60 + 1) * 60 + 1) * 1000)).toBe('01:01:01');
  expect([7, 12345].map(Utilities.leftPad)).toEqual(['0007', '12345']);
});

it('counts a sale as live from half an hour before its start', () => {
  const minutesBefore = (minutes: number, isClosed = false) =>
    Utilities.isAuctionlive(minutes * 60_000, isClosed, 0);
  expect([minutesBefore(29), minutesBefore(31), minutesBefore(-5, true)]).toEqual([
    true,
    false,
    false,
  ]);
});

it.each([
  [capitalizeFirstLetter, '   ', ''],
  [capitalizeFirstLetter, 'two Words', 'Two Words'],
  [capitalizeEachWord, 'old MASTERS o’clock', 'Old Masters O’clock'],
  [removeHtmlTags, '<p class="a">Oil&nbsp;&amp; ink</p>&quot; a < b', 'Oil & ink" a '],
  [
    replaceImageTextForParagraphList,
    '<img src=1>\r\n<img>',
    '<img class="article-paragraph-image" src=1><img>',
  ],
  [trimStringEndingWithHtml, 'page.html', 'page'],
  [removeUrlPrefix, 'https://a.example/b://c', 'a.example/b://c'],
  [removeUrlPrefix, 'a.example/https://c', 'a.example/https://c'],
  [textToUpperCase, undefined, undefined],
])('%p changes %j to %j', (change, given, result) => {
  expect(change(given)).toBe(result);
});

it('never fails to read the content server', async () => {
  const answer = (body: string, status = 200) => {
    global.fetch = jest.fn(async () => new Response(body, { status }));
    return Utilities.fetchWithBasicAuth('https://content.example/a', true);
  };
  expect(await answer('{"lots":[]}')).toEqual({ lots: [] });
  expect(await answer('<p>')).toBe('<p>');
  expect(await answer('{}', 404)).toBeUndefined();
  global.fetch = jest.fn(async () => Promise.reject(new TypeError('Network request failed')));
  expect(await Utilities.fetchWithBasicAuth('https://content.example/a', false)).toBeUndefined();
});

it('tells what went wrong, and when no mail can be sent', async () => {
  expect(Utilities.mapError(new TypeError('Network request failed'))).toBe('errorNetwork');
  expect(Utilities.mapError('Network')).toBe('errorUnknown');
  jest.mocked(openAddress).mockRejectedValue(new Error());
  await Utilities.sendEmail('a@b.example', 'Enquiry | Lot 1', '');
  expect(showAlert).toHaveBeenCalledWith('emailCouldNotBeSent', 'errorUnknown', [{ text: 'ok' }]);
});

it('refuses image sources without an address', () => {
  const isAccepted = (uri: unknown) => Utilities.normalisedSource({ uri }) !== undefined;
  expect(['http', 'httphttp://a', 'a.png', ''].some(isAccepted)).toBe(false);
  expect(['https://a.example/b', 7].every(isAccepted)).toBe(true);
});

it('merges records without touching them, and reads paths', () => {
  const first = { a: { b: 1, c: [1] }, d: 1 };
  expect(mergeDeep(first, { a: { c: [2] }, d: { e: 1 } })).toEqual({
    a: { b: 1, c: [2] },
    d: { e: 1 },
  });
  expect(first).toEqual({ a: { b: 1, c: [1] }, d: 1 });
  expect(getValueOrUndefined(first, 'a.c.0')).toBe(1);
  expect(
    [
      ['a', 'b'],
      ['a', 'x'],
      ['d', 'b'],
    ].map((keys) => objHasKeys(first, keys)),
  ).toEqual([true, false, false]);
});

it.each([
  [{ from: -500, to: -300 }, '500 BC — 300 BC'],
  [{ from: 1850, to: 0 }, '1850'],
  [{ from: '1850-03-01 AD', to: '0044-03-15 BC' }, 'Mar 1850 — Mar 0044 BC'],
])('writes when %j was made: %s', (range, text) => {
  expect(getCreationDateOrCircaYearRange(undefined, range)).toBe(text);
});

it('reads the size of a lot only where it is to be shown in a room', () => {
  const metadata = [
    { inputType: 'Dimension', key: 'Width', values: [{ primary: '30.5', secondary: 'cm' }] },
  ];
  expect(getDimensionObject([{ object: { enableAr: true, metadata } }])).toEqual({
    enableAr: true,
    width: 30.5,
    widthUnit: 'cm',
  });
  expect(getDimensionObject([{ object: { enableAr: false, metadata } }])).toEqual({
    enableAr: false,
  });
  expect(getDimensionObject([]).enableAr).toBeUndefined();
});

describe('lists of sales from two sources', () => {
  const sale = (startDate: number) => ({ startDate, startDateDisplay: startDate });
  const startsOf = (list: { startDate: number }[]) => list.map(({ startDate }) => startDate);

  it('merge what belongs between a page’s sales and keep the rest', () => {
    const { auctions, leftOver } = combineAuctions(
      true,
      [sale(10), sale(20)],
      [sale(15), sale(30)],
      9,
    );
    expect([startsOf(auctions), startsOf(leftOver)]).toEqual([[10, 15, 20], [30]]);
    expect(startsOf(combineAuctions(true, [], [sale(5), sale(1)], 9).auctions)).toEqual([1, 5]);
    expect(combineAuctions(true, [sale(10)], [sale(30)], 2).leftOver).toEqual([]);
  });

  it('take the start of live bidding for a sale without an opening', () => {
    const hit = {
      objectID: '1',
      name: 'Jewels',
      location: 'Geneva',
      state: 'Opened',
      auctionType: 'Live',
    };
    const [auction] = mapAlgoliaToRestAuctions([
      { ...hit, auctionDates: { publish: 1, liveBiddingDate: 2 } },
    ]);
    expect(auction).toMatchObject({
      startDate: 2000,
      endDate: 2000,
      auctionDates: { open: '', close: '' },
    });
  });

  it('offer the months to come or gone by', () => {
    jest.useFakeTimers({ now: new Date(2021, 10, 15) });
    const values = (type: 'futureDate' | 'pastDate', count: number) =>
      getMonths(type, count).map(({ value }) => value);
    expect(values('futureDate', 3)).toEqual(['2021-11-01', '2021-12-01', '2022-1-01']);
    expect(values('pastDate', 2)).toEqual(['2021-10-01', '2021-9-01']);
    expect(getMonths('futureDate', 1)[0]?.label).toBe('November 2021');
    expect(values('futureDate', 99)).toHaveLength(14);
  });
});
