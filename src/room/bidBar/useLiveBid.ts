import { useEffect, useState } from 'react';
import type { Auction, Lot } from '@/api/auction';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import * as Haptics from '@/platform/haptics';
import { getSaleLot } from '../saleLot';
import { calculateBidAmount, isCurrentBidWithYou } from './liveBid';
import { sendBid, type BidFailure } from './sendBid';
import { useHold } from './useHold';

/** How long the button is held before the bid goes out. */
const holdTime = 300;

/** How long the room may keep silent about a price that the house has told of. */
const patience = 2000;

type Press = {
  /** Held, then on its way, then answered by the house while the room has still to tell of it. */
  stage: 'held' | 'sent' | 'answered';
  /** What was shown when the finger went down: this is what is bid. */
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
  press: () => void;
  release: () => void;
};

type Reactions = {
  isRestricted: boolean;
  onRestricted: () => void;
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
  const hold = useHold(holdTime);

  const press = latest && !isSettled(latest, lot) ? latest : undefined;
  if (latest !== press) setPress(press);

  const isHeld = press?.stage === 'held';
  useEffect(() => {
    if (!isHeld) hold.cancel();
  }, [isHeld, hold]);

  // A line may be dead without anybody knowing: then a new one is due, and the house has to be asked.
  const isAnswered = press?.stage === 'answered';
  useEffect(() => {
    if (!isAnswered) return undefined;
    const timer = setTimeout(async () => {
      LiveAuctionStore.reconnect(auctionId);
      await LiveAuctionStore.fetchAuction(auctionId);
      setPress((current) => (current?.stage === 'answered' ? undefined : current));
    }, patience);
    return () => clearTimeout(timer);
  }, [isAnswered, auctionId]);

  const isWithYou = isCurrentBidWithYou(lot.effectOnUser, bidAcceptanceConfig, false);
  const offered = isWithYou ? lot.currentBid : calculateBidAmount(auction, lot);

  /** A busy room is drawn a moment late: what the sale knows by now counts. */
  function isOver(held: Press): boolean {
    const known = getSaleLot(auctionId, lotId)?.lot;
    return known !== undefined && (known.state !== 'Opened' || isSettled(held, known));
  }

  async function send(held: Press) {
    if (isOver(held)) return setPress(undefined);
    Haptics.trigger('notificationSuccess');
    if (reactions.isRestricted) return reactions.onRestricted();
    const sent: Press = { ...held, stage: 'sent' };
    setPress(sent);
    addActionBreadcrumb('bidding', 'Placing a Bid', { auctionId, lotId });
    const { isAwaited, error } = await sendBid(auctionId, { lotId, amount: sent.amount });
    if (error) {
      if (error !== 'notAllowed') Haptics.trigger('notificationError');
      reactions.onError(error);
    }
    // A later press is none of this answer's business.
    setPress((current) =>
      current !== sent ? current : isAwaited ? { ...sent, stage: 'answered' } : undefined,
    );
  }

  return {
    amount: press?.amount ?? offered,
    phase: press ? (isHeld ? 'held' : 'sent') : isWithYou ? 'withYou' : 'idle',
    press() {
      if (press || isWithYou || offered === undefined) return;
      Haptics.trigger('impactMedium');
      const held: Press = { stage: 'held', amount: offered, standing: standingOf(lot) };
      setPress(held);
      hold.start(() => void send(held));
    },
    release() {
      hold.cancel();
      setPress((current) => (current?.stage === 'held' ? undefined : current));
    },
  };
}
