import type { BidResult, BidType } from '@/analytics/labels';
import { bidPlacedHelper } from '@/analytics/screenAnalytics';
import type { Auction, Lot } from '@/api/auction';
import { PlaceAdvanceBidMutation, PlaceBidMutation, PlaceBidResult } from '@/api/bidOperations';
import { isConnectionLost } from '@/core/connectionLost';
import { known, type ValueOf } from '@/core/enumeration';
import {
  captureException,
  codeLocation,
  createTags,
  type ErrorTags,
} from '@/core/errors/errorReporting';
import type { AnyRecord } from '@/core/records';
import { success, type Result } from '@/core/result';
import { shortLimit } from '@/core/timeLimit';
import { store } from '@/session/globalStore/globalStore';
import { hasInternetSelector } from '@/session/globalStore/selectors';
import { sessionGuard } from '@/session/sessionCounter';
import { maybeHighBidToLeader, ownAmounts } from './bidding';
import { getRefusal } from './houseRefusal';
import {
  createBidLog,
  currentTimeText,
  getLot,
  mutateStoreAuctionLot,
  recordUserBid,
} from './lotChanges';
import type { Sale, SaleState } from './sale';
import { isUnknown } from './unknown';

/** The answers of the house with which it has taken a bid. */
const taken: readonly string[] = [
  'BidWithYou',
  'BidAgainstYou',
  'BidBelowHighBid',
  'AbsenteeBidPlaced',
] satisfies PlaceBidResult[];

/**
 * What a bid's answer tells of its lot. The answer may come after events that know more: the price
 * may have passed the bid, or a later bid of the user may have taken the lead.
 */
function lotAfterBid(
  auction: Auction,
  lot: Lot,
  result: PlaceBidResult,
  amount: number,
): Partial<Lot> {
  const { currentBid = 0, leader, myLatestBid, state } = lot;
  const isSettled = state === 'Closed' || (leader?.highBid ?? -1) >= amount;
  const isLeading = result === 'BidWithYou' && currentBid <= amount;
  const date = (result !== 'BidWithYou' && myLatestBid?.bidDate) || currentTimeText();
  return {
    bidPlaced: true,
    ...(!isSettled && { leader: maybeHighBidToLeader(isLeading ? amount : undefined) }),
    myLatestBid:
      myLatestBid && myLatestBid.amount > amount
        ? myLatestBid
        : createBidLog(auction, lot.lotId, amount, date),
  };
}

/** The auction after the house has answered a bid. */
export function maybeMutateStoreAuctionLotAfterBidPlaced(
  auction: Auction,
  result: PlaceBidResult,
  lotId: string,
  amount: number,
): Auction {
  if (!taken.includes(result)) return auction;
  const isAbsentee = auction.auctionType === 'Live' && result === 'AbsenteeBidPlaced';
  const changed = mutateStoreAuctionLot(auction, lotId, (lot) =>
    isAbsentee
      ? {
          bidPlaced: true,
          absenteeBid: { __typename: 'AbsenteeBid', absenteeBidAmount: amount },
        }
      : lotAfterBid(auction, lot, result, amount),
  );
  return recordUserBid(changed, lotId);
}

/** What requests need of a sale, whatever else its store holds. */
export type AskedSale = Pick<
  Sale,
  'type' | 'auctionId' | 'run' | 'changeAuction' | 'refetch' | 'fetchAuction'
> & {
  store: { getState: () => SaleState };
};

export const reportOf = (
  { type }: AskedSale,
  method: string,
  alertLevel: 'high' | 'low' = 'high',
): ['error', ErrorTags, AnyRecord] => [
  'error',
  createTags(type === 'Timed' ? 'timed' : 'live', 'bidding', alertLevel),
  codeLocation(`${type}AuctionStore-Calvoro`, method),
];

export type Bid = { lotId: string; amount: number };

/** A bid on a live sale's lot before it is offered; of a parcel it can ask for further lots. */
export type AdvanceBid = Bid & { sessionId?: number; additionalLotsToBuy?: number };

/** A bid as it went out: what is needed to find it in the sale. */
export type SentBid = Bid & {
  /** As `performance.now` tells it, which no change of the clock moves. */
  sentAt: number;
  /** What the user had bid on the lot before, if that was known. */
  earlier?: number[];
};

/** The house's judgement on a bid. "BidWithYou" alone means that the user leads. */
export type Verdict = ValueOf<typeof PlaceBidResult>;

/** What came of a bid. */
export type BidOutcome =
  /** The house has judged the bid. */
  | { kind: 'taken' | 'notTaken'; result: Verdict }
  /** The house would not judge it, and says why. */
  | { kind: 'refused'; error: Error }
  /** No answer came, or none that judges the bid: it may have been taken, which the sale has to tell. */
  | { kind: 'unknown'; error: Error; sent: SentBid }
  /** The device had no connection: nothing has left it. */
  | { kind: 'unsent'; error: Error };

const isOffline = () => !hasInternetSelector(store.getState());

async function outcomeOf(
  send: () => Promise<Result<PlaceBidResult>>,
  sent: SentBid,
): Promise<BidOutcome> {
  const wasOffline = isOffline();
  const answer = await send();
  if (answer.ok) {
    const result = known(PlaceBidResult, answer.value);
    if (result) return { kind: taken.includes(result) ? 'taken' : 'notTaken', result };
    // A word from after this version of the app may well say that the bid was taken.
    return { kind: 'unknown', error: new Error(`Unknown verdict on a bid: ${answer.value}`), sent };
  }
  const { error } = answer;
  if (getRefusal(error)) return { kind: 'refused', error };
  // A connection that has come back meanwhile may have carried the bid after all.
  const isUnsent = wasOffline && isOffline() && isConnectionLost(error);
  return isUnsent ? { kind: 'unsent', error } : { kind: 'unknown', error, sent };
}

function labelOf(outcome: BidOutcome): BidResult {
  if (!('result' in outcome)) return 'connection error';
  const isWithYou = ['BidWithYou', 'AbsenteeBidPlaced'].includes(outcome.result);
  return isWithYou ? 'bid is with you' : 'bid too low';
}

/** While a client's order waits for its answer no other can be made, and the sale goes on. */
export const orderOptions = { context: { timeLimit: shortLimit } };

type Delivery = {
  send: () => Promise<Result<PlaceBidResult>>;
  bidType: BidType;
  /** How a failure is reported, unless the caller does that. */
  report?: { method: string; message: string };
};

/** The one way of a bid to the house: also tells analytics of it and enters it in the sale. */
async function sendBid(
  sale: AskedSale,
  { lotId, amount }: Bid,
  { send, bidType, report }: Delivery,
): Promise<BidOutcome> {
  const sameSession = sessionGuard();
  const lotNow = () => {
    const { auction } = sale.store.getState();
    return auction && getLot(auction, lotId);
  };
  const lotBefore = lotNow();
  const isKnown = lotBefore && !isUnknown(lotBefore, 'leader', 'myLatestBid', 'absenteeBid');
  const earlier = isKnown ? ownAmounts(lotBefore) : undefined;
  const outcome = await outcomeOf(send, { lotId, amount, sentAt: performance.now(), earlier });
  const { auction, subscriptionConnected } = sale.store.getState();
  // Whoever is signed in by now has bid nothing.
  if (sameSession()) bidPlacedHelper(auction, lotId, amount, labelOf(outcome), bidType);
  if ('error' in outcome) {
    if (report) captureException(outcome.error, report.message, ...reportOf(sale, report.method));
    // Either the bid may have been taken, or the sale is not as it was known.
    sale.refetch();
    return outcome;
  }
  const { result } = outcome;
  // Events tell of a lead, and perhaps of its end before this answer came. In the room they tell all.
  const isToldByEvents =
    bidType === 'live' ||
    (result === 'BidWithYou' && subscriptionConnected && lotNow() !== lotBefore);
  if (sameSession() && !isToldByEvents) {
    sale.changeAuction((current) =>
      maybeMutateStoreAuctionLotAfterBidPlaced(current, result, lotId, amount),
    );
  }
  if (!auction) sale.refetch();
  return outcome;
}

const onlineReport = {
  method: 'placeBid',
  message: 'Place bid query - Error when trying to place bid',
};

/** A bid on an open lot. That of a live sale is made in its room, which reports failures itself. */
export const placeBid = (sale: AskedSale, bid: Bid): Promise<BidOutcome> =>
  sendBid(sale, bid, {
    async send() {
      const variables = { auctionId: sale.auctionId, ...bid };
      const answer = await sale.run(PlaceBidMutation, variables, orderOptions);
      return answer.ok ? success(answer.value.placeOnlineBid) : answer;
    },
    bidType: sale.type === 'Live' ? 'live' : 'timed',
    report: sale.type === 'Live' ? undefined : onlineReport,
  });

export const placeAdvanceBid = (sale: AskedSale, bid: AdvanceBid): Promise<BidOutcome> =>
  sendBid(sale, bid, {
    async send() {
      const variables = { auctionId: sale.auctionId, ...bid };
      const answer = await sale.run(PlaceAdvanceBidMutation, variables, orderOptions);
      return answer.ok ? success(answer.value.placeAdvanceBid) : answer;
    },
    bidType: sale.store.getState().auction?.absenteeBiddingEnabled ? 'absentee' : 'open',
    report: {
      method: 'placeAdvanceBid',
      message: 'Place advance bid query - Error when trying to place advance/absentee bid',
    },
  });
