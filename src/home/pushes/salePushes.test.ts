import { decodePayload } from './salePushes';

const auction = { auctionId: 'a1', auctionType: 'LIVE', lotId: 'l1' };
const live = { auctionId: 'a1', auctionType: 'Live', lotId: 'l1' };

it.each([
  ['_data.data', { _data: { data: auction } }, live],
  ['_data', { _data: auction, data: { auctionId: 'other', auctionType: 'Timed' } }, live],
  ['data', { data: { auctionId: 'a1', auctionType: 'online' } }, { auctionType: 'Timed' }],
  ['the record itself', auction, live],
  ['custom_json', { _data: { custom_json: { saleNumber: 'N10401' } } }, { saleNumber: 'N10401' }],
])('finds what an older notification is about in %s', (_, push, expected) =>
  expect(decodePayload(push)).toMatchObject(expected),
);

it('takes nothing from records that only look like one', () => {
  for (const push of [{}, { data: 'not JSON' }, { data: { auctionId: 7, auctionType: 'Live' } }]) {
    expect(decodePayload(push)).toBeUndefined();
  }
});
