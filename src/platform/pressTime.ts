import { Platform } from 'react-native';
import { onAppStateChange } from './appState';

/** What a browser's events and a phone's touches tell of themselves. */
type Timed = { timestamp?: number; timeStamp?: number };

/** No press waits longer to be heard. One that seems to is told by a clock that a sleep has put wrong. */
export const longestWait = 5000;

/**
 * How far the touches' clock of iPhones is behind that of `performance.now`: it stands still while the
 * phone sleeps. The touch that was heard soonest since then tells best.
 */
let behind = Infinity;
if (Platform.OS === 'ios') onAppStateChange((state) => state === 'active' && (behind = Infinity));

/**
 * When a press was made, by the clock of `performance.now`: on a busy device it may have waited for long
 * before it is heard. What comes without a touch, as from a screen reader, tells no time and counts as
 * made now.
 */
export function pressTime({ nativeEvent }: { nativeEvent: object }): number {
  const { timestamp, timeStamp = timestamp }: Timed = nativeEvent;
  const now = performance.now();
  if (timeStamp === undefined) return now;
  let age = now - timeStamp;
  if (Platform.OS === 'ios') {
    behind = Math.min(behind, age);
    age -= behind;
  }
  return age > 0 && age < longestWait ? now - age : now;
}
