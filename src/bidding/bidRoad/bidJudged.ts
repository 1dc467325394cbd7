import { useEffect, useEffectEvent } from 'react';
import { Section } from '@/core/errors/errorReporting';
import { createEvent } from '@/core/stores/event';
import type { BidNotice } from './placeLotBid';

/** Hears the lot's id whenever the house has taken a bid of the client's, or has found it too low. */
const bidJudged = createEvent<string>(Section.Bidding);

const judgements: BidNotice['kind'][] = ['placed', 'requested', 'wrongAmount'];

export function noteJudgement(lotId: string, { kind }: BidNotice): void {
  if (judgements.includes(kind)) bidJudged.emit(lotId);
}

/**
 * For all that is open on the way to a bid on the lot, wherever the client has made another one: the
 * amounts that it offers are those of before.
 */
export function useBidJudged(lotId: string, listener: () => void): void {
  const tell = useEffectEvent(listener);
  useEffect(
    () => bidJudged.subscribe((judged) => (judged === lotId ? tell() : undefined)),
    [lotId],
  );
}
