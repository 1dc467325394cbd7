import type { House } from './house';

export type Call = {
  house: House;
  request: Request;
  url: URL;
  /** What stands behind the service's own prefix, beginning with "/". */
  path: string;
  params: Record<string, string>;
  /** Whether the caller sits at the house's own machine. */
  isLocal: boolean;
};

export type Handler = (call: Call) => Response | Promise<Response>;

export const notFound = () => new Response('Not found', { status: 404 });

/**
 * Picks a handler from a table of "METHOD /path/:param" patterns; the first that fits wins. A
 * param takes one path segment, "*" the whole rest (as `params.rest`).
 */
export function routes(table: Record<string, Handler>): Handler {
  const rows = Object.entries(table).map(([key, handler]) => {
    const [method, pattern = ''] = key.split(' ');
    const source = pattern
      .replace(/[.+?^${}()|[\]\\]/g, '\\$&')
      // Some of the app's addresses double a slash, which servers take for one.
      .replaceAll('/', '/+')
      .replace(/:(\w+)/g, '(?<$1>[^/]+)')
      .replace('*', '(?<rest>.*)');
    return { method, handler, pattern: new RegExp(`^${source}/?$`) };
  });
  return (call) => {
    // The server leaves out the body.
    const asked = call.request.method === 'HEAD' ? 'GET' : call.request.method;
    let known = false;
    for (const { method, pattern, handler } of rows) {
      const match = pattern.exec(call.path);
      if (!match) continue;
      known = true;
      if (method !== asked) continue;
      const params = Object.fromEntries(
        Object.entries(match.groups ?? {}).map(([name, value]) => [name, decode(value)]),
      );
      return handler({ ...call, params });
    }
    return known ? new Response('Method not allowed', { status: 405 }) : notFound();
  };
}

/** The text of a part of a path; damaged escapes stay as they are. */
export function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** The body as a record, whether it came as JSON or as a form; empty when it is neither. */
export async function readBody(request: Request): Promise<Record<string, unknown>> {
  const text = await request.text();
  if (request.headers.get('content-type')?.includes('form-urlencoded')) {
    return Object.fromEntries(new URLSearchParams(text));
  }
  try {
    const body: unknown = JSON.parse(text);
    return typeof body === 'object' && body !== null ? (body as Record<string, unknown>) : {};
  } catch {
    return {};
  }
}

/**
 * Whether an address belongs to the app: the house's own origin, or the development server on
 * another port of the same machine.
 */
export function isAppOrigin(address: string, url: URL): boolean {
  if (!URL.canParse(address)) return false;
  const { protocol, hostname } = new URL(address);
  return /^https?:$/.test(protocol) && hostname === url.hostname;
}

/** What runs the house, and what it has heard, is not for others on its network. */
export const forOwnMachine =
  (handler: Handler): Handler =>
  (call) =>
    call.isLocal
      ? handler(call)
      : new Response('Only the house’s own machine may do this', { status: 403 });

/** Refuses what pages of other web sites send: a browser lets them, and may add its cookies. */
export const forOwnPages =
  (handler: Handler): Handler =>
  (call) => {
    const origin = call.request.headers.get('origin');
    return origin && !isAppOrigin(origin, call.url)
      ? new Response('Only the house’s own pages may do this', { status: 403 })
      : handler(call);
  };
