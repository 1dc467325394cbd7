import { GetLotBidQuery } from '@/api/lotBid';
import { learnOwnBids, ownBidOf } from '@/auction/ownBids';
import { isConnectionLost } from '@/core/connectionLost';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { retryDelay } from '@/core/retryDelay';
import { onceAtRest } from '@/core/scrollRest';
import { isSame } from '@/core/stores/isSame';
import { observable } from '@/core/stores/observable';
import { clientApiContext, runOperation } from '@/session/graphqlClient';
import type { PolledBid } from './lotBidding';

/** What the house has told, and what was known of the lot when it was asked. */
export type Answer = { lotId: string; facts: string; bid: PolledBid };

/** A component that shows the bidding on a lot. */
type Follower = { getFacts: () => string; tell: (answer: Answer) => void };

const pause = 3000;

const isNeeded = (field: unknown) => field === 'latestBid' || field === 'currentBidV2';

/** One for each lot, however many components show it. */
const polls = new Map<string, ReturnType<typeof startPoll>>();

/** The house has given the last poll no answer. That is reported once, not by every lot in sight. */
export const isPollMute = observable(false);

/** While the house gives no answer, one lot (its followers) asks for all: the others wait for it. */
let asker: object | undefined;
const waiting = new Set<() => void>();

function endOutage() {
  asker = undefined;
  const asking = [...waiting];
  waiting.clear();
  asking.forEach((ask) => ask());
}

function startPoll(lotId: string) {
  const followers = new Set<Follower>();
  let latest: Answer | undefined;
  let failures = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isOver = false;

  async function ask(): Promise<void> {
    if (asker && asker !== followers) return void waiting.add(ask);
    const [first] = followers;
    const facts = first?.getFacts() ?? '';
    const askedAt = performance.now();
    const result = await runOperation(
      GetLotBidQuery,
      { lotId },
      {
        context: { ...clientApiContext, timeLimit: 10_000 },
        fetchPolicy: 'no-cache',
        // A bid or price that the house could not look up is not to read as none.
        fillGaps: (data, gaps) => (gaps.flat().some(isNeeded) ? null : data),
      },
    );
    if (isOver) return;
    if (result.ok) {
      failures = 0;
      isPollMute.set(false);
      if (asker) endOutage();
      const { lotV2 } = result.value;
      const isKnown = lotV2?.__typename === 'LotV2';
      const bid = isKnown
        ? { lotV2LatestBid: lotV2.latestBid?.bid, lotV2BidState: lotV2.bidState }
        : {};
      if (bid.lotV2LatestBid) {
        learnOwnBids([[lotId, ownBidOf(bid.lotV2LatestBid, bid.lotV2BidState)]], askedAt);
      }
      const answer = { lotId, facts, bid };
      if (!isSame(answer, latest)) {
        latest = answer;
        followers.forEach(({ tell }) => tell(answer));
      }
    } else {
      if (failures === 0 && !isPollMute.get()) report(result.error);
      failures += 1;
      isPollMute.set(true);
      if (isConnectionLost(result.error)) asker ??= followers;
      else if (asker === followers) endOutage();
    }
    timer = setTimeout(ask, failures === 0 ? pause : Math.max(pause, retryDelay(failures)));
  }

  const callOff = onceAtRest(() => void ask());
  return {
    join(follower: Follower) {
      followers.add(follower);
      if (latest) follower.tell(latest);
    },
    /** Tells whether the poll has ended with its last follower. */
    leave(follower: Follower): boolean {
      followers.delete(follower);
      if (followers.size > 0) return false;
      isOver = true;
      callOff();
      clearTimeout(timer);
      waiting.delete(ask);
      if (asker === followers) endOutage();
      return true;
    },
  };
}

const report = (error: Error) =>
  logException({
    error,
    errorMessage: 'Failed to fetch getLotBid query',
    metadata: { level: Severity.Info, tags: { section: Section.Bidding } },
  });

/** Keeps telling the bidding on a lot, until the function that it gives is called. */
export function followBid(lotId: string, hasToken: boolean, follower: Follower): () => void {
  // A client and a visitor are told different things.
  const key = `${lotId} ${hasToken}`;
  const poll = polls.get(key) ?? startPoll(lotId);
  polls.set(key, poll);
  poll.join(follower);
  return () => {
    if (poll.leave(follower)) polls.delete(key);
  };
}
