import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { assertInterfaceType } from 'graphql';
import { WebSocket } from 'ws';

import { LiveAuctionFeedSubscription } from '@/api/liveEvents';
import { TimedAuctionSubscription } from '@/api/timedEvents';

import { customerSchema } from '../graphql/schemas';
import { createHouse } from '../house';
import { startServer } from '../server';
import { services } from '../services';
import type { Order } from './commands';
import { roomsOf } from './rooms';
import { takeBid } from './take';

type Frame = { data: Record<string, Record<string, unknown>>; errors?: unknown[] };

async function openRooms() {
  const house = createHouse();
  const server = await startServer(house, services, { port: 0, host: '127.0.0.1' });
  const { port } = server.address() as AddressInfo;
  const rooms = roomsOf(house);
  const open: WebSocket[] = [];

  return {
    house,
    rooms,
    /** Subscribes as the app does and keeps every frame that comes. */
    async enter(subscription: object, auctionId: string, token?: string) {
      const socket = new WebSocket(`ws://127.0.0.1:${port}`);
      const frames: Frame[] = [];
      socket.on('message', (data) => frames.push(JSON.parse(String(data)) as Frame));
      open.push(socket);
      await once(socket, 'open');
      socket.send(
        JSON.stringify({
          query: 'query' in subscription ? subscription.query : 'nonsense',
          variables: { auctionId },
          ...(token && { jwtToken: `Bearer ${token}` }),
        }),
      );
      await once(socket, 'message');
      return frames;
    },
    async close() {
      for (const socket of open) socket.terminate();
      rooms.stop();
      server.close();
      await once(server, 'close');
    },
  };
}

let rooms: Awaited<ReturnType<typeof openRooms>>;
beforeAll(async () => {
  rooms = await openRooms();
});
afterAll(() => rooms.close());

test('a subscription is confirmed or refused, with the reason', async () => {
  const { house, enter } = rooms;
  const [auctionId] = house.store.auctions.keys();
  const answer = async (...order: Parameters<typeof enter>) => (await enter(...order))[0];
  const refusal = (message: string) => ({
    data: { success: false, timestamp: expect.any(Number) },
    errors: [{ message: expect.stringContaining(message) }],
  });
  expect(await answer(LiveAuctionFeedSubscription, auctionId!)).toEqual({
    data: { success: true, timestamp: expect.any(Number) },
  });
  expect(await answer(LiveAuctionFeedSubscription, 'nowhere')).toEqual(refusal('no auction'));
  expect(await answer({}, auctionId!)).toEqual(refusal('Syntax Error'));
  expect(await answer(LiveAuctionFeedSubscription, auctionId!, 'forged')).toEqual(
    refusal('access token'),
  );
});

const million = 1_000_000;
const arden = { clientId: 'arden' };

/** Everything that can happen in a sale, as the desk brings it about. */
const happenings: Record<'Live' | 'Timed', [string, Order?][]> = {
  Live: [
    ['openAuction'],
    ['setBidCap', { ...arden, amount: 1000 * million }],
    ['startAuction'],
    ['openSession'],
    ['openLot'],
    ['notice', { text: 'The height is 40 cm.' }],
    ['comment', { text: 'We are waiting for a telephone.' }],
    ['setStartingBid', { amount: 1000 }],
    ['bid', { channel: 'Phone' }],
    ['bid', { channel: 'Consignor' }],
    ['undo'],
    ['setAsk', { amount: 8 * million }],
    ['setAsk'],
    ['setIncrement', { amount: 500, until: 9000 }],
    ['rival'],
    ['setCurrentBid', { amount: 10 * million }],
    ['setCurrentBid', { amount: 9 * million }],
    ['bid', { amount: 20 * million }],
    ['withdraw'],
    ['reinstate'],
    ['fairWarning'],
    ['missingLeader'],
    ['confirm'],
    ['reopen'],
    ['openLot'],
    ['cancelBids', arden],
    ['close'],
    ['setBidCap', arden],
    ['rewindAuction'],
    ['closeAuction'],
  ],
  Timed: [
    ['rival'],
    ['bid', { channel: 'Consignor' }],
    ['setCurrentBid', { amount: 10 * million }],
    ['setCurrentBid', { amount: 9 * million }],
    ['setReserve', { amount: 11 * million }],
    ['cancelBids', arden],
    ['withdraw'],
    ['reinstate'],
    ['extendAuction', { minutes: 5 }],
    ['close'],
    ['reopen'],
    ['closeAuction'],
  ],
};

test.each([
  ['Live', LiveAuctionFeedSubscription, 'LiveAuctionFeedEvent'],
  ['Timed', TimedAuctionSubscription, 'TimedAuctionEvent'],
] as const)('%s: every kind of event reaches the app', async (type, subscription, name) => {
  const { house, rooms: saleRooms, enter } = rooms;
  const { store, identity } = house;
  const auction = [...store.auctions.values()].find(
    (sale) => sale.type === type && sale.state === 'Opened' && sale.lots.length > 0,
  )!;
  const lot = auction.lots.find(({ bids, withdrawn }) => !bids.length && !withdrawn)!;
  const bidder = { ...arden, paddle: 77, at: store.now() };
  auction.registrations.set('arden', {
    ...bidder,
    status: 'Approved',
    source: 'Online',
    registeredAt: bidder.at,
  });
  const own = await enter(subscription, auction.id, identity.signIn('arden').access_token);
  const visitors = await enter(subscription, auction.id);

  lot.closingTime &&= store.now() + 30_000;
  const channel = type === 'Live' ? 'Advance' : 'Online';
  takeBid(store, auction, lot, { ...bidder, amount: 5 * million, channel });
  for (const [command, order] of happenings[type]) {
    // A book bid would answer in the place of the advance bid, so it comes late.
    if (order?.amount === 20 * million) {
      lot.absenteeBids = [{ ...bidder, amount: 20 * million }];
    }
    saleRooms.command(auction.id, command, { lotId: lot.id, ...order });
  }

  const kindsIn = (frames: Frame[]) =>
    frames.slice(1).map(({ data, errors }) => {
      expect(errors).toBeUndefined();
      // What the app can't read it throws away.
      subscription.parse(data);
      return Object.values(data)[0]!.__typename;
    });
  // Of the kinds that come only once, the last.
  const last = type === 'Live' ? 'AuctionClosed' : 'LotReopenedEvent';
  while (![own, visitors].every((frames) => kindsIn(frames).includes(last))) {
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
  const { objects } = customerSchema.getImplementations(
    assertInterfaceType(customerSchema.getType(name)),
  );
  const all = objects.map((object) => object.name);
  expect([...new Set(kindsIn(own))].sort()).toEqual(all.sort());

  const personal = ['AbsenteeBidAmountReached', 'RemovedBidCap', 'SetBidCap', 'UpdatedBidCap'];
  expect(new Set(kindsIn(visitors))).toEqual(
    new Set(all.filter((kind) => !personal.includes(kind))),
  );
  expect(JSON.stringify(own)).toMatch(/"highBid":5000000/);
  expect(JSON.stringify(visitors)).not.toMatch(/"highBid":\d|"(myBid|isWinner)":true|You"/);
});
