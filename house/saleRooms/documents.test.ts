import { AuctionQuery } from '@/api/auction';
import {
  EnrollUserForAuctionMutation,
  LatestUserBiddingActivityQuery,
  PlaceAdvanceBidMutation,
  PlaceBidMutation,
} from '@/api/bidOperations';
import type { Operation } from '@/api/codec';
import { LiveAuctionFeedQuery, queryEventToSubscriptionEvent } from '@/api/liveFeed';
import { LotImageQuery } from '@/api/lotMedia';
import { BidsV2Query } from '@/api/myAccount';
import { UserAuctionInterestDataQuery } from '@/api/user';

import { openTestHouse } from '../fixture';
import { askOf } from './bidTable';
import { review } from './enrolment';

/** What the app sees of the sale rooms, asked for and read as the app does it. */
const { house, query } = openTestHouse();
const { auctions } = house.store;

async function run<Variables, Data>(
  operation: Operation<Variables, Data>,
  variables: Variables,
  clientId?: string,
): Promise<Data> {
  const sent = operation.serializeVariables(variables);
  const { data, errors } = await query('customer', operation.query, sent, clientId);
  if (errors) throw new Error(errors[0]!.message);
  return operation.parse(data);
}

test('every sale of the house can be read, by visitors and by clients', async () => {
  for (const { id, lots, type, state } of auctions.values()) {
    const { auction } = await run(AuctionQuery, { auctionId: id });
    expect(auction).toMatchObject({ auctionType: type, state, enrollmentStatus: undefined });
    expect(auction.lots).toHaveLength(lots.length);
    if (lots.length < 200) await run(AuctionQuery, { auctionId: id }, 'arden');
  }
  await expect(run(AuctionQuery, { auctionId: 'nowhere' })).rejects.toThrow();
});

async function enrol(clientId: string, auctionId: string, isAgentBidder = false) {
  const accountId = house.store.clients.get(clientId)!.accounts[0]!.id;
  const order = { auctionId, accountId, isAgentBidder, registrationType: 'Online' } as const;
  return (await run(EnrollUserForAuctionMutation, order, clientId)).requestToEnroll;
}

test('a client registers, bids, leads and finds the bid everywhere', async () => {
  const clientId = 'nodocument';
  const accepted = await enrol(clientId, 'm10416');
  expect(accepted).toEqual({ __typename: 'EnrollmentAccepted', paddleId: expect.any(Number) });
  expect(await enrol(clientId, 'm10416')).toEqual(accepted);
  const waiting = { __typename: 'EnrollmentUpForReview', enrollmentStatus: 'Pending' };
  expect(await enrol(clientId, 'z10421')).toEqual({
    ...waiting,
    enrollmentUpForReviewReason: 'InRestrictedAuction',
  });
  expect(await enrol(clientId, 'n10422', true)).toMatchObject({
    enrollmentUpForReviewReason: 'IdAgentException',
  });

  const sale = auctions.get('m10416')!;
  const lot = sale.lots.find(({ bids, withdrawn }) => !bids.length && !withdrawn)!;
  const bid = { auctionId: sale.id, lotId: lot.id, amount: askOf(sale, lot)! };
  await expect(run(PlaceBidMutation, bid)).rejects.toThrow('User is not allowed to online bid');
  expect(await run(PlaceBidMutation, bid, clientId)).toEqual({ placeOnlineBid: 'BidWithYou' });

  const { auction } = await run(AuctionQuery, { auctionId: sale.id }, clientId);
  expect(auction.lots.find(({ lotId }) => lotId === lot.id)).toMatchObject({
    currentBid: bid.amount,
    leader: { highBid: bid.amount },
    myLatestBid: { amount: bid.amount },
    effectOnUser: 'HighBidAndCurrentBidWithYou',
  });
  expect(auction.bids).toMatchObject([{ lot: { lotId: lot.id }, bidWithYou: true }]);

  const { user } = await run(UserAuctionInterestDataQuery, {}, clientId);
  expect(user.userAuctionInterest.registeredAuctionsV2).toContainEqual(
    expect.objectContaining({ auctionId: sale.id, enrollmentStatus: 'Approved' }),
  );
  const [dateStart, dateEnd] = ['2020-01-01', '2100-01-01'];
  const history = await run(BidsV2Query, { dateStart, dateEnd }, clientId);
  expect(history.user.bidsV2).toMatchObject([{ lotId: lot.id, bidStatus: 'ACTIVE' }]);
  const activity = await run(LatestUserBiddingActivityQuery, { userKey: {} }, clientId);
  expect(activity.latestUserBiddingActivity.bidLogs).toMatchObject([{ amount: bid.amount }]);
});

test('the house can look into a registration, and keep an approved client’s number from them', async () => {
  const sale = auctions.get('g10403')!;
  const told = async () => (await run(AuctionQuery, { auctionId: sale.id }, 'arden')).auction;
  expect(await told()).toMatchObject({
    enrollmentStatus: 'Approved',
    paddleId: expect.any(Number),
  });
  review(house.store, sale, 'arden', { status: 'InReview' });
  expect(await told()).toMatchObject({ enrollmentStatus: 'InReview', paddleId: undefined });
  review(house.store, sale, 'arden', { status: 'Approved', hidesPaddle: true });
  expect(await told()).toMatchObject({ enrollmentStatus: 'Approved', paddleId: undefined });
});

test('a lot of a live sale has its pictures, its history and its advance bids', async () => {
  const live = auctions.get('n10401')!;
  const [first] = live.lots;
  const order = { auctionId: live.id, lotId: first!.id };
  const { liveAuctionFeed } = await run(LiveAuctionFeedQuery, order);
  const numbers = liveAuctionFeed.map(({ seqNr }) => seqNr!);
  expect(numbers).toEqual([...numbers].sort((one, other) => other - one));
  const kinds = liveAuctionFeed.map((item) => queryEventToSubscriptionEvent(item)?.__typename);
  expect([kinds[0], kinds.at(-1)]).toEqual(['ClosedLot', 'OpenedLot']);
  const { lot } = await run(LotImageQuery, order);
  expect(lot.media!.images).toHaveLength(first!.imageCount);

  const later = auctions.get('hk0407')!;
  const wanted = later.lots.find(({ withdrawn }) => !withdrawn)!;
  await enrol('arden', later.id);
  const advance = { auctionId: later.id, lotId: wanted.id, amount: wanted.startingBid };
  expect(await run(PlaceAdvanceBidMutation, { ...advance, sessionId: 0 }, 'arden')).toEqual({
    placeAdvanceBid: 'BidWithYou',
  });
});
