import { setTimeout as pause } from 'node:timers/promises';
import { AuctionQuery, type Auction } from '@/api/auction';
import { LiveAuctionFeedQuery } from '@/api/liveFeed';
import { getNextIncrement } from '@/auction/bidding';
import { createLiveAuctionStore } from '@/auction/liveAuctionStore';
import type { SaleServices } from '@/auction/sale';
import { createTimedAuctionStore } from '@/auction/timedAuctionStore';
import { openTestHouse } from '../house/fixture';
import { roomsOf } from '../house/saleRooms/rooms';
import { createFaultyLine } from './faultyLine';

// Nobody waits for seconds here.
jest.mock('@/core/retryDelay', () => ({ retryDelay: (failures: number) => failures * 2 }));

/** The same course of things at every run, as far as timers allow. */
let seed = 7;
const random = () => {
  seed = (seed * 48_271) % 2_147_483_647;
  return seed / 2_147_483_647;
};

const testHouse = openTestHouse();
afterAll(() => roomsOf(testHouse.house).stop());

/** A sale of the house with few enough lots for the bidders to meet on them. */
function shorten(auctionId: string, state: string, count: number) {
  const sale = testHouse.house.store.auctions.get(auctionId)!;
  sale.lots = sale.lots.filter((lot) => lot.state === state).slice(0, count);
  return sale;
}

type Line = ReturnType<typeof createFaultyLine>;
/** What both kinds of store can do. */
type Store = Pick<
  ReturnType<typeof createTimedAuctionStore>,
  'getAuction' | 'getState' | 'register' | 'unregister' | 'placeBid'
>;

async function bidAndSuffer(auctionId: string, bids: number, line: Line, store: Store) {
  for (let placed = 0; placed < bids;) {
    await pause(random() * 4);
    const auction = store.getAuction(auctionId);
    if (!auction) continue;
    const lot = auction.lots[Math.floor(random() * auction.lots.length)]!;
    const table = auction.biddingInfo!.bidTable.bidIncrements;
    const { startingBid } = lot;
    const next = (currentBid?: number) => getNextIncrement(table, { currentBid, startingBid })!;
    const ask = next(lot.currentBid);
    const amount = random() < 0.3 ? next(next(ask))! : ask;
    await store.placeBid(auctionId, { lotId: lot.lotId, amount });
    placed += 1;
    if (random() < 0.03) line.cut();
    if (random() < 0.02) line.expire();
  }
}

/** What counts of a sale for one user. */
const standing = ({ lots, bids, paddleId }: Auction) => ({
  paddleId,
  lots: lots.map((lot) => ({
    lotId: lot.lotId,
    state: lot.state,
    currentBid: lot.currentBid,
    numberOfBids: lot.numberOfBids,
    reserveMet: lot.reserveMet,
    leader: lot.leader?.highBid,
    bidPlaced: lot.bidPlaced,
    latestBid: lot.myLatestBid?.amount,
  })),
  bids: bids.map(({ lot, bidWithYou }) => `${lot.lotId} ${bidWithYou}`).sort(),
});

const lines = Array.from({ length: 20 }, (_, index) =>
  createFaultyLine(testHouse, `rival-${index + 1}`, random),
);

/** Lets everybody bid over bad lines, and waits until the last answers are in. */
async function play<Kind extends Store>(
  auctionId: string,
  bidsOfEach: number,
  createStore: (services: SaleServices) => Kind,
) {
  const users = lines.map((line) => ({ line, store: createStore(line.services) }));
  for (const { line, store } of users) {
    line.damage();
    store.register(auctionId, undefined, 'screen');
  }
  await Promise.all(
    users.map(({ line, store }) => bidAndSuffer(auctionId, bidsOfEach, line, store)),
  );
  for (const { line } of users) line.repair();
  const isSettled = ({ line, store }: (typeof users)[number]) =>
    line.isQuiet() && store.getState(auctionId).subscriptionConnected;
  do await pause(50);
  while (!users.every(isSettled));

  for (const { line, store } of users) {
    const { auction } = await line.ask(AuctionQuery, { auctionId });
    expect(standing(store.getAuction(auctionId)!)).toEqual(standing(auction));
  }
  return users;
}

test('2,000 bids in a timed sale leave every user with the truth of the house', async () => {
  const sale = shorten('q10426', 'Published', 8);
  const users = await play(sale.id, 100, createTimedAuctionStore);
  expect(sale.lots.flatMap(({ bids }) => bids).length).toBeGreaterThan(1000);
  for (const { store } of users) store.unregister('screen');
}, 300_000);

test('the room of a live sale stays true as well, and misses no event of its lot', async () => {
  const [auctionId, lotId] = ['n10401', 'n10401-9'];
  const { command } = roomsOf(testHouse.house);
  // Whether a lot is on the block just now depends on the time of day.
  if (testHouse.house.store.auctions.get(auctionId)!.currentLotId) command(auctionId, 'close');
  command(auctionId, 'openLot', { lotId });
  shorten(auctionId, 'Opened', 1);
  for (const { line, store } of await play(auctionId, 20, createLiveAuctionStore)) {
    const { liveAuctionFeed } = await line.ask(LiveAuctionFeedQuery, { auctionId, lotId });
    const { feed } = store.getState(auctionId);
    expect(feed.map((event) => 'seqNr' in event && event.seqNr)).toEqual(
      liveAuctionFeed.map(({ seqNr }) => seqNr),
    );
    store.unregister('screen');
  }
}, 300_000);
