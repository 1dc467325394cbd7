import type { Auction } from '@/api/auction';
import type { PlaceBidResult } from '@/api/bidOperations';
import { getLot } from '@/auction/bidding';
import type { AdvanceBid, BidOutcome } from '@/auction/bidRequests';
import { hasArrived, shortLook } from '@/auction/hasArrived';
import { getRefusal } from '@/auction/houseRefusal';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import * as TimedAuctionStore from '@/auction/timedAuctionStore';
import { withTimeLimit } from '@/core/timeLimit';
import { StringConstants as Texts } from '@/localisation/stringConstants';
import { isLoggedIn } from '@/session/auth';
import { sessionGuard } from '@/session/sessionCounter';
import { mapError } from './mapError';
import { saleStores } from './saleStores';

/** What the client is shown of a bid. */
export type BidNotice =
  /** The success screen: the house has the bid, or its bid department was asked to make it. */
  | { kind: 'placed' | 'requested' }
  /** The dialog on what to do before one may bid. */
  | { kind: 'notAllowed' }
  /** A message: the bid needs another amount or another try, or the lot is no longer offered. */
  | { kind: 'wrongAmount' | 'withdrawn' | 'closed' | 'failed'; message: string }
  /** The client has left meanwhile: nobody is told of their bids. */
  | { kind: 'sessionOver'; message: string };

type Sale = Pick<Auction, 'auctionId' | 'auctionType'>;

const send = ({ auctionId, auctionType }: Sale, bid: AdvanceBid): Promise<BidOutcome> =>
  auctionType === 'Live'
    ? LiveAuctionStore.placeAdvanceBid(auctionId, bid)
    : TimedAuctionStore.placeBid(auctionId, { lotId: bid.lotId, amount: bid.amount });

/** Places a bid outside the sale room, and decides what the client is shown of it. */
export async function placeLotBid(sale: Sale, bid: AdvanceBid): Promise<BidNotice> {
  const sameSession = sessionGuard();
  const outcome = await send(sale, bid);
  if (!sameSession()) return sessionOver();
  if (outcome.kind !== 'unknown') return noticeOf(outcome, sale, bid);

  const store = saleStores[sale.auctionType];
  const isPlaced = await hasArrived(store, sale.auctionId, outcome.sent);
  if (!sameSession()) return sessionOver();
  if (isPlaced) return { kind: 'placed' };
  // A slow house may still take it: then the sale tells. Tried again it is one bid all the same.
  return { kind: 'failed', message: mapError(outcome.error) };
}

export const sessionOver = () =>
  ({
    kind: 'sessionOver',
    message: isLoggedIn() ? Texts.errorUnknown() : Texts.participationMessageLoggedOut(),
  }) satisfies BidNotice;

const wrongAmounts: Partial<Record<string, () => string>> = {
  BidBelowCurrentBid: Texts.bidIsTooLow,
  BidOffIncrement: Texts.bidIsOffIncrement,
} satisfies Partial<Record<PlaceBidResult, () => string>>;

/** Whether a lot is being sold in its room. Until the house has said so, it may not be known here. */
async function isOnBlock({ auctionId, auctionType }: Sale, lotId: string): Promise<boolean> {
  if (auctionType !== 'Live') return false;
  await withTimeLimit(shortLook, () => LiveAuctionStore.fetchAuction(auctionId)).catch(() => {});
  const auction = LiveAuctionStore.getAuction(auctionId);
  return auction !== undefined && getLot(auction, lotId)?.state === 'Opened';
}

/** What the client is shown of an answer that came. */
async function noticeOf(
  outcome: Exclude<BidOutcome, { kind: 'unknown' }>,
  sale: Sale,
  { lotId }: AdvanceBid,
): Promise<BidNotice> {
  if (outcome.kind === 'unsent') return { kind: 'failed', message: Texts.biddingNetworkError() };
  if (outcome.kind === 'refused') {
    const { error } = outcome;
    const refusal = getRefusal(error);
    if (refusal === 'notAllowed') return { kind: refusal };
    // Bids in advance are over, too, once the lot has come up.
    if (refusal === 'closed' && (await isOnBlock(sale, lotId))) {
      const message = `${Texts.liveAuctionInProgress()}. ${Texts.joinAuctionNow()}.`;
      return { kind: refusal, message };
    }
    const kind = refusal && refusal !== 'askChanged' ? refusal : 'failed';
    return { kind, message: mapError(error) };
  }
  const { result } = outcome;
  if (result === 'BidRequestSent') return { kind: 'requested' };
  if (outcome.kind === 'taken') return { kind: 'placed' };
  const text = wrongAmounts[result];
  return text
    ? { kind: 'wrongAmount', message: text() }
    : { kind: 'failed', message: Texts.errorUnknown() };
}
