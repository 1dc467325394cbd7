import { setTimeout as pause } from 'node:timers/promises';
import { AuctionQuery, type Auction } from '@/api/auction';
import { LiveAuctionFeedQuery } from '@/api/liveFeed';
import { getLotBidState, getNextIncrement, LotBidStateCode } from '@/auction/bidding';
import type { Bid } from '@/auction/bidRequests';
import { hasArrived } from '@/auction/hasArrived';
import { createLiveAuctionStore } from '@/auction/liveAuctionStore';
import type { SaleServices } from '@/auction/sale';
import { createTimedAuctionStore } from '@/auction/timedAuctionStore';
import { openTestHouse } from '../house/fixture';
import { ownBid } from '../house/saleRooms/ownBids';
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
  'fetchAuction' | 'getAuction' | 'getState' | 'register' | 'unregister' | 'placeBid'
>;

/** Places a bid, and tells whether the client would read that the house has it. */
async function isToldPlaced(store: Store, auctionId: string, bid: Bid): Promise<boolean> {
  const outcome = await store.placeBid(auctionId, bid);
  if (outcome.kind === 'unknown') return hasArrived(store, auctionId, outcome.sent);
  return outcome.kind === 'taken';
}

/** What clients were told of their bids, where the lot's book says otherwise. */
const untruths: string[] = [];

function checkWord(isPlaced: boolean, { clientId }: Line, { lotId, amount }: Bid) {
  const own = testHouse.house.store.lots
    .get(lotId)!
    .maxima.flatMap((bid) => (bid.clientId === clientId ? bid.amount : []));
  const about = `${clientId}'s bid of ${amount} on ${lotId}`;
  if (!isPlaced && own.includes(amount)) untruths.push(`${about} is held, but was called failed`);
  if (isPlaced && Math.max(...own) < amount) untruths.push(`${about} is lost`);
  if (own.indexOf(amount) !== own.lastIndexOf(amount)) untruths.push(`${about} is doubled`);
}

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
    const bid = { lotId: lot.lotId, amount };
    checkWord(await isToldPlaced(store, auctionId, bid), line, bid);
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
    effectOnUser: lot.effectOnUser,
    leader: lot.leader?.highBid,
    bidPlaced: lot.bidPlaced,
    latestBid: lot.myLatestBid?.amount,
  })),
  bids: bids.map(({ lot, bidWithYou }) => `${lot.lotId} ${bidWithYou}`).sort(),
});

/** By this the app chooses what it says of a lot. */
function standingAtHouse(lotId: string, { clientId }: Line): LotBidStateCode {
  const { auctions, lots } = testHouse.house.store;
  const lot = lots.get(lotId)!;
  const bid = ownBid(auctions.get(lot.auctionId)!, lot, clientId);
  if (!bid) return LotBidStateCode.NoBid;
  const isLeading = bid.state === 'CurrentBid' || bid.state === 'ReserveNotMet';
  return isLeading ? LotBidStateCode.CurrentBid : LotBidStateCode.Outbid;
}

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
    const known = store.getAuction(auctionId)!;
    expect(standing(known)).toEqual(standing(auction));
    expect(known.lots.map((lot) => getLotBidState(known, lot))).toEqual(
      known.lots.map(({ lotId }) => standingAtHouse(lotId, line)),
    );
  }
  expect(untruths.splice(0)).toEqual([]);
  return users;
}

test('of 2,000 bids in a timed sale each ends in a true word, and every user knows how they stand', async () => {
  const sale = shorten('q10426', 'Published', 8);
  const users = await play(sale.id, 100, createTimedAuctionStore);
  expect(sale.lots.flatMap(({ bids }) => bids).length).toBeGreaterThan(1000);
  const repeatedBids = lines.reduce((sum, line) => sum + line.countRepeatedBids(), 0);
  expect(repeatedBids).toBeGreaterThan(400);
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
