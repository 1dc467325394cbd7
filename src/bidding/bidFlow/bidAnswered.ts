import { useEffect, useEffectEvent } from 'react';
import { Section } from '@/core/errors/errorReporting';
import { createEvent } from '@/core/stores/event';
import type { BidFeedback } from './placeLotBid';

/** Tells of each bid of the client's that the house has taken, or has found too low. */
const bidAnswered = createEvent<{ lotId: string; amount: number }>(Section.Bidding);

const answers: BidFeedback['kind'][] = ['placed', 'requested', 'wrongAmount'];

export function emitBidAnswered(lotId: string, amount: number, { kind }: BidFeedback): void {
  if (answers.includes(kind)) bidAnswered.emit({ lotId, amount });
}

/**
 * For all that is open on the way to a bid on the lot, wherever the client has made another one: the
 * amounts that it offers are those of before.
 */
export function useBidAnswered(lotId: string, listener: (amount: number) => void): void {
  const tell = useEffectEvent(listener);
  useEffect(
    () =>
      bidAnswered.subscribe((answer) => {
        if (answer.lotId === lotId) tell(answer.amount);
      }),
    [lotId],
  );
}
