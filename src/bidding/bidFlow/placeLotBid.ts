import type { Auction } from '@/api/auction';
import { getLot } from '@/auction/bidding';
import type { AdvanceBid, BidOutcome } from '@/auction/bidRequests';
import { hasArrived, shortLook } from '@/auction/hasArrived';
import { getRefusal } from '@/auction/houseRefusal';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import * as TimedAuctionStore from '@/auction/timedAuctionStore';
import { withTimeLimit } from '@/core/timeLimit';
import { StringConstants as Texts } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { isLoggedIn } from '@/session/auth';
import { sessionGuard } from '@/session/sessionCounter';
import { mapError } from './mapError';
import { checkIsBidCapReached } from './maximumBids';
import { saleStores } from './saleStores';

const { bidLimitReached_string } = textsOf('BidCapBanner');

/** What the client is shown of a bid. */
export type BidFeedback =
  /** The success screen: the house has the bid, or its bid department was asked to make it. */
  | { kind: 'placed' | 'requested' }
  /** The dialog on what to do before one may bid. */
  | { kind: 'notAllowed' }
  /** A message: the bid needs another amount or another try, or the lot is no longer offered. */
  | { kind: 'wrongAmount' | 'withdrawn' | 'closed' | 'failed'; message: string }
  /** The client has left meanwhile: nobody is told of their bids. Visitors read that they can sign in. */
  | { kind: 'sessionOver'; message?: string };

type Sale = Pick<Auction, 'auctionId' | 'auctionType'>;

const send = ({ auctionId, auctionType }: Sale, bid: AdvanceBid): Promise<BidOutcome> =>
  auctionType === 'Live'
    ? LiveAuctionStore.placeAdvanceBid(auctionId, bid)
    : TimedAuctionStore.placeBid(auctionId, { lotId: bid.lotId, amount: bid.amount });

/** Places a bid outside the sale room, and decides what the client is shown of it. */
export async function placeLotBid(sale: Sale, bid: AdvanceBid): Promise<BidFeedback> {
  const sameSession = sessionGuard();
  const outcome = await send(sale, bid);
  if (!sameSession()) return sessionOver();
  const feedback = await feedbackOf(outcome, sale, bid);
  return sameSession() ? feedback : sessionOver();
}

export const sessionOver = () =>
  ({
    kind: 'sessionOver',
    message: isLoggedIn() ? undefined : Texts.participationMessageLoggedOut(),
  }) satisfies BidFeedback;

/** The sale and the lot as they are now: until the house has said no, that may not be known here. */
async function lookAgain({ auctionId, auctionType }: Sale, lotId: string) {
  const { fetchAuction, getAuction } = saleStores[auctionType];
  await withTimeLimit(shortLook, () => fetchAuction(auctionId)).catch(() => {});
  const auction = getAuction(auctionId);
  const lot = auction && getLot(auction, lotId);
  return lot && { auction, lot };
}

/** Whether a lot is being sold in its room. */
const isOnBlock = async (sale: Sale, lotId: string): Promise<boolean> =>
  sale.auctionType === 'Live' && (await lookAgain(sale, lotId))?.lot.state === 'Opened';

/** Whether the bid goes beyond the client's limit. Other lots may have used it up meanwhile. */
async function isBeyondLimit(sale: Sale, { lotId, amount }: AdvanceBid): Promise<boolean> {
  const now = await lookAgain(sale, lotId);
  return now !== undefined && checkIsBidCapReached(amount, now.auction, now.lot);
}

/** What the client is shown of what has come of their bid. */
async function feedbackOf(outcome: BidOutcome, sale: Sale, bid: AdvanceBid): Promise<BidFeedback> {
  if (outcome.kind === 'unknown') {
    const isPlaced = await hasArrived(saleStores[sale.auctionType], sale.auctionId, outcome.sent);
    // A slow house may still take it: then the sale tells. Tried again it is one bid all the same.
    return isPlaced ? { kind: 'placed' } : { kind: 'failed', message: mapError(outcome.error) };
  }
  if (outcome.kind === 'unsent') return { kind: 'failed', message: Texts.biddingNetworkError() };
  if (outcome.kind === 'refused') {
    const { error } = outcome;
    const refusal = getRefusal(error);
    if (refusal === 'notAllowed') {
      return (await isBeyondLimit(sale, bid))
        ? { kind: 'wrongAmount', message: bidLimitReached_string() }
        : { kind: refusal };
    }
    // Bids in advance are over, too, once the lot has come up.
    if (refusal === 'closed' && (await isOnBlock(sale, bid.lotId))) {
      const message = `${Texts.liveAuctionInProgress()}. ${Texts.joinAuctionNow()}.`;
      return { kind: refusal, message };
    }
    const kind = refusal && refusal !== 'askChanged' ? refusal : 'failed';
    return { kind, message: mapError(error) };
  }
  const { result } = outcome;
  if (result === 'BidRequestSent') return { kind: 'requested' };
  if (outcome.kind === 'taken') return { kind: 'placed' };
  const text = result === 'BidOffIncrement' ? Texts.bidIsOffIncrement : Texts.bidIsTooLow;
  return { kind: 'wrongAmount', message: text() };
}
