import type { Auction } from '@/api/auction';
import type { PlaceBidResult } from '@/api/bidOperations';
import { getLot, holdsBid, isAdvanceAbsenteeBidTypeDisabledJS } from '@/auction/bidding';
import type { AdvanceBid, BidOutcome } from '@/auction/bidRequests';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import * as TimedAuctionStore from '@/auction/timedAuctionStore';
import { untilDone } from '@/auction/untilDone';
import type { Result } from '@/core/result';
import { StringConstants as Texts } from '@/localisation/stringConstants';
import { isLoggedIn } from '@/session/auth';
import { hasInternetSelector } from '@/session/globalStore/selectors';
import { store } from '@/session/globalStore/globalStore';
import { sessionGuard } from '@/session/sessionCounter';
import { whenBack } from '@/core/whenBack';
import { getRefusal, mapError } from './mapError';
import { saleStores } from './saleStores';

/** What the client is shown of a bid. */
export type BidNotice =
  /** The success screen: the house has the bid, or its bid department was asked to make it. */
  | { kind: 'placed' | 'requested' }
  /** The dialog on what to do before one may bid. */
  | { kind: 'notAllowed' }
  /** A message: the bid needs another amount or another try, or the lot is no longer offered. */
  | { kind: 'wrongAmount' | 'withdrawn' | 'closed' | 'failed'; message: string };

type Sale = Pick<Auction, 'auctionId' | 'auctionType' | 'sessions'>;

const send = ({ auctionId, auctionType }: Sale, bid: AdvanceBid): Promise<BidOutcome> =>
  auctionType === 'Live'
    ? LiveAuctionStore.placeAdvanceBid(auctionId, bid)
    : TimedAuctionStore.placeBid(auctionId, { lotId: bid.lotId, amount: bid.amount });

/** Places a bid outside the sale room, and decides what the client is shown of it. */
export async function placeLotBid(sale: Sale, bid: AdvanceBid): Promise<BidNotice> {
  const sameSession = sessionGuard();
  const isOffline = !hasInternetSelector(store.getState());
  const outcome = await send(sale, bid);
  if (!sameSession()) return ofAnotherClient();
  if (outcome.kind !== 'unknown') return noticeOf(outcome, sale, bid);
  // It has not left the device.
  if (isOffline) return { kind: 'failed', message: Texts.biddingNetworkError() };

  const { fetchAuction } = saleStores[sale.auctionType];
  const look = async () => getLot(await untilKnown(() => fetchAuction(sale.auctionId)), bid.lotId);
  const isPlaced = holdsBid(await look(), bid.amount);
  if (!sameSession()) return ofAnotherClient();
  if (isPlaced) return { kind: 'placed' };
  // A slow house may still take it. Tried again it is one bid all the same, and gets a sure answer.
  return { kind: 'failed', message: Texts.errorNetwork() };
}

/** Nobody is told of the bids of a client who has left meanwhile. */
const ofAnotherClient = (): BidNotice => ({
  kind: 'failed',
  message: isLoggedIn() ? Texts.errorUnknown() : Texts.participationMessageLoggedOut(),
});

/** Asks until there is an answer, however long the house can't be reached. */
const untilKnown = (fetchAuction: () => Promise<Result<Auction>>) =>
  new Promise<Auction>((resolve) => {
    const asking = untilDone(async () => {
      const answer = await fetchAuction();
      if (answer.ok) {
        stopWaiting();
        resolve(answer.value);
      }
      return answer.ok;
    });
    const stopWaiting = whenBack(asking.start);
    asking.start();
  });

const wrongAmounts: Partial<Record<string, () => string>> = {
  BidBelowCurrentBid: Texts.bidIsTooLow,
  BidOffIncrement: Texts.bidIsOffIncrement,
} satisfies Partial<Record<PlaceBidResult, () => string>>;

/** What the client is shown of an answer that came. */
function noticeOf(
  outcome: Exclude<BidOutcome, { kind: 'unknown' }>,
  { sessions, auctionType }: Sale,
  { sessionId }: Pick<AdvanceBid, 'sessionId'>,
): BidNotice {
  if (outcome.kind === 'refused') {
    const { error } = outcome;
    const kind = getRefusal(error) ?? 'failed';
    return kind === 'notAllowed' ? { kind } : { kind, message: mapError(error) };
  }
  const { result } = outcome;
  if (result === 'BidRequestSent') return { kind: 'requested' };
  if (outcome.kind === 'taken') {
    const isRequest = isAdvanceAbsenteeBidTypeDisabledJS(sessions, sessionId, auctionType);
    return { kind: isRequest ? 'requested' : 'placed' };
  }
  const text = wrongAmounts[result];
  return text
    ? { kind: 'wrongAmount', message: text() }
    : { kind: 'failed', message: Texts.errorUnknown() };
}
