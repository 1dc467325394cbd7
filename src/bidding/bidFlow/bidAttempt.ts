import type { BidFeedback } from './placeLotBid';

/** One try to bid, from the press of the button to its end. */
export type BidAttempt = {
  stage:
    | 'idle'
    | 'enrolling'
    | 'bidding'
    | 'done'
    /** The success screen lies over the page, and leads past it. */
    | 'covered'
    /** The client can't bid this: another amount is needed, an approval, or another lot. */
    | 'refused'
    | 'failed';
  /** What stands over the screen after a failure. */
  dialog?: 'notAllowed' | 'uploadId' | 'withdrawn';
};

export type BidAttemptEvent =
  | 'pressed'
  | 'approved'
  | 'notApproved'
  /** The client may no longer bid until the house has another document. */
  | 'uploadId'
  /** The house has told nothing of use. */
  | 'failed'
  /** The success screen covers the button, or the client has closed a dialog. */
  | 'over'
  | BidFeedback['kind'];

export const idle: BidAttempt = { stage: 'idle' };

/** Where every event leads. One that comes late, or twice, changes nothing. */
const transitions: Record<BidAttempt['stage'], Partial<Record<BidAttemptEvent, BidAttempt>>> = {
  idle: { pressed: { stage: 'enrolling' } },
  enrolling: {
    approved: { stage: 'bidding' },
    notApproved: { stage: 'refused' },
    notAllowed: { stage: 'failed', dialog: 'notAllowed' },
    uploadId: { stage: 'failed', dialog: 'uploadId' },
    failed: { stage: 'failed' },
    sessionOver: { stage: 'failed' },
  },
  bidding: {
    placed: { stage: 'done' },
    requested: { stage: 'done' },
    wrongAmount: { stage: 'refused' },
    closed: { stage: 'refused' },
    notAllowed: { stage: 'failed', dialog: 'notAllowed' },
    uploadId: { stage: 'failed', dialog: 'uploadId' },
    withdrawn: { stage: 'failed', dialog: 'withdrawn' },
    failed: { stage: 'failed' },
    sessionOver: { stage: 'failed' },
  },
  done: { over: { stage: 'covered' } },
  covered: { pressed: { stage: 'enrolling' } },
  refused: { pressed: { stage: 'enrolling' } },
  failed: { pressed: { stage: 'enrolling' }, over: idle },
};

export const nextAttempt = (attempt: BidAttempt, event: BidAttemptEvent): BidAttempt =>
  transitions[attempt.stage][event] ?? attempt;

/** Until then no other can begin. */
export const isUnderWay = ({ stage }: BidAttempt): boolean =>
  stage === 'enrolling' || stage === 'bidding' || stage === 'done';
