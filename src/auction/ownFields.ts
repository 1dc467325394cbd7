import type { Auction, EffectOnUser } from '@/api/auction';
import type { Path } from '@/session/graphqlClient';
import { getLot } from './lotChanges';

type Json = Record<string | number, unknown>;

/** What a sale tells of the client who asks, with what it tells to somebody of whom it knows nothing. */
const ownFields: Json = {
  paddleId: undefined,
  enrollmentStatus: undefined,
  bidCap: undefined,
  bids: [],
  absenteeBids: [],
  leader: undefined,
  myLatestBid: undefined,
  absenteeBid: undefined,
  bidPlaced: false,
  effectOnUser: 'NoEffect' satisfies EffectOnUser,
  userIsPremiumLotWhitelisted: false,
};

const valueAt = (json: unknown, path: Path): unknown =>
  path.reduce((value, step) => (value as Json | null | undefined)?.[step], json);

/** The same with another value in one place: answers are frozen. */
function replaceAt(json: unknown, [step, ...rest]: Path, value: unknown): unknown {
  if (step === undefined) return value;
  const copy = (Array.isArray(json) ? [...json] : { ...(json as Json) }) as Json;
  copy[step] = replaceAt(copy[step], rest, value);
  return copy;
}

/** The places of an answer where the house could not look up something of the client's. */
export const findOwnGaps = (gaps: Path[]): Path[] =>
  gaps.flatMap((path) => {
    const place = path.findIndex((step) => Object.hasOwn(ownFields, step));
    return place < 0 ? [] : [path.slice(0, place + 1)];
  });

/** Fills such places of a sale's answer with what was known before. */
export function keepOwnFields(answer: unknown, ownGaps: Path[], known?: Auction): unknown {
  return ownGaps.reduce<unknown>((filled, path) => {
    const field = path.at(-1)!;
    const holder = valueAt(filled, path.slice(0, -1)) as Json | null | undefined;
    if (!holder) return filled;
    const isOfLot = typeof holder.lotId === 'string';
    const source: Json | undefined =
      known && isOfLot ? getLot(known, holder.lotId as string) : known;
    return replaceAt(filled, path, source?.[field] ?? ownFields[field]);
  }, answer);
}
