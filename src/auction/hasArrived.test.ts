/*
 * Checks how the lookup of an unanswered bid decides whether the house has it, and how long that
 * takes. The cases go through `look`, which plays a store with a fixed state and a house that
 * gives its answers in order and then keeps failing. Time is faked, so `look` has to move the
 * clock itself. It reports the verdict, the seconds since the bid was sent and the number of
 * requests.
 */
import type { Auction, Lot } from '@/api/auction';
import { failure, success, type Result } from '@/core/result';
import { auctionWith, lotWith } from './fixtures';
import { hasArrived } from './hasArrived';
import { createBidLog } from './lotChanges';

jest.useFakeTimers();

const saleWithLead = (highBid: number) =>
  auctionWith({ lots: [lotWith({ leader: { __typename: 'LotLeader', highBid } })] });
const lost = failure(new Error('Network request failed'));

/** How long a client waits to be told, and what, when the bid was given up after some time. */
async function look(
  waited: number,
  answers: Result<Auction>[],
  known: { auction?: Auction; lacks?: 'orders' } = {},
  earlier: number[] = [],
) {
  const fetchAuction = jest.fn(async () => answers.shift() ?? lost);
  const sentAt = performance.now();
  await jest.advanceTimersByTimeAsync(waited);
  const sent = { lotId: 'lot', amount: 500, sentAt, earlier };
  // Not awaited here, since retries and the time limit run on the fake clock: it has to be moved
  // first, or the lookup would never end.
  const told = hasArrived({ getState: () => known, fetchAuction }, 'sale', sent).then((held) => ({
    held,
    after: Math.round((performance.now() - sentAt) / 1000),
  }));
  await jest.advanceTimersByTimeAsync(60_000);
  return { ...(await told), looks: fetchAuction.mock.calls.length };
}

test('a bid without an answer is looked up until the sale can be read, or its time is over', async () => {
  const held = success(saleWithLead(500));
  expect(await look(0, [held])).toEqual({ held: true, after: 0, looks: 1 });
  const absenteeBid = { __typename: 'AbsenteeBid', absenteeBidAmount: 500 };
  const left = success(auctionWith({ lots: [lotWith({ absenteeBid })] }));
  expect(await look(0, [left])).toMatchObject({ held: true });
  // A sale that can be read settles it: a lead of 400 doesn't hold a bid of 500, and no second
  // request follows.
  expect(await look(0, [success(saleWithLead(400))])).toEqual({ held: false, after: 0, looks: 1 });
  expect(await look(0, [lost, lost, held])).toMatchObject({ held: true, looks: 3 });
  expect(await look(0, [])).toMatchObject({ held: false, after: 10 });
  // The limit is 10 s from sending, but at least the 3 s of `shortLook`: after 10 s of waiting the
  // lookup ends at 10 + 3 = 13.
  expect(await look(10_000, [])).toMatchObject({ held: false, after: 13 });
});

test('what events have told of the bid counts, whether or not the house can be asked', async () => {
  const told = { auction: saleWithLead(500) };
  expect(await look(0, [], told)).toEqual({ held: true, after: 0, looks: 0 });
});

test('a bid from before the price was lowered does not pass for a new one of its amount', async () => {
  const before = { myLatestBid: createBidLog(auctionWith(), 'lot', 500, '') };
  const priced = (currentBid: number) =>
    auctionWith({ lots: [lotWith({ ...before, currentBid })] });
  const lowered = { auction: priced(400) };
  // The client's own 500 is above the price of 400, so it doesn't count as the new bid; at a price
  // of 500 it does.
  expect(await look(0, [success(priced(400))], lowered)).toMatchObject({ held: false, looks: 1 });
  expect(await look(0, [], { auction: priced(500) })).toMatchObject({ held: true, looks: 0 });
});

test('what stood there before the bid proves one of the same amount alone', async () => {
  const latest = (amount: number, facts: Partial<Lot> = {}) => ({
    auction: auctionWith({
      lots: [lotWith({ myLatestBid: createBidLog(auctionWith(), 'lot', amount, ''), ...facts })],
    }),
  });
  // The price was lowered, and a rival has bid since; or the lot has closed.
  const passed = latest(800, { currentBid: 500 });
  const held = async (known: { auction: Auction }, earlier: number[]) =>
    (await look(0, [success(known.auction)], known, earlier)).held;
  // The bid sent is 500 each time. An 800 listed in `earlier` stood there before and proves
  // nothing of it, while an 800 that isn't listed does.
  expect(await held(passed, [800])).toBe(false);
  expect(await held(latest(800, { state: 'Closed' }), [800])).toBe(false);
  expect(await held(latest(500, { currentBid: 500 }), [500])).toBe(true);
  expect(await held(passed, [400])).toBe(true);
});

test('a sale that leaves out what the client has in it tells nothing of the bid', async () => {
  const known = { auction: saleWithLead(400), lacks: 'orders' } as const;
  const answer = success(known.auction);
  // Without `lacks`, a lead of 400 ends the lookup at once; here even readable answers are retried
  // until the limit.
  expect(await look(0, [answer, answer], known)).toMatchObject({ held: false, after: 10 });
});
