import { openTestHouse } from '../fixture';
import { roomsOf } from '../saleRooms/rooms';

const open = () => {
  const test = openTestHouse();
  const order = async (path: string, body: unknown = {}) => {
    const response = await test.send(`/desk/${path}`, body);
    return { status: response.status, ...((await response.json()) as { error?: string }) };
  };
  const state = async () =>
    (await (await test.ask('/desk/state')).json()) as {
      clients: { id: string; email: string; password: string; status: string }[];
      sales: { id: string; state: string; currentLot?: { id: string; currentBid?: number } }[];
    };
  return { ...test, order, state };
};

const houses: ReturnType<typeof open>[] = [];
const openDesk = () => {
  houses.push(open());
  return houses.at(-1)!;
};
afterEach(() => houses.splice(0).forEach(({ house }) => roomsOf(house).stop()));

test('tells how to sign in and which sales run, and changes what a client may do', async () => {
  const { state, order, query, demoPassword } = openDesk();
  // Whether a lot is on the block just now depends on the time of day.
  await order('sales/n10401/close');
  await order('sales/n10401/openLot', { lotId: 'n10401-9' });
  const before = await state();
  expect(before.clients).toContainEqual(
    expect.objectContaining({ email: 'felix@quorlen.example', password: demoPassword }),
  );
  expect(before.sales.find(({ id }) => id === 'n10401')).toMatchObject({
    state: 'Live',
    currentLot: { id: 'n10401-9' },
  });

  const status = async () => {
    const { data } = await query('client', '{ me { status { __typename } } }', {}, 'basic');
    return data.me.status.__typename;
  };
  expect(await status()).toBe('BasicUserStatus');
  expect(await order('clients/basic', { status: 'Transactional' })).toMatchObject({ status: 200 });
  expect(await status()).toBe('TransactionalUserStatus');
  expect((await order('clients/basic', { status: 'King' })).error).toContain('Choose one of');
  expect((await order('clients/basic', { passwordHash: '' })).error).toContain('is none of');
});

test('trouble strikes the request that it was ordered for, as often as was said', async () => {
  const { order, query, send } = openDesk();
  const ask = () => query('client', 'query Mine { me { userId } }');
  await order('faults', { target: 'Mine', effect: 'error', message: 'Lot hidden', times: 2 });
  expect((await ask()).errors).toEqual([{ message: 'Lot hidden' }]);
  expect((await query('client', 'query Other { me { userId } }')).errors).toBeUndefined();
  expect((await ask()).errors).toHaveLength(1);
  expect((await ask()).errors).toBeUndefined();

  await order('faults', { target: '/identity/oauth', effect: 'fail', status: 503 });
  expect((await send('/identity/oauth/token', {})).status).toBe(503);
  expect((await send('/identity/oauth/token', {})).status).toBe(400);
  expect((await order('faults', { target: 'Mine', effect: 'vanish' })).error).toBeDefined();
  // Time without an end would stop every sale.
  for (const path of ['clock', 'sales/n10412/extendAuction']) {
    expect((await order(path, { minutes: 1e300 })).error).toContain('minutes');
  }
});

test('a push reaches the client’s devices, also those that ask first', async () => {
  const { house, send, order, query } = openDesk();
  const register = `mutation($token: String!) { registerUserForDeviceToken(deviceToken: $token)
    registerDeviceToken(deviceToken: $token, platform: Ios) }`;
  expect((await order('pushes', { kind: 'auction', id: 'n10401' })).error).toContain('device');
  await query('customer', register, { token: 'phone' }, 'arden');
  const asked = send('/pushes', { token: 'phone' });
  await order('pushes', { kind: 'lot', id: 'n10401-9', clientId: 'arden', isTapped: true });
  expect(await (await asked).json()).toMatchObject([
    {
      userInteraction: true,
      data: { feedNotificationType: 'lot', externalId: 'n10401-9', auctionId: 'n10401' },
    },
  ]);
  await query('customer', 'mutation { anonymizeDeviceToken(deviceToken: "phone") }', {}, 'arden');
  expect(house.store.deviceTokens.get('phone')).toMatchObject({ clientId: undefined });
  expect((await order('pushes', { kind: 'multi', clientId: 'arden' })).error).toBeDefined();
});

test('no other web site gives orders', async () => {
  const { ask } = openDesk();
  const drop = (origin: string) =>
    ask('/desk/sockets/drop', { method: 'POST', headers: { origin } });
  expect((await drop('https://elsewhere.example')).status).toBe(403);
  expect((await drop('http://localhost:8081')).status).toBe(200);
});

test('the collector keeps the order of what it hears, and hears nothing twice', async () => {
  const { ask, send } = openDesk();
  await send('/collector', [{ id: 'a' }, { id: 'b' }]);
  await send('/collector', [{ id: 'b' }, { id: 'c' }]);
  await send('/collector/errors', { id: 'a' });
  const read = async (path: string) => (await ask(path)).json();
  expect(await read('/collector')).toEqual([{ id: 'a' }, { id: 'b' }, { id: 'c' }]);
  expect(await read('/collector/errors')).toEqual([{ id: 'a' }]);
});
