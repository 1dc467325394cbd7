import { useEffect, useEffectEvent } from 'react';
import { Section } from '@/core/errors/errorReporting';
import { createEvent } from '@/core/stores/event';
import type { BidFeedback } from './placeLotBid';

/** Hears the lot's id whenever the house has taken a bid of the client's, or has found it too low. */
const bidAnswered = createEvent<string>(Section.Bidding);

const answers: BidFeedback['kind'][] = ['placed', 'requested', 'wrongAmount'];

export function emitBidAnswered(lotId: string, { kind }: BidFeedback): void {
  if (answers.includes(kind)) bidAnswered.emit(lotId);
}

/**
 * For all that is open on the way to a bid on the lot, wherever the client has made another one: the
 * amounts that it offers are those of before.
 */
export function useBidAnswered(lotId: string, listener: () => void): void {
  const tell = useEffectEvent(listener);
  useEffect(
    () => bidAnswered.subscribe((answered) => (answered === lotId ? tell() : undefined)),
    [lotId],
  );
}
