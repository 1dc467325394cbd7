import { setTimeout as pause } from 'node:timers/promises';
import { isNonNullType, Kind, parse, TypeInfo, visit, visitWithTypeInfo } from 'graphql';
import { AuctionQuery, type Auction, type Lot } from '@/api/auction';
import { findHoles } from '@/api/findHoles';
import { LiveAuctionFeedSubscription } from '@/api/liveEvents';
import { TimedAuctionSubscription } from '@/api/timedEvents';
import { getLotBidState, isAbsenteeBidAhead, LotBidStateCode } from '@/auction/bidding';
import { createLiveAuctionStore } from '@/auction/liveAuctionStore';
import type { SaleServices, SaleState } from '@/auction/sale';
import { isSoldInRoom } from '@/auction/sessionUtils';
import { createTimedAuctionStore } from '@/auction/timedAuctionStore';
import { checkIsBidCapReached, offerMaximumBids } from '@/bidding/bidFlow/maximumBids';
import { isAmountLoading, lotFacts, priceAmount } from '@/bidding/lotPanel/lotBidding';
import { getViewModel } from '@/catalogue/saleInfo/auctionCountdown';
import { failure, success } from '@/core/result';
import type { Store } from '@/core/stores/makeStore';
import { StringConstants } from '@/localisation/stringConstants';
import { calculateBidAmount } from '@/room/bidBar/liveBid';
import { priceText } from '@/room/priceText';
import { getRoomView } from '@/room/roomFacts';
import { openTestHouse } from '../house/fixture';
import { customerSchema } from '../house/graphql/schemas';
import type { Lot as HouseLot } from '../house/store/types';
import { placeAdvanceBid } from '../house/saleRooms/bidding';
import type { Order } from '../house/saleRooms/commands';
import { roomsOf } from '../house/saleRooms/rooms';
import { createFaultyLine } from './faultyLine';

/** What is to be asked again after a pause; nobody waits for seconds here. */
const mockDue = new Set<() => void>();
jest.mock('@/auction/backoff', () => ({
  createBackoff: (ask: () => void) => ({
    schedule: () => mockDue.add(ask),
    stop: () => mockDue.delete(ask),
  }),
}));
jest.mock('@/core/retryDelay', () => ({ retryDelay: () => 1 }));

type Field = {
  /** With its type, as "Lot.currentBid". */
  name: string;
  /** The kind of event to which it belongs. */
  event?: string;
};

/** Every field of a document that the house may leave empty. */
function optionalFields({ query }: { query: string }): Field[] {
  const info = new TypeInfo(customerSchema);
  const fields = new Map<string, Field>();
  visit(
    parse(query),
    visitWithTypeInfo(info, {
      Field({ alias, name }, _key, _parent, _path, ancestors) {
        if (isNonNullType(info.getType())) return;
        const type = info.getParentType()!.name.replace(/^(Query|Subscription)$/, '');
        const event = ancestors
          .flatMap((node) => ('kind' in node && node.kind === Kind.INLINE_FRAGMENT ? node : []))
          .at(0)?.typeCondition?.name.value;
        const field = { name: `${type}.${(alias ?? name).value}`, event };
        fields.set(Object.values(field).join(), field);
      },
    }),
  );
  return [...fields.values()];
}

const testHouse = openTestHouse();
const { store: books, faults } = testHouse.house;
const { command } = roomsOf(testHouse.house);
afterAll(() => roomsOf(testHouse.house).stop());

const client = 'arden';
const headers = testHouse.authorisation(client);
let requestsUnderWay = 0;

const run = (async (...[operation, variables, options]: Parameters<SaleServices['run']>) => {
  requestsUnderWay += 1;
  const body = { query: operation.query, variables: operation.serializeVariables(variables) };
  const { data, errors } = await (await testHouse.send('/customer/graphql', body, headers)).json();
  requestsUnderWay -= 1;
  if (errors && !data?.auction) return failure(new Error(errors[0].message));
  const filled = errors ? options!.fillGaps!(data, findHoles(data, errors)) : data;
  return success(operation.parse(filled));
}) as SaleServices['run'];

const { services } = createFaultyLine(testHouse, client, () => 0);

async function settle() {
  do await pause(1);
  while (requestsUnderWay > 0);
}

const unknown = '?';

/** All that the app says of a lot, offers on it, and does with it. */
function claims(auction: Auction, lot: Lot) {
  const { auctionType, absenteeBiddingEnabled, state } = auction;
  const price = { facts: lotFacts(lot, undefined), lot, auctionType, absenteeBiddingEnabled };
  const standing = getLotBidState(auction, lot);
  const timer = getViewModel(
    auctionType,
    state,
    auction.auctionDates,
    auction.currentSession,
    auction.nextSession,
  );
  const { bar, title } = getRoomView({ auction, lot }, true);
  const told = priceText(lot, '');
  const [step] = offerMaximumBids(auction, lot).steps;
  return {
    states: [state, lot.state, isSoldInRoom(auction, lot)].join(' '),
    standing: standing === LotBidStateCode.Unknown ? unknown : standing,
    price: told === StringConstants.loading() ? unknown : told,
    amount: isAmountLoading(price) ? unknown : priceAmount(price),
    nextBid: calculateBidAmount(auction, lot) ?? unknown,
    maximum: step?.bid ?? unknown,
    limit: (step && checkIsBidCapReached(step.bid, auction, lot)) || unknown,
    absenteeBid: isAbsenteeBidAhead(lot) || unknown,
    bar: bar === 'loading' ? unknown : bar,
    // By it the room's feed tells the client's bids from those of others.
    paddle: lot.myLatestBid ? String(auction.paddleId) : unknown,
    timer: timer?.text ?? unknown,
    title: title === StringConstants.loading() ? unknown : title,
  };
}
type Claims = ReturnType<typeof claims>;

/** What is said falsely of the sale's lot. */
function untruthsIn(known: Auction, truth: Auction): string[] {
  const [said, held] = [known, truth].map((auction) => claims(auction, auction.lots[0]!));
  return Object.entries(said!).flatMap(([name, value]) => {
    const isTrue = value === unknown || value === held![name as keyof Claims];
    return isTrue ? [] : [`${name} is ${value}, not ${held![name as keyof Claims]}`];
  });
}

type Act = [command: string, order?: Order];

const ownBid: Act = ['rival', { clientId: client }];

/** A client bids, is outbid and wins; the room corrects what can be corrected. */
const acts: Record<'Live' | 'Timed', Act[]> = {
  Live: [
    ['leaveBid', { amount: 1000 }],
    ['openSession'],
    ['openLot'],
    ['bid'],
    ['bid'],
    ['answer'],
    ['bid'],
    ownBid,
    ['bid'],
    ['setIncrement', { amount: 300, until: 4000 }],
    ['bid'],
    ['setAsk', { amount: 5000 }],
    ownBid,
    ['undo'],
    ['setCurrentBid', { amount: 5500 }],
    ['setCurrentBid', { amount: 2000 }],
    ownBid,
    ['confirm'],
    ['close'],
    ['reopen'],
    ['closeSession'],
  ],
  Timed: [
    ['rival'],
    ownBid,
    ['rival'],
    ['rival', { clientId: client, amount: 40_000 }],
    ['rival'],
    ['setCurrentBid', { amount: 50_000 }],
    ownBid,
    ['extendAuction', { minutes: 1 }],
    ['close'],
    ['reopen'],
  ],
};

/** A client leaves a bid, leads, is outbid and loses; or leads, is outbid, leads again and wins. */
const stages: Record<'Live' | 'Timed', Act[][]> = {
  Live: [
    [['leaveBid', { amount: 1000 }]],
    [['openSession'], ['openLot'], ['bid'], ['bid'], ownBid],
    [['bid']],
    [['close']],
  ],
  Timed: [
    [['rival'], ['rival', { clientId: client, amount: 40_000 }]],
    [['rival', { amount: 50_000 }]],
    [['rival', { clientId: client, amount: 60_000 }]],
    [['close']],
  ],
};

const kinds = {
  Live: {
    auctionId: 'g10402',
    lotId: 'g10402-3',
    createStore: createLiveAuctionStore,
    subscription: LiveAuctionFeedSubscription,
  },
  Timed: {
    auctionId: 'm10416',
    lotId: 'm10416-1',
    createStore: createTimedAuctionStore,
    subscription: TimedAuctionSubscription,
  },
};

describe.each(['Live', 'Timed'] as const)('%s: whatever field the house fails to tell', (type) => {
  const { auctionId, lotId, createStore, subscription } = kinds[type];
  const sale = books.auctions.get(auctionId)!;
  sale.lots = sale.lots.filter(({ id }) => id === lotId);
  sale.registrations.set(client, {
    clientId: client,
    paddle: 5000,
    status: 'Approved',
    source: 'Online',
    registeredAt: 0,
    bidCap: 70_000,
  });
  const [lot] = sale.lots as [HouseLot];
  // The seller bids as well.
  lot.reserve = lot.startingBid * 1.3;
  sale.metadata = [{ key: 'consignorBidsEnabled', value: 'true' }];
  // Bids can be left until the lot comes up.
  for (const session of sale.sessions) session.advanceBids = { kind: 'Enabled' };
  const act = ([name, order]: Act) =>
    name === 'leaveBid'
      ? placeAdvanceBid(books, books.clients.get(client), {
          auctionId,
          lotId,
          amount: order!.amount!,
        })
      : command(auctionId, name, { lotId, ...order });
  if (type === 'Live') act(['startAuction']);

  const untouched = structuredClone({ lot, sessions: sale.sessions });
  function beginAnew() {
    const { lot: before, sessions } = structuredClone(untouched);
    Object.assign(lot, { customAsk: undefined, customIncrement: undefined }, before);
    Object.assign(sale, { sessions, currentLotId: undefined, currentSessionId: undefined });
  }

  async function ask(): Promise<Auction> {
    const answer = await run(AuctionQuery, { auctionId });
    if (!answer.ok) throw answer.error;
    return answer.value.auction;
  }

  async function openStore() {
    const store = createStore({ ...services, run });
    store.register(auctionId, lotId, 'screen');
    while (!store.getAuction()) await settle();
    return store;
  }

  /** The field works again, and the sale is to be whole by itself. */
  async function whatIsMissing(store: Awaited<ReturnType<typeof openStore>>, truth: Auction) {
    faults.clear();
    for (const askAgain of mockDue) askAgain();
    mockDue.clear();
    await settle();
    const { lacks = [], auction } = store.getState(auctionId);
    const places = [auction!, ...auction!.lots].flatMap((record) => record.unknown ?? []);
    return [...untruthsIn(auction!, truth), ...places, lacks].flat();
  }

  test('of the sale, nothing false is said, and it is whole again by itself', async () => {
    const found: string[] = [];
    beginAnew();
    sale.bidAcceptance = 'AbsenteeBids';
    for (const stage of stages[type]) {
      const before = await ask();
      stage.forEach(act);
      const truth = await ask();
      const store = await openStore();
      const { update, getState } = store.saleOf(auctionId).store as Store<SaleState>;
      // An answer without the sale itself has failed.
      const fields = optionalFields(AuctionQuery).filter(({ name }) => name !== '.auction');
      for (const { name: field } of fields) {
        const tell = (when: string) => (untruth: string) =>
          `${field} after ${stage.at(-1)![0]}, ${when}: ${untruth}`;
        faults.order({ target: 'AuctionQuery', effect: 'error', field, times: Infinity });
        update({ ...getState(), auction: undefined });
        await store.fetchAuction(auctionId);
        found.push(...untruthsIn(store.getAuction()!, truth).map(tell('at first')));
        // As for a client who has heard nothing since.
        update({ ...getState(), auction: before });
        await store.fetchAuction(auctionId);
        found.push(...untruthsIn(store.getAuction()!, truth).map(tell('known before')));
        found.push(...(await whatIsMissing(store, truth)).map(tell('mended')));
      }
      store.unregister('screen');
    }
    expect(found).toEqual([]);
  });

  test('of events, nothing false is said, and the sale is whole again by itself', async () => {
    const heard: string[][] = [];
    const stopListening = books.listen((change) => {
      if (change.kind === 'saleEvent') heard.at(-1)?.push(change.event.kind);
    });
    beginAnew();
    sale.bidAcceptance = 'AutomaticAdvanceReactiveBids';
    for (const step of acts[type]) {
      heard.push([]);
      act(step);
    }
    stopListening();
    const fields = optionalFields(subscription);
    const isUntried = ({ name, event }: Field) =>
      event && !heard.flat().includes(event) && !name.endsWith('.seqNr');
    expect(fields.filter(isUntried)).toEqual([]);

    const found: string[] = [];
    for (const { name: field, event } of fields) {
      for (const [index, step] of acts[type].entries()) {
        if (event && !heard[index]!.includes(event)) continue;
        beginAnew();
        acts[type].slice(0, index).forEach(act);
        const store = await openStore();
        faults.order({ target: 'event', effect: 'error', field, times: Infinity });
        act(step);
        await settle();
        const truth = await ask();
        const tell = (untruth: string) => `${event} ${field} at ${step[0]}: ${untruth}`;
        if (event) found.push(...untruthsIn(store.getAuction()!, truth).map(tell));
        found.push(...(await whatIsMissing(store, truth)).map(tell));
        store.unregister('screen');
      }
    }
    expect(found).toEqual([]);
  });
});
