import type { Operation } from '@/api/codec';
import { findHoles, type Path } from '@/api/findHoles';
import type { Pulse } from './pulse';

/** What a sale room says: a sign of life, the answer to the subscription, or an event. */
export type SocketMessage<Data> =
  | { kind: 'Ping'; timestamp: number }
  /** Also stands for a broken socket and for a frame that can't be read. */
  | { kind: 'SubscribeResult'; success: boolean; errors: string[]; timestamp: number }
  /** The house can't tell all of some events (`holes`), and of some nothing at all. */
  | { kind: 'Event'; data: Data | undefined; holes: Path[] };

export type SaleSubscription<Data> = Operation<{ auctionId: string }, Data>;

export const genSubscriptionPayload = <Data>(
  { query, serializeVariables }: SaleSubscription<Data>,
  auctionId: string,
  token: string | undefined,
): string =>
  JSON.stringify({
    query,
    variables: serializeVariables({ auctionId }),
    jwtToken: token && `Bearer ${token}`,
  });

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Reads one frame; throws when it is none of the three kinds. */
function parseFrame<Data>(
  subscription: SaleSubscription<Data>,
  frame: unknown,
  isConfirmed: boolean,
): SocketMessage<Data> {
  const message: unknown = JSON.parse(typeof frame === 'string' ? frame : '');
  if (!isRecord(message)) throw new Error('A frame that is no object');
  const { timestamp, data } = message;
  if (typeof timestamp === 'number') return { kind: 'Ping', timestamp };
  const errors: unknown[] = Array.isArray(message.errors) ? message.errors : [];
  const holes = findHoles(data, errors);
  // The first two places are the answer and the event itself.
  const isUntold = holes.some(({ length }) => length < 2);
  const isResult = isRecord(data) && 'success' in data && 'timestamp' in data;
  // Errors alone can be all that a house answers to the subscription.
  const result = isResult ? data : isUntold && !isConfirmed ? {} : undefined;
  if (result) {
    return {
      kind: 'SubscribeResult',
      success: result.success === true,
      errors: errors.map((error) => JSON.stringify(error)),
      timestamp: typeof result.timestamp === 'number' ? result.timestamp : 0,
    };
  }
  return { kind: 'Event', data: isUntold ? undefined : subscription.parse(data), holes };
}

/** The first of the errors when it was not the house that refused. */
export const unreadable = 'parse event error';
export const broken = 'websocket error';

const failed = (reason: string, error: unknown): SocketMessage<never> => ({
  kind: 'SubscribeResult',
  success: false,
  errors: [reason, String(error)],
  timestamp: 0,
});

const openingLimit = 4000;
/** A house that takes the line and says nothing of the subscription keeps nobody waiting. */
const confirmationLimit = 10_000;
/** A socket is given up when it has missed as many of its keep-alives. */
const missedKeepAlives = 3;

export type SaleSocket = { close: () => void; isConnected: () => boolean };

/**
 * One connection to a sale room, which subscribes as soon as it is open. Whatever breaks it is told
 * as one failed subscription; it doesn't connect again by itself, since that needs a fresh token.
 */
export function connectSocket<Data>(
  socket: WebSocket,
  subscription: SaleSubscription<Data>,
  auctionId: string,
  token: string | undefined,
  pulse: Pulse,
  onMessage: (message: SocketMessage<Data>) => void,
): SaleSocket {
  let beginning = setTimeout(() => fail('Not open in time'), openingLimit);
  let isConfirmed = false;
  let watchdog: ReturnType<typeof setTimeout> | undefined;
  let lastKeepAlive: number | undefined;
  let hasToldInterval = false;
  let heardAt = Date.now();

  const close = () => {
    clearTimeout(beginning);
    clearTimeout(watchdog);
    socket.onmessage = socket.onerror = socket.onclose = null;
    // Android closes no socket that is not open yet.
    socket.onopen = () => socket.close(1000, '');
    socket.close(1000, '');
  };
  const fail = (error: unknown) => {
    close();
    onMessage(failed(broken, error));
  };
  const watch = () => {
    clearTimeout(watchdog);
    watchdog = setTimeout(() => {
      if (!hasToldInterval) pulse.doubt();
      fail('Silent');
    }, pulse.timeFor(missedKeepAlives));
  };
  const keepAlive = () => {
    if (lastKeepAlive !== undefined) {
      pulse.learn(heardAt - lastKeepAlive);
      hasToldInterval = true;
    }
    lastKeepAlive = heardAt;
    watch();
  };

  socket.binaryType = 'arraybuffer';
  socket.onopen = () => {
    clearTimeout(beginning);
    beginning = setTimeout(() => fail('Not confirmed in time'), confirmationLimit);
    socket.send(genSubscriptionPayload(subscription, auctionId, token));
  };
  socket.onmessage = ({ data }) => {
    heardAt = Date.now();
    let message: SocketMessage<Data>;
    try {
      message = parseFrame(subscription, data, isConfirmed);
    } catch (error) {
      return onMessage(failed(unreadable, error));
    }
    if (message.kind === 'Ping') keepAlive();
    else if (!isConfirmed) {
      clearTimeout(beginning);
      isConfirmed = true;
      if (pulse.isKnown()) watch();
    }
    onMessage(message);
  };
  socket.onerror = () => fail('Broken');
  socket.onclose = ({ code }) => fail(`Closed with ${code}`);

  return {
    close,
    // While a phone sleeps, timers stand still, and the system calls a line open that is long dead. Who
    // asks has come back: a sign of life that was slept through is reason enough for a new connection.
    isConnected: () => socket.readyState === socket.OPEN && Date.now() - heardAt < pulse.timeFor(1),
  };
}
