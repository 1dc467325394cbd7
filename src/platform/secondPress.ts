import { firstFrame } from './firstFrame';
import { pressTime } from './pressTime';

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
  /** When it was made: on a busy device it may be heard long after. */
  time: number;
  /** The how many-th in a row, where the system counts: it knows how fast its user clicks. */
  count?: number;
};

/** The latest presses. The run of each began at the first of those that came so soon after each other, wherever. */
let presses = [{ by: '', x: 0, y: 0, time: 0, runFrom: 0 }];

/** Tells when something was first to be seen. */
type FirstSight = () => number;

/** Of what has come last. */
let firstSight: FirstSight = () => 0;

/** No press has counted there yet. */
let isNew = false;

/**
 * Told by pages, sheets and alerts as they come and go: something else lies under the hand now, for
 * which the rest of its movement was not meant. It is there from its first frame on, which may be yet
 * to come.
 */
export function surfaceChanged(arrival?: Promise<unknown>): FirstSight {
  let drawnAt = () => Infinity;
  const awaitFrame = () => void (drawnAt = firstFrame());
  if (arrival) void arrival.then(awaitFrame);
  else awaitFrame();
  isNew = true;
  firstSight = () => drawnAt();
  return firstSight;
}

/** Told by what stays in its place while the rest changes: quick presses on it all count. */
export const surfaceStayed = (): void => void (isNew = false);

/** Whether a finger or the mouse has pressed before what lies there now was to be seen. */
export const wasUnseen = (time: number): boolean => isNew && time < firstSight();

/** Whether a press that begins was meant for what lay there before. To be asked of every press. */
export function isSecondPress({ by, x = 0, y = 0, time, count = 1 }: Press): boolean {
  const last = presses.at(-1)!;
  const isNear = by === last.by && Math.hypot(x - last.x, y - last.y) < reach;
  // Fingers and the mouse also miss what has come while they were on their way. A key goes by the focus.
  const seenAt = isNew && (by === 'finger' || by === 'mouse') ? firstSight() : 0;
  const belongs = isNear && time - Math.max(last.time, seenAt) < pause;
  const isSecond = isNew && (belongs || count > 1 || time < seenAt);
  const runFrom = time - last.time < pause ? last.runFrom : time;
  presses = [...presses.slice(-9), { by, x, y, time, runFrom }];
  if (!isSecond) surfaceStayed();
  return isSecond;
}

/**
 * Whether a press that acts is one of a run that began before what lies there now was in sight: hasty hands
 * wander, too. To be asked where it costs money or can't be undone.
 */
export function isHasty(event: { nativeEvent: object }): boolean {
  const time = pressTime(event);
  const seenAt = firstSight();
  const press = presses.findLast((each) => each.time <= time);
  // What was pressed before isn't this press: a screen reader's is heard only as it acts.
  return press !== undefined && press.time >= seenAt && press.runFrom < seenAt;
}
