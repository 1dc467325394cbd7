import { readFile } from 'node:fs/promises';

import { readMinutes } from '../dates';
import type { Fault } from '../faults';
import { projectFile } from '../files';
import { notFound, readBody, routes, type Call, type Handler } from '../http';
import type { Order } from '../saleRooms/commands';
import { roomsOf } from '../saleRooms/rooms';
import { clientFields } from './clientFields';
import { pushKinds } from './pushes';
import { deskState, saleDetails } from './state';

type Body = Record<string, unknown>;

/** Does what the body orders and answers with what came of it, or with what was wrong. */
const order =
  (work: (call: Call, body: Body) => unknown): Handler =>
  async (call) => {
    try {
      const result = await work(call, await readBody(call.request));
      return Response.json({ result: result ?? null });
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error);
      return Response.json({ error: message }, { status: 400 });
    }
  };

const file =
  (name: string, type: string): Handler =>
  async () =>
    new Response(await readFile(projectFile('house/desk', name), 'utf8'), {
      headers: { 'content-type': `${type}; charset=utf-8`, 'cache-control': 'no-cache' },
    });

const effects = ['fail', 'error', 'deny', 'delay', 'drop', 'lose', 'hold', 'half', 'empty'];

function readFault({ target, effect, times = 1, ...rest }: Body): Fault {
  if (typeof target !== 'string' || !target) throw new Error('Name an operation or a path');
  if (!effects.includes(String(effect))) throw new Error(`Choose one of ${effects.join(', ')}`);
  if (!Number.isInteger(times) || Number(times) < 1) throw new Error('"times" is a whole number');
  return { ...rest, target, effect: effect as Fault['effect'], times: Number(times) };
}

function clientOf({ house, params }: Call) {
  const client = house.store.clients.get(params.id!);
  if (!client) throw new Error(`There is no client ${params.id}`);
  return client;
}

const setFields = order((call, body) => {
  const client = clientOf(call);
  for (const [name, value] of Object.entries(body)) {
    const set = Object.hasOwn(clientFields, name) ? clientFields[name] : undefined;
    if (!set) throw new Error(`"${name}" is none of ${Object.keys(clientFields).join(', ')}`);
    set(client, value);
  }
  call.house.store.announce({ kind: 'client', clientId: client.id });
});

/** To one device, or to all devices of a client, or to every device. */
const sendPush = order(({ house }, body) => {
  const { kind = 'saleRoom', id = '', token, clientId, isTapped = false, ...rest } = body;
  const makeData = Object.hasOwn(pushKinds, String(kind)) ? pushKinds[String(kind)] : undefined;
  if (!makeData) throw new Error(`Choose one of ${Object.keys(pushKinds).join(', ')}`);
  const devices = [...house.store.deviceTokens.values()]
    .filter((device) => token === undefined || device.token === token)
    .filter((device) => clientId === undefined || device.clientId === clientId);
  if (!devices.length) throw new Error('No such device has registered for pushes yet');
  const push = {
    title: 'Quorlen’s',
    message: 'There is news for you',
    ...rest,
    userInteraction: Boolean(isTapped),
    foreground: !isTapped,
    data: makeData({ store: house.store, id: String(id) }),
  };
  for (const device of devices) house.pushes.send(device.token, push);
  return { devices: devices.length, push };
});

const bannerTexts = ['forceHideBanner', 'message', 'underlinedMessage', 'url', 'bannerId'];

/** The announcement on the app's first page; the app has one of its own for when there is none. */
const setBanner = order(({ house }, { enabled, ...texts }) => {
  for (const [name, value] of Object.entries(texts)) {
    if (!bannerTexts.includes(name) || typeof value !== 'string') {
      throw new Error(`Give texts for ${bannerTexts.join(', ')}`);
    }
  }
  const properties = texts as Record<string, string>;
  house.store.marketingFlags.set('app_banner', { enabled: Boolean(enabled), properties });
});

/** Where a device asks for its pushes. Its token is nobody else's affair, so no address holds it. */
export const devicePushes = routes({
  'POST /': async ({ house, request }) => {
    const { token } = await readBody(request);
    return Response.json(await house.pushes.next(String(token), request.signal));
  },
});

/** Runs the house by hand. */
export const desk = routes({
  'GET /': file('desk.html', 'text/html'),
  'GET /desk.js': file('desk.js', 'text/javascript'),
  'GET /desk.css': file('desk.css', 'text/css'),
  'GET /state': ({ house }) => Response.json(deskState(house)),

  'GET /sales/:id': ({ house, params }) => {
    const auction = house.store.auctions.get(params.id!);
    return auction ? Response.json(saleDetails(house, auction)) : notFound();
  },
  'POST /sales/:id/hold': order(({ house, params }, { isHeld = true }) =>
    roomsOf(house).hold(params.id!, Boolean(isHeld)),
  ),
  'POST /sales/:id/:command': order(({ house, params }, body) =>
    roomsOf(house).command(params.id!, params.command!, body as Order),
  ),
  'POST /sockets/drop': order(({ house }) => roomsOf(house).sockets.drop()),

  'POST /clients/:id': setFields,
  'POST /clients/:id/expire-tokens': order((call) =>
    call.house.identity.expireAccessTokens(clientOf(call).id),
  ),
  'POST /clients/:id/sign-out': order((call) => call.house.identity.endAll(clientOf(call).id)),

  'POST /pushes': sendPush,
  'POST /banner': setBanner,
  'POST /releases': order(({ house }, { appVersion }) => {
    if (appVersion !== undefined && typeof appVersion !== 'string') {
      throw new Error('"appVersion" is a text');
    }
    return house.releases.offer(appVersion);
  }),

  'POST /faults': order(({ house }, body) => house.faults.order(readFault(body))),
  'DELETE /faults': order(({ house }) => house.faults.clear()),
  'DELETE /collected': order(({ house }) => house.collector.clear()),
  'POST /clock': order(({ house }, { minutes }) =>
    house.store.shiftClock(readMinutes(minutes) * 60_000),
  ),
  'POST /settings': order(({ house }, { tokenLifetime }) => {
    if (typeof tokenLifetime !== 'number' || tokenLifetime < 1) {
      throw new Error('"tokenLifetime" is a number of seconds');
    }
    house.identity.settings.tokenLifetime = tokenLifetime;
  }),
});
