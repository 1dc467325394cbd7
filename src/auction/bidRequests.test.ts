import type { Lot } from '@/api/auction';
import type { PlaceBidResult } from '@/api/bidOperations';
import { maybeMutateStoreAuctionLotAfterBidPlaced } from './bidRequests';
import { auctionWith, lotWith } from './fixtures';

const leader = (highBid: number) => ({ __typename: 'LotLeader', highBid });
const latest = (amount: number) => ({
  __typename: 'BidLog',
  amount,
  auctionId: 'sale',
  lotId: 'lot',
  paddleId: '12',
  bidDate: 'then',
});

test.each<[result: PlaceBidResult, before: Partial<Lot>, after: Partial<Lot>]>([
  ['BidWithYou', { currentBid: 400 }, { leader: leader(500), bidPlaced: true }],
  ['BidAgainstYou', { leader: leader(300) }, { leader: undefined, bidPlaced: true }],
  // The answer was late: the price has passed the bid, or a later bid leads.
  ['BidWithYou', { currentBid: 600 }, { leader: undefined, bidPlaced: true }],
  ['BidWithYou', { leader: leader(800), myLatestBid: latest(800) }, { leader: leader(800) }],
  ['BidAgainstYou', { leader: leader(800), myLatestBid: latest(800) }, { leader: leader(800) }],
  ['BidAgainstYou', { myLatestBid: latest(800) }, { myLatestBid: latest(800) }],
  ['BidWithYou', { state: 'Closed', leader: leader(450) }, { leader: leader(450) }],
  ['BidBelowHighBid', { myLatestBid: latest(300) }, { myLatestBid: latest(500) }],
])('a bid of 500 answered with %s on a lot with %j', (result, before, after) => {
  const auction = auctionWith({ lots: [lotWith(before)] });
  const changed = maybeMutateStoreAuctionLotAfterBidPlaced(auction, result, 'lot', 500);
  expect(changed.lots[0]).toMatchObject(after);
  expect(changed.bids).toMatchObject([{ bidWithYou: after.leader !== undefined }]);
});

test('a bid that was not taken changes nothing', () => {
  const auction = auctionWith();
  for (const result of ['BidOffIncrement', 'BidBelowCurrentBid', 'BidRequestSent'] as const) {
    expect(maybeMutateStoreAuctionLotAfterBidPlaced(auction, result, 'lot', 500)).toBe(auction);
  }
});

test('an absentee bid stands beside the bidding of a live sale, and within that of a timed one', () => {
  const after = (auctionType: 'Live' | 'Timed') =>
    maybeMutateStoreAuctionLotAfterBidPlaced(
      auctionWith({ auctionType }),
      'AbsenteeBidPlaced',
      'lot',
      500,
    ).lots[0];
  expect(after('Live')).toMatchObject({ absenteeBid: { absenteeBidAmount: 500 } });
  expect(after('Live')?.myLatestBid).toBeUndefined();
  expect(after('Timed')).toMatchObject({ myLatestBid: { amount: 500 }, leader: undefined });
});
