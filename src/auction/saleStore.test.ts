import { AppState } from 'react-native';
import { AuctionQuery, type Auction, type Lot } from '@/api/auction';
import { PlaceBidMutation } from '@/api/bidOperations';
import { findHoles, type Path } from '@/api/findHoles';
import { captureException } from '@/core/errors/errorReporting';
import { failure, success, type Result } from '@/core/result';
import * as connectivity from '@/platform/connectivity';
import { signedOut, tokenRefreshed } from '@/session/events';
import type { OperationContext, runOperation } from '@/session/graphqlClient';
import { auctionWith, lotWith } from './fixtures';
import { getNextIncrement } from './bidding';
import { fillHoles } from './holes';
import { createLiveAuctionStore, getNextLot } from './liveAuctionStore';
import { createPulse } from './pulse';
import type { SaleServices } from './sale';
import { connectSocket } from './socketClient';
import { createTimedAuctionStore } from './timedAuctionStore';
import { isUnknown } from './unknown';

jest.mock('@/core/errors/errorReporting', () => ({
  ...jest.requireActual('@/core/errors/errorReporting'),
  captureException: jest.fn(),
}));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(captureException).mockClear();
});
afterEach(() => jest.useRealTimers());

type FakeSocket = WebSocket & { say: (frame: object) => void };

/** A house that answers when it is told to. */
function openLine() {
  const sockets: FakeSocket[] = [];
  const queries: {
    auctionId: string;
    isPersonal?: boolean;
    answer: (facts: Partial<Auction>) => void;
  }[] = [];
  const getToken = jest.fn(async () => 'token');
  const services: SaleServices = {
    getToken,
    openSocket: () => {
      const socket = { OPEN: 1, readyState: 1, send: jest.fn(), close: jest.fn() } as never;
      const open: FakeSocket = Object.assign(socket, {
        say: (frame: object) => open.onmessage?.({ data: JSON.stringify(frame) } as MessageEvent),
      });
      sockets.push(open);
      setTimeout(() => open.onopen?.({} as Event));
      return open;
    },
    run: ((
      operation: unknown,
      { auctionId }: { auctionId: string },
      { context }: { context?: OperationContext } = {},
    ) =>
      operation === AuctionQuery
        ? new Promise((resolve) =>
            queries.push({
              auctionId,
              isPersonal: context?.isPersonal,
              answer: (facts) =>
                resolve(success({ auction: auctionWith({ auctionId, ...facts }) }) as never),
            }),
          )
        : Promise.resolve(failure(new Error('GraphQL error: no')))) as SaleServices['run'],
  };
  return { services, sockets, queries, getToken };
}

const settle = () => jest.advanceTimersByTimeAsync(0);
const confirmed = { data: { success: true, timestamp: 1 } };
const reserveMet = (auctionId: string) => ({
  data: {
    auction: { __typename: 'ReserveUpdatedEvent', auctionId, lotId: 'lot', reserveMet: true },
  },
});

test('a subscription confirmed before the auction is there counts, and brings the auction', async () => {
  const { services, sockets, queries } = openLine();
  const store = createTimedAuctionStore(services);
  store.register('a', 'lot', 'page');
  await settle();
  sockets[0]!.say(confirmed);
  expect(store.getState()).toMatchObject({ subscriptionConnected: true, lotId: 'lot' });
  // An event that comes before the answer is not lost, though the answer may be older.
  sockets[0]!.say(reserveMet('a'));
  queries[0]!.answer({});
  await settle();
  expect(store.getAuction()?.lots[0]).toMatchObject({ reserveMet: true });
});

test('who asks for a sale waits for no query that has been silent for long', async () => {
  const { services, sockets, queries } = openLine();
  const store = createTimedAuctionStore(services);
  store.register('a', 'lot', 'page');
  await settle();
  sockets[0]!.say(confirmed);
  await jest.advanceTimersByTimeAsync(12_000);
  const answer = store.fetchAuction('a');
  await settle();
  expect(queries).toHaveLength(2);
  queries[1]!.answer({});
  expect(await answer).toMatchObject({ ok: true });
});

test('a client who is registered is never told of the sale as a visitor', async () => {
  const { services, sockets, queries } = openLine();
  const store = createLiveAuctionStore(services);
  store.register('a', undefined, 'page');
  await settle();
  sockets[0]!.say(confirmed);
  queries[0]!.answer({ paddleId: 7 });
  await settle();
  sockets[0]!.say(confirmed);
  expect(queries.map(({ isPersonal }) => isPersonal)).toEqual([false, true]);
});

/** A house whose answers to the sale's query are given, with the places of their errors. */
function answerSale(...answers: [facts: Partial<Auction>, ...errors: Path[]][]) {
  const askedAt: number[] = [];
  const run = (async (...[, , options]: Parameters<typeof runOperation>) => {
    const [facts, ...errors] = answers[Math.min(askedAt.length, answers.length - 1)]!;
    askedAt.push(Math.round(performance.now() / 1000));
    if (errors[0]?.length === 1) return failure(new Error('GraphQL error: Out of order'));
    const data = AuctionQuery.serialize({ auction: auctionWith(facts) });
    const holes = findHoles(
      data,
      errors.map((path) => ({ path })),
    );
    return success(AuctionQuery.parse(errors.length > 0 ? options!.fillGaps!(data, holes) : data));
  }) as unknown as SaleServices['run'];
  const pauses = () => askedAt.slice(1).map((at, index) => at - askedAt[index]!);
  return { run, pauses };
}

test('what the house cannot tell stays as it was, and a price that has moved takes the rest along', async () => {
  const { services, sockets } = openLine();
  const leader = { __typename: 'LotLeader', highBid: 900 };
  const lots = (price?: number, ...leaders: (typeof leader | undefined)[]) =>
    leaders.map((own, index) =>
      lotWith({
        lotId: `lot ${index}`,
        currentBid: price,
        numberOfBids: 3,
        bidPlaced: true,
        leader: own,
      }),
    );
  const { run } = answerSale(
    [{ paddleId: 7, lots: lots(500, leader, leader) }],
    [
      { paddleId: undefined, lots: lots(500, undefined, undefined) },
      ['auction', 'currencyRates', 'rates', 3],
      ['auction', 'paddleId'],
      ['auction', 'lots', 0, 'leader', 'highBid'],
    ],
    [{ lots: lots(600, undefined, undefined) }, ['auction', 'lots', 0, 'leader', 'highBid']],
    [{ lots: lots(600, undefined, undefined) }],
  );
  const store = createTimedAuctionStore({ ...services, run });
  const seen: string[] = [];
  const look = async () => {
    sockets[0]!.say(confirmed);
    await settle();
    const auction = store.getAuction()!;
    const leads = auction.lots.map((lot) =>
      isUnknown(lot, 'leader') ? '?' : (lot.leader?.highBid ?? 'no'),
    );
    seen.push([auction.paddleId, auction.lots[0]!.currentBid, ...leads].join(' '));
  };
  store.register('a', undefined, 'page');
  await settle();
  for (let answer = 0; answer < 4; answer++) await look();
  expect(seen).toEqual(['7 500 900 900', '7 500 900 no', '12 600 ? no', '12 600 no no']);
  store.unregister('page');
});

test.each([
  ['currentBid', [5, 7, 11, 17, 25, 30, 30]],
  ['title', [5, 7, 11, 17, 25, 38, 57, 85, 129, 192, 288, 300, 300]],
  [undefined, [5, 7, 11, 17, 25, 30, 30]],
])(
  'a sale whose %s the house can’t tell is asked for until it is whole, ever more slowly',
  async (field, pauses) => {
    const random = jest.spyOn(Math, 'random').mockReturnValue(0.5);
    const { services, sockets } = openLine();
    const hole: Path = field ? ['auction', 'lots', 0, field] : ['auction'];
    const lot = lotWith({ bidPlaced: true, ...(field && { [field]: undefined }) });
    const gap = { lots: [lot, lotWith({ lotId: 'other' })] };
    const line = answerSale(...pauses.map(() => [gap, hole] as [object, Path]), [{}]);
    const store = createTimedAuctionStore({ ...services, run: line.run });
    store.register('a', undefined, 'page');
    await settle();
    sockets[0]!.say(confirmed);
    const isNear = (pause: number, index: number) => Math.abs(pause - pauses[index]!) <= 1;
    // Events with holes of their own make no pause shorter, and bring what they tell.
    const event = {
      __typename: 'BidOnLotEvent',
      auctionId: 'a',
      currentBid: 900,
      numberOfBids: 4,
      reserveMet: true,
      myBid: false,
      effectOnUser: 'NoEffect',
    };
    for (let second = 0; second < 2000; second++) {
      await jest.advanceTimersByTimeAsync(1000);
      if (field === 'currentBid' && second < 100) {
        for (const { lotId } of gap.lots) {
          const auction = { ...event, lotId };
          sockets[0]!.say({ data: { auction }, errors: [{ path: ['auction', 'highBid'] }] });
        }
        const { lots } = store.getAuction()!;
        expect(lots.map(({ currentBid }) => currentBid)).toEqual([900, 900]);
        // Who hasn't bid on a lot doesn't lead there.
        expect(lots.map((known) => isUnknown(known, 'leader'))).toEqual([true, false]);
      }
    }
    expect(line.pauses()).toHaveLength(pauses.length);
    expect(line.pauses().filter(isNear)).toHaveLength(pauses.length);
    random.mockRestore();
    store.unregister('page');
  },
);

test('a price that is known again takes nothing along', () => {
  const lot = lotWith({ numberOfBids: 3, bidPlaced: true });
  const leader = { __typename: 'LotLeader', highBid: 900 };
  const known = auctionWith({ lots: [{ ...lot, leader, unknown: ['currentBid'] }] });
  const answer = auctionWith({ lots: [{ ...lot, currentBid: 500 }] });
  fillHoles(answer, [['auction', 'lots', 0, 'leader']], known);
  expect(answer.lots[0]).toMatchObject({ currentBid: 500, leader });
});

test.each([undefined, null, ['bids', 3], ['auction', 'lots', '@', 'currentBid']])(
  'an error whose path is %j leaves a lot with bids without a price, and no other null is a hole',
  (path) => {
    const facts = { startingBid: 5000, numberOfBids: 3, bidPlaced: true };
    const tell = (known?: Auction) => {
      const lots = [lotWith(facts), lotWith({ lotId: 'new' })];
      const answer = auctionWith({ name: 'Now', lots });
      const holes = findHoles(AuctionQuery.serialize({ auction: answer }), [{ path }]);
      expect(fillHoles(answer, holes, known)).toBe('orders');
      return answer;
    };
    const price = { currentBid: 7500, leader: { __typename: 'LotLeader', highBid: 9000 } };
    const known = auctionWith({ name: 'Before', lots: [lotWith({ ...facts, ...price })] });
    expect(tell(known)).toMatchObject({ name: 'Now', lots: [price, {}] });
    expect(tell().lots.map((lot) => getNextIncrement([], lot))).toEqual([undefined, 500]);
    expect(isUnknown(tell().lots[0]!, 'leader')).toBe(true);
  },
);

test('an answer that is older than an event with holes doesn’t make the sale whole', async () => {
  const { services, sockets, queries } = openLine();
  const store = createTimedAuctionStore(services);
  store.register('a', 'lot', 'page');
  await settle();
  sockets[0]!.say(confirmed);
  sockets[0]!.say({ data: { auction: null }, errors: [{ path: ['auction'] }] });
  for (const query of [0, 1]) {
    queries[query]!.answer({});
    await jest.advanceTimersByTimeAsync(6000);
  }
  expect(queries).toHaveLength(2);
  store.unregister('page');
});

const lotsIn = (...states: Lot['state'][]) =>
  states.map((state, index) =>
    lotWith({
      lotId: `${index + 1}`,
      lotNr: index + 1,
      state,
      withdrawn: state === 'Withdrawn',
    }),
  );

test.each<[next: string, lots: Partial<Lot>[]]>([
  ['2', [{ state: 'Closed' }, { state: 'Published' }, { state: 'Published' }]],
  ['3', [{ state: 'Closed' }, { state: 'Published', withdrawn: true }, { state: 'Published' }]],
  ['3', [{ state: 'Published' }, { state: 'Opened', withdrawn: true }, { state: 'ReOpenable' }]],
])('a room goes on to lot %s of %j', (next, lots) => {
  const named = lots.map((lot, index) =>
    lotWith({ lotId: `${index + 1}`, lotNr: index + 1, ...lot }),
  );
  expect(getNextLot(named)?.lotId).toBe(next);
});

test('a room whose lot was closed or withdrawn unheard goes on, unless the client has turned to a closed one', async () => {
  const { services, sockets, queries } = openLine();
  const store = createLiveAuctionStore(services);
  const hear = async (...states: Lot['state'][]) => {
    sockets.at(-1)!.say(confirmed);
    queries.at(-1)!.answer({ lots: lotsIn(...states) });
    await settle();
    const { lotId } = store.getState();
    await jest.advanceTimersByTimeAsync(1000);
    return [lotId, store.getState().lotId];
  };
  store.register('a', undefined, 'room');
  await settle();
  expect(await hear('Opened', 'Published', 'Published')).toEqual(['1', '1']);
  expect(await hear('Closed', 'Opened', 'Published')).toEqual(['1', '2']);
  expect(await hear('Closed', 'Withdrawn', 'Opened')).toEqual(['2', '3']);
  store.changeLot('1');
  expect(await hear('Closed', 'Closed', 'Opened')).toEqual(['1', '1']);
  store.changeLot('3');
  store.unregister('room');
  // From a list of won lots; the store still holds it as open.
  store.register('a', '3', 'room');
  await settle();
  expect(await hear('Closed', 'Closed', 'Closed', 'Opened')).toEqual(['3', '3']);
  store.unregister('room');
});

test('who closes what a link has opened over their room is where they would be without it', async () => {
  const { services, sockets, queries } = openLine();
  const store = createLiveAuctionStore(services);
  const enter = (room: string, lotId?: string) => {
    const leave = store.enterRoom('a');
    store.register('a', lotId, room);
    return () => {
      leave();
      store.unregister(room);
    };
  };
  const leaveRoom = enter('room');
  await settle();
  sockets[0]!.say(confirmed);
  queries[0]!.answer({ lots: lotsIn('Closed', 'Opened', 'Published') });
  await settle();
  const closeLink = enter('link', '1');
  expect(store.getState().lotId).toBe('1');
  closeLink();
  expect(store.getState().lotId).toBe('2');

  const closeNext = enter('link', '1');
  sockets[0]!.say(confirmed);
  queries.at(-1)!.answer({ lots: lotsIn('Closed', 'Closed', 'Opened') });
  await settle();
  expect(store.getState().lotId).toBe('1');
  closeNext();
  expect(store.getState().lotId).toBe('3');
  leaveRoom();
});

test('two sales stay current side by side, each with one socket', async () => {
  const { services, sockets, queries } = openLine();
  const store = createTimedAuctionStore(services);
  store.register('a', undefined, 'page a');
  store.register('b', undefined, 'page b');
  store.register('a', 'lot', 'page a');
  await settle();
  expect(sockets).toHaveLength(2);
  for (const socket of sockets) socket.say(confirmed);
  for (const { answer } of queries) answer({});
  await settle();
  sockets[1]!.say(reserveMet('b'));
  expect(store.getAuction('a')?.lots[0]?.reserveMet).toBe(false);
  expect(store.getAuction('b')?.lots[0]?.reserveMet).toBe(true);

  store.unregister('page b');
  expect(sockets[1]!.close).toHaveBeenCalled();
  expect(store.getAuction('b')).toBeUndefined();
  expect(store.getAuction('a')).toBeDefined();
});

test('all who need a sale share one query, sent when the subscription is confirmed', async () => {
  const { services, sockets, queries } = openLine();
  const store = createTimedAuctionStore(services);
  store.register('a', undefined, 'page');
  const answers = [store.fetchAuction('a'), store.fetchAuction('a')];
  await settle();
  expect(queries).toHaveLength(0);
  sockets[0]!.say(confirmed);
  answers.push(store.fetchAuction('a'));
  await settle();
  queries[0]!.answer({ name: 'shared' });
  for (const answer of answers) expect(await answer).toMatchObject({ value: { name: 'shared' } });
  expect(queries).toHaveLength(1);
  void store.fetchAuction('a');
  expect(queries).toHaveLength(2);
  store.unregister('page');
});

test('who asks after a bid without an answer is not told what was asked before it', async () => {
  const { services, sockets, queries } = openLine();
  const store = createTimedAuctionStore(services);
  store.register('a', undefined, 'page');
  await settle();
  sockets[0]!.say(confirmed);
  await store.placeBid('a', { lotId: 'lot', amount: 500 });
  const latest = store.fetchAuction('a');
  queries[0]!.answer({ name: 'before' });
  await settle();
  queries.slice(1).forEach(({ answer }) => answer({ name: 'after' }));
  expect(await latest).toMatchObject({ value: { name: 'after' } });
  store.unregister('page');
});

test('a sale whose subscription is slow is asked for after a second, and again once it stands', async () => {
  const { services, sockets, queries } = openLine();
  const store = createTimedAuctionStore(services);
  store.register('a', undefined, 'page');
  await jest.advanceTimersByTimeAsync(999);
  expect(queries).toHaveLength(0);
  await jest.advanceTimersByTimeAsync(1);
  expect(queries).toHaveLength(1);
  sockets[0]!.say(confirmed);
  // Of two answers the one to the later question stays.
  queries[1]!.answer({ name: 'new' });
  await settle();
  queries[0]!.answer({ name: 'old' });
  await settle();
  expect(store.getAuction()?.name).toBe('new');
  store.unregister('page');
});

test('who waits in vain is told so, and another try is another question', async () => {
  const { services, queries } = openLine();
  const store = createLiveAuctionStore(services);
  const first = store.fetchAuction('a');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await first).toMatchObject({ ok: false });
  const second = store.fetchAuction('a');
  expect(queries).toHaveLength(2);
  queries[0]!.answer({ name: 'late' });
  await settle();
  expect(store.getAuction()?.name).toBe('late');
  queries[1]!.answer({ name: 'new' });
  expect(await second).toMatchObject({ value: { name: 'new' } });
});

test('with the client goes all that was theirs', async () => {
  const { services, sockets, queries, getToken } = openLine();
  const store = createTimedAuctionStore(services);
  store.register('a', 'lot', 'page');
  await settle();
  sockets[0]!.say(confirmed);
  queries[0]!.answer({});
  await settle();
  void store.fetchAuction('a');
  void signedOut.emit();
  queries[1]!.answer({ paddleId: 99 });
  await settle();
  expect(store.getAuction()).toBeUndefined();
  expect(store.getState().lotId).toBe('lot');
  expect(getToken).toHaveBeenCalledTimes(2);
  sockets[1]!.say(confirmed);
  queries[2]!.answer({ paddleId: undefined });
  await settle();
  expect(store.getAuction()).toMatchObject({ paddleId: undefined });
  store.unregister('page');
});

test('a sale that was seen as a visitor is asked for again once the client’s token is back', async () => {
  const { services, sockets, queries } = openLine();
  const store = createLiveAuctionStore(services);
  store.register('a', undefined, 'room');
  await settle();
  sockets[0]!.say(confirmed);
  queries[0]!.answer({ paddleId: undefined });
  await settle();
  tokenRefreshed.emit({ wasVisitor: false });
  await settle();
  expect(sockets).toHaveLength(1);
  tokenRefreshed.emit({ wasVisitor: true });
  await settle();
  sockets[1]!.say(confirmed);
  queries[1]!.answer({ paddleId: 12 });
  await settle();
  expect(store.getAuction()?.paddleId).toBe(12);
  store.unregister('room');
});

test('a room comes back at once, then ever more slowly, and tells of one outage', async () => {
  const { services, sockets } = openLine();
  const store = createLiveAuctionStore(services);
  store.register('a', undefined, 'room');
  await settle();
  const breakLine = () => sockets.at(-1)!.onerror?.({} as Event);
  breakLine();
  await settle();
  expect(sockets).toHaveLength(2);
  breakLine();
  await jest.advanceTimersByTimeAsync(4000);
  expect(sockets).toHaveLength(2);
  await jest.advanceTimersByTimeAsync(2000);
  expect(sockets).toHaveLength(3);
  for (const expected of [false, false, true]) {
    breakLine();
    expect(store.getState().hasSubscriptionError).toBe(expected);
    const { length } = sockets;
    while (sockets.length === length) await jest.advanceTimersByTimeAsync(1000);
  }
  expect(captureException).toHaveBeenCalledTimes(1);
  sockets.at(-1)!.say(confirmed);
  expect(store.getState()).toMatchObject({
    subscriptionConnected: true,
    hasSubscriptionError: false,
  });

  store.unregister('room');
  const opened = sockets.length;
  await jest.advanceTimersByTimeAsync(60_000);
  expect(sockets).toHaveLength(opened);
});

test('a new line waits for nothing that was asked over the old one', async () => {
  const { services, sockets, queries } = openLine();
  const store = createLiveAuctionStore(services);
  store.register('a', 'lot', 'room');
  await settle();
  sockets[0]!.say(confirmed);
  sockets[0]!.onerror?.({} as Event);
  await settle();
  sockets[1]!.say(confirmed);
  // It was asked before, and may not know what has happened since.
  queries[0]!.answer({ name: 'before' });
  await settle();
  expect(store.getState()).toMatchObject({ auction: { name: 'before' }, isCaughtUp: false });
  queries[1]!.answer({ name: 'now' });
  await settle();
  expect(store.getState()).toMatchObject({ auction: { name: 'now' }, isCaughtUp: true });
  store.unregister('room');
});

test('a room comes back with the connection, be it over another network, and knows nothing before it is told anew', async () => {
  let tell = (_isConnected: boolean, _network?: string) => {};
  jest.spyOn(connectivity, 'onConnectivityChange').mockImplementation((listener) => {
    tell = listener;
    return () => {};
  });
  const { services, sockets, queries } = openLine();
  const learn = jest.fn();
  const store = createLiveAuctionStore({ ...services, learn });
  store.register('a', undefined, 'room');
  await settle();
  const isCaughtUp = () => store.getState().isCaughtUp;
  const answer = async (query: number) => {
    queries[query]!.answer({});
    await settle();
    return isCaughtUp();
  };
  sockets[0]!.say(confirmed);
  expect(await answer(0)).toBe(true);
  tell(true, 'wifi');
  tell(false);
  await settle();
  expect(sockets).toHaveLength(1);
  for (const [socket, network] of ['wifi', 'cellular'].entries()) {
    void store.fetchAuction('a');
    tell(true, network);
    expect(store.getState()).toMatchObject({ subscriptionConnected: false, isCaughtUp: false });
    await settle();
    expect(sockets).toHaveLength(socket + 2);
    expect(sockets[socket]!.close).toHaveBeenCalled();
    sockets[socket + 1]!.say(confirmed);
    // It was asked over the former network.
    expect(await answer(queries.length - 2)).toBe(false);
    learn.mockClear();
    const event = { __typename: 'StartingBidUpdated', lotId: 'lot', startingBid: 700 };
    sockets[socket + 1]!.say({ data: { liveAuctionFeed: { auctionId: 'a', ...event } } });
    expect(store.getAuction()?.lots[0]?.startingBid).toBe(700);
    expect(learn).not.toHaveBeenCalled();
    expect(await answer(queries.length - 1)).toBe(true);
    expect(learn).toHaveBeenCalled();
  }
  store.unregister('room');
});

test('a socket that says nothing of its subscription, or falls silent later, is replaced', async () => {
  const { services, sockets } = openLine();
  const store = createTimedAuctionStore(services);
  const sign = () => sockets.at(-1)!.say({ timestamp: 1 });
  /** After how many seconds the latest is replaced, if it is at all. */
  async function lifetime() {
    const { length } = sockets;
    for (let second = 1; second <= 300; second += 1) {
      // The next socket is opened a moment after the last was given up.
      await jest.advanceTimersByTimeAsync(1001);
      if (sockets.length > length) return second;
    }
    return Infinity;
  }
  const confirm = () => {
    sockets.at(-1)!.say(confirmed);
    return lifetime();
  };
  store.register('a', undefined, 'page');
  await settle();
  sign();
  expect(await lifetime()).toBe(10);
  // Some houses give no signs of life.
  expect(await confirm()).toBe(Infinity);
  sign();
  await jest.advanceTimersByTimeAsync(10_000);
  sign();
  expect(await lifetime()).toBe(35);
  // What was learnt holds for the next ones, which die before their first signs, unless there are none.
  const lifetimes = [await confirm(), await confirm(), await confirm(), await confirm()];
  expect(lifetimes).toEqual([35, 70, 140, Infinity]);
  // Held up by a slow line, two come together: the house gives one at once, and more every half minute.
  sign();
  sign();
  expect(await lifetime()).toBe(18);
  sign();
  expect(await confirm()).toBe(18);
  sign();
  expect(await confirm()).toBe(35);
  store.unregister('page');
});

test('a subscription that is answered with errors alone has failed; later they stand for an event', async () => {
  const { services, sockets, queries } = openLine();
  const store = createTimedAuctionStore(services);
  store.register('a', undefined, 'page');
  await settle();
  const errors = [{ message: 'Internal server error' }];
  sockets[0]!.say({ data: null, errors });
  expect(store.getState().hasSubscriptionError).toBe(true);
  await settle();
  expect(sockets).toHaveLength(2);
  sockets[1]!.say(confirmed);
  queries[0]!.answer({});
  await settle();
  sockets[1]!.say({ ...reserveMet('a'), errors });
  await jest.advanceTimersByTimeAsync(6000);
  expect([sockets.length, queries.length]).toEqual([2, 2]);
  store.unregister('page');
});

test('a line that has died is noticed soon, also after a hiccup or a sleep', async () => {
  const { services, sockets } = openLine();
  const store = createTimedAuctionStore(services);
  store.register('a', undefined, 'page');
  await settle();
  sockets[0]!.say(confirmed);
  for (const pause of [5, 5, 15, 5, 5, 5, 5]) {
    await jest.advanceTimersByTimeAsync(pause * 1000);
    sockets[0]!.say({ timestamp: 1 });
  }
  await jest.advanceTimersByTimeAsync(17_000);
  expect(sockets).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(1000);
  expect(sockets).toHaveLength(2);

  sockets[1]!.say(confirmed);
  sockets[1]!.say({ timestamp: 1 });
  const { lastCall } = jest.mocked(AppState.addEventListener).mock;
  const wakeUp = () => lastCall![1]('active');
  wakeUp();
  await settle();
  expect(sockets).toHaveLength(2);
  // Timers stand still while Android sleeps.
  jest.setSystemTime(Date.now() + 10_000);
  wakeUp();
  await settle();
  expect(sockets).toHaveLength(3);
  store.unregister('page');
});

test('what the house has accepted is never called a failure', async () => {
  const { services } = openLine();
  const answers = [
    { placeOnlineBid: 'BidWithYou' },
    { requestToEnroll: { __typename: 'EnrollmentAccepted', paddleId: 7 } },
  ];
  const run = ((operation: unknown) =>
    operation === AuctionQuery
      ? new Promise(() => {})
      : Promise.resolve(success(answers.shift()))) as SaleServices['run'];
  const store = createTimedAuctionStore({ ...services, run });
  expect(await store.placeBid('a', { lotId: 'lot', amount: 500 })).toEqual({
    kind: 'taken',
    result: 'BidWithYou',
  });
  expect(await store.enrollInAuction('a', 'account', false)).toMatchObject({
    value: { paddleId: 7 },
  });
});

test('an answer that comes after the house has struck out the bid gives no lead', async () => {
  const { services, sockets, queries } = openLine();
  let answerBid = (_: Result<object>) => {};
  const run = ((operation: unknown, ...rest: [never]) =>
    operation === PlaceBidMutation
      ? new Promise<Result<object>>((resolve) => (answerBid = resolve))
      : services.run(operation as never, ...rest)) as SaleServices['run'];
  const store = createTimedAuctionStore({ ...services, run });
  store.register('a', undefined, 'page');
  await settle();
  sockets[0]!.say(confirmed);
  queries[0]!.answer({});
  await settle();
  void store.placeBid('a', { lotId: 'lot', amount: 500 });
  const cancelled = { __typename: 'CancelUserBidsForLotEventV2', auctionId: 'a', lotId: 'lot' };
  sockets[0]!.say({ data: { auction: cancelled } });
  queries[1]!.answer({});
  await settle();
  answerBid(success({ placeOnlineBid: 'BidWithYou' }));
  await settle();
  expect(store.getAuction()?.lots[0]?.bidPlaced).toBe(false);
  expect(store.getAuction()?.lots[0]?.leader).toBeUndefined();
  store.unregister('page');
});

test('who is enrolled already is told so without a question', async () => {
  const { services, queries } = openLine();
  const asked = jest
    .fn()
    .mockResolvedValue(
      success({ requestToEnroll: { __typename: 'EnrollmentAccepted', paddleId: 7 } }),
    );
  const run = ((operation: unknown, ...rest: [never]) =>
    operation === AuctionQuery
      ? services.run(operation as never, ...rest)
      : asked()) as SaleServices['run'];
  const store = createTimedAuctionStore({ ...services, run });
  const answer = async (facts: Partial<Auction>) => {
    void store.fetchAuction('a');
    queries.at(-1)!.answer(facts);
    await settle();
    return store.enrollInAuction('a', 'account', false);
  };
  expect(await answer({ paddleId: 12 })).toMatchObject({ value: { paddleId: 12 } });
  // An approved client's number may be kept from them.
  for (const status of ['Denied', 'InReview', 'Approved'] as const) {
    const known = await answer({ paddleId: undefined, enrollmentStatus: status });
    expect(known).toMatchObject({ value: { status, paddleId: undefined } });
  }
  expect(asked).not.toHaveBeenCalled();
  const none = await answer({ paddleId: undefined, enrollmentStatus: 'None' });
  expect(none).toMatchObject({ value: { status: 'Approved', paddleId: 7 } });
});

test.each([
  [new Error('Network request failed'), { paddleId: 7 }, { value: { paddleId: 7 } }],
  [new Error('Network request failed'), {}, { error: 'Enroll query failed' }],
  [new Error('Network request failed'), undefined, { error: 'Enroll query failed' }],
  [new Error('GraphQL error: Internal server error'), { paddleId: 7 }, { value: { paddleId: 7 } }],
  [
    new Error('GraphQL error: User is not allowed to bid in auction a'),
    { paddleId: 7 },
    { error: 'Enroll query failed' },
  ],
])(
  'a registration that the house has not judged is looked up in the sale: %s, %j',
  async (error, facts, outcome) => {
    const sale = facts
      ? Promise.resolve(success({ auction: auctionWith({ paddleId: undefined, ...facts }) }))
      : new Promise(() => {});
    const run = ((operation: unknown) =>
      operation === AuctionQuery ? sale : Promise.resolve(failure(error))) as SaleServices['run'];
    const store = createTimedAuctionStore({ ...openLine().services, run });
    const answer = store.enrollInAuction('a', 'account', false);
    // A house that stays silent keeps nobody waiting for ever.
    await jest.advanceTimersByTimeAsync(10_000);
    expect(await answer).toMatchObject(outcome);
  },
);

test('a line that opens only after it was given up is closed then, as Android asks', () => {
  const socket = { close: jest.fn(), send: jest.fn() } as unknown as WebSocket;
  connectSocket(socket, {} as never, 'a', undefined, createPulse(), jest.fn()).close();
  jest.mocked(socket.close).mockClear();
  socket.onopen?.({} as Event);
  expect(socket.close).toHaveBeenCalledTimes(1);
  expect(socket.send).not.toHaveBeenCalled();
});
