// The app with hot reload. A browser gets it through the house, so that both keep one origin; a
// phone with Expo Go gets it from the development server, whose code is printed, and then asks the
// house on the same network.
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { WebSocket } from 'ws';
import type { Handler } from '../house/http';
import { openHouse, prepareForVisitors } from '../house/open';
import { services } from '../house/services';
import { root } from './project';

const port = Number(process.env.PORT ?? 8080);
const metro = 'localhost:8081';

const fromMetro: Handler = async ({ request, url }) => {
  const answer = await fetch(`http://${metro}${url.pathname}${url.search}`, {
    headers: { accept: request.headers.get('accept') ?? '*/*' },
  }).catch(() => new Response('The app is being built. Reload in a moment.', { status: 503 }));
  const headers = new Headers(answer.headers);
  // The answer arrives here unpacked.
  for (const name of ['content-encoding', 'content-length', 'transfer-encoding'])
    headers.delete(name);
  return new Response(answer.body, { status: answer.status, headers });
};

/** Joins a socket of the page's hot reload with the development server's. */
function bridge(page: WebSocket, path: string) {
  const server = new WebSocket(`ws://${metro}${path}`, { origin: `http://${metro}` });
  const waiting: string[] = [];
  page.on('message', (data) => {
    if (server.readyState === WebSocket.OPEN) server.send(String(data));
    else waiting.push(String(data));
  });
  server.on('open', () => waiting.splice(0).forEach((text) => server.send(text)));
  server.on('message', (data) => page.send(String(data)));
  server.on('close', () => page.close());
  server.on('error', () => page.close());
  page.on('close', () => server.close());
}

const house = await openHouse(port, {
  host: process.env.HOST ?? '0.0.0.0',
  fallback: fromMetro,
  onSocket: (socket, house, path) =>
    /^\/(hot|message)/.test(path) ? bridge(socket, path) : services.onSocket(socket, house, path),
});
prepareForVisitors(house);
console.log(`In a browser: http://localhost:${port}. On a phone: scan the code below.`);

const server = spawn(join(root, 'node_modules/.bin/expo'), ['start', '--port', '8081'], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, EXPO_NO_TYPESCRIPT_SETUP: '1', EXPO_PUBLIC_HOUSE_PORT: String(port) },
});
server.on('exit', (code) => process.exit(code ?? 0));
