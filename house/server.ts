import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import type { ReadableStream } from 'node:stream/web';
import { WebSocketServer, type WebSocket } from 'ws';

import { withFault } from './faults';
import type { House } from './house';
import { isAppOrigin, type Handler } from './http';

export type Services = {
  /** By the first segment of the path. */
  handlers: Record<string, Handler>;
  /** Everything else: the app itself. */
  fallback: Handler;
  /** The sale rooms' websocket, on any path. */
  onSocket: (socket: WebSocket, house: House, path: string) => void;
};

/** Request headers that the app sends, and answer headers that it reads, from another origin. */
const crossOrigin = {
  'access-control-allow-credentials': 'true',
  'access-control-allow-headers':
    'authorization, content-type, cache-control, user-agent, x-qrv-auth, sentry-trace, baggage, ' +
    'quorlens-mobile-app, x-algolia-api-key, x-algolia-application-id',
  'access-control-allow-methods': 'GET, POST, PUT, DELETE',
  'access-control-expose-headers': 'x-pelquin-trace-id, uber-trace-id',
  'access-control-max-age': '600',
};

export async function answer(
  house: House,
  services: Services,
  request: Request,
): Promise<Response> {
  const url = new URL(request.url);
  const [, first = ''] = url.pathname.split('/');
  const handler = Object.hasOwn(services.handlers, first) ? services.handlers[first] : undefined;
  const call = { house, request, url, params: {} };
  if (!handler) return services.fallback({ ...call, path: url.pathname });
  if (request.method === 'OPTIONS') return new Response(null, { status: 204 });

  const path = url.pathname.slice(first.length + 1) || '/';
  const fault =
    first === 'desk'
      ? undefined
      : house.faults.take((target) => target.startsWith('/') && url.pathname.startsWith(target));
  return withFault(fault, () => handler({ ...call, path }));
}

export function startServer(
  house: House,
  services: Services,
  { port, host }: { port: number; host: string },
): Promise<Server> {
  const server = createServer((incoming, outgoing) => {
    serve(incoming, outgoing).catch((error: unknown) => {
      if (!outgoing.headersSent) outgoing.writeHead(500);
      outgoing.end();
      if ((error as { code?: string }).code !== 'ERR_STREAM_PREMATURE_CLOSE') console.error(error);
    });
  });

  async function serve(incoming: IncomingMessage, outgoing: ServerResponse) {
    const leaving = new AbortController();
    outgoing.once('close', () => leaving.abort());
    const request = toRequest(incoming, leaving.signal);
    const response = await answer(house, services, request);
    if (response.type === 'error') return void incoming.socket.destroy();
    const { origin } = incoming.headers;
    const headers = new Headers(response.headers);
    if (origin && isAppOrigin(origin, new URL(request.url))) {
      headers.set('access-control-allow-origin', origin);
      headers.append('vary', 'origin');
      for (const [name, value] of Object.entries(crossOrigin)) headers.set(name, value);
    }
    outgoing.writeHead(response.status, {
      ...Object.fromEntries(headers),
      'set-cookie': headers.getSetCookie(),
    });
    if (!response.body || request.method === 'HEAD') return void outgoing.end();
    await pipeline(Readable.fromWeb(response.body as ReadableStream), outgoing);
  }

  const sockets = new WebSocketServer({ server });
  sockets.on('connection', (socket, request) =>
    services.onSocket(socket, house, request.url ?? '/'),
  );

  return new Promise((resolve, reject) => {
    // The sockets pass on what happens to the server, a port that is taken above all.
    sockets.once('error', reject);
    server.listen(port, host, () => resolve(server));
  });
}

function toRequest(incoming: IncomingMessage, signal: AbortSignal): Request {
  const method = incoming.method ?? 'GET';
  const headers = new Headers();
  for (const [name, value] of Object.entries(incoming.headers)) {
    for (const item of [value ?? []].flat()) headers.append(name, item);
  }
  // A path may begin with "//": as a base it would name another host.
  const url = `http://${incoming.headers.host ?? 'localhost'}${incoming.url ?? '/'}`;
  const body = method === 'GET' || method === 'HEAD' ? undefined : Readable.toWeb(incoming);
  return new Request(url, { method, headers, body, signal, duplex: 'half' } as RequestInit);
}
