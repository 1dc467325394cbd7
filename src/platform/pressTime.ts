/** What a browser's events and a phone's touches tell of themselves, all by the clock of `performance.now`. */
type Timed = { timestamp?: number; timeStamp?: number };

/**
 * When a press was made: on a busy device it may have waited for long before it is heard. What comes
 * without a touch, as from a screen reader, tells no time and counts as made now.
 */
export function pressTime({ nativeEvent }: { nativeEvent: object }): number {
  const { timestamp, timeStamp = timestamp }: Timed = nativeEvent;
  return Math.min(timeStamp ?? Infinity, performance.now());
}
