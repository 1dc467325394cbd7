import { bidResult, type BidResult } from '@/analytics/labels';
import { PlaceBidMutation, type PlaceBidResult } from '@/api/bidOperations';
import { bidOptions } from '@/auction/bidRequests';
import { captureException, codeLocation, createTags } from '@/core/errors/errorReporting';
import { success, type Result } from '@/core/result';
import { runOperation } from '@/session/graphqlClient';

export async function placeBid(
  auctionId: string,
  lotId: string,
  amount: number,
): Promise<Result<PlaceBidResult>> {
  const result = await runOperation(PlaceBidMutation, { auctionId, lotId, amount }, bidOptions);
  return result.ok ? success(result.value.placeOnlineBid) : result;
}

/** What came of a bid, as the bar shows it. */
export type BidOutcome = {
  result: BidResult;
  /** The room's own event of the bid is still to come. */
  isAwaited?: boolean;
  error?: 'justMissed' | 'notProcessed' | 'notAllowed';
};

const { BidIsWithYou, BidTooLow, ConnectionError } = bidResult;

const answers: Partial<Record<string, BidOutcome>> = {
  BidWithYou: { result: BidIsWithYou, isAwaited: true },
  AbsenteeBidPlaced: { result: BidIsWithYou },
  BidBelowCurrentBid: { result: BidTooLow, error: 'justMissed' },
  BidOffIncrement: { result: BidTooLow, error: 'notProcessed' },
} satisfies Partial<Record<PlaceBidResult, BidOutcome>>;

const refusals: [message: string, error: BidOutcome['error']][] = [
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

/** Places a bid and tells what came of it. An unknown answer counts as a bid against the user. */
export async function sendBid(
  auctionId: string,
  lotId: string,
  amount: number,
): Promise<BidOutcome> {
  const answer = await placeBid(auctionId, lotId, amount);
  if (answer.ok) return answers[answer.value] ?? { result: BidTooLow };
  const refusal = refusals.find(([part]) => answer.error.message.includes(part));
  if (!refusal) report(answer.error);
  return { result: ConnectionError, error: refusal?.[1] ?? 'notProcessed' };
}
