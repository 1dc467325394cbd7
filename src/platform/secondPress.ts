/** How long a screen takes to come, in milliseconds: until then fingers still reach the one before. */
export const arrivalTime = 500;

/** So soon after each other, and so near, presses belong to one movement of the hand. */
const pause = 400;
const reach = 40;

type Press = {
  /** A finger, the mouse, or the name of a key. */
  by: string;
  x?: number;
  y?: number;
  time: number;
  /** The how many-th in a row, where the system counts: it knows how fast its user clicks. */
  count?: number;
};

let last = { by: '', x: 0, y: 0, time: 0 };
let changedAt: number | undefined;

/**
 * Told by pages, sheets and alerts as they come and go: something else lies under the hand now, for
 * which the rest of its movement was not meant.
 */
export const surfaceChanged = (): void => void (changedAt = performance.now());

/** Told by what stays in its place while the rest changes: quick presses on it all count. */
export const surfaceStayed = (): void => void (changedAt = undefined);

/** Whether a press that begins was meant for what lay there before. To be asked of every press. */
export function isSecondPress({ by, x = 0, y = 0, time, count }: Press): boolean {
  const isNear = by === last.by && Math.hypot(x - last.x, y - last.y) < reach;
  // A finger also misses what has come while it was on its way. A key goes by the focus.
  const since = by === 'finger' ? Math.max(last.time, changedAt ?? 0) : last.time;
  const belongs = count === undefined ? isNear && time - since < pause : count > 1;
  const isSecond = changedAt !== undefined && belongs;
  last = { by, x, y, time };
  if (!isSecond) surfaceStayed();
  return isSecond;
}
