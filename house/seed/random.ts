export type Random = ReturnType<typeof createRandom>;

/** Chance that follows from a text: the house is the same at every start. */
export function createRandom(seed: string) {
  let state = 2166136261;
  for (const char of seed) state = Math.imul(state ^ char.charCodeAt(0), 16777619);

  const next = (): number => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const between = (low: number, high: number) => low + Math.floor(next() * (high - low + 1));

  return {
    next,
    /** A whole number; both ends may come. */
    between,
    chance: (share: number) => next() < share,
    pick: <Item>(items: readonly Item[]): Item => items[between(0, items.length - 1)]!,
  };
}
