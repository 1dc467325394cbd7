import type { Bid, Verdict } from '@/auction/bidRequests';
import { hasArrived } from '@/auction/hasArrived';
import { getRefusal, type Refusal } from '@/auction/houseRefusal';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { sessionOver } from '@/bidding/bidFlow/placeLotBid';
import { showRefusal } from '@/bidding/bidFlow/refusals';
import { captureException, codeLocation, createTags } from '@/core/errors/errorReporting';
import { sessionGuard } from '@/session/sessionCounter';
import type { BidError } from './BidErrorBox';

/** What the bar tells of a bid that was not taken. */
export type BidFailure = BidError | 'notAllowed';

const errors: Partial<Record<Verdict, BidFailure>> = {
  BidBelowCurrentBid: 'justMissed',
  BidOffIncrement: 'notProcessed',
  BidRequestSent: 'notProcessed',
};

/** Refusals that clients meet every day. */
const refusals: Partial<Record<Refusal, BidFailure>> = {
  askChanged: 'justMissed',
  notAllowed: 'notAllowed',
  // The hammer was faster, or the lot has been withdrawn.
  closed: 'notProcessed',
  withdrawn: 'notProcessed',
};

const report = (error: Error) =>
  captureException(
    error,
    'Place bid query - Failed to place a bid in auction room',
    'critical',
    createTags('live', 'bidding', 'high'),
    codeLocation('AuctionRoomPlaceBidButton-Calvoro', 'sendBid'),
  );

/** Places a bid and tells what the bar is to show of it. */
export async function sendBid(
  auctionId: string,
  bid: Bid,
): Promise<{
  /** By now the room should know a price that is at least the bid. */
  isAwaited?: boolean;
  isTaken?: boolean;
  error?: BidFailure;
}> {
  const sameSession = sessionGuard();
  const outcome = await LiveAuctionStore.placeBid(auctionId, bid);
  const isFound =
    outcome.kind === 'unknown' && (await hasArrived(LiveAuctionStore, auctionId, outcome.sent));
  // Of the bids of a client who has left meanwhile nobody is told more.
  if (!sameSession()) {
    showRefusal(sessionOver().message);
    return {};
  }
  if (isFound) return { isTaken: true };
  if ('result' in outcome) {
    const { kind, result } = outcome;
    const isTaken = kind === 'taken';
    return {
      isAwaited: isTaken || result === 'BidBelowCurrentBid',
      isTaken,
      error: errors[result],
    };
  }
  const refusal = getRefusal(outcome.error);
  const known = refusal && refusals[refusal];
  if (!known) report(outcome.error);
  return { error: known ?? 'notProcessed' };
}
