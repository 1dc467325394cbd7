import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { Auction, Lot } from '@/api/auction';
import { isCurrentBidWithYou } from '@/auction/bidding';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import * as Haptics from '@/platform/haptics';
import { getSaleLot } from '../saleLot';
import { calculateBidAmount } from './liveBid';
import { sendBid, type BidFailure } from './sendBid';

/** How long the room may keep silent about a price that the house has told of. */
const patience = 2000;

type Press = {
  /** Held, then on its way, then answered by the house while the room has still to tell of it. */
  stage: 'held' | 'sent' | 'answered';
  /** What was in sight when the finger went down: this is what is bid. */
  amount: number;
  standing: string;
};

const standingOf = ({ leader, effectOnUser }: Lot) => `${leader?.highBid} ${effectOnUser}`;

/** A change of leader settles a press, whatever has become of it. */
const isSettled = ({ stage, amount, standing }: Press, lot: Lot) =>
  standing !== standingOf(lot) || (stage === 'answered' && (lot.currentBid ?? 0) >= amount);

export type LiveBid = {
  /** Nothing when the sale has no step for a next bid. */
  amount?: number;
  phase: 'idle' | 'held' | 'sent' | 'withYou';
  /** What can be taken, also while it is held: who lets go too early may press again at once. */
  onOffer?: number;
  /** The button is pressed, with this amount in sight, */
  take: (amount: number) => void;
  /** then held long enough, which sends the bid, */
  confirm: () => void;
  /** and let go. */
  letGo: () => void;
};

type Reactions = {
  isRestricted: boolean;
  onRestricted: () => void;
  onTaken: (amount: number) => void;
  onError: (error: BidFailure) => void;
};

/**
 * The bid of one lot's button. While a bid is held or on its way the amount stands still, whatever
 * others bid; otherwise it is the lot's own of this moment.
 */
export function useLiveBid(auction: Auction, lot: Lot, reactions: Reactions): LiveBid {
  const { auctionId, bidAcceptanceConfig } = auction;
  const { lotId } = lot;
  const [latest, setPress] = useState<Press>();
  /** The same at once: on a busy device a press, its end and the next are heard before anything is drawn. */
  const now = useRef<Press>(undefined);
  const change = (next?: Press) => {
    now.current = next;
    setPress(next);
  };

  const press = latest && !isSettled(latest, lot) ? latest : undefined;
  // Once settled it is over for good, also when it was never drawn before.
  const settled = press ? undefined : latest;
  useLayoutEffect(() => {
    if (settled && settled === now.current) change();
  }, [settled]);

  // A line may be dead without anybody knowing: then a new one is due, and the house has to be asked.
  const isAnswered = press?.stage === 'answered';
  useEffect(() => {
    if (!isAnswered) return undefined;
    const timer = setTimeout(async () => {
      LiveAuctionStore.reconnect(auctionId);
      await LiveAuctionStore.fetchAuction(auctionId);
      if (now.current?.stage === 'answered') change();
    }, patience);
    return () => clearTimeout(timer);
  }, [isAnswered, auctionId]);

  const isWithYou = isCurrentBidWithYou(lot.effectOnUser, bidAcceptanceConfig, false);
  const offered = isWithYou ? lot.currentBid : calculateBidAmount(auction, lot);

  const isOpen = press ? press.stage === 'held' : !isWithYou;
  const amount = press?.amount ?? offered;
  const onOffer = isOpen ? amount : undefined;

  /** A busy room is drawn a moment late: what the sale knows by now counts. */
  function isOver(bid: Press): boolean {
    const known = getSaleLot(auctionId, lotId)?.lot;
    return known !== undefined && (known.state !== 'Opened' || isSettled(bid, known));
  }

  async function send(held: Press) {
    if (isOver(held)) return change();
    Haptics.trigger('notificationSuccess');
    if (reactions.isRestricted) return reactions.onRestricted();
    const sent: Press = { ...held, stage: 'sent' };
    change(sent);
    addActionBreadcrumb('bidding', 'Placing a Bid', { auctionId, lotId });
    const { isAwaited, isTaken, error } = await sendBid(auctionId, { lotId, amount: sent.amount });
    if (error) {
      if (error !== 'notAllowed') Haptics.trigger('notificationError');
      reactions.onError(error);
    }
    if (isTaken) reactions.onTaken(sent.amount);
    // A later press is none of this answer's business.
    if (now.current === sent) change(isAwaited ? { ...sent, stage: 'answered' } : undefined);
  }

  return {
    amount,
    phase: press ? (press.stage === 'held' ? 'held' : 'sent') : isWithYou ? 'withYou' : 'idle',
    onOffer,
    take(amount) {
      if (now.current || onOffer === undefined) return;
      Haptics.trigger('impactMedium');
      change({ stage: 'held', amount, standing: standingOf(lot) });
    },
    confirm() {
      if (now.current?.stage === 'held') void send(now.current);
    },
    letGo() {
      if (now.current?.stage === 'held') change();
    },
  };
}
