import { getAuctionSlugFromUrl, isNonSlugTarnelAuctionUrl, linesOf } from './searchHit';

const day = (text: string) => Date.parse(`${text}T12:00:00Z`);
const dates = { startDate: day('2026-03-04'), endDate: day('2026-04-19') };

test.each([
  ['Lot', { title: 'Lamp', details: '<p>Estimate: 5 – 9 GBP</p>' }, ['Lamp', '5 – 9 GBP']],
  ['Lot', { title: 'Lamp', artists: ['Ada', 'Bo'] }, ['Ada, Bo', 'Lamp', undefined]],
  ['Auction', { title: 'Design', auctionDetails: 'May | Paris' }, ['Design', 'May | Paris']],
  ['Buy Now', { title: 'Bag', listPrice: 9800, currency: 'USD' }, ['Bag', '9,800 USD']],
  ['Buy Now', { title: 'Bag', listPrice: 0, currency: 'USD' }, ['Bag', undefined]],
  [
    'Exhibition',
    { title: 'Light', ...dates, locations: ['London', 'Paris'] },
    ['Light', '04 MAR-19 APR 2026, London'],
  ],
  ['Travelling Exhibition', { title: 'Light', ...dates }, ['Light', '04 MAR-19 APR 2026, ']],
  ['Venue Location', { title: 'London', phoneNumber: '+44' }, ['London', '+44']],
  ['Brand', { title: 'Orvane', details: '<b>Orvane</b> &amp; Co' }, ['Orvane & Co', undefined]],
  ['Team Member', { title: 'Ada', details: 'Ada, Watches' }, ['Ada, Watches', undefined]],
  ['Article', { title: 'Frames', details: 'On frames' }, ['Frames', undefined]],
  ['Something new', { title: 'Frames' }, ['Frames', undefined]],
])('a hit of the type %s says %j as %j', (type, hit, lines) => {
  expect(linesOf({ objectID: '1', type, ...hit })).toEqual(lines);
});

test('a sale is known by an id or by its year and name', () => {
  const id = '5d1f0c1e-8a64-4c5b-9a3e-24c0ffee0424';
  expect(isNonSlugTarnelAuctionUrl(`https://a.example/en/buy/${id}?lot=1`)).toBe(true);
  expect(isNonSlugTarnelAuctionUrl('https://a.example/en/buy/auction/2024/watches')).toBe(false);
  expect(getAuctionSlugFromUrl('https://a.example/en/buy/auction/2024/watches')).toEqual({
    year: '2024',
    name: 'watches',
  });
});
