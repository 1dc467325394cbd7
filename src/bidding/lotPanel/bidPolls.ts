import { GetLotBidQuery } from '@/api/lotBid';
import { isLead, learnOwnBids, ownBidOf } from '@/auction/ownBids';
import { gapBegan } from '@/auction/sale';
import { isConnectionLost } from '@/core/connectionLost';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { onResume } from '@/core/onResume';
import { retryDelay } from '@/core/retryDelay';
import { onceAtRest } from '@/core/scrollRest';
import { isSame } from '@/core/stores/isSame';
import { shortLimit } from '@/core/timeLimit';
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
let isMute = false;

/**
 * How often no answer came, the client was away, or a sale's room was cut off. What was asked before
 * tells no lead any longer: each lot waits for its own next answer.
 */
let gaps = 0;
function beginGap() {
  gaps += 1;
  polls.forEach(({ doubtLead }) => doubtLead());
}
onResume(beginGap);
gapBegan.subscribe(beginGap);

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

  function tell(answer: Answer) {
    if (isSame(answer, latest)) return;
    latest = answer;
    followers.forEach((follower) => follower.tell(answer));
  }
  function doubtLead() {
    if (latest) tell({ ...latest, bid: { ...latest.bid, isLeadTold: false } });
  }

  async function ask(): Promise<void> {
    if (asker && asker !== followers) return void waiting.add(ask);
    const [first] = followers;
    const facts = first?.getFacts() ?? '';
    const askedAt = performance.now();
    const gapsBefore = gaps;
    const result = await runOperation(
      GetLotBidQuery,
      { lotId },
      {
        context: { ...clientApiContext, timeLimit: shortLimit },
        fetchPolicy: 'no-cache',
        // A bid or price that the house could not look up is not to read as none.
        fillGaps: (data, gaps) => (gaps.flat().some(isNeeded) ? null : data),
      },
    );
    if (isOver) return;
    if (result.ok) {
      failures = 0;
      isMute = false;
      if (asker) endOutage();
      const { lotV2 } = result.value;
      const isKnown = lotV2?.__typename === 'LotV2';
      const bid: PolledBid = isKnown
        ? {
            lotV2LatestBid: lotV2.latestBid?.bid,
            lotV2BidState: lotV2.bidState,
            isLeadTold: gaps === gapsBefore && isLead(lotV2.latestBid?.bid?.bidState),
          }
        : {};
      if (bid.lotV2LatestBid) {
        learnOwnBids([[lotId, ownBidOf(bid.lotV2LatestBid, bid.lotV2BidState)]], askedAt);
      }
      tell({ lotId, facts, bid });
    } else {
      if (failures === 0 && !isMute) report(result.error);
      failures += 1;
      isMute = true;
      if (isConnectionLost(result.error)) {
        asker ??= followers;
        beginGap();
      } else {
        doubtLead();
        if (asker === followers) endOutage();
      }
    }
    timer = setTimeout(ask, failures === 0 ? pause : Math.max(pause, retryDelay(failures)));
  }

  const callOff = onceAtRest(() => void ask());
  return {
    doubtLead,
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
