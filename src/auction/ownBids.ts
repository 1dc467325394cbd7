import type { Auction, Lot } from '@/api/auction';
import { isSame } from '@/core/stores/isSame';
import { MakeStore } from '@/core/stores/makeStore';
import { useStore } from '@/core/stores/useStore';
import { UserBidState, WithdrawnState } from '@/core/vocabulary/apiEnums';
import { signedOut } from '@/session/events';
import {
  getLotBidState,
  isAbsenteeBidStanding,
  isBidAheadOfYou,
  isCurrentBidWithYou,
  LotBidStateCode,
} from './bidding';
import { getLot } from './lotChanges';
import { isUnknown } from './unknown';

/**
 * How the client stands on a lot that they bid on, as any part of the app has learnt it last. Lists,
 * polls and sale rooms all tell it here, so that no row claims what another page knows to be over.
 */
export type OwnBid = {
  /** In the house's words; nothing while nobody can say who leads. */
  bidState?: string;
  /** What the client has bid. */
  amount?: number;
  currentBid?: number;
  numberOfBids?: number;
  reserveMet?: boolean;
  /** Polls tell nothing of it. */
  withdrawnState?: { state: string };
  /** As the lot stands, the house has lost its leader. */
  isLeaderMissing?: boolean;
};

export type ToldBid = [lotId: string, bid: OwnBid];

const store = MakeStore<ReadonlyMap<string, OwnBid>>({ initialState: new Map() });

/** When the house was asked for what is known of a lot, or has told it by itself. */
const toldAt = new Map<string, number>();

signedOut.subscribe(() => {
  toldAt.clear();
  store.update(new Map());
});

export const useOwnBid = (lotId: string): OwnBid | undefined =>
  useStore(store, (bids) => bids.get(lotId));

/**
 * Of two answers the one that was asked for later counts, whichever comes first. `askedAt` is told by
 * `performance.now`, which no change of the clock moves.
 */
function learn(bids: ToldBid[], askedAt: number): void {
  const known = store.getState();
  const news = bids.flatMap(([lotId, bid]): ToldBid[] => {
    if (askedAt < (toldAt.get(lotId) ?? 0)) return [];
    toldAt.set(lotId, askedAt);
    const former = known.get(lotId);
    // Some tell no amounts: the former ones stand as long as the lead does.
    const isSameLead = former?.bidState === bid.bidState;
    const next = { ...(isSameLead ? former : { withdrawnState: former?.withdrawnState }), ...bid };
    return isSame(former, next) ? [] : [[lotId, next]];
  });
  if (news.length > 0) store.update(new Map([...known, ...news]));
}

const leads: (string | undefined)[] = [
  UserBidState.CurrentBid,
  UserBidState.MaxBid,
  UserBidState.ReserveNotMet,
];

/** Whether the house says with this word that the client leads, which rivals can end at any time. */
export const isLead = (bidState: string | undefined): boolean => leads.includes(bidState);

/**
 * From the client API. That has no word for a lot whose leader is missing: what it says of a lead
 * doesn't count there until somebody has bid again.
 */
export function learnOwnBids(bids: ToldBid[], askedAt: number): void {
  const known = store.getState();
  const isUntold = ([lotId, { bidState, ...told }]: ToldBid) => {
    const former = known.get(lotId);
    return (
      isLead(bidState) &&
      former?.isLeaderMissing &&
      (told.currentBid ?? former.currentBid) === former.currentBid &&
      (told.numberOfBids ?? former.numberOfBids) === former.numberOfBids
    );
  };
  learn(
    bids.filter((bid) => !isUntold(bid)),
    askedAt,
  );
}

type Money = { amount?: string };

const amountOf = (money: Money | undefined) => Number(money?.amount) || undefined;

/** From the words in which the client API tells of a bid and its lot. */
export const ownBidOf = (
  { bidState, amountV2 }: { bidState: string; amountV2?: Money },
  lot: { currentBidV2?: Money; numberOfBids?: number; reserveMet?: boolean } = {},
): OwnBid => ({
  bidState,
  amount: amountOf(amountV2),
  currentBid: amountOf(lot.currentBidV2),
  numberOfBids: lot.numberOfBids,
  reserveMet: lot.reserveMet,
});

const words: Record<LotBidStateCode, UserBidState | undefined> = {
  [LotBidStateCode.CurrentBid]: UserBidState.CurrentBid,
  [LotBidStateCode.Outbid]: UserBidState.Outbid,
  [LotBidStateCode.Absentee]: UserBidState.Absentee,
  [LotBidStateCode.NoBid]: undefined,
  [LotBidStateCode.Won]: UserBidState.Won,
  [LotBidStateCode.Lost]: UserBidState.Lost,
  [LotBidStateCode.IrrevocableBid]: UserBidState.IrrevocableBid,
  [LotBidStateCode.Unknown]: undefined,
};

/** While a lot is being sold, the price may be the client's though somebody else would pay more. */
const isHeldForNow = ({ bidAcceptanceConfig }: Auction, { state, effectOnUser }: Lot): boolean =>
  state === 'Opened' && isCurrentBidWithYou(effectOnUser, bidAcceptanceConfig, false);

/** The sale's record in the words that the house has for the same on the client API. */
function wordFor(auction: Auction, lot: Lot, former: OwnBid | undefined): string | undefined {
  if (lot.state === 'MissingLeader') return undefined;
  const { state, auctionType, absenteeBiddingEnabled } = auction;
  const takesAbsentee = auctionType === 'Live' && absenteeBiddingEnabled;
  const known = getLotBidState({ state, absenteeBiddingEnabled: takesAbsentee }, lot);
  const isOver = known === LotBidStateCode.Won || known === LotBidStateCode.Lost;
  // No record tells of these.
  if (former?.bidState === UserBidState.IrrevocableBid && !isOver) return former.bidState;
  if (known === LotBidStateCode.Outbid && auctionType === 'Live') {
    if (isUnknown(lot, 'absenteeBid', 'currentBid')) return undefined;
    if (isAbsenteeBidStanding(lot)) return UserBidState.Absentee;
  }
  const code = isHeldForNow(auction, lot) ? LotBidStateCode.CurrentBid : known;
  const { currentBid = 0, myLatestBid, absenteeBid } = lot;
  const latest = myLatestBid?.amount ?? absenteeBid?.absenteeBidAmount;
  if (isBidAheadOfYou(latest, currentBid, code)) return UserBidState.BidAheadOfYou;
  return code === LotBidStateCode.CurrentBid && !lot.reserveMet
    ? UserBidState.ReserveNotMet
    : words[code];
}

/** A busy sale changes hundreds of times a second: only lots that are new are looked at. */
const learnt = new WeakSet<Lot>();

export function learnFromSale(auction: Auction, askedAt: number): void {
  const lots = auction.bids
    .flatMap(({ lot }) => getLot(auction, lot.lotId) ?? [])
    .filter((lot) => !learnt.has(lot));
  if (lots.length === 0) return;
  const told = lots.map((lot): ToldBid => {
    learnt.add(lot);
    const { lotId, currentBid, numberOfBids, reserveMet } = lot;
    const former = store.getState().get(lotId);
    // The record may hold what the house has bid for the client so far, not how far it may go.
    const amount = Math.max(
      former?.amount ?? 0,
      lot.leader?.highBid ?? 0,
      lot.myLatestBid?.amount ?? 0,
      lot.absenteeBid?.absenteeBidAmount ?? 0,
    );
    const bidState = wordFor(auction, lot, former);
    const isLeaderMissing = lot.state === 'MissingLeader';
    const { Withdrawn, NotAffected } = WithdrawnState;
    const withdrawnState = { state: lot.withdrawn ? Withdrawn : NotAffected };
    const bidding = { currentBid, numberOfBids, reserveMet, withdrawnState, isLeaderMissing };
    // Without an amount the house couldn't tell it.
    return [lotId, { bidState, amount: amount || undefined, ...bidding }];
  });
  learn(told, askedAt);
}
