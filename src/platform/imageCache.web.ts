/** A browser looks after its own. */
export const clearImageCache = (): void => {};
