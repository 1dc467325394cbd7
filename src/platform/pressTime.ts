/** What a browser's events and a phone's touches tell of themselves. */
type Timed = { timestamp?: number; timeStamp?: number };

/** No press waits longer to be heard. One that seems to is told by a clock that a sleep has put wrong. */
const longestWait = 5000;

/**
 * When a press was made, by the clock of `performance.now`: on a busy device it may have waited for long
 * before it is heard. What comes without a touch, as from a screen reader, tells no time and counts as
 * made now.
 */
export function pressTime({ nativeEvent }: { nativeEvent: object }): number {
  const { timestamp, timeStamp = timestamp }: Timed = nativeEvent;
  const now = performance.now();
  if (timeStamp === undefined) return now;
  const age = now - timeStamp;
  return age > 0 && age < longestWait ? timeStamp : now;
}
