import type { RootState } from './rootState';

/** Phones move their screens themselves. */
export const moveTo = (_from: RootState, _to: RootState, change: () => Promise<void>): void =>
  void change();
