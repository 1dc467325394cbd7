/** What a browser's events and a phone's touches tell of themselves, all by the clock of `performance.now`. */
type Timed = { timestamp?: number; timeStamp?: number };

/** No press waits longer to be heard. One that seems to is told by a clock that a sleep has put wrong. */
export const longestWait = 5000;

/**
 * When a press was made: on a busy device it may have waited for long before it is heard. What comes
 * without a touch, as from a screen reader, tells no time and counts as made now.
 */
export function pressTime({ nativeEvent }: { nativeEvent: object }): number {
  const { timestamp, timeStamp = timestamp }: Timed = nativeEvent;
  const now = performance.now();
  const age = now - (timeStamp ?? now);
  return age > 0 && age < longestWait ? now - age : now;
}
