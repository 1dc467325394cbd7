import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { isIP } from 'node:net';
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
  'access-control-expose-headers': 'date, x-pelquin-trace-id, uber-trace-id',
  'access-control-max-age': '600',
};

export async function answer(
  house: House,
  services: Services,
  request: Request,
  isLocal = true,
): Promise<Response> {
  const url = new URL(request.url);
  const [, first = ''] = url.pathname.split('/');
  const handler = Object.hasOwn(services.handlers, first) ? services.handlers[first] : undefined;
  const call = { house, request, url, params: {}, isLocal };
  if (!handler) return services.fallback({ ...call, path: url.pathname });
  if (request.method === 'OPTIONS') return new Response(null, { status: 204 });

  const path = url.pathname.slice(first.length + 1) || '/';
  const fault =
    first === 'desk'
      ? undefined
      : house.faults.take((target) => target.startsWith('/') && url.pathname.startsWith(target));
  return withFault(fault, () => handler({ ...call, path }));
}

/**
 * Whether the house was called by its address or as "localhost". Any web site can have another name
 * lead here, and a browser would take its pages for the house's own.
 */
function isCalledByAddress({ headers: { host = 'localhost' } }: IncomingMessage): boolean {
  const address = `http://${host}`;
  const name = URL.canParse(address) ? new URL(address).hostname.replace(/^\[|\]$/g, '') : '';
  return /(^|\.)localhost$/.test(name) || isIP(name) !== 0;
}

const isLocal = ({ socket: { remoteAddress = '' } }: IncomingMessage): boolean =>
  /^(::ffff:)?127\.|^::1$/.test(remoteAddress);

const largestBody = 5_000_000;

/** The whole body; nothing when it is too large to be read. */
async function readWhole(incoming: IncomingMessage): Promise<Uint8Array | undefined> {
  if (Number(incoming.headers['content-length'] ?? 0) > largestBody) return undefined;
  const chunks: Uint8Array[] = [];
  let size = 0;
  for await (const chunk of incoming as AsyncIterable<Uint8Array>) {
    size += chunk.length;
    if (size > largestBody) return undefined;
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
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
    const refuse = (status: number, message: string) =>
      void outgoing.writeHead(status, { connection: 'close' }).end(message);
    if (!isCalledByAddress(incoming)) {
      return refuse(403, 'Call the house "localhost", or by the address of its machine');
    }
    const leaving = new AbortController();
    outgoing.once('close', () => leaving.abort());
    const body = await readWhole(incoming);
    if (!body) return refuse(413, 'Too much');
    const request = toRequest(incoming, body, leaving.signal);
    const response = await answer(house, services, request, isLocal(incoming));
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

  const sockets = new WebSocketServer({
    server,
    maxPayload: largestBody,
    verifyClient: ({ req }: { req: IncomingMessage }) => isCalledByAddress(req),
  });
  sockets.on('connection', (socket, request) =>
    services.onSocket(socket, house, request.url ?? '/'),
  );

  return new Promise((resolve, reject) => {
    // The sockets pass on what happens to the server, a port that is taken above all.
    sockets.once('error', reject);
    server.listen(port, host, () => resolve(server));
  });
}

function toRequest(incoming: IncomingMessage, whole: Uint8Array, signal: AbortSignal): Request {
  const method = incoming.method ?? 'GET';
  const headers = new Headers();
  for (const [name, value] of Object.entries(incoming.headers)) {
    for (const item of [value ?? []].flat()) headers.append(name, item);
  }
  // A path may begin with "//": as a base it would name another host.
  const url = `http://${incoming.headers.host ?? 'localhost'}${incoming.url ?? '/'}`;
  const body = method === 'GET' || method === 'HEAD' ? undefined : whole;
  return new Request(url, { method, headers, body, signal } as RequestInit);
}
