import { getAppState, onAppStateChange } from '@/platform/appState';
import { beforeRestart } from '@/platform/updateService';
import { usualLimit, withTimeLimit } from '../timeLimit';

type Entry = Record<string, unknown>;

const batchSize = 50;
const batchDelay = 1_000;
const retryDelay = 10_000;
/** The oldest entries give way when the connection stays lost for very long. */
const capacity = 1_000;
/** Browsers refuse larger bodies to requests that may outlive their page. */
const keepaliveLimit = 60_000;

/** False when the entries should be sent again; a refused entry would be refused again. */
async function deliver(address: string, batch: string[]): Promise<boolean> {
  try {
    const body = `[${batch.join(',')}]`;
    const { status } = await withTimeLimit(usualLimit, (signal) =>
      fetch(address, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body,
        keepalive: body.length < keepaliveLimit,
        signal,
      }),
    );
    return status < 500 && status !== 429;
  } catch {
    return false;
  }
}

/**
 * Sends entries to a collecting service: in order, a few at a time, and again after a lost
 * connection. Each entry carries an id, by which the service knows what it already has.
 */
export function createOutbox(address: string) {
  /** As JSON texts, so that nothing changes an entry any more. */
  let waiting: string[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;
  let underWay: string[] = [];
  let sent = 0;
  const run = Date.now().toString(36) + Math.random().toString(36).slice(2, 8);

  const sendAfter = (delay: number) => {
    timer ??= setTimeout(send, delay);
  };

  /** One delivery follows the other, unless there may be no later one. */
  async function send(isLastChance = false) {
    clearTimeout(timer);
    timer = undefined;
    if (underWay.length > 0 && !isLastChance) return;
    const batch = waiting.filter((entry) => !underWay.includes(entry)).slice(0, batchSize);
    if (batch.length === 0) return;
    underWay = [...underWay, ...batch];
    const delivered = await deliver(address, batch);
    underWay = underWay.filter((entry) => !batch.includes(entry));
    if (delivered) waiting = waiting.filter((entry) => !batch.includes(entry));
    if (waiting.length > 0) sendAfter(delivered ? 0 : retryDelay);
  }

  // Who leaves the app may not come back.
  onAppStateChange((state) => {
    if (state !== 'active') void send(true);
  });
  beforeRestart(() => send(true));

  return {
    add(entry: Entry): void {
      sent += 1;
      waiting = [...waiting, JSON.stringify({ id: `${run}-${sent}`, ...entry })].slice(-capacity);
      if (getAppState() === 'active') sendAfter(batchDelay);
      else void send();
    },
  };
}
