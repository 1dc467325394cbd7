/** Phones keep a place by themselves. */
export const keepFocus = (): (() => void) => () => undefined;
