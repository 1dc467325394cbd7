import { request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createHouse } from './house';
import { answer, startServer } from './server';
import { services } from './services';

const house = createHouse();

test('the house answers to its own address alone, and reads no endless bodies', async () => {
  const server = await startServer(house, services, { port: 0, host: '127.0.0.1' });
  const { port } = server.address() as AddressInfo;
  const ask = (host: string, size = 0) =>
    new Promise<number | undefined>((resolve, reject) => {
      const headers = { host, 'content-length': size };
      request({ port, host: '127.0.0.1', path: '/desk/sockets/drop', method: 'POST', headers })
        .on('response', ({ statusCode }) => resolve(statusCode))
        .on('error', reject)
        .end(Buffer.alloc(size));
    });
  for (const host of ['localhost', `127.0.0.1:${port}`, '[::1]', '192.168.1.7:8080']) {
    expect([host, await ask(host)]).toEqual([host, 200]);
  }
  for (const host of ['elsewhere.example', 'localhost.elsewhere.example', '127.0.0.1.example']) {
    expect([host, await ask(host)]).toEqual([host, 403]);
  }
  expect(await ask('localhost', 100_000)).toBe(200);
  expect(await ask('localhost', 6_000_000).catch(() => 413)).toBe(413);
  server.close();
});

test('others on the network use the house but don’t run it', async () => {
  const ask = async (path: string) =>
    (await answer(house, services, new Request(`http://192.168.1.7:8080${path}`), false)).status;
  expect(await Promise.all(['/desk', '/desk/state', '/collector/errors'].map(ask))).toEqual([
    403, 403, 403,
  ]);
  expect(await ask('/site/en')).toBe(200);
});
