/** Where the app slept between two signs of life, their distance says nothing of the house. */
const longestInterval = 60_000;
/** So does that of two which a slow line or a busy device has held up: they come together. */
const shortestInterval = 5000;
/** A slow line now and then holds one up. That is forgotten after as many others. */
const rememberedIntervals = 4;

/**
 * How often the house gives a sign of life. That is learnt from the house itself, with the second one,
 * and outlasts the connection: the next may die before it has had any.
 */
export function createPulse() {
  let intervals: number[] = [];
  const isKnown = () => intervals.length > 0;
  return {
    isKnown,
    learn(interval: number) {
      intervals = [interval, ...intervals].slice(0, rememberedIntervals);
    },
    /**
     * A connection was silent for so long before it had told an interval. The line may have died once
     * more, or the house gives fewer signs than was learnt, or none by now: the next has twice the time.
     */
    doubt() {
      const longer = 2 * Math.max(shortestInterval, ...intervals);
      intervals = isKnown() && longer <= longestInterval ? [longer] : [];
    },
    /** How long a connection is silent that has missed so many of them, and no more. */
    timeFor(missed: number): number {
      const interval = isKnown() ? Math.max(...intervals) : longestInterval;
      return Math.min(Math.max(interval, shortestInterval), longestInterval) * (missed + 0.5);
    },
  };
}

export type Pulse = ReturnType<typeof createPulse>;
