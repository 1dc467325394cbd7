import type { Timeframe } from './searchState';

/** Taken once: what counts as upcoming doesn't move while the app runs. */
const started = Date.now();

export const timeframeFilter = (timeframe: Timeframe | undefined): string | undefined =>
  timeframe === 'past'
    ? `endDate < ${started}`
    : timeframe === 'future'
      ? `endDate >= ${started}`
      : undefined;
