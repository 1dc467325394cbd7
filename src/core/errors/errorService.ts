import { onUncaughtError } from '@/platform/uncaughtErrors';
import { nowInSeconds } from '../deviceClock';
import { type AnyRecord, isObject } from '../records';
import { createOutbox } from './outbox';
import { traceRequests } from './requestTracing';

export type ErrorLevel = 'fatal' | 'error' | 'warning' | 'log' | 'info' | 'debug' | 'critical';

export type Breadcrumb = {
  category?: string;
  message?: string;
  data?: AnyRecord;
  level?: ErrorLevel;
  type?: string;
  /** In seconds since 1970. */
  timestamp: number;
};

export type CaptureContext = {
  level?: ErrorLevel;
  tags?: Record<string, string>;
  contexts?: AnyRecord;
  extra?: AnyRecord;
};

export type ErrorEvent = CaptureContext & {
  timestamp: number;
  message?: string;
  exception?: { type: string; value: string; stack?: string[] };
  transaction?: string;
};

type Options = {
  address: string;
  release: string;
  environment: string;
  dist: string;
  debug: boolean;
  /** How many of the navigations are traced, from 0 to 1. */
  tracesSampleRate: number;
  tracePropagationTargets: RegExp[];
  maxValueLength: number;
  /** Gives the event to send, or nothing to drop it. */
  beforeSend: (event: ErrorEvent, captured: unknown) => ErrorEvent | undefined;
  beforeBreadcrumb: (breadcrumb: Breadcrumb) => boolean;
};

const maxBreadcrumbs = 100;
const maxDepth = 6;

let service: (Options & { outbox: ReturnType<typeof createOutbox> }) | undefined;
let breadcrumbs: Breadcrumb[] = [];
let tags: Record<string, string> = {};
let user: { id: string } | undefined;

/** What any value looks like in a report: plain, not too deep, no text too long. */
function plain(value: unknown, maxLength: number, depth = 0): unknown {
  if (typeof value === 'string') {
    return value.length > maxLength ? `${value.slice(0, maxLength)}...` : value;
  }
  if (value instanceof Error) return plain(String(value), maxLength);
  if (typeof value !== 'object' || value === null) {
    return typeof value === 'function' || typeof value === 'bigint' ? String(value) : value;
  }
  if (depth === maxDepth) return Array.isArray(value) ? '[Array]' : '[Object]';
  if (Array.isArray(value)) return value.map((item) => plain(item, maxLength, depth + 1));
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [key, plain(item, maxLength, depth + 1)]),
  );
}

/** Engines quote the text that they could not read as JSON, and it may be about a client. */
const withoutQuotes = (message: string): string =>
  message.includes('JSON') ? message.replace(/".*"/s, '…') : message;

const describe = (captured: unknown): Pick<ErrorEvent, 'message' | 'exception'> => {
  if (captured instanceof Error) {
    const { name, stack } = captured;
    const message = withoutQuotes(captured.message);
    const trace = stack?.replace(captured.message, () => message).split('\n');
    return { message, exception: { type: name, value: message, stack: trace } };
  }
  if (!isObject(captured)) return { message: String(captured) };
  return {
    message: `Non-Error exception captured with keys: ${Object.keys(captured).sort().join(', ')}`,
  };
};

function send(entry: AnyRecord): void {
  if (!service) return;
  const { release, environment, dist, maxValueLength, outbox } = service;
  outbox.add({ release, environment, dist, ...(plain(entry, maxValueLength) as AnyRecord) });
}

export function captureException(captured: unknown, context: CaptureContext = {}): void {
  if (!service) return;
  const event = service.beforeSend(
    { timestamp: nowInSeconds(), level: 'error', ...describe(captured), ...context },
    captured,
  );
  if (!event) return;
  // eslint-disable-next-line no-console -- wanted in test builds, where nobody watches the service
  if (service.debug) console.debug('Reported:', event.message);
  send({ type: 'error', ...event, tags: { ...tags, ...event.tags }, user, breadcrumbs });
}

export function addBreadcrumb(breadcrumb: Breadcrumb): void {
  if (service && !service.beforeBreadcrumb(breadcrumb)) return;
  breadcrumbs = [...breadcrumbs, breadcrumb].slice(-maxBreadcrumbs);
}

export function setTag(name: string, value: string): void {
  tags = { ...tags, [name]: value };
}

export function setUser(next: { id: string } | undefined): void {
  user = next;
}

export function start(options: Options): void {
  if (service) return;
  service = { ...options, outbox: createOutbox(options.address) };
  onUncaughtError((error, isFatal) =>
    captureException(error, { level: isFatal ? 'fatal' : 'error' }),
  );
  traceRequests({
    sampleRate: options.tracesSampleRate,
    targets: options.tracePropagationTargets,
    onRequest: ({ method, url, status, end }) => {
      // The service's own deliveries would fill the list.
      if (url.startsWith(options.address)) return;
      const data = { method, url, status_code: status };
      addBreadcrumb({ category: 'xhr', type: 'http', level: 'info', data, timestamp: end });
    },
    onTraceEnd: ({ name, ...trace }) => send({ type: 'transaction', transaction: name, ...trace }),
  });
}
