import type { PlaceBidResult } from '@/api/bidOperations';
import type { Bid } from '@/auction/bidRequests';
import { hasArrived } from '@/auction/hasArrived';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { captureException, codeLocation, createTags } from '@/core/errors/errorReporting';
import { sessionGuard } from '@/session/sessionCounter';
import type { BidError } from './BidErrorBox';

/** What the bar tells of a bid that was not taken. */
export type BidFailure = BidError | 'notAllowed';

const errors: Partial<Record<string, BidFailure>> = {
  BidBelowCurrentBid: 'justMissed',
  BidOffIncrement: 'notProcessed',
} satisfies Partial<Record<PlaceBidResult, BidFailure>>;

/** Refusals that clients meet every day. */
const refusals: [message: string, error: BidFailure][] = [
  ['Bid does not match bid ask', 'justMissed'],
  ['GraphQL error: User is not allowed to online bid', 'notAllowed'],
  // The hammer was faster, or the lot has been withdrawn.
  ['BidOnLot in state ClosedState', 'notProcessed'],
  ['must be in opened state', 'notProcessed'],
  ['is withdrawn', 'notProcessed'],
];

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
  error?: BidFailure;
}> {
  const sameSession = sessionGuard();
  const sentAt = performance.now();
  const outcome = await LiveAuctionStore.placeBid(auctionId, bid);
  if ('result' in outcome) {
    const { kind, result } = outcome;
    return {
      isAwaited: kind === 'taken' || result === 'BidBelowCurrentBid',
      error: errors[result],
    };
  }
  const { kind, error } = outcome;
  if (kind === 'unknown' && (await hasArrived(LiveAuctionStore, auctionId, bid, sentAt))) return {};
  // Nobody is told of the bids of a client who has left meanwhile.
  if (!sameSession()) return {};
  const refusal = refusals.find(([part]) => error.message.includes(part));
  if (!refusal) report(error);
  return { error: refusal?.[1] ?? 'notProcessed' };
}
