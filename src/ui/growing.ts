/**
 * `flex: 1` for parts of a scrolling column. There a browser would give all parts the same height,
 * where a phone lets each have what it needs.
 */
export const growing = { flexGrow: 1, flexShrink: 1 } as const;
