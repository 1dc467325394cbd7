import { mention } from './accessibility';

const pause = 1000;
const waiting = new Map<string, string>();

function tell() {
  for (const text of waiting.values()) mention(text);
  waiting.clear();
}

/** Reads out news that can wait a moment. Of a run on one topic, such as bids, only the last is said. */
export function mentionLatest(topic: string, text: string): void {
  if (waiting.size === 0) setTimeout(tell, pause);
  waiting.set(topic, text);
}
