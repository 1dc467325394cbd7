import { announcePolite } from './accessibility';

/** So long the latest news wait for later ones, in milliseconds. */
export const latestPause = 1000;
const waiting = new Map<string, string | (() => string)>();

function tell() {
  for (const text of waiting.values()) announcePolite(typeof text === 'string' ? text : text());
  waiting.clear();
}

/**
 * Reads out news that can wait a moment. Of a run on one topic, such as bids, only the last is said. What
 * may be over by then is given as a function, and put into words only then.
 */
export function announceLatest(topic: string, text: string | (() => string)): void {
  if (waiting.size === 0) setTimeout(tell, latestPause);
  // It comes after all that has been told since the former.
  waiting.delete(topic);
  waiting.set(topic, text);
}
