import type { Auction, Incomplete, Lot } from '@/api/auction';
import type { Path } from '@/api/findHoles';
import { getLot, mutateStoreAuctionLot } from './lotChanges';
import { isUnknown, isUnknownAt } from './unknown';

/** Fills what the house couldn't tell of a sale with what was known of it: see `unknown.ts`. */

/**
 * What an answer lacks: something that tells of the client's orders, something else on which a bid can
 * depend, or mere texts.
 */
export type Lack = 'orders' | 'terms' | 'texts';

const fields = (...names: (keyof Lot | keyof Auction)[]) => new Set<unknown>(names);

/** The worst first. All other fields are there to be read. */
const lacks: [Lack, Set<unknown>][] = [
  [
    'orders',
    fields('currentBid', 'leader', 'myLatestBid', 'absenteeBid', 'paddleId', 'enrollmentStatus'),
  ],
  [
    'terms',
    fields(
      'startingBid',
      'premiums',
      'closingTime',
      'sessionId',
      'parcel',
      'bidCap',
      'customBidAsk',
      'customBidIncrement',
      'customIncrementUntil',
      'biddingInfo',
      'currency',
      'auctionRestriction',
      'auctionDates',
      'bidTypeAvailability',
    ),
  ],
];

/** These are worth nothing once the bidding on their lot has gone on. */
const passing = fields('currentBid', 'leader', 'myLatestBid', 'customBidAsk', 'premiums');

/** Who had no bid on a lot had none of these. */
const ownBids = fields('leader', 'myLatestBid', 'absenteeBid');

type Json = Record<string | number, unknown>;

const valueAt = (record: unknown, place: Path): unknown =>
  place.reduce((value, step) => (value as Json | undefined)?.[step], record);

/** The same record with another value in one place. */
function replaceAt(record: unknown, [step, ...rest]: Path, value: unknown): unknown {
  if (step === undefined) return value;
  const copy = (Array.isArray(record) ? [...record] : { ...(record as Json) }) as Json;
  copy[step] = replaceAt(copy[step], rest, value);
  return copy;
}

const isLot = (record: Incomplete): record is Lot => 'numberOfBids' in record;

/** Whether what was known of a field is worth nothing by now. */
function isPast(field: unknown, told: Incomplete, known: Incomplete, isPriceTold: boolean) {
  // What is in use of the limit changes with bids on every lot. Without one, the house judges the bid.
  if (!isLot(told) || !isLot(known)) return field === 'bidCap';
  const canCompare = isPriceTold && !isUnknown(known, 'currentBid');
  const hasGoneOn =
    told.state !== known.state ||
    told.numberOfBids !== known.numberOfBids ||
    (canCompare && told.currentBid !== known.currentBid);
  const isFirstBid = told.bidPlaced && !known.bidPlaced;
  return (hasGoneOn && passing.has(field)) || (isFirstBid && ownBids.has(field));
}

/** One record, with what was known in its holes. It names those that stay empty. */
function fill<Whole extends Incomplete>(told: Whole, holes: Path[], known?: Whole): Whole {
  const isPriceTold = !holes.some(([field]) => field === 'currentBid');
  const unknown = new Set(told.unknown);
  let filled = told;
  for (const hole of holes) {
    const name = hole.join('.');
    const isLost =
      !known ||
      isUnknownAt(known, name) ||
      isPast(hole[0], told, known, isPriceTold) ||
      // A list may have other entries by now.
      hole.some((step) => typeof step === 'number');
    if (isLost) unknown.add(name);
    filled = replaceAt(filled, hole, isLost ? undefined : valueAt(known, hole)) as Whole;
  }
  return { ...filled, unknown: unknown.size > 0 ? [...unknown] : undefined };
}

const ifNoBid = (_: Auction, { bidPlaced }: Partial<Lot>) => (bidPlaced ? [] : [undefined]);

/** What the same answer tells in another place, if it does: it may also tell there that there is none. */
const toldElsewhere: Record<string, (auction: Auction, record: Incomplete) => unknown[]> = {
  currentBid: (_, { numberOfBids }: Partial<Lot>) => (numberOfBids === 0 ? [undefined] : []),
  absenteeBid: ifNoBid,
  myLatestBid: ifNoBid,
  leader: (auction, lot: Partial<Lot>) =>
    lot.state === 'Opened' && !lot.effectOnUser?.startsWith('HighBid')
      ? [undefined]
      : ifNoBid(auction, lot),
  currentSession: ({ sessions }) => [sessions.find(({ state }) => state === 'Open')],
  nextSession: ({ sessions }) => [sessions.find(({ state }) => state === 'PreOpen')],
  paddleId: ({ lots }) => lots.flatMap(({ myLatestBid }) => Number(myLatestBid?.paddleId) || []),
  enrollmentStatus: ({ paddleId }) => (paddleId === undefined ? [] : ['Approved']),
  sessionId: ({ sessions }, { lotId }: Partial<Lot>) =>
    sessions.filter(({ lots }) => lots.some((lot) => lot.lotId === lotId)).map(({ id }) => id),
};

/** How many steps lead to a record within a sale that has holes of its own. */
const stepsToRecord: Record<string, number> = {
  lots: 2,
  sessions: 2,
  currentSession: 1,
  nextSession: 1,
};

/** The record to which a hole belongs, and the way from there. */
function locate(auction: Auction, hole: Path): [Incomplete, Path] {
  let record: Incomplete = auction;
  let rest = hole;
  for (;;) {
    const steps = stepsToRecord[String(rest[0])] ?? Infinity;
    if (rest.length <= steps) break;
    record = valueAt(record, rest.slice(0, steps)) as Incomplete;
    rest = rest.slice(steps);
  }
  // Two dates go by other names on their way.
  return [record, rest.map((step) => (step === 'open_' ? 'open' : step === 'end_' ? 'end' : step))];
}

function findKnown(known: Auction | undefined, record: Incomplete): Incomplete | undefined {
  if (isLot(record)) return known && getLot(known, record.lotId);
  const { id } = record as { id?: number };
  return id === undefined ? known : known?.sessions.find((session) => session.id === id);
}

/**
 * Beside an error that leads nowhere, most nulls are what they say: few lots have steps of their own. Only
 * a lot with bids must have a price, and who leads there may be missing with it.
 */
const holesAnywhere = ({ lots, sessions, currentSession, nextSession }: Auction) =>
  [lots, ...[...sessions, currentSession, nextSession].map((session) => session?.lots ?? [])]
    .flat()
    .filter((lot) => lot.numberOfBids > 0 && lot.currentBid === undefined)
    .flatMap((lot) =>
      (lot.leader ? ['currentBid'] : ['currentBid', 'leader']).map((field): [Incomplete, Path] => [
        lot,
        [field],
      ]),
    );

/** Fills the holes of an answer that nobody has seen yet, and tells what it lacks all the same. */
export function fillHoles(answer: Auction, holes: Path[], known?: Auction): Lack | undefined {
  const missing = new Map<Incomplete, Path[]>();
  const places = holes.flatMap(([, ...hole]) =>
    hole.length > 0 ? [locate(answer, hole)] : holesAnywhere(answer),
  );
  for (const [record, place] of places) {
    const found = toldElsewhere[place.join('.')]?.(answer, record) ?? [];
    if (found.length > 0) Object.assign(record, { [place[0]!]: found[0] });
    else missing.set(record, [...(missing.get(record) ?? []), place]);
  }
  for (const [record, places] of missing) {
    Object.assign(record, fill(record, places, findKnown(known, record)));
  }
  const empty = [...missing.values()].flat().map(([field]) => field);
  const [worst] = lacks.find(([, own]) => empty.some((field) => own.has(field))) ?? ['texts'];
  const isWhole = empty.length === 0 && holes.every(({ length }) => length > 0);
  return isWhole ? undefined : worst;
}

/** What of a sale or its lot hangs on the fields of an event. Without an entry nothing does. */
const hangingOn: Record<string, Path[]> = {
  currentBid: [['currentBid'], ['leader']],
  highBid: [['leader']],
  leader: [['leader']],
  optionalPaddleId: [['leader']],
  timePlaced: [['myLatestBid']],
  premiums: [['premiums', 'finalPrice'], ['leader']],
  until: [['customIncrementUntil']],
  auctionCloseDate: [['auctionDates', 'close']],
  currentSessionId: [['currentSession']],
  nextSessionId: [['nextSession']],
};

export const placesHangingOn = (holes: Path[]): Path[] =>
  holes.flatMap(([, field]) => hangingOn[String(field)] ?? []);

/**
 * What an event makes of a sale when the house couldn't tell all of it: the rest counts, and what
 * hangs on its holes is as in an answer with the same ones.
 */
export function fillAfterEvent(
  before: Auction,
  after: Auction,
  places: Path[],
): { auction: Auction; lacks?: Lack } {
  // A sale that is extended changes all its lots.
  const isOfSale = places.some(([field]) => String(field) in after);
  const changed = isOfSale ? undefined : after.lots.find((lot, at) => lot !== before.lots[at]);
  const told = changed ? { ...after, lots: [{ ...changed }] } : { ...after };
  const way = changed ? ['auction', 'lots', 0] : ['auction'];
  const holes = places.map((place) => [...way, ...place]);
  const lacks = fillHoles(told, holes, before);
  const filled = changed && mutateStoreAuctionLot(after, changed.lotId, () => told.lots[0]!);
  return { auction: filled ?? told, lacks };
}
