/** Phones have no history of pages. */
export const followHistory = (_steps: () => number): { changed: () => void; end: () => void } => ({
  changed: () => undefined,
  end: () => undefined,
});
