import type { PlaceBidResult } from '@/api/bidOperations';
import { holdsBid } from '@/auction/bidding';
import type { Bid } from '@/auction/bidRequests';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { captureException, codeLocation, createTags } from '@/core/errors/errorReporting';
import { getSaleLot } from '../saleLot';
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
];

const report = (error: Error) =>
  captureException(
    error,
    'Place bid query - Failed to place a bid in auction room',
    'critical',
    createTags('live', 'bidding', 'high'),
    codeLocation('AuctionRoomPlaceBidButton-Calvoro', 'sendBid'),
  );

/** Whether a bid without an answer has reached the house; the room's events may have told it. */
async function hasArrived(auctionId: string, { lotId, amount }: Bid): Promise<boolean> {
  const isHeld = () => holdsBid(getSaleLot(auctionId, lotId)?.lot, amount);
  if (isHeld()) return true;
  await LiveAuctionStore.fetchAuction(auctionId);
  return isHeld();
}

/** Places a bid and tells what the bar is to show of it. */
export async function sendBid(
  auctionId: string,
  bid: Bid,
): Promise<{
  /** The room's own event of the bid is still to come. */
  isAwaited?: boolean;
  error?: BidFailure;
}> {
  const outcome = await LiveAuctionStore.placeBid(auctionId, bid);
  if ('result' in outcome) {
    return { isAwaited: outcome.result === 'BidWithYou', error: errors[outcome.result] };
  }
  const { message } = outcome.error;
  const refusal = refusals.find(([part]) => message.includes(part));
  if (!refusal) report(outcome.error);
  if (outcome.kind === 'unknown' && (await hasArrived(auctionId, bid))) return {};
  return { error: refusal?.[1] ?? 'notProcessed' };
}
