import { Platform } from 'react-native';
import { nowInSeconds } from '../deviceClock';

/** One request as traces and breadcrumbs tell it: queries may hold tokens and are left out. */
type TracedRequest = {
  method: string;
  url: string;
  status?: number;
  start: number;
  end: number;
};

type Trace = { name: string; traceId: string; start: number; requests: TracedRequest[] };

type Options = {
  sampleRate: number;
  /** Requests to these addresses carry the id of the trace. */
  targets: RegExp[];
  onRequest: (request: TracedRequest) => void;
  onTraceEnd: (trace: Trace) => void;
};

let options: Options | undefined;
let current: Trace | undefined;

const randomId = (length: number) =>
  Array.from({ length }, () => Math.floor(Math.random() * 16).toString(16)).join('');

// A browser refuses unknown headers to foreign origins, and with them the whole request.
const acceptsHeader = (url: string) =>
  Platform.OS !== 'web' || new URL(url, window.location.href).origin === window.location.origin;

function withTrace(url: string, init: RequestInit | undefined, asked: Request | undefined) {
  if (!current || !options?.targets.some((target) => target.test(url)) || !acceptsHeader(url)) {
    return init;
  }
  const headers = new Headers(init?.headers ?? asked?.headers);
  headers.set('sentry-trace', `${current.traceId}-${randomId(16)}-1`);
  return { ...init, headers };
}

/** Watches every request from now on; a part of the navigations is traced with theirs. */
export function traceRequests(given: Options): void {
  options = given;
  const send = globalThis.fetch;

  globalThis.fetch = async (input, init) => {
    const asked = input instanceof Request ? input : undefined;
    const url = asked?.url ?? String(input);
    const trace = current;
    const request: TracedRequest = {
      method: init?.method ?? asked?.method ?? 'GET',
      url: url.split('?')[0] ?? url,
      start: nowInSeconds(),
      end: 0,
    };
    try {
      const response = await send(input, withTrace(url, init, asked));
      request.status = response.status;
      return response;
    } finally {
      request.end = nowInSeconds();
      trace?.requests.push(request);
      given.onRequest(request);
    }
  };
}

/** Begins the trace of a navigation, and ends the one before. False when it is not sampled. */
export function traceNavigation(name: string): boolean {
  if (!options) return false;
  if (current) options.onTraceEnd(current);
  const isSampled = Math.random() < options.sampleRate;
  current = isSampled
    ? { name, traceId: randomId(32), start: nowInSeconds(), requests: [] }
    : undefined;
  return isSampled;
}
