import type { Path } from '@/api/findHoles';
import {
  captureException,
  capturePromiseException,
  codeLocation,
  createTags,
} from '@/core/errors/errorReporting';
import { retryDelay } from '@/core/retryDelay';
import { createPulse } from './pulse';
import {
  broken,
  connectSocket,
  unreadable,
  type SaleSocket,
  type SaleSubscription,
  type SocketMessage,
} from './socketClient';

export type SaleLinkServices = {
  openSocket: () => WebSocket;
  /** The signed-in user's access token, and another one than the house has just refused. */
  getToken: (refused?: string) => Promise<string | undefined>;
};

type Listener<Data> = {
  onConfirmed: () => void;
  onFailed: (failuresInARow: number) => void;
  /** Of some events the house can't tell all, of some nothing. */
  onEvent: (data: Data | undefined, holes: Path[]) => void;
};

const socketReports = {
  Timed: ['Timed websocket error - Got error on socket', 'SubscriptionsTimed-Calvoro'],
  Live: ['SubscriptionLive websocket error - Got error on socket', 'SubscriptionsLive-Calvoro'],
} as const;

/**
 * Keeps a sale room connected. However a connection ends, the way back is the same: a fresh token
 * and a new socket, at once and then ever more slowly, until the subscription is confirmed again.
 */
export function createSaleLink<Data>(
  type: 'Timed' | 'Live',
  auctionId: string,
  subscription: SaleSubscription<Data>,
  { openSocket, getToken }: SaleLinkServices,
  { onConfirmed, onFailed, onEvent }: Listener<Data>,
) {
  let socket: SaleSocket | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** Numbers the attempts: what a former one still brings about changes nothing. */
  let attempt = 0;
  let token: string | undefined;
  let failures = 0;
  /** A house that speaks in new words goes on doing so on a new socket. */
  let unreadableFrames = 0;
  let isReported = false;
  const pulse = createPulse();
  const tags = createTags(type === 'Timed' ? 'timed' : 'live', 'socket');

  function leave() {
    attempt += 1;
    clearTimeout(timer);
    socket?.close();
    socket = undefined;
  }

  async function connect(refused?: string) {
    leave();
    const own = attempt;
    const isCurrent = () => own === attempt;
    try {
      const fresh = await getToken(refused);
      if (!isCurrent()) return;
      token = fresh;
      socket = connectSocket(openSocket(), subscription, auctionId, token, pulse, receive);
    } catch (error) {
      if (isCurrent()) fail(() => reportToken(error));
    }
  }

  function fail(report?: () => void, refused?: string) {
    leave();
    failures += 1;
    if (!isReported) report?.();
    isReported ||= report !== undefined;
    const delay = retryDelay(Math.max(failures, unreadableFrames));
    timer = setTimeout(() => void connect(refused), delay);
    onFailed(failures);
  }

  function receive(message: SocketMessage<Data>) {
    if (message.kind === 'Event') {
      unreadableFrames = 0;
      onEvent(message.data, message.holes);
    } else if (message.kind === 'SubscribeResult') {
      const [reason] = message.errors;
      if (message.success) {
        failures = 0;
        isReported = false;
        onConfirmed();
      } else if (reason === unreadable) {
        unreadableFrames += 1;
        fail();
      } else if (reason === broken) fail(() => reportSocket(message.errors));
      else fail(undefined, token);
    }
  }

  function reportSocket(errors: string[]) {
    const [text, file] = socketReports[type];
    const location = codeLocation(file, 'handleError');
    captureException(errors, text, 'warning', tags, location);
  }

  function reportToken(error: unknown) {
    const text = 'Error when trying to get token for connecting to websocket';
    capturePromiseException(error, text, 'info', tags, {
      ...codeLocation(`${type}AuctionStore-Calvoro`, 'connectSocket'),
      State: { auctionId },
    });
  }

  return {
    /** Begins afresh, also when a connection stands. */
    connect: () => void connect(),
    close: () => {
      leave();
      failures = 0;
      isReported = false;
    },
    isConnected: () => socket?.isConnected() === true,
  };
}
